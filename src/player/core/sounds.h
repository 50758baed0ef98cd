#pragma once
// A player's voice, and the sounds that last as long as a move.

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

// Draws whether a voice speaks this time: one that is heard at each hit and each find would tire the ear.
bool chance_to_speak(int percent = 50);

// Starts and stops the players' lasting sounds (running, falling, sliding, rolling) by what they do. The sound layer
// calls this once a frame, so no move has to.
void scr_playersounds();
