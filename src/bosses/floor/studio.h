#pragma once
// The painter's statues and helpers.

#include "bosses/fight/hazard.h"
#include "sound/held.h"

struct obj_dizirozad;
struct obj_grabmarker;

// Lets pieces fly off a thing of marble, from up to `spread` pixels around it.
void chip_off(const Instance& marble, int pieces, double spread);

// ---- Statues of the painter (statues.cpp) ------------------------------------------------------

// Drops a statue when the painter has taken `number` hits.
struct obj_pepper_marblespot : Instance {
  KIND(obj_pepper_marblespot, Instance)
  FIELDS(number)
  int number = 8;
  bool created = false;  // has dropped its statue in this phase
  obj_pepper_marblespot() { visible = false; }
  void step() override;
};

// A statue. The player breaks it piece by piece when he dashes into it.
struct obj_pepper_marbleblock : Thing {
  KIND(obj_pepper_marbleblock, Thing)
  TOUCHES(obj_player)
  static constexpr double maxhp = 3;
  double hp = maxhp;          // pieces left. A cracked one counts as half
  int number = 0;             // `number` of the spot that dropped it
  bool contemplated = false;  // the painter stares at it

  obj_pepper_marbleblock();
  void create() override;
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;
  void clean_up() override;

 private:
  bool landed = false;
  double hitX = 0, hitY = 0;   // where it trembles after a hit
  int hitLag = 0;              // frames for which it trembles
  Ref<obj_grabmarker> grabID;  // the sign that the player can dash into it
  void land();
  void begin_to_tremble();
  void tremble();
  void watch_painter();
};

// ---- Helpers (studio.cpp) ----------------------------------------------------------------------
// The names in the code are older than the figures: a "bowlingball" is a bust, the giant one is a knight, and an
// "artdude" is an apprentice.

// A helper of the painter. It waits in sight first, and hurts only when it attacks.
struct StudioHand : ArenaHazard {
  KIND(StudioHand, ArenaHazard)
  bool fall = false;  // attacks now: falls, slides or walks through the room
  StudioHand();
  void step() override;
  void touch(obj_player& player) override;

 protected:
  int fallbuffer = 0;       // frames until it attacks
  virtual void appear();    // every frame while it waits: comes in from the side until it can be seen
  virtual void attack() {}  // every frame after that
};

// A knight of plaster, who slides through the whole room.
struct obj_dizirozadGIANTbowlingball : StudioHand {
  KIND(obj_dizirozadGIANTbowlingball, StudioHand)
  obj_dizirozadGIANTbowlingball();
  void create() override;
  void clean_up() override { sound_event_instance_stop(snd.event, false); }  // fades out

 private:
  void attack() override;
  HeldSound snd{"event:/sfx/dizirozad/knightslide"};
};

// A bust that appears above the player, and falls.
struct obj_dizirozadbowlingball : StudioHand {
  KIND(obj_dizirozadbowlingball, StudioHand)
  obj_dizirozadbowlingball();
  void create() override;
  void destroyed() override;

 private:
  void appear() override;
  void attack() override;
};

// Sends busts, one after the other.
struct obj_dizirozadbowlingballspawner : Instance {
  KIND(obj_dizirozadbowlingballspawner, Instance)
  enum Alarms { next_bust };
  int balls = 1;  // busts that are still to come
  obj_dizirozadbowlingballspawner() { visible = false; }
  void create() override { alarms[next_bust] = 40; }
  void alarm(int which) override;
};

// An apprentice who crosses the studio behind a wet canvas, and hurts a player who runs into it.
struct obj_dizirozadartdude : StudioHand {
  KIND(obj_dizirozadartdude, StudioHand)
  TOUCHES(obj_dizirozad, obj_dizirozadGIANTbowlingball)
  obj_dizirozadartdude();
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) override;
  void touch(obj_dizirozad& boss);
  void touch(obj_dizirozadGIANTbowlingball& knight);
  void destroyed() override;

 private:
  enum Alarms { next_cloud = next_copy + 1 };
  void attack() override;
  HeldSound snd{"event:/sfx/dizirozad/artdude"};
};
