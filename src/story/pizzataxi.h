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

cutscene_step cutscene_taxi_start(Ref<obj_player> player);            // the player finds that he has no pizza
cutscene_step cutscene_taxi_end(Ref<obj_player> player, Room room);  // calls the taxi as soon as he stands
