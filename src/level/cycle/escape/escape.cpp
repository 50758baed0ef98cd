/*
 * Times the escape and decides when sleepers wake and chasers stand still. While `global.panic` is
 * set, obj_chunktimer takes time off `global.fill` and, once that is used up, calls obj_zerodizaz,
 * unless `global.zerodizazcooldown` still holds it back. keep_until_escape puts an instance to
 * sleep and leaves an obj_escapespawn in its place, which wakes it when the player comes near.
 * chasers_wait_for rests on the same `in_play` test as the clock.
 */
#include "level/cycle/escape/escape.h"

#include "enemies/framework/baddie.h"
#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/titlecard.h"
#include "player/core/player.h"
#include "player/core/technical_difficulty.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_chunktimer)
DEFINE_KIND(obj_escapespawn)

static bool in_play(const obj_player* player) {
  // A null player counts as not in play, so callers may read `player` once this holds.
  return player && !player->is(traits::lost) && player->state != states::titlescreen;
}

// ---- The clock ---------------------------------------------------------------------------------

void obj_chunktimer::create() {
  if (first<obj_chunktimer>() != this) remove(*this);
}

static bool time_runs() {
  if (room_facts().tutorial || room_facts().after_level) return false;
  // While an obj_wartimer exists, this clock stands and calls no obj_zerodizaz.
  if (exists<SecretRoom>() || exists<obj_wartimer>()) return false;
  return !exists<obj_titlecard>() && !exists<obj_endlevelfade>();
}

// `global.fill` is the time that is left.
static void take_a_frame() {
  constexpr double one_frame = fill_a_second / 60.0;
  const double left = global.fill - one_frame;
  global.fill = sunk_to(left, 0) ? 0 : left;
}

// The bar on the television is full at `chunkmax`, the time with which pizza time began. A pillar sets it, but pizza
// time can begin without one.
static void set_missing_full_time() {
  auto* tv = first<obj_tv>();
  if (tv && tv->chunkmax <= 0) tv->chunkmax = global.fill;
}
static void drop_time_beyond_full() {
  const auto* tv = first<obj_tv>();
  if (tv && tv->chunkmax > 0) global.fill = std::min(global.fill, tv->chunkmax);
}

static bool time_is_up() { return global.fill <= 0 && !leaving_room() && in_play(first<obj_player1>()); }

void obj_chunktimer::step() {
  if (!global.panic) return;
  const bool runs = time_runs();
  // Comes before a frame is taken, so that the full time includes the first frame.
  set_missing_full_time();
  if (runs) take_a_frame();
  drop_time_beyond_full();
  // The cooldown falls even while the clock stands. After a first parry it starts at 480 frames,
  // and obj_zerodizaz cannot return before it is 0.
  if (global.zerodizazcooldown > 0) --global.zerodizazcooldown;
  else if (runs && time_is_up()) instance_create_unique<obj_zerodizaz>(0, 0);
}

// ---- What waits for the escape -----------------------------------------------------------------

obj_escapespawn& keep_until_escape(Instance& one) {
  auto& spawner = make<obj_escapespawn>(one.x, one.y);
  spawner.baddieID = one;
  put_to_sleep(one);
  return spawner;
}

void obj_escapespawn::step() {
  // The sleeper may be gone by now; let_out uses baddieID without a test and relies on this.
  if (!baddieID.exists()) return remove(*this);
  const auto* player = first<obj_player1>();
  if (!global.panic || !player) return;
  constexpr double near_beside = 500, near_above = 100;  // pixels
  if (distance_to_pos(x, y, player->x, player->y, near_beside, near_above)) let_out();
}

void obj_escapespawn::let_out() {
  make<obj_genericpoofeffect>(x, y).sprite = spr_escapespawn;
  sound_event_one_shot_3d("event:/sfx/enemies/escapespawn", x, y);
  Instance& held = *baddieID.get();
  wake(held);
  // Puts it where the spawner stands, which keep_until_escape took from the sleeper's own place.
  held.x = x;
  held.y = y;
  if (auto* enemy = held.as<obj_baddie>(); enemy && enemy->escapestun) {
    enemy->state = states::stun;
    enemy->stunned = enemy->elite ? 120 : 20;  // frames
  }
  remove(*this);
}

// ---- When a chase stands still -----------------------------------------------------------------

bool chasers_wait_for(const obj_player* player) {
  if (!in_play(player) || leaving_room()) return true;
  if (exists<SecretRoom>() || exists<obj_technicaldifficulty>() || exists<Interlude>()) return true;
  // Asked before out_of_play, so a tube keeps the chase going even if that trait holds.
  if (player->state == states::tube) return false;  // the chase goes on while the player shoots through a tube
  return player->is(traits::out_of_play);
}
