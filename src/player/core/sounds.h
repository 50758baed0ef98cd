#pragma once

#include "sound/events.h"

struct obj_player;

// The sounds that belong to a player. They are made with him, and start and stop by what he does.
struct HeldSounds {
  // Moves
  SoundEvent machsnd, machrollsnd, rollgetupsnd, tumblesnd, jumpsnd, superjumpsnd, freefallsnd, suplexdashsnd,
      snd_uppercut, snd_dive, snd_crouchslide;
  // Things of a level
  SoundEvent snd_dashpad, waterslidesnd, mrpinchsnd, hamkuffsnd;
  // Forms and rides
  SoundEvent knightslidesnd, ghostspeedsnd, cheeseballsnd, boxxedspinsnd, pizzapeppersnd, burpsnd, animatronicsnd,
      barrelslidesnd, barrelbumpsnd, gravecorpsesnd, weeniebumpsnd, gallopingsnd, ratmountmachsnd, ratmountpunchsnd,
      ratmountgroundpoundsnd;
  // Voices
  SoundEvent snd_voiceok, snd_voicehurt, snd_voicetransfo, snd_voiceouttransfo;
};

// What the sounds of the last frame have left behind
struct SoundMemory {
  bool transformationsnd = false;  // the player was in a form
  bool tumbleintro = false;        // the sound of this tumble has begun with the tumble itself
};

// By chance, about every other time: for voices that would tire the ear with each hit and each find.
bool speaks_up();

// Starts and stops the players' lasting sounds (running, falling, sliding, rolling) by what they do. The sound layer
// calls this once a frame, so no move has to.
void scr_playersounds();
