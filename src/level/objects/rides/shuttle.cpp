#include "level/objects/rides/shuttle.h"

#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/piece.h"
#include "level/objects/toys/props.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_spaceshuttlestop)
DEFINE_KIND(obj_spaceshuttle)
DEFINE_KIND(obj_spaceshuttlecutscene)
DEFINE_KIND(obj_spaceshuttletrans)
DEFINE_KIND(obj_tinyslimedude)
DEFINE_KIND(obj_shuttleparts)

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
  if (!keep_riding(states::shuttleride)) return;
  for (auto& player : all<obj_player>()) set_target(player);
  make<obj_spaceshuttlecutscene>();
}

// ---- In space ----------------------------------------------------------------------------------

void obj_spaceshuttlecutscene::create() {
  sprite = in_his_looks(spr_spaceshuttle_launch);
  bg_x = bg_space1->width;
  sound_event_one_shot(launch_rumble);
}
void obj_spaceshuttlecutscene::clean_up() {
  const bool flies_on = buffer >= 0;
  if (flies_on) sound_event_instance_stop(launch_rumble);
}

void obj_spaceshuttlecutscene::step() {
  if (!keep_riding(states::shuttleride)) return remove(*this);
  const bool arrives = buffer == 0;
  if (arrives) sound_event_instance_stop(launch_rumble);
  --buffer;
  if (buffer < 0) change_room();  // the film still shows while the screen turns black
  fly();
  pulse();
}

// Moves the sky on, and shakes the shuttle in front of it.
void obj_spaceshuttlecutscene::fly() {
  const double width = bg_space1->width, height = bg_space1->height, pace = 24 / std::hypot(width, height);
  bg_x = cycle(bg_x - width * pace, 0, width);
  bg_y = cycle(bg_y - height * pace, 0, height);
  jolt_.x = chance_of_looks.whole(-3, 3);
  jolt_.y = chance_of_looks.whole(-3, 3);
}

// The film pulses between clear and half dark. It does not show before it has been dark once.
void obj_spaceshuttlecutscene::pulse() {
  fade = Approach(fade, fadein ? 0.5 : 0, is_seen ? 0.05 : 0.1);
  if (reached(fade, 0.5)) {
    fadein = false;
    is_seen = true;
  }
  if (sunk_to(fade, 0)) fadein = true;
}

// Covers the middle of the screen with the sky, and the edges around it with black bars.
void obj_spaceshuttlecutscene::draw_space(const ScreenFit& fit) const {
  const int width = bg_space1->width, height = bg_space1->height;
  const double left = fit.get_fit_x(0), top = fit.get_fit_y(0);
  for (int column = -1; column <= 0; ++column)
    for (int row = -1; row <= 1; ++row)
      fit.draw_sprite_fit(bg_space1, 0, pixel(bg_x) + column * width, pixel(bg_y) - 200 + row * height);
  draw::pen.colour = black;
  for (double bar : {0.0, fit.get_fit_x(width)}) draw::rectangle(bar, 0, left, draw::height());
  for (double bar : {0.0, fit.get_fit_y(height)}) draw::rectangle(0, bar, draw::width(), top);
}

void obj_spaceshuttlecutscene::draw_screen() {
  if (is_seen) {
    ScreenFit fit = calc_fit();
    fit.fit_integer();
    draw_space(fit);
    const auto& player = *first<obj_player1>();
    const int half = frames() / 2;  // the first half shows the chef, the second half the rider
    const int shown = picture() % half + (player.isvavevar ? half : 0);
    draw::sprite(sprite, shown, fit.get_fit_x(jolt_.x), fit.get_fit_y(jolt_.y),
                 {.scale_x = fit.fit_scale, .scale_y = fit.fit_scale, .effect = clothes_of(player)});
  }
  draw_black();
}

// ---- The landing -------------------------------------------------------------------------------

obj_spaceshuttletrans::obj_spaceshuttletrans() {
  sprite = spr_shuttlemove;
  frame_speed = 0.35;
  scale_y = -1;
  depth = -100;
}

