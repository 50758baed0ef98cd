#pragma once
// Country folk, who leave players alone until one comes near. Then they hop and run.

#include "enemies/framework/hurtboxes.h"

// The turnip. It stands at its post until it sees a player, and then runs with its fork as long as he is near.
struct obj_farmerbaddie : obj_baddie {
  KIND(obj_farmerbaddie, obj_baddie)
  FIELDS(idle)
  bool idle = true;  // still stands at its post, the only place from which it throws

  obj_farmerbaddie();
  void run_state() override;
  void decide() override;
  bool attacks(const obj_player&) const override { return idle; }

 protected:
  // The differences between the three farmers
  struct Nature {
    Sprite readyspr, ragespr;   // its pictures at its post, and when it runs
    double disx = 270;          // the sight from its post, in pixels to either side
    bool has_fork = true;       // holds it in front when it runs
    bool is_steadfast = false;  // goes back to its post (`idle`) after a blow, and leaves it only to run
  };
  explicit obj_farmerbaddie(const Nature& own) : nature(own) {}

 private:
  const Nature nature;
  int cooldown = 0;         // frames until it notices players again
  double attackspeed = 0;   // pixels a frame, while it runs
  bool outofsight = false;  // has lost sight of the player
  int waitbuffer = 0;       // frames until it slows down, once it has lost sight of the player
  bool stands_ready() const { return state == states::walk && idle; }
  void watch(const obj_player& player);
  void start_running();
  void run(const obj_player& player);
  void change_pace(bool sees_player);
};

// The chestnut. At its post it throws things down.
struct obj_farmerbaddie2 : obj_farmerbaddie {
  KIND(obj_farmerbaddie2, obj_farmerbaddie)
  obj_farmerbaddie2();
  void let_go() override;
};
// The chilli. At its post it throws things up. It has no fork: when it runs, its touch burns.
struct obj_farmerbaddie3 : obj_farmerbaddie {
  KIND(obj_farmerbaddie3, obj_farmerbaddie)
  TOUCHES(obj_player)
  obj_farmerbaddie3();
  void touch(obj_player& player);
};
