#pragma once
// The police of pizza time. A player whom they catch has to begin the room anew.

#include <string>

#include "player/core/trail.h"

// The police car. It drives exactly where the player went, three quarters of a second after him.
struct obj_policecar : Instance {
  KIND(obj_policecar, Instance)
  TOUCHES(obj_player)
  static constexpr int LAG_STEPS = 45;  // frames that it lags behind the player: it reaches him once he stops
  Ref<obj_player> targetplayer;  // the player whom it follows
  Room targetRoom;               // where a player whom it catches begins anew
  std::string targetDoor;

  obj_policecar();
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;

 private:
  enum { chases, has_caught } state = chases;
  Trail followqueue{LAG_STEPS};  // the player's way
  bool can_catch(const obj_player& player) const;
  void chase();
  void drive_away();
};

// The police booth. It sends the car once the player has passed the booth in pizza time.
struct obj_policebooth : Instance {
  KIND(obj_policebooth, Instance)
  FIELDS(targetRoom, targetDoor)
  Room targetRoom = current_room();
  std::string targetDoor = "A";
  bool released = false;    // it has opened, since the player has passed it
  Ref<obj_policecar> inst;  // its car, while there is one

  obj_policebooth();
  void step() override;
  void animation_end() override { frame = frame_speed = 0; }

 private:
  void send_car_after(const obj_player& player);
};
