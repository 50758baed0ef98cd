#include "player/core/technical_difficulty.h"

#include "engine/draw.h"
#include "frame/screen_fit.h"
#include "level/cycle/escape/chasers.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_technicaldifficulty)

static void hold_players() {
  for (auto& player : all<obj_player>()) {
    player.state = states::actor;
    player.hsp = player.vsp = 0;
  }
}

// Ghosts that hunt the player start anew: as soon as the picture hides them, and again when he is back.
static void send_back_chasers() {
  for (auto& ghost : all<obj_ghostfollow>()) {
    ghost.x = ghost.start_x;
    ghost.y = ghost.start_y;
  }
}

static void put_at_entrance(obj_player& player) {
  player.state = player.plain_state();
  player.visible = true;
  player.x = player.roomstartx;
  player.y = player.roomstarty;
  player.landAnim = false;
}

void obj_technicaldifficulty::create() {
  depth = -590;  // in front of all that the screen shows of play, except the play time
  alarms[static_returns] = 80;  // frames
  sound_event_one_shot("event:/sfx/ui/tvswitch");
  hold_players();
}

void obj_technicaldifficulty::step() {
  if (phase != static_clears) hold_players();
  constexpr double pace = 0.35;  // pictures of static in a frame
  if (phase == static_grows) {
    static_frame += pace;
    if (!reached(static_frame, spr_tvstatic->frames - 1)) return;
    phase = picture_shows;
    send_back_chasers();
  } else if (phase == static_clears) {
    static_frame -= pace;
    if (sunk_to(static_frame, 0)) destroy(*this);
  }
}

void obj_technicaldifficulty::alarm(int) {
  phase = static_clears;
  static_frame = spr_tvstatic->frames - 1;
  sound_event_one_shot("event:/sfx/ui/tvswitchback");
  send_back_chasers();
  if (playerid) put_at_entrance(*playerid);
}

static void draw_picture(Sprite figure, const draw::Effect& clothes) {
  constexpr Point place{300, 352};  // of the figure, on its background
  ScreenFit fit = calc_fit();
  fit.fit_integer();
  draw::clear({216, 104, 160});  // pink
  fit.draw_sprite_fit(spr_technicaldifficulty_bg, 0, 0, 0);
  draw::sprite(figure, 0, fit.get_fit_x(place.x), fit.get_fit_y(place.y),
               {.scale_x = fit.fit_scale, .scale_y = fit.fit_scale, .effect = clothes});
}

void obj_technicaldifficulty::draw_screen() {
  if (phase == picture_shows) draw_picture(sprite, playerid ? clothes_of(*playerid) : draw::Effect{});
  else calc_fit(ScreenFit::fills).draw_sprite_fit(spr_tvstatic, static_frame, 0, 0);
}
