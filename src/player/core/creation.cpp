// Creates a player, with his sounds.

#include <utility>

#include "frame/languages.h"
#include "frame/savesystem.h"
#include "global.h"
#include "input/bindings.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_player)
DEFINE_KIND(obj_player1)

static constexpr std::pair<SoundEvent HeldSounds::*, const char*> held_sounds[] = {
    {&HeldSounds::machsnd, "event:/sfx/pep/mach"},
    {&HeldSounds::jumpsnd, "event:/sfx/pep/jump"},
    {&HeldSounds::machrollsnd, "event:/sfx/pep/machroll"},
    {&HeldSounds::weeniebumpsnd, "event:/sfx/weenie/bump"},
    {&HeldSounds::knightslidesnd, "event:/sfx/knight/slide"},
    {&HeldSounds::gravecorpsesnd, "event:/sfx/pep/gravecorpse"},
    {&HeldSounds::barrelslidesnd, "event:/sfx/barrel/slide"},
    {&HeldSounds::barrelbumpsnd, "event:/sfx/barrel/bump"},
    {&HeldSounds::waterslidesnd, "event:/sfx/misc/waterslide"},
    {&HeldSounds::mrpinchsnd, "event:/sfx/misc/mrpinch"},
    {&HeldSounds::hamkuffsnd, "event:/sfx/misc/hamkuff"},
    {&HeldSounds::ratmountmachsnd, "event:/sfx/ratmount/mach"},
    {&HeldSounds::ratmountgroundpoundsnd, "event:/sfx/ratmount/groundpound"},
    {&HeldSounds::ratmountpunchsnd, "event:/sfx/ratmount/punch"},
    {&HeldSounds::cheeseballsnd, "event:/sfx/cheese/ball"},
    {&HeldSounds::boxxedspinsnd, "event:/sfx/boxxed/spin"},
    {&HeldSounds::pizzapeppersnd, "event:/sfx/pep/pizzapepper"},
    {&HeldSounds::ghostspeedsnd, "event:/sfx/pep/ghostspeed"},
    {&HeldSounds::freefallsnd, "event:/sfx/pep/freefall"},
    {&HeldSounds::rollgetupsnd, "event:/sfx/pep/rollgetup"},
    {&HeldSounds::tumblesnd, "event:/sfx/pep/tumble"},
    {&HeldSounds::snd_uppercut, "event:/sfx/pep/uppercut"},
    {&HeldSounds::snd_dive, "event:/sfx/pep/dive"},
    {&HeldSounds::snd_crouchslide, "event:/sfx/pep/crouchslide"},
    {&HeldSounds::snd_voiceok, "event:/sfx/voice/ok"},
    {&HeldSounds::snd_voicetransfo, "event:/sfx/voice/transfo"},
    {&HeldSounds::snd_voiceouttransfo, "event:/sfx/voice/outtransfo"},
    {&HeldSounds::snd_voicehurt, "event:/sfx/voice/hurt"},
    {&HeldSounds::snd_dashpad, "event:/sfx/misc/dashpad"},
    {&HeldSounds::animatronicsnd, "event:/sfx/pep/animatronic"},
    {&HeldSounds::burpsnd, "event:/sfx/enemies/burp"},
    {&HeldSounds::superjumpsnd, "event:/sfx/pep/superjump"},
    {&HeldSounds::suplexdashsnd, "event:/sfx/pep/suplexdash"},
    {&HeldSounds::gallopingsnd, "event:/sfx/misc/galloping"},
};
static constexpr std::pair<SoundEvent SoundGlobals::*, const char*> shared_sounds[] = {
    {&SoundGlobals::snd_escaperumble, "event:/sfx/misc/escaperumble"},
    {&SoundGlobals::snd_johndead, "event:/sfx/enemies/johndead"},
    {&SoundGlobals::snd_spaceship, "event:/sfx/misc/spaceship"},
    {&SoundGlobals::snd_fakesanta, "event:/sfx/enemies/fakesanta"},
    {&SoundGlobals::snd_zerodizazmoving, "event:/sfx/zerodizaz/moving"},
    {&SoundGlobals::snd_rank, "event:/music/rank"},
    {&SoundGlobals::snd_fireass, "event:/sfx/pep/fireass"},
    {&SoundGlobals::snd_cardflip, "event:/sfx/misc/cardflip"},
    {&SoundGlobals::snd_explosion, "event:/sfx/misc/explosion"},
    {&SoundGlobals::snd_cheesejump, "event:/sfx/pep/cheesejump"},
    {&SoundGlobals::snd_ventilator, "event:/sfx/misc/ventilator"},
    {&SoundGlobals::snd_trashjump1, "event:/sfx/misc/trashjump1"},
    {&SoundGlobals::snd_thunder, "event:/sfx/knight/thunder"},
    {&SoundGlobals::snd_captaingoblinshoot, "event:/sfx/misc/captaingoblinshoot"},
    {&SoundGlobals::snd_golfjingle, "event:/sfx/misc/golfjingle"},
    {&SoundGlobals::snd_alarm, "event:/sfx/enemies/alarm"},
    {&SoundGlobals::snd_bossbeaten, "event:/sfx/misc/bossbeaten"},
};

void obj_player::create() {
  if (count(own_kind()) > 1) return remove(*this);  // a room may place another player, but the first one stays
  if (global.font_map.empty()) make_fonts();  // not earlier: they depend on the language that the player has chosen
  persistent = true;
  depth = -7;
  grounded = true;
  mask = spr_player_mask;
  scr_characterspr();
  sprite = prevsprite = tauntstoredsprite = spr_idle;

  // This place counts until the player has been hit, or has entered a level.
  hitX = backtohubstartx = player_x = x;
  hitY = backtohubstarty = player_y = y;
  lastroom_soundtest = current_room();

  for (const auto& [sound, event] : held_sounds) this->*sound = sound_event_create_instance(event);
  sound_event_instance_set_parameter(machsnd, "state", 0);
}

void obj_player1::create() {
  const auto* store = first<obj_savesystem>();
  scr_initinput(store ? store->ini_str_options : Ini());
  obj_player::create();
  if (!alive()) return;
  for (const auto& [sound, event] : shared_sounds) global.*sound = sound_event_create_instance(event);
  global.leader = this;
}
