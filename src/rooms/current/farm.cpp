// "Hay Day": a farm that vegetables run, on the day of its show. The chef has their prize hen on his hat.

#include "frame/room_facts.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "level/objects/movers/launchers.h"
#include "menus/achievements/rules.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/hen.h"

// The way back has walls to climb, which a player with a hen cannot do: the wells, which give him one, are gone. So is
// the dash pad, which points the other way.
static void clear_way_back() {
  if (!global.panic) return;
  destroy_all<obj_well>();
  destroy_all<obj_dashpad>();
}

// ---- Achievements -------------------------------------------------------------------------------

static bool is_on_farm(Room room) {
  const std::string letters = facts_of(room).letters;
  return letters == "farm" || letters == "farmb";  // farm_3 and farm_3b, but not farm_secret1
}

// Whether the player was taunting when the enemy went.
static bool taunted_away_on_the_farm(const notification& gone) {
  const auto* player = first<obj_player1>();
  const bool is_taunting = player && player->state == states::backbreaker;
  return is_taunting && is_on_farm(gone.value_at<Room>(told_at::room_of_watched_enemy));
}

static constexpr const char* hen_was_hurt = "f3_hurted";  // a counter, 0 or 1

static bool hurts_hen(const notification& news) {
  if (news.type != Notice::player_hurt && news.type != Notice::fell_out_of_room) return false;
  return traits_of(news.value_at<double>(told_at::state_before)) & traits::with_hen;
}

static bool guard_hen(achievement_record& self, const notification& news) {
  if (hurts_hen(news)) self.counter(hen_was_hurt) = true;
  return ends_level(self, news) && !self.counter(hen_was_hurt);
}

static SheetOfDeeds farm_deeds() {
  using enum Notice;
  return {spr_achievement_farm,
          {{.medal = 2, .rule = count_to(3, "f1_count", anywhere({watched_enemy_gone, taunted_away_on_the_farm}))},
           {.medal = 1, .rule = at_once(anywhere({duva_block_broken}))},
           {.medal = 0, .rule = {.counters = {hen_was_hurt}, .hears = guard_hen}}}};
}

DEFINE_LEVEL(farm, .first_room = "farm_2", .srank = 19000, .television = 7,
             .music = {.event = "event:/music/w2/farm",
                       .in_secrets = "event:/music/w2/farmsecret",
                       .states = {{"farm_2", 0}, {"farm_6", 0}, {"farm_9", 1}}},
             .pillars = {{.room = "farm_12", .seconds = 90}},
             .secrets = {{.portal = 0}},
             .deeds = farm_deeds,
             .every_room = clear_way_back)
