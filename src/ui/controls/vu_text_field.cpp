/*
 * Shows text in a field that can shrink to the width of its content. text(s) passes through data()
 * to onDataUpdate(), which adds centring if wanted and hands the result to htmlText(), where the
 * size is adjusted. readUrl() fills the field later from a loader, and only its HTML variant
 * adjusts the size.
 */
#include "ui/controls/vu_text_field.h"

#include "ui/resources/vu_string_loader.h"

VuTextField::VuTextField(Ref<Node> skin, bool centerP, bool autoTextSize)
    : UIComponent(std::move(skin)), centerP(centerP), autoTextSize(autoTextSize) {}

void VuTextField::onSkinComplete() {
  if (!text_text) return;
  text_text->fits(false);  // long texts aren't shrunk, because the field grows with its text
  // The width in the art is the upper limit for autoSize().
  maxWidth = text_text->width();
}

std::string VuTextField::text() const { return text_text ? text_text->text() : ""; }
void VuTextField::text(const std::string& s) { data(s); }
std::string VuTextField::htmlText() const { return text_text ? text_text->htmlText() : ""; }

void VuTextField::htmlText(const std::string& html) {
  if (!text_text) return;
  text_text->htmlText(html);
  if (autoTextSize) autoSize();
}

void VuTextField::onDataUpdate() {
  bool center = centerP && autoTextSize;
  htmlText(center ? "<p align='center'>" + data().text() + "</p>" : data().text());
}

void VuTextField::autoSize() {
  if (!text_text) return;
  constexpr double ENDLESS = 1000, ROOM = 6;
  text_text->autoSize(TextField::AutoSize::NONE);
  text_text->wraps(true);
  // Measures the text in a very wide field first, so that the old width doesn't wrap it. A text of
  // 80 px then gets a width of 86; one of 300 px with maxWidth 200 gets 200 and wraps.
  text_text->width(ENDLESS);
  text_text->width(std::min(text_text->textWidth() + ROOM, maxWidth));
  text_text->autoSize(TextField::AutoSize::LEFT);
}

void VuTextField::readUrl(const std::string& url, bool fillAsHtml) {
  fillAsHtml_ = fillAsHtml;
  if (loader_) loader_->stopLoad();  // cancels an earlier request
  loader_ = make<VuStringLoader>();
  loader_->load(url, on<&VuTextField::urlRead>(this), {}, on<&VuTextField::urlFailed>(this));
}

void VuTextField::urlRead() {
  // Clears loader_, while the temporary reference keeps the loader alive until its text has been
  // copied.
  std::string read = std::exchange(loader_, nullptr)->getData().text();
  if (fillAsHtml_)
    htmlText(read);
  else if (text_text)
    text_text->text(read);
}

void VuTextField::urlFailed() {
  loader_ = nullptr;
  if (text_text) text_text->text("no data");
}
