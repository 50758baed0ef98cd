// Sends a player back who has left the room below or above: a picture of a fault covers the screen, and then he stands
// where he came in. If he has lost the level, he goes to the hub instead, or to the beginning of the lap.

#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/checkpoint.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/hallways.h"
#include "player/core/frame.h"
#include "player/core/player.h"
#include "player/core/technical_difficulty.h"
#include "presentation/camera.h"
#include "presentation/palette.h"
#include "sprites.h"

// ---- After a lost level ------------------------------------------------------------------------

static void go_back_to_hub(obj_player& player) {
  player.targetDoor = back_to_hub;
  scr_playerreset();
  for (auto& each : all<obj_player>()) each.x = each.y = -1000;
  make<obj_backtohub_fadeout>();
  global.leveltorestart = {};
  global.leveltosave.clear();
}

// Once a player who has lost the level is out of sight, the lap begins anew, if it may, or he goes back to the hub.
static void leave_lost_level(obj_player& player) {
  constexpr double below_picture = 100;  // pixels. obj_timesup holds a player above that line while it asks him
  const double out_of_sight = std::max<double>(2 * room_height(), draw::height() + below_picture);
  if (player.y <= out_of_sight) return;
  if (lap_restarts_unasked()) instance_create_unique<obj_respawnfade>(0, 0);
  else if (!exists<obj_backtohub_fadeout>()) go_back_to_hub(player);
}

// ---- Out of the room ---------------------------------------------------------------------------

// Whether the player is on his way to another place, so that being outside the room is no fall.
static bool travels(const obj_player& player) {
  const bool restarts = player.restartbuffer > 0 || global.levelreset;
  const bool is_moved = player.in(states::gotoplayer, states::backtohub);
  const bool falls_through_shaft = player.arrives.by == Arrival::shaft || player.touching<obj_verticalhallway>();
  const bool is_covered = leaving_room() || exists<obj_backtohub_fadeout>() || exists<obj_technicaldifficulty>();
  return restarts || is_moved || falls_through_shaft || is_covered;
}

static void fall_out_of_room(obj_player& player) {
  shake(3, 3);
  if (player.state == states::ghostpossess) {
    player.state = states::ghost;
    player.sprite = player.spr_ghostidle;
  }
  notification_push(Notice::fell_out_of_room, {player, player.state});
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, room_height() - 100);
  // The place does not matter, as the picture covers the whole screen.
  auto& screen = make<obj_technicaldifficulty>(player.x, player.y + screen_height);
  screen.playerid = player;
  const Sprite cards[] = {spr_technicaldifficulty_vavazuz1, spr_technicaldifficulty_vavazuz2,
                          spr_technicaldifficulty_vavazuz3};
  screen.sprite = player.isvavevar ? spr_technicaldifficulty_vavevar : in_his_looks(chance_of_looks.one_of(cards));
  player.state = states::actor;
  player.visible = false;
  player.hsp = 0;
  player.vsp = 10;
}

static void park(obj_player& player) {
  player.state = states::titlescreen;
  player.x = player.y = -100;  // just out of sight
}

static bool is_outside(const obj_player& player) {
  constexpr double above = 800, below = 300;  // pixels beyond the room's edges
  return player.y < -above || player.y > room_height() + below;
}

// Looks in each frame whether the player has fallen, and sends him back.
void catch_fallen_player(obj_player& player) {
  if (player.restartbuffer > 0) --player.restartbuffer;
  if (player.state == states::gameover) return leave_lost_level(player);
  if (!is_outside(player) || travels(player)) return;
  const RoomFacts& room = room_facts();
  if (room.without_pits) return;
  if (room.without_player) park(player);
  else fall_out_of_room(player);
}
