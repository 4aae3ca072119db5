#pragma once
// What a misspelt name was meant to be, so that a fault can ask.
#include <string>

// How surely the one is a slip of the other: 0 for no slip. Other digits are none, as rows have like numbers.
int likeness(const std::string& written, std::string_view name);

// " (is it monName?)", or nothing.
template <class Names>
std::string askFor(const std::string& written, Names&& names) {
  int surest = 0;
  std::string question;
  for (const auto& name : names)
    if (int like = likeness(written, name); like > surest)
      surest = like, question = " (is it " + std::string(name) + "?)";
  return question;
}
