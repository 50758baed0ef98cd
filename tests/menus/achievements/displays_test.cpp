// Achievements in the whole game: what the pause shows of them, and what the save keeps.
#include "menus/achievements/displays.h"

#include "frame/languages.h"
#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "menus/achievements/achievements.h"
#include "menus/achievements/outfits.h"
#include "presentation/hud/unlock_card.h"
#include "sprites.h"
#include "tests/menus/real_pictures.h"
#include "tests/menus/sitting.h"

namespace {

constexpr std::size_t medals = 74, outfits_with_a_rule = 25;
constexpr int garish_column = 11;  // of the palette

struct Earned : Sitting {};

TEST_F(Earned, EveryMedalHasANameInTheStore) {
  begin_in("tower_1");
  const auto& tracker = the<obj_achievementtracker>();
  EXPECT_EQ(tracker.achievements_notify.size() + tracker.achievements_update.size(), medals + outfits_with_a_rule);
  EXPECT_EQ(tracker.store_achievements.size(), medals) << "if a medal was added on purpose, count it in `medals`";
  const struct {
    const char *name, *name_in_store;
  } cases[] = {{.name = "plage1", .name_in_store = "ACH_BEACH_1"},
               {.name = "farm1", .name_in_store = "ACH_FARM_1"},
               {.name = "fakepep", .name_in_store = "ACH_BOSS_4"},
               {.name = "pranks2", .name_in_store = "ACH_PRANK_2"}};
  for (const auto& [name, name_in_store] : cases) EXPECT_EQ(tracker.store_achievements.at(name), name_in_store);
}

TEST_F(Earned, EveryMedalAndOutfitHasATextThatFitsTheNarrowestPicture) {
  begin_in("tower_1");
  std::vector<std::string> keys;
  for (const auto& row : the<obj_achievementtracker>().store_achievements) keys.push_back("achievement_" + row.first);
  for (const Outfit& outfit : all_outfits()) keys.push_back(concat("dresser_", outfit.name));
  expect_in_real_pictures([&] {
    make_fonts();
    draw::pen.font = lang_get_font("creditsfont");
    std::string faulty;
    for (const std::string& key : keys) {
      const std::string caption = lang_get_value(key + "title") + "\n" + lang_get_value_newline(key);
      constexpr double narrowest_width = 540 * 4 / 3, margin = 16;
      const bool fits = draw::text_width(caption) <= narrowest_width - margin;
      const bool has_three_lines = std::ranges::count(caption, '\n') <= 2;
      if (exists<obj_langerror>() || !fits || !has_three_lines) faulty += key + " ";
    }
    return faulty;
  });
}

TEST_F(Earned, AnUnlockIsKeptEvenIfThePlayerPausesLeavesOrQuitsAtOnce) {
  // The player chooses this entry in the frame of the unlock. By keys, it would take some frames more.
  const auto choose_at_once = [](void (obj_pause::*entry)()) {
    pause().pause_open_menu();
    (pause().*entry)();
    play("none*30");
  };
  const struct {
    const char* what;
    std::function<void()> happens;
  } cases[] = {
      {"pauses", [] { play("start"); }},
      {"restarts", [&] { choose_at_once(&obj_pause::restart); }},
      {"leaves", [&] { choose_at_once(&obj_pause::exit); }},
      {"quits", [] {}},
  };
  constexpr int pillars_for_the_medal = 16;
  for (const auto& [what, happens] : cases) {
    put(1, "");  // an empty save
    begin_in("entrance_1", "entrance");
    for (int pillar = 0; pillar < pillars_for_the_medal; ++pillar) destroy(make<obj_deadjohnparent>(0, -500));
    happens();
    end_program();
    EXPECT_TRUE(on_disk(1).flag("achievements", "entrance1")) << what;
  }
}

TEST_F(Earned, AnUnlockChangesNothingInTheRun) {
  const auto end_of_run = [](bool unlocks) {
    chance.seed(1);
    begin_in("entrance_1", "entrance");
    play("right+attack*100");
    if (unlocks) {
      achievement_unlock("entrance1");
      palette_unlock("pal_garish", "garish", garish_column);
    }
    play("right+attack*500");
    return concat(current_room(), " ", double(player().x), " ", global.collect, " ", chance.whole(0, 1000000));
  };
  const std::string without = end_of_run(false);
  EXPECT_EQ(end_of_run(true), without);
}

TEST_F(Earned, TauntsAreCountedOverSeveralStartsInTheirOwnSlot) {
  const auto taunts = [](int times) {
    for (int i = 0; i < times; ++i) play("taunt none*21");  // waits until he has finished
  };
  constexpr int for_the_outfit = 50, on_the_first_day = 30, in_the_other_slot = 25;
  put(1, "[achievements_variables]\ngarish_count=-7\nstripes_count=many\n");
  begin_in("tower_1");
  taunts(on_the_first_day);
  end_program();
  EXPECT_EQ(on_disk(1).whole("achievements_variables", "garish_count"), on_the_first_day);

  begin_in("tower_1");
  load_slot(2);
  taunts(in_the_other_slot);
  load_slot(1);
  taunts(for_the_outfit - on_the_first_day - 1);
  EXPECT_FALSE(exists<obj_cheftask>()) << "one taunt should still be missing";
  taunts(1);
  EXPECT_EQ(the<obj_cheftask>().paletteselect, garish_column);
  end_program();

  begin_in("tower_1");
  EXPECT_EQ(achievement_get_struct("pal_garish"), nullptr) << "an owned outfit should have no rule";
}

TEST_F(Earned, ThePauseOffersTheAchievementsOfTheLevelOrTheBoss) {
  begin_in("entrance_1", "entrance");
  const struct {
    const char* level;
    std::size_t offered = 0;
  } cases[] = {{.level = "farm", .offered = 3}, {.level = "b_noise", .offered = 1}, {.level = "tutorial"},
               {.level = "exit"}, {.level = "secretworld"}, {.level = "b_mrstick"}};
  for (const auto& [level, offered] : cases) {
    global.leveltosave = level;
    press("start");
    EXPECT_EQ(std::ranges::count(pause().pause_menu, "pause_achievements"), offered > 0) << level;
    EXPECT_EQ(achievements_of_run().size(), offered) << level;
    press("start");
  }
}

TEST_F(Earned, TheAchievementsInThePauseAreLeftByTheirLabelAndByBack) {
  begin_in("entrance_1", "entrance");
  constexpr int achievements_entry = 3;
  press("start");
  for (int entry = 0; entry < achievements_entry; ++entry) press("down");
  const struct {
    const char *way_out, *keys;
  } cases[] = {
      {"the label on the left", "left jump"},
      {"the label above", "right up jump"},
      {"the back key", "right slap"},
  };
  const std::string opens_the_page = "jump jump", to_the_last_medal_and_back = " right right right left left";
  for (const auto& [way_out, keys] : cases) {
    press(opens_the_page + to_the_last_medal_and_back);
    press("pad:start");  // must not close the pause
    ASSERT_EQ(the<obj_achievement_pause>().achievement, 0);
    press(keys);
    EXPECT_TRUE(global.pause) << way_out;
    EXPECT_FALSE(exists<obj_achievement_pause>()) << way_out;
    EXPECT_EQ(pause().selected, achievements_entry) << way_out;
  }
}

}  // namespace
