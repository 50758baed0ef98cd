#pragma once

#include "sound/events.h"

struct obj_player;

// What a player lets sound for as long as he does something; the events stand in creation.cpp.
struct HeldSounds {
  SoundEvent machsnd, jumpsnd, machrollsnd, weeniebumpsnd, knightslidesnd, gravecorpsesnd, barrelslidesnd,
      barrelbumpsnd, waterslidesnd, mrpinchsnd, hamkuffsnd, ratmountmachsnd,
      ratmountgroundpoundsnd, ratmountpunchsnd, cheeseballsnd, boxxedspinsnd, pizzapeppersnd,
      ghostspeedsnd, freefallsnd, rollgetupsnd, tumblesnd, snd_uppercut, snd_dive, snd_crouchslide, snd_voiceok,
      snd_voicetransfo, snd_voiceouttransfo, snd_voicehurt, snd_dashpad, animatronicsnd, burpsnd, superjumpsnd,
      suplexdashsnd, gallopingsnd;
  bool transformationsnd = false;  // he has called out that he is in a form
  bool tumbleintro = false;
};

// The players' lasting sounds (running, falling, sliding, rolling) follow from what they do; no move
// starts them. The sound layer looks once a frame.
void scr_playersounds();
