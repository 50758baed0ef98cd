#pragma once
// The guards of the tower's floors, and a fight against one. A new guard is a row in `guards`.

#include "bosses/fight/boss.h"
#include "bosses/fight/controller.h"
#include "bosses/fight/defeat.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/seller.h"
#include "tests/bosses/fighter.h"
#include "tests/bosses/manners.h"
#include "tests/stage.h"

struct Guard {
  const char* name;  // in the names of his rooms, and in the save
  const Manners& manners;
  int floor;
  int hats;      // of an unhurt player: six for his pips, and one for every third hit
  int seed = 1;  // the bot wins unhurt with it, as either character. `tools/seed` finds others: see seeds.h
};
inline const Guard guards[] = {
    {.name = "dizirozad", .manners = against::painter, .floor = 1, .hats = 12},
    {.name = "vigilante", .manners = against::gunslinger, .floor = 2, .hats = 12},
    {.name = "noise", .manners = against::prankster, .floor = 3, .hats = 11, .seed = 20},
    {.name = "fakepep", .manners = against::copycat, .floor = 4, .hats = 10, .seed = 9},
};

inline const Guard& guard_with(const Manners& manners) {
  return *std::ranges::find(guards, &manners, [](const Guard& guard) { return &guard.manners; });
}

inline constexpr int full_health = 6;             // pips
inline constexpr int usual_view = 960;            // pixels: its width without a zoom
inline constexpr int ten_minutes = 60 * 600;      // frames
inline constexpr int until_boss_comes = 60 * 15;  // frames: some bosses wait for the player

inline Ini& saved() { return savesystem().ini_str; }
inline Room arena(const Guard& guard) { return room_named(concat("boss_", guard.name)); }
inline Room hall(const Guard& guard) { return room_named(concat("tower_", guard.floor)); }

// The player's place before this door of the guard's hall
inline Point place_before(const Kind& door, const Guard& guard) {
  for (const Placed& thing : load_room(hall(guard))->placed)
    if (thing.kind == &door) return {thing.x + 50, thing.y + 50};  // the middle of the door
  throw std::logic_error(concat("there is no ", door.name));
}
// The seller waits there too, until the guard's door is bought.
inline Point place_before_arena(const Guard& guard) { return place_before(obj_radav_forsale::kind, guard); }

inline void play_as(const char* who, Stage& s) {  // "P" or "N"
  s.player().character = who;
  s.player().scr_characterspr();
}

// Waits until the seller has flown in, pays him, and waits until the door has come.
inline void buy_door(Stage& s) { s.play("none*120 up none*100"); }

// A fight that begins in the guard's arena, as if the player had come in by its door
struct GuardFight : Stage {
  const Guard& guard;
  explicit GuardFight(const Guard& guard, int seed = 1) : Stage(arena(guard)), guard(guard) {
    chance.seed(seed);
    global.leveltosave = concat("b_", guard.name);
    global.leveltorestart = arena(guard);
    player().backtohubroom = hall(guard);
    player().backtohubstartx = place_before_arena(guard).x;
    player().backtohubstarty = place_before_arena(guard).y;
  }
  explicit GuardFight(const Manners& manners) : GuardFight(guard_with(manners)) {}
  bool fight_to_the_end() {  // returns whether the player has won
    Fighter(*this, guard.manners).fight(ten_minutes);
    return current_room() == "rank_room";
  }
  void begin() {  // plays until the guard has come
    Fighter(*this, guard.manners).fight(until_boss_comes);
    release();
  }
  void begin_without_losing_pips() {
    global.boss_invincible = true;
    begin();
  }
};

// Stops pressing keys until the player has lost, then enters the arena once more. Checks that the player is free in
// between, and that the second fight begins at once.
inline void expect_second_try_after_loss(GuardFight& s) {
  s.release();
  constexpr int five_minutes = 60 * 300;  // frames
  run_until(s, [] { return !current_room().name().starts_with("boss_"); }, five_minutes);
  s.play("none?normal");
  EXPECT_EQ(current_room(), hall(s.guard));
  EXPECT_NEAR(s.player().x, place_before_arena(s.guard).x, 2);
  const double from = s.player().x;
  s.play("left*40");
  EXPECT_LT(s.player().x, from - 100) << "the player should be free to walk";
  EXPECT_EQ(view.width, usual_view);

  s.player().targetDoor = "A";
  go_to_room(arena(s.guard));
  s.run(60);
  const auto& fight = s.find<obj_bosscontroller>();
  EXPECT_EQ(fight.state, states::normal) << "no cards";
  EXPECT_EQ(fight.player_hp, full_health);
  EXPECT_EQ(s.player().state, states::normal);
}
