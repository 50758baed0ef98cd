// "High Orbit": a cheap airline. The player goes by rocket and bubble through terminal, moon and belt to the visitors'
// jar, and home by the shop.

#include "enemies/roster/flyers/bombers.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/passages/fade.h"
#include "level/objects/toys/prizes.h"
#include "menus/achievements/areas.h"
#include "menus/achievements/rules.h"
#include "player/core/footsteps.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/bubble.h"

// The achievement area of these rooms is a big button. A player who lands on it with a piledriver presses it for the
// rest of the run.
static void start_room_with_button() {
  for (auto& area : all<obj_achievement_custom>())
    area.watch = [](obj_achievement_custom& self) {
      const auto* player = self.touching<obj_player1>();
      if (!player || player->sprite != player->spr_piledriverland) return;
      self.report();
      for (auto& trigger : all<obj_secrettrigger>())
        if (trigger.box().touches(self.box())) trigger.active = true;
    };
}

static void raise_dust() { instance_create_unique<obj_planetparticle>(0, 0); }

// ---- Achievements -------------------------------------------------------------------------------
// An achievement can keep nothing but counters, so a yes is a 1 here.

// Earned by a player who floats to the top of the shaft while no bubble is squashed against a wall. Each fade at door B
// begins a new try.
static bool watch_bubbles(achievement_record& self) {
  constexpr double top_of_shaft = 608;
  const auto* player = first<obj_player1>();
  if (current_room() != "space_10" || !player) return false;
  double& squashed = self.counter("sp1_hit");  // 1 once a bubble was squashed in this try
  if (exists<obj_fadeout>() && player->targetDoor == "B") squashed = 0;
  for (const auto& bubble : all<obj_antigravbubble>())
    if (bubble.sprite == spr_antigrav_bubblesquish) squashed = 1;
  return player->y < top_of_shaft && squashed == 0;
}

// "Man Meteor": earned with the fifth saucer that dies during one slam.
static bool count_saucers(achievement_record& self, const notification& news) {
  if (!in_level(self)) return false;
  double& is_slamming = self.counter("space3start");  // 1 during a slam
  double& saucers = self.counter("space3count");      // that have died in it
  if (news.type == Notice::slam_began) is_slamming = 1;
  if (news.type == Notice::slam_ended) is_slamming = saucers = 0;
  if (!is_slamming || !died(obj_miniufo::kind).is(self, news)) return false;
  ++saucers;
  trace("Meteor Man Count: ", saucers);
  return saucers >= 5;
}

static SheetOfDeeds space_deeds() {
  using enum Notice;
  return {spr_achievement_space,
          {{.medal = 0, .rule = {.counters = {"sp1_hit"}, .every = 1, .looks = watch_bubbles}},
           {.medal = 2, .rule = count_to(18, "sp2_count", broken({obj_asteroid::kind}))},
           {.medal = 1, .rule = {.counters = {"space3start", "space3count"}, .hears = count_saucers}}}};
}

DEFINE_LEVEL(space, .first_room = "space_1", .srank = 20000, .television = 11,
             .music = {.event = "event:/music/w3/space", .in_secrets = "event:/music/w3/spacesecret"},
             .pillars = {{.room = "space_9", .seconds = 80}},
             // The first is hidden by a floor, the others open by the big buttons in their rooms
             .secrets = {{.portal = 0}, {.portal = 1, .needs_trigger = true}, {.portal = 2, .needs_trigger = true}},
             .counted = {{&obj_asteroid::kind, 18}},
             .deeds = space_deeds,
             .scripts = {{"space_2", start_room_with_button},
                         {"space_5", raise_dust},
                         {"space_6", raise_dust},
                         {"space_7", start_room_with_button},
                         {"space_12", start_room_with_button}})
