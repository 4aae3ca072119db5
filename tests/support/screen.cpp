/*
 * Starts the user interface once Headless has set up the stage.
 */
#include "support/screen.h"

#include "ui/start_up.h"

Screen::Screen(const std::vector<std::string>& artPackages) { startUserInterface(artPackages); }
