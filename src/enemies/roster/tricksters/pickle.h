#pragma once

#include "enemies/framework/baddie.h"

// Walks in surges. Who is level with it sees it bow and fade, and then it stands beside him and strikes. An
// elite one brings an assistant.
struct obj_pickle : obj_baddie {
  KIND(obj_pickle, obj_baddie)
  bool walked = false;     // this surge is over its top
  bool attacking = false;  // from the bow to the blow, and nothing harms it meanwhile
  bool fade = false;       // out, while it is in `chase`; or in again
  int pos = 0;             // the side of the player on which it stood
  Ref<obj_pickle> cloneid;

  void run_state() override;
  void turn_round(bool at_ledge) override;
  bool may_be_scared() const override { return state != states::chase; }
  bool attacks(const obj_player&) const override { return false; }  // without vanishing first
  void decide() override;
  void let_go() override;

 private:
  void surge();
  void vanish(const obj_player& player);
  void come_back_beside(const obj_player& player);
  void appear(const obj_player& player);
  void bring_assistant();
};
