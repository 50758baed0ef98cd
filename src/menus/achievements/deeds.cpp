// Every achievement: first the rules that are like no other, then the table. Who lays out a level reads there how
// many beers or blocks it needs. The words are in lang/, the medals in art/screen/medals.lua.

#include "menus/achievements/deeds.h"

#include <algorithm>

#include "enemies/roster/fighters/ninja.h"
#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/flyers/bombers.h"
#include "enemies/roster/flyers/haunts.h"
#include "enemies/roster/flyers/santa.h"
#include "enemies/roster/shots.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/tricksters/catchers.h"
#include "enemies/roster/tricksters/treasureguy.h"
#include "enemies/roster/walkers/bystanders.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/sausageman.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/hazards/traps.h"
#include "level/objects/passages/fade.h"
#include "level/objects/toys/kingghost.h"
#include "level/objects/toys/prizes.h"
#include "level/objects/toys/props.h"
#include "menus/achievements/outfits.h"
#include "menus/achievements/rules.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/bubble.h"
#include "transformations/form.h"
#include "transformations/weapons/shotgun.h"

// ---- What has to be true -----------------------------------------------------------------------

// An enemy dies when the hit-stop ends, and the player may still be in it.
static bool chef_is(int state) {
  const auto* player = first<obj_player1>();
  return player && wears(*player, state);
}

static bool as_a_ball(const notification&) {
  if (!chef_is(states::tumble)) return false;
  const obj_player1& player = *first<obj_player1>();
  const Sprite pose = player.sprite;
  return pose == player.spr_tumblestart || pose == player.spr_tumble || pose == player.spr_tumbleend;
}

static bool as_a_ghost(const notification&) { return chef_is(states::ghost); }
static bool in_pizza_time(const notification&) { return global.panic; }

static bool within_two_minutes(const notification& ranked) {
  return ranked.told<double>(2) * 60 + std::floor(ranked.told<double>(3)) <= 120;
}

static bool taunted_away_on_the_farm(const notification& gone) {
  const auto* player = first<obj_player1>();
  const std::string letters = facts_of(gone.told<Room>(1)).letters;
  return player && player->state == states::backbreaker && (letters == "farm" || letters == "farmb");
}

static bool in_the_party_escape(const notification&) { return global.panic && current_room() != "kidsparty_secret1"; }

static Event died(const Kind& kind) { return {Notice::enemy_died, tells(2, kind)}; }
static Event parried(const Kind& kind) { return {Notice::enemy_parried, tells(1, kind)}; }
static Event hurt_by(std::vector<Told> kinds) { return {Notice::player_hurt, tells_one_of(2, std::move(kinds))}; }
static Event broken(std::vector<Told> kinds) {
  return {Notice::counted_block_broken, tells_one_of(0, std::move(kinds))};
}
static Event shot_by_own(const Kind& shooter, const Kind& shot) {
  return {Notice::killed_by_own_shot, both(tells(1, shooter), tells(3, shot))};
}

// ---- Rules of their own ------------------------------------------------------------------------

static bool ten_pumpkins_in_one_trip(achievement_record& self, const notification& news) {
  if (news.type == Notice::pumpkin_touched) {
    if (!room_facts().trick_or_treat) return false;
    ++self.counter("hw2count");
    trace("Found pumpkin at: ", current_room());
  }
  if (news.type == Notice::pumpkin_run_began) self.counter("hw2count") = 0;
  if (news.type != Notice::pumpkin_door_entered || !news.tells(0, room_named("trickytreat_1"))) return false;
  const double found = std::exchange(self.counter("hw2count"), 0);
  if (found < 10) trace("Couldn't get the achievement!, max count: ", found);
  return found >= 10;
}

static bool combo_of_99(achievement_record& self, const notification& news) {
  if (news.type == Notice::combo_ended) return in_level(self) && news.told<double>(0) >= 99;
  return news.type == Notice::enemy_died && global.combo >= 99 && in_level(self);
}

