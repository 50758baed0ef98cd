// How every kind of enemy walks

#include "enemies/roster/breeds.h"
#include "enemies/roster/throwers/throwers.h"
#include "tests/enemies/roster/meeting.h"

namespace {

bool plays_walk(const obj_baddie& foe) {
  const bool is_vanishing = foe.alpha != 1;  // then it may stand still
  return !is_vanishing && foe.in(states::walk, states::chase, states::charge) &&
         std::string_view(foe.sprite->name).ends_with("_walk");
}

// For how long an enemy stands still and plays its walking animation, in five seconds beside the player
int frames_on_the_spot(Kind& kind, double side) {
  Stage stage(hall);
  stage.player().invtime = 1000;
  auto& foe = static_cast<obj_baddie&>(make(kind, stage.player().x + side, stage.player().y));
  foe.state = states::stun;  // after it every enemy walks, even one that usually lies in wait
  int frames = 0;
  for (int i = 0; i < 300 && foe.alive(); ++i) {
    const double was = foe.x;
    stage.run(1);
    if (plays_walk(foe) && foe.x == was) ++frames;
  }
  return frames;
}

TEST(EnemyWalk, CarriesEveryEnemyOn) {
  constexpr double near = 60, far = 500;  // pixels
  constexpr int longest_stand = 60;       // frames
  for (const Breeds* family : {&walker_breeds, &thrower_breeds, &charger_breeds, &fighter_breeds, &flyer_breeds,
                               &trickster_breeds, &set_piece_breeds})
    for (const Breed& breed : *family) {
      const bool rolls_on_wheels = breed.kind == &obj_bazookabaddie::kind;
      if (!breed.kind->is(obj_baddie::kind) || rolls_on_wheels) continue;
      for (double side : {near, far})
        EXPECT_LT(frames_on_the_spot(*breed.kind, side), longest_stand) << breed.kind->name << " from " << side;
    }
}

}  // namespace
