// A notice that the game is unfinished, before the old level select. Its text stands in the room.

#include "engine/draw.h"
#include "frame/utilities.h"
#include "level/objects/passages/fade.h"

// Lets the notice appear out of the dark, and fade again after four seconds.
struct obj_tamberlydisclaimer : Instance {
  KIND(obj_tamberlydisclaimer, Instance)
  double fade = 1;  // darkness, 0 to 1

  void create() override { depth = -100; }
  void step() override {
    constexpr double change = 0.015;  // of the darkness, a frame
    fade = Approach(fade, stage == darkens ? 1 : 0, change);
    if (stage == brightens && fade == 0) {
      stage = waits;
      alarms[is_read] = 240;
    }
    if (stage == darkens && fade == 1) fade_to(room_named("rm_levelselect"), "A");
  }
  void alarm(int) override { stage = darkens; }
  void draw() override {}
  void draw_screen() override { draw::cover_screen(black, fade); }

 private:
  enum Alarms { is_read };
  enum { brightens, waits, darkens } stage = brightens;
};
DEFINE_KIND(obj_tamberlydisclaimer)
