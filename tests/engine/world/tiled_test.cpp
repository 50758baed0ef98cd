// How maps of the Tiled editor are read and written, and which faults in them are reported.
#include <gtest/gtest.h>

#include <algorithm>
#include <string>
#include <vector>

#include "engine/room.h"

namespace {
// Has a field of each sort that a map can fill: a reference to another object, a number and a
// text.
struct obj_tiled_thing : Instance {
  KIND(obj_tiled_thing, Instance)
  FIELDS(friend_id, power, greeting)
  Id friend_id;
  double power = 0;
  std::string greeting;
};
DEFINE_KIND(obj_tiled_thing)

std::shared_ptr<const RoomData> read_map(const std::string& text) {
  // The last argument is the file name that faults begin with, as `in_line` expects. The room's
  // name is the one under which a test can enter it after `add_room`.
  return parse_room(room_named("rm_test"), text, "rm_test.tmx");
}

// A map of 4 x 2 cells with this content. Its tiles 104 and 105 are pictures, and 104 stands for an obj_solid.
std::string map_of(const std::string& content, const std::string& properties = "") {
  // The second tileset begins at 101, so its tiles with the ids 3 and 4 are 104 and 105 in the
  // map. The content starts on a line of its own, which `first_line` relies on.
  return R"(<?xml version="1.0"?>
<map orientation="orthogonal" width="4" height="2" tilewidth="32" tileheight="32">
)" + properties + R"(
<tileset firstgid="1" name="ground"/>
<tileset firstgid="101" name="pictures">
<tile id="3" type="obj_solid"><image source="../art/spr_player_idle.png"/></tile>
<tile id="4"><image source="../art/spr_player_idle.png"/></tile>
</tileset>
)" + content + "</map>";
}
const int first_line = 1 + static_cast<int>(std::ranges::count(map_of(""), '\n'));  // of the content
// Has to agree with the size and origin of spr_player_idle, from which the expected places are
// worked out.
constexpr int side = 160, origin_x = 80, origin_y = 100;  // of the pictures, in pixels

std::string objects(const std::string& content) { return "<objectgroup>" + content + "</objectgroup>"; }
// The layer has the size of the map in `map_of`, so it needs exactly eight tiles unless a test
// wants a fault.
std::string layer_of(const std::string& tiles, const std::string& encoding = R"(encoding="csv")") {
  return R"(<layer name="Tiles_2" width="4" height="2"><data )" + encoding + ">" + tiles + "</data></layer>";
}

TEST(RoomFile, ThingsStandWhereTheEditorShowsThem) {
  // In a map, the place of a picture is its lower left corner. An instance stands where the picture's origin is.
  constexpr int left = 100, bottom = 300, top = bottom - side;
  // The wanted places leave out the offset of the group, which is added in the loop. For object 3
  // the picture's top is 300 - 160 = 140, so its origin is at (100 + 80, 140 + 100) = (180, 240).
  // For object 6 the origin lies 80 to the right of the corner and 60 above it. After a quarter
  // turn clockwise that is 60 to the right and 80 below, so (160, 380). The editor counts angles
  // clockwise and the engine the other way, hence -90.
  const struct {
    const char* object;
    Placed want;
  } cases[] = {
      {R"(<object id="1" class="obj_solid" x="64" y="32"/>)", {.x = 64, .y = 32}},
      {R"(<object id="2" class="obj_solid" x="64" y="32" width="320" height="64"/>)",
       {.x = 64, .y = 32, .scale_x = 10, .scale_y = 2}},
      {R"(<object id="3" gid="104" x="100" y="300" width="160" height="160"/>)",
       {.x = left + origin_x, .y = top + origin_y}},
      {R"(<object id="4" gid="104" x="100" y="300" width="320" height="160"/>)",
       {.x = left + 2 * origin_x, .y = top + origin_y, .scale_x = 2}},
      {R"(<object id="5" gid="2147483752" x="100" y="300" width="160" height="160"/>)",  // the highest bit mirrors it
       {.x = left + side - origin_x, .y = top + origin_y, .scale_x = -1}},
      // A picture turns round its lower left corner: what was above that is now on its right.
      {R"(<object id="6" gid="104" x="100" y="300" width="160" height="160" rotation="90"/>)",
       {.x = left + side - origin_y, .y = bottom + origin_x, .angle = -90}},
  };
  // All objects go into one map, and the loop finds them by position, so this also checks that
  // they keep their order.
  std::string all_objects;
  for (const auto& one : cases) all_objects += one.object;
  // Has to be the same number as `offsetx` in the text of the next line.
  constexpr int group_x = 1000;
  auto room = read_map(map_of(R"(<group offsetx="1000">)" + objects(all_objects) + "</group>"));
  // Stops the test here if the number is wrong, because the loop would read beyond the end.
  ASSERT_EQ(room->placed.size(), std::size(cases));
  for (std::size_t i = 0; i < std::size(cases); ++i) {
    const Placed& thing = room->placed[i];
    const auto& [object, want] = cases[i];
    SCOPED_TRACE(object);
    EXPECT_EQ(thing.kind_name, "obj_solid");
    // Places may differ by a rounding error after a turn; scales and angles have to be exact.
    EXPECT_NEAR(thing.x, group_x + want.x, 1e-9);
    EXPECT_NEAR(thing.y, want.y, 1e-9);
    EXPECT_EQ(thing.scale_x, want.scale_x);
    EXPECT_EQ(thing.scale_y, want.scale_y);
    EXPECT_EQ(thing.angle, want.angle);
  }
}

