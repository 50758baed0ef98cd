// "Knight Shift": a castle that is run like a works: up on foot, down in armour, and out before the whistle.

#include "enemies/roster/walkers/forknight.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/movers/launchers.h"
#include "menus/achievements/rules.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/priest.h"
#include "transformations/swordstone.h"

// On the way back the player has no armour to break through rats and hot blocks, so both are gone. The dash pads are
// there on the way back only.
static void clear_the_way() {
  if (global.panic) {
    for (auto& rat : all<obj_ratblock>()) remove(rat);
    for (auto& hot : all<obj_hotmetalblock>()) remove(hot);
  } else {
    destroy_all<obj_dashpad>();
  }
}

// The way back leads past the sword, which would put the player into armour again.
static void hide_sword() {
  if (global.panic) destroy_all<obj_swordstone>();
}

// The springs and pads are for the way back only: they would take the player's armour.
static void clear_launchers() {
  if (!global.panic) destroy_all<Launcher>();
}

// ---- Achievements -------------------------------------------------------------------------------

// Other moves share the state of the ball, but not its pictures.
static bool as_a_ball(const notification&) {
  const auto* player = first<obj_player1>();
  return chef_is(states::tumble) && player->shows(player->spr_tumblestart, player->spr_tumble, player->spr_tumbleend);
}

// Counters: the first two are 0 or 1.
static constexpr const char *was_knight = "med1start", *is_dented = "med1hurt", *clean_suits = "med1count";

static void note_armour(achievement_record& self, const notification& news) {
  if (news.type == Notice::sword_drawn) self.counter(was_knight) = true;
  if (news.type == Notice::knight_bumped) self.counter(is_dented) = true;
}

// Earned with the fifth suit of armour that a priest takes off without a dent.
static bool count_clean_armour(achievement_record& self, const notification& news) {
  if (!in_level(self)) return false;
  note_armour(self, news);
  if (news.type != Notice::priest_blessed) return false;
  const bool dented = self.counter(is_dented);
  self.counter(is_dented) = false;  // for the next suit
  if (dented || !self.counter(was_knight)) return false;
  ++self.counter(clean_suits);
  return self.counter(clean_suits) >= 5;
}

static SheetOfDeeds medieval_deeds() {
  using enum Notice;
  return {spr_achievement_medieval,
          {{.medal = 0, .rule = {.counters = {was_knight, is_dented, clean_suits}, .hears = count_clean_armour}},
           {.medal = 1, .rule = count_to(10, "med2count", parried(obj_forknight::kind))},
           {.medal = 2, .rule = at_once({enemy_died, as_a_ball})}}};
}

DEFINE_LEVEL(medieval, .first_room = "medieval_1", .srank = 20000, .television = 2,
             .music = {.event = "event:/music/w1/medieval",
                       .in_secrets = "event:/music/w1/medievalsecret",
                       // 0 plays the event's first track, and 2 its second
                       .states = {{"medieval_1", 0}, {"medieval_2", 0}, {"medieval_3", 0}, {"medieval_5", 0},
                                  {"medieval_6", 2}}},
             .pillars = {{.room = "medieval_10", .seconds = 160}},
             .secrets = {{.portal = 0}},
             .counted = {{&obj_forknight::kind, 12}, {&obj_priest::kind, 6}},
             .deeds = medieval_deeds,
             .every_room = clear_the_way,
             .scripts = {{"medieval_2", hide_sword},
                         {"medieval_7", clear_launchers}})
