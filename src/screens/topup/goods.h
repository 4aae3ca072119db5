#pragma once
// What the top-up screens share of a good, a row of the pay table.
#include "runtime/core/value.h"

std::string priceText(const Value& good);   // in the edition's currency
std::string payPicture(const Value& name);  // the path of a picture that a row names
void tellPayFailure(const std::string& why);
