/*
 * Three projectiles move themselves in `step` and call `destroy` once they have left the room or
 * the view, the first also when it meets a solid. What a contact does is settled in `touch`: the
 * first fire changes the player's state, the second hurts him, and the third scorches him upwards.
 * Where `touch` returns early, the projectile flies on and may touch him again in a later frame.
 */
#include "enemies/roster/fires.h"

#include "enemies/framework/hurtboxes.h"
#include "frame/languages.h"
#include "frame/solids.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/fire.h"
#include "transformations/form.h"

DEFINE_KIND(obj_kentukykenny_projectile)
DEFINE_KIND(obj_kentukylenny_projectile)
DEFINE_KIND(obj_farmerbaddie3_projectile)

// ---- The fire that makes a player breathe fire -------------------------------------------------

static constexpr int frames_to_flame = 10;  // from one flame that it loses to the next

void obj_kentukykenny_projectile::create() {
  sprite = spr_kentukykenny_projectile;
  frame_speed = 0.35;
  depth = -1;
  alarms[0] = frames_to_flame;
}
// Sets its own alarm again, or the trail would end after one flame.
void obj_kentukykenny_projectile::alarm(int) {
  create_debris(x, y, spr_firemouthflame);
  alarms[0] = frames_to_flame;
}
void obj_kentukykenny_projectile::step() {
  // `scale_x` gives the direction as well as the picture's side: 4 pixels to the right at 1, 4 to
  // the left at -1.
  x += 4 * scale_x;
  if (touching<obj_solid>() || outside_room()) destroy(*this);
}
void obj_kentukykenny_projectile::touch(obj_parryhitbox& parry) {
  if (!parry.turns(*this)) return;
  turn_round(*this);
  parry.parry(*this, obj_parryhitbox::goes_along);
}

static void make_breathe_fire(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/firemouth/start", player.x, player.y);
  create_transformation_tip(lang_get_value("firemouthtip"), "firemouth");
  player.hsp = player.movespeed = 0;
  player.state = states::firemouth;
  player.sprite = player.spr_firemouthintro;
  player.frame = 0;
}

void obj_kentukykenny_projectile::touch(obj_player& player) {
  if (player.character == "V") return player.scr_hurtplayer(*this);  // a character of earlier plans
  // In these cases the fire is not used up. A parrying player is left alone here, so that the
  // parry hitbox can deal with the fire.
  if (player.beyond_reach() || player.hurted || player.state == states::parry || player.is_transformed()) return;
  make_breathe_fire(player);
  destroy(*this);
}

// ---- The fire that only hurts ------------------------------------------------------------------

void obj_kentukylenny_projectile::create() {
  sprite = spr_kentukylenny_projectile;
  frame_speed = 0.35;
  depth = -99;
}
void obj_kentukylenny_projectile::step() {
  // `hsp` is a speed without a side, which `scale_x` supplies. It grows after the move: from 0,
  // the first ten frames add 0, 0.5, 1 and so on up to 4.5, or 22.5 pixels.
  x += hsp * scale_x;
  hsp += 0.5;
  if (outside_view()) destroy(*this);
}
void obj_kentukylenny_projectile::touch(obj_player& player) {
  player.scr_hurtplayer(*this);
  for (int i = 0; i < 6; ++i) make<obj_firemouthflame>(x, y);
  destroy(*this);
}

// ---- What the chilli throws up -----------------------------------------------------------------

void obj_farmerbaddie3_projectile::create() {
  sprite = spr_farmerbaddie3_projectile;
  frame_speed = 0.35;
  // Upwards is negative. With 0.8 added after each move, it rises for 20 frames, by 16, 15.2 and
  // so on down to 0.8, which makes 168 pixels, and then falls.
  vsp = -16;
  grav = 0.8;
}
void obj_farmerbaddie3_projectile::step() {
  x += hsp;
  y += vsp;
  vsp += grav;
  if (outside_room()) destroy(*this);
}
void obj_farmerbaddie3_projectile::touch(obj_player& player) {
  if (player.state == states::backbreaker || !burns(player)) return;
  constexpr double rise = 25;  // pixels a frame
  player.hsp = 0;
  scorch(player, rise);
  // Both flags are set after `scorch`, so these values hold whatever it did to them.
  player.fireasslock = true;  // he cannot steer before he falls
  player.hurted = false;      // the grace after an earlier hit ends
  sound_event_one_shot_3d("event:/sfx/pep/burn", player.x, player.y);
  destroy(*this);
}
void obj_farmerbaddie3_projectile::destroyed() { create_particle(x, y, Puff::poof); }
