#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/audio.h"
#include "sound/events.h"

struct SoundGlobals {
  // Events that several things share
  SoundEvent snd_escaperumble, snd_alarm, snd_johndead, snd_zerodizazmoving;             // pizza time
  SoundEvent snd_fireass, snd_cheesejump, snd_trashjump1;                                // the player's forms
  SoundEvent snd_explosion, snd_ventilator, snd_thunder, snd_spaceship, snd_golfjingle;  // things of the levels
  SoundEvent snd_fakesanta, snd_captaingoblinshoot, snd_bossbeaten;                      // enemies
  SoundEvent snd_rank, snd_cardflip;                                                     // the rank screen

  std::vector<SoundEvent> sounds_to_play;       // start in the sound layer's next end step
  std::map<std::string, SoundEvent> sound_map;  // by path: the last one of `scr_sound_multiple`

  // The mix. `sound_set_parameter` sets how it should be, and the sound layer fades it over. A new game begins with
  // silence, so that its first music fades in.
  double pillarfade = 0;     // the share that the pillar's music should have: 0 none, 1 all of the music
  double pillarmult = 1;     // the share that it has now
  double totemfade = 0;      // how far a dancing totem should turn the music down: 0 not at all, 1 by half, 2 fully
  double totemmult = 1;      // the part of the music that it takes away now, 0 to 1
  double clonemult = 1;      // loudness of the sounds of the copy's clones
  bool musicmuffle = false;  // the music is much quieter
  bool focus = true;         // false: the game is silent behind another window

  int d_hub = 0;       // a floor of the tower, 0 to 4. Each has its own band, which plays the tower's tune
  audio::Voice music;  // started by `scr_sound`, outside the events
};
