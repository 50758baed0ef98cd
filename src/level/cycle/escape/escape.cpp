#include "level/cycle/escape/escape.h"

#include "enemies/framework/baddie.h"
#include "enemies/framework/remains.h"
#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/losing.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/titlecard.h"
#include "player/core/technical_difficulty.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_chunktimer)
DEFINE_KIND(obj_escapespawn)
DEFINE_KIND(obj_zerodizaz)

static bool in_play(const obj_player* player) {
  return player && !player->is(traits::lost) && player->state != states::titlescreen;
}

// ---- The clock ---------------------------------------------------------------------------------

void obj_chunktimer::create() {
  if (first<obj_chunktimer>() != this) remove(*this);
}

static bool time_runs() {
  if (room_facts().letters == "towertutorial" || room_facts().after_level) return false;
  if (exists<SecretRoom>() || exists<obj_wartimer>()) return false;
  return !exists<obj_titlecard>() && !exists<obj_endlevelfade>();
}

// `global.fill` is the time that is left.
static void take_a_frame() {
  constexpr double one_frame = fill_a_second / 60.0;
  const double left = global.fill - one_frame;
  global.fill = sunk_to(left, 0) ? 0 : left;
}

// The bar on the television is full at `chunkmax`, the time with which pizza time began. Extra time never exceeds it.
static void count_down(bool runs) {
  auto* tv = first<obj_tv>();
  if (tv && tv->chunkmax <= 0) tv->chunkmax = global.fill;  // pizza time began without a pillar
  if (runs) take_a_frame();
  if (tv && tv->chunkmax > 0) global.fill = std::min(global.fill, tv->chunkmax);
}

static bool time_is_up() { return global.fill <= 0 && !leaving_room() && in_play(first<obj_player1>()); }

void obj_chunktimer::step() {
  if (!global.panic) return;
  const bool runs = time_runs();
  count_down(runs);
  if (global.zerodizazcooldown > 0) --global.zerodizazcooldown;
  else if (runs && time_is_up()) instance_create_unique<obj_zerodizaz>(0, 0);
}

// ---- Enemies that wait for the escape ----------------------------------------------------------

void obj_escapespawn::step() {
  if (!baddieID.exists()) return remove(*this);
  const auto* player = first<obj_player1>();
  if (!global.panic || !player) return;
  const bool player_is_near = distance_to_pos(x, y, player->x, player->y, 500, 100);
  if (player_is_near) let_out();
}

void obj_escapespawn::let_out() {
  make<obj_genericpoofeffect>(x, y).sprite = spr_escapespawn;
  sound_event_one_shot_3d("event:/sfx/enemies/escapespawn", x, y);
  Instance& held = *baddieID.get();
  wake(held);
  held.x = x;
  held.y = y;
  if (auto* enemy = held.as<obj_baddie>()) {
    enemy->boundbox = false;  // lets the enemy make itself a new contact box
    if (enemy->escapestun) {
      enemy->state = states::stun;
      enemy->stunned = enemy->elite ? 120 : 20;  // frames
    }
  }
  remove(*this);
}

// ---- The chaser --------------------------------------------------------------------------------

void obj_zerodizaz::create() {
  sprite = spr_zerodizaz;
  frame_speed = 0.35;
  depth = -20;
  persistent = true;
  sound_event_one_shot("event:/sfx/zerodizaz/laugh");
  room_start();
}

void obj_zerodizaz::room_start() {
  if (const auto* player = first<obj_player1>()) {
    x = player->x;
    y = player->y - 300;
  }
  alpha = 0;
  parryable = false;
}

bool chasers_wait_for(const obj_player* player) {
  if (!in_play(player) || leaving_room()) return true;
  if (exists<SecretRoom>() || exists<obj_technicaldifficulty>() || exists<Interlude>()) return true;
  if (player->state == states::tube) return false;  // the chase goes on while the player shoots through a tube
  return player->is(traits::out_of_play);
}

void obj_zerodizaz::step() {
  const auto* player = first<obj_player1>();
  if (chasers_wait_for(player)) return;
  alpha = Approach(alpha, 1, 0.01);
  parryable = reached(alpha, 1);
  if (!parryable) return;

  constexpr double run = 8, top_speed = 14;  // pixels a frame; above `run` the clock gains speed more slowly
  speed = speed < run ? Approach(speed, run, 0.02) : Approach(speed, top_speed, 0.005);
  const double dx = player->x - x, dy = player->y - y, apart = std::hypot(dx, dy);
  if (apart == 0) return;
  x += dx / apart * std::min(speed, apart);
  y += dy / apart * std::min(speed, apart);
}

void obj_zerodizaz::touch(obj_player1& player) {
  if (parryable && !is_knocked_back() && !chasers_wait_for(&player)) lose_the_escape();
}

// Under the easiest of the extended lap rules a parry drives the clock away for some time, shorter with each parry.
void obj_zerodizaz::touch(obj_parryhitbox& hitbox) {
  const bool easiest_rules = global.has_extended_laps() && global.check_type == Global::checkpoint_on_long_laps;
  if (!easiest_rules || global.laps < 1 || !parryable || hitbox.collisioned) return;
  constexpr int frames_away[] = {480, 360, 180};  // after the first, second and third parry
  global.combotime = full_combotime;
  const int earlier_parries = global.zerodizazparrycount;
  ++global.zerodizazparrycount;
  hitbox.parry(*this);
  if (earlier_parries >= std::ssize(frames_away)) {
    speed = -7;  // any further parry only knocks the clock back
    return;
  }
  global.zerodizazcooldown = frames_away[earlier_parries];
  make<obj_shakeanddie>(x, y).sprite = spr_zerodizaz_hurt;
  make<obj_explosioneffect>(x, y).sprite = spr_bombexplosion;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  remove(*this);
}
