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
  draw::Picture wall(8, 5);
  Cutout window;
  {
    draw::Into into(wall);
    draw::clear(blue);
    window.draw(1, 1, {spr_gate_exit}, [&] { draw::clear(red); });
  }
  const Rows seen{"........",
                  "........",
                  "........",
                  "....##..",
                  "........"};
  EXPECT_EQ(letters(draw::pixels(wall), {{'.', blue}, {'#', red}}), seen);
}
