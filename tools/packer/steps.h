#pragma once
// The steps of the packer, each in its own file. A step handles one folder of content/. tools/pack.cpp has the order.
#include "packer/packer.h"

class SvgReader;

void packArtFolders(Packer& packer, SvgReader& reader);
void packPictures(Packer& packer, SvgReader& reader);
void packMonsters(Packer& packer, SvgReader& reader);
void packTables(Packer& packer);
void packTexts(Packer& packer);
void packSounds(Packer& packer);
void packStories(Packer& packer);
void packConfig(Packer& packer);
void checkTables(Packer& packer);
void checkGiftPictures(Packer& packer);

// Returns where authors must add a missing picture or sound: "skill_200 in content/pictures/skills.svg". Returns the
// paths of other files unchanged.
std::string sourceOf(const Packer::Path& content, const std::string& file);

std::vector<Packer::Path> tableSources(const Packer& packer, const std::string& remedy = {});

// Folder with the positions of each monster's pictures relative to its feet. The step for tables adds the positions to
// the monsters' rows.
constexpr auto MONSTER_PLACES = "data/img/monster/places/";
constexpr auto TABLE_FOLDER = "data/table/";
// True for tables of the brick game. They are stored as plain JSON, and loaded when the brick game is first opened.
inline bool ofBrickGame(const std::string& table) { return table.starts_with("brick"); }
