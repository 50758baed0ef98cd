#pragma once
// Sprites as rules know them: a number of frames, a size, an origin and a collision box.
// How they look is a matter of draw.h; here a sprite is a name with measures.

#include <span>
#include <string_view>

// A box of whole pixels. `right` and `bottom` are the last pixels covered, so two boxes that share a pixel touch.
// Rules of movement measure it by `width` and `height`, which leave out the last pixel.
struct Box {
  int left = 0, top = 0, right = -1, bottom = -1;

  bool empty() const { return right < left || bottom < top; }
  int width() const { return right - left; }
  int height() const { return bottom - top; }
  int columns() const { return width() + 1; }  // of pixels that it covers
  int rows() const { return height() + 1; }
  bool touches(const Box& other) const {
    return left <= other.right && other.left <= right && top <= other.bottom && other.top <= bottom;
  }
  bool holds(double x, double y) const { return x >= left && x < right + 1 && y >= top && y < bottom + 1; }
  Box moved(int dx, int dy) const { return {left + dx, top + dy, right + dx, bottom + dy}; }
  Box grown(int by) const { return {left - by, top - by, right + by, bottom + by}; }
  bool operator==(const Box&) const = default;
};

struct SpriteInfo {
  const char* name = "";
  const char* group = "";  // the texture group that holds its pictures
  int frames = 1;
  int width = 0, height = 0;
  int origin_x = 0, origin_y = 0;
  Box box;         // relative to the origin; empty: it touches nothing
  int number = 0;  // from 1
};
inline constexpr SpriteInfo unset_sprite;

// A sprite, identified by its row in the game's table. Rules compare sprites, so two roles have two sprites even if
// their pictures are equal. A Sprite that was never set tests false, and reads as a picture of 0 x 0 pixels.
class Sprite {
 public:
  constexpr Sprite() = default;
  constexpr explicit Sprite(const SpriteInfo& row) : row_(&row) {}

  constexpr explicit operator bool() const { return row_; }
  constexpr auto operator<=>(const Sprite&) const = default;
  constexpr const SpriteInfo* operator->() const { return row_ ? row_ : &unset_sprite; }

 private:
  const SpriteInfo* row_ = nullptr;
};

// Declares a sprite. Only the linker knows its row, so that a change in the table recompiles no other file.
#define SPRITE(name)                     \
  extern const SpriteInfo row_of_##name; \
  inline constexpr Sprite name{row_of_##name};

// The mask of an instance that touches nothing, whatever its sprite is.
inline constexpr SpriteInfo row_of_no_mask;
inline constexpr Sprite no_mask{row_of_no_mask};

// Sets the game's table, in the order of the sprites' numbers. Called once, at the start.
void set_sprites(std::span<const Sprite> table);
std::span<const Sprite> all_sprites();
Sprite sprite_named(std::string_view name);  // unset if there is none
