#pragma once
// Shows a picture in full size on a dark background. The player can drag it; a tap closes it.
//   LibImgViewPanel::show(ImgCenter::getMonsterCGImg(type));
#include <optional>

#include "ui/popups/trel_pop_panel.h"

class Gesturer;
class NetBitImg;

class LibImgViewPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<LibImgViewPanel>(); }
  static void show(const std::string& imgsrc);

 private:
  void init() override;
  void reset() override;
  void loaded();
  void follow();
  void released();
  std::string imgsrc_;
  Ref<NetBitImg> img_;
  Ref<Gesturer> gesture_;
  Rect range_;                 // the allowed positions of the picture
  std::optional<Point> grip_;  // offset from the touch to the picture's position; empty if there is no drag
};
