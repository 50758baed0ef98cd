#include "player/core/sounds.h"

#include "global.h"
#include "level/cycle/escape/escape.h"
#include "player/core/player.h"
#include "sound/sound_event.h"
#include "sprites.h"

using Player = const obj_player&;

static bool shows(Player p, std::initializer_list<Sprite> sprites) {
  return std::find(sprites.begin(), sprites.end(), p.sprite) != sprites.end();
}

static double mach_step(Player p) {
  if (p.state == states::rocket || p.sprite == p.spr_crazyrun) return 4;
  if (p.state == states::mach3) return 3;
  if (p.state == states::climbwall || p.sprite == p.spr_mach) return 2;
  return p.sprite == p.spr_mach1 && p.grounded;
}
static bool rat_at_top_speed(Player p) {
  return shows(p, {spr_player_ratmountmach3, spr_player_ratmountdashjump, spr_lonevavevar_mach3,
                   spr_lonevavevar_dashjump});
}

// Each of these sounds plays while `wanted` is true, with `state` as its parameter "state". Then it stops at once,
// fades out, or plays its `ending`.
static const struct {
  SoundEvent obj_player::*sound;
  bool (*wanted)(Player);
  double (*state)(Player) = nullptr;
  int ending = -1;  // the value of "state" that lets the sound end by itself
  bool fades = false;
} lasting_sounds[] = {
    {&obj_player::freefallsnd,
     [](Player p) {
       const int state = p.doing();
       return state == states::superslam || p.state == states::freefall || p.state == states::freefallprep;
     }},
    {&obj_player::machsnd,
     [](Player p) { return p.in(states::mach2, states::mach3, states::climbwall, states::rocket); },
     mach_step},
    {&obj_player::knightslidesnd,
     [](Player p) {
       return p.state == states::grind || (p.state == states::knightpepslopes && p.stands()) ||
              (p.state == states::trashroll && p.stands() && p.sprite == spr_player_trashslide);
     }},
    {&obj_player::machrollsnd,
     [](Player p) { return shows(p, {p.spr_machroll, p.spr_backslide, p.spr_backslideland}); }},
    {&obj_player::gravecorpsesnd,
     [](Player p) { return p.state == states::trashroll && p.stands() && p.sprite == spr_player_corpsesurf; }},
    {&obj_player::barrelslidesnd, [](Player p) { return p.state == states::barrelslide && p.stands(); }},
    {&obj_player::waterslidesnd,
     [](Player p) { return p.state == states::slipnslide && p.sprite == p.spr_currentplayer; }},
    {.sound = &obj_player::mrpinchsnd,
     .wanted = [](Player p) { return p.state == states::stringfall; },
     .state = [](Player) { return 0.; },
     .ending = 1},
    {.sound = &obj_player::hamkuffsnd,
     .wanted = [](Player p) { return p.hamkuffID && !p.launched; },
     .state = [](Player p) { return double(p.launch); },
     .ending = 2},
    {&obj_player::ratmountmachsnd,
     [](Player p) {
       return (p.state == states::ratmount || p.state == states::ratmountjump) &&
              (rat_at_top_speed(p) || shows(p, {spr_player_ratmountattack, spr_lonevavevar_dash}));
     },
     [](Player p) { return double(rat_at_top_speed(p)); }},
    {&obj_player::ratmountpunchsnd, [](Player p) { return p.state == states::ratmountpunch; }},
    {&obj_player::ratmountgroundpoundsnd,
     [](Player p) { return p.state == states::ratmountbounce && p.sprite == spr_player_ratmountwalljump; },
     [](Player p) { return double(bool(p.superslameffectid)); }},
    {&obj_player::animatronicsnd, [](Player p) { return p.state == states::animatronic; }},
    {&obj_player::cheeseballsnd, [](Player p) { return p.state == states::cheeseball && p.stands(); }},
    {&obj_player::gallopingsnd,
     [](Player p) { return p.state == states::rideweenie && std::abs(p.hsp) > 8 && p.grounded; }},
    {&obj_player::boxxedspinsnd, [](Player p) { return p.state == states::boxxedpepspin; }},
    {.sound = &obj_player::ghostspeedsnd,
     .wanted = [](Player p) { return p.state == states::ghost && p.sprite != p.spr_ghostidle; },
     .state = [](Player p) { return std::clamp<double>(p.ghostpepper, 0, 3); },
     .fades = true},
};

