#pragma once
// What is sold, and when.

class Value;

bool onOffer(const Value& good);  // a row of the goods for real money: on its day of the year, and to young keepers
