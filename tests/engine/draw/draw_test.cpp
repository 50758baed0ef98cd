/*
 * Draws into pictures in memory and compares single pixels with the expected colours. A test in
 * the world gives Painter instances an act, which runs when draw::frame draws them, and reads the
 * result with seen(); on_picture skips the world and runs an act at once. The pen, the view, the
 * layers and the world are shared state, so the Drawing fixture sets up an empty scene before a
 * test and clears it afterwards.
 */
#include "engine/draw.h"

#include <gtest/gtest.h>

#include "engine/font.h"
#include "sprites.h"
#include "tests/pictures.h"

namespace {

// Draws into the world what its test tells it to.
struct Painter : Instance {
  KIND(Painter, Instance)
  std::function<void()> act;
  void draw() override { act(); }
};
DEFINE_KIND(Painter)

constexpr Colour red{255, 0, 0}, green{0, 255, 0}, blue{0, 0, 255}, clear{0, 0, 0, 0};

// The act runs later, in each frame that draws the painter, so what it captures by reference must
// still live then.
Painter& paint(double depth, std::function<void()> act) {
  auto& painter = make<Painter>();
  painter.depth = depth;
  painter.act = std::move(act);
  return painter;
}
void fill(Colour colour, double x = 0, double y = 0, double width = 8, double height = 8) {
  draw::pen.colour = colour;
  draw::rectangle(x, y, width, height);
}

struct Drawing : testing::Test {
  Drawing() {
    draw::open_offscreen();
    set_scene(64, 64);
  }
  ~Drawing() override { set_scene(screen_width, screen_height); }
  static void set_scene(int width, int height) {
    // The world goes first: painters of a finished test may refer to its local variables, and the
    // frame at the end must not run them.
    empty_world();
    all_layers().clear();
    view = {0, 0, double(width), double(height)};
    draw::resize(width, height);
    draw::frame();
  }
  draw::Pixels seen() {
    draw::frame();
    return draw::pixels();
  }
  // The picture that remains when `act` draws on an empty one
  draw::Pixels on_picture(int width, int height, const std::function<void()>& act) {
    draw::Picture picture(width, height);
    draw::Into into(picture);
    // No instance gives a fresh pen here, so what an earlier act or a fixture has set is cleared
    // by hand.
    draw::pen = {};
    act();
    return draw::pixels(picture);
  }
};

}  // namespace

TEST_F(Drawing, AnUnseenFrameRunsDrawHandlersAndKeepsTheLastPicture) {
  int drawn = 0;
  paint(0, [&] {
    ++drawn;
    // The first run paints red and the second green, so the pixel read at the end tells which run
    // made the picture.
    fill(drawn == 1 ? red : green);
  });
  draw::frame();
  const int width = draw::width();
  draw::resize(width / 2, width / 2);  // must not change the size of the picture that is kept
  draw::unseen_frame();
  EXPECT_EQ(drawn, 2);
  EXPECT_EQ(draw::cost().draw_calls + draw::cost().sprites, 0);
  EXPECT_EQ(draw::pixels().width, width);
  EXPECT_EQ(draw::pixels().at(0, 0), red);
}

TEST_F(Drawing, SmallerDepthsAndYoungerInstancesAreInFront) {
  all_layers().push_back({.name = "Backgrounds_1", .depth = 5, .sprite = spr_solid});
  auto& first = paint(5, [] { fill(red); });
  paint(5, [] { fill(green); });
  paint(6, [] { fill(blue); });
  EXPECT_EQ(seen().at(0, 0), green) << "of equal depths, the younger instance is in front";
  first.depth = 4;
  EXPECT_EQ(seen().at(0, 0), red) << "now the older one has the smaller depth";
  all_layers()[0].depth = 3;
  EXPECT_NE(seen().at(0, 0), red) << "now the layer has the smallest";
  all_layers()[0].visible = false;
  first.visible = false;
  EXPECT_EQ(seen().at(0, 0), green) << "what is invisible covers nothing";
}

