#pragma once
// Comma-separated text as rows of texts, with a header. Records end with a carriage return, and a line feed behind it
// does no harm; a field in double quotes may hold commas.
#include "runtime/system/loader.h"

class Csv : public Fetcher {
 public:
  explicit Csv(std::string request = "") : request_(std::move(request)) {}  // loads it, then decodes it into data()

  using Row = std::vector<std::string>;
  std::string fieldSeperator = ",", fieldEnclosureToken = "\"", recordsetDelimiter = "\r";
  bool embededHeader = true;     // the first record is the header
  bool headerOverwrite = false;  // header(…) may replace it

  std::vector<Row> csvDecode(const std::string& text);  // the rows are also kept in arr
  std::vector<Row> arr;

  const Row& header() const { return header_; }
  void header(const Row& names);
  bool headerHasValues() const { return !header_.empty(); }

  // The rows that were loaded or given, to look through, change and write.
  std::vector<Row> rows;
  void decode();         // from the text that was loaded
  std::string encode();  // the header first; fields are written as they are
  const Row* getRecordSet(int index) const;
  void addRecordSet(const Row& recordset, int index = -1);  // −1: at the end
  bool deleteRecordSet(int startIndex, int endIndex = 1);   // endIndex: how many
  std::vector<Row> search(const std::vector<std::string>& needle, bool removeDuplicates = true) const;
  void sort(const Value& fieldNameOrIndex = 0, const std::string& sequence = "ASC");
  std::string dump() const;

 protected:
  void created() override;

 private:
  std::string request_;
  Row header_;
};
