#include "level/objects/rides/shuttle.h"

#include "engine/draw.h"
#include "frame/screen_fit.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/effects/effects.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_spaceshuttlestop)
DEFINE_KIND(obj_spaceshuttle)
DEFINE_KIND(obj_spaceshuttlecutscene)

static constexpr const char* launch_rumble = "event:/sfx/misc/escaperumble";

// ---- The start ---------------------------------------------------------------------------------

obj_spaceshuttle::obj_spaceshuttle() {
  sprite = spr_spaceshuttle;
  targetRoom = current_room();
}

void obj_spaceshuttle::touch(obj_player& player) {
  if (state != waits || !is_hailed_by(player)) return;
  make<obj_genericpoofeffect>(player.x, player.y);
  take_aboard(player, states::shuttleride);
  state = shakes;
  hitLag = 80;
  if (arrowID) remove(*arrowID);
  scr_event_soundeffect(global.snd_spaceship, x, y);
}

void obj_spaceshuttle::step() {
  if (state == shakes) tremble();
  else if (state == rises) rise();
}

void obj_spaceshuttle::tremble() {
  x = start_x;
  y = start_y;
  --hitLag;
  if (hitLag > 0) {
    x += chance_of_looks.whole(-4, 4);
    y += chance_of_looks.whole(-1, 1);
    return;
  }
  state = rises;
  movespeed = 1;
  sprite = spr_shuttlemove;
  depth = -100;
}

void obj_spaceshuttle::rise() {
  x = start_x + chance_of_looks.whole(-2, 2);
  movespeed = Approach(movespeed, 10, 0.1);
  y -= movespeed;
  constexpr int flight = 506;  // pixels
  if (y >= start_y - flight) return;
  remove(*this);
  const bool is_empty = end_interrupted_ride(states::shuttleride);
  if (is_empty) return;
  set_target();
  make<obj_spaceshuttlecutscene>();
}

// ---- In space ----------------------------------------------------------------------------------

void obj_spaceshuttlecutscene::create() {
  sprite = in_his_looks(spr_spaceshuttle_launch);
  bg_x = bg_space1->width;
  sound_event_one_shot(launch_rumble);
}

void obj_spaceshuttlecutscene::clean_up() {
  if (!has_arrived) sound_event_instance_stop(launch_rumble);
}

void obj_spaceshuttlecutscene::step() {
  const bool is_empty = end_interrupted_ride(states::shuttleride);
  if (is_empty) return remove(*this);
  if (frames_left > 0) --frames_left;
  else arrive();
  fly();
  pulse();
}

// The film still shows while the screen turns black.
void obj_spaceshuttlecutscene::arrive() {
  if (!has_arrived) sound_event_instance_stop(launch_rumble);
  has_arrived = true;
  change_room();
}

// Moves the sky on, and shakes the shuttle in front of it.
void obj_spaceshuttlecutscene::fly() {
  const double width = bg_space1->width, height = bg_space1->height;
  const double share = 24 / std::hypot(width, height);  // the sky moves 24 pixels a frame along its diagonal
  bg_x = cycle(bg_x - width * share, 0, width);
  bg_y = cycle(bg_y - height * share, 0, height);
  jolt.x = chance_of_looks.whole(-3, 3);
  jolt.y = chance_of_looks.whole(-3, 3);
}

// The film pulses between clear and half dark. It does not show before it has been dark once.
void obj_spaceshuttlecutscene::pulse() {
  constexpr double half_dark = 0.5;
  const double pace = is_seen ? 0.05 : 0.1;
  fade = Approach(fade, fadein ? half_dark : 0, pace);
  if (reached(fade, half_dark)) {
    fadein = false;
    is_seen = true;
  }
  if (sunk_to(fade, 0)) fadein = true;
}

// Covers the middle of the screen with the sky, and the edges around it with black bars. Six copies of the sky are
// enough, however far it has moved on.
void obj_spaceshuttlecutscene::draw_space(const ScreenFit& fit) const {
  constexpr int raised = 200;  // pixels by which the sky begins above the screen
  const int width = bg_space1->width, height = bg_space1->height;
  for (int column = -1; column <= 0; ++column)
    for (int row = -1; row <= 1; ++row)
      fit.draw_sprite_fit(bg_space1, 0, pixel(bg_x) + column * width, pixel(bg_y) - raised + row * height);
  draw::pen.colour = black;
  const double bar_width = fit.get_fit_x(0), bar_height = fit.get_fit_y(0);
  for (double left : {0.0, fit.get_fit_x(width)}) draw::rectangle(left, 0, bar_width, draw::height());
  for (double top : {0.0, fit.get_fit_y(height)}) draw::rectangle(0, top, draw::width(), bar_height);
}

void obj_spaceshuttlecutscene::draw_shuttle(const ScreenFit& fit) const {
  const auto& player = *first<obj_player1>();
  const int half = frames() / 2;  // the first half shows the chef, the second half the rider
  const int shown = picture() % half + (player.isvavevar ? half : 0);
  draw::sprite(sprite, shown, fit.get_fit_x(jolt.x), fit.get_fit_y(jolt.y),
               {.scale_x = fit.fit_scale, .scale_y = fit.fit_scale, .effect = clothes_of(player)});
}

void obj_spaceshuttlecutscene::draw_screen() {
  if (is_seen) {
    ScreenFit fit = calc_fit();
    fit.fit_integer();
    draw_space(fit);
    draw_shuttle(fit);
  }
  draw_black();
}
