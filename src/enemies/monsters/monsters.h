#pragma once
// The four monsters sleep in the dark until the alert is raised (alert.h), and then hunt the player. Of the player's
// attacks only a bullet harms them. A monster that catches him shows him its face: jumpscare.h.

#include "frame/marks.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "sound/held.h"
#include "states.h"

// `destroy` is a kill, which counts in the combo. `remove` is none.
struct obj_monster : Hunter {
  KIND(obj_monster, Hunter)
  FIELDS(escape)
  TOUCHES(obj_player, obj_shotgunbullet)
  enum { robot, blob, puppet, hillbilly };  // the tracker's map has a row for each, the jump scare a face
  int monsterid = robot;
  int state = states::monsteridle;  // then `monsteralert`, as it wakes up, and `monsterchase`
  bool escape = false;              // appears in pizza time only
  double movespeed = 8;             // pixels a frame

  obj_monster() { frame_speed = 0.35; }
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_shotgunbullet& bullet);
  void end_step() override;
  void destroyed() override;
  virtual void go_home();  // back to where it began, and to sleep

 protected:
  Sprite spr_introidle, spr_intro, chasespr, spr_dead;
  virtual void chase(const obj_player& /*target*/) {}  // one frame of the hunt
  virtual bool catches() const { return state != states::monsteridle; }

 private:
  void wake_up();
};

// A robot in the shape of a mushroom. It walks at the player, and breaks blocks and spikes in its way. The sausage does
// the same in its own way. The blob breaks nothing.
struct obj_robotmonster : obj_monster {
  KIND(obj_robotmonster, obj_monster)
  obj_robotmonster();
  void step() override;

 protected:
  Sprite idlespr;
  struct Footfall {
    const char* sound = nullptr;
    int left = 0, right = 0;  // frames of `chasespr` on which a foot comes down
  } footfall;
  void chase(const obj_player& target) override;
  void walk_at(const obj_player& target, bool has_footing);
  bool wall_ahead(double by) const;  // a wall that no slope leads over
  void break_through();
  virtual int dust_below() const { return feet_below; }  // pixels below its origin where its steps raise dust

 private:
  bool stride_had_ended = false;  // in the last frame
  bool foot_was_down = false;     // in the last frame
  void raise_dust();
  void sound_footfall();
};

// The blob. At a wall it leaps to the ceiling and goes on there, until the player is below. `grav` pulls it to one of
// the two.
struct obj_blobmonster : obj_robotmonster {
  KIND(obj_blobmonster, obj_robotmonster)
  double ys = 1;  // 1: upright; -1: upside down. It turns over when a leap ends
  obj_blobmonster();
  void step() override;
  void draw() override;
  void go_home() override;

 private:
  HeldSound snd{"event:/sfx/monsters/cheeseloop"};
  void chase(const obj_player& target) override;
  int dust_below() const override { return hangs() ? -24 : feet_below; }  // at the ceiling: above it
  bool hangs() const { return ys < 0; }
  bool hangs_over(const obj_player& target) const;  // in view, and near enough to drop on the player
  bool clings() const;  // to the floor or the ceiling
  void leap_across();
};

// The sausage. It gathers speed slowly, and loses it all when it turns.
struct obj_hillbillymonster : obj_robotmonster {
  KIND(obj_hillbillymonster, obj_robotmonster)
  obj_hillbillymonster();
  void step() override;
  void alarm(int) override;

 private:
  enum Alarms { bleeds };
  void chase(const obj_player& target) override;
};

// The puppet. It flies straight at the player, through everything.
struct obj_puppetmonster : obj_monster {
  KIND(obj_puppetmonster, obj_monster)
  obj_puppetmonster();
  void draw() override;
  void go_home() override;

 private:
  HeldSound snd{"event:/sfx/monsters/puppetfly"};
  void chase(const obj_player& target) override;
  bool catches() const override { return state == states::monsterchase; }
};

// The pieces, the bang and the body of a monster, or a pineapple, that was killed.
void monster_remains(const Instance& killed, Sprite body);
