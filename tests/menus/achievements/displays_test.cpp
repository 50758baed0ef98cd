// What the player reads of achievements, and the page of the pause that shows them.
#include "menus/achievements/displays.h"

#include "frame/languages.h"
#include "frame/utilities.h"
#include "menus/achievements/achievements.h"
#include "menus/achievements/outfits.h"
#include "tests/menus/real_pictures.h"
#include "tests/menus/sitting.h"

namespace {

// Adds nothing to its base. It gives these tests a common name, which the name of each test
// continues as a sentence.
struct Medals : Sitting {};

TEST_F(Medals, AllHaveANameInTheStore) {
  // A rule may be in either of the tracker's two lists, so only their sum is checked: 74 and 25
  // make 99. The store knows medals alone, hence the second check against 74.
  constexpr std::size_t medals = 74, outfits_with_a_rule = 25;
  begin_in("tower_1");
  const auto& tracker = the<obj_achievementtracker>();
  EXPECT_EQ(tracker.achievements_notify.size() + tracker.achievements_update.size(), medals + outfits_with_a_rule);
  EXPECT_EQ(tracker.store_achievements.size(), medals) << "if a medal was added on purpose, count it in `medals`";
  const struct {
    const char *name, *name_in_store;
  } cases[] = {{"plage1", "ACH_BEACH_1"}, {"farm1", "ACH_FARM_1"}, {"fakepep", "ACH_BOSS_4"},
               {"pranks2", "ACH_PRANK_2"}};
  for (const auto& [name, name_in_store] : cases) EXPECT_EQ(tracker.store_achievements.at(name), name_in_store);
}

TEST_F(Medals, AndOutfitsHaveTextsThatFitTheNarrowestPicture) {
  begin_in("tower_1");
  std::vector<std::string> keys;
  // Each key leads to two texts. For plage1 they are "achievement_plage1title" and
  // "achievement_plage1".
  for (const auto& row : the<obj_achievementtracker>().store_achievements) keys.push_back("achievement_" + row.first);
  for (const Outfit& outfit : all_outfits()) keys.push_back(concat("dresser_", outfit.name));
  expect_in_real_pictures([&] {
    // The fonts are made here, inside the real pictures, because the width of a text is measured
    // with the font chosen next.
    make_fonts();
    draw::pen.font = lang_get_font("creditsfont");
    std::string faulty;
    for (const std::string& key : keys) {
      const std::string caption = lang_get_value(key + "title") + "\n" + lang_get_value_newline(key);
      // The picture is 720 pixels wide, and the margin leaves 704 for the caption.
      constexpr double narrowest_width = 540 * 4 / 3, margin = 16;
      const bool fits = draw::text_width(caption) <= narrowest_width - margin;
      const auto lines = std::ranges::count(caption, '\n') + 1;
      // Asked only after both texts were fetched, since a missing text shows itself by this
      // object. Faulty keys are gathered instead of stopping at the first, so one run names them
      // all.
      if (exists<obj_langerror>() || !fits || lines > 3) faulty += key + " ";
    }
    return faulty;
  });
}

TEST_F(Medals, OfTheLevelOrTheBossAreOfferedInThePause) {
  begin_in("entrance_1", "entrance");
  const struct {
    const char* level;
    // Levels that are listed without a number offer no medals, and their pause must not show the
    // entry.
    std::size_t offered = 0;
  } cases[] = {{.level = "farm", .offered = 3}, {.level = "b_noise", .offered = 1}, {.level = "tutorial"},
               {.level = "exit"}, {.level = "secretworld"}, {.level = "b_mrstick"}};
  for (const auto& [level, offered] : cases) {
    // Changed without going to the level. The first press of start opens the pause for it, and the
    // last one closes it, so the next case gets a new menu.
    global.leveltosave = level;
    press("start");
    // The comparison turns the right side into 0 or 1, so an entry that appears twice fails as
    // well.
    EXPECT_EQ(std::ranges::count(pause().pause_menu, "pause_achievements"), offered > 0) << level;
    EXPECT_EQ(achievements_of_run().size(), offered) << level;
    press("start");
  }
}

TEST_F(Medals, InThePauseAreLeftByTheirLabelAndByTheBackKey) {
  begin_in("entrance_1", "entrance");
  // Counted from 0, so three presses of down reach it from the first entry.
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
  // Three steps to the right go from the label to the third medal, and two to the left return to
  // the first, which has the number 0.
  const std::string opens_the_page = "jump jump", to_the_last_medal_and_back = " right right right left left";
  for (const auto& [way_out, keys] : cases) {
    press(opens_the_page + to_the_last_medal_and_back);
    press("pad:start");  // must not close the pause
    // Stops the test if the page is gone or another medal is chosen, as the ways out below start
    // from the first medal. Each of them must leave the same entry selected, from which the next
    // case opens the page again.
    ASSERT_EQ(the<obj_achievement_pause>().achievement, 0);
    press(keys);
    EXPECT_TRUE(global.pause) << way_out;
    EXPECT_FALSE(exists<obj_achievement_pause>()) << way_out;
    EXPECT_EQ(pause().selected, achievements_entry) << way_out;
  }
}

}  // namespace
