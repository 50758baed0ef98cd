#pragma once
// An earlier title screen, on which the name of the game falls down. A scene holds the player meanwhile.

#include "frame/thing.h"
#include "story/cutscene.h"

// The name of the game
struct obj_title : Thing {
  KIND(obj_title, Thing)
  bool collide = false;  // it falls; until then it hangs in its place
  void create() override;
  void step() override;

 private:
  void bounce();
};

// The steps of the scene
cutscene_step cutscene_title_start();   // holds the player
cutscene_step cutscene_title_middle();  // lets the name fall, and waits until it has landed
cutscene_step cutscene_title_end();     // waits until a device is chosen, and gives the player back
