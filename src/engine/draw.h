#pragma once
// Drawing. The same calls work in a window, without one, and into a picture of their own.
//
//   draw::sprite(spr_door, frame, x, y);
//   draw::sprite(spr_player_run, frame, x, y, {.scale_x = facing, .effect = draw::palette(spr_palette, 3)});
//   draw::pen.align_x = draw::Align::right;  draw::text(width - 16, 8, "12:30");
//
// The world is drawn into one picture, the screen layer into a second one of the same size, and both
// are fitted into the window. `draw` handlers use places in the room, `draw_screen` handlers places
// in the picture. Without a target (in a test that needs no picture) the calls do nothing.

#include <cstdint>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/room.h"
#include "engine/sprite.h"
#include "engine/world.h"

namespace draw {

// ---- How a thing is drawn ----------------------------------------------------------------------

// How a sprite is coloured: plain, with the colours of a palette's column, or flat in one colour. A pattern
// covers the parts that are cloth, and moves with the sprite. All ways cost the same.
struct Effect {
  enum Mode : std::uint8_t { plain, recoloured, flat } mode = plain;
  Sprite palette;  // a row for each colour: column 0 has the colours to replace
  int column = 0;
  Sprite pattern;
  double pattern_frame = 0;
  Colour colour;
};
inline Effect palette(Sprite palette, int column, Sprite pattern = {}, double pattern_frame = 0) {
  return {Effect::recoloured, palette, column, pattern, pattern_frame, {}};
}
inline Effect flat(Colour colour) { return {.mode = Effect::flat, .colour = colour}; }

struct Look {
  double scale_x = 1, scale_y = 1;
  double angle = 0;  // degrees, counter-clockwise
  Colour tint = white;
  double alpha = 1;  // kept between 0 and 1 when it is drawn
  Effect effect{};
};

// ---- Sprites -----------------------------------------------------------------------------------

void sprite(Sprite sprite, double frame, double x, double y, const Look& look = {});
// A part of the picture, in its own pixels from its upper left corner; x, y is where that corner lands.
void sprite_part(Sprite sprite, double frame, double left, double top, double width, double height, double x,
                 double y, const Look& look = {});
void sprite_stretched(Sprite sprite, double frame, double x, double y, double width, double height,
                      const Look& look = {});
void sprite_tiled(Sprite sprite, double frame, double x, double y, double width, double height,
                  const Look& look = {});  // repeated over the rectangle, cut at its edges
void layer(const Layer& layer);            // for a layer of one's own: those of the room are drawn anyway

// ---- Shapes and text ---------------------------------------------------------------------------

enum class Align : std::uint8_t { left, centre, right, top = left, middle = centre, bottom = right };

// `add` brings light and covers nothing. `subtract` takes away as much colour and alpha as the source's
// alpha says: it cuts its shape out of a picture.
enum class Blend : std::uint8_t { normal, add, subtract, replace };

class Font;  // see font.h

// How shapes and text are drawn, and how everything is blended. These are its values at the start of each handler.
struct Pen {
  Colour colour = white;
  double alpha = 1;
  Blend blend = Blend::normal;
  const Font* font = nullptr;  // nullptr: the engine's own small letters
  Effect effect{};             // of the letters
  Align align_x = Align::left, align_y = Align::top;
};
inline Pen pen;

// Changes the pen until the end of the block: `draw::With with({.font = font});`
class With {
 public:
  explicit With(const Pen& style) : before_(std::exchange(pen, style)) {}
  ~With() { pen = before_; }
  With(const With&) = delete;

