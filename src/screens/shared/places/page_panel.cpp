/*
 * Closes a screen and then reopens its opener, which is fetched before showOut().
 */
#include "screens/shared/places/page_panel.h"

#include "game/model/img_center.h"

void PagePanel::init() {
  closeOnBack();
  ImgCenter::addFsMask(*this);
}

void PagePanel::closeHandler() {
  auto opener = openPanel();
  showOut();
  if (opener) opener->reopen(refTo(this));
}
