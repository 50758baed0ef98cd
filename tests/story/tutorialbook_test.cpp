/*
 * Seats a granny near the player, plays keys, and looks at her sprite, at the text and height of
 * her bubble, and at how often her voice begins. Languages and fonts are loaded before each test,
 * since her texts are looked up by key and broken into lines. The later tests cover the rules
 * around her: which texts she may have, when she stays in a room, and how one of several is
 * picked.
 */
#include "story/tutorialbook.h"

#include <cstring>
#include <set>

#include "engine/font.h"
#include "frame/languages.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/progress_displays.h"
#include "sound/events.h"
#include "sound/layer.h"
#include "story/computer.h"
#include "tests/stage.h"
#include "tests/tracks.h"

namespace {

// The granny who gives tips is an `obj_tutorialbook`.
struct Granny : testing::Test {
  Stage stage{{"........................................",
               "........................................",
               "....P...................................",
               "########################################"}};
  obj_player1& player = stage.player();
  // The hidden place is negative, which is above the upper edge of the picture.
  static constexpr int shown_y = 32, hidden_y = -96;  // of the bubble
  Granny() {
    scr_get_languages();
    make_fonts();
  }
  ~Granny() override { draw::resize(screen_width, screen_height); }  // after `narrow_picture`
  // The new width takes hold once the screensizer has run, so a test has to run some frames after
  // this call.
  static void narrow_picture() {
    global.screenmode = screenmodes::FIXED;
    global.screenmode_w = 400;
    screensizer().dirty = true;
  }

