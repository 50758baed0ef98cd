#pragma once
// What the prankster brings into his ring, and what stands there.

#include "bosses/floor/pickleyard.h"
#include "frame/thing.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "sound/held.h"

// ---- His props ---------------------------------------------------------------------------------

// The trolley, kicked at the player. It takes him along to the wall.
struct obj_skateboardnoise : Thing {
  KIND(obj_skateboardnoise, Thing)
  TOUCHES(obj_player)
  obj_skateboardnoise();
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;

 private:
  Ref<obj_player> playerid_;
  HeldSound snd_{"event:/sfx/noise/skatealone"};
};

// It hops after the player, once it has landed, and goes off when it meets him or its fuse is out.
struct obj_noisebombboss : Thing {
  KIND(obj_noisebombboss, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  obj_noisebombboss();
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry);
  void destroyed() override;

 private:
  enum { falls, lies, hops } state_ = falls;
  int cooldown_ = 120;
};

// Fire that runs along the floor, as that of a rocket
struct obj_noisecrushertrail : obj_vigilantebazookatrail {
  KIND(obj_noisecrushertrail, obj_vigilantebazookatrail)
};

struct obj_noisehotairempty : Instance {
  KIND(obj_noisehotairempty, Instance)
  obj_noisehotairempty();
  void step() override;
};

// ---- The ring ----------------------------------------------------------------------------------

// Swells until it bursts, and brings down the tent.
struct obj_noiseballooncrash : Instance {
  KIND(obj_noiseballooncrash, Instance)
  obj_noiseballooncrash();
  void create() override;
  void step() override;
  void animation_end() override;
  void clean_up() override { sound_event_instance_stop(snd_.event, false); }

 private:
  HeldSound snd_{"event:/sfx/noise/giantballoon1"};
};

// Holds a microphone, and never quite finds the place in front of him.
struct obj_micnoise : Instance {
  KIND(obj_micnoise, Instance)
  FIELDS(offset, spd)
  double offset = 100, spd = 0.25;
  obj_micnoise();
  void step() override;

 private:
  double hsp_ = 0;
};

// His minions, one at a time and from either side by turns
struct obj_noiseyspawner2 : Instance {
  KIND(obj_noiseyspawner2, Instance)
  obj_noiseyspawner2() { visible = false; }
  void step() override;

 private:
  static constexpr int spawnmax = 450;
  int spawnbuffer_ = spawnmax;
};
struct obj_noiseyspawner : Instance {  // a room may have this one, which sends nobody
  KIND(obj_noiseyspawner, Instance)
};

// ---- The last scene ----------------------------------------------------------------------------

struct obj_noisebosscrate : Instance {
  KIND(obj_noisebosscrate, Instance)
  obj_noisebosscrate();
  void step() override;

 private:
  double vsp_ = 0;
};

// The owner of the cafe comes for his waiter.
struct obj_radovevafinale : Instance {
  KIND(obj_radovevafinale, Instance)
  obj_radovevafinale();
  void create() override;
  void step() override;
  void room_end() override { remove(*this); }

 private:
  HeldSound music_{"event:/music/boss/radoveva"};
};
