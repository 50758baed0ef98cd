#pragma once
// The scene between the fall of the tower and the credits. The chef walks up to the janitor and the broken pillar. With
// all treasures he revives the pillar, which then strikes the keeper of the clock out of the picture.

#include "engine/world.h"
#include "frame/utilities.h"
#include "sound/held.h"

// The chef
struct obj_johnresurrection_vavazuz : Instance {
  KIND(obj_johnresurrection_vavazuz, Instance)
  int steppy = 1;  // frames until his next step raises dust
  double hsp = 0, vsp = 0;  // of his hop
  obj_johnresurrection_vavazuz();
  void step() override;
  void draw() override;
};
// The janitor
struct obj_johnresurrection_divovu : Instance {
  KIND(obj_johnresurrection_divovu, Instance)
  obj_johnresurrection_divovu();
};
// The keeper of the clock
struct obj_johnresurrection_zadivadaz : Instance {
  KIND(obj_johnresurrection_zadivadaz, Instance)
  double hsp = 0, vsp = 0;  // of his fall
  obj_johnresurrection_zadivadaz();
  void animation_end() override;
};
// The pillar, which the treasures revive
struct obj_johnresurrection_pillar : Instance {
  KIND(obj_johnresurrection_pillar, Instance)
  double fade = 0;       // how white it flashes
  double blackfade = 0;  // how dark the room behind it is
  double hsp = 0;
  obj_johnresurrection_pillar();
  void step() override { fade = Approach(fade, 0, 0.1); }
  void animation_end() override;
  void draw() override;
};

// A treasure on its way from the chef to the pillar
struct obj_johnresurrection_treasure : Instance {
  KIND(obj_johnresurrection_treasure, Instance)
  TOUCHES(obj_johnresurrection_pillar)
  double hsp = 0, vsp = 0, vsp_max = 16;
  int dir = 1;  // 1: it sets out downwards, and its way bends upwards. -1: the other way round
  obj_johnresurrection_treasure();
  void step() override;
  void touch(obj_johnresurrection_pillar& pillar);
};

struct obj_johnresurrection : Instance {
  KIND(obj_johnresurrection, Instance)
  enum State {
    chef_walks_up, chef_thinks,
    chef_frowns, chef_goes,  // the end, if he lacks a treasure
    treasures_fly, treasures_arrive, pillar_lives, keeper_gets_up, pillar_winds_up, pillar_strikes, keeper_flies_off,
    keeper_falls, keeper_glints, all_is_quiet, all_cheer
  } state = chef_walks_up;
  bool treasure = false;  // the save has all treasures

  obj_johnresurrection() { depth = -600; }
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  bool is_over_ = false;             // the picture turns black
  double fade_ = 0, whitefade_ = 1;  // how black and how white the picture is
  double floor_ = 0;                 // the height at which the chef stands
  int frames_left_ = 0;              // of the state
  int treasure_dir_ = -1;            // the next treasure is thrown up (-1) or down (1)
  int treasure_index_ = 0;           // number of the next treasure
  bool ends_turn_ = false;           // the turning pillar shows its last frame
  HeldSound snd_{"event:/sfx/ending/johnending"};

  void play();
  void go_on(State next, int frames = 0);
  void walk_up();
  void think();
  void frown();
  void go_away();
  void hurl_treasures();
  void throw_all();
  obj_johnresurrection_treasure& throw_treasure();
  void hop();
  void wait_for_treasures();
  void revive();
  void wake_keeper();
  void let_keeper_get_up();
  void wind_up();
  void strike();
  void let_keeper_fly();
  void let_keeper_fall();
  void let_keeper_glint();
  void be_quiet();
  void cheer();
  void leave();
};

void start_Johnresurrectionroom();  // the start script of its room
