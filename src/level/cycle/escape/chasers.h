#pragma once
// What chases the player through an escape: the alarm clock once time is up, and the chasers of the long laps, which
// begin with the third.

#include <vector>

#include "level/cycle/run/run.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

struct obj_objecticontracker;

// All chasers stand still while `chasers_wait_for` the player, see escape.h.
struct Chaser : Instance, PartOfRun {
  KIND(Chaser, Instance)
};

// The alarm clock. It flies at the player through everything. A runner outpaces it for long; a player who stands still
// is caught.
struct obj_zerodizaz : Chaser {
  KIND(obj_zerodizaz, Chaser)
  TOUCHES(obj_parryhitbox, obj_player1)
  double speed = 0;        // pixels a frame towards the player; below 0 after a parry that only knocks it back
  bool parryable = false;  // it has fully appeared, and now moves

  void create() override;
  void room_start() override;
  void step() override;
  void touch(obj_parryhitbox& hitbox);
  void touch(obj_player1& player);

 private:
  void be_driven_off(int frames);
};

// The chaser of the last two laps: fast, slow to turn, and its touch only hurts.
struct obj_skorvexe : Chaser {
  KIND(obj_skorvexe, Chaser)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  double speed = 0;       // pixels a frame
  double direction = 90;  // degrees, clockwise from the right: at first down
  obj_skorvexe();
  void room_start() override;
  void step() override;
  void be_driven_off();  // sends it above the room, after a super taunt or a swung hen
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry) { parry.parry(*this, obj_parryhitbox::faces_it); }
};

// ---- Ghosts (ghosts.cpp) -----------------------------------------------------------------------

// A ghost that carries the player back to where he came into the room. That costs time, not the run.
struct CarryingGhost : Chaser {
  KIND(CarryingGhost, Chaser)
  TOUCHES(obj_player)
  enum Alarms { rest_ends };
  enum { chasing, carrying, resting } state = chasing;
  CarryingGhost() { frame_speed = 0.35; depth = -20; }
  void step() override;
  void alarm(int) override { state = chasing; }
  void clean_up() override { drop_player(); }
  void touch(obj_player& player);

 protected:
  void rest();         // gives the player a head start
  void drop_player();  // if the ghost is carrying him
  virtual void chase(const obj_player&) {}  // called in every frame in which the ghost chases him
  virtual void seize(obj_player& player);
  virtual void after_carrying() {}

 private:
  void carry(obj_player& player);
  int carried = 0;  // frames for which it has carried the player
};

// The ghost of the third lap. It follows the player's own path, a second and a half late.
struct obj_lapghost : CarryingGhost {
  KIND(obj_lapghost, CarryingGhost)
  obj_lapghost();
  void room_start() override;
  void step() override;
  void after_carrying() override { begin_trail(); }

 private:
  std::vector<Point> trail;  // places of the player, the oldest first
  void begin_trail();
  void follow_trail();
};

// A ghost that flies at the player through walls. In the graveyard and at Halloween it waits until he comes near. That
// of the fifth lap hunts him from the start, and its touch ends the run.
struct obj_ghostfollow : CarryingGhost {
  KIND(obj_ghostfollow, CarryingGhost)
  obj_ghostfollow();
  void room_start() override;
  void step() override;
  void chase(const obj_player& player) override;
  void seize(obj_player& player) override;
  void after_carrying() override;

 private:
  bool hunts = false;                  // it has noticed the player, and does not lose him again
  Ref<obj_objecticontracker> pointer;  // the icon at the edge of the view

  bool is_of_last_lap() const { return persistent; }  // else it belongs to a room
  void show_pointer();
  void go_home();
};
