#pragma once
// The places where tools/wander begins to play, and the ways to them.

#include <memory>
#include <optional>
#include <string>
#include <variant>
#include <vector>

#include "engine/room.h"
#include "tests/stage.h"
#include "tools/openings.h"
#include "tools/rooms/runs.h"
#include "tools/tally.h"

// A line of a played run, which the player enters in the form that he has there
struct PlaceInRun {
  std::shared_ptr<const PlayedRun> run;
  std::size_t line;
};

struct VisitedPlace {
  std::string name;
  std::variant<Room, PlaceInRun, const Opening*> start;
};

// `where`: a folder, a level, the name of a place, or "everywhere"
std::vector<VisitedPlace> places_in(const std::string& where);

// The game in which a visit is played
class VisitedGame {
 public:
  explicit VisitedGame(Tally& tally) : tally_(tally) {}  // counts the frames of openings

  // Sets everything back to the start of the program, and goes to the place. In a room, chance decides who plays, and
  // in which phase of a run. Throws a std::runtime_error if the keys of an opening no longer lead where they should.
  void begin(const VisitedPlace& place, unsigned seed);

 private:
  void enter(Room room);
  void enter(const PlaceInRun& place);
  void enter(const Opening* opening);

  Tally& tally_;
  Chance luck_;
  std::optional<Stage> stage_;  // lasts until the next visit begins
};
