/*
 * Surrounds a boss with effects that need no further care from the caller. The free functions make
 * copies, bursts and debris at the moment of a blow or a bullet and then let go of them. The
 * spotlight and the glow last longer: each holds a reference to its boss, takes its position from
 * it in every step, and removes itself once the boss is gone.
 */
#include "bosses/fight/boss_effects.h"

#include "bosses/fight/boss.h"
#include "bosses/fight/controller.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "transformations/weapons/revolver.h"

DEFINE_KIND(obj_bossspotlight)

void repeat_last(Instance& who, int drawings) {
  // Has to be called every frame, since it only acts on the last drawing. With 10 drawings and
  // `drawings` 3, frame goes back to 7, so 7, 8 and 9 repeat.
  if (who.at_last_frame()) who.frame = who.frames() - drawings;
}

void leave_red_copy(const Instance& thing) {
  create_red_afterimage(thing.x, thing.y, thing.sprite, thing.frame, thing.scale_x).playerid = &thing;
}

void show_blow_burst(Point at, double pace, double depth) {
  auto& bang = make<obj_explosioneffect>(at.x, at.y);
  bang.sprite = chance_of_looks.one_of({spr_explosioneffect_punch1, spr_explosioneffect_punch2,
                                        spr_explosioneffect_punch3, spr_explosioneffect_punch4});
  bang.frame_speed = pace;
  bang.depth = depth;
}

void scatter_copies(const Instance& fighter, double xscale, const Instance* wearer) {
  for (int copies = chance_of_looks.whole(4, 10); copies > 0; --copies) {
    auto& copy = create_blur_afterimage(fighter.x, fighter.y, fighter.sprite, fighter.frame, xscale);
    copy.playerid = wearer;
    // Size and sign are drawn separately for each axis, so no copy stands still or flies straight
    // along one axis.
    for (double* speed : {&copy.hsp, &copy.vsp}) {
      *speed = chance_of_looks.whole(5, 11);
      *speed *= chance_of_looks.one_of({-1, 1});
    }
  }
}

draw::Effect players_clothes() {
  const auto* player = first<obj_player1>();
  return player ? clothes_of(*player) : draw::Effect{};
}

// ---- The spotlight -----------------------------------------------------------------------------

void obj_bossspotlight::step() {
  if (expand) radius += 15;
  // The diagonal is the largest distance between two points of the view, so past it no darkness is
  // left, wherever in the view the boss stands. With a view of 960 by 540 that is about 1101
  // pixels, which a radius growing from 130 by 15 passes after 65 steps. Leaving here also keeps
  // the next line from reading a boss that is gone.
  if (!objectID.exists() || radius > std::hypot(view.width, view.height)) return remove(*this);
  const Boss& lit = *objectID.get();
  x = lit.x;
  y = lit.y;
}

void obj_bossspotlight::end_step() {
  const auto* fight = first<obj_bosscontroller>();
  const bool cards_show = fight && fight->state == states::arenaintro;
  visible = !cards_show;
}

static void paint_dark_with_hole(draw::Picture& surface, Point hole, double radius) {
  constexpr Colour dark{.r = 0, .g = 0, .b = 0, .a = 204};  // lets a fifth of the room's light through
  const draw::Into into(surface);
  draw::clear(dark);
  // Subtracting the circle takes darkness away from the surface, where normal blending would paint
  // over it.
  draw::pen.blend = draw::Blend::subtract;
  draw::circle(hole.x, hole.y, radius);
  // The pen is shared by later drawing, which would go on subtracting without this reset.
  draw::pen = {};
}

void obj_bossspotlight::draw() {
  const int width = static_cast<int>(view.width), height = static_cast<int>(view.height);
  if (surface.width() != width || surface.height() != height) surface = draw::Picture(width, height);
  const int left = pixel(view.x), top = pixel(view.y);
  // The surface starts at the view's corner, so the hole's place in the room is converted to a
  // place on the surface.
  paint_dark_with_hole(surface, {x - left, y - top}, radius);
  draw::picture(surface, left, top);
}

// ---- The glow ----------------------------------------------------------------------------------

// Flickers over a boss that can be struck, from the second phase on. Rooms place it.
struct obj_poweringupeffect : Instance {
  KIND(obj_poweringupeffect, Instance)
  Ref<Boss> bossID;
  obj_poweringupeffect() {
    sprite = spr_poweringup_glow;
    frame_speed = 0.4;
    depth = -200;
    visible = false;
  }
  void room_start() override { bossID = first<Boss>(); }
  void begin_step() override {
    if (!bossID.exists()) remove(*this);
  }
  void step() override {
    // The boss may vanish after `begin_step` has checked for it in the same frame.
    if (!bossID) return;
    x = bossID->x;
    visible = bossID->phase > 1 && bossID->glows();
  }
};
DEFINE_KIND(obj_poweringupeffect)

// ---- Bullets -----------------------------------------------------------------------------------

void show_bullet_hit(Boss& boss, const obj_pistolbullet& bullet) {
  boss.flashbuffer = 4;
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
