/*
 * Plays the close-ups before the duel as a row of timed steps, all read from one table. Each alarm
 * moves `state` to the next row, sets the next alarm from that row's length and places the camera.
 * In between, end_step and draw_screen use the same row to zoom, pan and fade.
 */
#include "bosses/floor/duel_intro.h"

#include "bosses/floor/vigilante.h"
#include "engine/draw.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_vigilante_duelintro)

// A row for each step
static constexpr struct {
  int frames;
  Colour cover;    // the colour that fades in over the picture, or out again
  double fade_to;  // opacity that the cover approaches
  bool is_close_up = true;
  double fade_speed = 0.08;
} steps_of_close_ups[] = {
    {.frames = 80, .cover = white, .fade_to = 1, .is_close_up = false, .fade_speed = 0.2},  // white_out
    {.frames = 150, .cover = white, .fade_to = 0},                                          // boss_face
    {.frames = 30, .cover = black, .fade_to = 1},                                           // to_black
    {.frames = 150, .cover = black, .fade_to = 0},                                          // player_face
    {.frames = 30, .cover = black, .fade_to = 1},                                           // to_black_again
    {.frames = 20, .cover = black, .fade_to = 0, .is_close_up = false}};                    // zooms_out

void obj_vigilante_duelintro::create() { alarms[next_step] = steps_of_close_ups[white_out].frames; }

static void strike_poses() {
  for (auto& player : all<obj_player>()) {
    player.sprite = spr_vavazuz_duel;
    player.frame_speed = 0.35;
    player.pistolanim = {};
  }
  for (auto& boss : all<obj_vigilanteboss>()) boss.sprite = spr_vigilante_duel;
}

void obj_vigilante_duelintro::alarm(int) {
  ++state;
  // `over` has no row in the table, so this must come before the lookup below.
  if (state == over) return remove(*this);
  const auto& step = steps_of_close_ups[state];
  alarms[next_step] = step.frames;
  constexpr double beside_face = 100;  // pixels: from there the view moves on over the face
  // end_step adds a pixel a frame, so in 150 frames the view goes from 100 pixels left of the boss
  // to 50 pixels right of him.
  if (state == boss_face) camx = first<obj_vigilanteboss>()->x - beside_face;
  if (state == player_face) camx = first<obj_player1>()->x - beside_face;
  for (auto& camera : all<obj_camera>()) camera.lock = step.is_close_up;
  if (state == boss_face) clear_yard();  // of what has come since the duel began
  strike_poses();
}

void obj_vigilante_duelintro::end_step() {
  const auto& step = steps_of_close_ups[state];
  // `fade` carries over from step to step. It has reached 0 before the cover turns from white to
  // black, so the change does not show.
  fade = Approach(fade, step.fade_to, step.fade_speed);
  zoom_view(step.is_close_up ? 0.5 : 1);
  if (!step.is_close_up) return;
  view.x = camx - view.width / 2;
  // Both close-ups take their height from the player, even the boss's.
  if (const auto* player = first<obj_player1>()) view.y = player->y - view.height / 2;
  ++camx;
}

void obj_vigilante_duelintro::room_end() { zoom_view(1); }

void obj_vigilante_duelintro::draw_screen() {
  draw::cover_screen(steps_of_close_ups[state].cover, fade);
}
