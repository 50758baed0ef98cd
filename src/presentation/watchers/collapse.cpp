#include "presentation/watchers/collapse.h"

#include <algorithm>
#include <cmath>

#include "engine/draw.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/run.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/scenery/themes.h"
#include "sprites.h"

DEFINE_KIND(obj_collapse)
DEFINE_KIND(obj_slab)

// Pictures that belong to a level, here "exit", are known by their names only.
static constexpr const char *masonry_name = "spr_exit_masonry", *crack_name = "spr_exit_crack";

static constexpr double frames_to_crack = 18;  // until a crack has run down the wall

// A value for this `pace`: the first at the start of the escape, where the pace is 0, and the last at its end, where it
// is 1.
static double between(double at_first, double at_last, double pace) { return at_first + (at_last - at_first) * pace; }

// Counts down by a frame. At the end it returns true, and the next count begins.
static bool count_down(double& frames_left, double next_count) {
  --frames_left;
  if (frames_left > 0) return false;
  frames_left = next_count;
  return true;
}

static double direction_of(const obj_player& player) { return player.hsp < 0 ? -1 : 1; }

// ---- The tower ---------------------------------------------------------------------------------

// How far the back walls lean, in pixels to the side for each pixel of height: more with each floor, and swaying. It is
// no member, because a layer's `row_look` is a plain function.
static double lean = 0;
static LayerRow leaning_row(double y) {
  return {.shift = (y - draw::height() / 2.0) * lean, .tint = escape_red};
}

// Remembers the room's furniture. Its layers and what is in them stay as they are while the room lasts.
void obj_collapse::room_start() {
  for (Layer& layer : all_layers())
    if (layer.name == "Furniture")
      for (Decoration& one : layer.decorations) firm.push_back(&one);
}

void obj_collapse::step() {
  const auto* player = first<obj_player1>();
  if (!global.panic || !player || leaving_room()) return;
  lean_walls();
  loosen_furniture(*player);
  tumble_down();
  age_cracks();
  crack_walls(*player);
  drop_stones();
  let_stones_fall();
  drop_slabs(*player);
  quake();
}

void obj_collapse::lean_walls() const {
  const double sway = Wave(-0.3, 0.3, between(6, 2, pace), 0);
  lean = between(0.06, 0.16, pace) * (1 + sway);
  for (Layer& layer : all_layers())
    if (layer.name.starts_with("Backgrounds_")) layer.row_look = leaning_row;
}

// A piece of furniture has its origin where it is fixed: above if it hangs, below if it stands.
static bool hangs(const Decoration& one) { return one.sprite->origin_y < one.sprite->height / 2.0; }

// Hanging furniture falls close to the player; the stronger the collapse, the further ahead of him. Standing furniture
// may be a sign, and topples only when he has passed it.
void obj_collapse::loosen_furniture(const obj_player& player) {
  const double direction = direction_of(player);
  const double hanging_falls = between(-60, 220, pace);       // pixels ahead of the player
  constexpr double standing_falls = -80, left_behind = -500;  // below 0: behind him
  constexpr double on_his_floor = 400;                        // pixels above or below him
  const auto comes_loose = [&](const Decoration* one) {
    const double ahead = (one->x - player.x) * direction;
    const bool is_near = std::abs(player.y - one->y) < on_his_floor && ahead > left_behind;
    return is_near && ahead < (hangs(*one) ? hanging_falls : standing_falls);
  };
  for (Decoration* one : firm)
    if (comes_loose(one)) loose.push_back({one, 0, direction});
  std::erase_if(firm, comes_loose);
}

// How deep a standing piece that leans would reach into the floor, if it turned about the middle of its foot.
static double depth_in_floor(const Decoration& one) {
  constexpr double drawn = 0.8;  // most pictures have a margin
  return std::abs(std::sin(radians(one.angle))) * one.sprite->width / 2 * drawn;
}

void obj_collapse::tumble_down() {
  for (Loose& one : loose) {
    Decoration& piece = *one.piece;
    if (hangs(piece)) {
      one.speed += 0.5;
      piece.y += one.speed;
      piece.angle += one.direction * 2;
    } else if (std::abs(piece.angle) < 90) {  // has not toppled yet
      one.speed += between(0.2, 0.5, pace);
      piece.y += depth_in_floor(piece);
      piece.angle = std::clamp(piece.angle - one.direction * one.speed, -90.0, 90.0);
      piece.y -= depth_in_floor(piece);
    }
  }
}

