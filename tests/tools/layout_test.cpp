/*
 * Checks both directions between a room's map and its text: with_layout makes a map from a text,
 * and layout_of a text from a map. The tests seldom look at the map's own characters; things_of
 * parses it and lists what the room would hold, so two maps count as equal if they place the same
 * things in the same order. Mistakes in a text must come out as a RoomError.
 */
#include "tools/rooms/layout.h"

#include <gtest/gtest.h>

#include "engine/files.h"
#include "engine/room.h"
#include "frame/utilities.h"

static std::string layout_file() { return (files::data("rooms") / "test/laid_out.tmx").string(); }

// A line for each thing of a map: its kind, its place in pixels, its size in per cent, and its fields
static std::string things_of(const std::string& map) {
  std::string things;
  const auto room = parse_room(room_named("laid_out"), map, layout_file());
  for (const Placed& thing : room->placed) {
    things += concat(thing.kind_name, " ", pixel(thing.x), ",", pixel(thing.y), " ", pixel(thing.scale_x * 100), "x",
                     pixel(thing.scale_y * 100));
    // The size stands in the line already, so the fields that hold the scale would only repeat it.
    for (const PlacedField& field : thing.fields)
      if (!field.name.starts_with("scale_")) things += " " + field.name + "=" + field.text.text;
    things += "\n";
  }
  return things;
}

// A drawing, and what its letters stand for. A test adds a line, whose language the head of tools/room explains.
static const std::string yard = R"(........h
..oo..bbh
.....sbbh
#########

solid [h] [b]
collect o
cheeseslime s
)";

TEST(Layout, ThingsArePlacedAsTheirLineSays) {
  // Places follow from cells of 32 pixels. The letter b begins in column 6 of row 1, so its block
  // lies at 192,32. The letter h fills column 8, from 256 to 288, and a mirrored hallway reaches
  // leftwards from its place, so it is put at 288. The arch takes columns 0, 2 and 4 of row 2,
  // with its middle one raised by two cells, from 64 to 0.
  const struct {
    const char *what, *line, *things;
  } cases[] = {
      {"mirrored, with a field", "forknight 1,2 left escape=true", "obj_forknight 48,50 -100x100 escape=true\n"},
      {"in each cell from here to there", "minipillar 0,0..0,1",
       "obj_minipillar 0,0 100x100\nobj_minipillar 0,32 100x100\n"},
      {"in the place of a letter", "metalblock b", "obj_metalblock 192,32 100x100\n"},
      {"stretched over a letter, and mirrored", "hallway [h] left", "obj_hallway 288,0 -100x100\n"},
      {"stretched over the ground", "ladder [#]", "obj_ladder 0,96 900x100\n"},
      {"three on an arch that is two cells high", "collect 0,2..4,2*3^2",
       "obj_collect 0,64 100x100\nobj_collect 64,0 100x100\nobj_collect 128,64 100x100\n"},
      {"a place in pixels, quotation marks, and a remark",
       "tutorialbook @5,6 text=\"a; \"\"b\"\"\" ; a remark", "obj_tutorialbook 5,6 100x100 text=a; \"b\"\n"},
  };
  for (const auto& [what, line, things] : cases) {
    // The text of the yard ends with a line break, so the added line stands alone and its things
    // come last in the room.
    const std::string all = things_of(with_layout({.path = layout_file()}, yard + line));
    // Only the end is compared, because the yard's own things are listed before it.
    EXPECT_TRUE(all.ends_with(things)) << what << "\n" << all;
  }
}

TEST(Layout, ARoomTurnedIntoTextAndBackIsTheSame) {
  for (const char* name : {"entrance_7", "tower_1", "tower_tutorial3", "blocks", "platforms", "storyblocks"}) {
    const std::string map = files::read(room_file(room_named(name))).text;
    const std::string text = layout_of({.path = layout_file(), .text = map});
    const std::string again = with_layout({.path = layout_file(), .text = map}, text);
    EXPECT_EQ(things_of(again), things_of(map)) << name;
    // Equal things are not enough: the second text must match the first to the letter, or a map
    // would change a little with each round.
    EXPECT_EQ(layout_of({.path = layout_file(), .text = again}), text) << name;
  }
}

TEST(Layout, ADamagedMapIsNotWrittenAnew) {
  const std::string terrain = ".........\n.........\n.........\n#########\n";
  const std::string map = with_layout({.path = layout_file()}, yard);
  // The terrain alone names no things, so they are taken over from the old map.
  EXPECT_EQ(things_of(with_layout({.path = layout_file(), .text = map}, terrain)), things_of(map));
  // The cut comes right behind the first whole object, so the elements around it are never closed.
  const std::string first_part = map.substr(0, map.find("</object>") + std::string_view("</object>").size());
  EXPECT_THROW(with_layout({.path = layout_file(), .text = first_part}, terrain), RoomError)
      << "the things behind that part would be lost";
}

TEST(Layout, AMistakeIsReportedWithItsLine) {
  for (const auto& [mistake, line] : {std::pair{"an unknown kind", "cheeseslim 1,1"},
                                      {"an unknown field", "cheeseslime 1,1 escap=true"},
                                      {"no place", "cheeseslime"},
                                      {"a letter that is not drawn", "cheeseslime z"},
                                      {"a place without a comma", "collect 1.1"}})
    try {
      with_layout({.path = layout_file()}, std::string("...\n...\n###\n\n") + line);
      ADD_FAILURE() << mistake << " is accepted";
    } catch (const RoomError& error) {
      EXPECT_TRUE(std::string_view(error.what()).starts_with("line 5: ")) << mistake << ": " << error.what();
    }
}
