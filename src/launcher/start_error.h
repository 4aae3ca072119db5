#pragma once
// Tells the player why the game can't start. The page is drawn without art, because the game's files may be the reason.
#include <exception>
#include <string>

namespace StartError {
// For errors before the main loop. Returns when the player has closed the message. `language` is "chs", "cht", or empty
// for the language in the settings. Without a window or a font, it shows a message box of the system, in English.
void show(const std::exception& failure, const std::string& language);

// For errors in the main loop: covers the screen with a page, whose button ends the game.
void openPage(const std::string& text);
}  // namespace StartError
