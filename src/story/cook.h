#pragma once
// The rider as a cook, who makes the player his delivery boy.

#include "player/core/player.h"
#include "story/cutscene.h"

// The cook at his oven. While he holds out a pizza, a player who touches him takes it.
struct obj_vavevar : Thing {
  KIND(obj_vavevar, Thing)
  TOUCHES(obj_player)
  enum { waits, acts } state = waits;  // `acts`: a scene moves him

  obj_vavevar();
  void step() override;
  void animation_end() override;
  void touch(obj_player& player);
  void room_end() override;
  void greet();  // plays the scene of the first pizza or of a lost one, or offers the next
  void begin_delivery();

 private:
  Ref<obj_cutscene_handler> scene;  // the scene at his oven, while it plays

  bool holds_out_pizza() const;
};

// The start script of the cook's rooms. He greets the player if there is a pizza to deliver.
void meet_cook();
