#pragma once
// The steps of the packer, a file each. Each looks after one folder of content/; tools/pack.cpp has their order.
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

// How authors know a picture or a sound that is missing: "skill_200 in content/pictures/skills.svg". Other files as
// they are.
std::string madeAs(const Packer::Path& content, const std::string& file);

std::vector<Packer::Path> tableSources(const Packer& packer, const std::string& remedy = {});

// Where a monster's pictures lie, seen from its feet, is kept beside them: the tables want it.
constexpr auto MONSTER_PLACES = "data/img/monster/places/";
constexpr auto TABLE_FOLDER = "data/table/";
// The brick game loads its own tables when it is first opened, as plain JSON.
inline bool ofBrickGame(const std::string& table) { return table.starts_with("brick"); }
