// The way back into the hub: the screen turns dark, and the player falls out of the sky.

#include "frame/loadingscreen.h"
#include "frame/utilities.h"
#include "level/cycle/run/losing.h"
#include "level/cycle/run/run.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_backtohub_fadeout)

// A new fade replaces an older one.
void obj_backtohub_fadeout::create() {
  if (first<obj_backtohub_fadeout>() != this) remove(*first<obj_backtohub_fadeout>());
}

void obj_backtohub_fadeout::step() {
  if (darkens) darken();
  else brighten();
}

void obj_backtohub_fadeout::darken() {
  fadealpha += 0.03;
  if (!reached(fadealpha, 1)) return;
  const bool hub_is_loaded = std::ranges::all_of(draw::pages_of("hubgroup"), draw::page_loaded);
  if (!hub_is_loaded) {
    textures_offload({"hubgroup"}).dark = true;
    return;
  }
  darkens = false;
  forget_run();
  scr_room_goto(aim_at_hub());
}

void obj_backtohub_fadeout::brighten() {
  auto* player = first<obj_player1>();
  if (player && !player_is_placed) {
    player_is_placed = true;
    if (player->targetDoor != "HUB") {  // nobody knows where he left the hub: he falls onto the door
      player->backtohubstartx = player->x;
      player->backtohubstarty = player->y;
    }
    drop_into_hub(*player);
  }
  fadealpha -= 0.03;
  if (sunk_to(fadealpha, 0)) remove(*this);
}

void obj_backtohub_fadeout::draw_screen() {
  draw::pen.colour = black;
  draw::pen.alpha = fadealpha;
  draw::rectangle(0, 0, draw::width(), draw::height());
}

void drop_into_hub(obj_player& player) {
  player.roomstartx = player.backtohubstartx;
  player.roomstarty = player.backtohubstarty;
  player.x = player.backtohubstartx;
  player.y = player.backtohubstarty - 2 * draw::height();
  player.state = states::backtohub;
  player.sprite = player.spr_slipbanan1;
  player.frame = 10;  // the fall begins with this frame
  player.vsp = 0;
  player.visible = true;
  player.tint = white;
}

static void fall_to_floor(obj_player& player) {
  constexpr double falls = 20;  // pixels a frame
  player.frame_speed = 0.35;
  player.y = std::min(player.y + falls, player.backtohubstarty);
}

static void strike_floor(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  create_particle(player.x, player.y, Puff::landing);
  shake(5, 30);
  player.show(player.spr_slipbanan2);
  player.vsp = -8;
  player.buffer = 25;  // frames for which the player lies there
}

// The player falls through every floor above, bounces once, and lies there for a moment.
void obj_player::scr_player_backtohub() {
  hsp = movespeed = 0;
  const bool still_falls = sprite != spr_slipbanan2;
  if (still_falls) {
    fall_to_floor(*this);
    if (y < backtohubstarty) return;
    strike_floor(*this);
  }
  play_once(0.35);
  vsp += 0.5;
  y = std::min(y + vsp, backtohubstarty);
  if (y < backtohubstarty) return;
  vsp = 0;
  --buffer;
  if (buffer > 0) return;
  state = plain_state();
  landAnim = false;
}
