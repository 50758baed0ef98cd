#include "frame/utilities.h"

#include <gtest/gtest.h>

#include "frame/thing.h"
#include "global.h"

namespace {

struct obj_mark : Thing {
  KIND(obj_mark, Thing)
};
DEFINE_KIND(obj_mark)

TEST(Utilities, ValuesStepWrapAndSwing) {
  EXPECT_EQ(Approach(5, 5, 1), 5);
  EXPECT_EQ(Approach(4.5, 5, 1), 5);
  EXPECT_EQ(Approach(0, -3, 2), -2);

  EXPECT_EQ(wrap(3, 0, 2), 0);
  EXPECT_EQ(wrap(-1, 0, 2), 2);
  EXPECT_EQ(wrap(5, 0, 2), 2);
  EXPECT_EQ(wrap(2, 0, 2), 2);
  EXPECT_EQ(wrap(370.5, 0, 360), 10.5);
  EXPECT_EQ(wrap(-730.5, 0, 360), 349.5);
  EXPECT_EQ(cycle(-190, -180, 180), 170);

  EXPECT_EQ(angle_rotate(350, 10, 5), 355);
  EXPECT_EQ(angle_rotate(0, 3, 5), 3);
  EXPECT_NEAR(Wave(0, 10, 1, 0, 250), 10, 1e-9);
  EXPECT_NEAR(Wave(0, 10, 1, 0.5, 250), 0, 1e-9);
}

TEST(Utilities, AThrowReachesItsTarget) {
  EXPECT_EQ(get_projectile_angle(0, 0, 0, -50, 11, 0.5), 90);
  EXPECT_EQ(get_projectile_angle(0, 0, 0, -500, 11, 0.5), 135);
  EXPECT_EQ(get_projectile_angle(0, 0, 5000, 0, 11, 0.5), 45);
  for (double target : {120.0, -120.0}) {
    auto& thrown = make<obj_mark>(0, 0);
    thrown.calculate_jump_velocity(target, -60, 11, 0.5);
    double x = 0, y = 0;
    for (double v = thrown.vsp; v < 0 || y < -60; v += 0.5) {
      x += thrown.hsp;
      y += v + 0.25;
    }
    EXPECT_NEAR(x, target, 3);
    empty_world();
  }
}

TEST(Utilities, TextsShowWholeNumbersWholeAndOthersWithTwoDecimals) {
  EXPECT_EQ(concat("saveData", 2, ".ini"), "saveData2.ini");
  EXPECT_EQ(concat(0.5), "0.50");
  EXPECT_EQ(embed_value_string("% of % and %", {3, 5}), "3 of 5 and %");
  EXPECT_EQ(embed_value_string("%: %", {"100%", 7, 8}), "100%: 7");
  EXPECT_EQ(string_split("a  b", ' '), (std::vector<std::string>{"a", "", "b"}));
  EXPECT_EQ(string_split("", ' '), std::vector<std::string>{""});
  EXPECT_EQ(string_split("12,7,", ','), (std::vector<std::string>{"12", "7"}));
}

TEST(Utilities, AHolidayNeedsItsOptionAndAFinishedGame) {
  EXPECT_FALSE(is_holiday(1));
  global.holiday = 1;
  EXPECT_FALSE(is_holiday(1));
  global.game_judgement[2] = "holyshit";
  EXPECT_TRUE(is_holiday(1));
  global = {};
}

TEST(Utilities, AUniqueInstanceIsMadeOnce) {
  EXPECT_TRUE(instance_create_unique<obj_mark>(1, 2));
  EXPECT_FALSE(instance_create_unique<obj_mark>(3, 4));
  EXPECT_EQ(count<obj_mark>(), 1);
  empty_world();
}

}  // namespace
