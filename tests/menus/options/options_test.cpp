/*
 * Drives the options by key presses and checks what the player sees, what `global` takes over and
 * what is stored. Some tests walk over every page that the menu holds, so new pages and entries
 * are covered without a change here. Others restart the program or begin with a prepared options
 * file, to check what is loaded and how bad values are replaced. Rows are found by the entries'
 * names, so their order on a page may change.
 */
#include <set>

#include "frame/languages.h"
#include "global.h"
#include "menus/options/option_door.h"
#include "tests/menus/real_pictures.h"
#include "tests/menus/options/options_screen.h"

namespace {

// Opens a page with two sliders and an entry of each other kind. They add their reports to `told`.
void open_test_page(obj_option& options, std::string& told) {
  // Each report copies its word but keeps a reference to `told`, so the string must live as long
  // as the entries can still report.
  const auto tell = [&told](const std::string& what) {
    return [&told, what](int value) { told += what + " " + std::to_string(value) + ", "; };
  };
  constexpr int test_page = 99, xpad = 150, ypad = 40;
  menu_record page = create_menu_fixed(test_page, menu_record::columns, xpad, ypad, pages::game);
  add_option_toggle(page, "option_hud", tell("toggled"));
  add_option_multiple(page, "option_hud", {{"A", 7, false}, {"B", 8, false}, {"C", 9, false}}, tell("chose"));
  add_option_slide(page, "option_hud", tell("slid"), tell("let go at"));
  add_option_slide(page, "option_hud", tell("slid lower one"), tell("let lower one go at"));
  options.menus.push_back(page);
  options.menu_goto(test_page);
}

TEST_F(OptionsScreen, EachKindOfEntryReportsItsChanges) {
  open();
  std::string told;
  open_test_page(options(), told);
  // The steps build on each other: each begins with the row and the values that the one before has
  // left. Held keys count once for a toggle or a choice, but in every frame for a slider. The
  // choice shows both: five frames of left lead once from A round to C, which reports 9, and right
  // leads round again to A, which reports 7.
  const struct { const char *what, *keys, *told; } steps[] = {
      {.what = "the toggle", .keys = "up jump none left none right none", .told = "toggled 1, toggled 0, toggled 1, "},
      {.what = "the choice", .keys = "down left*5 none right none jump", .told = "chose 9, chose 7, "},
      {.what = "a slide at its end", .keys = "down right*2 none", .told = "slid 100, slid 100, let go at 100, "},
      {.what = "from slide to slide with the key held", .keys = "left*2 left+down left none",
       .told = "slid 99, slid 98, let go at 98, slid lower one 99, slid lower one 98, let lower one go at 98, "},
      {.what = "leaving the page with the key held", .keys = "down left left+slap left",
       .told = "slid lower one 97, slid lower one 96, let lower one go at 96, "},
  };
  // Only the reports of the current step are compared, hence the clearing. In the fourth step the
  // key stays down while the selection moves, so the upper slider must report its end at 98 before
  // the lower one starts from 100 and reports 99.
  for (const auto& step : steps) {
    told.clear();
    play(step.keys);
    EXPECT_EQ(told, step.told) << step.what;
  }
  // The held left key of the last step must not reach the page to which the back key has led.
  EXPECT_EQ(options().page(), pages::game);
}

TEST_F(OptionsScreen, APageThatDoesNotExistLeadsToTheTopPage) {
  open();
  options().menu_goto(pages::game);
  constexpr int no_page = 1234;
  options().menu_goto(no_page);
  EXPECT_EQ(options().page(), pages::top);
}

TEST_F(OptionsScreen, EveryPageCanBeReachedAndHasAllTexts) {
  open();
  std::set<int> reached{pages::top};
  // The copy keeps the loop valid whatever a followed entry does to the live list of pages.
  for (const menu_record& page : std::vector(options().menus))
    for (int row = 0; row < std::ssize(page.options); ++row) {
      // Every row is shown for at least one frame, also those that lead nowhere, so that a missing
      // text has a chance to be noticed before the check at the end.
      show_entry(page, row);
      const bool can_lead_on = page.options[row].type == menu_option::press;
      if (can_lead_on) reached.insert(follow_entry());
    }
  for (const menu_record& page : options().menus)
    EXPECT_TRUE(reached.contains(page.menu_id)) << "no entry leads to page " << page.menu_id;
  // The text after the check is evaluated only when the check fails, so the object is asked for
  // its text only if it exists.
  EXPECT_FALSE(exists<obj_langerror>()) << the<obj_langerror>().text;
}

TEST_F(OptionsScreen, EveryPageCanBeLeft) {
  open();
  for (const menu_record& page : std::vector(options().menus)) {
    const int id = page.menu_id;
    options().menu_goto(id);
    const bool ignores_the_back_key = id == pages::mods || id == pages::touch;  // its first entry saves it, too
    if (ignores_the_back_key) {
      press("slap");
      EXPECT_EQ(options().page(), id) << "only the page's own entry should leave it";
      press("jump");
    }
    // The limit of four presses makes a page that cannot be left fail the check below instead of
    // keeping the loop running forever.
    for (int i = 0; i < 4 && options().page() != pages::top; ++i) press("slap");
    EXPECT_EQ(options().page(), pages::top) << id;
  }
  press("start");
  EXPECT_FALSE(exists<obj_option>());
  EXPECT_TRUE(global.pause);
}

// The most pixels that an entry's value needs; 0 if it has none.
double widest_value(const menu_option& entry) {
  if (entry.type == menu_option::slide) return slider_width;
  if (entry.type == menu_option::toggle) return draw::text_width(lang_get_value("option_off"));
  double widest = 0;
  for (const option_choice& choice : entry.values)
    widest = std::max(widest, draw::text_width(choice.localization ? lang_get_value(choice.name) : choice.name));
  return widest;
}

TEST_F(OptionsScreen, NoLabelTouchesItsValueInTheNarrowestPicture) {
  open();
  expect_in_real_pictures([] {
    make_fonts();
    draw::pen.font = lang_get_font("bigfont");
    std::string crowded;
    for (const menu_record& page : options().menus)
      for (const menu_option& entry : page.options) {
        constexpr double narrowest_width = 540 * 4 / 3, gap = 8;
        // The product is taken first, so the whole numbers give exactly 720 pixels. With an xpad
        // of 150 on both sides, a value of 100 and the gap of 8, a label may take 312.
        const double value = widest_value(entry), width_for_label = narrowest_width - 2 * page.xpad - value - gap;
        // An entry without a value has a width of 0 and is skipped, since its label has nothing to
        // touch. The names are collected so that one run tells all crowded entries.
        if (value && draw::text_width(lang_get_value(entry.name)) > width_for_label) crowded += entry.name + " ";
      }
    return crowded;
  });
}

TEST_F(OptionsScreen, ChangesApplyAtOnceAndAfterTheNextStart) {
  open();
  go_to({"option_audio", "option_music"});
  const double before = global.option_music_volume;
  // The slider moves by one of its hundred steps in each frame, so ten frames take 0.1 from the
  // volume.
  play("left*10");
  const double ten_steps_lower = before - 0.1;
  EXPECT_DOUBLE_EQ(global.option_music_volume, ten_steps_lower);
  EXPECT_FALSE(stored().has("Option", "music_volume")) << "a slider should not save while it moves";
  // The frame without a key lets go of the slider, and that is what stores the value.
  play("none");
  EXPECT_DOUBLE_EQ(stored().number("Option", "music_volume"), ten_steps_lower);
  go_back();

  go_to({"option_video", "option_resolution"});
  press("right right");
  EXPECT_EQ(app::window_size(), (app::Size{1280, 720}));
  go_back();

  choose({"option_game", "option_timer"});
  select("option_timer_type");
  press("right");
  go_back();

  go_to({"option_controls", "option_controller", "option_deadzone_title", "option_deadzone"});
  // From 40, the value that a reset gives, 70 steps would lead to 110, so the slider has to stop
  // at 100. The dead zone that belongs to it is checked after the restart.
  play("right*70 none");
  EXPECT_EQ(entry().value, 100);

  // The values below must come through a new start, not just from the menu that changed them.
  end_program();
  start_program();
  EXPECT_DOUBLE_EQ(global.option_music_volume, ten_steps_lower);
  constexpr double largest_dead_zone = 0.9;
  EXPECT_DOUBLE_EQ(global.input_controller_deadzone, largest_dead_zone) << "a stick should never be dead as a whole";
  EXPECT_EQ(global.option_resolution, 3) << "1280 x 720";
  EXPECT_TRUE(global.option_timer);
  EXPECT_EQ(global.option_timer_type, 1);
}

TEST_F(OptionsScreen, ALanguageWithoutANameIsOfferedByItsCodeInCapitals) {
  begin_in("tower_1");
  // The text defines a language with a code but no name, so the menu has only "nl" to show.
  lang_parse(R"(lang = "nl")", "");
  press("start down jump");
  go_to({"option_game", "option_lang"});
  EXPECT_EQ(entry().values.back().name, "NL");
  // The map belongs to `global`, so the added language is taken out again before other tests use
  // it.
  global.lang_map.erase("nl");
}

TEST_F(OptionsScreen, ImpossibleValuesFallBackToTheirDefaultOrLimit) {
  // Each value is wrong in its own way. Numbers outside a list and an unknown language give the
  // default, as does text in place of a volume, while a volume beyond its range is limited: 250
  // becomes 1 and -1 becomes 0.
  put(0, "[Option]\nresolution=99\nfullscreen=7\nmaster_volume=\"abc\"\nmusic_volume=250\nsfx_volume=-1\n"
         "timer_type=9\nlang=\"tlh\"\n");
  open();
  EXPECT_EQ(global.option_resolution, 1);
  EXPECT_EQ(global.option_fullscreen, 1);
  EXPECT_EQ(global.option_timer_type, 0);
  EXPECT_EQ(global.lang, "en");
  EXPECT_EQ(global.option_master_volume, 1);
  EXPECT_EQ(global.option_music_volume, 1);
  EXPECT_EQ(global.option_sfx_volume, 0);
  go_to({"option_game", "option_lang"});
  // Stepping on from the replaced language must store one that the map holds.
  press("right");
  EXPECT_TRUE(global.lang_map.contains(stored().text("Option", "lang")));
}

TEST_F(OptionsScreen, ANewWindowModeIsTakenBackAfterFiveSecondsWithoutAnAnswer) {
  open();
  go_to({"option_video", "option_window_mode", "option_borderless"});
  // The first frame of the press opens the question and the other 299 only hold the key. The timer
  // then stands at 1, so the next frame is the one that takes the mode back.
  play("jump*300");
  EXPECT_EQ(app::screen(), app::Screen::borderless) << "the press that opened the question should not answer it";
  EXPECT_EQ(the<obj_screenconfirm>().timer, 1);
  play("none");
  EXPECT_EQ(app::screen(), app::Screen::window);
}

TEST_F(OptionsScreen, ANewWindowModeIsKeptOnlyIfThePlayerConfirmsIt) {
  const auto ask = [] { press("jump"); };  // the entry is selected
  const auto answer = [] { press("jump"); };
  open();
  go_to({"option_video", "option_window_mode", "option_borderless"});
  ask();
  answer();
  EXPECT_EQ(app::screen(), app::Screen::window) << "\"no\" should be selected at first";
  EXPECT_EQ(stored().whole("Option", "fullscreen"), 0);

  ask();
  // The question opens on "no" each time, so "yes" has to be selected before the answer.
  press("left");  // "yes"
  go_back();
  EXPECT_TRUE(exists<obj_screenconfirm>()) << "the back key should not answer";
  answer();
  // Waits longer than the 300 frames of the question, so a countdown that went on after the answer
  // would be noticed.
  play("none*400");
  EXPECT_EQ(app::screen(), app::Screen::borderless);
  EXPECT_EQ(stored().whole("Option", "fullscreen"), 2);
  // The back key pressed during the question must not have been kept for the page below it.
  EXPECT_EQ(options().page(), pages::window);
}

TEST_F(OptionsScreen, AKeyThatGoesBackCanSelectInstead) {
  const auto select_with = [](int code) {
    // Replaces all keys of the action, so the given key is the only one that selects.
    qfn_input_get(bind::menu_select).actions = {{.type = qfn_input_action::key, .value = code}};
  };
  begin_in("tower_1");
  select_with('X');
  press("start down slap");
  ASSERT_TRUE(exists<obj_option>()) << "the pause should not end";
  // Each code is that of the key named beside it, which goes back with its usual meaning.
  // Selecting has to win over that.
  for (const auto& [code, name] : {std::pair{int{'X'}, "slap"}, {key::escape, "start"}}) {
    select_with(code);
    select("option_controls");
    press(name);
    EXPECT_EQ(options().page(), pages::controls) << name;
    options().menu_goto(pages::top);
  }
}

TEST_F(OptionsScreen, AResetOfTheControlsIsSeenOnTheirPages) {
  // Three settings differ from their defaults: the dead zone, the superjump key and the jump key,
  // where 74 is the letter J. After the reset the pages must show 40, 1 and Z.
  put(0, "[InputConfig]\ndeadzone=0.8\nkb_superjump=0\n[Input]\nplayer_jump=\"0,74,\"\n");
  open();
  choose({"option_controls", "option_reset_config"});
  EXPECT_EQ(entry().name, "option_reset_config");
  EXPECT_EQ(qfn_input_get(bind::player_jump).actions[0].value, 'Z');
  go_to({"option_keyboard", "option_keyboard_superjump"});
  EXPECT_EQ(entry().value, 1);
  go_back();
  go_to({"option_controller", "option_deadzone_title", "option_deadzone"});
  EXPECT_EQ(entry().value, 40);
}

TEST_F(OptionsScreen, TheOptionsDoorHoldsThePlayerWhileTheWorldGoesOn) {
  begin_in("tower_1");
  make<obj_optiondoor>(player().x - 50, player().y - 50);
  play("jump*3 jump+up*3");
  EXPECT_FALSE(exists<obj_option>()) << "the door should not open in the air";
  // The player first lands, then walks a little and presses up in front of the door, this time
  // from the ground.
  play("none?ground none*20 right*3 right+up");
  const double x = player().x;
  play("right*20");
  EXPECT_TRUE(exists<obj_option>());
  EXPECT_EQ(player().state, states::actor);
  // Right was held for 20 frames with the options open, so an equal position shows that the player
  // got none of it.
  EXPECT_EQ(player().x, x);
  press("start");
  EXPECT_FALSE(exists<obj_option>());
  EXPECT_FALSE(global.pause) << "the key that closes the options should not pause";
  EXPECT_EQ(player().state, states::normal);
  press("up slap");
  EXPECT_FALSE(exists<obj_option>());
  EXPECT_EQ(player().state, states::normal) << "the back key should not grab";
}

TEST_F(OptionsScreen, ALineTypedIntoTheConsoleChoosesNothing) {
  begin_in("tower_1");
  make<obj_option>();
  play("touch:600,50 none*2");  // the touch controls read the keys, too
  // The console is open between the two presses of f5. The jump key types a letter there and must
  // not choose the first entry, while down types nothing and still moves the selection to the
  // second row.
  press("f5 jump+type:z down f5");
  constexpr int second_row = 1;
  EXPECT_EQ(options().page(), pages::top);
  EXPECT_EQ(options().optionselected, second_row) << "the menu should get every key that types nothing";
}

}  // namespace
