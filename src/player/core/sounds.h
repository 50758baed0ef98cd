#pragma once

#include "sound/events.h"

struct obj_player;

// The sounds that belong to a player. creation.cpp names their events.
struct HeldSounds {
  SoundEvent machsnd, jumpsnd, machrollsnd, weeniebumpsnd, knightslidesnd, gravecorpsesnd, barrelslidesnd,
      barrelbumpsnd, waterslidesnd, mrpinchsnd, hamkuffsnd, ratmountmachsnd,
      ratmountgroundpoundsnd, ratmountpunchsnd, cheeseballsnd, boxxedspinsnd, pizzapeppersnd,
      ghostspeedsnd, freefallsnd, rollgetupsnd, tumblesnd, snd_uppercut, snd_dive, snd_crouchslide, snd_voiceok,
      snd_voicetransfo, snd_voiceouttransfo, snd_voicehurt, snd_dashpad, animatronicsnd, burpsnd, superjumpsnd,
      suplexdashsnd, gallopingsnd;
  bool transformationsnd = false;  // has called out on taking a form
  bool tumbleintro = false;
};

// Starts and stops the players' lasting sounds (running, falling, sliding, rolling) by what they do. The sound layer
// calls this once a frame, so no move has to.
void scr_playersounds();
