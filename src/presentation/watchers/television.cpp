// The television itself: it shows the usual picture, or a face for a while.

#include <algorithm>

#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/thresholds.h"
#include "player/core/player.h"
#include "presentation/hud/hud.h"
#include "presentation/hud/television.h"
#include "presentation/palette.h"
#include "presentation/watchers/draw_players.h"
#include "sprites.h"

DEFINE_KIND(obj_tv)

static constexpr double animation = 0.35;  // how many frames all pictures here advance in a frame of the game

// ---- The usual picture -------------------------------------------------------------------------

// Not every picture has a version with the rider, whose name ends with "R".
static bool shows_rider(Sprite picture) { return std::string_view(picture->name).ends_with("R"); }

// The usual picture: the player's form, or else his mood.
static Sprite usual_picture() {
  const auto* player = first<obj_player1>();
  const bool rides = player && player->isvavevar;
  if (const Sprite form = scr_tv_get_transfo_sprite()) {
    const Sprite his = in_his_looks(form);
    if (!rides || shows_rider(his)) return his;
  }
  if (rides) return in_his_looks(global.panic ? spr_tv_vavevarescape : spr_tv_vavevar);
  if (global.panic) return in_his_looks(spr_tv_escape);
  constexpr int cheered = 3;  // hits of a combo
  return in_his_looks(global.combo >= cheered ? spr_tv_combo : spr_tv_idle);
}

static bool is_gag(Sprite picture) {
  constexpr Sprite gags[] = {spr_tv_idleanim1, spr_tv_idleanim2, spr_tv_idleanim1N, spr_tv_idleanim2N};
  return std::ranges::count(gags, picture) > 0;
}

static bool at_mach3(const obj_player& player) {
  return player.state == states::mach3 || player.sprite == player.spr_mach3boost;
}

// Shows a face for the speed of a player who is in no form.
static void tell_of_speed() {
  const auto* player = first<obj_player1>();
  if (!player || scr_tv_get_transfo_sprite()) return;
  if (player->mach4mode) tv_do_expression(spr_tv_mach4);
  else if (at_mach3(*player)) tv_do_expression(spr_tv_mach3);
}

void obj_tv::show_idle() {
  tell_of_speed();
  if (sprite == spr_tv_off && visible) show(spr_tv_open);
  const bool still_opens = sprite == spr_tv_open && !at_last_frame();
  if (sprite == spr_tv_off || still_opens) return;
  show_usual_picture();
  const bool face_comes = state != idle;  // that of the player's speed
  if (!face_comes) begin_prompt();
}

// Shows the usual picture. When nothing has happened for a while, a gag takes its place and plays once.
void obj_tv::show_usual_picture() {
  const Sprite usual = usual_picture();
  const bool calm = usual == spr_tv_idle || usual == spr_tv_idleN;
  const bool plays_gag = calm && is_gag(sprite);
  if (plays_gag && !at_last_frame()) return;
  sprite = usual;
  constexpr int a_second = 60;  // frames
  if (plays_gag) idleanim = a_second * chance_of_looks.whole(3, 6);
  else if (calm) wait_for_gag();
}

void obj_tv::wait_for_gag() {
  --idleanim;
  if (idleanim > 0 || !at_last_frame()) return;
  show(in_his_looks(chance_of_looks.one_of({spr_tv_idleanim1, spr_tv_idleanim2})));
}

// ---- Faces -------------------------------------------------------------------------------------

// After the noise comes the face that was asked for, or else the usual picture.
void obj_tv::end_noise() {
  state = expressionsprite ? face : idle;
  if (expressionsprite) sprite = in_his_looks(expressionsprite);
  frame = 0;
}

// Whether the player still has the speed of which a face tells. A hit-stop does not end his run.
static bool keeps_speed(const obj_player& player, Sprite face) {
  const bool runs_on = player.within(states::mach3) || player.within(states::climbwall);
  const bool in_hit_stop = player.state == states::chainsaw;
  if (in_hit_stop && runs_on) return true;
  if (face == spr_tv_mach4) return player.mach4mode;
  return runs_on || at_mach3(player);
}

