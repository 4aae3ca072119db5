#pragma once
// Guesses which name was meant by a misspelt one, for error messages.
#include <string>

// Returns how likely `written` is a typo of `name`, from 0 (no typo) to 3. Names that differ in digits aren't typos,
// because rows have similar numbers.
int likeness(const std::string& written, std::string_view name);

// Returns a question with the most likely name, such as " (is it monName?)", or "" if no name is similar.
template <class Names>
std::string suggestion(const std::string& written, Names&& names) {
  int surest = 0;
  std::string question;
  for (const auto& name : names)
    if (int like = likeness(written, name); like > surest)
      surest = like, question = " (is it " + std::string(name) + "?)";
  return question;
}
