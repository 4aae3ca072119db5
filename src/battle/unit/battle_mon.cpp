// Setup of a unit, its view, and its life on the field.
#include "battle/unit/battle_mon.h"

#include "battle/field/battle_ground.h"
#include "battle/script/base_mon_controller.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon_info_ui.h"
#include "framework/effects/shake_effect.h"
#include "framework/frames/bit_sprite.h"
#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "game/model/game_math.h"
#include "game/model/monster_vo.h"
#include "game/tables/monster_row.h"
#include "monsters/attacks/base_attack.h"
#include "monsters/attacks/hit_action.h"
#include "monsters/mon_effect_mov.h"
#include "monsters/mon_mov.h"
#include "monsters/movement/move_type.h"
#include "runtime/display/art.h"

namespace {
// Turns a unit's record and its team into a fighter with body, movement, skills and controllers,
// and then starts, pauses and ends these parts together. init() fills gaps in the record first and
// builds the parts in order of dependence, with skills and controllers last, since they receive
// the unit itself. The record in monVo stays the shared state: abilities, switches and the life
// bar all work on it. clone() makes a further unit from a copy of that record.
constexpr double DAMPING = 0.91, SKY = -500;
constexpr int COPY_TEAM_POS = 100, AUTO_SKILL_GATE = 30;
// The switch for automatic casts applies only to the keeper's own monsters and to guests. These ids identify them.
constexpr int LAST_OWN_POS = 8, FIRST_GUEST_MID = 99000, LAST_GUEST_MID = 99999;
}  // namespace

BattleMon::BattleMon(BattleGround& field, Ref<BattleTeamVo> side) : ground(field), teamVo(std::move(side)) {
  oscale = OSCALE;
  faceScale = 0.5;
}

BattleMon::~BattleMon() = default;

void BattleMon::init(const Ref<BattleMonVo>& record) {
  monVo = record;
  vo = record->monsterVo;
  // -1 means that the unit has no setting of its own and follows its team. The result is written
  // back, so later code reads the final value.
  if (record->ai == -1) record->ai = teamVo->ai;
  if (record->ai_search == -1) record->ai_search = teamVo->ai_search;
  faceJump = Jumper(Random::integer(3, 6));
  skillJumper_ = Jumper(record->ai == 4 ? 20 : record->ai == 3 ? 60 : 100);
  cd_atk = Cooldowner(GameMath::fix_spd_atk(toInt(record->spd_atk)));
  buff = make<BattleMonBuff>(*this);
  // Must exist before the body is measured, because updateSize() sets the engine's borders.
  engine = make<Engine2D>(0, 0, 0, 0, DAMPING);

  if (record->setOScale > 0) oscale *= record->setOScale;
  container->setScale(oscale);
  buildView();
  auto sign = team() == BattleTeamVo::PLAYER ? "img.ShadowOwn" : "img.ShadowFoe";
  if (Art::has(sign)) shadow->addChild(FF::getBS(sign));
  changeAttackType();
  // Immunity to movement roots only units that can't fly. A flying one keeps its own way of
  // moving.
  leg = MoveType::getMove(record->moveImmune && !canFly() ? MoveType::STILL : vo->getCurMove()["type"].text());
  leg->init(container, oscale);
  effectMovs_ = MonEffectMovType::ofEquips(record->equips);

  ui = make<BattleMonInfoUI>(team());
  ui->describe(*record);
  addChild(ui);
  placeInfo();
  if (vo->isFlying()) container->y = SKY;
  buildSkills();
  buildControllers();
}

void BattleMon::buildMov(MonMov& body) {
  Fighter::buildMov(body);
  body.addFrameByMon(MonMovFramesType::ATTACK, vo->skinShowType(), curMode, "a");
  body.addFrameByMon(MonMovFramesType::BEFOREATK, vo->skinShowType(), curMode, "ab");
  body.addFrameByMon(MonMovFramesType::SKILL, vo->skinShowType(), curMode, "s");
  body.addEquips(monVo->equips, vo->ornamentFix());
}