  // `room_start` is called by hand, because she is made when the room has already begun, and after
  // her key is in `text`.
  obj_tutorialbook& seat(const std::string& text, double away = 0) {
    auto& book = make<obj_tutorialbook>(player.x + away, player.y);
    book.text = text;
    book.room_start();
    return book;
  }
  // Plays these keys, and counts how often her voice begins to sound.
  int times_she_speaks(const std::string& keys) {
    int times = 0;
    bool spoke = false;
    stage.play(keys, [&](const obj_player1&) {
      const bool speaks = sound_event_instance_is_playing("event:/sfx/voice/pizzagranny");
      // Counts the change from silence to sound, so a long line counts once. `spoke` begins as
      // false with each call, so a voice still sounding from earlier keys would count as well.
      times += speaks && !spoke;
      spoke = speaks;
    });
    return times;
  }
};

TEST_F(Granny, WakesAndSpeaksForEachVisitButNotIfThePlayerIsBackAtOnce) {
  Tracks voice;
  voice.add("sfx_voice_pizzagranny_1 sfx_voice_pizzagranny_2 sfx_voice_pizzagranny_3", 0.1);
  make<obj_soundlayer>();
  const auto& granny = seat("garbage7", 200);
  const auto right_of_her = [&](int pixels) { return concat(pixel(granny.x) + pixels); };
  const std::string before_her = right_of_her(0), at_her_side = right_of_her(36), just_away = right_of_her(100),
                    far_away = right_of_her(160);
  EXPECT_EQ(times_she_speaks("none*10 right>" + before_her + " none*300"), 1);
  EXPECT_EQ(granny.sprite, spr_tutorialgranny_talk);
  EXPECT_EQ(granny.bubble.text_y, shown_y);

  EXPECT_EQ(times_she_speaks("right>" + far_away + " none*30"), 0);
  EXPECT_EQ(granny.sprite, spr_tutorialgranny_sleep);
  EXPECT_EQ(granny.bubble.text_y, hidden_y);
  // She fell asleep at 160 pixels, so coming back wakes her and she speaks. Stepping away to 100
  // pixels and returning adds nothing: the count is 1, not 2.
  EXPECT_EQ(times_she_speaks("left<" + at_her_side + " right>" + just_away + " left<" + at_her_side), 1);
}

TEST_F(Granny, HerBubbleDropsInAgainWhenThePictureChangesItsSize) {
  const Bubble& bubble = seat("tutorial1").bubble;
  stage.run(200);
  ASSERT_EQ(bubble.text_y, shown_y);
  narrow_picture();
  stage.run(2);
  EXPECT_LT(bubble.text_y, 0);
  // More than two breaks are at least four lines, while a tip has at most one break of its own.
  EXPECT_GT(std::ranges::count(bubble.text, '\n'), 2);
  stage.run(200);
  EXPECT_EQ(bubble.text_y, shown_y);
}

TEST_F(Granny, HerTextFitsAPictureThatChangedItsSizeDuringAPause) {
  const Bubble& bubble = seat("tutorial1").bubble;
  stage.run(10);
  screensizer();  // makes it, so that it can stay awake during the pause
  // With everything else frozen, she cannot notice the change while it happens. One frame after
  // the thaw must be enough for her to catch up.
  Frozen stopped = freeze_all_but({&obj_screensizer::kind});
  narrow_picture();
  stage.run(3);
  thaw(stopped);
  stage.run(1);
  EXPECT_GT(std::ranges::count(bubble.text, '\n'), 2);
}

TEST_F(Granny, EveryTextFitsIntoTwoLinesAndItsFontHasAllLetters) {
  int tips = 0;
  for (const auto& [key, text] : global.lang_map["en"]) {
    static const std::set<std::string> families_of_tips = {"tutorial", "hubtips", "garbage", "getout"};
    // The family is what stands before the first digit: "hubtips1" belongs to "hubtips". A key
    // without a digit, such as "getout", is taken whole.
    if (!families_of_tips.contains(key.substr(0, key.find_first_of("0123456789")))) continue;
    ++tips;
    const std::string lines = lang_get_value_newline(key);
    EXPECT_LE(std::ranges::count(lines, '\n'), 1) << key;
    constexpr std::size_t longest_line = 72;  // letters
    for (const std::string& line : string_split(lines + '\n', '\n')) EXPECT_LE(line.size(), longest_line) << key;
    for (char letter : lines)
      EXPECT_TRUE(lang_get_font("tutorialfont")->has(letter) || std::strchr(" \n[]{}/", letter)) << letter << key;
  }
  // Without this, the test would pass if no key belonged to the families.
  EXPECT_GT(tips, 30);
}

TEST_F(Granny, StaysInPizzaTimeOnlyInTheTutorial) {
  // The `Ref` can be asked whether she is still there, which a plain reference could not answer
  // after her removal.
  const Ref<obj_tutorialbook> in_hub = seat("hubtips1");
  global.panic = true;
  stage.run(1);
  EXPECT_FALSE(in_hub);

  stage.enter("tower_tutorial4");
  const auto& in_school = seat("tutorial2");
  stage.run(1);
  // The expected text goes through a bubble too, so that it is broken into lines in the same way
  // as hers.
  Bubble warning;
  warning.say(lang_get_value_newline("getout"));
  EXPECT_EQ(in_school.bubble.text, warning.text);
}

TEST_F(Granny, HerBubbleAndThatOfABoardAreNeverShownTogether) {
  const auto& book = seat("hubtips1", 200);
  constexpr double granny_to_board = 60;  // pixels, so near that the player can stand before both
  const auto& board = make<obj_grannypizzasign>(book.x + granny_to_board, player.y + 14);
  // Holds granny and board, in this order, for every frame. The comparison below forbids {true,
  // true} and also demands that each bubble was seen alone, so a walk that set off neither would
  // fail.
  std::set<std::pair<bool, bool>> seen;
  const char* const there_and_back =  // stops at the granny, and each way at the board
      "right>340 none*60 right>440 none*60 right>600 left<440 none*60 left<150";
  stage.play(there_and_back, [&](const obj_player1&) {
    seen.insert({book.bubble.text_state != Bubble::hidden, board.bubble.text_state != Bubble::hidden});
  });
  EXPECT_EQ(seen, (std::set<std::pair<bool, bool>>{{false, false}, {false, true}, {true, false}}));
}

TEST_F(Granny, OneOfSeveralIsChosenAtRandomAndTheComputerStays) {
  make<obj_computer>();
  scr_random_granny();  // there is none to choose from yet
  std::set<std::string> chosen;
  // If all three are equally likely, a given tip is missed in 30 rounds with a chance of (2/3)^30,
  // about 1 in 190000.
  for (int visit = 0; visit < 30; ++visit) {
    for (const char* tip : {"garbage1", "garbage2", "garbage3"}) seat(tip);
    scr_random_granny();
    // The computer counts as an `obj_tutorialbook`, so two are left: the computer and the granny
    // that was chosen. She is removed below, so that the next round begins with the computer
    // alone.
    ASSERT_EQ(count<obj_tutorialbook>(), 2);
    auto& granny = *nth<obj_tutorialbook>(1);  // the first one is the computer's
    chosen.insert(granny.text);
    remove(granny);
  }
  EXPECT_EQ(chosen.size(), 3);
}

}  // namespace