static bool five_clean_suits_of_armour(achievement_record& self, const notification& news) {
  if (!in_level(self)) return false;
  if (news.type == Notice::sword_drawn) self.counter("med1start") = true;
  if (news.type == Notice::knight_bumped) self.counter("med1hurt") = true;
  if (news.type != Notice::priest_blessed) return false;
  const bool dented = std::exchange(self.counter("med1hurt"), false);
  return self.counter("med1start") && !dented && ++self.counter("med1count") >= 5;
}

static bool hen_unharmed(achievement_record& self, const notification& news) {
  if (news.type == Notice::player_hurt || news.type == Notice::fell_out_of_room)
    if (traits_of(news.told<double>(1)) & traits::with_hen) self.counter("f3_hurted") = true;
  return ends_level(self, news) && !self.counter("f3_hurted");
}

static bool taunts_at_a_bee(achievement_record& self) {
  if (!in_level(self)) return false;
  for (const auto& player : all<obj_player>())
    if (player.state == states::backbreaker)
      for (const auto& bee : all<obj_beedeco>())
        if (distance(player, bee) <= 300) return true;
  return false;
}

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
  trace("Meteor Man Count: ", ++self.counter("space3count"));
  return self.counter("space3count") >= 5;
}

static bool burger_holes_out(achievement_record& self, const notification& news) {
  if (news.type == Notice::ball_struck) self.counter("g3_hit") = news.tells(0, obj_golfburger::kind);
  return news.type == Notice::ball_holed && self.counter("g3_hit");
}

static bool finds_the_bacon(achievement_record&) { return current_room() == "street_bacon"; }

static bool clears_the_secret_unhurt(achievement_record& self, const notification& news) {
  if (current_room() == "industrial_secret1") {
    if (anywhere(died(obj_sausageman::kind)).is(self, news)) ++self.counter("i2_count");
    if (news.type == Notice::player_hurt) self.counter("i2_hurt") = true;
  }
  return news.type == Notice::secret_left && news.tells(0, room_named("industrial_secret1")) &&
         !self.counter("i2_hurt") && self.counter("i2_count") >= 11;
}

static bool six_alarms_at_most(achievement_record& self, const notification& news) {
  if (news.type == Notice::monsters_alerted && in_level(self) && !global.panic) ++self.counter("kp2_count");
  return news.type == Notice::pillar_broken && news.tells(0, room_named("kidsparty_dara")) &&
         self.counter("kp2_count") <= 6;
}

static bool three_misses_at_most(achievement_record& self, const notification& news) {
  if (ends_level(self, news)) return self.counter("war2_missed") <= 3;
  if (!in_level(self)) return false;
  switch (news.type) {
    case Notice::shotgun_fired:  // has missed until something breaks in its blast
      ++self.counter("war2_missed");
      self.counter("war2_hit") = false;
      break;
    case Notice::enemy_died:
    case Notice::watched_enemy_gone:
    case Notice::block_broken:
    case Notice::shell_exploded:
      if (exists<obj_shotgunblast>() && std::exchange(self.counter("war2_hit"), true) == 0) --self.counter("war2_missed");
      break;
    default: break;
  }
  return false;
}

// ---- The table ---------------------------------------------------------------------------------

struct Deed {
  int picture;  // on its sheet
  Rule rule;
};
struct SheetOfDeeds {
  std::string key;  // of the level; a deed's name is this and its number, from 1
  Sprite sheet;
  std::vector<Deed> deeds;
};

static SheetOfDeeds deeds_of_the_holiday() {
  return {"halloween", spr_achievement_halloween, {
      {0, at_once(anywhere({Notice::pumpkin_touched, tells_at_least(0, 30)}))},
      {1, {.own_counter = "hw2count", .hears = ten_pumpkins_in_one_trip}}}};
}

