#include "menus/options/touch_fade.h"

#include <algorithm>

#include "frame/progress.h"
#include "frame/utilities.h"
#include "input/touch.h"
#include "level/cycle/run/endlevelfade.h"
#include "player/core/player.h"
#include "sound/events.h"
#include "sprites.h"

// The scenes have nothing in common that could tell them apart from play. So each is known by a sign of its own: the
// player's picture, a sound, or the fade at a level's end.
static bool scene_begins(const obj_player& player) {
  const bool enters_level = player.sprite == player.spr_entergate;
  const bool is_scared = sound_event_instance_is_playing("event:/sfx/enemies/jumpscare");
  const bool is_ranked = exists<obj_endlevelfade>() || sound_event_instance_is_playing("event:/music/rank");
  return enters_level || is_scared || is_ranked;
}

static bool a_boss_plays_his_music() {
  return std::ranges::any_of(tower_bosses, [](const char* boss) {
    return sound_event_instance_is_playing(concat("event:/music/boss/", boss));
  });
}

static bool play_begins(const obj_player& player) {
  const bool comes_out_of_door = player.sprite == player.spr_walkfront;
  const bool was_scared = player.sprite == spr_pepanimatronic;  // a jump scare leaves him in this suit
  return comes_out_of_door || was_scared || sound_event_instance_is_playing("event:/sfx/pep/screamboss") ||
         a_boss_plays_his_music();
}

// The controls fade only in frames in which one of these signs is there.
void fade_touch_controls() {
  constexpr double faded_out = 1.1, a_frame = 0.1;  // of their opacity, which is 1 at most
  const auto* player = first<obj_player1>();
  if (!player) return;
  for (auto& touch : all<obj_touch>()) {
    double& faded = touch.offsetfancy;  // what is taken off their opacity
    if (faded < faded_out && scene_begins(*player)) faded = Approach(faded, faded_out, a_frame);
    if (faded > 0 && play_begins(*player)) faded = Approach(faded, 0, a_frame);
  }
}
