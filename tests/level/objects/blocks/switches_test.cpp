#include "level/objects/blocks/switches.h"

#include "enemies/framework/baddie.h"
#include "level/culling.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/secrets.h"
#include "level/objects/blocks/space_blocks.h"
#include "level/objects/blocks/timedgate.h"
#include "presentation/hud/widgets.h"
#include "tests/level/objects/visit.h"

namespace {

struct Switches : testing::Test {
  Visit s{"gates"};
};

TEST_F(Switches, PillarsSwapInPizzaTimeAndDoNotShutOnThePlayer) {
  auto& pillar = s.find<obj_minipillar>();
  auto& reverse = s.find<obj_reverseminipillar>();
  EXPECT_FALSE(pillar.shut());
  EXPECT_TRUE(reverse.shut());
  s.stand_at(pillar);
  global.panic = true;
  s.run(10);
  EXPECT_FALSE(pillar.shut());
  EXPECT_FALSE(reverse.shut());
  s.play("right>420 left*60");
  EXPECT_GT(s.player().box().left, pillar.box().right);
  EXPECT_LT(s.player().box().left, pillar.box().right + 3);
}

TEST_F(Switches, TheTimerStartsWhenThePlayerStepsOffAndEndsWithTheRoom) {
  auto& gate = s.find<obj_timedgate>();
  s.stand_at(s.find<obj_timedgateclock>()).run(200);
  EXPECT_FALSE(gate.shut());
  s.stand_at(s.find<obj_timedgateclock>(), -300).run(115);
  EXPECT_FALSE(gate.shut());
  s.run(10);
  EXPECT_TRUE(gate.shut());

  s.stand_at(s.find<obj_timedgateclock>()).run(2);
  EXPECT_TRUE(exists<obj_clock>());
  s.come_again();
  EXPECT_FALSE(global.timedgatetimer || exists<obj_clock>());
}

TEST_F(Switches, TheTimerButtonBringsItsBlocksAndEnemiesOnEveryVisit) {
  for (int visit = 0; visit < 2; ++visit) {
    const int enemies = count<obj_baddie>();
    EXPECT_FALSE(exists<obj_destroyable3>());
    s.stand_at(s.find<obj_timedgateclock>()).run(30);
    EXPECT_EQ(count<obj_destroyable3>(), 1);
    EXPECT_EQ(count<obj_baddie>(), enemies + 1);
    EXPECT_EQ(global.collect, 0);
    destroy_all<obj_destroyable3>();
    s.come_again();
  }
}

TEST_F(Switches, EnemiesHoldButtonsDown) {
  destroy_all<obj_baddie>();
  auto& button = s.find<obj_baddiebutton>();
  auto& second = make<obj_baddiebutton>(button.x + 128, button.y);
  auto &gate = s.find<obj_baddiegate>(), &gate_of_perma = *nth<obj_baddiegate>(1);
  auto tread = [&](const Instance& on) -> Instance& {
    Instance& enemy = make(*kind_named("obj_cheeseslime"), on.x + 32, 402);
    s.run(2);
    return enemy;
  };
  Instance &first_enemy = tread(button), &second_enemy = tread(second);
  EXPECT_FALSE(gate.shut());
  remove(first_enemy);
  s.run(2);
  EXPECT_TRUE(gate.shut());
  remove(second_enemy);
  s.run(2);
  EXPECT_FALSE(gate.shut());

  EXPECT_TRUE(gate_of_perma.shut());
  remove(tread(s.find<obj_baddiebutton_perma>()));
  tread(s.find<obj_baddiebutton_perma>());
  EXPECT_FALSE(gate_of_perma.shut());
}

TEST_F(Switches, TheSpaceSwitchFlipsOncePerTouch) {
  auto& face = s.find<obj_spaceblockswitch>();
  Gate &block = s.find<obj_spaceblock>(), &reverse = s.find<obj_reversespaceblock>();
  face.y = 384;
  s.stand_at(face).run(200);
  EXPECT_TRUE(block.shut() && !reverse.shut());
  for (int away : {30, 35}) {
    EXPECT_TRUE(block.shut());
    s.stand_at(face, 300).run(away);
    s.stand_at(face).run(1);
  }
  EXPECT_TRUE(!block.shut() && reverse.shut());
}

TEST_F(Switches, HiddenThingsSleepUntilTheirTriggerAndStayFound) {
  const Box area = s.find<obj_hiddenobject>().box();
  auto seen = [&] { return all_in<obj_collect>(area).size() + all_in<obj_baddie>(area).size(); };
  EXPECT_EQ(seen(), 0u);
  s.stand_at(s.find<obj_hiddenobjecttrigger>()).run(20);
  scr_deactivate_escape();  // happens after a pause
  ASSERT_EQ(seen(), 5u);
  Instance& topping = *first_in<obj_collect>(area);
  EXPECT_NEAR(topping.alpha, 0.5, 0.05);
  s.run(25);
  EXPECT_EQ(topping.alpha, 1);
  s.come_again();
  EXPECT_TRUE(s.find<obj_hiddenobject>().deactivatedlist.empty());
}

TEST_F(Switches, CoversLookLikeGroundAndOpenTogether) {
  auto &low = s.find<obj_secrettile>(), &high = *nth<obj_secrettile>(1);
  EXPECT_EQ(layer("Tiles_1").tile(111, 9), 0) << "two hollows should join without a wall";
  s.stand_at(low, -300).run(30);
  const draw::Pixels picture = s.picture();
  auto seen = [&](int x, int y) { return picture.at(x - pixel(view.x), y - pixel(view.y)); };
  for (int x = 3240; x < 3500; ++x)  // the picture of block and cover must equal that of the solid ground above
    ASSERT_EQ(seen(x, 420), seen(x, 420 - 5 * cell)) << x;

  destroy_all<SecretBlock>();
  s.stand_at(low, -100).run(22);
  EXPECT_EQ(high.alpha, 0);
  s.stand_at(low, -400).run(22);
  EXPECT_EQ(high.alpha, 1);
  EXPECT_EQ(low.alpha, 1);
}

}  // namespace
