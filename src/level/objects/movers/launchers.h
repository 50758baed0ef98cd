#pragma once
// What throws the player into a run, a tumble or the air. scale_x tells which way.

#include "frame/solids.h"
#include "player/core/player.h"

struct Launcher : Thing {
  KIND(Launcher, Thing)
  bool use_collision = false;  // it falls
  void step() override;

 protected:
  virtual bool rides_belts() const { return true; }  // once it has fallen onto one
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

 protected:
  bool rides_belts() const override { return false; }

 private:
  const struct SpringSkin* skin = nullptr;
  void throw_down(obj_player& player) const;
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

// A dash pad, which throws the player into mach 3. With another `sprite` it is made for a player in his box.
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
  bool rests_ = false;  // a wall has thrown a rider back onto it: it is off until he has left it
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
  bool used = false;  // somebody has flown off it
  obj_ramp();
  void create() override;
  void room_start() override;
  void step() override;
  void destroyed() override;
  void clean_up() override;

 private:
  Ref<Instance> slope_;  // the ground on which the player runs up
  void launch(obj_player& player);
};
