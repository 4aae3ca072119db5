/*
 * Translates key codes to labels for players, and a few names back to codes. The two directions
 * use different names: code 37 has the label "←", but fromName() expects "LEFT".
 */
#include "framework/device/key_code.h"

#include <unordered_map>

std::string KeyCode::KeyName(int code) {
  // The codes of letters and digits equal their ASCII characters, so 65 gives "A".
  if ((code >= 'A' && code <= 'Z') || (code >= '0' && code <= '9')) return std::string(1, char(code));
  // Digits of the number pad: 101 gives "Num 5".
  if (code >= 96 && code <= 105) return "Num " + std::to_string(code - 96);
  static const std::unordered_map<int, const char*> names{
      {8, "Backspace"}, {9, "Tab"},     {13, "Enter"},  {16, "Shift"},  {17, "Control"},  {19, "Pause"},
      {20, "CapsLock"}, {27, "Esc"},    {32, "空格"},   {33, "PageUp"}, {34, "PageDown"}, {35, "End"},
      {36, "Home"},     {37, "←"},      {38, "↑"},      {39, "→"},      {40, "↓"},        {45, "insert"},
      {46, "Del"},      {106, "Num *"}, {109, "Num -"}, {110, "Num ."}, {111, "Num /"},   {144, "NumLk"},
      {145, "ScrLk"},   {186, ";"},     {187, "="},     {188, ","},     {189, "-"},       {190, "."},
      {191, "/"},       {192, "`"},     {219, "["},     {220, "\\"},    {221, "]"},       {222, "'"}};
  auto at = names.find(code);
  return at == names.end() ? "" : at->second;
}

int KeyCode::fromName(const std::string& name) {
  // Only capitals count: "a" gives 0, and so does the digit "5".
  if (name.size() == 1 && name[0] >= 'A' && name[0] <= 'Z') return name[0];
  static const std::unordered_map<std::string, int> arrows{{"LEFT", 37}, {"UP", 38}, {"RIGHT", 39}, {"DOWN", 40}};
  auto at = arrows.find(name);
  return at == arrows.end() ? 0 : at->second;
}
