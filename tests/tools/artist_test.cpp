/*
 * Writes a small folder of sprite sources, has `draw_changes` build pictures from it, and checks
 * which sprites were drawn, which pages were packed and which files came out. What a build leaves
 * in the pictures folder decides how much the next one has to do, so most tests build once, alter
 * a source and build again. The fixture empties both folders first. Two tests stand apart: one
 * runs the artist as a program, and one reads the index of the game's own pictures.
 */
#include "tools/artist/changes.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <fstream>
#include <map>
#include <set>
#include <sstream>
#include <string>
#include <vector>

#include "engine/draw/indexed.h"
#include "engine/files.h"
#include "tests/shell.h"

namespace {

using Names = std::vector<std::string>;

// A folder of sources with three sprites: two with pictures, one without.
struct Artist : testing::Test {
  const files::Path art = files::save_folder() / "art", pictures = files::save_folder() / "pictures";

  Artist() {
    std::filesystem::remove_all(art);
    std::filesystem::remove_all(pictures);
    std::filesystem::create_directories(art);
    write("sprites.tsv", "name\tgroup\tframes\twidth\theight\torigin\n"
                         "spr_box\tthings\t2\t20\t10\t0,0\n"
                         "spr_ball\tthings\t1\t8\t8\t4,4\n"
                         "spr_nobody\tthings\t1\t8\t8\t0,0\n");
    write("colours.lua", R"(colours = {red = "#ff0000", ink = "#000000"})");
    // The width depends on the frame, so the two frames are different pictures.
    write("box.lua", R"(function pictures.spr_box(frame)
                          polygon(0, 0, 5 + frame, 0, 5 + frame, 5, 0, 5) cover("anywhere", "red")
                        end)");
    set_ball(3);
  }
  void write(const char* name, const std::string& text) { std::ofstream(art / name) << text; }
  // The radius is written into the script itself, so a new one changes ball.lua and leaves the
  // box's source as it was.
  void set_ball(int radius) {
    write("ball.lua", "radius = " + std::to_string(radius) + R"(
                       function pictures.spr_ball()
                         ellipse(0, 0, radius) cover("anywhere", "red", nil, 0, 0, "ink", 1)
                       end)");
  }
  Names draw_again() { return draw_changes(art, pictures).drawn; }  // returns the sprites that have changed
  // Gives the message of the error that stopped the build, or an empty text if it succeeded.
  // Exceptions that are no `runtime_error` pass through and fail the test.
  std::string fault() {
    try {
      draw_again();
    } catch (const std::runtime_error& found) {
      return found.what();
    }
    return "";
  }
  std::map<std::string, std::string> built_files() const {  // their texts, by their names
    std::map<std::string, std::string> texts;
    for (const auto& entry : std::filesystem::directory_iterator(pictures))
      texts[entry.path().filename()] = files::read(entry.path()).text;
    return texts;
  }
};

TEST_F(Artist, DrawsOnlyWhatHasChangedAndWritesTheFilesOfAFreshBuild) {
  const Changes first = draw_changes(art, pictures);
  // The order counts here: the ball comes before the box, although the table lists it later.
  EXPECT_EQ(first.drawn, (Names{"spr_ball", "spr_box"}));
  EXPECT_EQ(Script(art).missing(), Names{"spr_nobody"});
  EXPECT_EQ(draw_again(), Names{});
  set_ball(2);
  EXPECT_EQ(draw_again(), Names{"spr_ball"});

  // Two builds in a row must leave the same bytes as one build from nothing, or the result would
  // depend on what was built before.
  const auto step_by_step = built_files();
  std::filesystem::remove_all(pictures);
  draw_changes(art, pictures);
  EXPECT_EQ(built_files(), step_by_step);
}

// The sign is as wide as its word has capitals.
TEST_F(Artist, DrawsASignAgainWhenItsTextChanges) {
  std::filesystem::create_directories(art / "../lang");
  // The pattern takes the first run of capitals, so "NO" gives a radius of 2 and "MAYBE" one of 5.
  // The script stays the same, and just the text it reads changes.
  write("ball.lua", R"(function pictures.spr_ball()
    ellipse(0, 0, #english:match "%u+") cover("anywhere", "red") end)");
  write("../lang/english.txt", R"(sign = "NO")");
  draw_again();
  EXPECT_EQ(draw_again(), Names{});
  write("../lang/english.txt", R"(sign = "MAYBE")");
  EXPECT_EQ(draw_again(), Names{"spr_ball"});
}

TEST_F(Artist, StartsANewPageWhenAPageHasTooManyColours) {
  // Paints 200 cells, 20 across and 10 down, with reds from 0 to 199 and a green that differs
  // between the frames. An indexed PNG has room for 256 colours, so the 400 of both frames need
  // two pages.
  write("box.lua", R"(function pictures.spr_box(frame)
                          for i = 0, 199 do
                            local x, y = i % 20, i // 20
                            polygon(x, y, x + 1, y, x + 1, y + 1, x, y + 1)
                            cover("anywhere", ("#%02x%02x00"):format(i, frame + 1))
                          end
                        end)");
  std::set<std::pair<int, int>> found;  // the box's colours: their green is the number of the frame
  const Names pages = draw_changes(art, pictures).packed;
  EXPECT_EQ(pages.size(), 2u);
  // Green tells the box's colours from the ball's, as red and ink have none.
  for (const std::string& page : pages)
    for (Colour colour : draw::read_indexed_png(pictures / page).colours)
      if (colour.g > 0) found.emplace(colour.r, colour.g);
  EXPECT_EQ(found.size(), 400u) << "each of the two frames has 200 colours of its own";
}

// Three walls more, each of which fills a page. They differ in the place of their upper edge.
struct ArtistOfWalls : Artist {
  // Builds once before each test, so that `pack_again` then reports just what the test itself has
  // changed.
  void SetUp() override {
    // These rows are appended, because `write` would replace the table and lose the box and the
    // ball.
    for (const char* wall : {"spr_wall1", "spr_wall2", "spr_wall3"})
      std::ofstream(art / "sprites.tsv", std::ios::app) << wall << "\tthings\t1\t1100\t1100\t0,0\n";
    set_last_wall(3);
    ASSERT_EQ(pack_again(), (Names{"things_0.png", "things_1.png", "things_2.png"})) << "the first build packs all";
  }
  // The walls begin at y = 1, 2 and `top`. With 3 all of them differ; with 2 the third is the same
  // picture as the second.
  void set_last_wall(int top) {
    write("walls.lua", "last_top = " + std::to_string(top) + R"(
      local tops = {spr_wall1 = 1, spr_wall2 = 2, spr_wall3 = last_top}
      for name, top in pairs(tops) do
        pictures[name] = function()
          polygon(0, top, 1100, top, 1100, 1100, 0, 1100) cover("anywhere", "red")
        end
      end)");
  }
  Names pack_again() { return draw_changes(art, pictures).packed; }  // returns the pages that have changed
};

TEST_F(ArtistOfWalls, PacksOnlyThePageOfAChangedSprite) {
  // The ball lies on the first page and the third wall on the last, so each change has to leave
  // the other two pages alone.
  set_ball(2);
  EXPECT_EQ(pack_again(), Names{"things_0.png"});
  set_last_wall(4);
  EXPECT_EQ(pack_again(), Names{"things_2.png"});
}

TEST_F(ArtistOfWalls, StoresEqualPicturesOnce) {
  // The third wall now equals the second and needs no place of its own. No page is written, and
  // the one that held it has to go.
  set_last_wall(2);
  EXPECT_EQ(pack_again(), Names{});
  EXPECT_FALSE(built_files().contains("things_2.png"));
}

TEST_F(Artist, ReplacesLostFilesOfTheLastBuild) {
  draw_again();
  const auto whole = built_files();
  // One file is lost at a time. No source has changed, so the build has to notice the gap in its
  // own output.
  for (const char* file : {"keys.txt", "index.txt", "things_0.png"}) {
    std::filesystem::remove(pictures / file);
    draw_again();
    EXPECT_EQ(built_files(), whole) << file;
  }
}

TEST_F(Artist, ReportsTheFileAndLineOfAFault) {
  write("ball.lua", R"(
pictures.spr_ball = function()
  cover("anywhere", "rde")
end)");
  const std::string text = fault();
  EXPECT_NE(text.find("ball.lua:3"), text.npos) << text;
  EXPECT_NE(text.find("rde"), text.npos) << text;
}

TEST_F(Artist, FindsAFaultAmongRowsOfTheSameName) {
  for (const char* lid : {"spr_box_lid", "spr_pot_lid"})
    std::ofstream(art / "sprites.tsv", std::ios::app) << lid << "\tthings\t1\t8\t8\t0,0\n";
  write("lids.lua", R"(function draw(thing, colours)
  for part, colour in pairs(colours) do
    pictures["spr_" .. thing .. "_" .. part] = function() ellipse(0, 0, 3) cover("anywhere", colour) end
  end
end
draw("box", {
  lid = "red",
})
draw("pot", {
  lid = "rde",  -- line 10
}))");
  const std::string text = fault();
  EXPECT_NE(text.find("lids.lua:10: spr_pot_lid"), text.npos) << text;
}

TEST_F(Artist, RefusesASheetWithoutASprite) {
  const files::Path sheet = files::save_folder() / "sheet.png";
  const std::string artist = word(files::data("artist")) + ' ' + word(art) + " --sheet " + word(sheet);
  // The table has no dragon. The program has to say so by its exit code, for the sake of scripts,
  // and must leave no sheet behind.
  EXPECT_NE(std::system((artist + " dragon 2>&1").c_str()), 0);
  EXPECT_FALSE(std::filesystem::exists(sheet));
}

// A page takes 4 MB on the graphics card, and the chef's pages are always loaded.
TEST(Pictures, TheChefsFitOnFourPages) {
  std::istringstream index(files::read(files::data("pictures") / "index.txt").text);
  int pages = 0;
  for (std::string line; std::getline(index, line);) pages += line.starts_with("page playergroup_");
  // An empty index would count as 0 pages and pass the upper limit alone.
  EXPECT_GE(pages, 1);
  EXPECT_LE(pages, 4);
}

}  // namespace
