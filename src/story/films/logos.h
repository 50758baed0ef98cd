#pragma once
// Logos that are shown before the title.

#include "frame/thing.h"
#include "story/cutscene.h"

// A logo that fades in and out, and can be skipped. Its maker may give it another picture.
struct obj_logoprop : Instance {
  KIND(obj_logoprop, Instance)
  bool fadein = true;  // false: it fades out
  enum Alarms { fades_out };
  void create() override;
  void alarm(int) override { fadein = false; }
  void step() override;
};

// The name of the game on an earlier title screen. It falls, and lands with a bang.
struct obj_title : Thing {
  KIND(obj_title, Thing)
  bool collide = false;  // it falls; until then it hangs in its place
  void create() override;
  void step() override;

 private:
  void bounce();
};

// The steps of the scene in which obj_title falls.
cutscene_step cutscene_title_start();   // holds the player
cutscene_step cutscene_title_middle();  // lets the title fall, and waits until it has landed
cutscene_step cutscene_title_end();     // waits until a device is chosen, and gives the player back
