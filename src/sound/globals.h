#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/audio.h"
#include "sound/events.h"

struct SoundGlobals {
  // Events that many objects share
  SoundEvent snd_escaperumble, snd_johndead, snd_spaceship, snd_fakesanta, snd_zerodizazmoving, snd_rank,
      snd_fireass, snd_cardflip, snd_explosion, snd_cheesejump, snd_ventilator, snd_trashjump1, snd_thunder,
      snd_captaingoblinshoot, snd_golfjingle, snd_alarm, snd_bossbeaten;

  std::vector<SoundEvent> sounds_to_play;       // start in the sound layer's next end step
  std::map<std::string, SoundEvent> sound_map;  // by path: the last one of `scr_sound_multiple`

  int d_hub = 0;  // the band of the tower's tune, 0 to 4
  bool musicmuffle = false;
  double pillarfade = 0, pillarmult = 1;  // the cross-fade to the pillar's music: its target, and how far it is
  double totemfade = 0, totemmult = 1;    // the same for turning the music down
  double clonemult = 1;
  bool focus = true;  // false: the game is silent behind another window
  audio::Voice music;  // started by a plain call, outside the events
};
