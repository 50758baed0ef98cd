#pragma once
// A race against a horse, once a run. Doors stay shut while it is on (`global.horse`).

#include "level/cycle/run/random_runs.h"
#include "level/objects/toys/barrier.h"
#include "player/core/player.h"

struct obj_horseyright;
struct obj_objecticontracker;

// The starting line. A player who touches it starts the race.
struct obj_racestart : Instance, SideGame {
  KIND(obj_racestart, Instance)
  FIELDS(hsp, vsp, spd)
  TOUCHED_BY(obj_player)
  double hsp = 1, vsp = 0;  // direction in which the horse sets off
  double spd = 1;           // the horse's speed, pixels a frame

  obj_racestart();
  std::string complaint() const override;
  void room_start() override;
  void touch(obj_player&);
  void animation_end() override;
  void room_end() override;

 private:
  bool start = false;  // the race has been started in this visit
};

// The finish. Whether the player or the horse comes first decides the race.
struct obj_raceend : Instance {
  KIND(obj_raceend, Instance)
  TOUCHED_BY(obj_player)
  bool start = false;         // a race is on
  bool horseyfinish = false;  // the horse has arrived first

  obj_raceend();
  void touch(obj_player& player);
};

// The horse. It goes through everything, from one direction piece to the next.
struct obj_horsey : Instance, SideGame {
  KIND(obj_horsey, Instance)
  enum State { waits, runs, has_won, has_lost } state = waits;
  double spd = 0;  // pixels a frame, in whatever direction

  obj_horsey();
  void room_start() override;
  void step() override;
  void start_race(Point direction, double speed);
  void end_race(State outcome);  // has_won or has_lost: the run remembers it

 private:
  double hsp = 0, vsp = 0;  // pixels a frame
  int blur_effect = 0;      // frames, of which every sixth one leaves a blurred copy
  Ref<obj_objecticontracker> icon;
  void follow_track();
  void take_turn(obj_horseyright& piece);
  void win(obj_raceend& finish);
};

// A direction piece, and the parent of those for the other directions. It turns the horse once, to (hsp, vsp).
struct obj_horseyright : Instance {
  KIND(obj_horseyright, Instance)
  FIELDS(hsp, vsp)
  double hsp = 1, vsp = 0;
  bool used = false;
  obj_horseyright();
};
struct obj_horseyleft : obj_horseyright {
  KIND(obj_horseyleft, obj_horseyright)
  obj_horseyleft() { hsp = -1; }
};
struct obj_horseyup : obj_horseyright {
  KIND(obj_horseyup, obj_horseyright)
  obj_horseyup() { hsp = 0; vsp = -1; }
};
struct obj_horseydown : obj_horseyright {
  KIND(obj_horseydown, obj_horseyright)
  obj_horseydown() { hsp = 0; vsp = 1; }
};

// Opens when the player wins the race.
struct obj_horseyblock : Barrier, SideGame, CanStayShut {
  KIND(obj_horseyblock, Barrier)
  obj_horseyblock();
  void give_way() override;
};
