#pragma once
// Converts the dates in tables, such as "2027/12/31" (a day in China), into timestamps. A date without a year, such as
// "12/31", is in the year in which the content is packed, or in the next year if it is packed in October or later, so
// that no build has events that are over within weeks.
#include "runtime/core/value.h"

void readDates(const Value& table, const std::string& name);  // `name` is the name of the table's file
std::string yearOfDates();                                    // the year that is used for dates without one