static std::vector<SheetOfDeeds> deeds_of_the_levels() {
  using enum Notice;
  const EventTest boxed = [](const notification& news) { return traits_of(news.told<double>(2)) & traits::boxed; };
  return {
      {"entrance", spr_achievement_entrance, {
          {0, count_to(16, "entr1count", broken({dead_pillar}))},
          {1, at_once({level_ranked, within_two_minutes})},
          {2, {.hears = combo_of_99}}}},
      {"medieval", spr_achievement_medieval, {
          {0, {.counters = {"med1start", "med1hurt", "med1count"}, .hears = five_clean_suits_of_armour}},
          {1, count_to(10, "med2count", parried(obj_forknight::kind))},
          {2, at_once({enemy_died, as_a_ball})}}},
      {"ruin", spr_achievement_ruin, {
          {0, end_without("ruin1hurt", hurt_by({obj_canonexplosion::kind}))},
          {1, at_once({rat_blown_up_by_enemy})},
          {2, count_to(350, "ruin3count", {cheese_block_crumbled})}}},
      {"dungeon", spr_achievement_dungeon, {
          {0, end_without("dun1hurt", {burnt_by_sauce})},
          {1, at_once({super_jump_ended, both(in_pizza_time, tells_at_least(0, 120))})},
          {2, end_without("dun3hurt", hurt_by({obj_pizzacutter2::kind}))}}},

      {"badland", spr_achievement_badland, {
          {0, at_once({totem_danced_for})},
          {1, count_to(5, "bad2count", died(obj_clerk::kind))},
          {2, end_without("bad3hurt", {kicked_by_cow})}}},
      {"graveyard", spr_achievement_graveyard, {
          {0, end_without("grav1hurt", {caught_by_ghost})},
          {1, count_to(20, "grav2count", {enemy_died, as_a_ghost})},
          {2, count_to(10, "grav3count", {grave_surfed})}}},
      {"farm", spr_achievement_farm, {
          {2, count_to(3, "f1_count", anywhere({watched_enemy_gone, taunted_away_on_the_farm}))},
          {1, at_once(anywhere({duva_block_broken}))},
          {0, {.counters = {"f3_hurted"}, .hears = hen_unharmed}}}},
      {"saloon", spr_achievement_saloon, {
          {0, count_to(58, "s1_beer", {beer_broken})},
          {1, end_with(9, 9, "s2_count", {timed_gate_pressed})},
          {2, count_to(8, "s3_count", {cards_turned})}}},

      {"plage", spr_achievement_beach, {
          {0, at_once(shot_by_own(obj_canongoblin::kind, obj_canongoblinbomb::kind))},
          {1, count_to(7, "b2_count", {treasure_guy_dug_up, tells(1, obj_treasureguy::kind)})},
          {2, end_without("b3_hurt", hurt_by({obj_canonexplosion::kind}))}}},
      {"forest", spr_achievement_forest, {
          {0, {.every = 5, .looks = taunts_at_a_bee}},
          {1, count_to(183, "fo2_count", broken({obj_smallforestblock::kind, obj_bigforestblock::kind}))},
          {2, at_once(shot_by_own(obj_noisegoblin::kind, obj_noisegoblin_arrow::kind))}}},
      {"space", spr_achievement_space, {
          {0, {.counters = {"sp1_hit"}, .every = 1, .looks = floats_up_untouched}},
          {2, count_to(18, "sp2_count", broken({obj_asteroid::kind}))},
          {1, {.counters = {"space3start", "space3count"}, .hears = five_saucers_in_one_slam}}}},
      {"minigolf", spr_achievement_golf, {
          {0, count_to(9, "g1_count", anywhere({ball_holed, tells(0, spr_pizzaball_rank1)}))},
          {1, count_in_a_row(3, "g2_count", anywhere({ball_killed}),
                             anywhere({ball_struck, tells(0, obj_player1::kind)}))},
          {2, {.counters = {"g3_hit"}, .hears = burger_holes_out}}}},

      {"street", spr_achievement_street, {
          {0, {.every = 60, .looks = finds_the_bacon}},
          {1, count_in_a_row(3, "st2_count", {rat_ball_killed}, {rat_ball_made})},
          {2, count_to(14, "st3_count", anywhere({pig_posed}))}}},
      {"sewer", spr_achievement_sewer, {
          {0, end_without("sw1_killed", anywhere({pizza_boy_killed}))},
          {1, count_to(10, "sw2_count", parried(obj_ninja::kind))},
          {2, end_without("sw3_count", {cheese_flung, in_pizza_time})}}},
      {"industrial", spr_achievement_industrial, {
          {0, count_to(4, "i1_count", {priest_blessed, boxed})},
          {1, {.counters = {"i2_count", "i2_hurt"}, .hears = clears_the_secret_unhurt}},
          {2, count_to(31, "i3_count", died(obj_robot::kind))}}},
      {"freezer", spr_achievement_freezer, {
          {0, count_to(13, "fr1_count", {bird_freed})},
          {1, count_to(5, "fr2_count", died(obj_fakesanta::kind))},
          {2, end_without("fr3_fall", {fell_out_of_room})}}},

      {"chateau", spr_achievement_chateau, {
          {0, count_to(30, "ch1_count", died(obj_ghostknight::kind))},
          {1, end_without("ch2_hurt", anywhere(hurt_by({obj_anchortrap::kind, obj_knighttrap::kind})))},
          {2, count_to(10, "ch3_count", {custom_trigger})}}},
      {"kidsparty", spr_achievement_kidsparty, {
          {0, count_to(9, "kp1_count", {monster_destroyed, in_the_party_escape})},
          {1, {.counters = {"kp2_count"}, .hears = six_alarms_at_most}},
          {2, end_without("kp3_hurted", {jump_scare})}}},
      {"war", spr_achievement_war, {
          {0, end_with(0, 3, "war1hurt", {player_hurt})},
          {1, {.counters = {"war2_hit", "war2_missed"}, .hears = three_misses_at_most}},
          {2, at_once(anywhere({war_clock_stopped, tells_at_least(0, 1)}))}}},
  };
}

