#include "engine/draw.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "level/cycle/escape/chasers.h"
#include "player/core/pit.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_technicaldifficulty)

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
