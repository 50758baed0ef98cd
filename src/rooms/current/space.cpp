// "High Orbit": a cheap airline. The player goes by rocket and bubble through terminal, moon and belt to the visitors'
// jar, and home by the shop.

#include "enemies/roster/flyers/bombers.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/passages/fade.h"
#include "level/objects/toys/asteroid.h"
#include "menus/achievements/areas.h"
#include "menus/achievements/rules.h"
#include "player/core/footsteps.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/bubble.h"

// A player who lands on a big button with a piledriver presses it for the rest of the run.
static void watch_button(obj_achievement_custom& button) {
  const auto* player = button.touching<obj_player1>();
  if (!player || player->sprite != player->spr_piledriverland) return;
  button.report();
  for (auto& trigger : all<obj_secrettrigger>())
    if (trigger.box().touches(button.box())) trigger.active = true;
}

// The achievement areas of these rooms are the buttons.
static void set_up_buttons() {
  for (auto& area : all<obj_achievement_custom>()) area.watch = watch_button;
}

static void raise_dust() { instance_create_unique<obj_planetparticle>(0, 0); }

// ---- Achievements -------------------------------------------------------------------------------

// Counters. The first two are 0 or 1.
static constexpr const char *bubble_squashed = "sp1_hit", *is_slamming = "space3start", *saucers_hit = "space3count";

// Earned by a player who floats to the top of the shaft while no bubble is squashed against a wall. Each fade at door B
// begins a new try.
static bool rises_with_whole_bubbles(achievement_record& self) {
  constexpr double top_of_shaft = 608;
  const auto* player = first<obj_player1>();
  if (current_room() != "space_10" || !player) return false;
  if (exists<obj_fadeout>() && player->targetDoor == "B") self.counter(bubble_squashed) = false;
  for (const auto& bubble : all<obj_antigravbubble>())
    if (bubble.sprite == spr_antigrav_bubblesquish) self.counter(bubble_squashed) = true;
  return player->y < top_of_shaft && !self.counter(bubble_squashed);
}

// "Man Meteor": earned with the fifth saucer that dies during one slam.
static bool count_saucers(achievement_record& self, const notification& news) {
  if (!in_level(self)) return false;
  double& saucers = self.counter(saucers_hit);
  if (news.type == Notice::slam_began) self.counter(is_slamming) = true;
  if (news.type == Notice::slam_ended) self.counter(is_slamming) = saucers = 0;
  if (!self.counter(is_slamming) || !died(obj_miniufo::kind).is(self, news)) return false;
  ++saucers;
  trace("Meteor Man Count: ", saucers);
  return saucers >= 5;
}

static constexpr int asteroids_in_level = 18;

static SheetOfDeeds space_deeds() {
  using enum Notice;
  return {spr_achievement_space,
          {{.medal = 0, .rule = {.counters = {bubble_squashed}, .every = 1, .looks = rises_with_whole_bubbles}},
           {.medal = 2, .rule = count_to(asteroids_in_level, "sp2_count", broken({obj_asteroid::kind}))},
           {.medal = 1, .rule = {.counters = {is_slamming, saucers_hit}, .hears = count_saucers}}}};
}

DEFINE_LEVEL(space, .first_room = "space_1", .srank = 20000, .television = 11,
             .music = {.event = "event:/music/w3/space", .in_secrets = "event:/music/w3/spacesecret"},
             .pillars = {{.room = "space_9", .seconds = 80}},
             // The first is hidden by a floor, the others open by the big buttons in their rooms
             .secrets = {{.portal = 0}, {.portal = 1, .needs_trigger = true}, {.portal = 2, .needs_trigger = true}},
             .counted = {{&obj_asteroid::kind, asteroids_in_level}},
             .deeds = space_deeds,
             .scripts = {{"space_2", set_up_buttons},
                         {"space_5", raise_dust},
                         {"space_6", raise_dust},
                         {"space_7", set_up_buttons},
                         {"space_12", set_up_buttons}})
