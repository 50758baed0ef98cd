#pragma once
// Freed toppins are money, which buys the way to a floor's boss.

#include <string>

#include "engine/world.h"

inline constexpr int dollars_a_toppin = 10;
int spare_money();                   // what the save has earned and not yet spent, in dollars
std::string money_text(int amount);  // "$40"
void draw_money(double x, double y, int amount, Colour colour = white);  // x, y is the middle

std::string section_of_floor(int floor);  // in the save, for what was bought there: "w1radav" to "w5radav"
bool boss_door_is_bought(const std::string& section);
bool has_tailors_outfit();  // the last thing that can be bought
void save_tailors_outfit();

// The counter in the corner: a pig, into which coins fly. It shows in the hub until there is nothing left to buy.
void bring_money_counter();  // only to a room that shows it
struct obj_pigtotal : Instance {
  KIND(obj_pigtotal, Instance)
  obj_pigtotal() { persistent = true; depth = 200; }  // behind all speech bubbles
  void create() override { room_start(); }
  void room_start() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  int wait = 0;      // frames until the first coin leaves
  int flown = 0;     // frames for which the present coin has flown
  double swell = 0;  // share by which the pig is larger than usual, after a coin
};
