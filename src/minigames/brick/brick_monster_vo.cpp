/*
 * Fills a piece from two tables: the row in `monster` gives the values for play, and its `ui` key
 * selects the entry in `monsterUI` with the art, the hit area and the creature flag.
 */
#include "minigames/brick/brick_monster_vo.h"

#include "minigames/brick/brick_data_center.h"

BrickMonsterVo::BrickMonsterVo(int type) : type(type) {
  auto& row = BrickDataCenter::mon["monster"][type];
  hp = hpmax = row["hp"].whole();
  atk = row["atk"].whole();
  def = row["def"].whole();
  skill = row["skill"].whole();
  skillcd = row["cd"].whole();
  dsk = row["dsk"].whole();
  skillspeed = row["speed"].num();
  wall = row["wall"].whole() == 1;
  des = row["des"].text();

  auto& art = BrickDataCenter::mon["monsterUI"][row["ui"].text()];
  auto& area = art["area"];
  ui = art["ui"].text();
  mon = art["mon"].whole() == 1;
  rect = {area[0].num(), area[1].num(), area[2].num(), area[3].num()};
}
