#include "attic/player/heat.h"

#include "enemies/framework/baddie.h"
#include "frame/languages.h"
#include "global.h"
#include "player/core/heat_copies.h"
#include "presentation/hud/television.h"

DEFINE_KIND(obj_stylebar)

void obj_stylebar::create() {
  global.style = global.stylethreshold = 0;
  global.baddiespeed = 1;
  global.baddierage = false;
}

static constexpr int raging_style = 2;  // from this `stylethreshold` on, enemies rage

// Copies of the player tremble around him while enemies rage.
static void show_heated_copies() {
  for (auto& copy : all<obj_heatafterimage>()) copy.visible = global.baddierage;
}

static void shout(const std::string& message) {
  for (auto& television : all<obj_tv>()) {
    television.message = message;
    television.showtext = true;
    television.alarms[obj_tv::shout_ends] = 200;
  }
}

void scr_heatup() {
  ++global.baddiespeed;
  if (global.stylethreshold >= raging_style) global.baddierage = true;
  show_heated_copies();
  shout(lang_get_value("shout_heatup"));
}

void scr_heatdown() {
  --global.baddiespeed;
  if (global.stylethreshold < raging_style) global.baddierage = false;
  show_heated_copies();
  if (exists<obj_baddie>()) shout(lang_get_value("shout_heatdown"));
}
