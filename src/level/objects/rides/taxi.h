#pragma once
// The taxi: it waits, drives off, is shown on its way, and drives into the next room.

#include "frame/marks.h"
#include "level/cycle/finds/pickup.h"
#include "level/objects/rides/ride.h"

// The sign at which the taxi sets the player down.
struct obj_stopsign : Instance {
  KIND(obj_stopsign, Instance)
  obj_stopsign();
};

// The taxi's stop while pizzas are delivered. It restores the player's health.
struct obj_checkpoint : Pickup {
  KIND(obj_checkpoint, Pickup)
  obj_checkpoint();
  void touched_by(obj_player& player) override;
};

// The taxi that waits for the player, and drives off with him.
struct obj_taxi : Ride, BarsPause {
  KIND(obj_taxi, Ride)
  FIELDS(escape, police)
  TOUCHES(obj_player)
  bool escape = false;  // true: there in pizza time only; false: only outside it
  bool police = false;  // a police car, disguised until the player has boarded it
  bool move = false;    // the player has boarded it

  obj_taxi();
  const Kind& stop() const override { return obj_stopsign::kind; }
  void create() override { scr_create_uparrowhitbox(*this); }
  void room_start() override;
  void touch(obj_player& player);
  void step() override;
  bool bars_pause() const override { return move; }

 private:
  int police_buffer = 0;  // frames until the police car drives off
  void throw_off_disguise();
  void show_ride();
};

// A sign that points at a waiting taxi. Once the taxi has left, the sign is gone for the run.
struct obj_getingetin : Instance {
  KIND(obj_getingetin, Instance)
  obj_getingetin();
  void room_start() override;
  void step() override;
};

// The police taxi's disguise, which falls off it.
struct obj_taxicardboard : Instance {
  KIND(obj_taxicardboard, Instance)
  obj_taxicardboard();
  void step() override;
};

// The film of the taxi's ride.
struct obj_taxitransition : RidePicture {
  KIND(obj_taxitransition, RidePicture)
  Sprite bgsprite;  // the country outside
  enum Alarms { reaches_next_room };
  void create() override;
  void alarm(int) override { change_room(); }
  void step() override;
  void clean_up() override;
  void draw_screen() override;

 private:
  double bgindex = 0;  // the picture of `bgsprite` that shows
  struct Jolt {
    double reach;  // pixels by which the picture jumps up and down at most
    double loss;   // pixels that `reach` loses in a frame
  };
  static constexpr Jolt bump{5, 3.0 / 60}, pothole{15, 5.0 / 60};
  Jolt jolt = bump;
  int bumps = 0;    // since the last pothole
  int lowered = 0;  // pixels by which the picture is lower in this frame
  void rattle();
};

// The taxi in the next room. It drives in, sets the player down, and drives on. After a stop sign it also leaps up, and
// falls out of the room.
struct obj_taxidud : Thing, BarsPause {
  KIND(obj_taxidud, Thing)
  Ref<obj_player> playerid;
  AnyRef stop;  // a stop sign, or the checkpoint of a delivery

  obj_taxidud();
  void step() override;
  bool bars_pause() const override { return phase == brings_player; }

 private:
  enum { brings_player, drives_on, leaps } phase = brings_player;
  int jumpbuffer = 15;  // frames that it still drives before it leaps
  void bring_player();
  void drop_off();
  void leap();
};
// Moves the hidden player to the stop, and lets a taxi drive in that sets him down there.
void send_taxi(obj_player& player, const Instance& stop);
