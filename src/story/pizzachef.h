#pragma once
// The rider at his oven, who makes the player his delivery boy. Comments call him the cook, because the chef is the
// player.

#include "player/core/player.h"
#include "story/cutscene.h"

// The cook. While he holds out a pizza, a player who touches him takes it.
struct obj_vavevar : Thing {
  KIND(obj_vavevar, Thing)
  TOUCHES(obj_player)
  enum { waits, acts } state = waits;  // he acts while a scene moves him
  Ref<obj_cutscene_handler> scene;  // the scene at his oven, while it plays

  obj_vavevar();
  void step() override;
  void animation_end() override;
  void touch(obj_player& player);
  void room_end() override;
};

// The start script of the cook's rooms. Plays the scene of the first pizza or of a lost one, or offers the next.
void meet_pizza_chef();
