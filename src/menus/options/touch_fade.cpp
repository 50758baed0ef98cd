// Fades the touch controls out for some scenes, and in again for others. The controls themselves know no scenes.
#include <algorithm>

#include "frame/utilities.h"
#include "input/touch.h"
#include "level/cycle/run/endlevelfade.h"
#include "menus/options/mods.h"
#include "player/core/player.h"
#include "sound/events.h"
#include "sprites.h"

static bool any_sounds(std::initializer_list<const char*> events) {
  return std::any_of(events.begin(), events.end(),
                     [](const char* event) { return sound_event_instance_is_playing(event); });
}

static bool scene_begins(const obj_player& player) {
  return player.sprite == player.spr_entergate || exists<obj_endlevelfade>() ||
         any_sounds({"event:/sfx/enemies/jumpscare", "event:/music/rank"});
}

static bool play_begins(const obj_player& player) {
  return player.sprite == player.spr_walkfront || player.sprite == spr_pepanimatronic ||
         any_sounds({"event:/sfx/pep/screamboss", "event:/music/boss/noise", "event:/music/boss/dizirozad",
                     "event:/music/boss/vigilante", "event:/music/boss/fakepep", "event:/music/boss/zerodizaz"});
}

void fade_touch_controls() {
  constexpr double faded_out = 1.1;
  const auto* player = first<obj_player1>();
  if (!player) return;
  for (auto& touch : all<obj_touch>()) {
    double& faded = touch.offsetfancy;
    if (faded < faded_out && scene_begins(*player)) faded = Approach(faded, faded_out, 0.1);
    if (faded > 0 && play_begins(*player)) faded = Approach(faded, 0, 0.1);
  }
}
