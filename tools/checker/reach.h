#pragma once
// Where a player can get, searched cell by cell through all rooms that hang together.
//
// It is a little generous: what it refuses cannot be done, what it allows is proved by a played run. The
// player is one cell large and has breath: a cell sideways takes 1, a cell upwards 3, a cell downwards gives
// 1 back. With a full breath he crosses 24 cells or rises 8, and he draws it wherever the survey has a hold.
// What needs a form or a bomb (locks.h) is a wall until he has reached somebody who gives it.

#include <cstdint>
#include <map>
#include <optional>
#include <set>
#include <vector>

#include "tools/checker/survey.h"

class Reach {
 public:
  using Places = std::vector<int>;

  // Of these rooms and all that their passages and secret portals lead to.
  Reach(std::vector<Room> rooms, bool panic);
  explicit Reach(Survey alone);

  const std::vector<Survey>& rooms() const { return rooms_; }
  std::vector<const Spot*> spots(const Kind& kind) const;
  Places at(const Spot& spot) const;  // from where one touches it
  Places arrival(Room room, std::string_view letter) const;

  void start_at(const Places& start);  // what follows speaks of who begins there
  std::set<std::string> broken;        // the names of locks that are gone before he begins
  std::set<std::string> breaks() const;  // those that he gets to and can open for good
  bool reaches(const Spot& spot) const;
  // For each room with a floor that he gets to and from which no way leads to the goal: such a place.
  std::vector<std::string> dead_ends(const Places& goal) const;
  // The longest way in pixels that he has to go without food on the road where that is shortest. Without
  // food that is the length of the shortest road.
  std::optional<int> longest_fast(const Places& goal, const Places& food = {}) const;
  Places way_to(const Places& goal) const;  // the shortest, step by step

  struct Where {
    const Survey& room;
    int column, row;
  };
  Where where(int place) const;
  bool has_steps(const Where& from, const Where& to) const;  // or a ladder, a spring: he need not run up a wall

 private:
  struct Move {
    int place, breath, pixels;
  };
  template <class Take>
  void each_move(int place, bool backwards, Take take) const;
  std::size_t room_of(int place) const;
  std::size_t room_of(Room room) const;  // beyond the last: it is none of them
  void link(const Places& from, const Places& to);
  void link_rooms();
  void add(Survey survey);
  void spread();
  bool can_open(const Spot& lock) const;
  void shut(const Spot& lock, bool wall);

  std::vector<Survey> rooms_;
  std::vector<int> first_place_;  // of each room
  std::vector<Cell> cells_;       // of all places
  std::multimap<int, int> links_, links_back_;
  Places start_;
  std::vector<std::int8_t> breath_;  // the most with which he gets there; below 0: never
};
