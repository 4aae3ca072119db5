#pragma once
// Shows a picture file by path. "complete" comes when it shows, and also after a failure, so that no screen waits for
// ever. NetBitImg shares the decoded pixels between all displays of a path; use it for whatever shows more than once.
#include <functional>
#include <string>

#include "framework/display/vu_sprite.h"

class Bitmap;
class ContentLoader;
class ErrorEvent;
class TextField;

class NetImg : public VuSprite {
 public:
  // Hooks, shared by all images: other paths, which QelUpdateCenter sets, and pictures in disguised files, for an
  // edition that has such.
  static inline bool globalImgCryptoMode = false;
  static inline std::function<std::string(const std::string& path)> globalImgSrcHack;
  // LangCenter's: the path of a picture's version in another language. The hook above sees what comes of it.
  static inline std::function<std::string(const std::string& path)> translate;
  static std::function<std::string(const std::string& path)> globalImgCryptoGetBytes;
  static std::function<std::string(std::string bytes)> globalImgCryptoDecodeBytes;
  static std::string defaultGetBytes(const std::string& src);  // of the application's folder; empty when missing
  static std::string defaultDecodeBytes(std::string data);     // empty when nothing is hidden in it
  static constexpr std::string_view HIDDEN_JPEG = "\x4B\x4A", HIDDEN_PNG = "\x4B\x50";  // at byte 24 of such a file

  // Reads the picture of a file whenever it's called; `hidden`: a disguised one. None for what comes from an address.
  static std::function<Ref<Bitmap>()> reader(const std::string& file, bool hidden);

  // A forced size of 0 keeps the picture's own. `cryptoModeFlag`: 1 on, 0 off, -1 as globalImgCryptoMode.
  explicit NetImg(std::string src = "", double w = 0, double h = 0, bool errorTip = true, int cryptoModeFlag = -1);

  virtual void load(const std::string& src = "");  // a second picture takes the place of the first
  const std::string& src() const { return src_; }
  void src(const std::string& path);  // drops what shows, and loads
  // Another forced size. Sends "complete" again when the picture shows already.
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
  virtual Ref<Node> picture() const;                   // what is shown, to be fitted; none before it is there
  static std::string fileOf(const std::string& path);  // what the hooks make of it
  void startLoader();                                  // for src_
  void listen(bool wanted);
  void clearFault();  // takes the red mark away
  void show();        // fits the picture and tells

  std::string src_, file_;  // as asked for, and what the hooks made of it
  Ref<ContentLoader> loader_;
  std::string faultMark_ = "NetImg";  // before what couldn't be loaded, in the log

 private:
  void progressed();
  double forcedWidth_, forcedHeight_;
  bool loaded_ = false, errorTip_;
  Ref<TextField> errorText_;
};
