#pragma once
// The copy of the chef as it once fought on the tower's roof: unseen, behind large rolling heads. A thing that is
// thrown into a head drags the copy out, and then it can be grabbed. After four throws, the keeper of the clock rises.

#include "bosses/fight/boss.h"
#include "level/objects/hazards/junk.h"

struct obj_pf_fakepep : Boss {
  KIND(obj_pf_fakepep, Boss)

  void arenaintro() override;
  void run_state() override;
  void watch() override;
  bool open() const override { return state == states::stun && !thrown; }
  bool chimes() const override { return false; }
  bool leaves_key() const override { return false; }
  void recoil() override;
  void be_dragged_out(Point at);

 private:
  enum { hides = states::walk, melts = states::transitioncutscene };  // values of `state`

  // What the copy sends while it hides
  int fakepepspawn = 200;  // frames until the next head
  int clonespawn = 150;    // frames until the next clones that attack
  int junkspawn = 100;     // frames until the next clone that the player can throw
  void hide();
  void send_heads();
  void send_attackers();
  void send_clones_to_throw();
};

// One of the heads. It rolls through the arena, and bursts when something is thrown into it.
struct obj_pf_fakepepgianthead : Instance {
  KIND(obj_pf_fakepepgianthead, Instance)
  TOUCHES(obj_player, obj_junk, obj_baddie)
  double spd = 1;  // pixels a frame
  void create() override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  void touch(obj_junk& junk);
  void touch(obj_baddie& enemy);

 private:
  void burst_on(Instance& thrown);
};
