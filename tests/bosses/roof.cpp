#include "tests/bosses/roof.h"

#include "bosses/final/clock.h"
#include "bosses/final/keeper.h"
#include "bosses/final/showman.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/fakepep.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/vigilante.h"
#include "frame/utilities.h"
#include "sprites.h"
#include "tests/bosses/manners.h"

static void leap(Fighter& chef) {  // a key that is held down already starts nothing
  if (chef.stage.player().grounded && chef.frames % 2) chef.stage.tap(Key::jump);
}

// It aims before it rams: whoever runs as soon as the bells ring is somewhere else.
struct RunsFromRam {
  double aimed_at = 0;
  void operator()(Fighter& chef) {
    const double x = chef.stage.player().x;
    const bool rings = chef.sees(spr_zerodizaz_attackstart);
    if (!rings && !chef.sees(spr_zerodizaz_attack)) aimed_at = x;
    else chef.wants = aimed_at < 480 ? aimed_at + 350 : aimed_at - 350;
    chef.dares = !rings;
    if (const Instance* knight = chef.prey(); knight && knight->sprite == spr_forknight_walk)
      leap_over_fork(chef, *knight);
  }
  // A fork points forward: he grabs its owner from behind.
  static void leap_over_fork(Fighter& chef, const Instance& knight) {
    const double ahead = knight.x - chef.stage.player().x;
    if (ahead * knight.scale_x >= 0) return;
    chef.dares = false;
    chef.wants = knight.x + 150 * sign(ahead);
    if (std::abs(ahead) < 130) leap(chef);
  }
};

static const Manners alarm_clock = {
    .harms = {{.picture = spr_zerodizaz_attack, .wider = 10}, {.picture = spr_spitcheesespike, .wider = 10}},
    .throws_others = true,
    .parries_at = 4,
    .thinks = RunsFromRam(),
};

// All that he does goes forward: the safe place is at his back, and from there the laughter can be reached. From the
// pendulum and from the boot, which shakes the whole roof, one has to jump besides.
static void stay_at_his_back(Fighter& chef) {
  const auto* boss = first<obj_zerodizazboss_p3>();
  if (!boss) return;
  const bool strolls = boss->sprite == spr_zadivadaz_phase3walk || boss->sprite == spr_zadivadaz_phase3walkback ||
                       boss->sprite == spr_zadivadaz_phase3jumpstart;
  const int side = strolls ? sign(chef.stage.player().x - boss->x) : -boss->facing();
  chef.wants = boss->x + side * (strolls ? 160 : 130);
  if (boss->sprite == spr_zadivadaz_stomp && boss->picture() >= 14 && boss->picture() < 20) leap(chef);
  if (boss->sprite == spr_zadivadaz_swingingstart && boss->picture() >= 10) leap(chef);
}

static const Manners keeper = {
    .harms = {{.picture = spr_zadivadaz_phase3jumpstart, .hsp = 8, .vsp = -14, .wider = 10},
              {.picture = spr_zadivadaz_phase3jump, .wider = 10},
              {.picture = spr_zadivadaz_phase3jumpland, .wider = 10},
              {spr_forkhitbox},
             },
    .leaps_at = 18,
    .thinks = stay_at_his_back,
};

// Nobody can open the gunslinger but the rider, thrown at him.
static const Manners& gunslinger_on_roof() {
  static const Manners manners = [] {
    Manners known = gunslinger;
    known.throws_others = true;
    return known;
  }();
  return manners;
}

static const Manners& manners_against(const Boss* boss) {
  if (!boss || boss->is<obj_zerodizazboss>()) return alarm_clock;
  if (boss->is<obj_zerodizazboss_p2>()) return gunslinger;
  if (boss->is<obj_dizirozad>()) return painter;
  if (boss->is<obj_vigilanteboss>()) return gunslinger_on_roof();
  if (boss->is<obj_noiseboss>()) return prankster;
  if (boss->is<obj_fakepepboss>()) return copycat;
  return keeper;
}

bool RoofFighter::fights() {
  const Manners& manners = manners_against(first<Boss>());
  if (&manners != std::exchange(manners_, &manners)) chef_.emplace(stage_, manners);
  return chef_->fights() && current_room() != "boss_zerodizazhub";
}

void RoofFighter::fight_until(const std::function<bool()>& there) {
  for (int frames = 0; frames < 60 * 900 && !there() && fights();) ++frames;
}
