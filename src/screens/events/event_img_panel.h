#pragma once
// Events that are only a picture. Both are made anew for every showing; others open them through the hooks of
// ActiCenter.
#include "ui/popups/trel_pop_panel.h"

class EventImgPanel : public TRELPopPanel {  // in a frame, with a close button
 public:
  explicit EventImgPanel(std::string path) : path_(std::move(path)) {}

 private:
  void created() override;
  void init() override;
  std::string path_;
};

class EventClickImgPanel : public TRELPopPanel {  // tall; any tap closes it
 public:
  explicit EventClickImgPanel(std::string path) : path_(std::move(path)) {}

 private:
  void created() override;
  void init() override;
  std::string path_;
};
