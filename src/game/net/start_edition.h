#pragma once
// Which edition this is, and where its servers are: reads content/settings.json into QelCenter, NetCenter and the
// switches of development. The first thing the program does after Application::start(). False, and a line in the log,
// when the file is damaged.
bool startEdition();
