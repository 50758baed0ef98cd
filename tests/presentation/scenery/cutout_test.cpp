#include "presentation/scenery/cutout.h"

#include <gtest/gtest.h>

#include "sprites.h"
#include "tests/pictures.h"

TEST(Cutout, ShowsWhatIsBehindItOnlyInsideItsShape) {
  // Two frames, each with a hole two pixels wide and one high, 3 pixels from the left and 2 from the top
  const std::string frame_with_hole = "0 0 0 2 1 3 2\n";
  add_page("holes", draw::Pixels(2, 1, white), "sprite spr_gate_exit\n" + frame_with_hole + frame_with_hole);

  constexpr Colour blue{0, 0, 255}, red{255, 0, 0};
  draw::open_offscreen();
  draw::Picture wall(160, 144);
  Cutout window;
  {
    draw::Into into(wall);
    draw::clear(blue);
    window.draw(10, 20, {spr_gate_exit}, [&] {
      draw::pen.colour = red;
      draw::rectangle(0, 0, 160, 144);
    });
  }
  const draw::Pixels seen = draw::pixels(wall);
  EXPECT_EQ(seen.at(12, 22), blue);
  EXPECT_EQ(seen.at(13, 22), red);
  EXPECT_EQ(seen.at(14, 22), red);
  EXPECT_EQ(seen.at(15, 22), blue);
  EXPECT_EQ(seen.at(13, 23), blue);
}
