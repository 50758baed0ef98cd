#pragma once
// How a player gets each form: the thing that gives it, and the keys that take it.

#include <string_view>

#include "global.h"
#include "player/core/looks.h"
#include "tests/stage.h"

struct Giver {
  std::string_view form;
  const char* kind;
  const char* keys;   // they take the form; afterwards the player can move
  double above = 0;   // place of the giver: pixels above the player, and ahead of him
  double ahead = 0;
};

inline constexpr Giver givers[] = {
    {"knight", "obj_swordstone", "slap?knightpep none*100"},
    {"box", "obj_boxcrusher", "none?boxxedpep none*50", 100},
    {"barrel", "obj_barrel", "jump*4 none?barrel none*20"},
    {"hen", "obj_duva", "none?duva none*20"},
    {"ghost", "obj_ghosthazard", "none?ghost", 0, -96},
    {"rocket", "obj_rocket", "none?rocket", 4},
    {"dustbin", "obj_trash", "none?trashjump"},
    {"grave", "obj_gravesurfing", "none?trashroll"},
    {"bubble", "obj_antigrav", "none?antigrav"},
    {"balloon", "obj_balloongrabbable", "none?balloon"},
    {"pepper", "obj_pizzapepper", "none?jetpackjump"},
    {"bomb", "obj_bombdelete", "slap?bombdelete"},
    {"fire mouth", "obj_kentukykenny_projectile", "none*80"},
    {"cheese", "obj_cheeseblob", "none*60"},
    {"washing machine", "obj_washingmachinemount", "none?hookshot", -10},
};

// Forms that a test puts on directly. How the player gets them is played in their rooms.
inline constexpr struct Outfit {
  std::string_view form;
  void (*put_on)(obj_player&);
} outfits[] = {
    {"rider", [](obj_player&) { scr_switchvavevar(); }},
    {"steed", [](obj_player& player) { player.state = states::rideweenie; }},
    {"car", [](obj_player& player) { player.state = states::motorcycle; }},
    {"suit", [](obj_player& player) { player.state = states::animatronic; }},
    {"shotgun", [](obj_player& player) { player.shotgunAnim = true; }},
    {"revolver", [](obj_player&) { global.pistol = true; }},
};

// Gives the player a form. Its giver faces as he does, and is removed afterwards.
inline void give(Stage& s, std::string_view form) {
  if (form == "nothing") return;
  if (const auto* outfit = std::ranges::find(outfits, form, &Outfit::form); outfit != std::end(outfits))
    return outfit->put_on(s.player());
  const auto* giver = std::ranges::find(givers, form, &Giver::form);
  if (giver == std::end(givers)) throw std::logic_error("nothing gives " + std::string(form));
  const obj_player& player = s.player();
  const AnyRef made = make(*kind_named(giver->kind), player.x + giver->ahead, player.y - giver->above);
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
