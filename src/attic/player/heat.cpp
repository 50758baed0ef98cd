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

static constexpr int raging_style = 2;    // from this `stylethreshold` on, enemies rage
static constexpr int news_of_heat = 200;  // frames for which the television tells of it

// Copies of the player tremble around him while enemies rage.
static void show_heated_copies() {
  for (auto& copy : all<obj_heatafterimage>()) copy.visible = global.baddierage;
}

void scr_heatup() {
  ++global.baddiespeed;
  if (global.stylethreshold >= raging_style) global.baddierage = true;
  show_heated_copies();
  tv_shout(lang_get_value("shout_heatup"), news_of_heat);
}

void scr_heatdown() {
  --global.baddiespeed;
  if (global.stylethreshold < raging_style) global.baddierage = false;
  show_heated_copies();
  if (exists<obj_baddie>()) tv_shout(lang_get_value("shout_heatdown"), news_of_heat);
}
