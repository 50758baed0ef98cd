// All rounds of the last fight, one after the other, up to the last key. Each is won as soon as it has begun.

#include <set>

#include "bosses/copy/fakepep.h"
#include "bosses/fight/controller.h"
#include "bosses/final/finale.h"
#include "bosses/final/keeper.h"
#include "bosses/final/rush.h"
#include "bosses/final/uprising.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/vigilante.h"
#include "frame/savesystem.h"
#include "presentation/effects/effects.h"
#include "tests/bosses/last_fight.h"

namespace {

struct WayToTheLastKey : LastFight {
  void beat_clock_and_keeper() {
    wait_for_entrance<obj_zerodizazboss>().elitehit = 0;
    auto& keeper = wait_for_entrance<obj_zerodizazboss_p2>();
    EXPECT_EQ(first<obj_bosscontroller>()->boss_hp, full_bar);
    keeper.elitehit = 0;
  }
  // The keeper pulls up all four guards. Three run from the chef's scream. The chef holds the painter, who loses the
  // first of his five hits by that grab.
  void scream_at_guards() {
    wait_for([] { return count<obj_zerodizazp3_prop>() == 4; });
    wait_for([] { return count<obj_zerodizazp3_prop>() == 1; });
    wait_for([] { return exists<obj_dizirozad>(); });
    stage.run(1);
    constexpr int blows = 20;  // of this grab; the first one may have been struck by now
    EXPECT_GE(stage.player().punchcount, blows - 1);
    // The bar has room for two hits. So five hits are shown as one, which fills half of it, and then two and two.
    const auto& fight = stage.find<obj_bosscontroller>();
    EXPECT_EQ(fight.boss_hp, full_bar / 2) << "five hits should fill half of the bar";
    wait_for([] { return first<obj_dizirozad>()->elitehit == 4; });
    stage.run(3);
    EXPECT_EQ(fight.boss_hp, full_bar) << "four hits should fill the bar";
  }
  // The gunslinger opens up only when the rider is thrown at him.
  void throw_rider_at_gunslinger() {
    auto& gunslinger = wait_for_entrance<obj_vigilanteboss>();
    throw_at(gunslinger, wait_for_entrance<obj_vavevargrabbable>());
    within(10, [&] { return gunslinger.state == states::stun; });
  }
  static bool burst_begins_at(double height) {
    for (const auto& burst : all<obj_explosioneffect>())
      if (burst.frame < 1 && burst.y == height) return true;
    return false;
  }
  // Adds the pose that the scene shows now, if it has changed. Each blow changes it.
  void note_pose(std::vector<Sprite>& poses) {
    const auto& scene = stage.find<obj_zadivadaz_finalecutscene>();
    if (!poses.empty() && poses.back() == scene.sprite) return;
    const bool is_first = poses.empty();  // no blow has led to it
    EXPECT_TRUE(is_first || burst_begins_at(scene.y)) << "no burst at pose " << poses.size();
    poses.push_back(scene.sprite);
  }
  // The scene over the roof shows fifteen poses, then the same in reverse.
  void watch_finale() {
    std::vector<Sprite> poses;
    const auto is_in_sky = [] { return current_room() == "boss_zerodizazfinale"; };
    run_until(stage, is_in_sky, longest_scene, [&] { note_pose(poses); });
    constexpr int poses_one_way = 15, turn = poses_one_way - 1;
    ASSERT_GT(poses.size(), 2u * poses_one_way);
    EXPECT_EQ(std::set(poses.begin(), poses.begin() + poses_one_way).size(), std::size_t{poses_one_way});
    for (int i = 1; i <= turn; ++i) EXPECT_EQ(poses[turn + i], poses[turn - i]) << i << " poses from the turn";
  }
};

TEST_F(WayToTheLastKey, EndsInTheRuins) {
  beat_clock_and_keeper();
  scream_at_guards();
  beat<obj_dizirozad>();
  throw_rider_at_gunslinger();
  beat<obj_vigilanteboss>();
  beat<obj_noiseboss>();
  beat<obj_fakepepboss>();
  beat<obj_zerodizazboss_p3>();
  wait_for([] { return exists<obj_zadivadaz_finalecutscene>(); });
  watch_finale();

  const int in_the_sky = run_until(stage, [] { return current_room() == "boss_zerodizazhub"; }, longest_scene);
  constexpr int length_of_scene = 250 + 100 + 200 + 200 + 120;  // frames: the blows, and the four pictures of the fall
  EXPECT_NEAR(in_the_sky, length_of_scene, 2);
  EXPECT_TRUE(savesystem().ini_str.flag("w5radav", "bosskey"));
  wait_for([&] { return stage.player().state == states::normal; });
  stage.play("right>820 none*5 up@tower_zerodizazhall");
}

}  // namespace
