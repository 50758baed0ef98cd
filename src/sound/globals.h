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

  int d_hub = 0;              // the band that plays the tower's tune, 0 to 4
  bool musicmuffle = false;   // the music is much quieter
  double pillarfade = 0;      // 1: the pillar's music shall be heard in place of the level's
  double pillarmult = 1;      // how far this cross-fade is, 0 to 1
  double totemfade = 0;       // how quiet the music shall be, from 0 (as usual) to 2 (silent)
  double totemmult = 1;       // by how much the music is turned down now, 0 to 1
  double clonemult = 1;       // loudness of the sounds of the copy's clones
  bool focus = true;          // false: the game is silent behind another window
  audio::Voice music;         // started by `scr_sound`, outside the events
};
