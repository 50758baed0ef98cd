#pragma once
// The prankster's ring: the tent, and the minions who help him.

#include "engine/fields.h"
#include "engine/world.h"
#include "sound/held.h"

// Layers of the prankster's room: the tent, and the meadow that is seen once the tent is gone
inline constexpr const char *tent_layer = "Backgrounds_scroll", *meadow_layer = "Backgrounds_3";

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
