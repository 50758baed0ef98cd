#pragma once

#include "global.h"
#include "level/cycle/levels.h"
#include "tests/stage.h"

// A game in the tower. A test can change the save before it enters a room.
struct TowerVisit : Stage {
  const double whole_time = level_named("exit")->pillars.front().seconds * fill_a_second;  // of the escape

  TowerVisit() : Stage(room_named("tower_entrancehall")) {}
  void enter(const std::string& room, const std::string& letter) {  // by the door with this letter
    player().targetDoor = letter;
    player().state = states::normal;
    player().hsp = player().vsp = player().movespeed = 0;
    go_to_room(room_named(room));
    run(1);
  }
  void begin_escape() {
    global.leveltosave = "exit";
    global.panic = true;
    global.fill = whole_time;
  }
  void enter_from_the_top() {
    player().arrives = {.by = Arrival::hallway, .direction = 1};
    enter("tower_5", "B");
  }
};
