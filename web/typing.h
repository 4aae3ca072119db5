#pragma once

namespace Typing {
void start();  // follows the focus from now on
}
