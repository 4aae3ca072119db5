#pragma once
// The start of the Telmark edition on Android: the first node that its program puts on the stage.
#include "runtime/display/node.h"

class QELLoader_vok : public Container {
 protected:
  void created() override;

 private:
  void start();
};