static void scatter_parts(const obj_player& player) {
  static constexpr Point speeds[] = {{20, 0}, {-20, 0}, {0, -20}, {0, 20}};
  for (int piece = 0; piece < 4; ++piece) {
    auto& part = make<obj_shuttleparts>(player.x, player.y);
    part.frame = piece;
    part.hsp = speeds[piece].x;
    part.vsp = speeds[piece].y;
  }
}

void obj_spaceshuttletrans::step() {
  if (!stop || !keep_riding(states::shuttleride)) return remove(*this);
  y = Approach(y, stop->y, 40);
  const bool crashes = y > stop->y - 18;
  if (!crashes) return;
  auto& player = *first<obj_player1>();
  throw_out(player);
  shake(50, 80);
  for (auto& enemy : all<obj_baddie>())
    if (enemy.shaken()) enemy.hop_stunned();
  throw_up_ground();
  scatter_parts(player);
  make<obj_playerexplosion>(player.x, player.y);
  remove(*this);
}

void obj_spaceshuttletrans::throw_out(obj_player& player) const {
  player.state = states::bump;
  player.show(player.isvavevar ? spr_player_ratmountbump : player.spr_rockethitwall);
  player.frame_speed = 0.35;
  player.xscale = sign(stop->scale_x);
  player.visible = true;
  player.flash = false;
  player.hsp = 0;
  player.vsp = -11;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
}

static void throw_up_slimes(const Instance& shuttle) {
  for (int i = 0; i < 4; ++i) {
    auto& slime = make<obj_tinyslimedude>(shuttle.x, shuttle.y);
    slime.vsp = chance_of_looks.real(-10, -5);
    slime.hsp = chance_of_looks.real(-5, 5);
    slime.scale_x = chance_of_looks.one_of({-1, 1});
  }
}

static void throw_up_bubbles(const Instance& shuttle) {
  for (int i = 0; i < 5; ++i) {
    const Point place = somewhere_near(shuttle, 50);
    make<obj_olivebubbledeco>(place.x, place.y);
  }
}

// The rooms with a stop, each with its own ground
static constexpr struct {
  const char* room;
  Sprite ground;
  void (*throw_up_more)(const Instance& shuttle) = nullptr;
} crash_sites[] = {
    {.room = "space_1", .ground = spr_shuttle_cheesedebris, .throw_up_more = throw_up_slimes},
    {.room = "space_5", .ground = spr_shuttle_moondebris},
    {.room = "space_9", .ground = spr_shuttle_olivedebris, .throw_up_more = throw_up_bubbles},
};

void obj_spaceshuttletrans::throw_up_ground() const {
  for (const auto& site : crash_sites) {
    if (current_room() != site.room) continue;
    for (int i = 0; i < 5; ++i) create_debris(x + chance_of_looks.whole(-20, 20), y + 40, site.ground);
    if (site.throw_up_more) site.throw_up_more(*this);
  }
}

// ---- The slimes of the crash -------------------------------------------------------------------

obj_tinyslimedude::obj_tinyslimedude() {
  sprite = mask = spr_tinyslime_idle;
  frame_speed = 0.25;
  depth = -7;
}

void obj_tinyslimedude::alarm(int) {
  vsp = chance.real(-14, -10);
  hsp = facing() * chance.real(3, 6);
  sprite = spr_tinyslime_jump;
  create_debris(x, y + 40, spr_slimedebris);
  alarms[0] = chance.whole(200, 250);
}

void obj_tinyslimedude::step() {
  if (vsp > 0 && sprite == spr_tinyslime_jump) sprite = spr_tinyslime_fall;
  if (grounded && vsp > 0) {
    hsp = 0;
    sprite = spr_tinyslime_idle;
  }
  if (!grounded && hsp != 0 && scr_solid(x + sign(hsp), y)) {
    scale_x = -sign(hsp);
    hsp = -hsp;
  }
  scr_collide();
  if (has_left_room(*this)) remove(*this);
}

obj_shuttleparts::obj_shuttleparts() {
  sprite = spr_shuttleparts;
  frame_speed = grav = 0;
  depth = -10;
}

void obj_shuttleparts::step() {
  x += hsp;
  y += vsp;
  angle += 5;
  if (outside_view(48)) remove(*this);
}
