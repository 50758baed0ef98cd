/*
 * Shows a notice that waits, slides up from the bottom edge of the screen, stays, and slides down
 * again, all timed by the one `age` that step raises. On its arrival step also brings up a tip,
 * which fades out when the notice is destroyed, however early that is.
 */
#include "level/cycle/hub/notice.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/marks.h"
#include "level/objects/passages/titlecard.h"
#include "player/core/player.h"
#include "presentation/hud/hud.h"
#include "presentation/hud/tips.h"
#include "sprites.h"

DEFINE_KIND(obj_mrsticknotification)

// The ages at which the notice slides in and out, in frames
static constexpr int notice_comes = 150, notice_goes = notice_comes + 300;

obj_mrsticknotification::obj_mrsticknotification() {
  sprite = spr_mrsticknotification;
  frame_speed = 0.2;
  depth = -100;
}

void obj_mrsticknotification::create() {
  if (first<obj_mrsticknotification>() != this) remove(*this);
}

void obj_mrsticknotification::step() {
  const auto* player = first<obj_player1>();
  const bool talks_to_somebody = player && player->touching<Speaker>();
  const bool leaves_for_a_level = exists<obj_titlecard>();
  ++age;
  // Talking or a title card ends the notice even during the wait, so it may go before it was ever
  // seen.
  if (talks_to_somebody || leaves_for_a_level || age >= notice_goes) return destroy(*this);
  if (age != notice_comes) return;
  const bool is_tailors = sprite == spr_mrdizade_notification;
  shown_tip = create_transformation_tip(lang_get_value(is_tailors ? "mrdizadenotification" : "mrsticknotification"));
  sound_event_one_shot("event:/sfx/voice/mrstick");
}

void obj_mrsticknotification::destroyed() {
  if (shown_tip) shown_tip->fadeout = true;
}

void obj_mrsticknotification::draw_screen() {
  // Negative during the wait, so nothing is drawn. At age 158 it is 8, which shows half the
  // sprite; from 166 to 434 it is at least 16, and the whole sprite shows.
  const int to_nearer_end = std::min(age - notice_comes, notice_goes - age);  // frames, to either end of its stay
  if (to_nearer_end <= 0 || !hud_on()) return;
  constexpr double slides_for = 16;                                // frames
  const double shown = std::min(to_nearer_end / slides_for, 1.0);  // share of its height
  draw::sprite(sprite, frame, 16 + sprite->origin_x, draw::height() + sprite->origin_y - sprite->height * shown);
}
