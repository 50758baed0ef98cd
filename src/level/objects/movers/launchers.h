#pragma once
// What throws the player into a run, a tumble or the air. scale_x tells which way.

#include "frame/solids.h"
#include "player/core/player.h"

// With `use_collision` a launcher falls, and rides conveyors.
struct Launcher : Thing {
  KIND(Launcher, Thing)
  bool use_collision = false;
  void step() override;
};

// Throws the player up in a super jump. One that is upside down throws him down.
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

// Turns round a player who runs into it.
struct obj_sidesuperspring : Instance {
  KIND(obj_sidesuperspring, Instance)
  TOUCHES(obj_player)
  obj_sidesuperspring();
  void bounce();
  void touch(obj_player& player);
  void animation_end() override;
};

// Throws the player into mach 3. With another `sprite` it is made for a player in his box.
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
  bool rests_ = false;  // off until a rider whom a wall threw back onto it has left it
};

// A robot that kicks the player into a tumble.
struct obj_pinballlauncher : Launcher {
  KIND(obj_pinballlauncher, Launcher)
  TOUCHES(obj_player)
  obj_pinballlauncher();
  void touch(obj_player& player);
  void animation_end() override;
};
bool kick_into_tumble(const Instance& kicker, obj_player& player);  // false: the player cannot be kicked now

// A player who runs up a ramp flies off its end.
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
// Gives the player a ride of 300 frames.
struct obj_skateboard : Instance {
  KIND(obj_skateboard, Instance)
  TOUCHES(obj_player)
  obj_skateboard();
  void touch(obj_player& player);
};
