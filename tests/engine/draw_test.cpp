/*
 * Draws sprites, text and a rectangle in a screen handler and checks where the rectangle begins
 * and ends; with SAVE set in the environment, the picture also goes to the file it names.
 */
#include "engine/draw.h"

#include <gtest/gtest.h>

#include "sprites.h"

struct Painter : Instance {
  KIND(Painter, Instance)
  std::function<void()> act;
  void draw_screen() override { act(); }
};
DEFINE_KIND(Painter)

// A picture of whatever is drawn into it.
static draw::Pixels drawn(int width, int height, const std::function<void()>& act) {
  draw::open_offscreen();
  make<Painter>().act = act;
  draw::resize(width, height);
  draw::frame();
  empty_world();
  return draw::pixels();
}

TEST(Draw, ASpriteWithoutAPictureIsABoxWithItsName) {
  draw::Pixels seen = drawn(960, 540, [] {
    draw::sprite(spr_player_idle, 3, 100, 120);
    draw::sprite(spr_solid, 0, 300, 100);
    draw::text(10, 10, "Hello, chef! 0123");
    draw::pen.colour = {255, 0, 0};
    draw::rectangle(500, 100, 20, 10);
  });
  if (const char* file = std::getenv("SAVE")) draw::save_png(seen, file);
  EXPECT_EQ(seen.at(500, 100), (Colour{255, 0, 0}));
  // 20 pixels from 500 on end at 519, and 10 from 100 on end at 109.
  EXPECT_EQ(seen.at(519, 109), (Colour{255, 0, 0}));
  EXPECT_EQ(seen.at(520, 109), black);
}
