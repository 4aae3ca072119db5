// Packs the settings of this edition and the list of resources. The list is content/config.xml, to which this step adds
// all art packages, all tables and the size of each file.
#include "launcher/main_program.h"
#include "packer/steps.h"
#include "runtime/core/log.h"
#include "runtime/core/xml.h"
#include "runtime/display/art.h"
#include "runtime/system/file.h"
#include "ui/resources/qel_cryptor.h"

namespace {
std::string escaped(const std::string& text) {
  std::string out;
  for (char c : text) out += c == '&' ? "&amp;" : c == '<' ? "&lt;" : c == '"' ? "&quot;" : std::string(1, c);
  return out;
}
void writeXml(const XmlNode& node, const std::string& indent, std::string& to) {
  to += indent + "<" + node.name;
  for (auto& [name, value] : node.attributes) to += " " + name + "=\"" + escaped(value) + "\"";
  to += node.children.empty() ? "/>\n" : ">\n";
  for (auto& child : node.children) writeXml(child, indent + "  ", to);
  if (!node.children.empty()) to += indent + "</" + node.name + ">\n";
}

void addUnlisted(XmlNode& config, const Packer& packer) {
  std::set<std::string> listed;
  for (auto& row : config.children) listed.insert(row.attribute("src"));
  for (auto& src : packer.files())
    if (src.starts_with("ui/") && src != Art::CATALOGUE && !listed.contains(src))
      config.children.push_back({"resource", "", 0, {{"id", src.substr(3)}, {"src", src}, {"type", "art"}}, {}});
  for (auto& table : tableSources(packer))
    if (auto name = table.filename().string(); !listed.contains(TABLE_FOLDER + name) && !ofBrickGame(name))
      config.children.push_back(
          {"resource", "", 0, {{"src", TABLE_FOLDER + name}, {"team", "secondload"}, {"crypto", "1"}}, {}});
}
}  // namespace

void packConfig(Packer& packer) {
  auto copy = [&](const std::string& from, const std::string& to) {
    auto text = Packer::read(packer.content / from);
    packer.add(to, {text}, [=](Packer::Files& files) { files[to] = text; });
  };
  auto versionFile = (packer.content / "version.json").string();
  auto version = Value::parse(Packer::read(versionFile), versionFile);
  if (!version.none() && (version["version"].kind() == Value::TEXT || version["version"].num() <= 0))
    logLine(versionFile + ": should be like {\"version\": 1.07}, without quotes around the number");
  copy("settings.json", "settings.json");
  copy("version.json", "version.json");
  for (auto name : {MainProgram::PLAIN, MainProgram::MYCARD, MainProgram::ALIPAY}) copy(MainProgram::PLAIN, name);

  auto from = (packer.content / "config.xml").string();
  auto config = readXml(Packer::read(from), from);
  if (!config) return;
  addUnlisted(*config, packer);
  auto made = packer.files();
  std::erase_if(config->children, [&](XmlNode& row) {
    if (row.name != "resource") return false;
    auto src = row.attribute("src");
    auto file = row.attribute("crypto") == "1" ? QELCryptor::getHashSrc(src) : src;
    bool there = made.contains(file);
    if (there)
      row.attributes.emplace_back("size", std::to_string(File::at((packer.out / file).string()).size()));
    else
      logLine(from + ":" + std::to_string(row.line) + ": there is no", src);
    return !there;
  });
  std::string text;
  writeXml(*config, "", text);
  packer.add("config.xml", {text}, [=](Packer::Files& files) { files["config.xml"] = text; });
}
