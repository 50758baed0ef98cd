// "Cold Earth": a cemetery for dishes, and for the chef, who dies there to get about. In over the lawns, through the
// crypt and up the chapel hill, and out by what lies beneath.

#include <cmath>

#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/switches.h"
#include "menus/achievements/rules.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sound/events.h"
#include "sprites.h"
#include "transformations/ghost.h"
#include "transformations/packed/grave.h"

// Hangs over the top of the stairs, and rings for whoever comes up them: few do.
struct BelfryBell : Instance {
  KIND(BelfryBell, Instance)
  void create() override {
    sprite = sprite_named("spr_belfry_bell");
    depth = 90;
  }
  void step() override {
    swing_ *= 0.985;
    angle = swing_ * std::sin(++frames_ * 0.09);
    const auto* player = first<obj_player1>();
    if (swing_ > 6 || !player || std::abs(player->x - x) > 130 || player->y > y + 360) return;
    sound_event_one_shot_3d("event:/sfx/misc/bossdefeattonk", x, y);
    swing_ = 24;
    frames_ = 0;
  }

 private:
  double swing_ = 0;  // degrees to either side
  int frames_ = 0;
};
DEFINE_KIND(BelfryBell)

// Hangs in the drain, and opens as soon as somebody rides by: its owner looks who it is, and loses his bones.
struct NeighboursCoffin : Instance {
  KIND(NeighboursCoffin, Instance)
  void create() override {
    sprite = sprite_named("spr_drain_neighbour");
    frame_speed = 0;
    depth = 140;
  }
  void step() override {
    if (frame_speed > 0) {
      if (frame < 1) frame = 1;  // it stays open
      return;
    }
    const auto* player = first<obj_player1>();
    if (!player || std::abs(player->x - x) > 330 || std::abs(player->y - y) > 300) return;
    frame = 1;
    frame_speed = 0.15;
    sound_event_one_shot_3d("event:/QVMsfx/johnghostboo", x, y);
    for (int bone = 0; bone < 4; ++bone) create_debris(x, y, sprite_named("spr_gravesdebris_bone"));
  }
};
DEFINE_KIND(NeighboursCoffin)

// "Everybody out!": in pizza time nobody waits at the coffin any more to carry away who jumps.
struct EndOfWake : Instance {
  KIND(EndOfWake, Instance)
  void step() override {
    if (!global.panic) return;
    for (auto& waiter : all<obj_ghostfollow>())
      if (!waiter.persistent) destroy(waiter);
    remove(*this);
  }
};
DEFINE_KIND(EndOfWake)

static void start_graveyard_1() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("graveyard_9");
  if (!secret_rules_are_due()) return;
  secret_add(nullptr, [](obj_secretmanager&) { secret_open_portal(0); });  // the stones before them hide them
}

static void start_graveyard_7() { make<BelfryBell>(656, 96); }

// On the way home the railings stand open: now it pays to stay alive.
static void start_graveyard_8() {
  if (!global.panic) return;
  for (auto& railing : all<obj_ghostwall>()) {
    railing.sprite = spr_ghostwall_deactivated;
    railing.follow();
  }
}

static void start_graveyard_9() { make<EndOfWake>(0, 0); }

static void start_graveyard_10() {
  static constexpr Point coffins[] = {{4864, 264}, {4096, 424}, {3520, 424}, {2816, 520},
                                      {2176, 712}, {1664, 712}, {1152, 712}, {704, 712}};
  for (Point at : coffins) make<NeighboursCoffin>(at.x, at.y);
}

// On the long laps of the extended rules the railings stand open, and nobody has to die: what would have killed him
// sits.
static void start_graveyard_9b() {
  if (global.laps < 2 || global.quorvex != 1) return;
  for (auto& hazard : all<obj_ghosthazard>()) {
    hazard.len = hazard.angle_spd = 0;
    hazard.sprite = spr_ghostmushroom_really;
  }
}

// ---- Its achievements ---------------------------------------------------------------------------

static bool as_a_ghost(const notification&) { return chef_is(states::ghost); }

static SheetOfDeeds graveyard_deeds() {
  using enum Notice;
  return {spr_achievement_graveyard,
          {{0, end_without("grav1hurt", {caught_by_ghost})},
           {1, count_to(20, "grav2count", {enemy_died, as_a_ghost})},
           {2, count_to(10, "grav3count", {grave_surfed})}}};
}

DEFINE_LEVEL(graveyard, .first_room = "graveyard_1", .srank = 20500, .television = 6,
             .music = {"event:/music/w2/graveyard", "event:/music/w2/graveyardsecret"},
             .pillars = {{"graveyard_9", 100}}, .counted = {{&obj_gravesurfing::kind, 10}}, .deeds = graveyard_deeds,
             .scripts = {{"graveyard_1", start_graveyard_1},
                         {"graveyard_7", start_graveyard_7},
                         {"graveyard_8", start_graveyard_8},
                         {"graveyard_9", start_graveyard_9},
                         {"graveyard_9b", start_graveyard_9b},
                         {"graveyard_10", start_graveyard_10}})
