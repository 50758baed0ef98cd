/*
 * Burns whoever gets into sauce, and spreads it. Strips and the rising surface look for the player
 * in `step`; enemies and bombs reach a strip through `touch`. A destroyed pot turns into a falling
 * one, whose own destruction makes the strip in the basin.
 */
#include "level/objects/hazards/sauce.h"

#include "frame/notifications.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/fire.h"

DEFINE_KIND(obj_boilingsauce)
DEFINE_KIND(obj_risingboilingsauce)
DEFINE_KIND(obj_lavapot)
DEFINE_KIND(obj_lavapotfall)

obj_boilingsauce::obj_boilingsauce() {
  sprite = spr_boilingsauce;
  depth = 101;
}
void obj_boilingsauce::step() {
  auto* player = touching<obj_player>(x, y - 1);
  if (!player || !can_burn(*player)) return;
  if (player->character == "V") return player->scr_hurtplayer(*this);  // "V", of earlier plans, takes no forms
  if (player->state != states::fireass) notification_push(Notice::burnt_by_sauce);
  scorch(*player, /*rise=*/20);
  sound_event_one_shot_3d("event:/sfx/pep/burn", player->x, player->y);
}

void obj_boilingsauce::touch(obj_canongoblinbomb& bomb) {
  make<obj_bombexplosion>(bomb.x, bomb.y);
  destroy(bomb);
}

obj_risingboilingsauce::obj_risingboilingsauce() {
  sprite = spr_risingboilingsauce;
  depth = -100;
}

// Leaves a strip of sauce for every 20 pixels that it has risen. Each strip covers the crest of the one below.
void obj_risingboilingsauce::alarm(int) {
  // Set again before the return below, or the first try that leaves no strip would be the last.
  alarms[leaves_strip] = pause;
  // A try comes every 10 * 0.5 = 5 pixels of rise. After 15 the tested point is still 1 pixel
  // below the last strip's `y`; after 20 it is 4 above, and a new strip is due.
  const bool last_strip_is_close = first_at<obj_boilingsauce>(x + sign(scale_x), y + 16);
  if (last_strip_is_close || outside_room()) return;
  auto& sauce = make<obj_boilingsauce>(x, y);
  sauce.scale_x = scale_x;
  sauce.scale_y = scale_y;
}

void obj_risingboilingsauce::step() {
  if (auto* player = touching<obj_player>(x, y - 1); player && can_burn(*player)) set_on_fire(*player, /*rise=*/25);
  if (global.panic && !outside_room()) y -= 0.5;
}

obj_lavapot::obj_lavapot() { sprite = spr_lavapot; }
void obj_lavapot::destroyed() { make<obj_lavapotfall>(x, y); }

obj_lavapotfall::obj_lavapotfall() {
  sprite = spr_lavapotfall;
  grav = 0.25;
}
void obj_lavapotfall::step() {
  scr_collide();
  if (grounded) return destroy(*this);
  // `remove` skips `destroyed`, so a pot that falls out of the room fills no basin.
  if (outside_room(100)) remove(*this);
}

void obj_lavapotfall::destroyed() {
  constexpr Point basin{1632, 1824};  // in the one room that has pots
  make<obj_boilingsauce>(basin.x, basin.y).scale_x = 4;
  shake(15, 30);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  for (int i = 0; i < 5; ++i) create_debris(x, y, spr_lavapot_debris).frame = i;
}
