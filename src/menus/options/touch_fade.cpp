#include "menus/options/touch_fade.h"

#include <algorithm>

#include "frame/utilities.h"
#include "input/touch.h"
#include "level/cycle/run/endlevelfade.h"
#include "player/core/player.h"
#include "sound/events.h"
#include "sprites.h"

// No flag tells all these scenes apart from play. They are known by the player's picture, or by what is heard.
static bool any_plays(std::initializer_list<const char*> events) {
  return std::any_of(events.begin(), events.end(),
                     [](const char* event) { return sound_event_instance_is_playing(event); });
}

static bool scene_begins(const obj_player& player) {
  return player.sprite == player.spr_entergate || exists<obj_endlevelfade>() ||
         any_plays({"event:/sfx/enemies/jumpscare", "event:/music/rank"});
}

static bool play_begins(const obj_player& player) {
  const bool wears_suit = player.sprite == spr_pepanimatronic;  // a jump scare leaves him in it
  return player.sprite == player.spr_walkfront || wears_suit ||
         any_plays({"event:/sfx/pep/screamboss", "event:/music/boss/noise", "event:/music/boss/dizirozad",
                    "event:/music/boss/vigilante", "event:/music/boss/fakepep", "event:/music/boss/zerodizaz"});
}

void fade_touch_controls() {
  constexpr double faded_out = 1.1;  // more than their full opacity, from which it is subtracted
  const auto* player = first<obj_player1>();
  if (!player) return;
  for (auto& touch : all<obj_touch>()) {
    double& faded = touch.offsetfancy;
    if (faded < faded_out && scene_begins(*player)) faded = Approach(faded, faded_out, 0.1);
    if (faded > 0 && play_begins(*player)) faded = Approach(faded, 0, 0.1);
  }
}
