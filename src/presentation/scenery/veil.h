#pragma once

#include "engine/draw.h"

// Darkens a room, except for the light of its sentries (SearchLight in frame/marks.h).
struct obj_veil : Instance {
  KIND(obj_veil, Instance)
  void create() override;
  void draw() override;

 private:
  draw::Picture surf2;           // the veil, with holes for the cones
  draw::Picture patrolcone_tex;  // the light in one cone
};
