#pragma once
// Starts the Telmark edition on Android when it is added to the stage.
#include "runtime/display/node.h"

class QELLoader_vok : public Container {
 protected:
  void created() override;

 private:
  void start();
};