// A body of usual size just fits between the field and the edge of the screen. Larger bodies stay further inside.
void BattleMon::updateSize() {
  Fighter::updateSize();
  Rect field = ground.vo->battlefield();
  // With field.x at 40, a body 80 wide gets no inset and one 120 wide gets 20. The upper limit of
  // half the field keeps the left border from passing the right one.
  double inset = std::clamp(container->width() / 2 - field.x, 0.0, field.width / 2);
  engine->setBoard(field.y, field.bottom(), field.x + inset, field.right() - inset);
}

void BattleMon::buildSkills() {
  auto& record = *monVo;
  // -1 takes the value from the unit's table or level. Any other number, including 0, is kept.
  if (record.skill_1 == -1) record.skill_1 = vo->table().skill_1;
  if (record.skill_2 == -1) record.skill_2 = vo->table().skill_2;
  if (record.skill_1_lv == -1) record.skill_1_lv = vo->skill_1_lv();
  if (record.skill_2_lv == -1) record.skill_2_lv = vo->skill_2_lv();
  skill_1 = SkillType::getSkill(record.skill_1, record.skill_1_lv, record.skill_1_chance);
  skill_2 = SkillType::getSkill(record.skill_2, record.skill_2_lv, record.skill_2_chance);
  for (auto skill : skills()) skill->init(this);
}

void BattleMon::buildControllers() {
  auto& record = *monVo;
  for (auto& one : record.controller.list()) controllers.push_back(MonControllerType::buildByObject(one, *this));
  if (record.sunFire > 0) controllers.push_back(MonControllerType::buildSunFire(*this, record.sunFire));
  if (record.moonHeal > 0) controllers.push_back(MonControllerType::buildMoonHeal(*this, record.moonHeal));
  if (record.selfCure > 0) controllers.push_back(MonControllerType::buildSelfCure(*this, record.selfCure));
  // A builder may return null. Dropping those entries lets startController() call each one
  // unchecked.
  std::erase(controllers, nullptr);
  if (record.deadBoom > 0) buff->deadBoom = DeadBoom{.atk = record.deadBoom, .pow = 5};
}

bool BattleMon::canFly() const { return MoveType::isFly(vo->getCurMove()["type"].whole()); }

// Leaves out empty slots, so callers can loop without checks. The pointers are borrowed: the unit
// keeps owning its skills.
std::vector<BaseSkill*> BattleMon::skills() const {
  std::vector both{skill_1.get(), skill_2.get()};
  std::erase(both, nullptr);
  return both;
}

BattleMon* BattleMon::clone(const CloneOptions& options) const {
  auto record = monVo->clone(options.mode, options.type);
  record->team = team();
  // Lies above LAST_OWN_POS, so setAutoSkill() passes over copies, except those with a guest's id.
  record->teamPos = COPY_TEAM_POS;
  // The scale handed to makeUnit() is already final. oscale, for instance, was multiplied by this
  // factor in init(), and keeping the factor would apply it twice.
  record->setOScale = 0;
  if (options.saveEquips) record->equips = monVo->equips;
  // Must be 0 and not -1, which would make buildSkills() fetch the skill from the table again.
  if (!options.saveSkill1) record->skill_1 = 0;
  if (!options.saveSkill2) record->skill_2 = 0;
  auto copy = ground.makeUnit(record, teamVo, options.oscale > 0 ? options.oscale : oscale);
  // The copy has a buff of its own, so an explosion that was set on this unit's buff has to be
  // handed over separately.
  if (buff->deadBoom) copy->buff->deadBoom = buff->deadBoom;
  return copy;
}

void BattleMon::scaleAbility(double factor) {
  for (int* figure : {&monVo->atk, &monVo->dex, &monVo->def}) *figure = toInt(*figure * factor);
  // Life stays at 1 or more, so weakening a unit can't kill it: 3 times 0.1 gives 1. A life of 0
  // would also rise to 1, so this is meant for living units.
  for (int* life : {&monVo->hpMax, &monVo->hp}) *life = std::max(toInt(*life * factor), 1);
}

