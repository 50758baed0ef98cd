// Prepares each room of a random run for a player who has not come through its level. What he needs there stands in the
// room's obj_secretportalstart. A room without one needs nothing.

#include "global.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/escape/portals.h"
#include "level/cycle/finds/secret_portals.h"
#include "level/cycle/run/random_runs.h"
#include "level/cycle/run/run.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/core/footsteps.h"
#include "player/core/player.h"
#include "player/core/who_is_played.h"
#include "player/moveset/guns.h"
#include "sprites.h"

static void clear_out(const Kind* kind) {
  if (!kind) return;
  for (Instance& one : all(*kind)) remove(one);
}

static void clear_side_games() {
  for (Instance* one : std::vector(Instance::kind.members))
    if (dynamic_cast<const SideGame*>(one)) remove(*one);
}

// Removes the metal blocks that bar the way. Those that hide a secret stay: without them, their tiles would be a wall
// that stops nobody.
static void open_metal_walls() {
  for (auto& metal : all<obj_metalblock>())
    if (!metal.is<obj_secretmetalblock>()) remove(metal);
}

static void clear_room(const obj_secretportalstart* needs) {
  clear_out(&Footsteps::kind);
  if (!needs || !needs->side_games) clear_side_games();
  if (needs) std::ranges::for_each(needs->without, clear_out);
  if (global.laps >= 2) open_metal_walls();  // from the third lap on
}

// Of the last level the player keeps only his toppins and his combo.
static void leave_level_behind(obj_player& player) {
  const bool dropped = global.combodropped;
  clear_setting();
  global.combodropped = dropped;
  global.key_inv = false;
  end_parts_of_level();
  player.forget_form_and_moves();
}

// The picture with which a player in this form comes out of the portal.
static Sprite picture_of_form(const obj_player& player, int form) {
  if (form == states::knightpepslopes) return player.spr_knightpepdownslope;
  if (form == states::firemouth) return player.spr_firemouth;
  if (form == states::boxxedpep) return player.spr_boxxedpepintro;
  return player.spr_idle;
}

static void change_character(obj_player& player, bool rides) {
  if (rides == player.isvavevar) return;
  if (rides) scr_switchvavevar();
  else scr_switchvavazuz();
  player.state = states::actor;  // the player is still inside the portal
  player.visible = false;
}

// Stores the form in which the portal then lets the player out: see `take_stored_form`.
static void store_form_of_room(obj_player& player, int form) {
  player.tauntstoredstate = form;
  player.tauntstoredsprite = picture_of_form(player, form);
  player.tauntstoredmovespeed = 0;
  player.sprite = player.spr_idle;  // not the last picture of the other character
}

static void prepare(obj_player& player, const obj_secretportalstart* needs) {
  leave_level_behind(player);
  player.xscale = 1;
  const int named = needs ? states::named(needs->form) : -1;  // -1: no form
  const int form = named >= 0 ? named : states::normal;
  change_character(player, form == states::ratmount);
  store_form_of_room(player, form);
  global.noisejetpack = needs && needs->jetpack;
  if (!needs) return;
  if (needs->shotgun && global.laps == 0) carry_shotgun(player);  // later rounds are run without it
  if (needs->with) make(*needs->with, player.x, player.y);
}

void obj_randomsecret::room_start() {
  const auto* needs = first<obj_secretportalstart>();
  clear_room(needs);
  if (current_room() != home()) clear_out(&obj_lapportal::kind);
  auto* player = first<obj_player1>();
  if (player && player->targetDoor == to_random_room) prepare(*player, needs);
}
