#pragma once
// How a player gets each form: the thing that gives it, and the keys that take it.

#include <algorithm>
#include <stdexcept>
#include <string_view>

#include "global.h"
#include "player/core/who_is_played.h"
#include "tests/stage.h"

struct Giver {
  std::string_view form;
  const char* kind;
  const char* keys;               // they take the form; afterwards the player can move
  double above = 0, right = 0;    // place of the giver: pixels above and to the right of the player
  bool outlasts_portals = false;  // the player keeps the form in a secret portal
};

inline constexpr Giver givers[] = {
    {.form = "knight", .kind = "obj_swordstone", .keys = "slap?knightpep none*100", .outlasts_portals = true},
    {.form = "box", .kind = "obj_boxcrusher", .keys = "none?boxxedpep none*50", .above = 100},
    {.form = "barrel", .kind = "obj_barrel", .keys = "jump*4 none?barrel none*20"},
    {.form = "hen", .kind = "obj_duva", .keys = "none?duva none*20"},
    {.form = "ghost", .kind = "obj_ghosthazard", .keys = "none?ghost", .right = -96},
    {.form = "rocket", .kind = "obj_rocket", .keys = "none?rocket", .above = 4},
    {.form = "dustbin", .kind = "obj_trash", .keys = "none?trashjump"},
    {.form = "grave", .kind = "obj_gravesurfing", .keys = "none?trashroll"},
    {.form = "bubble", .kind = "obj_antigrav", .keys = "none?antigrav"},
    {.form = "balloon", .kind = "obj_balloongrabbable", .keys = "none?balloon"},
    {.form = "pepper", .kind = "obj_pizzapepper", .keys = "none?jetpackjump"},
    {.form = "bomb", .kind = "obj_bombdelete", .keys = "slap?bombdelete"},
    {.form = "fire mouth", .kind = "obj_kentukykenny_projectile", .keys = "none*80", .outlasts_portals = true},
    {.form = "cheese", .kind = "obj_cheeseblob", .keys = "none*60"},
    {.form = "washing machine", .kind = "obj_washingmachinemount", .keys = "none?hookshot", .above = -10},
};

// Forms, rides and guns that a test puts on the player directly. How he gets them is played in their rooms.
inline constexpr struct WornForm {
  std::string_view form;
  void (*put_on)(obj_player&);
} worn_forms[] = {
    {"rider", [](obj_player&) { scr_switchvavevar(); }},
    {"steed", [](obj_player& player) { player.state = states::rideweenie; }},
    {"car", [](obj_player& player) { player.state = states::motorcycle; }},
    {"suit", [](obj_player& player) { player.state = states::animatronic; }},
    {"shotgun", [](obj_player& player) { player.shotgunAnim = true; }},
    {"revolver", [](obj_player&) { global.pistol = true; }},
};

// Gives the player a form, or "nothing". The giver faces as he does, and is removed afterwards.
inline void give(Stage& s, std::string_view form) {
  if (form == "nothing") return;
  const auto* worn = std::ranges::find(worn_forms, form, &WornForm::form);
  if (worn != std::end(worn_forms)) return worn->put_on(s.player());
  const auto* giver = std::ranges::find(givers, form, &Giver::form);
  if (giver == std::end(givers)) throw std::logic_error("nothing gives " + std::string(form));
  const obj_player& player = s.player();
  const AnyRef made = make(*kind_named(giver->kind), player.x + giver->right, player.y - giver->above);
  made.get()->scale_x = player.xscale;
  s.play(giver->keys);
  if (made.exists()) remove(*made.get());
}

// A hall of so many cells, with the player in the middle of its floor
inline TerrainText hall_of(int wide, int high) {
  TerrainText rows(high, "#" + std::string(wide - 2, '.') + "#");
  rows.front() = rows.back() = std::string(wide, '#');
  rows[high - 2][wide / 2] = 'P';
  return rows;
}
