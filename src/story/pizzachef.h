#pragma once
// The rider as a pizza chef at his oven, who makes the player his delivery boy.

#include "player/core/player.h"
#include "story/cutscene.h"

struct obj_vavevar : Thing {
  KIND(obj_vavevar, Thing)
  TOUCHES(obj_player)
  enum { waits, acts } state = waits;
  Ref<obj_cutscene_handler> scene;  // the scene at his oven, while it plays

  obj_vavevar();
  void step() override;
  void animation_end() override;
  void touch(obj_player& player);
  void room_end() override;
};
// The start script of the pizza chef's rooms. Plays the scene of the first pizza or of a lost one, or offers the next.
void meet_pizza_chef();

// The taxi that fetches a player who has lost his pizza.
struct obj_taxi_cutscene : Instance {
  KIND(obj_taxi_cutscene, Instance)
  Ref<obj_player> targetplayer;
  Room targetRoom;
  std::string targetDoor = "E";
  bool pickedup = false;
  obj_taxi_cutscene();
  void step() override;
};

cutscene_step cutscene_vavevar_start();  // waits until the player has arrived
cutscene_step cutscene_vavevar_end();    // waits until the player has admired the pizza
cutscene_step cutscene_vavevarfail_start();
cutscene_step cutscene_vavevarfail_end(int frames);  // a thrashing, which costs points
cutscene_step cutscene_taxi_start(Ref<obj_player> player);
cutscene_step cutscene_taxi_end(Ref<obj_player> player, Room room);
