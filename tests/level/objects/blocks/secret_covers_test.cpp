#include "level/objects/blocks/secret_covers.h"

#include "level/cycle/finds/secret_portals.h"
#include "level/objects/blocks/secret_blocks.h"
#include "tests/level/objects/visit.h"

namespace {

struct SecretCovers : testing::Test {
  Visit s{"gates"};
};

// Compares two rows of pixels. One goes through the solid ground. The other, five cells below, goes through the covered
// hollow (c) and the block at its mouth (b):
//
//   ####################
//   -------- solid -----
//   ####################
//   #bccccccccccc#######
//   #b------ covered ---
//   #bccccccccccc#######
TEST_F(SecretCovers, LookLikeTheGround) {
  const auto& cover = s.find<obj_secrettile>();
  const Box hollow = cover.box();
  s.stand_at(cover, -300).run(30);
  const draw::Pixels picture = s.picture();
  auto seen = [&](int x, int y) { return picture.at(x - pixel(view.x), y - pixel(view.y)); };
  constexpr int up_to_solid_ground = 5 * cell;
  const int covered = hollow.bottom - cell / 2, solid = covered - up_to_solid_ground;
  const int mouth = hollow.left - 24;  // inside the block; the edge of the ground has another picture
  for (int x = mouth; x < mouth + 8 * cell; ++x) ASSERT_EQ(seen(x, covered), seen(x, solid)) << x;
}

TEST_F(SecretCovers, HideAPortalThatIsHigherThanTheHollow) {
  const auto& cover = s.find<obj_secrettile>();
  const Box hollow = cover.box();
  const int x = hollow.left + 3 * cell, below_cover = hollow.bottom + 44;  // the cover ends 32 below the hollow
  auto seen = [&] { return s.picture().at(x - pixel(view.x), below_cover - pixel(view.y)); };
  s.stand_at(cover, -300).run(30);
  const auto ground = seen();
  make<obj_secretportal>(x, hollow.bottom);
  s.run(1);
  EXPECT_EQ(seen(), ground);
  s.stand_at(cover, 100).run(5);
  EXPECT_NE(seen(), ground) << "an open cover should show the portal";
}

TEST_F(SecretCovers, OfJoinedHollowsOpenTogether) {
  const auto &low = s.find<obj_secrettile>(), &high = *nth<obj_secrettile>(1);  // the two covers of the room
  const Box upper_hollow = high.box();
  EXPECT_EQ(layer("Tiles_1").tile(upper_hollow.left / cell + 1, upper_hollow.bottom / cell), 0)
      << "two hollows should join without a wall";
  destroy_all<SecretBlock>();
  constexpr int fade = 22;  // frames, two more than a cover takes
  s.stand_at(low, -100).run(fade);
  EXPECT_EQ(high.alpha, 0);
  s.stand_at(low, -400).run(fade);
  EXPECT_EQ(high.alpha, 1);
  EXPECT_EQ(low.alpha, 1);
}

}  // namespace
