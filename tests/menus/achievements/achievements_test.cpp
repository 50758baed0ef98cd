// How the tracker calls the rules of achievements, and what an unlock brings about.
#include "menus/achievements/achievements.h"

#include "frame/savesystem.h"
#include "frame/screen.h"
#include "global.h"
#include "menus/achievements/deeds.h"
#include "presentation/hud/unlock_card.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

// A notice waits in a queue until the tracker's step hands it to the rules. A rule that unlocks
// its achievement changes the save data in memory at once, while the card and the file follow in
// later frames. Tests therefore either call tracker.step() for the rules alone or run the stage
// for the rest. The stage is declared first, because the other members need its world.
struct Tracker : testing::Test {
  Stage stage{{"P...", "####"}};
  obj_savesystem& saves = savesystem();
  obj_achievementtracker& tracker = make<obj_achievementtracker>();

  Tracker() {
    saves.slot = 1;  // without a slot no unlock is saved
    // An outfit that is already owned would bring no card.
    saves.ini_str_options.erase("Palettes");
  }
  ~Tracker() override {
    saves.saveoptions = false;  // the outfits of a test must not reach the file
    saves.delete_slot(1);
    files::finish();
  }
  // Adds an achievement, which the player wins in the tracker's next step.
  static void win(const char* name, int medal) {
    // The rule does not look at the notice, so whichever comes next unlocks the achievement.
    const auto unlock = [](achievement_record& self, const notification&) { achievement_unlock(self.name); };
    auto& record = add_achievement_notify(name, {}, unlock);
    record.sprite = spr_achievement_entrance;
    record.index = medal;
    notification_push(Notice::slam_ended, {});
  }
  static std::vector<std::string> cards_on_screen() {
    std::vector<std::string> cards;
    // A card whose y is still below the screen's lower edge does not count as shown.
    for (const auto& card : all<obj_cheftask>())
      if (card.y <= screen_height)
        cards.push_back(card.sprite == spr_newclothes ? "clothes" : "medal " + std::to_string(card.achievement_index));
    return cards;
  }
  // Reads the slot's saved text and not ini_str, which holds the unlock earlier.
  bool saved(const char* name) { return saves.text_of_slot(1).flag("achievements", name); }
};

TEST_F(Tracker, CallsARuleNoMoreOnceItsAchievementIsUnlocked) {
  int heard = 0;
  add_achievement_notify("one", {}, [&](achievement_record& self, const notification&) {
    ++heard;
    achievement_unlock(self.name);
  });
  notification_push(Notice::knight_bumped, {});
  notification_push(Notice::knight_bumped, {});
  // Both notices are handled in this one step: the first unlocks the achievement, and the second
  // must no longer reach the rule.
  tracker.step();
  EXPECT_EQ(heard, 1);
}

TEST_F(Tracker, LeavesItsCardInPlaceInAWindowThatBecomesWider) {
  screensizer();  // reads the options
  global.screenmode = screenmodes::FIT;
  stage.run(2);
  win("one", 1);
  stage.run(60);
  const double before = first<obj_cheftask>()->x;
  stage.person.window_width = 1920;
  stage.run(2);
  // If the view had not grown wider, the comparison below would prove nothing.
  ASSERT_GT(screensizer().actual_width, screen_width);
  EXPECT_EQ(first<obj_cheftask>()->x, before);
}

TEST_F(Tracker, TellsOtherRulesOfAnUnlockInTheSameStep) {
  bool found_in_save = false;
  win("one", 1);
  add_achievement_notify("collector", {}, [&](achievement_record&, const notification& news) {
    // The collector also hears the notice that win pushes, so it picks out the unlock by type and
    // name. By then the unlock must already be in the save data.
    if (news.type == Notice::achievement_unlocked && news.has_at(0, std::string("one")))
      found_in_save = saves.ini_str.flag("achievements", "one");
  });
  tracker.step();
  EXPECT_TRUE(found_in_save);
}

TEST_F(Tracker, SavesUnlocksTwoFramesLater) {
  win("one", 1);
  win("two", 2);
  // The first of these frames unlocks both, so the third frame is the one that saves them,
  // together.
  stage.run(2);
  EXPECT_FALSE(saved("one"));
  stage.run(1);
  EXPECT_TRUE(saved("one"));
  EXPECT_TRUE(saved("two"));
}

