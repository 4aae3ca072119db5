#pragma once
// Enter in a field does what the button of its form does.
#include "runtime/core/callback.h"

class TextField;

void whenEntered(TextField& field, const Callback<>& done);
