#pragma once

#include "enemies/framework/baddie.h"

// The pickle. When a player is level with it, it fades out, appears beside him and strikes. An elite brings
// an assistant.
struct obj_pickle : obj_baddie {
  KIND(obj_pickle, obj_baddie)
  bool attacking = false;  // `invincible`, from the moment it begins to fade out to its blow
  bool fade = false;       // in state `chase`: true while it fades out, false while it appears again

  void run_state() override;
  void turn_round(bool at_ledge) override;
  bool may_be_scared() const override { return state != states::chase; }
  bool attacks(const obj_player&) const override { return false; }  // `decide` starts its attacks
  void decide() override;
  void let_go() override;

 private:
  bool walked = false;      // this surge has reached its top speed, and slows down
  int comes_back_on = 0;    // the side of the player on which it stood, and appears again: -1, 0 or 1
  Ref<obj_pickle> cloneid;  // an elite's assistant, and the assistant's elite
  void surge();
  void stalk(const obj_player& player);
  void start_attack(const obj_player& player);
  void vanish(const obj_player& player);
  void come_back_beside(const obj_player& player);
  void settle_on_ground();  // if that is near
  void appear(const obj_player& player);
  void bring_assistant();
};
