// "High Orbit": a cheap airline. By rocket and bubble through terminal, moon and belt to the visitors' jar, and home by
// the shop.

#include "enemies/roster/flyers/bombers.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/passages/fade.h"
#include "level/objects/toys/prizes.h"
#include "menus/achievements/achievements.h"
#include "menus/achievements/rules.h"
#include "player/core/footsteps.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/bubble.h"

static void start_terminal() {
  if (!begin_secret_rules()) return;
  secret_open_always(0);  // the floor hides portal 0
  for (int button : {1, 2}) secret_open_by_trigger(button);
}

// A big button. A player who lands on it with a piledriver presses it for the rest of the run.
static void start_room_with_button() {
  for (auto& area : all<obj_achievement_custom>())
    area.watch = [](obj_achievement_custom& self) {
      const auto* player = self.touching<obj_player1>();
      if (self.active || !player || player->sprite != player->spr_piledriverland) return;
      self.active = true;
      notification_push(Notice::custom_trigger, {current_room()});
      for (auto& trigger : all<obj_secrettrigger>())
        if (trigger.box().touches(self.box())) trigger.active = true;
    };
}

static void raise_dust() { instance_create_unique<obj_planetparticle>(0, 0); }

// ---- Achievements -------------------------------------------------------------------------------

static bool floats_up_untouched(achievement_record& self) {
  if (current_room() != "space_10") return false;
  const auto* player = first<obj_player1>();
  if (!player) return false;
  double& hit = self.counter("sp1_hit");
  if (exists<obj_fadeout>() && player->targetDoor == "B") hit = false;
  for (const auto& bubble : all<obj_antigravbubble>())
    if (bubble.sprite == spr_antigrav_bubblesquish) hit = true;
  return player->y < 608 && !hit;
}

static bool five_saucers_in_one_slam(achievement_record& self, const notification& news) {
  if (!in_level(self)) return false;
  if (news.type == Notice::slam_began) self.counter("space3start") = true;
  if (news.type == Notice::slam_ended) self.counter("space3start") = self.counter("space3count") = 0;
  if (!died(obj_miniufo::kind).is(self, news) || !self.counter("space3start")) return false;
  const double saucers = ++self.counter("space3count");
  trace("Meteor Man Count: ", saucers);
  return saucers >= 5;
}

static SheetOfDeeds space_deeds() {
  using enum Notice;
  return {spr_achievement_space,
          {{0, {.counters = {"sp1_hit"}, .every = 1, .looks = floats_up_untouched}},
           {2, count_to(18, "sp2_count", broken({obj_asteroid::kind}))},
           {1, {.counters = {"space3start", "space3count"}, .hears = five_saucers_in_one_slam}}}};
}

DEFINE_LEVEL(space, .first_room = "space_1", .srank = 20000, .television = 11,
             .music = {"event:/music/w3/space", "event:/music/w3/spacesecret"},
             .pillars = {{"space_9", 80}}, .counted = {{&obj_asteroid::kind, 18}}, .deeds = space_deeds,
             .scripts = {{"space_1", start_terminal},
                         {"space_lap", start_terminal},
                         {"space_2", start_room_with_button},
                         {"space_5", raise_dust},
                         {"space_6", raise_dust},
                         {"space_7", start_room_with_button},
                         {"space_12", start_room_with_button}})
