#include "player/core/sounds.h"

#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "player/core/player.h"
#include "sound/sound_event.h"
#include "sprites.h"

using Player = const obj_player&;

// ---- Sounds that last as long as a move --------------------------------------------------------

// Some sounds change while they play. They have phases, such as a start, a loop and an ending, or a loop for each
// speed. The phase is the sound's parameter "state"; sound/phased.cpp lists what is heard in each.

// A faster run has a higher phase.
static double phase_of_run(Player p) {
  if (p.state == states::rocket || p.sprite == p.spr_crazyrun) return 4;
  if (p.state == states::mach3) return 3;
  if (p.state == states::climbwall || p.sprite == p.spr_mach) return 2;
  return p.sprite == p.spr_mach1 && p.grounded ? 1 : 0;
}
static bool rat_at_top_speed(Player p) {
  return p.shows(spr_player_ratmountmach3, spr_player_ratmountdashjump, spr_lonevavevar_mach3,
                 spr_lonevavevar_dashjump);
}
static bool rat_runs(Player p) {
  return p.in(states::ratmount, states::ratmountjump) &&
         (rat_at_top_speed(p) || p.shows(spr_player_ratmountattack, spr_lonevavevar_dash));
}
static bool falls_fast(Player p) {
  return p.within(states::superslam) || p.in(states::freefall, states::freefallprep);
}
static bool slides_on_metal(Player p) {
  const bool in_armour = p.state == states::knightpepslopes && p.stands();
  const bool in_dustbin = p.state == states::trashroll && p.stands() && p.sprite == spr_player_trashslide;
  return p.state == states::grind || in_armour || in_dustbin;
}

// Each of these sounds plays while `wanted` is true. Then it stops at once, fades out, or plays its `ending`.
static const struct {
  SoundEvent obj_player::*sound;
  bool (*wanted)(Player);
  double (*phase)(Player) = nullptr;
  int ending = -1;  // the phase that lets the sound end by itself; -1: it has none
  bool fades = false;
} lasting_sounds[] = {
    {.sound = &obj_player::freefallsnd, .wanted = falls_fast},
    {.sound = &obj_player::machsnd,
     .wanted = [](Player p) { return p.in(states::mach2, states::mach3, states::climbwall, states::rocket); },
     .phase = phase_of_run},
    {.sound = &obj_player::knightslidesnd, .wanted = slides_on_metal},
    {.sound = &obj_player::machrollsnd,
     .wanted = [](Player p) { return p.shows(p.spr_machroll, p.spr_backslide, p.spr_backslideland); }},
    {.sound = &obj_player::gravecorpsesnd,
     .wanted = [](Player p) {
       return p.state == states::trashroll && p.stands() && p.sprite == spr_player_corpsesurf;
     }},
    {.sound = &obj_player::barrelslidesnd,
     .wanted = [](Player p) { return p.state == states::barrelslide && p.stands(); }},
    {.sound = &obj_player::waterslidesnd,
     .wanted = [](Player p) { return p.state == states::slipnslide && p.sprite == p.spr_currentplayer; }},
    {.sound = &obj_player::mrpinchsnd,
     .wanted = [](Player p) { return p.state == states::stringfall; },
     .phase = [](Player) { return 0.; },
     .ending = 1},
    {.sound = &obj_player::hamkuffsnd,
     .wanted = [](Player p) { return p.hamkuffID && !p.launched(); },
     .phase = [](Player p) { return p.launch ? 1. : 0.; },
     .ending = 2},
    {.sound = &obj_player::ratmountmachsnd,
     .wanted = rat_runs,
     .phase = [](Player p) { return rat_at_top_speed(p) ? 1. : 0.; }},
    {.sound = &obj_player::ratmountpunchsnd, .wanted = [](Player p) { return p.state == states::ratmountpunch; }},
    {.sound = &obj_player::ratmountgroundpoundsnd,
     .wanted = [](Player p) { return p.state == states::ratmountbounce && p.sprite == spr_player_ratmountwalljump; },
     .phase = [](Player p) { return p.superslameffectid ? 1. : 0.; }},
    {.sound = &obj_player::animatronicsnd, .wanted = [](Player p) { return p.state == states::animatronic; }},
    {.sound = &obj_player::cheeseballsnd,
     .wanted = [](Player p) { return p.state == states::cheeseball && p.stands(); }},
    {.sound = &obj_player::gallopingsnd,
     .wanted = [](Player p) { return p.state == states::rideweenie && std::abs(p.hsp) > 8 && p.grounded; }},
    {.sound = &obj_player::boxxedspinsnd, .wanted = [](Player p) { return p.state == states::boxxedpepspin; }},
    {.sound = &obj_player::ghostspeedsnd,
     .wanted = [](Player p) { return p.state == states::ghost && p.sprite != p.spr_ghostidle; },
     .phase = [](Player p) { return std::clamp<double>(p.ghostpepper, 0, 3); },
     .fades = true},
};

