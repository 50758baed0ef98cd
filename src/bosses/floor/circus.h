#pragma once
// The prankster's props and minions, and what happens in his ring.

#include "bosses/floor/pickleyard.h"
#include "frame/thing.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "sound/held.h"

// Layers of his room: the tent, and the meadow that is seen once the tent is gone
inline constexpr const char *tent_layer = "Backgrounds_scroll", *meadow_layer = "Backgrounds_3";

// ---- Props -------------------------------------------------------------------------------------

// The trolley that the prankster kicks at the player. It carries the player to the wall.
struct obj_skateboardnoise : Thing {
  KIND(obj_skateboardnoise, Thing)
  TOUCHES(obj_player)
  obj_skateboardnoise();
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;

 private:
  Ref<obj_player> playerid;  // the player whom it carries
  HeldSound snd{"event:/sfx/noise/skatealone"};
};

// A bomb that hops through the ring (bombs.cpp). It explodes when it touches the player, or when its fuse has burned
// down.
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
  enum { falls, lies, hops } state = falls;
  int cooldown = 120;  // frames until it explodes; they do not count while it falls
  void fly();
  void hop();
  void land();
  void lie();
  void burn_down();
};

// Fire that runs along the floor, like that of the gunslinger's rocket
struct obj_noisecrushertrail : obj_vigilantebazookatrail {
  KIND(obj_noisecrushertrail, obj_vigilantebazookatrail)
};

// The prankster's balloon, which flies off without him
struct obj_noisehotairempty : Instance {
  KIND(obj_noisehotairempty, Instance)
  obj_noisehotairempty();
  void step() override;
};

// ---- The ring ----------------------------------------------------------------------------------

// A giant balloon that swells until it bursts, and brings down the tent.
struct obj_noiseballooncrash : Instance {
  KIND(obj_noiseballooncrash, Instance)
  obj_noiseballooncrash();
  void create() override;
  void step() override;
  void animation_end() override;
  void clean_up() override { sound_event_instance_stop(snd.event, false); }  // fades out

 private:
  HeldSound snd{"event:/sfx/noise/giantballoon1"};
};

// A minion with a microphone, who keeps running past his place in front of the prankster.
struct obj_micnoise : Instance {
  KIND(obj_micnoise, Instance)
  FIELDS(offset, spd)
  double offset = 100;  // pixels from the prankster to the minion's place
  double spd = 0.25;    // speed that the minion gains in a frame
  obj_micnoise();
  void step() override;

 private:
  double hsp = 0;
};

// Sends the prankster's minions, one at a time and from each side in turn.
struct obj_noiseyspawner2 : Instance {
  KIND(obj_noiseyspawner2, Instance)
  obj_noiseyspawner2() { visible = false; }
  void step() override;

 private:
  static constexpr int spawnmax = 450;  // frames between two minions
  int spawnbuffer = spawnmax;           // frames until the next one
};

// A spawner that sends nobody. A room of earlier plans still places it.
struct obj_noiseyspawner : Instance {
  KIND(obj_noiseyspawner, Instance)
};
