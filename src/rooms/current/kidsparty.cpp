// "Cake Day": a surprise party inside a cake. Monsters hunt a player whom they have seen, until he has a shotgun.

#include "global.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/secret_blocks.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

// A suit that follows the player stays with him in every room of this level.
static void keep_suit() { global.pepanimatronic = true; }

static void show_backdrop(const char* picture) { layer("Backgrounds_still1").sprite = sprite_named(picture); }

// With the option "light backdrops", a buffet that is not on fire keeps the map's own background.
static void start_buffet() {
  if (global.panic) show_backdrop(global.optimizedbg ? "bg_buffet_late" : "bg_buffet_fire");
  else if (!global.optimizedbg) show_backdrop("bg_buffet_full");
}

// What the secret blocks of each part of the cake crumble into
static void crumble_as_sponge() { crumble_secrets_into(sprite_named("spr_kidsparty_debris")); }
static void crumble_as_icing() { crumble_secrets_into(sprite_named("spr_kidsparty_topdebris")); }

static void start_chocolate() {
  if (!global.optimizedbg) show_backdrop("bg_chocolate_full");
  crumble_as_sponge();  // there is sponge under the chocolate
}

// ---- Achievements -------------------------------------------------------------------------------

static bool in_the_party_escape(const notification&) { return global.panic && current_room() != "kidsparty_secret1"; }

static constexpr const char* alarms = "kp2_count";  // a counter

// Earned at the pillar, if the monsters were alerted at most six times on the way to it.
static bool count_alarms(achievement_record& self, const notification& news) {
  constexpr int most_alarms = 6;
  if (news.type == Notice::monsters_alerted && in_level(self) && !global.panic) ++self.counter(alarms);
  const bool at_pillar = news.type == Notice::pillar_broken && news.has_at(first_value, room_named("kidsparty_dara"));
  return at_pillar && self.counter(alarms) <= most_alarms;
}

static SheetOfDeeds kidsparty_deeds() {
  using enum Notice;
  return {spr_achievement_kidsparty,
          {{.medal = 0, .rule = count_to(9, "kp1_count", {monster_destroyed, in_the_party_escape})},
           {.medal = 1, .rule = {.counters = {alarms}, .hears = count_alarms}},
           {.medal = 2, .rule = end_without("kp3_hurted", {jump_scare})}}};
}

DEFINE_LEVEL(kidsparty, .first_room = "kidsparty_1", .srank = 22000, .television = 18,
             .music = {.event = "event:/music/w5/kidsparty", .in_secrets = "event:/music/w5/kidspartysecret"},
             .pillars = {{.room = "kidsparty_dara", .seconds = 80}},
             .deeds = kidsparty_deeds,
             .every_room = keep_suit,
             .scripts = {{"kidsparty_1", start_buffet},
                         {"kidsparty_basementsecret", crumble_as_sponge},
                         {"kidsparty_floor1_2", crumble_as_sponge},
                         {"kidsparty_floor3_1", start_chocolate},
                         {"kidsparty_floor3_2", start_chocolate},
                         {"kidsparty_floor3_3", start_chocolate},
                         {"kidsparty_floor4_2", crumble_as_icing},
                         {"kidsparty_floor4_3", crumble_as_icing}})
