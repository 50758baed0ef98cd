// The hen on the ground, her well, the corn to which she goes, the hook that she catches, and hens that follow.

#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/hen.h"

DEFINE_KIND(obj_duva)
DEFINE_KIND(obj_well)
DEFINE_KIND(obj_mortgrain)
DEFINE_KIND(obj_morthook)
DEFINE_KIND(obj_chickenfollow)
DEFINE_KIND(obj_chickenpickup)
DEFINE_KIND(obj_mortfollow)

// ---- The hen on the ground, and her well --------------------------------------------------------

obj_duva::obj_duva() {
  sprite = spr_mortspawn;
  mask = spr_player_mask;
  frame_speed = 0.35;
  vsp = -10;
}

// The hen hops out of the well, falls, lands and stands.
void obj_duva::step() {
  if (sprite == spr_mortspawn && at_last_frame()) sprite = spr_mortfall;
  if (sprite == spr_mortfall && grounded) show(spr_mortland);
  if (sprite == spr_mortland && at_last_frame()) sprite = spr_mortidle;
  scr_collide();
  if (y > room_height() + 100) remove(*this);
}

void obj_duva::touch(obj_player& player) {
  const bool still_hops_out = sprite == spr_mortspawn;
  const bool cannot_carry_her = has_hen(player) || player.state == states::ridecow;
  if (still_hops_out || cannot_carry_her || player.beyond_reach()) return;
  lose_feathers(player, 6);
  instance_create_unique<obj_mortfollow>(player.x, player.y);  // seen only as a flash
  player.state = states::duva;
  player.movespeed = player.hsp;
  sound_event_one_shot_3d("event:/sfx/duva/mortpickup", player.x, player.y);
  create_transformation_tip(lang_get_value("morttip"), "morttip");
  remove(*this);
}

obj_well::obj_well() {
  sprite = spr_well;
  depth = 10;
}

void obj_well::touch(obj_player1& player) {
  if (ID.exists() || has_hen(player)) return;
  for (auto& stray : all<obj_duva>()) remove(stray);
  ID = make<obj_duva>(x, y - 50);
}

// ---- Corn and hook ------------------------------------------------------------------------------

obj_mortgrain::obj_mortgrain() {
  sprite = spr_mortgrain;
  frame_speed = 0.35;
  visible = true;
}

void obj_mortgrain::room_start() {
  if (global.saveroom.holds(id())) sprite = spr_corneaten;
}

void obj_mortgrain::step() {
  for (const int side : {-1, 1}) {
    auto* player = touching<obj_player>(x + side, y);
    if (!player || player->state != states::duva) continue;
    hand_over(*player, states::normal);
    global.saveroom.add(id());
    sprite = spr_corneaten;  // this sprite has no box, and blocks nobody
  }
}

obj_morthook::obj_morthook() {
  sprite = spr_morthook;
  frame_speed = 0.35;
}

// The hook is bright as soon as any player has the hen.
void obj_morthook::step() {
  alpha = 0.5;
  for (const auto& player : all<obj_player>())
    if (has_hen(player)) alpha = 1;
}

// ---- What follows the player --------------------------------------------------------------------

obj_chickenfollow::obj_chickenfollow() {
  yoffset = 0;
  sprite = spr_mortidle;
}

void obj_chickenfollow::end_step() {
  const double before = x;
  obj_followcharacter::end_step();
  sprite = x != before ? spr_mortwalk : spr_mortidle;
}

obj_chickenpickup::obj_chickenpickup() {
  sprite = spr_chickenpickup;
  content = &obj_chickenfollow::kind;
}

void obj_mortfollow::create() {
  obj_followcharacter::create();
  sprite = idlespr = spr_mortidle;
  walkspr = spr_mortwalk;
  make<obj_parryeffect>(x, y).sprite = spr_taunteffect;
}
