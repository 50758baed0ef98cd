#pragma once
// Copies of a mover that stay behind for a moment.
//
//   create_blur_afterimage(x, y, sprite, frame - 1, xscale).playerid = this;

#include "engine/world.h"

struct afterimage_record {
  double x = 0, y = 0;
  Sprite sprite;
  double frame = 0, angle = 0;
  double scale_x = 1, scale_y = 1;
  int identifier = 0;  // its kind
  AnyRef playerid;     // whose copy it is: it is seen as long as he is
  double alpha = 1;
  double hsp = 0, vsp = 0;
  double spd = 0.15;  // alpha lost a frame
};

afterimage_record& create_afterimage(double x, double y, Sprite sprite, double frame);
afterimage_record& create_mach3effect(double x, double y, Sprite sprite, double frame, bool plain = false);
afterimage_record& create_firemouth_afterimage(double x, double y, Sprite sprite, double frame, double xscale);
afterimage_record& create_blue_afterimage(double x, double y, Sprite sprite, double frame, double xscale);
afterimage_record& create_red_afterimage(double x, double y, Sprite sprite, double frame, double xscale);
afterimage_record& create_blur_afterimage(double x, double y, Sprite sprite, double frame, double xscale);
void create_heatattack_afterimage(double x, double y, Sprite sprite, double frame, double xscale);  // four
