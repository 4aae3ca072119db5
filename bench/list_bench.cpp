// Scrolls through a list of 1,000 rows with pictures. The measured frames include those in which new rows appear.
#include "autoplay/tour.h"
#include "bench/bench.h"
#include "gallery/gallery.h"
#include "runtime/display/stage.h"
#include "runtime/time/loop.h"
#include "ui/controls/vu_slider_list.h"

BENCH(list1000) {
  openGallery();
  Tour::tap("switch_page/btn_4");
  auto list = std::dynamic_pointer_cast<VuSliderList>(Tour::need("list_monster"));
  return [list, way = -40.0]() mutable {
    if (std::abs(list->rollSpeed) < 20) list->addRollSpeed(way);
    double at = list->process_value();
    Loop::step();
    if (list->process_value() == at) way = -way;  // scrolls back when the list has reached an end
    showFrame();
  };
}