// A field with "early." before its name is set before `create` only, the others once more after it.
TEST(RoomFile, FieldsReachTheirThings) {
  // Object 7 names object 9, which comes after it, so a reference must also work forwards. The
  // greeting stands between the tags instead of in `value`, and keeps its line break. Object 10 is
  // only a text, and needs no class.
  add_room(*read_map(map_of(objects(R"(
      <object id="7" class="obj_tiled_thing"><properties>
        <property name="early.power" type="float" value="3"/>
        <property name="friend_id" type="object" value="9"/>
        <property name="greeting">)" "two\nlines" R"(</property>
      </properties></object>
      <object id="9" class="obj_solid"/>
      <object id="10"><text>for people</text></object>)"))));
  // The fields reach the instances when the room is entered, so reading the map alone would not
  // show them.
  begin_game(room_named("rm_test"));
  auto* thing = first<obj_tiled_thing>();
  ASSERT_TRUE(thing);
  // Nothing sets the power back in `create`, so the early value is still there.
  EXPECT_EQ(thing->power, 3);
  EXPECT_EQ(thing->greeting, "two\nlines");
  // The file holds the number 9, but the field must hold the id of the living instance that was
  // made from object 9.
  ASSERT_TRUE(find(thing->friend_id));
  EXPECT_STREQ(find(thing->friend_id)->own_kind().name, "obj_solid");
  // These tests have no fixture that clears up, so the instances must be removed here.
  empty_world();
}

TEST(RoomFile, TilesAreReadInEveryFormThatTheEditorWrites) {
  // The same eight tiles in each form; the fifth one is mirrored. The packed forms hold the bytes of the second one.
  const struct {
    // Some texts have line breaks and spaces around the data, which must not count as part of it.
    const char *encoding, *tiles;
  } forms[] = {
      {R"(encoding="csv")", "\n1,2,0,0,\n2147483651,3,1,1\n"},
      {R"(encoding="base64")", "\n  AQAAAAIAAAAAAAAAAAAAAAMAAIADAAAAAQAAAAEAAAA=\n "},
      {R"(encoding="base64" compression="zlib")", "eJxjZGBgYGJAAGYGhgYgZmCEYgAHWACM"},
      {R"(encoding="base64" compression="gzip")", "H4sIAAAAAAACA2NkYGBgYkAAZgaGBiBmYIRiANOOkWEgAAAA"},
  };
  for (const auto& form : forms) {
    SCOPED_TRACE(form.encoding);
    auto room = read_map(map_of(layer_of(form.tiles, form.encoding)));
    ASSERT_EQ(room->layers.size(), 1u);
    // The mirrored tile is written as 2147483651, which is the highest bit plus 3. In the engine
    // that becomes tile 3 with the flag `tile_mirrored`. A 0 is an empty cell.
    EXPECT_EQ(room->layers[0].tiles, (std::vector<int>{1, 2, 0, 0, 3 | tile_mirrored, 3, 1, 1}));
    // The numbers 1 to 3 lie below 101, where the second tileset begins, so they all belong to the
    // first.
    EXPECT_EQ(room->layers[0].tileset, "ground");
  }
}

TEST(RoomFile, ARoomHasTheSizeAndLayersOfItsMap) {
  // The empty object layer matters: the depths of the other layers depend on whether they come
  // before or after it.
  auto room = read_map(map_of(R"(
      <imagelayer name="Backgrounds_1" offsetx="-8" opacity="0.5" repeatx="1">
        <image source="spr_solid.png"/>
        <properties><property name="hspeed" type="float" value="0.25"/></properties>
      </imagelayer>
      <imagelayer name="Backgrounds_2"/>
      <objectgroup/>
      <imagelayer name="Foreground_1" visible="0"/>
      <imagelayer name="Foreground_2"><properties><property name="depth" value="-400"/></properties></imagelayer>)",
      R"(<properties><property name="height" type="int" value="50"/></properties>)"));
  // The width follows from the cells, 4 x 32 = 128. The height would be 2 x 32 = 64, but the map's
  // own property replaces it.
  EXPECT_EQ(room->width, 128);
  EXPECT_EQ(room->height, 50);
  ASSERT_EQ(room->layers.size(), 4u);
  // The two layers before the objects get 200 and 100, the nearer one the smaller depth, and the
  // first one after them gets -100. The last has a property that sets its depth.
  double depths[] = {200, 100, -100, -400};
  for (int i = 0; i < 4; ++i) EXPECT_EQ(room->layers[i].depth, depths[i]) << room->layers[i].name;
  const Layer& far = room->layers[0];
  // The sprite is found by the name of the picture's file, without its ending.
  EXPECT_EQ(far.sprite, sprite_named("spr_solid"));
  EXPECT_EQ(far.x, -8);
  EXPECT_EQ(far.alpha, 0.5);
  EXPECT_EQ(far.hspeed, 0.25);
  // What the map does not mention keeps its default: no repetition downwards, and visible.
  EXPECT_TRUE(far.repeat_x && !far.repeat_y && far.visible && !room->layers[2].visible);
}

TEST(RoomFile, PicturesWithoutAClassAreDecorations) {
  // The picture's lower left corner lies at (100, 300), and it is stretched to twice its width.
  auto room = read_map(map_of(R"(
      <objectgroup name="Assets_BG" offsetx="5" tintcolor="#102030">
        <object id="1" gid="105" x="100" y="300" width="320" height="160"/>
      </objectgroup>
      <objectgroup><object id="2" class="obj_solid"/></objectgroup>)"));
  // Only the group with the picture becomes a layer. The object with a class becomes a placed
  // thing instead.
  ASSERT_EQ(room->layers.size(), 1u);
  EXPECT_EQ(room->placed.size(), 1u);
  EXPECT_EQ(room->layers[0].depth, 100);
  EXPECT_EQ(room->layers[0].x, 5);
  // Each pair of hexadecimal digits is one part of the colour: 10, 20 and 30 are 16, 32 and 48.
  EXPECT_EQ(room->layers[0].tint, (Colour{16, 32, 48}));
  const Decoration& one = room->layers[0].decorations.at(0);
  EXPECT_EQ(one.sprite, sprite_named("spr_player_idle"));
  // The origin is stretched along with the picture: 100 + 2 x 80 = 260. The group's offset of 5 is
  // not in it, since the layer itself carries that.
  EXPECT_EQ(one.x, 100 + 2 * origin_x);
  EXPECT_EQ(one.y, 300 - side + origin_y);
  EXPECT_EQ(one.scale_x, 2);
}

TEST(RoomFile, TakesNewTilesAndKeepsEverythingElse) {
  // The odd spaces, the single quotes and "1.50" are here on purpose: writing the map anew from
  // parsed data would lose them.
  const std::string before = R"(<map orientation="orthogonal" width="3" height="2" tilewidth="32" tileheight="32">
 <tileset firstgid="1" name="far"/>
 <tileset firstgid="9" source="../terrain.tsx"/>
 <layer id="1" name="Tiles_2" width="3" height="2">
  <data encoding="csv">
1,2,3,
4,5,6
</data>
 </layer>
 <!-- mind   the gap -->
 <objectgroup><object  id="1" class='obj_solid' x="1.50"/></objectgroup>
 <layer id="2" name="terrain" width="3" height="2"><data encoding="csv">0,0,0,0,0,9</data></layer>
</map>
)";
  // The terrain's tileset begins with the map's tile 9, so its third tile is 11. The highest bit mirrors it.
  const std::string after = R"(<map orientation="orthogonal" width="2" height="3" tilewidth="32" tileheight="32">
 <tileset firstgid="1" name="far"/>
 <tileset firstgid="9" source="../terrain.tsx"/>
 <layer id="1" name="Tiles_2" width="2" height="3">
  <data encoding="csv">
1,2,
4,5,
0,0
</data>
 </layer>
 <!-- mind   the gap -->
 <objectgroup><object  id="1" class='obj_solid' x="1.50"/></objectgroup>
 <layer id="2" name="terrain" width="2" height="3"><data encoding="csv">
0,9,
2147483659,0,
0,0
</data></layer>
</map>
)";
  Layer terrain;
  // The name picks the layer that gets the tiles. The tileset is recognised by the file in its
  // `source`, since the map gives it no name.
  terrain.name = terrain.tileset = "terrain";
  // The map goes from 3 x 2 to 2 x 3, and the other layer has to follow: it loses its third column
  // and gets a row of zeros below.
  terrain.columns = 2;
  terrain.rows = 3;
  // Counted from the tileset's own first tile, which is 1. So 1 is written as 9, while 0 stays 0,
  // because an empty cell belongs to no tileset.
  terrain.tiles = {0, 1, 3 | tile_mirrored, 0, 0, 0};
  EXPECT_EQ(with_tiles(before, "a.tmx", terrain), after);
}

// ---- Damaged files -----------------------------------------------------------------------------

std::string fault_in(const std::string& text) {
  // Only a RoomError counts as a report. Any other exception leaves this function and fails the
  // test.
  try {
    read_map(text);
  } catch (const RoomError& error) {
    return error.what();
  }
  return "none";
}
std::string fault_in_map(const std::string& content) { return fault_in(map_of(content)); }
// Leaves the size to the caller, so that it can be wrong or come with further attributes.
std::string empty_map(const std::string& size) {
  return R"(<map orientation="orthogonal" tilewidth="32" tileheight="32" )" + size + "/>";
}
std::string in_line(int number) { return "rm_test.tmx:" + std::to_string(number) + ": "; }

TEST(RoomFile, DamageIsReportedWithItsPlace) {
  // The maps are read while this table is being filled, so each `fault` already holds the message,
  // or "none" if the map was accepted.
  const struct {
    const char* what;
    std::string fault, words;  // the words that the fault must contain
  } cases[] = {
      {"an empty file", fault_in(""), in_line(1)},
      {"a tag that is cut off", fault_in("<map>\n<layer"), in_line(2)},
      {"a huge map", fault_in(empty_map(R"(width="2000000000" height="2000000000")")), "cannot be 2000000000 x"},
      {"a width in words", fault_in(empty_map(R"(width="four" height="2")")), R"("four" is not a number)"},
      {"an endless map", fault_in(empty_map(R"(width="4" height="2" infinite="1")")), "fixed size"},
      {"too few tiles", fault_in_map(layer_of("1,2,3")), in_line(first_line) + R"(the layer "Tiles_2" is cut off)"},
      {"too many tiles", fault_in_map(layer_of("1,2,3,4,5,6,7,8,9")), "too long"},
      {"a letter among the tiles", fault_in_map(layer_of("1,2,x,4,5,6,7,8")), "damaged"},
      {"packed tiles that are cut off",
       fault_in_map(layer_of("eJxjZGBgYGJAAGYG", R"(encoding="base64" compression="zlib")")), "damaged"},
      {"tiles of two tilesets", fault_in_map(layer_of("1,101,1,1,1,1,1,1")), "mixes two tilesets"},
      {"a layer smaller than the map", fault_in_map(R"(<layer name="a" width="3" height="2"/>)"),
       "not as large as the map"},
      {"an object without a class", fault_in_map(objects(R"(<object id="3"/>)")), "object 3 () has no class"},
      {"two objects with one number", fault_in_map(objects("<object id='3' class='a'/>\n<object id='3' class='b'/>")),
       in_line(first_line + 1) + "object 3 (b) needs a number of its own"},
      {"a polygon", fault_in_map(objects(R"(<object id="3" class="a"><polygon/></object>)")),
       "object 3 (a) has to be a rectangle"},
      {"a missing object", fault_in_map(objects(R"(
           <object id="3" class="a"><properties><property name="ID" type="object" value="4"/></properties></object>)")),
       "names object 4, which is not there"},
      {"an object beyond the world", fault_in_map(objects(R"(<object id="3" type="a" x="1e300"/>)")), "too far away"},
      {"a place that is no number", fault_in_map(objects(R"(<object id="3" type="a" x="nan"/>)")),
       R"(object 3: x: "nan" is not)"},
      {"a tileset from elsewhere", fault_in_map(R"(<tileset firstgid="200" source="../../../../etc/hostname"/>)"),
       "has to lie in rooms/"},
  };
  // "none" contains none of the wanted words, so a damaged map that is accepted fails here too.
  // The loop goes on after a failure and shows all the cases that are wrong.
  for (const auto& one : cases)
    EXPECT_NE(one.fault.find(one.words), one.fault.npos) << one.what << ": " << one.fault << "\n  lacks: " << one.words;
}
}  // namespace
