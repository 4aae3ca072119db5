#pragma once
// A picture in full over a dark screen. A finger drags it about; a tap closes it.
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
  Rect range_;                 // of the picture's places
  std::optional<Point> grip_;  // from the finger to the picture's place, while it is dragged
};
