#pragma once

#include <vector>

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// A false santa. Once it has been in view, it swings to and fro over the player, and drops presents until three snowmen
// are about. Only a thrown enemy or a wall kills it.
struct obj_fakesanta : obj_baddie {
  KIND(obj_fakesanta, obj_baddie)
  TOUCHES(obj_baddiecollisionbox)
  FIELDS(content)
  static constexpr int drops_on = 8;  // the frame in which the present falls
  static constexpr int pause = 100;   // frames from one present to the next
  std::vector<Kind*> content;         // enemies or spikes; each present holds one of them
  std::vector<AnyRef> released;       // what has come out of the presents, and is still there
  int random_buffer = pause;          // frames until it takes the next present out of its sack

  obj_fakesanta();
  bool draws_itself() const override { return true; }  // far behind all other enemies, at its own `depth`
  void run_state() override;
  void touch(obj_baddiecollisionbox& box);
  void draw() override { draw_self(); }
  std::string complaint() const override;

 private:
  bool activated = false;  // has been in view
  bool shot = false;       // has let go of this present
  void hand_out(const obj_player& player);
  void rest();
  void drop_when_free(const obj_player& player);
  void swing_over(const obj_player& player);
};

// A present that opens where it lands.
struct obj_fakesantapresent : Thing {
  KIND(obj_fakesantapresent, Thing)
  Kind* content = nullptr;
  Ref<obj_fakesanta> baddieID;
  void create() override;
  void step() override;
  void destroyed() override;

 private:
  bool spawn = true;  // false once it has been in a wall: then it is empty
  void release(obj_baddie& enemy);
};