static void add_sheet(const SheetOfDeeds& row) {
  const auto earned = [](achievement_record& self) { achievement_unlock(self.name); };
  for (int number = 1; const Deed& deed : row.deeds) {
    achievement_record& record = *add_rule(concat(row.key, number++), deed.rule, earned);
    record.level = row.key;
    record.sprite = row.sheet;
    record.index = deed.picture;
  }
}

std::span<const char* const> levels_of_floor(int floor) {
  const std::span<const char* const> from_there = std::span(tower_levels).subspan(4 * (floor - 1));
  return from_there.first(std::min<std::size_t>(4, from_there.size()));
}

void add_all_achievements() {
  for (const auto& [rank, sheet] : {std::pair{"s", spr_achievement_srank}, {"p", spr_achievement_prank}})
    for (int floor = 1; floor <= 5; ++floor) {
      const auto levels = levels_of_floor(floor);
      add_rank_achievements(floor, rank, sheet, floor - 1, {levels.begin(), levels.end()});
    }
  for (int picture = 0; const auto& boss : floor_bosses)
    add_boss_achievements(boss.name, room_named(boss.beaten_in), spr_achievement_bosses, picture++);
  add_outfit_achievements();
  add_sheet(deeds_of_the_holiday());
  for (const SheetOfDeeds& row : deeds_of_the_levels()) add_sheet(row);
}

std::string store_achievement_name(const achievement_record& record) {
  if (record.sprite == spr_achievement_bosses) return concat("ACH_BOSS_", record.index + 1);
  std::string sheet = std::string(record.sprite->name).substr(std::string_view("spr_achievement_").size());
  for (char& letter : sheet) letter = static_cast<char>(std::toupper(letter));
  return "ACH_" + sheet + "_" + record.name.back();
}
