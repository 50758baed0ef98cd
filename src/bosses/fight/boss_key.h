#pragma once
// The key that a beaten boss leaves behind, and the thief who is after it.

#include <string>

#include "player/core/player.h"

// The place where the key lands
struct obj_bosskeyspawn : Instance {
  KIND(obj_bosskeyspawn, Instance)
  FIELDS(save)
  std::string save = "w1radav";  // section of the boss's gate in the save file
  obj_bosskeyspawn() { visible = false; }
  bool was_key_taken() const;  // now or in an earlier fight
  void drop_key() const;
};

// A thief who hops through the room and takes the key along. No map places one. The player's hats are counted once the
// thief is gone.
struct obj_bosskeynoise : Instance {
  KIND(obj_bosskeynoise, Instance)
  double hsp = 0, vsp = 0;
  obj_bosskeynoise();
  void create() override;
  void step() override;
};

// The key. It falls in and bounces once. The player holds it up, and the thief may snatch it.
struct obj_bosskey : Instance {
  KIND(obj_bosskey, Instance)
  TOUCHES(obj_player)
  std::string save = "w1radav";  // see `obj_bosskeyspawn`
  double y_to = 0;               // y where it lands
  obj_bosskey();
  void step() override;
  void touch(obj_player& player);
  void alarm(int which) override;

 private:
  enum Alarms { shows_rank };
  enum { falls, bounces, lies, is_taken, is_stolen } state = falls;  // in this order
  double vsp = 0;
  void fall();
  void follow(const obj_bosskeynoise* thief);
};