// Sounds that the moves start themselves. Here, they only follow the player's place.
static SoundEvent obj_player::*const followers[] = {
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
    if (row.wanted(p)) {
      keep_playing(sound);
      if (row.state) sound_event_instance_set_parameter(sound, "state", row.state(p));
    } else if (sound_event_instance_is_playing(sound)) {
      if (row.ending >= 0)
        sound_event_instance_set_parameter(sound, "state", row.ending);
      else
        sound_event_instance_stop(sound, !row.fades);
    }
    sound_event_instance_set_3d_attributes(sound, p.x, p.y);
  }
  for (SoundEvent obj_player::*sound : followers) sound_event_instance_set_3d_attributes(p.*sound, p.x, p.y);
}

static void change_voice(obj_player& p) {
  constexpr int undecided[] = {states::tube, states::bombgrab, states::chainsaw, states::teleport,
                               states::secretportal, states::door, states::victory, states::stunned,
                               states::gameover, states::fireass};
  if (std::count(std::begin(undecided), std::end(undecided), p.state) || p.sprite == p.spr_knightpepstart) return;
  bool transformed = !p.scr_transformationcheck();
  if (p.transformationsnd == transformed) return;
  p.transformationsnd = transformed;
  if (chance_of_sound.whole(0, 100) <= 70)
    sound_event_instance_play(transformed ? p.snd_voicetransfo : p.snd_voiceouttransfo);
  sound_event_one_shot_3d(transformed ? "event:/sfx/misc/transfo" : "event:/sfx/misc/detransfo", p.x, p.y);
}

// The sound of a super jump: a charge, and a release. It stops if the charge is given up; a jump plays it to its end.
static void super_jump(obj_player& p) {
  const SoundEvent& sound = p.superjumpsnd;
  bool playing = sound_event_instance_is_playing(sound);
  bool released = sound_event_instance_get_parameter(sound, "state") >= 1;
  if (p.state == states::Sjumpprep) {
    if (playing) return;
    sound_event_instance_set_parameter(sound, "state", 0);
    sound_event_instance_play(sound);
  } else if (p.state == states::Sjump) {
    if (released) return;
    sound_event_instance_set_parameter(sound, "state", 1);
    if (!playing) sound_event_instance_play(sound);
  } else if (!playing) {
    sound_event_instance_set_parameter(sound, "state", 0);
  } else if (!released) {
    sound_event_instance_stop(sound);
  }
  if (p.sprite == p.spr_Sjumpcancelstart) sound_event_instance_stop(sound);
}

static void tumble(obj_player& p) {
  bool playing = sound_event_instance_is_playing(p.tumblesnd);
  if (!shows(p, {p.spr_tumblestart, p.spr_tumble})) {
    p.tumbleintro = false;
    if (playing) sound_event_instance_set_parameter(p.tumblesnd, "state", 2);
    return;
  }
  if (!playing) {
    sound_event_instance_play(p.tumblesnd);
    sound_event_instance_set_parameter(p.tumblesnd, "state", 0);
    if (p.sprite == p.spr_tumblestart) p.tumbleintro = true;
  } else if (p.sprite == p.spr_tumble && !p.tumbleintro) {
    sound_event_instance_set_parameter(p.tumblesnd, "state", 1);
  }
}

void scr_playersounds() {
  if (!exists<obj_player>()) return;  // a pause has frozen the players
  if (auto* chaser = first<obj_zerodizaz>()) {
    keep_playing(global.snd_zerodizazmoving);
    sound_event_instance_set_3d_attributes(global.snd_zerodizazmoving, chaser->x, chaser->y);
  } else {
    sound_event_instance_stop(global.snd_zerodizazmoving);
  }
  for (auto& p : all<obj_player>()) {
    change_voice(p);
    super_jump(p);
    tumble(p);
    if (p.state == states::actor && p.sprite == p.spr_firemouthend && p.frame > 8 &&
        !sound_event_instance_is_playing(p.burpsnd))
      scr_event_soundeffect(p.burpsnd, p.x, p.y);
    if (p.state != states::handstandjump) sound_event_instance_stop(p.suplexdashsnd);
    if (sound_event_instance_is_playing(p.pizzapeppersnd))
      sound_event_instance_set_parameter(p.pizzapeppersnd, "state", p.state != states::jetpackjump);
    hold_sounds(p);
  }
}
