/*
 * Keeps short-lived copies of moving figures as plain records in `global.afterimage_list`. The
 * create functions append a record and mostly return it, so that the caller can fill in the rest,
 * such as `playerid`. At each `end_step` the controller ages, moves and fades the records, lets
 * the trails blink, and only then erases those whose age has reached their life. `draw` changes
 * nothing and shows what that step left. Copies of a trail share one opacity per kind, kept in
 * `trail_alpha`, instead of each using its own.
 */
#include "presentation/effects/afterimages.h"

#include "frame/utilities.h"
#include "global.h"
#include "presentation/palette.h"
#include "presentation/scenery/darkness.h"
#include "presentation/wearer.h"
#include "sprites.h"

DEFINE_KIND(obj_afterimagecontroller)

// ---- Making copies -----------------------------------------------------------------------------

static afterimage_record& add(afterimage_record record) { return global.afterimage_list.emplace_back(record); }

afterimage_record& create_afterimage(double x, double y, Sprite sprite, double frame) {
  return add({.x = x, .y = y, .sprite = sprite, .frame = frame,
              .tint = chance_of_looks.one_of({afterimage_color1, afterimage_color2})});
}

afterimage_record& create_mach3effect(double x, double y, Sprite sprite, double frame, bool ends_by_itself) {
  // A mach copy needs its `playerid` set through the returned reference before the next
  // `end_step`; without an owner, `grow_old` ends it there. A plain copy needs none and lasts its
  // 15 frames.
  return add({.x = x, .y = y, .sprite = sprite, .frame = frame,
              .identifier = ends_by_itself ? afterimages::plain : afterimages::mach,
              .tint = chance_of_looks.one_of({mach_color1, mach_color2})});
}

void create_heatattack_afterimage(double x, double y, Sprite sprite, double frame, double xscale) {
  constexpr double speed = 6;
  // One copy flies each way along each axis. With a life of 8 it is erased in its eighth
  // `end_step`, so it is last seen 7 * 6 = 42 from where it began.
  for (const Point way : {Point{speed, 0}, {-speed, 0}, {0, speed}, {0, -speed}})
    add({.x = x, .y = y, .sprite = sprite, .frame = frame, .scale_x = xscale, .identifier = afterimages::heat,
         .alpha = 0.5, .hsp = way.x, .vsp = way.y, .tint = afterimage_color1, .life = 8});
}

static afterimage_record& add_fading(afterimages::Kind kind, double x, double y, Sprite sprite, double frame,
                                     double xscale) {
  // Age cannot end these copies in practice; `fade` does. A blur at the default `spd` goes 0.8,
  // 0.65, 0.5, 0.35, 0.2, 0.05 and is gone at the sixth step.
  return add({.x = x, .y = y, .sprite = sprite, .frame = frame, .scale_x = xscale, .identifier = kind,
              .alpha = 0.8, .life = afterimages::until_faded});
}
afterimage_record& create_firemouth_afterimage(double x, double y, Sprite sprite, double frame, double xscale) {
  return add_fading(afterimages::fire, x, y, sprite, frame, xscale);
}
afterimage_record& create_blue_afterimage(double x, double y, Sprite sprite, double frame, double xscale) {
  return add_fading(afterimages::blue, x, y, sprite, frame, xscale);
}
afterimage_record& create_red_afterimage(double x, double y, Sprite sprite, double frame, double xscale) {
  return add_fading(afterimages::red, x, y, sprite, frame, xscale);
}
afterimage_record& create_blur_afterimage(double x, double y, Sprite sprite, double frame, double xscale) {
  return add_fading(afterimages::blur, x, y, sprite, frame, xscale);
}

// ---- Ageing ------------------------------------------------------------------------------------

static const Wearer* owner_of(const afterimage_record& record) {
  // Null if the copy has no figure, or if the figure is not a Wearer; callers have to handle both.
  return record.playerid ? record.playerid.get()->as<Wearer>() : nullptr;
}

// Ends a copy by setting its life to 0 rather than erasing it, because `end_step` is still
// iterating over the list.
static void fade(afterimage_record& record, double by) {
  record.alpha -= by;
  if (sunk_to(record.alpha, 0)) record.life = 0;
}

