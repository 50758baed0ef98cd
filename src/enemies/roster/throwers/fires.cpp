#include "enemies/roster/throwers/fires.h"

#include "enemies/framework/hurtboxes.h"
#include "frame/languages.h"
#include "frame/solids.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_kentukykenny_projectile)
DEFINE_KIND(obj_kentukylenny_projectile)

// ---- The drumstick's fire ----------------------------------------------------------------------

static constexpr int frames_to_flame = 10;  // from one flame that it loses to the next

void obj_kentukykenny_projectile::create() {
  sprite = spr_kentukykenny_projectile;
  frame_speed = 0.35;
  depth = -1;
  alarms[next_flame] = frames_to_flame;
}
void obj_kentukykenny_projectile::alarm(int) {
  create_debris(x, y, spr_firemouthflame);
  alarms[next_flame] = frames_to_flame;
}
void obj_kentukykenny_projectile::step() {
  constexpr double speed = 4;  // pixels a frame
  x += speed * scale_x;
  if (touching<obj_solid>() || outside_room()) destroy(*this);
}
void obj_kentukykenny_projectile::touch(obj_parryhitbox& parry) {
  if (!parry.sends_back(*this)) return;
  turn_round(*this);
  parry.parry(*this, obj_parryhitbox::goes_along);
}

static void make_breathe_fire(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/firemouth/start", player.x, player.y);
  create_transformation_tip(lang_get_value("firemouthtip"), "firemouth");
  player.hsp = player.movespeed = 0;
  player.state = states::firemouth;
  player.show(player.spr_firemouthintro);
}
void obj_kentukykenny_projectile::touch(obj_player& player) {
  if (player.character == "V") return player.scr_hurtplayer(*this);  // "V", of earlier plans, takes no forms
  const bool is_safe = player.beyond_reach() || player.hurted || player.state == states::parry;
  if (is_safe || player.is_transformed()) return;
  make_breathe_fire(player);
  destroy(*this);
}

// ---- The fire of the drumstick in other colours ------------------------------------------------

void obj_kentukylenny_projectile::create() {
  sprite = spr_kentukylenny_projectile;
  frame_speed = 0.35;
  depth = -99;
}
void obj_kentukylenny_projectile::step() {
  constexpr double gain = 0.5;  // pixels a frame, in every frame
  x += hsp * scale_x;
  hsp += gain;
  if (outside_view()) destroy(*this);
}
void obj_kentukylenny_projectile::touch(obj_player& player) {
  player.scr_hurtplayer(*this);
  for (int i = 0; i < 6; ++i) make<obj_firemouthflame>(x, y);
  destroy(*this);
}
