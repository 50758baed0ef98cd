#pragma once
// The guards of the floors, and a fight against one. A new guard is a row in `guards`.

#include "bosses/fight/boss.h"
#include "bosses/fight/controller.h"
#include "bosses/fight/defeat.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/seller.h"
#include "tests/bosses/manners.h"
#include "tests/bosses/waits.h"

struct Guard {
  const char* name;
  const Manners& manners;
  const char* hall;       // its floor of the tower
  const char* upstairs;   // the floor to which the hall's lift goes
  const char* gate;       // its section in the save
  int hats;               // of an unhurt player: six for his pips, and one for every third hit
  int chefs_seed = 1, pranksters_seed = 1;  // the bot wins unhurt with these. `tools/seed` finds others: see seeds.h

  int seed_for(std::string_view who) const { return who == "N" ? pranksters_seed : chefs_seed; }
};
inline const Guard guards[] = {
    {.name = "dizirozad", .manners = painter, .hall = "tower_1", .upstairs = "tower_1up",
     .gate = "w1radav", .hats = 12},
    {.name = "vigilante", .manners = gunslinger, .hall = "tower_2", .upstairs = "tower_2up",
     .gate = "w2radav", .hats = 12},
    {.name = "noise", .manners = prankster, .hall = "tower_3", .upstairs = "tower_3up",
     .gate = "w3radav", .hats = 11, .chefs_seed = 20, .pranksters_seed = 20},
    {.name = "fakepep", .manners = copycat, .hall = "tower_4", .upstairs = "tower_4up",
     .gate = "w4radav", .hats = 10, .chefs_seed = 2, .pranksters_seed = 2},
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

// The player's place before a door of the guard's hall. The seller's door and the guard's are in the same place.
inline Point before(const Guard& guard, const Kind& door) {
  for (const Placed& thing : load_room(room_named(guard.hall))->placed)
    if (thing.kind == &door) return {thing.x + 50, thing.y + 50};  // the middle of the door
  throw std::logic_error(concat("there is no ", door.name));
}

// Takes a boss to a later moment of its phase, without the hits that lead there.
inline void leave_hits(Boss& boss, int hits) { boss.elitehit = boss.prevhp = hits; }

// A fight that begins in the guard's arena. A player who leaves it stands where the seller was.
struct GuardFight : Stage {
  const Guard& guard;
  explicit GuardFight(const Guard& guard, int seed = 1) : Stage(arena(guard)), guard(guard) {
    chance.seed(seed);
    chance_of_looks.seed(seed);
    global.leveltosave = concat("b_", guard.name);
    global.leveltorestart = arena(guard);
    player().backtohubroom = room_named(guard.hall);
    player().backtohubstartx = before(guard, obj_radav_forsale::kind).x;
    player().backtohubstarty = before(guard, obj_radav_forsale::kind).y;
  }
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
  void lose() {  // stands there until the player has lost, and is back in the guard's hall
    constexpr int five_minutes = 60 * 300;  // frames
    for (int frames = 0; frames < five_minutes && current_room().name().starts_with("boss_"); ++frames) run(1);
    play("none?normal");
  }
};

// Stops pressing keys until the player has lost, then enters the arena once more. Checks that the player is free in
// between, and that the second fight begins at once.
inline void expect_second_try_after_loss(GuardFight& s) {
  s.release();
  s.lose();
  EXPECT_EQ(current_room(), s.guard.hall);
  EXPECT_NEAR(s.player().x, before(s.guard, obj_radav_forsale::kind).x, 2);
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
