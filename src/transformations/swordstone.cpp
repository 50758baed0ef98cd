#include "transformations/swordstone.h"

#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/solids.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/hazards/junk.h"
#include "presentation/camera.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_swordstone)
DEFINE_KIND(obj_thunder)

obj_swordstone::obj_swordstone() {
  sprite = spr_swordstone;
  frame_speed = 0;
  depth = 10;
}

// In the level editor, a stone that is placed in the air drops to the floor.
void obj_swordstone::create() {
  if (!is_editor(current_room())) return;
  int drop = 0;
  while (drop < cell && !touching<obj_solid>(x, y + drop + 1)) ++drop;
  if (drop < cell) y += drop;
}

void obj_swordstone::step() {
  if (is_editor(current_room())) return;
  const auto* player = first<obj_player1>();
  const bool is_taken = player && wears(*player, traits::knight);
  show(is_taken ? spr_swordstonetaken : spr_swordstone);
  if (!is_taken) show_hand();
  else if (ID) remove(*ID);
}

void obj_swordstone::show_hand() {
  if (ID.exists() || is_last_fight(current_room())) return;  // the last fight gives no hints
  constexpr int above_stone = 20;  // pixels
  auto& hand = make<obj_grabmarker>(x, y - above_stone);
  hand.ID = this;
  hand.offset.y = -above_stone;
  ID = hand;
}

void obj_swordstone::touch(obj_player& player) {
  const bool holds_sword = sprite == spr_swordstone;
  if (!holds_sword || !player.grounded || !player.is(traits::grabs)) return;
  sound_event_one_shot_3d("event:/sfx/knight/start", player.x, player.y);
  frame = 1;  // without the sword; from the next frame on, `step` shows the stone as taken
  player.state = states::knightpep;
  player.show(player.spr_knightpepstart);
  player.frame_speed = 0.35;
  player.movespeed = player.hsp = player.vsp = 0;
  notification_push(Notice::sword_drawn);
  create_transformation_tip(lang_get_value("knighttip"), "knight");
}

obj_thunder::obj_thunder() {
  sprite = spr_thunder;
  frame_speed = 0.35;
  depth = -10;
}

void obj_thunder::step() {
  y += 15;
  if (box().top > room_height()) remove(*this);  // a bolt above the room is still on its way
}

void obj_thunder::touch(obj_player& player) {
  if (player.state != states::knightpep) return;
  player.show(player.spr_knightpepthunder);
  GamepadSetVibration(player.is<obj_player1>() ? 0 : 1, 1, 1, 0.9);
  sound_event_instance_play(global.snd_thunder);
  remove(*this);
  shake(10, 30);
}
