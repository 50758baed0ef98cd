#pragma once
// The rider at his oven. He needs a delivery boy, and this is how he gets one.

#include "player/core/player.h"
#include "story/cutscene.h"

struct obj_vavevar : Thing {
  KIND(obj_vavevar, Thing)
  TOUCHES(obj_player)
  enum { waits, acts } state = waits;
  Ref<obj_cutscene_handler> scene;  // at his oven

  obj_vavevar();
  void step() override;
  void animation_end() override;
  void touch(obj_player& player);
  void room_end() override;
};
// For the start script of his room: the first pizza, the next one, or what he thinks of a lost one.
void meet_pizza_chef();

// Fetches who has lost his pizza.
struct obj_taxi_cutscene : Instance {
  KIND(obj_taxi_cutscene, Instance)
  Ref<obj_player> targetplayer;
  Room targetRoom;
  std::string targetDoor = "E";
  bool pickedup = false;
  obj_taxi_cutscene();
  void step() override;
};

cutscene_step cutscene_vavevar_start();  // waits until he has arrived
cutscene_step cutscene_vavevar_end();    // and until he has admired the pizza
cutscene_step cutscene_vavevarfail_start();
cutscene_step cutscene_vavevarfail_end(int frames);  // of a thrashing, which costs points
cutscene_step cutscene_taxi_start(Ref<obj_player> player);
cutscene_step cutscene_taxi_end(Ref<obj_player> player, Room room);
