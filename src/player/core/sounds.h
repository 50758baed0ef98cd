#pragma once
// A player's voice, and the sounds that last as long as a move.

#include "sound/events.h"

struct obj_player;

// The sounds that belong to a player. They are made with him, and start and stop by what he does.
struct HeldSounds {
  // Moves
  SoundEvent machsnd = sound_event_create_instance("event:/sfx/pep/mach");
  SoundEvent machrollsnd = sound_event_create_instance("event:/sfx/pep/machroll");
  SoundEvent rollgetupsnd = sound_event_create_instance("event:/sfx/pep/rollgetup");
  SoundEvent tumblesnd = sound_event_create_instance("event:/sfx/pep/tumble");
  SoundEvent jumpsnd = sound_event_create_instance("event:/sfx/pep/jump");
  SoundEvent superjumpsnd = sound_event_create_instance("event:/sfx/pep/superjump");
  SoundEvent freefallsnd = sound_event_create_instance("event:/sfx/pep/freefall");
  SoundEvent suplexdashsnd = sound_event_create_instance("event:/sfx/pep/suplexdash");
  SoundEvent snd_uppercut = sound_event_create_instance("event:/sfx/pep/uppercut");
  SoundEvent snd_dive = sound_event_create_instance("event:/sfx/pep/dive");
  SoundEvent snd_crouchslide = sound_event_create_instance("event:/sfx/pep/crouchslide");
  // Things of a level
  SoundEvent snd_dashpad = sound_event_create_instance("event:/sfx/misc/dashpad");
  SoundEvent waterslidesnd = sound_event_create_instance("event:/sfx/misc/waterslide");
  SoundEvent mrpinchsnd = sound_event_create_instance("event:/sfx/misc/mrpinch");
  SoundEvent hamkuffsnd = sound_event_create_instance("event:/sfx/misc/hamkuff");
  // Forms and rides
  SoundEvent knightslidesnd = sound_event_create_instance("event:/sfx/knight/slide");
  SoundEvent ghostspeedsnd = sound_event_create_instance("event:/sfx/pep/ghostspeed");
  SoundEvent cheeseballsnd = sound_event_create_instance("event:/sfx/cheese/ball");
  SoundEvent boxxedspinsnd = sound_event_create_instance("event:/sfx/boxxed/spin");
  SoundEvent pizzapeppersnd = sound_event_create_instance("event:/sfx/pep/pizzapepper");
  SoundEvent burpsnd = sound_event_create_instance("event:/sfx/enemies/burp");
  SoundEvent animatronicsnd = sound_event_create_instance("event:/sfx/pep/animatronic");
  SoundEvent barrelslidesnd = sound_event_create_instance("event:/sfx/barrel/slide");
  SoundEvent barrelbumpsnd = sound_event_create_instance("event:/sfx/barrel/bump");
  SoundEvent gravecorpsesnd = sound_event_create_instance("event:/sfx/pep/gravecorpse");
  SoundEvent weeniebumpsnd = sound_event_create_instance("event:/sfx/weenie/bump");
  SoundEvent gallopingsnd = sound_event_create_instance("event:/sfx/misc/galloping");
  SoundEvent ratmountmachsnd = sound_event_create_instance("event:/sfx/ratmount/mach");
  SoundEvent ratmountpunchsnd = sound_event_create_instance("event:/sfx/ratmount/punch");
  SoundEvent ratmountgroundpoundsnd = sound_event_create_instance("event:/sfx/ratmount/groundpound");
  // Voices
  SoundEvent snd_voiceok = sound_event_create_instance("event:/sfx/voice/ok");
  SoundEvent snd_voicehurt = sound_event_create_instance("event:/sfx/voice/hurt");
  SoundEvent snd_voicetransfo = sound_event_create_instance("event:/sfx/voice/transfo");
  SoundEvent snd_voiceouttransfo = sound_event_create_instance("event:/sfx/voice/outtransfo");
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
