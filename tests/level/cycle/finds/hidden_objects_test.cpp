/*
 * Follows one hidden area of the level "gates": its toppings and its enemy are asleep until the
 * player stands at the trigger, then fade in and stay for later visits.
 */
#include "level/cycle/finds/hidden_objects.h"

#include "enemies/framework/baddie.h"
#include "level/culling.h"
#include "level/cycle/finds/collectibles.h"
#include "tests/level/objects/visit.h"

TEST(HiddenObjects, SleepUntilTheirTriggerAndStayFound) {
  Visit s{"gates"};
  const Box area = s.find<obj_hiddenobject>().box();
  auto expect_seen = [&](std::size_t toppings, std::size_t enemies) {
    EXPECT_EQ(all_in<obj_collect>(area).size(), toppings);
    EXPECT_EQ(all_in<obj_baddie>(area).size(), enemies);
  };
  expect_seen(0, 0);
  constexpr int half_the_fade = 20;  // frames
  // After 20 frames the fade is halfway, at an alpha of 0.5. The remaining 20, with 5 to spare,
  // bring it to 1.
  s.stand_at(s.find<obj_hiddenobjecttrigger>()).run(half_the_fade);
  scr_deactivate_escape();  // happens after a pause, and must not hide them again
  expect_seen(4, 1);
  Instance& topping = *first_in<obj_collect>(area);
  EXPECT_NEAR(topping.alpha, 0.5, 0.05);
  s.run(half_the_fade + 5);
  EXPECT_EQ(topping.alpha, 1);
  s.come_again();
  // An empty list means that the area has nothing left to put to sleep, so it stays found.
  EXPECT_TRUE(s.find<obj_hiddenobject>().deactivatedlist.empty());
}