// Call it after init(), which sets monVo. The way of moving was chosen there and doesn't change
// here. Being an object also keeps the unit from showing faces.
void BattleMon::setModeItem(bool moveImmune) {
  monVo->countUnit = false;
  monVo->moveImmune = moveImmune;
  monVo->controlImmune = monVo->isObject = true;
}

void BattleMon::setOScale(double scale) {
  leg->scale = oscale = scale;
  container->setScale(scale);
  // The borders depend on the body's width, so they are computed again after scaling.
  updateSize();
}

void BattleMon::setAutoSkill(bool on) {
  bool guest = mid() >= FIRST_GUEST_MID && mid() <= LAST_GUEST_MID;
  if (!takesOrders() || (monVo->teamPos > LAST_OWN_POS && !guest)) return;
  monVo->ai = on ? 1 : 0;
  // Replaces the gate that init() chose by ai. Switching off again doesn't bring the old one back.
  if (on) skillJumper_.value = AUTO_SKILL_GATE;
}

void BattleMon::updateHpBar() {
  if (ui) ui->showLife(*monVo);
}

void BattleMon::updateHpBarXP() {
  updateHpBar();
  ground.monsterChanged(*this);
  if (ui) ui->showName(monVo->name);
}

void BattleMon::placeInfo() {
  if (ui) ui->y = container->y - cacheHeight - 20;
}

void BattleMon::showFace(int facetype, int time) {
  if (!monVo->isObject && !dead()) Fighter::showFace(facetype, time);
}

// The place is computed once from the body's present size, so the picture doesn't follow the unit.
// BELOW uses the unit's own y, while the other positions start from the middle of the body.
Ref<BitMovieClip> BattleMon::addMovByClassInGround(const std::string& mov, const Movie& look) {
  double halfWidth = monMov->width() / 2, halfHeight = monMov->height() / 2;
  Point place{x, look.at == Movie::BELOW ? y : centerY()};
  if (look.at == Movie::ABOVE) place.y -= halfHeight;
  if (look.at == Movie::FEET) place.y += halfHeight;
  if (look.at == Movie::LEFT) place.x -= halfWidth;
  if (look.at == Movie::RIGHT) place.x += halfWidth;
  return ground.addMovInGround(mov, place, look);
}

void BattleMon::shakeGround(double dy, double damping) {
  make<ShakeEffect>(0, dy, damping)->startEffect(refTo(&ground));
}

void BattleMon::startEffects(const char* kind, MonView& on) {
  for (auto& effect : effectMovs_)
    if (effect->type() == kind) effect->startEffect(on);
}

void BattleMon::startController() {
  for (auto& one : controllers) one->start();
}

void BattleMon::enter() {
  // Moves a flying unit without an entrance, such as a summoned one, to its flying height. Otherwise it would stay in
  // the sky, where it was created.
  if (!leg->readyActioning && vo->isFlying()) {
    // A height below SKY in amount, such as -100, means that the unit has already been placed, and
    // it is kept.
    if (container->y <= SKY) container->y = -leg->high;
    leg->start();
  }
  updateHpBar();
}

// Covers movement, body, equipment effects and skills, but not the controllers or the buff.
// resume() must mirror this list, or a part would stay halted.
void BattleMon::pause() {
  leg->pause();
  monMov->pause();
  for (auto& effect : effectMovs_) effect->pause();
  for (auto skill : skills()) skill->pause();
}

void BattleMon::resume() {
  leg->resume();
  monMov->resume();
  for (auto& effect : effectMovs_) effect->resume();
  for (auto skill : skills()) skill->resume();
}

// Asks the skills to end but keeps the objects. A skill may override dispose() and put its end
// off, for example while its shots are still flying.
void BattleMon::battleDispose() {
  for (auto skill : skills()) skill->dispose();
}

void BattleMon::dispose() {
  // Skills enter themselves in this list, so it is emptied before they are disposed of. The base
  // class comes last, after the skills and buff pictures that use the unit's view.
  skilling.clear();
  battleDispose();
  buff->removeAllBuffMov();
  Fighter::dispose();
}
