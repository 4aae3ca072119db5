#pragma once
// A label whose data is its text. It can centre the text, and adapts its size to the text, up to its width in the art.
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
  void text(const std::string& s);  // also sets the data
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