// Sounds that the moves start themselves. Here, they only follow the player's place.
static SoundEvent obj_player::*const sounds_of_moves[] = {
    &obj_player::snd_voiceouttransfo, &obj_player::snd_voicetransfo, &obj_player::snd_voiceok,
    &obj_player::snd_voicehurt,       &obj_player::snd_uppercut,     &obj_player::snd_dive,
    &obj_player::snd_crouchslide,     &obj_player::rollgetupsnd,     &obj_player::snd_dashpad,
    &obj_player::superjumpsnd,        &obj_player::tumblesnd,        &obj_player::suplexdashsnd,
    &obj_player::pizzapeppersnd};

static void keep_playing(const SoundEvent& sound) {
  if (!sound_event_instance_is_playing(sound)) sound_event_instance_play(sound);
  if (sound_event_instance_get_paused(sound)) sound_event_instance_set_paused(sound, false);
}

static void hold_sounds(obj_player& p) {
  sound_event_instance_set_parameter(p.ratmountmachsnd, "ground", p.grounded);
  for (const auto& row : lasting_sounds) {
    const SoundEvent& sound = p.*row.sound;
    if (p.visible && row.wanted(p)) {  // a booth hides the player in his last pose
      keep_playing(sound);
      if (row.phase) sound_event_instance_set_parameter(sound, "state", row.phase(p));
    } else if (sound_event_instance_is_playing(sound)) {
      if (row.ending >= 0) sound_event_instance_set_parameter(sound, "state", row.ending);
      else sound_event_instance_stop(sound, !row.fades);
    }
    sound_event_instance_set_3d_attributes(sound, p.x, p.y);
  }
  for (SoundEvent obj_player::*sound : sounds_of_moves) sound_event_instance_set_3d_attributes(p.*sound, p.x, p.y);
}

// ---- The voice ---------------------------------------------------------------------------------

bool chance_to_speak(int percent) { return chance_of_sound.whole(0, 100) <= percent; }

// Whether the player has taken on or lost a form.
static bool has_changed_form(Player p) {
  // States that both a form and a player on foot can be in: the voices wait until it is clear.
  const bool undecided = p.in(states::tube, states::bombgrab, states::chainsaw, states::teleport, states::secretportal,
                              states::door, states::victory, states::stunned, states::gameover, states::fireass);
  return !undecided && p.sprite != p.spr_knightpepstart && p.is_transformed() != p.transformationsnd;
}

// Calls out when the player takes on or loses a form.
static void change_voice(obj_player& p) {
  const bool transformed = p.is_transformed();
  p.transformationsnd = transformed;
  if (chance_to_speak(70)) sound_event_instance_play(transformed ? p.snd_voicetransfo : p.snd_voiceouttransfo);
  sound_event_one_shot_3d(transformed ? "event:/sfx/misc/transfo" : "event:/sfx/misc/detransfo", p.x, p.y);
}

