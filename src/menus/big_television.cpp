/*
 * Paints the television from back to front: wooden case, glass, tiled pattern, scan lines, then
 * the knobs, the grille and the chef. The places come from nested boxes: the case follows the size
 * of the drawing area, the screen is cut out of the case, and the writing area out of the screen.
 * So text and picture keep together when that size changes.
 */
#include "menus/big_television.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/palette.h"
#include "sprites.h"

enum Piece { wood, glass, knob, grille };  // frames of `spr_option_tv`
constexpr double margin = 10, frame = 20, panel = 122, bezel = 18;

static Box set() { return {10, 14, pixel(draw::width() - margin), pixel(draw::height() - 2 * margin)}; }

static Box screen_of(const Box& tv) {
  return {pixel(tv.left + frame), pixel(tv.top + frame), pixel(tv.right - panel), pixel(tv.bottom - frame)};
}

// A negative growth shrinks the box, here by 18 pixels on each side.
Box big_glass() { return screen_of(set()).grown(-static_cast<int>(bezel)); }

// Its corners keep their shape, and what lies between them is stretched.
static void draw_stretched(Piece piece, const Box& to) {
  // The width serves rows and columns alike, so the frames must be square. With a frame of 128
  // pixels and a length of 256, the corners take 64 and the middle is stretched by 192 / 64 = 3.
  const double corner = 32, whole = spr_option_tv->width, between = whole - 2 * corner;
  struct Strip {
    double from, size, at, scale;
  };
  const auto strips = [&](double length) {
    return std::array<Strip, 3>{{{0, corner, 0, 1},
                                 {corner, between, corner, (length - 2 * corner) / between},
                                 {whole - corner, corner, length - corner, 1}}};
  };
  for (const Strip& row : strips(to.height()))
    for (const Strip& column : strips(to.width()))
      draw::sprite_part(spr_option_tv, piece, column.from, row.from, column.size, row.size, to.left + column.at,
                        to.top + row.at, {.scale_x = column.scale, .scale_y = row.scale});
}

void draw_big_television(int group, double dial, Sprite pattern) {
  const Box tv = set(), screen = screen_of(tv), shown = screen.grown(-8);
  draw_stretched(wood, tv);
  draw_stretched(glass, screen);
  draw::sprite_tiled(pattern ? pattern : spr_option_bg, group, shown.left + 8, shown.top + 8, shown.width() - 16,
                     shown.height() - 16, {.alpha = pattern ? 1 : 0.5});
  draw::pen = {.colour = black, .alpha = 0.12};
  for (int y = shown.top + 4; y < shown.bottom - 4; y += 4) draw::rectangle(shown.left, y, shown.width(), 1);
  draw::pen = {};

  const double middle = (screen.right + tv.right) / 2.0;
  const auto draw_knob = [&](double y, double turned) {
    constexpr double centre = 48;
    // The picture turns about its corner, not its centre, so the corner is led round the centre:
    // it lies at (-48, -48) from there at 0 degrees and at (-48, +48) at 90.
    const double angle = turned * std::numbers::pi / 180, cos = std::cos(angle), sin = std::sin(angle);
    draw::sprite(spr_option_tv, knob, middle - centre * (cos + sin), y - centre * (cos - sin), {.angle = turned});
  };
  draw_knob(tv.top + 70, -40 * dial);
  draw_knob(tv.top + 146, 30 * group);
  draw::sprite(spr_option_tv, grille, middle - 48, tv.top + 196);
  const Sprite listener = in_his_looks(spr_option_chef);
  draw::sprite(listener, group, draw::width() - listener->width / 2.0, draw::height() - 75.0);
}
