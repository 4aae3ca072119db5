#pragma once
// A label that takes its text as data, centres it if wanted, and is as large as its text up to the width it was drawn
// with.
#include "runtime/text/text_field.h"
#include "ui/controls/ui_component.h"

class VuStringLoader;

class VuTextField : public UIComponent {
 public:
  explicit VuTextField(Ref<Node> skin = nullptr, bool centerP = true, bool autoTextSize = true);
  Ref<TextField> text_text;
  FIELDS(UIComponent, rare(text_text))

  bool centerP, autoTextSize;
  double maxWidth = 0;

  std::string text() const;
  void text(const std::string& s);  // becomes the data
  std::string htmlText() const;
  void htmlText(const std::string& html);
  void readUrl(const std::string& url, bool fillAsHtml = false);
  void autoSize();

  void onSkinComplete() override;
  void onDataUpdate() override;

 private:
  void urlRead();
  void urlFailed();
  Ref<VuStringLoader> loader_;
  bool fillAsHtml_ = false;
};
