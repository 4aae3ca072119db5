#pragma once
// What is sold, and when.

struct PayRow;

bool onOffer(const PayRow& good);  // on its day of the year, and to young keepers
