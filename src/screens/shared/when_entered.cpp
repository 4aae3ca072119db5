#include "screens/shared/when_entered.h"

#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/text/text_field.h"

void whenEntered(TextField& field, const Callback<>& done) {
  auto enter = [&field, done](KeyEvent& key) {
    if (key.keyCode != Keys::ENTER || field.composing()) return;  // the input method uses this Enter
    // Removes the focus, as a tap on the button does. Otherwise a second Enter would submit the form again.
    Stage::getIns()->focus(nullptr);
    done();
  };
  field.addEventListener(KeyEvent::KEY_DOWN, on(&field, enter));
}
