#pragma once
// Where tools/wander begins to play, and how it gets there.

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/room.h"
#include "tests/stage.h"
#include "tools/openings.h"
#include "tools/rooms/runs.h"

// The start of a visit: a room, or a line of a played run, which the player enters in his form at that point.
struct VisitedPlace {
  std::string name;
  Room room;
  const PlayedRun* run = nullptr;
  std::size_t line = 0;
};

// `where`: a folder, a level, the name of a place, or "everywhere"
std::vector<VisitedPlace> places_in(const std::string& where);

// Sets everything back to the start of the program.
void begin_anew(unsigned seed);
// Goes to the place, where chance decides who plays, and in which phase of a run. `stage` has to live as long as the
// visit.
void enter(const VisitedPlace& place, Chance& luck, std::optional<Stage>& stage);
// Plays an opening on a stage in its room. Throws a std::runtime_error if its keys no longer lead where they should.
void play_opening(Stage& stage, const Opening& opening, const std::function<void(const obj_player1&)>& seen);
