/*
 * Checks the two pages of numbers that a computer shows about a save. Each test fills the save and
 * the options in memory, makes the computer where the player stands, and turns to the second page
 * with up. It then compares the whole text of the bubble with one that page builds from the same
 * language keys.
 */
#include "story/computer.h"

#include <set>

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "menus/achievements/outfits.h"
#include "tests/story/text_stage.h"

namespace {

struct Computer : TextStage {
  static constexpr int levels = 19, ranks_of_floors = 10, bosses = 5;
  // 3 * 19 + 10 + 5 = 72.
  static constexpr int all_achievements = 3 * levels + ranks_of_floors + bosses;

  // The text of a page with these numbers, in the lines of the bubble
  static std::string page(const char* key, const std::vector<ValueText>& numbers) {
    // The expected text goes through a bubble too, so that its lines break in the same places as
    // those on the screen.
    Bubble expected;
    expected.say(embed_value_string(lang_get_value_newline(key), numbers));
    return expected.text;
  }
};

TEST_F(Computer, ShowsTheSavesNumbersOnTwoPages) {
  Ini& save = savesystem().ini_str;
  save = Ini("[Secret]\nwar=2\nruin=70\n"       // more than three of a level do not count
             "[Treasure]\nfarm=1\nnowhere=1\n"  // nor does one of an unknown level
             "[Toppin]\nentrance1=1\nwar5=1\n"
             "[achievements]\nspace3=1\npranks2=1\n");
  // Secrets: war gives its 2, and ruin gives 3 of its 70, so the page shows 5 of 57.
  constexpr int secrets = 2 + 3, treasures = 1, toppins = 2, achievements = 2;
  constexpr int wounds = 41, clothes = 1;
  save.set("Game", "damage", wounds);
  savesystem().ini_str_options.set("Palettes", "bones", true);
  const Bubble& bubble = make<obj_computer>(player.x, player.y).grannyID->bubble;
  stage.run(60);
  EXPECT_EQ(bubble.text, page("computer_text1", {toppins, 5 * levels, secrets, 3 * levels, treasures, levels}));
  stage.play("up*3");
  constexpr int all_clothes = 19;
  EXPECT_EQ(bubble.text, page("computer_text2", {achievements, all_achievements, clothes, all_clothes, wounds}));
  constexpr int shown_y = 32;
  EXPECT_EQ(bubble.text_y, shown_y) << "the bubble should stay where it is";
}

TEST_F(Computer, CountsAllClothesButThoseOfTheHolidayAndOfLongLaps) {
  const std::set<std::string_view> not_counted = {"classic", "candy", "bloodstained", "bat",  "pumpkin",
                                                  "fur",     "flesh", "lap",          "lapp", "hellflame"};
  savesystem().ini_str = {};
  int clothes = 0;
  for (const Outfit& outfit : all_outfits()) {
    // Every outfit is unlocked, even those that do not count, so a page that counted one of them
    // would show too high a number.
    savesystem().ini_str_options.set("Palettes", outfit.name, true);
    clothes += !not_counted.contains(outfit.name);
  }
  const Bubble& bubble = make<obj_computer>(player.x, player.y).grannyID->bubble;
  stage.play("none*2 up*3");
  // The same number stands for the clothes owned and for all there are: the total must leave out
  // the same outfits.
  EXPECT_EQ(bubble.text, page("computer_text2", {0, all_achievements, clothes, clothes, 0}));
}

}  // namespace
