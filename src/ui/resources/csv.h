#pragma once
// Comma-separated text as rows of strings, with a header. Records end with a carriage return; a line feed after it is
// ignored. Fields in double quotes may contain commas.
#include "runtime/system/loader.h"

class Csv : public Fetcher {
 public:
  // Loads the file or address `request` and decodes it into `rows`. If `request` is empty, nothing is loaded.
  explicit Csv(std::string request = "") : request_(std::move(request)) {}

  using Row = std::vector<std::string>;
  std::string fieldSeperator = ",", fieldEnclosureToken = "\"", recordsetDelimiter = "\r";
  bool embededHeader = true;     // the first record is the header
  bool headerOverwrite = false;  // allows header(…) to replace the header

  std::vector<Row> csvDecode(const std::string& text);  // also stores the rows in `arr`
  std::vector<Row> arr;

  const Row& header() const { return header_; }
  void header(const Row& names);
  bool headerHasValues() const { return !header_.empty(); }

  // The rows that were loaded or added. They can be searched, changed and written.
  std::vector<Row> rows;
  void decode();         // decodes the text that was loaded
  std::string encode();  // the header first; fields are written as they are
  const Row* getRecordSet(int index) const;
  void addRecordSet(const Row& recordset, int index = -1);  // `index`: position of the new row; −1: at the end
  bool deleteRecordSet(int startIndex, int endIndex = 1);   // `endIndex` is the number of rows
  std::vector<Row> search(const std::vector<std::string>& needle, bool removeDuplicates = true) const;
  void sort(const Value& fieldNameOrIndex = 0, const std::string& sequence = "ASC");
  std::string dump() const;

 protected:
  void created() override;

 private:
  std::string request_;
  Row header_;
};