TEST_F(Tracker, ShowsACardAtATimeWithConfetti) {
  win("one", 1);
  win("two", 2);
  stage.run(3);
  constexpr int pieces_of_a_card = 10;
  // Two medals are won, but the second waits, so there is confetti for one card.
  EXPECT_EQ(count<obj_confettieffect>(), pieces_of_a_card);
  palette_unlock("pal_funny", "funny", 3);  // clothes come next: they do not wait in the queue of medals

  std::vector<std::string> seen;
  constexpr int enough_for_three_cards = 1000;  // frames
  for (int frame = 0; frame < enough_for_three_cards; ++frame) {
    const std::vector<std::string> shown = cards_on_screen();
    ASSERT_LE(shown.size(), 1u);
    // Notes a card only when it differs from the last one, so a card that stays for many frames
    // gives one entry.
    if (!shown.empty() && (seen.empty() || seen.back() != shown[0])) seen.push_back(shown[0]);
    stage.run(1);
  }
  EXPECT_EQ(seen, (std::vector<std::string>{"medal 1", "clothes", "medal 2"}));
  EXPECT_FALSE(exists<obj_cheftask>() || exists<obj_confettieffect>());
}

TEST_F(Tracker, SavesAnUnlockInItsOwnSlotEvenIfThePlayerLeavesAtOnce) {
  // A value from the running game, to show that the unlock is saved along with the rest of that
  // game.
  saves.ini_str.set("Game", "beans", 3);
  win("one", 1);
  // One frame is enough for the unlock but too short for its save.
  stage.run(1);

  freeze(tracker);  // the player pauses before the alarm has saved the unlock, and leaves from there
  go_to_room(room_named("Realtitlescreen"));
  stage.run(2);
  thaw(tracker);

  saves.slot = 2;  // the alarm must not save the unlock in the game that the player begins next
  stage.run(5);
  EXPECT_TRUE(saved("one"));
  EXPECT_EQ(saves.text_of_slot(1).whole("Game", "beans"), 3);
  // Slot 2 was chosen while the save was still due, and nothing of the first game may end up
  // there.
  EXPECT_TRUE(saves.text_of_slot(2).empty());
}

TEST_F(Tracker, CallsARuleWithARateAtThatRate) {
  std::vector<int> looks;
  int step = 0;
  add_achievement_update("watch", 60, {}, [&](achievement_record&) { looks.push_back(step); });
  for (step = 1; step <= 130; ++step) tracker.step();
  // Sixty steps pass before each look: the first comes in step 61, the next in 121, and a third
  // would come in 181, after the loop's end.
  EXPECT_EQ(looks, (std::vector{61, 121})) << "it should look after each 60 steps";
}

TEST_F(Tracker, ShowsNoCardForAnOutfitThatWasOwned) {
  const achievement_record& rule = add_achievement_notify("pal_owned", {}, {});
  saves.ini_str_options.set("Palettes", "owned", 1);
  palette_unlock("pal_owned", "owned", 2);
  // The rule counts as unlocked although the outfit is not new; just the card is left out.
  EXPECT_TRUE(rule.unlocked);
  EXPECT_FALSE(exists<obj_cheftask>());
}

TEST_F(Tracker, ShowsNoCardForAnOutfitWithoutARule) {
  palette_unlock("pal_nobody", "loose", 2);
  // The outfit is stored even though no achievement has its name.
  EXPECT_TRUE(saves.ini_str_options.flag("Palettes", "loose"));
  EXPECT_FALSE(exists<obj_cheftask>());
}

TEST_F(Tracker, UnlocksAnAchievementForAllSecretsOfItsLevels) {
  add_secrets_achievement("1", {"ruin"});
  // Two secrets come first, because an unlock stays: after three, the same record could no longer
  // show a miss.
  for (int found : {2, 3}) {
    saves.ini_str.set("Secret", "ruin", found);
    notification_push(Notice::level_ranked, {});
    tracker.step();
    EXPECT_EQ(achievement_get_struct("secrets1")->unlocked, found == 3) << found << " secrets";
  }
}

}  // namespace