TEST_F(Drawing, EachInstanceBeginsWithAFreshPen) {
  // The greater depth is drawn first, so this pen is set just before the painter at depth 0
  // begins.
  paint(1, [] { draw::pen.alpha = 0; });
  double alpha_of_next = -1;
  paint(0, [&] { alpha_of_next = draw::pen.alpha; });
  draw::frame();
  EXPECT_EQ(alpha_of_next, 1) << "the pen should not keep what the instance before has set";
}

TEST_F(Drawing, ShapesAndSpritesAreShiftedByTheSameWholePixels) {
  paint(0, [] {
    fill(red, 20, 20);
    draw::sprite(spr_solid, 0, 40, 20);
  });
  // 10.4 and -3.6 are rounded to 10 and -4, so the square at (20, 20) shows at (10, 24).
  view = {10.4, -3.6, 64, 64};
  const draw::Pixels picture = seen();
  const auto at = [&](int x, int y) { return picture.at(x - 10, y + 4); };  // the view's place, rounded
  EXPECT_EQ(at(19, 20), black) << "left of the square";
  EXPECT_EQ(at(20, 20), red);
  EXPECT_EQ(at(39, 20), black) << "left of the sprite";
  EXPECT_NE(at(40, 20), black);
}

TEST_F(Drawing, ALargerViewShowsThingsSmaller) {
  paint(0, [] { fill(red, 20, 20); });
  view = {0, 0, 128, 128};  // twice as large as the picture: the square from 20 to 27 shows from 10 to 13
  EXPECT_EQ(seen().at(13, 13), red);
  EXPECT_EQ(seen().at(14, 14), black);
}

TEST_F(Drawing, ShapesAreBlendedAsThePenSays) {
  // The left pixel is opaque grey and the right one empty when the colour goes over both, so at(0,
  // 0) shows the blend with grey and at(1, 0) the blend with nothing.
  auto blended = [&](draw::Blend blend, Colour colour, double alpha) {
    return on_picture(2, 1, [&] {
      fill({100, 100, 100}, 0, 0, 1, 1);
      draw::pen.blend = blend;
      draw::pen.alpha = alpha;
      fill(colour, 0, 0, 2, 1);
    });
  };
  using enum draw::Blend;
  EXPECT_EQ(blended(normal, {200, 0, 0}, 0.5).at(0, 0), (Colour{150, 50, 50}));
  EXPECT_EQ(blended(add, {100, 0, 0}, 1).at(0, 0), (Colour{200, 100, 100}));
  EXPECT_EQ(blended(add, {100, 0, 0}, 1).at(1, 0), (Colour{100, 0, 0, 0})) << "light alone covers nothing";
  EXPECT_EQ(blended(subtract, white, 1).at(0, 0), clear) << "a fully transparent pixel should have no colour";
  // A quarter is taken from each channel, the alpha too: 100 becomes 75, and 255 becomes 191.25,
  // cut to 191.
  EXPECT_EQ(blended(subtract, black, 0.25).at(0, 0), (Colour{75, 75, 75, 191}));
  EXPECT_EQ(blended(replace, {200, 0, 0}, 0).at(0, 0), clear);
  EXPECT_EQ(blended(normal, red, 7).at(0, 0), red) << "an alpha above 1 is as good as 1";
  EXPECT_EQ(blended(normal, red, -7).at(0, 0), (Colour{100, 100, 100}));
}

TEST_F(Drawing, AStillOutlivesTheFramesAfterIt) {
  auto& painter = paint(0, [] { fill(red); });
  draw::frame();
  const draw::Still still = draw::take_still();
  painter.act = [&] {
    draw::picture(still.world, 32, 0);
    fill(blue);
  };
  // With the one in seen(), two frames are drawn after the still was taken, and its red must
  // survive both.
  draw::frame();
  EXPECT_EQ(seen().at(0, 0), blue);
  EXPECT_EQ(seen().at(32, 0), red);
}

TEST_F(Drawing, APartShowsOnlyItsPixels) {
  const draw::Pixels whole = on_picture(32, 32, [] { draw::sprite(spr_solid, 0, 0, 0); });
  // Columns 3 to 7, from (2, 4) on
  const draw::Pixels part = on_picture(20, 20, [] { draw::sprite_part(spr_solid, 0, 3, 0, 5, 32, 2, 4); });
  EXPECT_EQ(part.at(1, 10), clear) << "left of the part";
  // The part begins at column 3 and is drawn at (2, 4), so pixel (2, 5) comes from column 3 and
  // row 1. Its five columns fill 2 to 6, and 7 is the first beyond.
  EXPECT_EQ(part.at(2, 5), whole.at(3, 1));
  EXPECT_EQ(part.at(7, 10), clear) << "right of the part";
}

