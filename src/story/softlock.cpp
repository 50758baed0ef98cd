/*
 * Shows a false crash over the whole screen and then restarts the game. One counter, `age`, times
 * the snow, its hiss and the restart, while global.softlocked tells the rest of the game that it
 * runs.
 */
#include "story/softlock.h"

#include "engine/draw.h"
#include "engine/room.h"
#include "global.h"
#include "level/objects/passages/fade.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_softlockcrash)

static constexpr int snow_begins = 50, game_restarts = 100;  // frames after the picture has come up

void obj_softlockcrash::create() {
  // A second one removes itself before it touches the music or the flag.
  if (first<obj_softlockcrash>() != this) return remove(*this);
  persistent = true;
  sprite = spr_softlockcrash_picture;
  frame_speed = 0.15;
  depth = -999;
  global.softlocked = true;
  stop_music();
}

void obj_softlockcrash::clean_up() {
  // A surplus instance is not the first, so its removal leaves the flag set.
  if (first<obj_softlockcrash>() == this) global.softlocked = false;
}

void obj_softlockcrash::step() {
  destroy_all<obj_fadeout>();  // no other room may follow
  ++age;
  constexpr std::string_view hiss = "event:/sfx/ui/tvstatic";
  if (age > snow_begins && !sound_event_instance_is_playing(hiss)) sound_event_one_shot(hiss);
  if (age == game_restarts) restart_game();
}

void obj_softlockcrash::draw_screen() {
  draw::sprite(sprite, frame, 0, 0);
  const int frames_of_snow = age - snow_begins;
  if (frames_of_snow <= 0) return;
  const Sprite snow = spr_softlockcrash_static;
  // Fades in within three frames: 0.35 at age 51, 0.7 at 52, then 1.
  draw::sprite(snow, age % snow->frames, 0, 0, {.alpha = std::min(0.35 * frames_of_snow, 1.0)});
}
