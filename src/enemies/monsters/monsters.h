#pragma once
// The four monsters sleep in the dark until the alert is raised (alert.h), and then hunt the player. Of the player's
// attacks only a bullet harms them. A monster that catches him shows him its face: jumpscare.h.

#include "engine/room.h"
#include "frame/marks.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "sound/events.h"
#include "states.h"

// `destroy` is a kill, which counts in the combo. `remove` is none.
struct obj_monster : Hunter {
  KIND(obj_monster, Hunter)
  FIELDS(escape)
  TOUCHES(obj_player, obj_shotgunbullet)
  enum { robot, blob, puppet, hillbilly };  // the tracker's map has a row for each, the jump scare a face
  int monsterid = robot;
  int state = states::monsteridle;
  bool escape = false;  // appears in pizza time only
  double movespeed = 8;
  int ys = 1;  // 1: upright; -1: upside down, as it hangs on a ceiling
  bool hangs() const { return ys < 0; }
  Sprite spr_introidle, spr_intro, chasespr, spr_dead;

  obj_monster() { frame_speed = 0.35; }
  void room_start() override;
  void touch(obj_player& player);
  void touch(obj_shotgunbullet& bullet);
  void end_step() override;
  void destroyed() override;
  void clean_up() override { destroy_sounds({snd}); }
  void draw() override;

  void go_home();  // back to where it began, and to sleep

 protected:
  SoundEvent snd;  // its looping sound, if it has one
  void sound_loop(bool heard);
  void rest_or_wake_up();  // rests, or wakes up and then begins the chase
  virtual bool catches() const { return state != states::monsteridle; }
};

// A robot in the shape of a mushroom. It walks at the player, and breaks blocks and spikes in its way. The blob and the
// sausage do the same in their own way.
struct obj_robotmonster : obj_monster {
  KIND(obj_robotmonster, obj_monster)
  Sprite idlespr;
  obj_robotmonster();
  void step() override;

 protected:
  struct Footfall {
    const char* sound = nullptr;
    int left = 0, right = 0;  // frames of `chasespr` on which a foot comes down
  } footfall;
  virtual void chase(const obj_player& target);
  void walk_at(const obj_player& target, bool standing);
  bool wall_ahead(double by) const;  // a wall that no slope leads over
  void break_through();

 private:
  bool raised_dust_ = false;    // in the last frame
  bool foot_was_down_ = false;  // in the last frame
  void raise_dust();
  void sound_footfall();
};

// At a wall it jumps to the ceiling and goes on there, until the player is below.
struct obj_blobmonster : obj_robotmonster {
  KIND(obj_blobmonster, obj_robotmonster)
  obj_blobmonster();
  void create() override;
  void step() override;

 private:
  void chase(const obj_player& target) override;
  bool clings() const;
  void leap_across();
};

// The sausage. It gathers speed slowly, and loses it all when it turns.
struct obj_hillbillymonster : obj_robotmonster {
  KIND(obj_hillbillymonster, obj_robotmonster)
  obj_hillbillymonster();
  void step() override;
  void alarm(int) override;

 private:
  void chase(const obj_player& target) override;
};

// Flies straight at the player, through everything.
struct obj_puppetmonster : obj_monster {
  KIND(obj_puppetmonster, obj_monster)
  obj_puppetmonster();
  void create() override;
  void step() override;
  void draw() override;

 private:
  bool catches() const override { return state == states::monsterchase; }
};

// The pieces, the bang and the body of a monster, or a pineapple, that was killed.
void monster_remains(const Instance& killed, Sprite body);
