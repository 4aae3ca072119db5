#pragma once
// Counting and trimming for the CSV reader.
#include <string>
#include <vector>

class StringUtils {
 public:
  static const std::vector<std::string> NEWLINE_TOKENS, WHITESPACE_TOKENS;
  // Counts occurrences between the positions `offset` and `length`. Negative positions count from the end; a `length`
  // of 0 is the end.
  static int count(const std::string& haystack, const std::string& needle, int offset = 0, int length = 0);
  // Removes blanks, line breaks and commas at both ends, or the given characters. If several are given, commas are
  // removed, too.
  static std::string trim(const std::string& str, const std::vector<std::string>& charList = {});
  static std::string trimLeft(const std::string& str, const std::vector<std::string>& charList = {});
  static std::string trimRight(const std::string& str, const std::vector<std::string>& charList = {});
};
