// The game's program: the phones' edition in a window, or `desktop`. `phone cht`: in traditional Chinese.
#include <cstdio>

#include "launcher/home_edition.h"
#include "ui/start_up.h"

int main(int argc, char** argv) {
  std::string device = argc > 1 ? argv[1] : "phone", language = argc > 2 ? argv[2] : "";
  if (device != "phone" && device != "desktop") return std::fputs("keeper [phone|desktop] [chs|cht]\n", stderr), 2;
  return runInWindow([&] {
    HomeEdition::install(device == "phone" ? HomeEdition::PHONE : HomeEdition::DESKTOP);
    HomeEdition::launch(language);
  });
}
