#pragma once
// What the top-up screens share of a good, a row of the pay table.
#include <string>

struct PayRow;

std::string priceText(const PayRow& good);        // in the edition's currency
std::string payPicture(const std::string& name);  // the path of a picture that a row names
void buyFailHandler(const std::string& why);
