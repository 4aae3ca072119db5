#pragma once
// Calls `done` when Enter is pressed in the text field. Forms use it to do the same as their button.
#include "runtime/core/callback.h"

class TextField;

void whenEntered(TextField& field, const Callback<>& done);
