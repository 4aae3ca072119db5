#pragma once
// Functions that the top-up screens share. A good is a row of the pay table.
#include <string>

struct PayRow;

std::string priceText(const PayRow& good);        // the price in the edition's currency
std::string payPicture(const std::string& name);  // the path of a picture that is named in a row
void buyFailHandler(const std::string& why);
