#pragma once
// Health cards, which fill the gaps in the player's bar. In the names, `hp` is a card that fills a gap. `hat` is one
// that is left over, and counts for the rank.

#include "frame/marks.h"
#include "player/core/player.h"

// A health card that lies in the arena.
struct obj_hppickup : Thing {
  KIND(obj_hppickup, Thing)
  TOUCHES(obj_player)
  obj_hppickup();
  void create() override;
  void step() override { scr_collide(); }
  void touch(obj_player&) { scr_collect_hat(); }
  void draw() override;
  // The player takes the card. It counts as an extra hat if the bar is full. `persist`: it may arrive in the next room
  void scr_collect_hat(bool persist = false);
};

// A card on its way to a gap in the player's health bar. After the fight, each pip of the bar flies to the player
// himself (`finish`), and becomes a hat.
struct obj_hpeffect : Instance, PartOfRun {
  KIND(obj_hpeffect, Instance)
  TOUCHES(obj_player)
  double spd = 10;  // pixels a frame
  bool finish = false;  // flies to the player
  obj_hpeffect();
  void step() override;
  void touch(obj_player&);
  void draw() override {}
  void draw_screen() override;

 private:
  void fly_to(Point goal);
  void fly_to_player();
};
