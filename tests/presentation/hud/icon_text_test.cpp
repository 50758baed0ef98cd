#include "engine/files.h"
#include "frame/languages.h"
#include "input/bindings.h"
#include "presentation/hud/icon_text.h"
#include "presentation/hud/wrap.h"
#include "tests/stage.h"

constexpr int icon = 32;  // width of a button

struct IconTexts : testing::Test {
  Stage stage{{"P..", "###"}};
  ~IconTexts() override { scr_initinput(Ini()); }  // the usual keys

  // Writes words and icons as <words>, a group that waves as ~(...), and one that shakes as !(...).
  static std::string outline(const IconText& text) {
    std::string out;
    for (const icon_text_element& one : text) {
      if (one.kind != icon_text_element::group) {
        out += "<" + one.text + ">";
        continue;
      }
      out += one.effect == icon_text_element::wave ? "~(" : "!(";
      out += outline(one.members) + ")";
    }
    return out;
  }

  // Loads the fonts of the game, and measures with that of the bubbles, which it returns.
  static const draw::Font* use_game_font() {
    scr_get_languages();
    make_fonts();
    draw::pen.font = lang_get_font("tutorialfont");
    return draw::pen.font;
  }
};

// {u} begins a group that waves, {s} one that shakes, and / ends it. [J] is a button.
TEST_F(IconTexts, ButtonsAndGroupsAreFoundInAnyText) {
  struct { const char *text, *parts; } const cases[] = {
      {"[J] jumps", "<[J]>< jumps>"},
      {"a {u}b [D]/ c/", "<a >~(<b ><[D]>)< c>"},
      {"{s}never closed", "!(<never closed>)"},
      {"cut [", "<cut ><[>"},
      {"{", "!()"},
      {"a\nb", "<a><b>"},
  };
  for (const auto& one : cases) EXPECT_EQ(outline(scr_compile_icon_text(one.text)), one.parts) << one.text;
}

TEST_F(IconTexts, AThousandGroupsInOneAnotherDoNotUseUpTheStack) {
  std::string deep;
  for (int i = 0; i < 1000; ++i) deep += "{u}";
  const IconText text = scr_compile_icon_text(deep + "x");
  scr_draw_text_arr(0, 0, text);
  EXPECT_NE(outline(text).find("<x>"), std::string::npos) << "the word in the middle should still be shown";
}

TEST_F(IconTexts, ANewLineBeginsBelowTheFirst) {
  const IconText text = scr_compile_icon_text("[J][J]\n{u}ab/[J]");
  const icon_text_element &second_button = text[1], &last_button = text[3];
  EXPECT_EQ(second_button.x, icon);
  const double line = draw::text_height("A"), width = draw::text_width("ab");
  EXPECT_EQ(last_button.x, width);
  EXPECT_EQ(last_button.y, line);
  EXPECT_EQ(scr_text_arr_size(text).x, 2 * icon);
  EXPECT_EQ(scr_text_arr_size(text).y, 2 * line);
}

TEST_F(IconTexts, ALongKeyNamePushesTheTextOn) {
  use_game_font();
  const IconText text = scr_compile_icon_text("[J], dear");
  scr_initinput(Ini("[Input]\nplayer_jump=\"0,13,\"\n"));  // 13 is Enter
  const IconText longer = scr_compile_icon_text("[J], dear");
  constexpr double edges = 16;  // of the key around its name
  EXPECT_GE(longer[1].x, draw::text_width("ENTER") + edges);
  EXPECT_EQ(text[1].x, icon);
}

TEST_F(IconTexts, LinesBreakAtSpacesOrInsideLongWords) {
  const draw::Font* font = use_game_font();
  constexpr double a_little = 1;  // pixel
  const double spare = draw::text_width("a") + a_little;  // a letter's width is always kept free
  const double seven_letters = draw::text_width("aaaaaaa") + spare, two_icons = 2 * icon + spare;
  constexpr double no_room = -5;
  struct { const char* text; double width; const char* lines; } const cases[] = {
      {"", seven_letters, ""},
      {"aaaaaaa", seven_letters, "aaaaaaa"},
      {"aaa aaa aaa aaa", seven_letters, "aaa aaa\naaa aaa"},
      {"a\naaa aaaaa", seven_letters, "a\naaa\naaaaa"},
      {"a aaaaaaaaaaaaaaaa", seven_letters, "a\naaaaaaa\naaaaaaa\naa"},
      {"{s}aaaaaaa/", seven_letters, "{s}aaaaaaa/"},
      {"[J][J][J]", two_icons, "[J][J]\n[J]"},
      {"a [U] [T]", two_icons + draw::text_width(" "), "a\n[U] [T]"},
      {"漢字", no_room, "漢\n字"},
  };
  for (const auto& row : cases) EXPECT_EQ(scr_separate_text(row.text, font, row.width), row.lines) << row.text;
}