 private:
  Pen before_;
};

void rectangle(double x, double y, double width, double height);
void outline(double x, double y, double width, double height, double thickness = 1);
void line(double x1, double y1, double x2, double y2, double thickness = 1);
void triangle(Point a, Point b, Point c);
void circle(double x, double y, double radius);
void clear(Colour colour);  // the whole target
// Cover the whole picture in a `draw_screen` or a `draw` handler. A fade may go on above 1: the picture stays covered.
void cover_screen(Colour colour, double alpha = 1);
void cover_view(Colour colour, double alpha = 1);

void text(double x, double y, std::string_view text, double scale = 1);
double text_width(std::string_view text);
double text_height(std::string_view text);

// ---- Pictures ----------------------------------------------------------------------------------

inline constexpr int longest_side = 4096;  // of a picture, in pixels

// A picture in memory, row by row. Its colours are not premultiplied.
struct Pixels {
  int width = 0, height = 0;
  std::vector<Colour> rows;

  Pixels() = default;
  Pixels(int width, int height, Colour colour = {0, 0, 0, 0})
      : width(width), height(height), rows(static_cast<std::size_t>(width) * height, colour) {}
  Colour at(int x, int y) const { return rows[static_cast<std::size_t>(y) * width + x]; }
  Colour& at(int x, int y) { return rows[static_cast<std::size_t>(y) * width + x]; }
};

// A picture on the graphics card, to draw into. Copies share it. Its colours are premultiplied.
class Picture {
 public:
  Picture() = default;
  Picture(int width, int height);
  explicit operator bool() const { return texture_ != nullptr; }
  int width() const;
  int height() const;

  struct Texture;
  const std::shared_ptr<Texture>& texture() const { return texture_; }

 private:
  std::shared_ptr<Texture> texture_;
};
void picture(const Picture& picture, double x, double y, const Look& look = {});

// Draws into a picture until the end of the block: `draw::Into into(picture);`
class Into {
 public:
  explicit Into(Picture& picture);
  ~Into();
  Into(const Into&) = delete;
};

// The last drawn frame, to be kept: the world and the screen layer.
struct Still {
  Picture world, screen;
};
Still take_still();

// ---- The frame's two pictures and the window ----------------------------------------------------

int width();   // of both pictures: `screen_width` and `screen_height` unless somebody resizes them
int height();
void resize(int width, int height);  // from the next frame on, at most `longest_side` each

struct Fit {
  double scale_x = 1, scale_y = 1;  // of the pictures, which lie in the middle of the window
  bool smooth = false;
};
void set_fit(Fit fit);
const Fit& fit();
// The fit for a window of this size. In a replay the frame was fitted into the window of the recording.
Fit fit_in(int window_width, int window_height);

void hide_world();  // leaves the world out of this frame, if something covers all of it

void frame();         // draws the frame: the world from the largest depth to the smallest, then the screen layer
void unseen_frame();  // runs the same handlers, but keeps the last picture
void present();       // shows both pictures in the window, for every picture of the display, also between frames

// ---- Texture groups ----------------------------------------------------------------------------

// A group is a set of pages, the images that hold the sprites. A sprite whose page is not loaded loads it when
// it is drawn.
std::vector<std::string> groups();
std::vector<int> pages_of(std::string_view group);
bool page_loaded(int page);
void load_page(int page);
void release_page(int page);
void reserve_pages(int more);  // makes room for so many at once, as each time all loaded pages are copied
std::size_t bytes_of_pages();  // size of the room for pages on the graphics card
void add_pictures(const std::string& folder);  // replaces stand-ins, and earlier pictures of the same names

// ---- Without a window --------------------------------------------------------------------------

bool ready();            // drawing has an effect: from a window's first frame on, or after `open_offscreen`
void open_offscreen();   // for pictures without a window
void close_offscreen();  // drawing has no effect again, and costs nothing

inline std::set<Sprite>* witness = nullptr;  // if set, collects every sprite that is drawn
Pixels pixels();  // the last frame as a player would see it: the screen layer over the world
Pixels pixels(const Picture& picture);
void save_png(const Pixels& pixels, const std::string& file);

struct Cost {
  int draw_calls = 0, target_changes = 0, sprites = 0;
};
Cost cost();  // of the last frame

}  // namespace draw
