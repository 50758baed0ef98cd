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

// Sounds of the whole game, which are made together with the first player.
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
