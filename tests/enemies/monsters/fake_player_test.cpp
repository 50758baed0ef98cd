// A false chef who follows the player's trail

#include "enemies/monsters/fake_player.h"

#include "global.h"
#include "tests/enemies/hall.h"

namespace {

TEST(FakePlayer, AppearsWithTheKeyRepeatsThePlayersPathAndHurts) {
  Stage s{hall};
  obj_player1& player = s.run(2).player();
  make<obj_fakevavazuzspawner>(100, 96);
  s.run(10);
  EXPECT_FALSE(exists<obj_fakevavazuz>());
  global.key_inv = true;
  auto& fake = s.run(3).find<obj_fakevavazuz>();
  const Point at_first{fake.x, fake.y};
  std::vector<Point> path;
  s.play("right*20 right+jump*20 right*45", [&](const obj_player1& now) {
    path.push_back({now.x, now.y});
    const Point then = path.size() > 50 ? path.end()[-51] : at_first;  // 50 frames ago
    EXPECT_EQ(fake.x, then.x) << path.size();
    EXPECT_EQ(fake.y, then.y) << path.size();
  });
  EXPECT_EQ(fake.state, fake.flies);
  s.play("none?hurt");
  EXPECT_TRUE(fake.overlaps(player));
}

TEST(FakePlayer, AppearsAtOnceInPizzaTime) {
  Stage s{hall};
  s.run(2);
  global.panic = true;
  global.fill = 4000;  // over five minutes are left
  make<obj_fakevavazuzspawner>(100, 96);
  s.run(3);
  EXPECT_TRUE(exists<obj_fakevavazuz>());
}

}  // namespace
