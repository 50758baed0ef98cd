#include "presentation/scenery/cutout.h"

#include <gtest/gtest.h>

#include <fstream>

#include "engine/files.h"
#include "sprites.h"

TEST(Cutout, ShowsWhatIsBehindItOnlyInsideItsShape) {
  const files::Path folder = files::save_folder() / "pictures";
  std::filesystem::create_directories(folder);
  draw::save_png(draw::Pixels(2, 1, white), (folder / "hole.png").string());
  // Two frames, each with a hole two pixels wide and one high, 3 pixels from the left and 2 from the top
  const std::string frame_with_hole = "0 0 0 2 1 3 2\n";  // page, place on it, size, place in the frame
  std::ofstream(folder / "index.txt")
      << "page hole.png 2 1 testgroup\nsprite spr_gate_exit\n" << frame_with_hole << frame_with_hole;
  draw::add_pictures(folder.string());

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
