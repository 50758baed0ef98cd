#include "player/moveset/dynamite.h"

#include "level/objects/blocks/blocks.h"
#include "tests/player/moveset/plays.h"

// The frames until the explosion, and its distance: "120 459"
static std::string thrown(Stage& s, double x) {
  auto& stick = make<obj_dynamite>(x, s.player().y);
  stick.vsp = -6;
  for (int frames = 1; frames < 200; ++frames) {
    s.run(1);
    if (const auto* blast = first<obj_dynamiteexplosion>()) return concat(frames, " ", blast->x - x);
  }
  return "never";
}

TEST(Dynamite, BouncesUntilItsFuseEndsOrItMeetsABlock) {
  Stage s(plain);
  EXPECT_EQ(thrown(s, 600), "120 459");
  s.run(60);
  auto& block = make<obj_destroyable>(800, s.player().y);
  const Ref<obj_destroyable> stays = block;
  EXPECT_EQ(thrown(s, 600), "32 181");
  s.run(5);
  EXPECT_FALSE(stays);
}