// Lets the player call out now and then, and the rider's rat, too. Returns the face that the television shows for it.
Sprite obj_player::rejoice() const {
  if (isvavevar && chance_to_speak()) sound_event_one_shot_3d("event:/sfx/voice/brickok", x, y);
  if (chance_to_speak()) scr_event_soundeffect(snd_voiceok, x, y);
  return isvavevar ? spr_tv_vavevarcollect : spr_tv_collect;
}

// ---- Single moves ------------------------------------------------------------------------------

// The sound of a super jump: its charge, and its release, which is heard to the end. Giving up the charge ends it.
static void sound_super_jump(obj_player& p) {
  constexpr int charge = 0, release = 1;  // phases
  const SoundEvent& sound = p.superjumpsnd;
  const bool is_playing = sound_event_instance_is_playing(sound);
  const bool is_released = sound_event_instance_get_parameter(sound, "state") >= release;
  if (p.within(states::Sjump)) {
    if (!is_released) sound_event_instance_set_parameter(sound, "state", release);
    if (!is_released && !is_playing) sound_event_instance_play(sound);  // a spring throws the player up uncharged
  } else if (!is_playing) {
    sound_event_instance_set_parameter(sound, "state", charge);  // so that the next release is heard
    if (p.state == states::Sjumpprep) sound_event_instance_play(sound);
  } else if (p.state != states::Sjumpprep && !is_released) {
    sound_event_instance_stop(sound);
  }
  if (p.sprite == p.spr_Sjumpcancelstart) sound_event_instance_stop(sound);
}

// The sound of a tumble: its start, the rolling, and an end. A tumble without a start goes straight to the rolling.
static void sound_tumble(obj_player& p) {
  constexpr int start = 0, rolling = 1, ending = 2;  // phases
  const bool playing = sound_event_instance_is_playing(p.tumblesnd);
  if (!p.visible || !p.shows(p.spr_tumblestart, p.spr_tumble)) {
    p.tumbleintro = false;
    if (playing) sound_event_instance_set_parameter(p.tumblesnd, "state", ending);
    return;
  }
  if (!playing) {
    sound_event_instance_play(p.tumblesnd);
    sound_event_instance_set_parameter(p.tumblesnd, "state", start);
    if (p.sprite == p.spr_tumblestart) p.tumbleintro = true;
  } else if (p.sprite == p.spr_tumble && !p.tumbleintro) {
    sound_event_instance_set_parameter(p.tumblesnd, "state", rolling);
  }
}

// The last of the hot food leaves the player with a burp.
static bool burps(Player p) {
  constexpr int mouth_opens = 8;  // the picture
  return p.state == states::actor && p.sprite == p.spr_firemouthend && p.frame > mouth_opens;
}

static void sound_pepper(const obj_player& p) {
  if (!sound_event_instance_is_playing(p.pizzapeppersnd)) return;
  const bool dies_away = p.state != states::jetpackjump;
  sound_event_instance_set_parameter(p.pizzapeppersnd, "state", dies_away ? 1 : 0);
}

// ---- All sounds ---------------------------------------------------------------------------------

// The alarm clock rumbles for as long as it chases the player.
static void sound_alarm_clock() {
  const auto* clock = first<obj_zerodizaz>();
  if (!clock) return sound_event_instance_stop(global.snd_zerodizazmoving);
  keep_playing(global.snd_zerodizazmoving);
  sound_event_instance_set_3d_attributes(global.snd_zerodizazmoving, clock->x, clock->y);
}

void scr_playersounds() {
  if (!exists<obj_player>()) return;  // a pause has frozen the players
  sound_alarm_clock();
  for (auto& p : all<obj_player>()) {
    if (has_changed_form(p)) change_voice(p);
    sound_super_jump(p);
    sound_tumble(p);
    if (burps(p) && !sound_event_instance_is_playing(p.burpsnd)) scr_event_soundeffect(p.burpsnd, p.x, p.y);
    if (p.state != states::handstandjump) sound_event_instance_stop(p.suplexdashsnd);
    sound_pepper(p);
    hold_sounds(p);
  }
}
