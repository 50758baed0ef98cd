// How a player begins. What a run counts begins with it: `global` is new then, see startup.cpp.

#include "player/core/player.h"

#include "frame/languages.h"
#include "frame/savesystem.h"
#include "global.h"
#include "input/bindings.h"
#include "sprites.h"

DEFINE_KIND(obj_player)
DEFINE_KIND(obj_player1)
DEFINE_KIND(obj_player2)

template <class Owner>
struct SoundRow {
  SoundEvent Owner::*field;
  const char* event;
};
static constexpr SoundRow<obj_player> held_sounds[] = {
    {&obj_player::machsnd, "event:/sfx/pep/mach"},
    {&obj_player::jumpsnd, "event:/sfx/pep/jump"},
    {&obj_player::machrollsnd, "event:/sfx/pep/machroll"},
    {&obj_player::weeniebumpsnd, "event:/sfx/weenie/bump"},
    {&obj_player::knightslidesnd, "event:/sfx/knight/slide"},
    {&obj_player::gravecorpsesnd, "event:/sfx/pep/gravecorpse"},
    {&obj_player::barrelslidesnd, "event:/sfx/barrel/slide"},
    {&obj_player::barrelbumpsnd, "event:/sfx/barrel/bump"},
    {&obj_player::waterslidesnd, "event:/sfx/misc/waterslide"},
    {&obj_player::mrpinchsnd, "event:/sfx/misc/mrpinch"},
    {&obj_player::hamkuffsnd, "event:/sfx/misc/hamkuff"},
    {&obj_player::ratmountmachsnd, "event:/sfx/ratmount/mach"},
    {&obj_player::ratmountgroundpoundsnd, "event:/sfx/ratmount/groundpound"},
    {&obj_player::ratmountpunchsnd, "event:/sfx/ratmount/punch"},
    {&obj_player::cheeseballsnd, "event:/sfx/cheese/ball"},
    {&obj_player::boxxedspinsnd, "event:/sfx/boxxed/spin"},
    {&obj_player::pizzapeppersnd, "event:/sfx/pep/pizzapepper"},
    {&obj_player::ghostspeedsnd, "event:/sfx/pep/ghostspeed"},
    {&obj_player::freefallsnd, "event:/sfx/pep/freefall"},
    {&obj_player::rollgetupsnd, "event:/sfx/pep/rollgetup"},
    {&obj_player::tumblesnd, "event:/sfx/pep/tumble"},
    {&obj_player::snd_uppercut, "event:/sfx/pep/uppercut"},
    {&obj_player::snd_dive, "event:/sfx/pep/dive"},
    {&obj_player::snd_crouchslide, "event:/sfx/pep/crouchslide"},
    {&obj_player::snd_voiceok, "event:/sfx/voice/ok"},
    {&obj_player::snd_voicetransfo, "event:/sfx/voice/transfo"},
    {&obj_player::snd_voiceouttransfo, "event:/sfx/voice/outtransfo"},
    {&obj_player::snd_voicehurt, "event:/sfx/voice/hurt"},
    {&obj_player::snd_dashpad, "event:/sfx/misc/dashpad"},
    {&obj_player::animatronicsnd, "event:/sfx/pep/animatronic"},
    {&obj_player::burpsnd, "event:/sfx/enemies/burp"},
    {&obj_player::superjumpsnd, "event:/sfx/pep/superjump"},
    {&obj_player::suplexdashsnd, "event:/sfx/pep/suplexdash"},
    {&obj_player::gallopingsnd, "event:/sfx/misc/galloping"},
};
static constexpr SoundRow<SoundGlobals> shared_sounds[] = {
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

template <class Owner, std::size_t count>
static void make_sounds(Owner& owner, const SoundRow<Owner> (&sounds)[count]) {
  for (const auto& [field, event] : sounds) owner.*field = sound_event_create_instance(event);
}

void obj_player::create() {
  if (count(own_kind()) > 1) return remove(*this);  // every room has one; the first comes along
  if (global.font_map.empty()) make_fonts();  // the chosen language is known by now
  persistent = true;
  depth = -7;
  grounded = true;
  mask = spr_player_mask;
  scr_characterspr();
  paletteselect = 1;
  sprite = prevsprite = tauntstoredsprite = spr_idle;

  hitX = backtohubstartx = player_x = rankpos_x = x;
  hitY = backtohubstarty = player_y = rankpos_y = y;
  lastroom_soundtest = current_room();

  make_sounds(*this, held_sounds);
  make_sounds<SoundGlobals>(global, shared_sounds);
  sound_event_instance_set_parameter(machsnd, "state", 0);
}

void obj_player1::create() {
  const auto* store = first<obj_savesystem>();
  scr_initinput(store ? store->ini_str_options : Ini());
  obj_player::create();
}
