// Pieces of broken things, and points on their way to the score. Puffs are in puffs.cpp.

#include "presentation/effects/particles.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/camera.h"
#include "presentation/hud/hud.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"

DEFINE_KIND(obj_particlesystem)

// ---- Pieces ------------------------------------------------------------------------------------

debris_record& create_debris(double x, double y, Sprite sprite, bool animated) {
  // The lower bound of 1 on the frame count keeps the random range at 0 to 0 for a sprite that
  // reports no frames, instead of 0 to -1.
  return global.debris_list.emplace_back(debris_record{
      .x = x, .y = y, .sprite = sprite,
      .frame = static_cast<double>(chance_of_looks.whole(0, std::max(sprite->frames, 1) - 1)),
      .animated = animated,
      .angle = chance_of_looks.real(1, 270),
      .hsp = chance_of_looks.real(-4, 4),
      .vsp = chance_of_looks.real(-5, -2),
  });
}

debris_record& scatter_debris(double x, double y, Sprite sprite) {
  // Takes the usual random frame and angle, then replaces the speeds with wider ranges, so pieces
  // burst downwards as well as upwards.
  auto& piece = create_debris(x, y, sprite);
  piece.hsp = chance_of_looks.real(-5, 5);
  piece.vsp = chance_of_looks.real(-10, 10);
  return piece;
}
debris_record& create_heatpuff(double x, double y) {
  debris_record& puff = create_debris(x, y, spr_heatpuff, true);
  // Without gravity or sideways speed, the puff rises steadily at 1 to 4 a frame. It has to be
  // animated, since `is_over` sees the end of a picture only in animated pieces.
  puff.grav = puff.hsp = 0;
  puff.vsp = chance_of_looks.whole(-4, -1);
  puff.destroyonanimation = true;
  return puff;
}

static void move(debris_record& piece) {
  if (piece.vsp < 20) piece.vsp += piece.grav;
  if (piece.type == debris_record::fades) {
    // Cancels the gravity just added, so a fading piece drifts sideways only, losing 0.05 alpha a
    // frame.
    piece.vsp = 0;
    piece.alpha -= 0.05;
  }
  piece.x += piece.hsp;
  piece.y += piece.vsp;
}

static bool shows_last_frame(const debris_record& piece) {
  return piece.animated && piece.frame > piece.sprite->frames - 1;
}

static void animate(debris_record& piece) {
  // Keeps the fraction when the picture starts again: with 8 frames, 7.35 becomes 0.35.
  if (shows_last_frame(piece)) piece.frame -= std::floor(piece.frame);
  if (piece.animated) piece.frame += piece.frame_speed;
}

// A piece may be outside by its sprite's full size before it goes, so it does not vanish while
// part of it could still be seen. This holds above the room too, even if gravity would bring the
// piece back.
static bool is_over(const debris_record& piece) {
  const int width = piece.sprite->width, height = piece.sprite->height;
  const bool is_beside_room = piece.x < -width || piece.x > room_width() + width;
  const bool is_above_or_below = piece.y < -height || piece.y > room_height() + height;
  const bool has_faded = piece.type == debris_record::fades && sunk_to(piece.alpha, 0);
  const bool has_played = piece.destroyonanimation && shows_last_frame(piece);
  return is_beside_room || is_above_or_below || has_faded || has_played;
}

// ---- Points on their way to the score ----------------------------------------------------------

collect_record& create_collect(double x, double y, Sprite sprite, int value) {
  // Stored relative to the view, so the icon's flight to the score is not disturbed when the
  // camera scrolls; `draw` adds the view again.
  return global.collect_list.emplace_back(
      collect_record{.x = x - view.x, .y = y - view.y, .sprite = sprite, .value = value});
}

// Moves the icon towards the score.
static void move(collect_record& icon) {
  constexpr double score_x = 110, score_y = 80, speed = 25;
  const double distance = std::hypot(score_x - icon.x, score_y - icon.y);
  // An icon exactly on the target would otherwise divide by 0. From (410, 480) the distance is
  // 500, so a step is -15 across and -20 up.
  if (distance > 0) {
    icon.x += speed * (score_x - icon.x) / distance;
    icon.y += speed * (score_y - icon.y) / distance;
  }
  icon.frame += 0.35;
  if (icon.frame >= icon.sprite->frames) icon.frame -= std::floor(icon.frame);
}

// Steps of 25 cannot jump past this area: an icon nearer than that overshoots (110, 80) by less
// than 25, which stays below both 140 and 120.
static bool has_landed(const collect_record& icon) {
  constexpr double score_right = 140, score_bottom = 120;
  return icon.x < score_right && icon.y < score_bottom;
}

static void shake_score() {
  if (auto* camera = first<obj_camera>()) camera->collect_shake += 10;
}

// ---- The controller ----------------------------------------------------------------------------

void obj_particlesystem::create() {
  // A duplicate leaves before `make_puffs`, so only the instance that stays calls it.
  if (first<obj_particlesystem>() != this) return remove(*this);
  persistent = true;
  depth = -99;
  make_puffs();
}

void obj_particlesystem::step() {
  for (debris_record& piece : global.debris_list) move(piece);
  // Comes before `animate`, so that a piece due to end with its picture is dropped rather than
  // started again.
  std::erase_if(global.debris_list, is_over);
  for (debris_record& piece : global.debris_list) animate(piece);

  // All icons move first; the same test then shakes the score and erases them, so each landed icon
  // shakes it once. Two in one frame add 20.
  for (collect_record& icon : global.collect_list) move(icon);
  for (const collect_record& icon : global.collect_list)
    if (has_landed(icon)) shake_score();
  std::erase_if(global.collect_list, has_landed);
}

void obj_particlesystem::room_start() {
  if (current_room() == "timesuproom") global.collect_list.clear();  // the level is lost, with its points
}
// Pieces lie in room coordinates, which mean nothing in the next room. Icons are relative to the
// view and fly on into it.
void obj_particlesystem::room_end() { global.debris_list.clear(); }

void obj_particlesystem::draw() {
  const Colour light = get_dark(white, *this);  // the same for all pieces
  for (const debris_record& piece : global.debris_list)
    draw::sprite(piece.sprite, piece.frame, piece.x, piece.y,
                 {.angle = piece.angle, .tint = light, .alpha = piece.alpha});
  // Turning the HUD off only hides the icons; `step` still moves and lands them.
  if (!hud_on()) return;
  for (const collect_record& icon : global.collect_list)
    draw::sprite(icon.sprite, icon.frame, pixel(view.x) + icon.x, pixel(view.y) + icon.y);
}
