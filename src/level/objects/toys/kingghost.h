#pragma once
// The king ghost and the traps that he haunts. A trap calls him in its `step`. In his own `step`, he makes the trap in
// which he sits threaten the player. The trap moves in its `end_step`.

#include "level/cycle/run/run.h"
#include "player/core/player.h"

struct obj_trap : Thing {
  KIND(obj_trap, Thing)
  TOUCHES(obj_player)
  double ghost_distance_threshold = 400;   // pixels between places: it calls the ghost if the player is nearer
  double player_distance_threshold = 700;  // pixels between boxes: the ghost leaves it if the player is further away
  double xoffset = 0, yoffset = 0;         // where the ghost sits, from the trap's place
  Sprite spr_idle;

  obj_trap() {
    frame_speed = 0.35;
    depth = 5;
  }
  void step() override;
  virtual void touch(obj_player&) {}
  virtual void threaten(const obj_player&) {}  // runs in every frame in which the ghost sits in it
  virtual bool keeps_ghost() const { return false; }

 protected:
  bool haunted_at(double at_x, double at_y) const;  // the trap would touch the ghost if it were there
};

// A television. The ghost stays in it until a player breaks it.
struct obj_tvtrap : obj_trap {
  KIND(obj_tvtrap, obj_trap)
  obj_tvtrap();
  void touch(obj_player& player) override;
  void threaten(const obj_player&) override;
  bool keeps_ghost() const override { return true; }
};

// Strikes a player who comes near.
struct obj_knighttrap : obj_trap {
  KIND(obj_knighttrap, obj_trap)
  enum { rests, strikes } state = rests;
  int attackbuffer = 0;  // frames until its stroke ends
  int cooldown = 0;      // frames until it can strike again

  obj_knighttrap();
  void touch(obj_player& player) override;
  void threaten(const obj_player& player) override;
  void end_step() override;

 private:
  void rest(Sprite look);
};

// Falls on a player who passes below, and is hauled up again.
struct obj_anchortrap : obj_trap {
  KIND(obj_anchortrap, obj_trap)
  enum { hangs, falls, is_hauled_up } state = hangs;

  obj_anchortrap();
  void touch(obj_player& player) override;
  void threaten(const obj_player& player) override;
  void end_step() override;

 private:
  int frames_ = 0;  // since it was made
  void fall();
};

// Kicks a player who touches it, so that he tumbles.
struct obj_pinballtrap : obj_trap {
  KIND(obj_pinballtrap, obj_trap)
  obj_pinballtrap();
  void room_start() override;
  void touch(obj_player& player) override;
  void threaten(const obj_player&) override;
  bool keeps_ghost() const override { return kicks(); }
  void end_step() override;

 private:
  bool kicks() const;
};

// The king ghost. There is only one, who follows the player from room to room.
struct obj_trapghost : Instance, PartOfLevel {
  KIND(obj_trapghost, Instance)
  enum { follows, dashes_to_trap, sits_in_trap } state = follows;
  Ref<obj_trap> trapid;

  obj_trapghost();
  void create() override;
  void room_start() override;
  void step() override;
  void clean_up() override { destroy_sounds({snd_loop_, snd_move_}); }
  void call_to(obj_trap& trap);

 private:
  static constexpr double target_alpha = 0.6;
  bool fades_in_ = false;  // the player has come near it in this room
  int frames_ = 0;         // since it was made; every second one leaves a blurred copy
  SoundEvent snd_loop_, snd_move_;
  void leave_trap();
  void follow(const obj_player& player);
  void dash();
  void fade_in();
  void sound();
};
