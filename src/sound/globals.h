#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/audio.h"
#include "sound/events.h"

struct SoundGlobals {
  // Events that many objects share
  SoundEvent snd_escaperumble, snd_alarm, snd_johndead, snd_zerodizazmoving;             // pizza time
  SoundEvent snd_fireass, snd_cheesejump, snd_trashjump1;                                // the player's forms
  SoundEvent snd_explosion, snd_ventilator, snd_thunder, snd_spaceship, snd_golfjingle;  // things of the levels
  SoundEvent snd_fakesanta, snd_captaingoblinshoot, snd_bossbeaten;                      // enemies
  SoundEvent snd_rank, snd_cardflip;                                                     // the rank screen

  std::vector<SoundEvent> sounds_to_play;       // start in the sound layer's next end step
  std::map<std::string, SoundEvent> sound_map;  // by path: the last one of `scr_sound_multiple`

  int d_hub = 0;             // the floor whose band plays the tower's tune, 0 to 4
  bool musicmuffle = false;  // the music is much quieter
  // Two faders. Of each, the second value follows the first bit by bit. It begins at 1, which silences a level's music:
  // the first music of the game fades in.
  double pillarfade = 0;  // the wanted share of the pillar's music: 0 is only the level's, 1 only the pillar's
  double pillarmult = 1;  // the share that is heard now
  double totemfade = 0;   // how far all music should be turned down: 0 not at all, 1 by half, 2 to silence
  double totemmult = 1;   // how far it is turned down now: half of `totemfade` in the end
  double clonemult = 1;  // loudness of the sounds of the copy's clones
  bool focus = true;     // false: the game is silent behind another window
  audio::Voice music;    // started by `scr_sound`, outside the events
};
