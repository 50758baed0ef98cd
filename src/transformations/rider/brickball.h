#pragma once
// The rider's rat, while nobody rides it: a ball that he has kicked or thrown, or on its way back. There is one rat, so
// there is one of these at most, and none while `vedir` says that the rider sits on it.

#include "enemies/framework/baddie.h"
#include "sound/held.h"

struct Collectible;
struct obj_brickcomeback;

// The rat in flight, which knocks over the enemies that it touches. `destroy` turns it into an obj_brickcomeback,
// `remove` does not.
struct FlungRat : Thing {
  KIND(FlungRat, Thing)
  enum Alarms { tires, starts };  // the flight ends; the rider lets the rat go
  bool kicked() const { return !alarms[starts].running(); }  // false while the rider still holds it
  void create() override;
  void alarm(int which) override;
  void draw() override;

 protected:
  void arm();                  // from now on the rat strikes things as a bullet does
  obj_brickcomeback& crash();  // makes the rat that flies back, and returns it

 private:
  bool armed = false;  // has made its bullet. There is no second one, even if a wall ends the first
};

// The kicked rat. It rolls the way it faces.
struct obj_brickball : FlungRat {
  KIND(obj_brickball, FlungRat)
  static void add_touches(Kind& kind);
  TOUCHED_BY(obj_baddiecollisionbox)
  void create() override;
  void step() override;
  void touch(Collectible& find);
  void touch(obj_baddiecollisionbox& box);
  void end_step() override;
  void destroyed() override;

 private:
  double xoffset = 32;                      // pixels in front of the rider who holds it
  int blur_effect = 0, dashcloudtimer = 0;  // frames until the next image and the next cloud
  HeldSound snd{"event:/sfx/ratmount/ball"};
  void break_blocks(double ahead);
  bool meets_wall_at(double ahead) const;
};

// The lines around the ball that show its speed.
struct obj_brickballspeedline : Instance {
  KIND(obj_brickballspeedline, Instance)
  Ref<obj_brickball> ball;
  void create() override;
  void end_step() override;
};

// The rat on its way back. It waits or is thrown clear, and then flies to the rider through everything.
struct obj_brickcomeback : Thing {
  KIND(obj_brickcomeback, Thing)
  TOUCHES(obj_player)
  enum Alarms { sets_out };  // the fall or the wait is over
  enum Phase {
    falls,   // is thrown clear
    waits,   // sits where the rider left it
    returns  // flies to the rider
  } phase = falls;
  Ref<obj_baddie> baddieID;  // the enemy that holds the rat. Once it lets go, the rat goes on with its phase
  bool trapped() const { return baddieID.exists(); }

  void create() override;
  void alarm(int) override;
  void step() override;
  void touch(obj_player& player);
  void draw() override;
  void sit_down();  // waits where it is, until it sets out

 private:
  double cbspeed = 0;  // pixels a frame, on the flight back
  void fly_to(const obj_player& rider);
};
