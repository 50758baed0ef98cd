#pragma once
// Names that show before the title.

#include "frame/thing.h"
#include "story/cutscene.h"

// Fades in, stays and fades out, unless somebody is in a hurry. Its maker may give it another picture.
struct obj_logoprop : Instance {
  KIND(obj_logoprop, Instance)
  bool fadein = true;
  void create() override;
  void alarm(int which) override;
  void step() override;
};

// The game's name of an earlier title: falls, once `collide` is set, and lands with a bang.
struct obj_title : Thing {
  KIND(obj_title, Thing)
  bool collide = false;
  void create() override;
  void step() override;
};

// The scene in which it falls
cutscene_step cutscene_title_start();
cutscene_step cutscene_title_middle();
cutscene_step cutscene_title_end();  // waits for a device
