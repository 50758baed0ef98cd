/*
 * Runs the cards and the confetti of an unlock, both placed on the screen and not in the room. A
 * card waits below the screen until the older card it refers to is gone, slides up, rests, slides
 * down and removes itself, so cards show one after another. Confetti needs no such order: each
 * piece flies, fades and removes itself.
 */
#include "presentation/hud/unlock_card.h"

#include "frame/screen.h"
#include "frame/utilities.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_cheftask)
DEFINE_KIND(obj_confettieffect)

static double shown_y() { return screensizer().actual_height - 140; }
static double hidden_y() { return screensizer().actual_height + 200; }

// A new card waits for the newest of those that are there.
void obj_cheftask::create() {
  persistent = true;
  sprite = spr_cheftask;
  depth = -550;
  x = screensizer().actual_width - 120;  // stays there, also in a window that becomes wider or narrower
  y = hidden_y();
  for (auto& older : all<obj_cheftask>())
    if (&older != this) previousID = older;
}

void obj_cheftask::step() {
  // `finish` is tested first, so a card that leaves no longer looks at the older one or at its
  // alarm.
  if (finish) {
    y = Approach(y, hidden_y(), movespeed);
    movespeed = Approach(movespeed, 8, 0.2);
    if (y == hidden_y()) remove(*this);
  } else if (!previousID) {
    constexpr double braking_distance = 100, nearly_there = 16;  // pixels
    // The way up is 340 pixels: 240 at full speed, in 48 frames, then slower by 0.1 a frame.
    y = Approach(y, shown_y(), movespeed);
    const double distance = std::abs(y - shown_y());
    if (distance <= braking_distance) movespeed = Approach(movespeed, 1, 0.1);
    // Without the check for a running alarm, each frame would start the 100 frames again and the
    // card would stay for good.
    if (distance <= nearly_there && !alarms[leaves].running()) alarms[leaves] = 100;
  }
}

void obj_cheftask::alarm(int) {
  finish = true;
  // Braking has left the speed low. From 4 it now grows by 0.2 a frame and reaches 8 after 20
  // frames.
  movespeed = 4;
}

void obj_cheftask::draw_screen() {
  const bool shows_clothes = sprite == spr_newclothes;
  if (shows_clothes)
    return draw::sprite(in_his_looks(sprite), 0, x, y, {.effect = clothes(chefs_palette(), paletteselect, texture)});
  draw::sprite(sprite, 0, x, y);
  if (achievement_spr) draw::sprite(in_his_looks(achievement_spr), achievement_index, x, y - 80);
}

void show_new_clothes(int palette, Sprite pattern) {
  auto& card = make<obj_cheftask>();
  // Replaces the sprite that `create` has set, and so makes draw_screen take the branch without a
  // medal.
  card.sprite = spr_newclothes;
  card.paletteselect = palette;
  card.texture = pattern;
}

void obj_confettieffect::create() {
  persistent = true;
  sprite = spr_confettieffect;
  depth = -540;
  frame = chance_of_looks.whole(0, frames() - 1);
  frame_speed = 0;
  hsp = chance_of_looks.real(-1, 1);
  vsp = -chance_of_looks.whole(10, 17);
}

void obj_confettieffect::step() {
  x += hsp;
  y += vsp;
  // Thrown up at 10 pixels a frame, a piece rises 105 pixels in 20 frames. It begins to fade only
  // once it falls faster than 5.
  const double gravity = vsp > 0 ? 0.1 : 0.5;  // a piece floats down more slowly than it rose
  if (vsp < 20) vsp += gravity;
  if (vsp > 5) alpha -= 0.01;
  if (sunk_to(alpha, 0)) remove(*this);
}

void obj_confettieffect::draw_screen() { draw::sprite(sprite, frame, x, y, {.alpha = alpha}); }