void obj_tv::show_expression() {
  const auto* player = first<obj_player1>();
  if (expressionsprite == spr_tv_mach3 && player && player->mach4mode) return tv_do_expression(spr_tv_mach4);
  if (!player || !tvprompts_list.empty()) return end_expression();

  const bool tells_of_speed = expressionsprite == spr_tv_mach3 || expressionsprite == spr_tv_mach4;
  if (tells_of_speed) {
    if (!keeps_speed(*player, expressionsprite)) end_expression();
    return;
  }
  if (player->state == waits_for_state) return;
  --expressionbuffer;
  if (expressionbuffer <= 0) end_expression();
}

void obj_tv::end_expression() {
  state = noise;
  expressionsprite = {};
}

// ---- Frame by frame ----------------------------------------------------------------------------

void obj_tv::create() {
  if (first<obj_tv>() != this) return remove(*this);
  persistent = true;
  sprite = tvsprite = spr_tv_off;
  frame_speed = animation;
  zerodizaz_sprite = spr_tv_zerodizazcalm;
  johnface_sprite = spr_tv_johnface;
}

// Sets the pictures of the room's level, and the points for its ranks.
void obj_tv::room_start() {
  timer_tower = room_facts().tower && !room_facts().tutorial;
  const Level* level = level_named(global.leveltosave);
  tv_bg_index = level ? level->television : 0;
  set_thresholds_of_room();
  const bool builds_room = current_room() == "custom_lvl_room";  // that of the level editor, with points of its own
  if (builds_room) alarms[room_is_built] = 4;  // frames
}

// `shout_ends` is for the older HUD, which watches it.
void obj_tv::alarm(int which) {
  if (which == room_is_built) set_custom_thresholds();
}

// Moves the television up while the player is in its corner of the room, or where its speech bubble is.
void obj_tv::make_way_for_player() {
  constexpr double corner_width = 224, corner_height = 187;  // pixels
  constexpr double bubble_left = 316, bubble_bottom = 101;
  const auto* player = first<obj_player1>();
  const bool in_corner = player && player->x > room_width() - corner_width && player->y < corner_height;
  const bool behind_bubble = player && bubblespr && player->x > bubble_left && player->y < bubble_bottom;
  constexpr double away = -300, speed = 15;
  hud_posY = Approach(hud_posY, in_corner || behind_bubble ? away : 0, speed);
}

void obj_tv::step() {
  tv_x = draw::width() - 115;
  // The hunt for pumpkins takes place without the television, but against the time.
  bar_only = global.panic && is_bossroom() && room_facts().trick_or_treat;
  const bool is_on = hud_in_room() && !is_bossroom();
  visible = hud_on() && (is_on || bar_only);
  if (is_on) {
    move_speech_bubble();
    switch (state) {
      case idle: show_idle(); break;
      case noise:
        if (reached(tv_trans, spr_tv_whitenoise->frames)) end_noise();
        break;
      case face: show_expression(); break;
      case prompts: show_prompt(); break;
    }
  } else {  // switched off, until a room shows the television again
    state = idle;
    sprite = spr_tv_off;
    expressionsprite = bubblespr = {};
  }
  tv_trans = state == noise ? tv_trans + animation : 0;
  make_way_for_player();
  move_combo_bubble({tv_x, tv_y + hud_posY});
  move_escape_bar();
}

void obj_tv::draw_screen() {
  if (!bar_only) {
    draw_combo_bubble(tv_x, combospr ? combospr : spr_tv_combobubble, frame);
    draw_television();
    draw_prompt();
  }
  draw_escape_bar();
}

void obj_tv::draw_television() const {
  const double y = tv_y + hud_posY;
  const auto* player = first<obj_player1>();
  draw::sprite(spr_tv_bgfinal, tv_bg_index, tv_x, y, {.alpha = alpha});
  draw::sprite(sprite, frame, tv_x, y, {.alpha = alpha, .effect = player ? clothes_of(*player) : draw::Effect()});
  if (player && global.noisejetpack)
    draw::sprite(sprite, frame, tv_x, y, {.alpha = alpha, .effect = jetpack_glow(*player)});
  if (state == noise) draw::sprite(spr_tv_whitenoise, tv_trans, tv_x, y);
}
