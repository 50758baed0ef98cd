#pragma once
// Health cards, and the key that a boss leaves behind.

#include <string>

#include "level/cycle/run/run.h"
#include "player/core/player.h"

// A health card that lies in the arena.
struct obj_hppickup : Thing {
  KIND(obj_hppickup, Thing)
  TOUCHES(obj_player)
  obj_hppickup();
  void create() override;
  void step() override;
  void touch(obj_player&);
  void draw() override;
};

// A card that was taken. It flies to a gap in the player's health bar. After the fight (`finish`) it flies to the
// player himself, and becomes a hat.
struct obj_hpeffect : Instance, PartOfRun {
  KIND(obj_hpeffect, Instance)
  TOUCHES(obj_player)
  double spd = 10;  // pixels a frame
  bool finish = false;
  obj_hpeffect();
  void step() override;
  void touch(obj_player&);
  void draw() override {}
  void draw_screen() override;
};

// Takes a health card, which counts as an extra hat if the bar is full. `persist`: it may arrive in the next room.
void scr_collect_hat(const Instance& card, bool persist = false);

// ---- The key -----------------------------------------------------------------------------------

// The place where the key lands. `save` is the section of the boss's gate in the save file.
struct obj_bosskeyspawn : Instance {
  KIND(obj_bosskeyspawn, Instance)
  FIELDS(save)
  std::string save = "w1radav";
  obj_bosskeyspawn() { visible = false; }
};

// A thief who hops through the room and takes the key along. When he is gone, the boss controller counts the player's
// hats.
struct obj_bosskeynoise : Instance {
  KIND(obj_bosskeynoise, Instance)
  double hsp = 0, vsp = 0;
  obj_bosskeynoise();
  void create() override;
  void step() override;
};

// The key that a beaten boss leaves behind. It drops in and bounces once. The player holds it up, and the thief may
// snatch it.
struct obj_bosskey : Instance {
  KIND(obj_bosskey, Instance)
  TOUCHES(obj_player)
  enum { drops_in, lies, is_taken, is_stolen } state = drops_in;  // in this order
  double vsp = 0, y_to = 0;  // pixels a frame, and where it lands
  std::string save = "w1radav";
  obj_bosskey();
  void step() override;
  void touch(obj_player& player);
  void alarm(int which) override;

 private:
  enum Alarms { shows_rank };
  bool touchedground_ = false;  // has bounced
  void drop();
};
