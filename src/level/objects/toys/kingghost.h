#pragma once
// The king ghost and the traps that it haunts. In each frame, a trap near the player calls the ghost (`step`). Then the
// ghost makes the trap in which it sits threaten the player (`threaten`). At last the traps move (`end_step`).

#include "frame/marks.h"
#include "player/core/player.h"
#include "sound/held.h"

// A trap that the ghost can haunt.
struct obj_trap : Thing {
  KIND(obj_trap, Thing)
  TOUCHES(obj_player)
  double ghost_distance_threshold = 400;   // pixels: the trap calls the ghost if the player is nearer to the trap
  double player_distance_threshold = 700;  // pixels: the ghost leaves it if the player is further from the ghost
  double xoffset = 0, yoffset = 0;         // where the ghost sits, from the trap's place
  Sprite spr_idle;

  obj_trap() {
    frame_speed = 0.35;
    depth = 5;
  }
  void step() override;
  virtual void touch(obj_player&) {}
  virtual void threaten(const obj_player&) {}  // runs in every frame in which the ghost sits in it
  virtual bool ignores_distance() const { return false; }      // the ghost stays, however far away the player is
  virtual bool yields_to_nearer_trap() const { return true; }  // one nearer to the player may call the ghost away

 protected:
  bool haunted_at(double at_x, double at_y) const;  // the ghost touches the trap, or would if the trap stood there
};

// A television. The ghost stays in it until a player breaks it.
struct obj_tvtrap : obj_trap {
  KIND(obj_tvtrap, obj_trap)
  obj_tvtrap();
  void touch(obj_player& player) override;
  void threaten(const obj_player&) override;
  bool ignores_distance() const override { return true; }
  bool yields_to_nearer_trap() const override { return false; }
};

// A knight that strikes a player who comes near.
struct obj_knighttrap : obj_trap {
  KIND(obj_knighttrap, obj_trap)
  obj_knighttrap();
  void touch(obj_player& player) override;
  void threaten(const obj_player& player) override;
  void end_step() override;

 private:
  enum { rests, strikes } state = rests;
  int attackbuffer = 0;  // frames until its stroke ends
  int cooldown = 0;      // frames until it can strike again
  void rest(Sprite look);
};

// An anchor that falls on a player who passes below, and is hauled up again.
struct obj_anchortrap : obj_trap {
  KIND(obj_anchortrap, obj_trap)
  enum { hangs, falls, is_hauled_up } state = hangs;

  obj_anchortrap();
  void touch(obj_player& player) override;
  void threaten(const obj_player& player) override;
  void end_step() override;

 private:
  int frames = 0;  // since it was made
  void fall();
};

// A trap that kicks a player who touches it, so that he tumbles.
struct obj_pinballtrap : obj_trap {
  KIND(obj_pinballtrap, obj_trap)
  obj_pinballtrap();
  void room_start() override;
  void touch(obj_player& player) override;
  void threaten(const obj_player&) override;
  bool ignores_distance() const override { return kicks(); }
  void end_step() override;

 private:
  bool kicks() const;
};

// The king ghost. There is only one, which follows the player from room to room.
struct obj_trapghost : Instance, PartOfLevel {
  KIND(obj_trapghost, Instance)
  enum { follows, dashes_to_trap, sits_in_trap } state = follows;
  Ref<obj_trap> trapid;  // the trap that called it last

  obj_trapghost();
  void create() override;
  void room_start() override;
  void step() override;
  void call_to(obj_trap& trap);

 private:
  static constexpr double target_alpha = 0.6;
  bool fades_in = false;  // the player has come near it in this room
  int blur_effect = 0;    // frames, of which every second one leaves a blurred copy
  HeldSound snd_loop{"event:/sfx/kingghost/loop"}, snd_move{"event:/sfx/kingghost/move"};
  void leave_trap();
  void follow(const obj_player& player);
  void dash();
  void leave_copy();
};
