/*
 * Brings the player back to the spot where he left the hub. That spot is stored on player 1, and
 * the fade reads it once the screen is black and the hub's textures are loaded. The fade outlives
 * the change of room, places the player high above his spot and then brightens, while the player's
 * own state runs the fall, the bounce and the rest on the floor.
 */
#include "level/cycle/run/back_to_hub.h"

#include "engine/draw.h"
#include "frame/loadingscreen.h"
#include "frame/utilities.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_backtohub_fadeout)

void remember_place_in_hub() {
  auto& leader = *first<obj_player1>();
  leader.backtohubroom = current_room();
  leader.backtohubstartx = leader.x;
  leader.backtohubstarty = leader.y;
}

Room aim_at_hub() {
  const auto* leader = first<obj_player1>();
  // Without a leader, or with a stored room that does not load, everyone goes to door A of the
  // entrance hall instead.
  const bool known = leader && room_loads(leader->backtohubroom);
  const Room hub = known ? leader->backtohubroom : room_named("tower_entrancehall");
  aim_players(hub, known ? back_to_hub : "A");
  return hub;
}

// ---- The fade ----------------------------------------------------------------------------------

// A new fade replaces an older one.
void obj_backtohub_fadeout::create() {
  if (first<obj_backtohub_fadeout>() != this) remove(*first<obj_backtohub_fadeout>());
}

void obj_backtohub_fadeout::step() {
  // The two later phases both brighten, so the black already thins in the step that drops the
  // player.
  if (phase == darkening) return darken();
  if (phase == dropping_player) drop_player();
  brighten();
}

void obj_backtohub_fadeout::darken() {
  fadealpha += 0.03;
  // From 0 this takes about 34 steps of 0.03. A fade that was given 1 at the start gets past it in
  // its first step.
  if (!reached(fadealpha, 1)) return;
  const bool hub_is_loaded = std::ranges::all_of(draw::pages_of("hubgroup"), draw::page_loaded);
  if (!hub_is_loaded) {
    textures_offload({"hubgroup"}).dark = true;
    // The phase stays as it is, so the next step checks the textures again before the room may
    // change.
    return;
  }
  phase = dropping_player;
  forget_run();
  scr_room_goto(aim_at_hub());
}

void obj_backtohub_fadeout::drop_player() {
  auto* player = first<obj_player1>();
  // The phase is kept, so the next step looks for the player again.
  if (!player) return;
  phase = brightening;
  if (player->targetDoor != back_to_hub) {  // nobody knows where he left the hub: he falls onto the door
    player->backtohubstartx = player->x;
    player->backtohubstarty = player->y;
  }
  drop_into_hub(*player);
}

void obj_backtohub_fadeout::brighten() {
  fadealpha -= 0.03;
  if (sunk_to(fadealpha, 0)) remove(*this);
}

void obj_backtohub_fadeout::draw_screen() { draw::cover_screen(black, fadealpha); }

// ---- The fall ----------------------------------------------------------------------------------

void drop_into_hub(obj_player& player) {
  player.roomstartx = player.backtohubstartx;
  player.roomstarty = player.backtohubstarty;
  player.x = player.backtohubstartx;
  // On a screen 540 high he starts 1080 above his spot, which at 20 a frame makes a fall of 54
  // frames.
  player.y = player.backtohubstarty - 2 * draw::height();
  player.state = states::backtohub;
  // This sprite also marks the falling phase: `scr_player_backtohub` tells the fall from the
  // bounce by it.
  player.sprite = player.spr_slipbanan1;
  player.frame = 10;  // the first one that shows a fall
  player.vsp = 0;
  player.visible = true;
  player.tint = white;
}

static void strike_floor(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  create_particle(player.x, player.y, Puff::landing);
  shake(5, 30);
  player.show(player.spr_slipbanan2);
  player.vsp = -8;
  player.buffer = 25;  // frames for which the player lies there
}

// The player falls through every floor above.
static void fall_to_place(obj_player& player) {
  constexpr double speed = 20;
  player.frame_speed = 0.35;
  // The limit keeps the last step from going below the spot: 10 above it, he moves 10 and not 20.
  player.y = std::min(player.y + speed, player.backtohubstarty);
  if (player.y < player.backtohubstarty) return;
  strike_floor(player);
}

// The player bounces once, and lies there for a moment.
static void bounce_and_lie(obj_player& player) {
  player.play_once(0.35);
  player.vsp += 0.5;
  // From -8, with 0.5 added each frame, he rises 60 pixels and is back on the spot in the 31st
  // frame.
  player.y = std::min(player.y + player.vsp, player.backtohubstarty);
  if (player.y < player.backtohubstarty) return;
  player.vsp = 0;
  // Counts just while he is on the spot, so the bounce takes nothing from the 25 frames of lying.
  --player.buffer;
  if (player.buffer > 0) return;
  player.state = player.plain_state();
  player.landAnim = false;
}

void obj_player::scr_player_backtohub() {
  hsp = movespeed = 0;
  if (sprite != spr_slipbanan2) fall_to_place(*this);
  if (sprite == spr_slipbanan2) bounce_and_lie(*this);  // from the frame in which the player strikes the floor
}
