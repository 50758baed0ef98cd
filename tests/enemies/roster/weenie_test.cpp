/*
 * Starts a roll, once by a stomp in a room with several weenies and once by a throw in the hall,
 * and waits until it has run its course. Rolling is read from the state `tumble`, frame by frame.
 */
#include "enemies/roster/walkers/weenie.h"

#include "tests/enemies/roster/meeting.h"

namespace {

// Each weenie that rolls sets the next one rolling.
TEST(Weenie, OneStompSetsFiveRollingOfWhichThreeDie) {
  Meeting s(room_named("foes_strollers"));
  const auto& stomped = *nth<obj_weenie>(0);
  constexpr Point above_its_middle{26, -120};
  s.player.x = stomped.x + above_its_middle.x;
  s.player.y = stomped.y + above_its_middle.y;
  // All face the same way, so the chain does not depend on how the room has turned them.
  for (auto& weenie : all<obj_weenie>()) weenie.scale_x = 1;
  constexpr int in_all = 5, dead = 3;
  IdList rolled;
  // Ids are gathered over time, since the five need not roll in the same frame.
  s.run_until([&] {
    for (auto& weenie : all<obj_weenie>())
      if (weenie.state == states::tumble) rolled.add(weenie.id());
    return rolled.size() == in_all;
  });
  s.stage.run(600);
  EXPECT_EQ(count<obj_weenie>(), in_all - dead);
  EXPECT_FALSE(s.player.hurted);
}

TEST(Weenie, SurvivesAThrowAndRollsOnceAfterIt) {
  Meeting s;
  auto& weenie = s.put<obj_weenie>(60);
  s.stage.play("right+slap*12 none*10 slap*2 none");  // grabs the weenie and throws it
  s.run_until([&] { return weenie.state == states::tumble; });
  constexpr int frames_of_a_roll = 99;
  EXPECT_EQ(s.run_until([&] { return weenie.state != states::tumble; }), frames_of_a_roll);
  s.stage.run(5);
  // Five frames after the roll it walks, so no second roll has followed.
  EXPECT_EQ(weenie.state, states::walk);
}

}  // namespace
