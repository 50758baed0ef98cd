#pragma once

#include "enemies/framework/hurtboxes.h"
#include "sound/held.h"

struct obj_totem;

// The howler dances round a totem. As an elite, which it is unless its room says otherwise, it also howls at a player
// and then throws an axe.
struct obj_indiancheese : obj_baddie {
  KIND(obj_indiancheese, obj_baddie)
  void join_dance(const obj_totem& totem);
  void leave_dance() { totemID.reset(); }

  void run_state() override;
  void turn_round(bool at_ledge) override;
  bool may_rage() const override { return sprite == walkspr; }
  void rage() override;
  void charge() override;
  void be_steered(obj_player& ghost) override;

 private:
  Ref<obj_totem> totemID;  // the totem round which it dances
  int totemdir = 1;        // the side of the totem to which it is on its way: -1 or 1

  void dance_round_totem();
  void run_across();
  void head_across();  // turns to the other side of the totem
  // One frame of a howl. Near its end the axe flies, and rises at first by `rise` pixels a frame.
  void howl(double rise, obj_baddiehurtbox::Team team);
  void start_howling();  // for a ghost
  void jump();
  void hold_last_frame();  // where the animation would begin again
};

// The howler's axe. It flies in an arc, through everything.
struct obj_arcprojectile : obj_baddiehurtbox {
  KIND(obj_arcprojectile, obj_baddiehurtbox)
  void create() override;
  void step() override;
  bool turn_back(const Instance& parry) override;

 private:
  HeldSound snd{"event:/sfx/enemies/axethrow"};
};
