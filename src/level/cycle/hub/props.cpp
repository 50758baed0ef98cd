#include "level/cycle/hub/props.h"

#include "engine/draw.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/money.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_gusbrickpoker)
DEFINE_KIND(obj_rubble)
DEFINE_KIND(obj_finalhallwayface)
DEFINE_KIND(obj_clockhatch)

// ---- The card game -----------------------------------------------------------------------------

obj_gusbrickpoker::obj_gusbrickpoker() {
  sprite = spr_gusbrickpoker1;
  frame_speed = 0.1;
  depth = 50;
}

void obj_gusbrickpoker::room_start() {
  if (global.panic) remove(*this);
}

// The rider and his rat stop cheating while the player is near.
void obj_gusbrickpoker::step() {
  const auto* player = first<obj_player1>();
  const bool are_watched = player && distance(*this, *player) <= 200;  // pixels
  sprite = are_watched ? spr_gusbrickpoker2 : spr_gusbrickpoker1;
}

// ---- Rubble ------------------------------------------------------------------------------------

obj_rubble::obj_rubble() {
  sprite = spr_rubble;
  depth = 102;
}

// The rubble rises until it lies on the floor.
void obj_rubble::create() {
  while (touching<obj_solid>() || touching<obj_platform>()) --y;
}

// ---- The face on the wall ----------------------------------------------------------------------

obj_finalhallwayface::obj_finalhallwayface() {
  sprite = spr_finalhallwayface;
  frame_speed = 0;
  depth = 50;
}

void obj_finalhallwayface::step() {
  const auto* player = first<obj_player1>();
  const bool has_turned = at_last_frame();
  const bool player_has_passed = player && player->x > x;
  if (has_turned) frame_speed = 0;
  else if (turn && player_has_passed) frame_speed = 0.35;
}

// ---- The hatch ---------------------------------------------------------------------------------

obj_clockhatch::obj_clockhatch() { visible = true; }  // unlike most solids, which are part of a wall

void obj_clockhatch::room_start() {
  if (savesystem().ini_str.flag(section_of_floor(5), "bosskey")) remove(*this);
}

void obj_clockhatch::draw() {
  for (int i = 0; i < std::abs(scale_x); ++i) draw::sprite(spr_clockhatch, 0, x + i * cell, y);
}
