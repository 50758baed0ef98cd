#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/solids.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/hazards/junk.h"
#include "presentation/camera.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/knight.h"

DEFINE_KIND(obj_swordstone)
DEFINE_KIND(obj_thunder)

obj_swordstone::obj_swordstone() {
  sprite = spr_swordstone;
  frame_speed = 0;
  depth = 10;
}

// In the level editor, a stone that is placed in the air drops to the floor.
void obj_swordstone::create() {
  if (current_room() != "rm_editor") return;
  for (int drop = 0; drop < cell; ++drop) {
    if (!touching<obj_solid>(x, y + drop + 1)) continue;
    y += drop;
    return;
  }
}

void obj_swordstone::step() {
  if (current_room() == "rm_editor") return;
  const auto* player = first<obj_player1>();
  const bool taken = player && wears(*player, traits::knight);
  sprite = taken ? spr_swordstonetaken : spr_swordstone;
  frame = 0;
  if (taken && ID) remove(*ID);
  const bool shows_hint = !taken && current_room() != "boss_zerodizaz";  // the last fight gives no hints
  if (!shows_hint || ID.exists()) return;
  ID = make<obj_grabmarker>(x, y - 20);
  ID->ID = this;
  ID->offset.y = -20;
}

void obj_swordstone::touch(obj_player& player) {
  if (!player.grounded || sprite != spr_swordstone || !player.is(traits::grabs)) return;
  sound_event_one_shot_3d("event:/sfx/knight/start", player.x, player.y);
  frame = 1;  // without the sword; from the next frame on, `step` shows the stone as taken
  player.state = states::knightpep;
  player.show(player.spr_knightpepstart);
  player.frame_speed = 0.35;
  player.movespeed = player.hsp = player.vsp = 0;
  notification_push(Notice::sword_drawn, {current_room()});
  create_transformation_tip(lang_get_value("knighttip"), "knight");
}

obj_thunder::obj_thunder() {
  sprite = spr_thunder;
  frame_speed = 0.35;
  depth = -10;
}

void obj_thunder::step() {
  y += 15;
  if (box().top > room_height()) remove(*this);  // it starts above the room
}

void obj_thunder::touch(obj_player& player) {
  if (player.state != states::knightpep) return;
  player.show(player.spr_knightpepthunder);
  GamepadSetVibration(player.is<obj_player1>() ? 0 : 1, 1, 1, 0.9);
  sound_event_instance_play(global.snd_thunder);
  remove(*this);
  shake(10, 30);
}
