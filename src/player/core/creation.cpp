#include "player/core/player.h"

#include "frame/languages.h"
#include "frame/savesystem.h"
#include "global.h"
#include "input/bindings.h"
#include "sprites.h"

DEFINE_KIND(obj_player)
DEFINE_KIND(obj_player1)
DEFINE_KIND(obj_player2)

struct HeldSound {
  SoundEvent obj_player::*field;
  const char* event;
};
static constexpr HeldSound held_sounds[] = {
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
    {&obj_player::ratmountballsnd, "event:/sfx/ratmount/ball"},
    {&obj_player::ratmountgroundpoundsnd, "event:/sfx/ratmount/groundpound"},
    {&obj_player::ratmountpunchsnd, "event:/sfx/ratmount/punch"},
    {&obj_player::cheeseballsnd, "event:/sfx/cheese/ball"},
    {&obj_player::boxxedspinsnd, "event:/sfx/boxxed/spin"},
    {&obj_player::pizzapeppersnd, "event:/sfx/pep/pizzapepper"},
    {&obj_player::ratdeflatesnd, "event:/sfx/rat/deflate"},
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

  hitX = vertical_x = backtohubstartx = player_x = rankpos_x = x;
  hitY = backtohubstarty = player_y = rankpos_y = y;
  lastroom_soundtest = current_room();

  for (const HeldSound& sound : held_sounds) this->*sound.field = sound_event_create_instance(sound.event);
  sound_event_instance_set_parameter(machsnd, "state", 0);
}

void obj_player1::create() {
  const auto* store = first<obj_savesystem>();
  scr_initinput(store ? store->ini_str_options : Ini());
  obj_player::create();
}
