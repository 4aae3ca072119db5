#pragma once
// Starting points by name, for the program and for the tour.
#include <string>

void openScene(const std::string& name);  // throws when there is none of that name
void addScene(const std::string& name, void (*open)());