TEST_F(Drawing, TilesEndAtTheEdgesOfTheirRectangle) {
  const draw::Pixels whole = on_picture(32, 32, [] { draw::sprite(spr_solid, 0, 0, 0); });
  // Neither side is a multiple of the 32-pixel tile: the second column is cut to 8 pixels and the
  // second row to 1.
  const draw::Pixels tiled = on_picture(80, 60, [] { draw::sprite_tiled(spr_solid, 0, 10, 10, 40, 33); });
  EXPECT_EQ(tiled.at(10 + 32 + 5, 10 + 32), whole.at(5, 0)) << "the second tile of the second row";
  EXPECT_EQ(tiled.at(9, 20), clear) << "left of the rectangle";
  EXPECT_EQ(tiled.at(10 + 40, 20), clear) << "right of the rectangle";
  EXPECT_EQ(tiled.at(20, 10 + 33), clear) << "below the rectangle";
}

TEST(SavedPicture, IsReportedWhenTheDiskIsFull) {
  // On Linux, /dev/full can be opened, but writing to it fails for lack of space. With so small a
  // picture, that may show only when a buffer is emptied.
  EXPECT_THROW(draw::save_png(draw::Pixels(1, 1), "/dev/full"), std::runtime_error);
}

// ---- Pictures as the build packs them ----------------------------------------------------------

// The chef's frame has 8 x 4 pixels, is trimmed to 5 x 3 and packed at an odd place.
struct PackedPictures : Drawing {
  const ColourNames names{{'.', clear}, {'r', red},   {'g', green},         {'b', blue},
                          {'k', black}, {'w', white}, {'y', {255, 255, 0}}, {'c', {0, 255, 255}}};
  const Sprite chef = spr_player_mask, palette = spr_noisey_palette, cloth = spr_pattern_bat;
  PackedPictures() {
    // Yellow is in none of the frames, so a yellow letter in a result would show that a
    // neighbouring pixel of the page was read.
    const draw::Pixels page =
        from_letters({"yyyyyyyyyyyy",  //
                      "yyykrrrbyyyy",  //
                      "yyykrggbyyyy",  //
                      "yyykwggryyyy",  //
                      "yyyyyyyyyyyy",  //
                      "yyybcyyywkyy",  // the palette on the left: blue to cyan, red to white, green to black
                      "yyyrwyyykwyy",  // and a chequered cloth on the right
                      "yyygkyyyyyyy"},
                     names);
    // For each frame: the page, left, top, width and height in it, and the place in the whole frame
    add_page("testgroup", page,
             "sprite spr_player_mask\n0 3 1 5 3 2 1\n"
             "sprite spr_noisey_palette\n0 3 5 2 3 0 0\n"
             "sprite spr_pattern_bat\n0 8 5 2 2 0 0\n");
  }
  draw::Pixels drawn(const draw::Look& look) {
    constexpr int width = 8, height = 4;
    const int x = look.scale_x < 0 ? width : 0;  // a mirrored picture goes to the left from there
    return on_picture(width, height, [&] { draw::sprite_part(chef, 0, 0, 0, width, height, x, 0, look); });
  }
};

TEST_F(PackedPictures, ChangeColoursExactly) {
  const Rows plain{"........", "..krrrb.", "..krggb.", "..kwggr."};
  EXPECT_EQ(letters(drawn({}), names), plain);
  // Column 0 of the palette holds the colours to look for, column 1 their replacements: red turns
  // white, green black and blue cyan. Black and the chef's own white are not in column 0 and stay.
  EXPECT_EQ(letters(drawn({.effect = draw::palette(palette, 1)}), names),
            (Rows{"........", "..kwwwc.", "..kwkkc.", "..kwkkw."}));
  constexpr int missing_column = 99;
  EXPECT_EQ(letters(drawn({.effect = draw::palette(palette, missing_column)}), names), plain);
  EXPECT_EQ(letters(drawn({.effect = draw::flat(red)}), names),
            (Rows{"........", "..rrrrr.", "..rrrrr.", "..rrrrr."}));
}

