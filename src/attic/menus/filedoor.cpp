// The door of a save, in the older title screen.

#include "attic/menus/title.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_filedoor)

obj_filedoor::obj_filedoor() : targetRoom(room_named("characterselect")) {
  sprite = spr_filedoor;
  frame_speed = 0.35;
  depth = 50;
}

void obj_filedoor::step() {
  const auto* player = first<obj_player1>();
  constexpr double near = 50;         // pixels
  constexpr int until_next_step = 2;  // frames. The text is shouted anew in each, as long as the player is near
  if (!player || box_distance(*this, *player) > near) return;
  const char* threat = player->state == states::bombdelete ? "DELETE " : "";
  tv_shout(concat(threat, "FILE ", file), until_next_step);
}

static bool a_scene_moves_players() {
  for (const auto& player : all<obj_player>())
    if (player.state == states::actor) return true;
  return false;
}

bool obj_filedoor::is_entered_by(const obj_player& player) const {
  const int stands_below = player.character == "M" ? 55 : 50;  // pixels from the door's origin to that of the player
  const bool stands_at_door = player.grounded && player.y == y + stands_below;
  return player.is<obj_player1>() && player.key_up && stands_at_door;
}

// A player who carries a bomb only blows himself up. The television promises to delete the save, but it stays.
void obj_filedoor::touch(obj_player& player) {
  if (!is_entered_by(player) || a_scene_moves_players() || exists<obj_fadeout>()) return;
  if (player.is(traits::walks_in)) go_in(player);
  else if (player.state == states::bombdelete) make<obj_bombexplosion>(player.x, player.y);
}

void obj_filedoor::go_in(obj_player& player) {
  const bool slot_is_ours = savesystem().lock_slot(file);
  if (!slot_is_ours) return;
  global.currentsavefile = file;
  gamesave_async_load();
  centre_view();
  global.saveroom.add(id());  // every door notes that it was used
  player.sprite = player.spr_lookdoor;
  for (auto& one : all<obj_player>()) {
    one.lastroom = current_room();
    one.frame = 0;
    one.state = states::door;
  }
  fade_to(targetRoom, targetDoor);
}
