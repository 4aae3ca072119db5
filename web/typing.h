#pragma once

namespace Typing {
void start();  // from now on, connects the text field that has the focus to the page's input field
}
