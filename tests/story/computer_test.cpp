#include "story/computer.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "tests/story/talk.h"

namespace {

using Computer = Talk;

TEST_F(Computer, ShowsTheSavesNumbersOnTwoPages) {
  constexpr int levels = 19;
  Ini& save = savesystem().ini_str;
  save = Ini("[Secret]\nwar=2\nruin=70\n"       // more than three of a level do not count
             "[Treasure]\nfarm=1\nnowhere=1\n"  // nor does one of a level that there is not
             "[Toppin]\nentrance1=1\nwar5=1\n"
             "[achievements]\nspace3=1\npranks2=1\n");
  constexpr int secrets = 2 + 3, treasures = 1, toppins = 2, achievements = 2;
  constexpr int wounds = 41, clothes = 1;
  save.set("Game", "damage", wounds);
  savesystem().ini_str_options.set("Palettes", "bones", true);
  const Bubble& bubble = make<obj_computer>(player.x, player.y).grannyID->bubble;
  const auto page = [](const char* key, const std::vector<ValueText>& numbers) {
    Bubble expected;
    expected.say(embed_value_string(lang_get_value_newline(key), numbers));
    return expected.text;
  };
  stage.run(60);
  EXPECT_EQ(bubble.text, page("computer_text1", {toppins, 5 * levels, secrets, 3 * levels, treasures, levels}));
  stage.play("up*3");
  constexpr int ranks_of_floors = 10, bosses = 5;  // achievements that belong to no level
  constexpr int all_achievements = 3 * levels + ranks_of_floors + bosses, all_clothes = 19;
  EXPECT_EQ(bubble.text, page("computer_text2", {achievements, all_achievements, clothes, all_clothes, wounds}));
  constexpr int shown_y = 32;
  EXPECT_EQ(bubble.text_y, shown_y) << "the bubble should stay where it is";
}

}  // namespace
