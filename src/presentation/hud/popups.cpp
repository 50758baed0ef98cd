/*
 * Short-lived things that move by themselves: numbers for points won or lost, and a face. The
 * numbers set an alarm as they are created and go when it runs out, while the face goes once it
 * has fallen below the screen. Small numbers are drawn in the room, the other two on the screen.
 */
#include "presentation/hud/popups.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/camera.h"
#include "presentation/hud/hud.h"
#include "presentation/wearer.h"
#include "sprites.h"

DEFINE_KIND(obj_smallnumber)
DEFINE_KIND(obj_20)
DEFINE_KIND(obj_40)
DEFINE_KIND(obj_80)
DEFINE_KIND(obj_negativenumber)
DEFINE_KIND(obj_fallingHUDface)

Sprite some_topping() {
  return chance_of_looks.one_of(
      {spr_collecticon1, spr_collecticon2, spr_collecticon3, spr_collecticon4, spr_collecticon5});
}

// ---- Numbers -----------------------------------------------------------------------------------

static constexpr int number_stays = 50;  // frames

void obj_smallnumber::create() {
  if (!hud_on()) return remove(*this);
  depth = -100;
  alarms[ends] = number_stays;
}

void obj_smallnumber::step() {
  y -= 1;
  constexpr int from_flash_to_flash = 8, flash_lasts = 2;  // frames
  // White for two frames of every eight: with 49 or 48 left the remainder is 1 or 0, with 47 to 42
  // it is 7 to 2.
  flash = alarms[ends].left() % from_flash_to_flash < flash_lasts;
}

void obj_smallnumber::draw() {
  if (!hud_on()) return;
  draw::pen = {.font = global.smallnumber_fnt.get(), .align_x = draw::Align::centre, .align_y = draw::Align::middle};
  if (negative) draw::pen.colour = {248, 0, 0};
  if (flash) draw::pen.effect = draw::flat(white);
  draw::text(x, y, number);
}

void obj_negativenumber::create() {
  constexpr Point beside_score{165, 40};
  depth = -200;
  x = beside_score.x;
  y = beside_score.y;
  alpha = 1.5;  // opaque at first
  alarms[ends] = number_stays;
}

void obj_negativenumber::step() {
  y -= 0.5;
  // From 1.5 this falls below 1 after 17 frames and reaches 0 after 50, just as `number_stays`
  // runs out.
  alpha = std::max(alpha - 0.03, 0.0);
}

void obj_negativenumber::draw_screen() {
  if (!hud_on()) return;
  const auto* camera = first<obj_camera>();
  draw::pen = {.colour = {255, 0, 0}, .alpha = alpha, .font = global.moneyfont.get(), .align_y = draw::Align::middle};
  // It moves along with the score; without a camera it keeps its own height.
  draw::text(x, y + (camera ? camera->hud_posY : 0), number);
}

// ---- The falling face --------------------------------------------------------------------------

void obj_fallingHUDface::create() {
  constexpr Point at_score{125, 100};  // other code may put the face elsewhere
  x = at_score.x;
  y = at_score.y;
}
void obj_fallingHUDface::step() {
  // Full speed is reached after 30 frames.
  vsp = std::min(vsp + 0.4, 12.0);
  y += vsp;
  if (y > draw::height() + 100) destroy(*this);
}
void obj_fallingHUDface::draw_screen() {
  if (global.leader) draw::sprite(sprite, frame, x, y, {.effect = global.leader->worn()});
}
