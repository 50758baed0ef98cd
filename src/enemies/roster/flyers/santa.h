#pragma once

#include <vector>

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// Once he has been seen he swings to and fro over the player, and sees to it that three snowmen are about. It takes
// a thrown enemy to bring him down, or a wall to lure him into.
struct obj_fakesanta : obj_baddie {
  KIND(obj_fakesanta, obj_baddie)
  TOUCHES(obj_baddiecollisionbox)
  FIELDS(content)
  std::vector<Kind*> content;  // enemies or spikes; he picks one each time
  std::vector<AnyRef> released;
  bool activated = false;
  int random_buffer = 100;  // frames until he looks into his sack

  obj_fakesanta();
  bool draws_itself() const override { return true; }
  void run_state() override;
  void decide() override { depth = 150; }
  void touch(obj_baddiecollisionbox& box);
  void draw() override { draw_self(); }
  std::string complaint() const override;

 private:
  bool shot_ = false;
  void give(const obj_player& player);
  void sweep(const obj_player& player);
};

// Opens where it lands, unless it has been in a wall.
struct obj_fakesantapresent : Thing {
  KIND(obj_fakesantapresent, Thing)
  Kind* content = nullptr;
  Ref<obj_fakesanta> baddieID;
  bool spawn = true;
  void create() override;
  void step() override;
  void destroyed() override;
};
