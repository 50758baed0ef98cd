#pragma once
// The scene between the fall of the tower and the credits. The chef walks up to the janitor and the broken pillar. With
// all treasures he revives the pillar, which then strikes the keeper of the clock out of the picture.

#include "engine/world.h"
#include "sound/held.h"

struct obj_johnresurrection : Instance {
  KIND(obj_johnresurrection, Instance)
  bool treasure = false;  // the save has all treasures

  obj_johnresurrection() { depth = -600; }
  void create() override;
  void step() override;
  void draw_screen() override;

 private:
  using State = void (Self::*)();
  State state = &Self::walk_up;    // what happens in every frame, until `go_on` sets the next
  int cutscenebuffer = 0;          // frames left of the state
  double fade = 0, whitefade = 1;  // how black and how white the picture is
  int treasure_dir = -1;           // the next treasure is thrown up (-1) or down (1)
  int treasure_index = 0;          // number of the next treasure
  bool shot = false;               // this turn of the pillar has been counted
  HeldSound snd{"event:/sfx/ending/johnending"};

  void go_on(State next, int frames = 0);
  void burst_with_treasures();
  void throw_treasure(double speed);

  // The states, in their order
  void walk_up();
  void think();
  void frown();    // if the chef lacks a treasure:
  void go_away();  // then the scene ends here
  void throw_treasures();
  void revive_pillar();
  void wake_keeper();
  void let_keeper_get_up();
  void wind_up();
  void strike();
  void let_keeper_fly();
  void let_keeper_fall();
  void let_keeper_glint();
  void be_quiet();
  void cheer();
  void leave();  // the picture turns black
};

// The pillar, which the treasures revive
struct obj_johnresurrection_pillar : Instance {
  KIND(obj_johnresurrection_pillar, Instance)
  double blackfade = 0;  // how dark the room behind it is
  double hsp = 0;
  obj_johnresurrection_pillar();
  void step() override;
  void animation_end() override;
  void draw() override;
  void take_treasure();

 private:
  double fade = 0;  // how white it flashes
};

void start_Johnresurrectionroom();  // the start script of its room
