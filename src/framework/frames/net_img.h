#pragma once
// Shows a picture file by path. Sends "complete" when the picture is shown, and also after a failure, so that no screen
// waits forever. For pictures that are shown more than once use NetBitImg, which shares the decoded pixels.
#include <functional>
#include <string>

#include "framework/display/vu_sprite.h"

class Bitmap;
class ContentLoader;
class ErrorEvent;
class TextField;

class NetImg : public VuSprite {
 public:
  // Hooks that all images share. globalImgSrcHack replaces paths, and is set by QelUpdateCenter. The globalImgCrypto…
  // hooks read pictures from disguised files, for an edition that has such files.
  static inline bool globalImgCryptoMode = false;
  static inline std::function<std::string(const std::string& path)> globalImgSrcHack;
  // Returns the path of the picture's version in another language. Set by LangCenter. globalImgSrcHack gets the result.
  static inline std::function<std::string(const std::string& path)> translate;
  static std::function<std::string(const std::string& path)> globalImgCryptoGetBytes;
  static std::function<std::string(std::string bytes)> globalImgCryptoDecodeBytes;
  static std::string defaultGetBytes(const std::string& src);  // from the application's folder; empty if missing
  static std::string defaultDecodeBytes(std::string data);     // empty if no picture is hidden in the data
  // Marks at byte 24 of a disguised file.
  static constexpr std::string_view HIDDEN_JPEG = "\x4B\x4A", HIDDEN_PNG = "\x4B\x50";

  // Returns a function that reads the picture from a file; `hidden`: from a disguised one. The function is empty for
  // web addresses.
  static std::function<Ref<Bitmap>()> reader(const std::string& file, bool hidden);

  // A forced size of 0 keeps the picture's own size. `cryptoModeFlag`: 1 on, 0 off, -1 like globalImgCryptoMode.
  explicit NetImg(std::string src = "", double w = 0, double h = 0, bool errorTip = true, int cryptoModeFlag = -1);

  virtual void load(const std::string& src = "");  // a second picture replaces the first
  const std::string& src() const { return src_; }
  void src(const std::string& path);  // removes the current picture, then loads
  // Sets another forced size. Sends "complete" again if the picture is already shown.
  void reset(double w = 0, double h = 0);
  virtual void unload();
  void unloadAndStop() { unload(); }
  bool loaded() const { return loaded_; }
  const Ref<ContentLoader>& loader() const { return loader_; }
  bool cryptoMode;

  using VuSprite::height;
  using VuSprite::width;
  double width() const override;
  double height() const override;
  void removeAllEventListener() override;
  void dispose() override;

 protected:
  void created() override;
  virtual void init();
  virtual void completeHandler();
  virtual void errorHandler(ErrorEvent& error);
  virtual Ref<Node> picture() const;  // the node whose size is adjusted; null until the picture is there
  static std::string fileOf(const std::string& path);  // applies the hooks to a path
  void startLoader();                                  // loads src_
  void listen(bool wanted);
  void clearFault();  // removes the red mark of a picture that couldn't be loaded
  void show();        // adjusts the picture's size and sends "complete"

  std::string src_, file_;  // the requested path, and the path after the hooks
  Ref<ContentLoader> loader_;
  std::string faultMark_ = "NetImg";  // prefix in the log for pictures that can't be loaded

 private:
  void progressed();
  double forcedWidth_, forcedHeight_;
  bool loaded_ = false, errorTip_;
  Ref<TextField> errorText_;
};
