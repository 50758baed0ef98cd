#include "bosses/fight/boss_effects.h"

#include "bosses/fight/boss.h"
#include "bosses/fight/controller.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/music.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "transformations/weapons/revolver.h"

DEFINE_KIND(obj_bossspotlight)
DEFINE_KIND(obj_poweringupeffect)
DEFINE_KIND(obj_bossdark)
DEFINE_KIND(obj_blackoutline)
DEFINE_KIND(obj_superattackeffect)

void repeat_last(Instance& who, int drawings) {
  if (who.at_last_frame()) who.frame = who.frames() - drawings;
}

// ---- The spotlight -----------------------------------------------------------------------------

void obj_bossspotlight::step() {
  if (expand) radius += 15;
  if (!objectID.exists() || radius > std::hypot(view.width, view.height)) return remove(*this);
  const Boss& lit = *objectID.get();
  x = lit.x;
  y = lit.y;
}

void obj_bossspotlight::end_step() {
  const auto* fight = first<obj_bosscontroller>();
  visible = !fight || fight->state != states::arenaintro;
}

static void paint_dark_with_hole(draw::Picture& surface, Point hole, double radius) {
  constexpr Colour dark{.r = 0, .g = 0, .b = 0, .a = 204};  // lets a fifth of the room's light through
  const draw::Into into(surface);
  draw::clear(dark);
  draw::pen.blend = draw::Blend::subtract;
  draw::circle(hole.x, hole.y, radius);
  draw::pen = {};
}

void obj_bossspotlight::draw() {
  const int width = static_cast<int>(view.width), height = static_cast<int>(view.height);
  if (surface_.width() != width || surface_.height() != height) surface_ = draw::Picture(width, height);
  const int left = pixel(view.x), top = pixel(view.y);
  paint_dark_with_hole(surface_, {x - left, y - top}, radius);
  draw::picture(surface_, left, top);
}

// ---- The glow ----------------------------------------------------------------------------------

obj_poweringupeffect::obj_poweringupeffect() {
  sprite = spr_poweringup_glow;
  frame_speed = 0.4;
  depth = -200;
  visible = false;
}
void obj_poweringupeffect::room_start() { bossID = first<Boss>(); }
void obj_poweringupeffect::begin_step() {
  if (!bossID.exists()) remove(*this);
}
void obj_poweringupeffect::step() {
  if (!bossID) return;
  x = bossID->x;
  visible = bossID->phase > 1 && bossID->glows();
}

// ---- Bullets -----------------------------------------------------------------------------------

void show_bullet_hit(const obj_pistolbullet& bullet) {
  if (bullet.giant()) shake(4, 4);
  for (int i = 0; i < 3; ++i) create_debris(bullet.x, bullet.y, spr_boss_hit_debris);
  make<obj_bangeffect>(bullet.x, bullet.y);
}

void show_full_hit(const Boss& boss, const obj_pistolbullet& last) {
  for (int i = 0; i < 8; ++i) create_debris(last.x, last.y, spr_boss_hit_debris);
  make<obj_parryeffect>(last.x, last.y);
  scr_sleep(30);
  sound_event_one_shot_3d("event:/sfx/enemies/kill", boss.x, boss.y);
}

// ---- The last blow -----------------------------------------------------------------------------

obj_bossdark::obj_bossdark() {
  depth = -6;
  alpha = 0;
}
void obj_bossdark::step() {
  alpha = Approach(alpha, 0.75, 0.01);
  hush_music();
}

void obj_bossdark::draw() {
  draw::pen = {.colour = black, .alpha = alpha};
  draw::rectangle(-100, -100, room_width() + 200, room_height() + 200);
}

obj_blackoutline::obj_blackoutline() {
  sprite = spr_blackoutline_band;
  depth = -6.5;  // behind the player and the boss
  scale_x = 0;
}
void obj_blackoutline::end_step() {
  x = view.x;
  y = view.y + view.height / 2;
  scale_x += 0.07;
}

obj_superattackeffect::obj_superattackeffect() {
  sprite = spr_superattackeffect;
  x = -sprite->width;  // outside the screen
}

// The portrait slides in from behind the player.
void obj_superattackeffect::create() {
  const auto* player = first<obj_player1>();
  if (player && player->xscale < 0) scale_x = -1;
}
void obj_superattackeffect::step() {
  constexpr double from_edge = 48;  // pixels at which the portrait comes to rest
  x += (from_edge - x) / 10;
}
void obj_superattackeffect::draw_screen() {
  const auto* player = first<obj_player1>();
  const Sprite portrait = in_his_looks(sprite);
  const double side = scale_x > 0 ? x : draw::width() - x, top = (draw::height() - portrait->height) / 2.0;
  draw::sprite(portrait, 0, side, top, {.scale_x = scale_x, .effect = player ? clothes_of(*player) : draw::Effect{}});
}

void end_blackout() {
  destroy_all<obj_bossdark>();
  destroy_all<obj_blackoutline>();
  destroy_all<obj_superattackeffect>();
}