static void grow_old(afterimage_record& record) {
  ++record.age;
  record.x += record.hsp;
  record.y += record.vsp;
  switch (record.identifier) {
    case afterimages::plain:
    case afterimages::heat: break;
    case afterimages::mach:
      // The runner itself decides how its copy ages. Once there is no owner to ask, the copy ends
      // at once.
      if (const Wearer* runner = owner_of(record)) runner->age_copy(record);
      else record.life = 0;
      break;
    case afterimages::blur:
      fade(record, record.spd);
      // Worked out anew each frame, so a blur hides while its figure is hidden and comes back with
      // it. A blur without a figure stays visible.
      record.visible = !record.playerid || record.playerid.get()->visible;
      break;
    case afterimages::fire:
    case afterimages::blue:
    case afterimages::red:
    case afterimages::deepred: fade(record, 0.05); break;
  }
}

// Also guards the index into `trail_alpha`, which has room for just the first two kinds, plain (0)
// and mach (1).
static bool is_in_trail(const afterimage_record& record) {
  return record.identifier == afterimages::plain || record.identifier == afterimages::mach;
}

// A trail blinks as a whole: each copy hides all of it once, and shows it again every three frames from then on.
static void blink(const afterimage_record& record, double& trail_alpha) {
  constexpr int hides_trail = 6, until_shown = 3;  // frames
  // A copy hides the trail at age 6 and shows it at ages 9, 12 and so on. Several copies may write
  // in the same frame; the one latest in the list wins.
  const int since_hidden = record.age - hides_trail;
  if (since_hidden == 0) trail_alpha = 0;
  else if (since_hidden > 0 && since_hidden % until_shown == 0)
    trail_alpha = record.identifier == afterimages::mach ? record.alpha : 1;
}

// ---- The controller ----------------------------------------------------------------------------

void obj_afterimagecontroller::create() {
  if (first<obj_afterimagecontroller>() != this) return remove(*this);
  persistent = true;
  depth = 1;
}

void obj_afterimagecontroller::end_step() {
  for (afterimage_record& record : global.afterimage_list) {
    // Ageing comes first, since `blink` goes by the new age and, for a mach copy, by the alpha
    // that its runner may just have changed.
    grow_old(record);
    if (is_in_trail(record)) blink(record, trail_alpha[record.identifier]);
  }
  std::erase_if(global.afterimage_list, [](const afterimage_record& record) { return record.age >= record.life; });
  if (global.afterimage_list.empty()) trail_alpha = {1, 1};  // a new trail must not begin hidden
}

void obj_afterimagecontroller::room_end() {
  global.afterimage_list.clear();
  trail_alpha = {1, 1};  // the next room's trail may begin before the next `end_step`
}

// Kinds that fade in one colour are painted flat in it; a blur wears its figure's palette. The
// others get no effect and are coloured by their tint alone.
static draw::Effect effect_of(const afterimage_record& record) {
  switch (record.identifier) {
    case afterimages::fire: return draw::flat(afterimages::fire_colour);
    case afterimages::blue: return draw::flat({43, 125, 230});
    case afterimages::red: return draw::flat({223, 47, 0});
    case afterimages::deepred: return draw::flat({255, 0, 0});
    case afterimages::blur: return record.playerid ? clothes_of(*record.playerid.get()) : draw::Effect();
    default: return {};
  }
}

void obj_afterimagecontroller::draw() {
  for (const afterimage_record& record : global.afterimage_list) {
    if (!record.visible) continue;
    const Wearer* owner = owner_of(record);
    // The owner may substitute another sprite for the recorded one; without an owner the recorded
    // one is shown.
    const Sprite picture = owner ? owner->likeness(record.sprite) : record.sprite;
    // A blur has the figure's own colours, so it darkens with the place where it stands. Other
    // copies keep their tint even in a dark room.
    const bool takes_rooms_light = record.identifier == afterimages::blur;
    draw::sprite(picture, record.frame, record.x, record.y,
                 {.scale_x = record.scale_x,
                  .scale_y = record.scale_y,
                  .angle = record.angle,
                  .tint = takes_rooms_light ? get_dark(white, {record.x, record.y}) : record.tint,
                  .alpha = is_in_trail(record) ? trail_alpha[record.identifier] : record.alpha,
                  .effect = effect_of(record)});
  }
}
