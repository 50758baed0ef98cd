#include "attic/player/heat.h"

#include "enemies/framework/baddie.h"
#include "frame/languages.h"
#include "global.h"
#include "player/core/effects.h"
#include "presentation/hud/television.h"

static constexpr int raging_style = 2;  // from this `stylethreshold` on, enemies rage

static void show_heat(const std::string& message) {
  for (auto& copy : all<obj_heatafterimage>()) copy.visible = global.baddierage;
  for (auto& television : all<obj_tv>()) {
    television.message = message;
    television.showtext = true;
    television.alarms[obj_tv::shout_ends] = 200;
  }
}

void scr_heatup() {
  ++global.baddiespeed;
  if (global.stylethreshold >= raging_style) global.baddierage = true;
  show_heat(lang_get_value("shout_heatup"));
}

void scr_heatdown() {
  --global.baddiespeed;
  if (global.stylethreshold < raging_style) global.baddierage = false;
  if (exists<obj_baddie>()) show_heat(lang_get_value("shout_heatdown"));
}
