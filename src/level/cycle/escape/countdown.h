#pragma once
// A clock at the top of the screen. At 0:00 the escape is lost.

#include "engine/world.h"
#include "frame/marks.h"

struct Countdown : Instance, PartOfRun {
  KIND(Countdown, Instance)
  int minutes = 0, seconds = 40;
  int addseconds = 0;  // seconds still to be added; the clock does not count down meanwhile
  Countdown() { persistent = true; depth = -200; }
  void step() override;
  void draw() override {}
  void draw_screen() override;

  int seconds_left() const { return minutes * 60 + seconds + addseconds; }
  void set(int to_seconds);

 protected:
  virtual bool is_stopped() const;

 private:
  void add_bonus();
  int frames = 0;  // frames since `set` last changed the clock
  int added = 0;   // seconds of the present bonus added so far
};

// Counts down the war level and the last laps. It stands still in secret rooms, and while the player is carried out of
// a pit.
struct obj_wartimer : Countdown {
  KIND(obj_wartimer, Countdown)
  void create() override;
  void room_start() override;

 protected:
  bool is_stopped() const override;
};
