#pragma once
// The rat away from his rider. He is always one of these, or under him (`vedir`), and never two at once.

#include "enemies/framework/baddie.h"
#include "sound/held.h"

struct Collectible;

// He knocks over whom he touches. Destroyed, he leaves an obj_brickcomeback; removed, nothing.
struct FlungRat : Thing {
  KIND(FlungRat, Thing)
  enum Alarms { tires = 0, launch = 1 };
  bool kicked = false;  // else his rider still holds him
  void create() override;
  void alarm(int which) override;
  void draw() override;

 protected:
  void arm();  // with a bullet that nobody sees
  struct obj_brickcomeback& crash();

 private:
  bool hitbox_ = false;
};

// Kicked and rolling, to his `scale_x`.
struct obj_brickball : FlungRat {
  KIND(obj_brickball, FlungRat)
  static void add_touches(Kind& kind);
  TOUCHED_BY(obj_baddiecollisionbox)
  double xoffset = 32;
  void create() override;
  void step() override;
  void touch(Collectible& find);
  void touch(obj_baddiecollisionbox& box);
  void end_step() override;
  void destroyed() override;

 private:
  int blur_effect_ = 0, dashcloudtimer_ = 0;
  HeldSound snd_{"event:/sfx/ratmount/ball"};
  void meet_what_is_ahead();
};

struct obj_brickballspeedline : Instance {
  KIND(obj_brickballspeedline, Instance)
  Ref<obj_brickball> ball;
  void create() override;
  void end_step() override;
};

// Thrown down. Nothing leads to that any more.
struct obj_ratmountgroundpound : FlungRat {
  KIND(obj_ratmountgroundpound, FlungRat)
  TOUCHED_BY(obj_baddiecollisionbox)
  void create() override;
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void destroyed() override;
};

// He waits or is thrown clear, and then flies back through everything.
struct obj_brickcomeback : Thing {
  KIND(obj_brickcomeback, Thing)
  TOUCHES(obj_player)
  bool wait = false, comeback = false;
  double cbspeed = 0;
  bool trapped = false;  // until `baddieID` is gone, who moves him meanwhile
  Ref<obj_baddie> baddieID;

  void create() override;
  void alarm(int) override { comeback = true, wait = false; }
  void step() override;
  void touch(obj_player& player);
  void draw() override;
};
