#pragma once
// When something begins and ends, authors write as days of China, "2027/12/31"; programs read moments. "12/31" is that
// day of the year in which the content is packed or, in its last quarter, of the next: no build goes out whose events
// are over within weeks. An update takes the year of the build that it is for.
#include "runtime/core/value.h"

void readDates(const Value& table, const std::string& name);  // `name` is that of the table's file
std::string yearOfDates();                                    // the year of dates without one
