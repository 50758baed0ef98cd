#include "level/cycle/run/random_runs.h"

#include <functional>

#include "frame/loadingscreen.h"
#include "frame/progress.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/escape/portals.h"
#include "level/cycle/finds/pickup.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/thresholds.h"
#include "level/objects/passages/fade.h"
#include "sprites.h"

DEFINE_KIND(obj_randomsecret)

// Secret rooms are named like "beach_secret1", but "kidsparty_basementsecret" is none.
static bool is_secret_of_tower(Room room) {
  const std::string family = room.name().substr(0, room.name().find('_'));
  const bool is_secret = facts_of(room).letters == family + "secret";
  const Level* level = level_of(room);
  return is_secret && level && std::ranges::count(tower_levels, std::string_view(level->key));
}

std::vector<Room> secret_rooms() {
  std::vector<Room> rooms = rooms_with_files();
  std::erase_if(rooms, std::not_fn(is_secret_of_tower));
  return rooms;
}

// ---- Both modes --------------------------------------------------------------------------------

static constexpr int seconds_at_start = 3 * 60;
static constexpr double rush_fill = seconds_at_start * fill_a_second;  // the same time on the bar of pizza time

void obj_randomsecret::create() { set(seconds_at_start); }

void obj_randomsecret::step() {
  if (!start) return;
  if (is_rush()) global.fill = rush_fill;  // pizza time is on, but only this clock runs
  Countdown::step();
}

Room obj_randomsecret::home() const { return room_named(is_rush() ? "pizzarush_entrance" : "secret_entrance"); }

void obj_randomsecret::begin_round() {
  start = true;
  if (rooms.empty()) {
    rooms = is_rush() ? pillar_rooms() : secret_rooms();
    std::erase_if(rooms, [](Room room) { return !room_has_file(room); });
    chance.shuffle(rooms);
  }
  constexpr int rooms_a_round = 20;
  left_in_round = std::min<int>(rooms_a_round, rooms.size());
  lead_on();
}

// Leads to a room. Loads the textures of its level, and releases those of the last level.
static void lead_to(Room room) {
  const Level* level = level_of(room);
  const auto groups = level ? groups_of_level(*level) : std::vector<std::string>();
  fade_to(room, to_random_room,
          {.roomreset = true, .group_arr = groups, .offload_arr = groups_of_other_levels(groups)});
}

// Secrets pay extra in a random run, because the player comes without what their level gives.
static void pay_for_secret(const obj_player& player) {
  feed_combo(40);
  pay_in_toppings(player.x, player.y, 400, /*rows=*/1, /*columns=*/4);
}

void obj_randomsecret::lead_on() {
  const auto* player = first<obj_player1>();
  const bool leaves_secret = !is_rush() && current_room() != home();
  if (player && leaves_secret) pay_for_secret(*player);
  if (left_in_round == 0) return lead_to(home());
  --left_in_round;
  constexpr int for_level = 90, for_secret = 10;  // seconds: for a secret a little less than a practised player needs
  addseconds += is_rush() ? for_level : for_secret;
  lead_to(rooms.back());
  rooms.pop_back();
}

// ---- The rush ----------------------------------------------------------------------------------

bool exit_is_rush_door() {
  const auto* random_run = first<obj_randomsecret>();
  if (!random_run) return current_room() == "pizzarush_entrance" && !exists<obj_endlevelfade>();
  return random_run->is_rush() && current_room() != random_run->home();  // at home it ends the run
}

static void start_rush() {
  global.leveltosave = "pizzarush";
  set_thresholds(140000);
  begin_pizza_time(rush_fill, usual_points_clock);
  auto& rush = make<obj_randomsecret>();
  rush.mystery = true;
  rush.begin_round();
}

void enter_rush_door(obj_player& player) {
  player.state = states::door;
  player.show(player.spr_lookdoor);
  if (auto* rush = first<obj_randomsecret>()) rush->lead_on();
  else start_rush();
}
