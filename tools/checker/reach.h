#pragma once
// Finds out where a player can get, cell by cell through all connected rooms.
//
// The search is a little generous: what it refuses is impossible, what it allows is proved by a played run. A lock
// (locks.h) is a wall until the player has reached something that opens it.
//
// Hunger is the way, in pixels, since the player last met food: something that keeps his combo going.

#include <cstdint>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "tools/checker/survey.h"

// Breath says how far the player gets through the air. A cell sideways takes 1, and a cell downwards gives 1 back.
// Every hold, such as a floor or a wall, fills it again.
inline constexpr int full_breath = 24;
inline constexpr int breath_up = 3;  // for a cell upwards

class Reach {
 public:
  using Places = std::vector<int>;      // a place is a cell's number, counted through all rooms
  using Names = std::set<std::string>;  // of locks

  // Searches these rooms, and all to which their passages and secret portals lead.
  Reach(std::vector<Room> rooms, RunPhase phase);
  explicit Reach(Survey alone);

  // ---- What there is
  const std::vector<Survey>& rooms() const { return rooms_; }
  std::vector<const Spot*> spots(const Kind& kind) const;
  Places places_touching(const Spot& spot) const;
  Places arrival(Room room, std::string_view letter) const;
  struct Where {
    const Survey& room;
    int column, row;
  };
  Where where_is(int place) const;

  // ---- Where the player gets
  // Searches from there, with the locks of these names open. All answers below are for a player who begins so.
  void start_at(const Places& start, const Names& open = {});
  Names opened_locks() const;  // those that he can open for good
  bool reaches(const Spot& spot) const;
  // Floors that he can reach, but from which no way leads to the goal. Names one for each such room.
  std::vector<std::string> dead_ends(const Places& goal) const;
  // True if steps, a ladder or a spring lead there, so that the player need not run up a wall.
  bool has_steps(const Where& from, const Where& to) const;

  // ---- His roads
  Places way_to(const Places& goal) const;  // the shortest, step by step
  // The length of that way in pixels: without food, hunger grows all the way.
  int length_of_way_to(const Places& goal) const { return longest_hunger(goal, {}); }
  // The most hunger on the road on which that is the least; 0 if none leads there
  int longest_hunger(const Places& goal, const Places& food) const;

 private:
  struct Move {
    int place, breath, pixels;
  };
  enum Direction { onwards, backwards };  // backwards: from the end of a move to its beginning
  // The road to a goal on which the player gets the least hungry
  struct Road {
    int hunger;             // the most on the road
    int end;                // the place of the goal
    std::vector<int> from;  // the step before each place; -1 at the start. With food, it may run in a circle
  };

  // Rooms, and what joins them
  void join_rooms();
  void link_out_of_secret(const Spot& portal);
  void link(const Places& from, const Places& to);
  std::size_t room_of(int place) const;
  std::size_t room_of(Room room) const;  // the number of rooms if it is none of them
  bool knows(Room room) const { return room_of(room) < rooms_.size(); }

  // Locks
  void set_shut(const Spot& lock, bool shut);
  bool can_open(const Spot& lock) const;
  bool open_some(std::vector<const Spot*>& locks);

  // Searches
  template <class Take>
  void each_move(int place, Direction direction, Take take) const;
  template <class Improve>
  void spread(const Places& start, Direction direction, Improve improve) const;
  void find_breath();
  template <class Enters, class Rests>
  std::vector<std::int8_t> most_breath(const Places& start, int full, Enters enters, Rests rests) const;
  std::vector<int> breath_needed(const Places& goal) const;
  std::optional<Road> best_road(const Places& goal, const Places& food) const;

  std::vector<Survey> rooms_;
  std::vector<int> first_place_;      // of each room
  std::vector<Cell> unlocked_cells_;  // of all places, as if every lock were open
  std::multimap<int, int> links_, links_back_;
  Places start_;
  std::vector<std::int8_t> breath_;  // the most with which he gets to each place; -1: never
};
