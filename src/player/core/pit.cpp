// A player who leaves the room below or above: after a picture of a fault, he is back where he entered it. After a lost
// level, he goes back to the hub, or to the beginning of the lap.

#include "player/core/pit.h"

#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/screen_fit.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/checkpoint.h"
#include "level/cycle/run/losing.h"
#include "level/objects/passages/doors.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/hallways.h"
#include "player/core/frame.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_technicaldifficulty)

// ---- After a lost level ------------------------------------------------------------------------

static void go_back_to_hub(obj_player& player) {
  player.targetDoor = "HUB";
  scr_playerreset();
  if (auto* leader = first<obj_player1>()) {
    leader->frame = 0;
    leader->tint = white;
    leader->visible = true;
  }
  for (auto& each : all<obj_player>()) each.x = each.y = -1000;
  make<obj_backtohub_fadeout>();
  global.leveltorestart = {};
  global.leveltosave.clear();
}

// A player who has lost the level has fallen out of sight. The lap begins anew, if it may, or he goes back to the hub.
static void leave_lost_level(obj_player& player) {
  const bool is_out_of_sight = player.y > 2 * room_height();
  if (player.state != states::gameover || !is_out_of_sight) return;
  if (lap_restarts_unasked()) instance_create_unique<obj_respawnfade>(0, 0);
  else if (!exists<obj_backtohub_fadeout>()) go_back_to_hub(player);
}

// ---- Out of the room ---------------------------------------------------------------------------

// Whether the player is on his way to another place, so that being outside the room is no fall.
static bool travels(const obj_player& player) {
  const bool restarts = player.restartbuffer > 0 || global.levelreset;
  const bool is_moved = player.in(states::gameover, states::gotoplayer, states::backtohub);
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
  // Its place does not matter, as it covers the whole screen.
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
  player.x = player.y = -100;
}

static bool is_outside(const obj_player& player) {
  constexpr double above = 800, below = 300;  // pixels beyond the room's edges
  return player.y < -above || player.y > room_height() + below;
}

// Looks in each frame whether the player has fallen, and sends him back.
void catch_fallen_player(obj_player& player) {
  leave_lost_level(player);
  if (player.restartbuffer > 0) --player.restartbuffer;
  if (!is_outside(player) || travels(player)) return;
  const RoomFacts& room = room_facts();
  if (room.without_pits) return;
  if (room.without_player) park(player);
  else fall_out_of_room(player);
}

// ---- The picture of a fault --------------------------------------------------------------------

// Chasers go back to where they started: as soon as the picture hides them, and again when the player is back.
static void send_back_chasers() {
  for (auto& ghost : all<obj_ghostfollow>()) {
    ghost.x = ghost.start_x;
    ghost.y = ghost.start_y;
  }
}

void obj_technicaldifficulty::create() {
  alarms[static_returns] = 80;
  sound_event_one_shot("event:/sfx/ui/tvswitch");
  for (auto& player : all<obj_player>()) player.state = states::actor;
}

void obj_technicaldifficulty::step() {
  if (phase_ != static_clears) {
    for (auto& player : all<obj_player>()) {
      player.state = states::actor;
      player.hsp = player.vsp = 0;
    }
  }
  constexpr double pace = 0.35;  // pictures of static in a frame
  if (phase_ == static_grows) {
    static_frame_ += pace;
    if (!reached(static_frame_, spr_tvstatic->frames - 1)) return;
    phase_ = picture_shows;
    send_back_chasers();
  } else if (phase_ == static_clears) {
    static_frame_ -= pace;
    if (sunk_to(static_frame_, 0)) destroy(*this);
  }
}

void obj_technicaldifficulty::alarm(int) {
  phase_ = static_clears;
  static_frame_ = spr_tvstatic->frames - 1;
  sound_event_one_shot("event:/sfx/ui/tvswitchback");
  send_back_chasers();
  if (!playerid) return;
  playerid->state = playerid->plain_state();
  playerid->visible = true;
  playerid->x = playerid->roomstartx;
  playerid->y = playerid->roomstarty;
  playerid->landAnim = false;
}

void obj_technicaldifficulty::draw_screen() {
  if (phase_ != picture_shows) return calc_fit(ScreenFit::fills).draw_sprite_fit(spr_tvstatic, static_frame_, 0, 0);
  ScreenFit fit = calc_fit();
  fit.fit_integer();
  draw::clear({216, 104, 160});
  const auto* player = first<obj_player1>();
  const draw::Effect clothes = player ? clothes_of(*player) : draw::Effect{};
  fit.draw_sprite_fit(spr_technicaldifficulty_bg, 0, 0, 0);
  draw::sprite(sprite, 0, fit.get_fit_x(300), fit.get_fit_y(352),
               {.scale_x = fit.fit_scale, .scale_y = fit.fit_scale, .effect = clothes});
}