// Red and green are the cloth. The pattern follows the grid of the whole frame: white where x + y is even.
TEST_F(PackedPictures, KeepAPatternOnTheirCloth) {
  const draw::Effect patterned = draw::palette(palette, 1, cloth);
  // Red at (3, 1) turns white, since 3 + 1 is even, and at (4, 1) black. Blue is no cloth and
  // turns cyan as before.
  EXPECT_EQ(letters(drawn({.effect = patterned}), names), (Rows{"........", "..kwkwc.", "..kkwkc.", "..kwkwk."}));
  // The pattern is mirrored along with the frame: (3, 1) now shows at (4, 1) and is still white,
  // though 4 + 1 is odd.
  EXPECT_EQ(letters(drawn({.scale_x = -1, .effect = patterned}), names),
            (Rows{"........", ".cwkwk..", ".ckwkk..", ".kwkwk.."}));
}

TEST_F(PackedPictures, LoadAReleasedPageAgainWhenItIsNeeded) {
  const std::vector<int> pages = draw::pages_of("testgroup");
  ASSERT_FALSE(pages.empty());
  // The fixture adds its page anew for each test, so the last page of the group is the one just
  // added.
  const int page = pages.back();
  draw::load_page(page);
  EXPECT_TRUE(draw::page_loaded(page));
  draw::release_page(page);
  EXPECT_FALSE(draw::page_loaded(page));
  EXPECT_EQ(drawn({}).at(3, 1), red);
  EXPECT_TRUE(draw::page_loaded(page));
}

// ---- Text --------------------------------------------------------------------------------------

struct Writing : Drawing {
  static constexpr const char* letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ!.1234567890:";
  static constexpr double spacing = 2, blank = 10;
  const draw::Font font{spr_bigfont, letters, {.spacing = spacing, .blank = blank}};
  Writing() { draw::pen = {.font = &font}; }
  // The pen points to this fixture's font, so it is cleared before the font goes and before
  // ~Drawing draws its last frame.
  ~Writing() override { draw::pen = {}; }
};

TEST_F(Writing, IsAsWideAsItsLetters) {
  const draw::Font fixed(spr_bigfont, letters, {.proportional = false});
  EXPECT_LT(font.letter_width('I'), font.letter_width('W'));
  EXPECT_EQ(fixed.letter_width('I'), fixed.letter_width('W'));
  EXPECT_EQ(font.letter_width(' '), blank + spacing);
  EXPECT_EQ(font.letter_width(U'я'), blank + spacing) << "a letter that the font lacks is a blank";
  // The widest line counts, not the sum of the lines, and the line break at the end adds nothing.
  EXPECT_EQ(draw::text_width("A\nAWA\n"), 2 * font.letter_width('A') + font.letter_width('W'));
  EXPECT_EQ(draw::text_height("A\nB"), 2 * font.line_height());
}

TEST_F(Writing, KeepsItsAlignment) {
  constexpr int place = 100, width = 200, height = 40;
  struct Columns {
    int first = width, last = -1;
  };
  const auto covered_by_text = [&](draw::Align align) {
    const draw::Pixels seen = on_picture(width, height, [&] {
      // on_picture has cleared the pen, and with it the font that the fixture had set.
      draw::pen = {.font = &font, .align_x = align};
      draw::text(place, 0, "HH");
    });
    Columns covered;
    // Goes from left to right, so the x of the latest covered pixel is also the rightmost so far.
    for (int x = 0; x < width; ++x)
      for (int y = 0; y < height; ++y)
        if (seen.at(x, y).a) covered = {.first = std::min(covered.first, x), .last = x};
    return covered;
  };
  const double text_width = 2 * font.letter_width('H');
  EXPECT_EQ(covered_by_text(draw::Align::left).first, place);
  EXPECT_EQ(covered_by_text(draw::Align::centre).first, place - text_width / 2);
  EXPECT_EQ(covered_by_text(draw::Align::right).first, place - text_width);
  EXPECT_LT(covered_by_text(draw::Align::right).last, place);
}
