// The rider, whom the player throws at the guards

#include "bosses/fight/boss.h"
#include "bosses/final/rush.h"
#include "enemies/roster/chargers/noisey.h"
#include "frame/utilities.h"
#include "level/objects/hazards/junk.h"
#include "presentation/watchers/draw_enemies.h"
#include "sprites.h"

DEFINE_KIND(obj_vavevargrabbable)
DEFINE_KIND(obj_viginoiseyspawner)

void obj_vavevargrabbable::create() {
  obj_baddie::create();
  sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
  if (const auto* player = first<obj_player1>()) paletteselect = player->paletteselect;
  show(spr_lonevavevar_jumpstart);
  vsp = -20;
}

static void look_at_boss(obj_vavevargrabbable& rider) {
  if (const auto* boss = first<Boss>()) rider.face(*boss);
}

void obj_vavevargrabbable::run_state() {
  if (state == states::zadivadazjump) return rise_through_roof(*this);
  if (state != states::walk) return obj_baddie::run_state();
  hsp = 0;
  sprite = spr_lonevavevar_grabbable;
  look_at_boss(*this);
}

double obj_vavevargrabbable::lowered() const {
  const bool leaps_in = state == states::zadivadazjump;  // in pictures that are at the right height
  return leaps_in ? 0 : obj_baddie::lowered();
}

bool obj_vavevargrabbable::is_swung() const { return enemy_is_superslam(*this) || enemy_is_swingding(*this); }

bool rider_is_swung() {
  for (const auto& rider : all<obj_vavevargrabbable>())
    if (rider.is_swung()) return true;
  return false;
}

// Whether the rider's next move takes him into the boss, or he is right beside it.
static bool reaches(const obj_vavevargrabbable& rider, const Boss& boss) {
  constexpr int beside = 32;  // pixels
  for (int dx : {pixel(rider.hsp), beside, -beside})
    if (boss.box().touches(rider.box().moved(dx, 0))) return true;
  return false;
}

void boss_hurt_vavevar(Boss& boss) {
  if (boss.in(states::hit, states::grabbed, states::supergrab, states::zadivadazjump)) return;
  for (auto& rider : all<obj_vavevargrabbable>()) {
    const bool swung = rider.is_swung(), strikes = rider.thrown || swung;
    if (!strikes || !reaches(rider, boss)) continue;
    if (rider.hsp != 0) boss.scale_x = -sign(rider.hsp);
    boss.be_dazed();
    remove(rider);
    if (swung)
      for (auto& player : all<obj_player>()) player.baddiegrabbedID = nullptr;
    return;
  }
}

static void show_marker_over(obj_vavevargrabbable& rider) {
  auto& marker = make<obj_grabmarker>(rider.x, rider.y);
  marker.ID = rider;
  marker.offset.y = -32;
}

// Sends the rider up through the roof, but not while there is a minion of the prankster: that one can be thrown, too.
void obj_viginoiseyspawner::alarm(int) {
  if (exists<obj_noisey>()) return;
  auto& rider = make<obj_vavevargrabbable>(chance.whole(100, room_width() - 100), room_height() + 100);
  look_at_boss(rider);
  if (first) show_marker_over(rider);
  first = false;
}

void obj_viginoiseyspawner::step() {
  if (!exists<obj_vavevargrabbable>() && !alarms[sends_rider].running()) alarms[sends_rider] = 350;
}
