#pragma once
// What throws the player into a run, a tumble or the air. scale_x tells which way.

#include "player/core/player.h"

struct Launcher : Thing {
  KIND(Launcher, Thing)
  bool use_collision = false;  // true: it falls, and lands on solids; false: it stays where it is, also in the air
  void step() override;
  // Called by the obj_conveyorspawner that drops it onto a belt. A dash pad then faces to the right with a `dir` of 1,
  // and to the left with -1.
  virtual void be_dropped(int /*dir*/) { use_collision = true; }

 protected:
  virtual bool rides_belts() const { return true; }  // a conveyor belt carries it, if it can fall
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
  const struct SpringSkin* skin = nullptr;  // its pictures
  void throw_down(obj_player& player) const;
};

// Turns round a player who runs into it.
struct obj_sidesuperspring : Instance {
  KIND(obj_sidesuperspring, Instance)
  TOUCHES(obj_player)
  obj_sidesuperspring();
  void bounce();  // shows that it has turned somebody round
  void touch(obj_player& player);
  void animation_end() override;
};

// A dash pad, which throws the player into mach 3. With another `sprite` it is made for a player in his box.
struct obj_dashpad : Launcher {
  KIND(obj_dashpad, Launcher)
  TOUCHES(obj_player)
  obj_dashpad();
  void be_dropped(int dir) override { scale_x = dir; }
  void step() override;
  void touch(obj_player& player);

 private:
  int buffer = 0;       // frames until it works again
  bool is_off = false;  // a wall has thrown a rider back onto it: it is off until he has left it
  bool is_ready_for(const obj_player& player) const;
};

// A robot that kicks the player into a tumble.
struct obj_pinballlauncher : Launcher {
  KIND(obj_pinballlauncher, Launcher)
  TOUCHES(obj_player)
  obj_pinballlauncher();
  void touch(obj_player& player);
  void animation_end() override;
};
// The robot's kick, for other things that kick
bool can_be_kicked(const obj_player& player, const Instance& kicker);
void kick_into_tumble(obj_player& player, const Instance& kicker);
