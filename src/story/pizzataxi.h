#pragma once
// The taxi that fetches a player who has lost his pizza, and brings him back to the pizza chef (story/pizzachef.h).

#include "player/core/player.h"
#include "story/cutscene.h"

struct obj_taxi_cutscene : Instance {
  KIND(obj_taxi_cutscene, Instance)
  Ref<obj_player> targetplayer;  // whom it fetches
  Room targetRoom;               // where it brings him
  std::string targetDoor = "E";
  bool pickedup = false;
  obj_taxi_cutscene();
  void step() override;

 private:
  void change_room() const;
};

// The two steps of the scene: the player despairs over his lost pizza, and then the taxi comes.
cutscene_step cutscene_taxi_start(Ref<obj_player> player);
cutscene_step cutscene_taxi_end(Ref<obj_player> player, Room room);
