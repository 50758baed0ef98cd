// How enemies attack players. A kind's row says when it attacks, and its class what it does differently from others.

#include "enemies/framework/baddie.h"
#include "enemies/framework/hurtboxes.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/movers/conveyors.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"

// ---- When it attacks ---------------------------------------------------------------------------

// `sight` is an area round the enemy. breed.h explains its fields.
bool obj_baddie::sees(const obj_player& player, const Sight& sight) const {
  const double ahead = (player.x - x) * facing(), below = player.y - y;
  const bool near = ahead < sight.width && ahead > -sight.behind;
  const bool level = below >= -sight.above && below <= sight.below;
  if (!near || !level) return false;
  const bool is_plumb = ahead == 0;  // right above or below
  const bool at_edge = below == -sight.above || below == sight.below;
  if (is_plumb && !sight.plumb) return false;
  if (at_edge && sight.without_edge) return false;
  return !sight.needs_clear_way || !scr_solid_line(*this, player);
}

const obj_player* obj_baddie::seen_player(const Sight& sight) const {
  const auto* player = first<obj_player1>();
  return player && sees(*player, sight) ? player : nullptr;
}

static bool wants_to_rage(const obj_baddie& enemy, const obj_player& player) {
  const Rage& rage = enemy.breed->rage;
  constexpr int highest_heat = 3;
  const bool is_angry = enemy.elite || (rage.in_heat && global.stylethreshold >= highest_heat);
  if (!rage.look || !is_angry || enemy.ragebuffer > 0) return false;
  return rage.from.hold(enemy.state) && enemy.may_rage() && enemy.sees(player, rage.sight);
}

// An enemy without a sight throws at any distance.
static bool throws_blindly(const obj_baddie& enemy) { return enemy.breed->sight.width == 0; }

static bool wants_to_throw(const obj_baddie& enemy, const obj_player& player) {
  const Throw& how = enemy.breed->throws;
  if (!how.exists() || enemy.bombreset > 0 || how.spares.hold(player.state)) return false;
  const bool rests = enemy.state == states::idle && enemy.sprite != enemy.scaredspr;
  const bool is_free = enemy.state == states::walk || (rests && how.also_at_rest);
  const bool has_footing = enemy.grounded || how.also_in_air;
  if (!is_free || !has_footing || !enemy.attacks(player)) return false;
  return throws_blindly(enemy) || enemy.sees(player, enemy.breed->sight);
}

static void start_throw(obj_baddie& enemy, const obj_player& player) {
  const Throw& how = enemy.breed->throws;
  enemy.state = states::throw_;
  if (how.aims) sound_event_one_shot_3d(how.aims, enemy.x, enemy.y);
  if (!how.without_aiming) enemy.sprite = how.look;
  if (throws_blindly(enemy)) return;  // it keeps its frame, and the direction in which it faces
  enemy.frame = 0;
  if (how.turns) enemy.face(player);
}

void obj_baddie::choose_attack() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  if (ragebuffer > 0) --ragebuffer;
  if (wants_to_rage(*this, *player)) start_rage(*player);
  else if (wants_to_throw(*this, *player)) start_throw(*this, *player);
}

// ---- Throwing ----------------------------------------------------------------------------------

// Pixels a frame that a rail carries an enemy while it throws. They do not depend on the speed of the rail, as they do
// at any other time (`rail_speed`).
static double rail_speed_of_thrower(const obj_baddie& enemy) {
  constexpr double speed = 5;
  if (enemy.touching<obj_railh>(enemy.x, enemy.y + 1)) return -speed;
  return enemy.touching<obj_railh2>(enemy.x, enemy.y + 1) ? speed : 0;
}

// One frame of any enemy's throw, not only a goblin's. The picture on which the thing leaves shows for three frames:
// the first of them starts the reload, so that only one thing leaves.
void obj_baddie::scr_pizzagoblin_throw() {
  const Throw& how = breed->throws;
  hsp = rail_speed_of_thrower(*this);
  if (at_last_frame()) return walk_on();
  if (bombreset > 0 || picture() != how.frame) return;
  bombreset = how.reload;
  sprite = how.look;
  sound_event_one_shot_3d(how.sound, x, y);
  let_go();
}

void obj_baddie::let_go() {
  const Throw& how = breed->throws;
  Instance& thing = make(*how.what, x + how.ahead * facing(), y - how.above);
  thing.scale_x = facing();
  if (auto* flying = thing.as<Thing>()) {
    flying->hsp = how.hsp * facing();
    flying->vsp = how.vsp;
  }
}

// ---- The rage of an elite ----------------------------------------------------------------------

void obj_baddie::start_rage(const obj_player& player) {
  state = states::rage;
  show(breed->rage.look);
  face(player);
  ragebuffer = breed->rage.again;
  ragedash = breed->rage.length;
  if (!breed->rage.flares) return;
  flash = true;
  alarms[rage_copy] = copies_apart;
  create_heatattack_afterimage(x, y, sprite, frame, scale_x);
}

void obj_baddie::end_rage() {
  ragebuffer = std::max(ragebuffer, breed->rage.rest);
  walk_on();
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_baddie::play_charge_sound() {
  if (!chargesnd) chargesnd = sound_event_create_instance("event:/sfx/enemies/charge");
  scr_event_soundeffect(chargesnd, x, y);
}

obj_hurtbox& obj_baddie::strike_out(Kind& kind) {
  auto& blow = static_cast<obj_hurtbox&>(make(kind, x, y));
  blow.ID = this;
  blow.ahead = breed->blow.ahead;
  hitboxcreate = blow;
  return blow;
}

void obj_baddie::hold_out(Kind& kind, Sprite shape) {
  if (hitboxcreate) return;
  obj_hurtbox& blow = strike_out(kind);
  if (shape) blow.sprite = shape;
}

// ---- Running into things -----------------------------------------------------------------------

bool obj_baddie::smash_block(double reach) {
  auto* block = touching<obj_destructibles>(x + reach, y);
  if (!block) return false;
  destroy(*block);
  return true;
}

void obj_baddie::smash_blocks_ahead() {
  const double reach = std::max(std::ceil(std::abs(hsp)), 1.0);
  for (auto& block : all_touching<obj_destructibles>(x + reach * facing(), y)) destroy(block);
}

void obj_baddie::be_thrown_back(double back, double up) {
  state = states::stun;
  stunned = 100;
  hsp = -back * facing();
  vsp = -up;
}
