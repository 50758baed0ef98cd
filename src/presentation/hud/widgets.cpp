/*
 * Runs four small helpers of the HUD: a clock over a figure, an icon for something out of view,
 * the count of painted walls and rising letters. The first two follow another instance through
 * `objectID` and destroy themselves when it is gone. They take its position in end_step and draw
 * from what they stored there. The other two stay where they were made, apart from the letters'
 * rise, and end with their animation or alarm.
 */
#include "presentation/hud/widgets.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/effects/particles.h"
#include "presentation/wearer.h"
#include "sound/events.h"
#include "sprites.h"

DEFINE_KIND(obj_clock)
DEFINE_KIND(obj_objecticontracker)
DEFINE_KIND(obj_graffiticount)
DEFINE_KIND(obj_smallletters)

// ---- The clock ---------------------------------------------------------------------------------

void obj_clock::create() {
  sprite = spr_clock;
  frame_speed = 0;
  depth = -80;
  // At the player, because the clock's own figure is not set yet
  if (global.leader) create_particle(global.leader->x, global.leader->y - ypad, Puff::poof);
  sound_event_one_shot_3d("event:/sfx/misc/timerbegin", x, y);
}
void obj_clock::destroyed() {
  create_particle(x, y, Puff::poof);
  sound_event_one_shot_3d("event:/sfx/misc/timerend", x, y);
}

static double share_of_gate_time_left() {
  // Without a time limit the share is 0, which also avoids a division by zero.
  return global.timedgatetimemax > 0 ? global.timedgatetime / global.timedgatetimemax : 0;
}

void obj_clock::end_step() {
  const Instance* figure = objectID.get();
  // Counts only for a clock of a timed gate. Any other clock stays as long as its figure does.
  const bool gate_has_closed = timedgate && !global.timedgatetimer;
  if (!figure || gate_has_closed) return destroy(*this);
  x = figure->x;
  y = figure->y - ypad;

  if (timedgate) left = share_of_gate_time_left();
  // A full share gives the last frame of the sprite, an empty one the first. The clamp keeps a
  // share set by other code within the frames.
  const int index = pixel(std::clamp(left, 0.0, 1.0) * (frames() - 1));
  // The first frame makes no sound, since `last_index` is still -1. Later, a lower frame ticks,
  // and a higher one, when time is added, sounds like a new start.
  if (last_index >= 0 && index != last_index) {
    const bool runs_down = index < last_index;
    sound_event_one_shot_3d(runs_down ? "event:/sfx/misc/timercount" : "event:/sfx/misc/timerbegin", x, y);
  }
  frame = last_index = index;
}

// ---- Icons at the edge of the view -------------------------------------------------------------

static constexpr int edge = 12;  // pixels between an icon and the edge

// On one axis: the middle of an icon of this size, as near to `place` as the view has room for it.
static double kept_in_view(double place, double view_begins, double view_length, double icon_size) {
  // An icon 40 pixels wide in a view from 0 to 960 keeps its middle between 32 and 928, so a place
  // at 1200 becomes 928.
  const double first = view_begins + icon_size / 2 + edge, last = view_begins + view_length - icon_size / 2 - edge;
  // In a view too small for the icon, `last` would fall below `first`, and std::clamp must not be
  // given such limits.
  return std::clamp(place, first, std::max(last, first));
}

void obj_objecticontracker::end_step() {
  const Instance* tracked = objectID.get();
  if (!tracked) return destroy(*this);
  x = kept_in_view(tracked->x, view.x, view.width, sprite->width * std::abs(scale_x));
  y = kept_in_view(tracked->y, view.y, view.height, sprite->height * std::abs(scale_y));
  constexpr double float_lasts = 2;  // seconds, up and down
  yoffset = Wave(-4, 4, float_lasts, 0);
  // The view is shrunk by 12 pixels on each side for this test, the same margin that the icon
  // keeps.
  visible = tracked->outside(view.box().grown(-edge));
}

void obj_objecticontracker::draw() {
  draw::sprite(sprite, frame, x, y + yoffset,
               {.scale_x = scale_x, .scale_y = scale_y, .angle = angle, .tint = tint, .alpha = alpha});
}

// ---- Words in the room -------------------------------------------------------------------------

void obj_graffiticount::create() {
  sprite = spr_graffiticount;
  // Also sets how long the count stays, because the end of the animation destroys it.
  frame_speed = 0.15;
}
void obj_graffiticount::draw() {
  draw_self();
  draw::pen = {.font = global.combofont.get(), .align_x = draw::Align::centre, .align_y = draw::Align::middle};
  draw::text(x, y, concat(global.graffiticount, "/", global.graffitimax));
}

static constexpr int life_of_letters = 50;  // frames

void obj_smallletters::create() { alarms[ends] = life_of_letters; }
void obj_smallletters::step() {
  y -= 3;
  constexpr int from_flash_to_flash = 25, flash_lasts = 5;  // frames
  // Age counts up from 0 as the alarm runs down, so the letters flash at ages 0 to 4 and 25 to 29.
  const int age = life_of_letters - alarms[ends].left();
  flash = age % from_flash_to_flash < flash_lasts;
}
void obj_smallletters::draw() {
  // Assigning the whole pen also clears the colour and effect of earlier drawing, so the two lines
  // below set only what differs.
  draw::pen = {.font = lang_get_font("smallfont"), .align_x = draw::Align::centre};
  if (negative) draw::pen.colour = {248, 0, 0};
  if (flash) draw::pen.effect = draw::flat(white);
  draw::text(x, y, letters);
}
