#pragma once
// Plays one whole game with keys alone, from the first start to the verdict on the save: the runs of the levels, the
// fights against the bosses, and the ways between them. The player has only what he has earned. Each floor is played on
// another day: the program starts again from the disk.
//
//   struct Play : OneGame {};
//   TEST_F(Play, ToTheEnd) { play_to_the_verdict(); }

#include <map>
#include <optional>
#include <set>
#include <span>
#include <string>

#include "tests/menus/sitting.h"

struct Floor;

// A walk from the tower into one of its levels
struct Outing {
  const char* way;  // the keys to the level's gate, from the gate before (devtools/key_script.h)
  const char* level;
};
std::span<const Outing> outings_of_floor(int number);  // from 1 to 5; the fifth lies under the roof

struct OneGame : Sitting {
  void play_to_the_verdict();

  // Steps of a game, for tests that play only some of them
  void begin_day();
  static void ride_to_floor(int number);
  void play_level(const Outing& outing);
  void leave_rank_screen();
  static void walk_to_the_last_seller();  // from the lift of floor 5

 protected:
  std::set<std::string> hurries_through;  // levels played with their fast run, and not with the perfect one
  std::set<std::string> kinds_that_stay;  // kinds of persistent instances that may be in the tower after a level

  // Called after each level, back in the tower, and on each rank screen. A test that looks for more overrides them.
  virtual void look_around_after(const std::string& level);
  virtual void expect_saved_rank();

 private:
  std::optional<Stage> day;  // the game since the program's last start
  // The number of instances in each room of the tower when the player first came back there from a level. Later levels
  // must leave about as many, or something piles up.
  std::map<std::string, std::size_t> crowds;

  void beat_boss_of(const Floor& floor);  // again and again, until the rank is an S
  static void ride_to_next_floor(const Floor& floor);
  void beat_final_boss();  // climbs up the outside of the tower to the last fight
  static void flee();      // runs down through the whole tower, and takes along everybody who lives there
  static void watch_the_end();
};