// Stones of the wall fall as soon as a crack has run down it.
void obj_collapse::age_cracks() {
  for (Crack& one : cracks) {
    ++one.age;
    if (one.age != frames_to_crack) continue;
    for (const double below : {60, 180, 300}) add_stone(one.x, one.y + below, 0.4);  // small ones
  }
}

// Opens a crack, mostly ahead of the player, but not too close to another one.
void obj_collapse::crack_walls(const obj_player& player) {
  if (!wall || !count_down(next_crack, between(30, 10, pace))) return;
  const double middle = view.x + view.width / 2, ahead = chance_of_looks.real(-0.1, 0.6) * view.width;
  const double x = middle + ahead * direction_of(player), y = view.y - 10;
  constexpr double apart_x = 220, apart_y = 400;  // least pixels between two cracks
  for (const Crack& other : cracks)
    if (std::abs(other.x - x) < apart_x && std::abs(other.y - y) < apart_y) return;
  const bool mirrored = chance_of_looks.real(0, 1) < 0.5;
  cracks.push_back({.x = x, .y = y, .scale_x = mirrored ? -1.0 : 1.0, .age = 0});
}

void obj_collapse::add_stone(double x, double y, double size) {
  const double spin = chance_of_looks.real(-5, 5);
  const double any_angle = x;  // differs from stone to stone
  stones.push_back({.x = x, .y = y, .vsp = between(2, 6, pace), .angle = any_angle, .spin = spin, .size = size,
                     .look = chance_of_looks.whole(0, 5)});
}

void obj_collapse::drop_stones() {
  if (chance_of_looks.real(0, 1) >= between(0.15, 1, pace * pace)) return;
  constexpr double beside = 200, above = 60;  // pixels around the screen
  const double size = chance_of_looks.real(0.5, between(0.8, 1.1, pace));
  add_stone(view.x + chance_of_looks.real(-beside, screen_width + beside), view.y - above, size);
}

void obj_collapse::let_stones_fall() {
  constexpr double below = 80;  // pixels below the screen, where a stone is gone
  for (Stone& stone : stones) {
    stone.vsp += 0.2;
    stone.y += stone.vsp;
    stone.angle += stone.spin;
  }
  std::erase_if(stones, [](const Stone& stone) { return stone.y > view.y + view.height + below; });
}

// Drops a piece of the ceiling now and then, but only while the player runs.
void obj_collapse::drop_slabs(const obj_player& player) {
  constexpr double runs_from = 4;  // pixels a frame
  if (!count_down(next_slab, between(50, 8, pace)) || std::abs(player.hsp) < runs_from) return;
  const double behind = chance_of_looks.real(90, 330);
  make<obj_slab>(player.x - sign(player.hsp) * behind, view.y - 40).frame = chance_of_looks.whole(0, 5);
}

void obj_collapse::quake() {
  if (!count_down(next_quake, between(240, 45, pace))) return;
  shake(between(2, 5, pace), between(6, 4, pace));
  sound_event_one_shot("event:/sfx/misc/rockbreak");  // not for each slab, which would drown out the music
}

void obj_collapse::draw() {
  const Sprite crack = sprite_named(crack_name);
  constexpr double last_drawing = 5;  // that of the whole crack
  for (const Crack& one : cracks) {
    const double drawing = std::min(one.age / frames_to_crack * last_drawing, last_drawing);
    draw::sprite(crack, drawing, one.x, one.y, {.scale_x = one.scale_x});
  }
  const Sprite masonry = sprite_named(masonry_name);
  for (const Stone& stone : stones)
    draw::sprite(masonry, stone.look, stone.x, stone.y,
                 {.scale_x = stone.size, .scale_y = stone.size, .angle = stone.angle, .tint = {150, 130, 160}});
}

// ---- Pieces of the ceiling ---------------------------------------------------------------------

obj_slab::obj_slab() {
  sprite = sprite_named(masonry_name);
  frame_speed = 0;
  scale_x = scale_y = 0.7;  // smaller than the player
  depth = 101;
}

bool obj_slab::is_in_ground() const { return touching<obj_solid>() || touching<obj_slope>(); }

void obj_slab::step() {
  if (has_landed) return;
  constexpr double speed = 14, out_of_sight = 200;  // pixels a frame, and pixels below the view
  const bool comes_out_of_ceiling = is_in_ground();
  y += speed;
  angle += 3;
  if (y > view.y + view.height + out_of_sight) return remove(*this);
  if (!comes_out_of_ceiling && is_in_ground()) land();
}

void obj_slab::land() {
  has_landed = true;
  for (int i = 0; i < 2; ++i) scatter_debris(x, y, spr_rockblock_debris);
  make<obj_landcloud>(x, y);
}
