#include "menus/achievements/achievements.h"

#include "frame/savesystem.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/hud/unlock_card.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct Tracker : testing::Test {
  Stage stage{{"P...", "####"}};
  obj_savesystem& store = savesystem();
  obj_achievementtracker& tracker = make<obj_achievementtracker>();

  Tracker() {
    store.slot = 1;  // without a slot no unlock is saved
    store.ini_str_options.erase("Palettes");
  }
  ~Tracker() override {
    store.saveoptions = false;  // the outfits of a test must not reach the file
    store.delete_slot(1);
    files::finish();
  }
  // Adds an achievement that the notice unlocks.
  static void won_by(Notice notice, const char* name, int medal) {
    auto& record = add_achievement_notify(name, {}, [notice](achievement_record& self, const notification& news) {
      if (news.type == notice) achievement_unlock(self.name);
    });
    record.sprite = spr_achievement_entrance;
    record.index = medal;
  }
  static std::vector<std::string> cards_on_screen() {
    std::vector<std::string> cards;
    for (const auto& card : all<obj_cheftask>()) {
      if (card.y > screen_height) continue;
      cards.push_back(card.sprite == spr_newclothes ? "clothes" : "medal " + std::to_string(card.achievement_index));
    }
    return cards;
  }
  bool saved(const char* name) { return store.text_of_slot(1).flag("achievements", name); }
};

TEST_F(Tracker, AnUnlockReachesOtherRulesInTheSameFrameAndEndsItsOwnRule) {
  int heard = 0;
  bool known_by_then = false;
  add_achievement_notify("first", {}, [&](achievement_record& self, const notification&) {
    ++heard;
    achievement_unlock(self.name);
  });
  add_achievement_notify("collector", {}, [&](achievement_record&, const notification& news) {
    if (news.type == Notice::achievement_unlocked && news.has_at(0, std::string("first")))
      known_by_then = store.ini_str.flag("achievements", "first");
  });
  notification_push(Notice::knight_bumped, {});
  notification_push(Notice::knight_bumped, {});
  tracker.step();
  EXPECT_EQ(heard, 1);
  EXPECT_TRUE(known_by_then);
}

TEST_F(Tracker, SavesUnlocksTwoFramesLater) {
  won_by(Notice::slam_ended, "one", 1);
  won_by(Notice::enemy_died, "two", 2);
  notification_push(Notice::slam_ended, {});
  notification_push(Notice::enemy_died, {});
  stage.run(2);
  EXPECT_FALSE(saved("one"));
  stage.run(1);
  EXPECT_TRUE(saved("one"));
  EXPECT_TRUE(saved("two"));
}

TEST_F(Tracker, ShowsACardAtATimeWithConfetti) {
  won_by(Notice::slam_ended, "one", 1);
  won_by(Notice::enemy_died, "two", 2);
  notification_push(Notice::slam_ended, {});
  notification_push(Notice::enemy_died, {});
  stage.run(3);
  constexpr int pieces_of_a_card = 10;
  EXPECT_EQ(count<obj_confettieffect>(), pieces_of_a_card);
  palette_unlock("pal_funny", "funny", 3);  // clothes come next: they do not wait in the queue of medals

  std::vector<std::string> seen;
  constexpr int enough_for_three_cards = 1000;  // frames
  for (int frame = 0; frame < enough_for_three_cards; ++frame) {
    const std::vector<std::string> shown = cards_on_screen();
    ASSERT_LE(shown.size(), 1u);
    if (!shown.empty() && (seen.empty() || seen.back() != shown[0])) seen.push_back(shown[0]);
    stage.run(1);
  }
  EXPECT_EQ(seen, (std::vector<std::string>{"medal 1", "clothes", "medal 2"}));
  EXPECT_FALSE(exists<obj_cheftask>() || exists<obj_confettieffect>());
}

TEST_F(Tracker, AnUnlockIsSavedInItsOwnSlotEvenIfThePlayerLeavesAtOnce) {
  store.ini_str.set("Game", "beans", 3);
  won_by(Notice::slam_ended, "one", 1);
  notification_push(Notice::slam_ended, {});
  stage.run(1);

  freeze(tracker);  // the player pauses before the alarm has saved the unlock, and leaves from there
  go_to_room(room_named("Realtitlescreen"));
  stage.run(2);
  thaw(tracker);

  store.slot = 2;  // the alarm must not save the unlock in the game that the player begins next
  stage.run(5);
  EXPECT_TRUE(saved("one"));
  EXPECT_EQ(store.text_of_slot(1).whole("Game", "beans"), 3);
  EXPECT_TRUE(store.text_of_slot(2).empty());
}

TEST_F(Tracker, ARuleWithARateIsCalledAtThatRate) {
  std::vector<int> looks;
  int step = 0;
  add_achievement_update("watch", 60, {}, [&](achievement_record&) { looks.push_back(step); });
  for (step = 1; step <= 130; ++step) tracker.step();
  EXPECT_EQ(looks, (std::vector{61, 121})) << "it should look after each 60 steps";
}

TEST_F(Tracker, AnOwnedOutfitShowsNoCardAgain) {
  const achievement_record& rule = add_achievement_notify("pal_owned", {}, {});
  store.ini_str_options.set("Palettes", "owned", 1);
  palette_unlock("pal_owned", "owned", 2);
  EXPECT_TRUE(rule.unlocked);
  EXPECT_FALSE(exists<obj_cheftask>());
}

TEST_F(Tracker, AnOutfitWithoutARuleIsWonWithoutACard) {
  palette_unlock("pal_nobody", "loose", 2);
  EXPECT_TRUE(store.ini_str_options.flag("Palettes", "loose"));
  EXPECT_FALSE(exists<obj_cheftask>());
}

TEST_F(Tracker, AllSecretsOfSomeLevelsEarnAnAchievement) {
  add_secrets_achievement("1", {"ruin"});
  for (int found : {2, 3}) {
    store.ini_str.set("Secret", "ruin", found);
    notification_push(Notice::level_ranked, {});
    tracker.step();
    EXPECT_EQ(achievement_get_struct("secrets1")->unlocked, found == 3) << found << " secrets";
  }
}

// Pillars of all kinds count as one, so a number stands for them.
TEST_F(Tracker, ABrokenPillarReportsANumberAndOtherBlocksTheirKind) {
  int pillars = 0, trees = 0;
  add_achievement_notify("count", {}, [&](achievement_record&, const notification& news) {
    if (news.type != Notice::counted_block_broken) return;
    pillars += news.has_at(0, dead_pillar);
    trees += news.has_at(0, obj_smallforestblock::kind);
  });
  destroy(make<obj_deadjohnparent>(500, 0));
  destroy(make<obj_smallforestblock>(500, 0));
  tracker.step();
  EXPECT_EQ(pillars, 1);
  EXPECT_EQ(trees, 1);
}

}  // namespace
