/*
 * Sets the starting picture and animation speed of three kinds of gate; only the exit gate starts
 * with a picture that moves.
 */
#include "level/cycle/gates.h"

#include "sprites.h"

DEFINE_KIND(obj_startgate)
DEFINE_KIND(obj_bossdoor)
DEFINE_KIND(obj_exitgate)

obj_startgate::obj_startgate() : titlecard_sprite(spr_titlecard), title_sprite(spr_titles1) {
  sprite = spr_gate_tutorial;
  frame_speed = 0;
  depth = 103;
}

obj_bossdoor::obj_bossdoor() {
  sprite = spr_bossdoor1;
  frame_speed = 0;
  bg_useparallax = true;
}

obj_exitgate::obj_exitgate() {
  sprite = spr_exitgate;
  frame_speed = 0.35;
  depth = 103;
}
