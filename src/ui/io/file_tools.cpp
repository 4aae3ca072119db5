/*
 * Writes, reads, lists and backs up files, and runs the file dialogs. The dialog functions share
 * one path: startOf picks the place to open, a Choice carries the flag, the handler and perhaps a
 * text to save, and chosen runs once the player has picked. The flag joins the two ends: chosen
 * saves the folder under it, and startOf reads it for the next dialog.
 */
#include "ui/io/file_tools.h"

#include "framework/data/json.h"
#include "runtime/core/log.h"
#include "runtime/pixels/bitmap.h"
#include "runtime/time/date.h"
#include "ui/io/saver.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

const FileDialog::Filter FileTools::filterImg{"图片", "*.jpg;*.gif;*.png"}, FileTools::filterArt{"SVG库", "*.svg"};

static File target(const File& positionOrFile, const std::string& filePath) {
  return positionOrFile.isFolder() ? positionOrFile.child(filePath) : positionOrFile;
}
File FileTools::silentSaveDirector(const File& positionOrDirector, const std::string& directorName) {
  auto folder = positionOrDirector.child(directorName);
  folder.createFolder();
  return folder;
}
void FileTools::silentSaveTextFile(const File& positionOrFile, const std::string& data, const std::string& filePath) {
  target(positionOrFile, filePath).write(data);
}
void FileTools::silentSaveObject(const File& positionOrFile, const Value& data, const std::string& filePath) {
  target(positionOrFile, filePath).write(Json::encode(data));
}
void FileTools::silentSavePNGFile(const File& positionOrFile, const Bitmap& bitmapdata, const std::string& filePath) {
  target(positionOrFile, filePath).write(encodePng(bitmapdata));
}
// Bad JSON gives null, but a file that can't be read still throws from read().
Value FileTools::readFileObject(const File& file) { return Value::parse(file.read(), file.systemPath()); }

void FileTools::removeFile(const File& file) {
  // The error ends here, so a caller that must know whether the file is gone has to test exists().
  try {
    file.remove();
  } catch (const FileError& error) {
    logLine(error.what());
    if (error.kind == FileError::REFUSED)
      Alert::yes(lang("安全错误"), lang("无法删除文件") + "[" + file.systemPath() + "]。");
    else
      Alert::yes(lang("删除错误"), lang("无法删除文件") + file.name() + "：" + error.what());
  }
}

// Walks subfolders depth first; the folders themselves aren't in the result. The excluded texts
// are sought in a file's full system path, so "tmp" leaves out a/tmp/b.txt and also a/mytmp.txt.
std::vector<File> FileTools::findAllFile(const File& file, const std::vector<std::string>& exceptFiles) {
  std::vector<File> all;
  for (auto& entry : file.list())
    if (entry.isFolder())
      for (auto& deeper : findAllFile(entry, exceptFiles)) all.push_back(deeper);
    else if (std::none_of(exceptFiles.begin(), exceptFiles.end(),
                          [&](auto& text) { return entry.systemPath().find(text) != std::string::npos; }))
      all.push_back(entry);
  return all;
}

void FileTools::bakFile(const File& file, const File& root, const std::string& pre) {
  static int autoBakCount = 0;
  auto time = Paster::timestampFormat(double(nowMs() / 1000), "yy_MM_dd_hh_mm");
  // For map.json with the pre "old", the name is map.json.old.bak_, then the time to the minute,
  // then _0. The counter keeps copies from the same minute apart while the program runs.
  auto name = file.name() + (pre.empty() ? "" : "." + pre) + ".bak_" + time + "_" + std::to_string(autoBakCount++);
  file.copyTo(root.child("autoBackupFiles/" + name));
}

// Receives the choice in a file dialog. Remembers the folder under `flag`, writes the data to be saved, and then calls
// the callbacks.
namespace {
struct Choice : Object {
  std::string flag;
  Callback<const File&> one;
  Callback<const std::vector<File>&> all;
  // An empty text still writes an empty file; without a value, nothing is written.
  std::optional<std::string> data;

  void chosen(const std::vector<File>& files) {
    // Needs at least one file. With several, the first decides which folder is remembered.
    auto& file = files.front();
    try {
      if (data) file.write(*data);
    } catch (const FileError& error) {
      // After a failed write, no folder is remembered and no handler runs.
      return void(Alert::yes(lang("保存错误"), error.what()));
    }
    if (!flag.empty())
      Saver::saveAuto(FileTools::fullFlag(flag), (file.isFolder() ? file : file.parent()).systemPath());
    // The dialog functions fill one of these two and leave the other empty. Both run outside the
    // try, so a FileError from a handler isn't reported as a failed save.
    one(file);
    all(files);
  }
};

// A given position wins over the remembered folder; `otherwise` serves when the flag is empty or
// has nothing saved. The position is copied, so the caller's pointer needn't outlive the call.
File startOf(const File* position, const std::string& flag, const File& otherwise) {
  if (position) return *position;
  auto remembered = flag.empty() ? Value() : Saver::getAuto(FileTools::fullFlag(flag));
  return remembered.none() ? otherwise : File::at(remembered.text());
}
}  // namespace

void FileTools::viewDirector(const File* position, const Callback<const File&>& handler, const std::string& flag,
                             const std::string& title) {
  auto choice = make<Choice>();
  choice->flag = flag;
  choice->one = handler;
  // The player answers after this function has returned and its local Ref is gone, so kept() has
  // to hold the choice for the callback.
  FileDialog{FileDialog::FOLDER, title, startOf(position, flag, applicationDirectory().parent())}.open(
      on<&Choice::chosen>(choice.get()).kept());
}
void FileTools::viewFile(const File* position, const Callback<const File&>& handler, const std::string& flag,
                         const std::string& title, const Filters& typeFilters) {
  auto choice = make<Choice>();
  choice->flag = flag;
  choice->one = handler;
  FileDialog{FileDialog::FILE, title, startOf(position, flag, applicationDirectory()), typeFilters}.open(
      on<&Choice::chosen>(choice.get()).kept());
}
void FileTools::viewMultiFile(const File* position, const Callback<const std::vector<File>&>& handler,
                              const std::string& flag, const std::string& title, const Filters& typeFilters) {
  auto choice = make<Choice>();
  choice->flag = flag;
  choice->all = handler;
  FileDialog{FileDialog::FILES, title, startOf(position, flag, applicationDirectory()), typeFilters}.open(
      on<&Choice::chosen>(choice.get()).kept());
}
void FileTools::viewSaveStringFile(const File* positionOrFile, const Callback<const File&>& handler,
                                   const std::string& data, const std::string& filePath, const std::string& flag,
                                   const std::string& title) {
  auto choice = make<Choice>();
  choice->flag = flag;
  choice->one = handler;
  choice->data = data;
  auto start = startOf(positionOrFile, flag, applicationDirectory());
  // In an existing folder, filePath becomes the proposed name; if the start is a file, filePath is
  // ignored.
  FileDialog{FileDialog::SAVE, title, target(start, filePath)}.open(on<&Choice::chosen>(choice.get()).kept());
}
