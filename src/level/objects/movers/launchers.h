#pragma once
// What throws the player into a run, a tumble or the air. scale_x tells which way.

#include "frame/solids.h"
#include "player/core/player.h"

// Those that fall also ride conveyors.
struct Launcher : Thing {
  KIND(Launcher, Thing)
  bool use_collision = false;
  void step() override;
};

// Up out of the room; upside down, into a fall.
struct obj_superspring : Launcher {
  KIND(obj_superspring, Launcher)
  TOUCHES(obj_player)
  obj_superspring();
  void create() override;
  void touch(obj_player& player);
  void animation_end() override;
  void draw() override;

 private:
  const struct SpringSkin* skin = nullptr;
};

// Turns round who runs into it.
struct obj_sidesuperspring : Instance {
  KIND(obj_sidesuperspring, Instance)
  TOUCHES(obj_player)
  obj_sidesuperspring();
  void bounce();
  void touch(obj_player& player);
  void animation_end() override;
};

// Into mach 3 at once. With another look it is one for the player in his box.
struct obj_dashpad : Launcher {
  KIND(obj_dashpad, Launcher)
  TOUCHES(obj_player)
  int buffer = 0;  // frames until it works again
  obj_dashpad();
  void step() override;
  void touch(obj_player& player);

 private:
  void dash(obj_player& player);
  void dash_boxed(obj_player& player);
  void dash_mounted(obj_player& player);
  bool rests_ = false;  // as long as somebody lies on it whom a wall has thrown back
};

// A robot that kicks the player into a tumble.
struct obj_pinballlauncher : Launcher {
  KIND(obj_pinballlauncher, Launcher)
  TOUCHES(obj_player)
  obj_pinballlauncher();
  void touch(obj_player& player);
  void animation_end() override;
};
bool kick_into_tumble(const Instance& kicker, obj_player& player);  // false: it leaves him alone

// Whoever runs up it flies off its end.
struct obj_ramp : Instance {
  KIND(obj_ramp, Instance)
  bool used = false;
  obj_ramp();
  void create() override;
  void room_start() override;
  void step() override;
  void destroyed() override;
  void clean_up() override;

 private:
  Ref<Instance> slope_;
  void launch(obj_player& player);
};

// ---- What the player bounces on (bouncers.cpp) --------------------------------------------------

// Pops, and is back after 100 frames.
struct obj_balloon : Instance {
  KIND(obj_balloon, Instance)
  TOUCHES(obj_player)
  obj_balloon();
  void pop();
  void touch(obj_player& player);
  void alarm(int which) override;
};
struct obj_mushroom : Instance {
  KIND(obj_mushroom, Instance)
  TOUCHES(obj_player)
  obj_mushroom();
  void touch(obj_player& player);
  void animation_end() override;
};
struct obj_bounceplank : Instance {
  KIND(obj_bounceplank, Instance)
  obj_bounceplank();
  void step() override;
};
struct obj_tomatoblock : obj_solid {
  KIND(obj_tomatoblock, obj_solid)
  obj_tomatoblock();
  void step() override;
  void animation_end() override { frame = frame_speed = 0; }
};
// For a ride of 300 frames
struct obj_skateboard : Instance {
  KIND(obj_skateboard, Instance)
  TOUCHES(obj_player)
  obj_skateboard();
  void touch(obj_player& player);
};
