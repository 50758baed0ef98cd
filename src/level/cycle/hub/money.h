#pragma once
// Freed toppins are money, which buys the way to a floor's boss.

#include "engine/world.h"

inline constexpr int dollars_a_toppin = 10;
int spare_money();                   // what the save has earned and not yet spent, in dollars
std::string money_text(int amount);  // "$40"
void draw_money(double x, double y, int amount, Colour colour = white);  // x, y is the middle

// The counter in the corner. Every room of the hub has one, outside pizza time.
void bring_money_counter();
struct obj_pigtotal : Instance {
  KIND(obj_pigtotal, Instance)
  obj_pigtotal() {
    persistent = true;
    depth = 200;  // behind all speech bubbles
  }
  void create() override { room_start(); }
  void room_start() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  int coin_ = 0;      // frames for which the present coin has flown; below 0: the first one waits
  double swell_ = 0;  // share by which the pig is larger than usual, after a coin
};
