#include "attic/tower/hall.h"

#include <algorithm>

#include "attic/presentation/leftovers.h"
#include "attic/tower/bays.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/movers/ladders.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/tubes.h"
#include "presentation/hud/widgets.h"
#include "presentation/scenery/decorations.h"
#include "rooms/rooms.h"
#include "rooms/shapes.h"
#include "rooms/terrain.h"
#include "sprites.h"

// Such a hall, of which a cell is 32 pixels:
//
//   ##############################
//   #   1         2         5    #   the numbers of the things below
//   #   slime     spring    bell #   the gallery: a bay for each thing, with a low wall on either side
//   ##=########################=##
//   # H                        H #   a ladder at each end
//   # H A door   B door  person H#   the floor: doors with their markers, and people
//   ##############################   the ground, over which the clock is drawn

static constexpr int storey = 7;      // rows of air on the floor, and as many on the gallery
static constexpr int foundation = 3;  // rows of ground below the floor, over which the clock and texts are drawn

// ---- Letters of doors --------------------------------------------------------------------------

// The doors of a room, or those to one other room. They have the letters A, B, C... in their order.
static std::vector<const TableThing*> doors_of(const TableRoom& room, Room to = {}) {
  std::vector<const TableThing*> doors;
  for (const TableThing& thing : room.things)
    if (thing.is_door() && (!to || thing.leads_to() == to)) doors.push_back(&thing);
  return doors;
}
static std::string letter(std::ptrdiff_t place) { return std::string(1, static_cast<char>('A' + place)); }

// The letter at which a door's player arrives: that of the door back. With several doors, the second leads to the
// second.
static std::string arrival_of(const TableRoom& room, const TableThing& door) {
  const TableRoom* there = table_room(door.leads_to());
  if (!there) return "A";
  const auto ways_out = doors_of(room, there->room);
  const auto ways_back = doors_of(*there, room.room);
  if (ways_back.empty()) return "A";
  const std::size_t place = std::ranges::find(ways_out, &door) - ways_out.begin();
  const TableThing* way_back = ways_back[std::min(place, ways_back.size() - 1)];
  const auto all = doors_of(*there);
  return letter(std::ranges::find(all, way_back) - all.begin());
}

// Letters at which players arrive in this room although it has no door with them.
static std::vector<std::string> lone_letters(const TableRoom& room) {
  const std::size_t doors = doors_of(room).size();
  std::vector<std::string> letters;
  if (doors == 0) letters.push_back("A");
  for (const TableRoom& other : table_rooms())
    for (const TableThing* door : doors_of(other, room.room)) {
      const std::string told = door->field("targetDoor");
      const bool has_no_door = told.size() == 1 && told >= letter(doors);
      if (has_no_door && !std::ranges::count(letters, told)) letters.push_back(told);
    }
  return letters;
}

// The box of a kind. Kinds that get their sprite later stand as the player does.
static Box box_of(const Kind& kind) {
  const std::unique_ptr<Instance> one(kind.build());
  return one->sprite || one->mask ? shape_of(kind).box : spr_player_mask->box;
}

// ---- The hall ----------------------------------------------------------------------------------

namespace {

class Hall {
 public:
  explicit Hall(const TableRoom& table)
      : table_(table), rows_(std::max(2 * storey + 3, (table.height + cell - 1) / cell) + foundation) {}

  RoomData build() {
    write_name();
    for (const std::string& letter : lone_letters(table_)) {
      put_marker(letter, (below_ + 0.5) * cell);
      below_ += 2;
    }
    for (const TableThing& thing : table_.things) {
      const Bay& bay = bay_of(*thing.kind);
      if (thing.at) put_where_told(thing);
      else if (thing.on_floor || bay.on_floor) put_below(thing);
      else put_into_bay(thing, bay);
    }
    lay_walls();
    if (is_open("bottom")) {
      fill(margin - 1, floor(), 3, 1, '#');  // ground only where players arrive
    } else {
      lay_gallery();
      lay_ledges();
    }

    RoomData room{.room = table_.room, .theme = table_.theme, .placed = std::move(placed_)};
    room.width = columns() * cell;
    room.height = rows_ * cell;
    room.terrain = terrain_layer(grid_);
    furnish_room(room);
    return room;
  }

 private:
  static constexpr int ladder_column = 2;  // from either wall
  static constexpr int margin = 4;         // columns at either end in which nothing stands
  static constexpr int narrowest = 30;     // columns
  static constexpr int crest = 18;         // pixels that a door's arch and a gate's crest rise above their boxes
  static constexpr int line_height = 16;   // pixels, of a sign

  const TableRoom& table_;
  const int rows_;
  int below_ = margin, above_ = margin;  // the next free columns on the floor and on the gallery
  std::vector<int> bay_walls_;  // columns
  struct Ledge {
    int column, row, columns;
  };
  std::vector<Ledge> ledges_;  // below things whose place the table gives
  std::vector<Placed> placed_;
  TerrainText grid_;
  int next_ = furniture;  // number of the next thing that the hall itself needs

  // Rows of the ground below the doors and below the bays
  int floor() const { return rows_ - 1 - foundation; }
  int gallery() const { return floor() - storey - 1; }
  int columns() const {
    return std::max({narrowest, below_ + margin, above_ + 1 + margin, (table_.width + cell - 1) / cell});
  }

  static std::string spaced(std::string text, char blank) {
    std::ranges::replace(text, '_', blank);
    std::ranges::transform(text, text.begin(), ::toupper);
    return text;
  }

  // Places a thing by its middle and its feet, in pixels.
  Placed& put(Kind& kind, double middle, double feet, int number, int wide = 0) {
    const Box box = box_of(kind);
    const double scale = wide ? 1.0 * wide * cell / (box.width() + 1) : 1;
    Placed thing{.object = number, .kind = &kind, .kind_name = kind.name, .scale_x = scale};
    thing.x = std::round(middle - scale * (box.left + box.right + 1) / 2);
    thing.y = std::round(feet - box.bottom - 1);
    if (kind.is(obj_tubeexitmach::kind)) {  // this kind shifts itself by a cell
      thing.x -= cell;
      thing.y -= cell;
    }
    return placed_.emplace_back(std::move(thing));
  }

  void write(double middle, double top, const std::string& text, int number, const char* font = "smallfont") {
    placed_.push_back({.object = number, .kind = &obj_text::kind, .kind_name = "obj_text", .x = middle, .y = top});
    placed_.back().fields = {{"text", {text}}, {"font", {font}}, {"yorigin", {"0"}}};
  }

  void write_name() {
    const std::string name = spaced(table_.room.name(), ' ');
    write((below_ + name.size() / 3.0) * cell, (gallery() + 1) * cell, name, next_++, "bigfont");
  }

  void put_marker(const std::string& letter, double middle) {
    Kind* marker = kind_named("obj_door" + letter);
    if (!marker || !marker->is(DoorMarker::kind)) throw RoomError(concat(table_.room, " has more doors than letters"));
    put(*marker, middle, floor() * cell, next_++);
  }

  Placed& put_thing(const TableThing& thing, double middle, double feet, int wide = 0) {
    Placed& placed = put(*thing.kind, middle, feet, thing.number, wide);
    if (thing.left) placed.scale_x = -placed.scale_x;
    placed.fields = thing.fields;
    return placed;
  }

  // Places a door or a person on the floor, below a sign that says where the door leads.
  void put_below(const TableThing& thing) {
    const std::string sign = thing.unbuilt ? "NOT\nBUILT" : spaced(thing.field("targetRoom"), '\n');
    const std::vector<std::string> lines = string_split(sign + '\n', '\n');
    const std::size_t longest = std::ranges::max(lines, {}, &std::string::size).size();
    const Box box = box_of(*thing.kind);
    const int beside = thing.is_door() ? 4 : 1;  // cells beside it; a door needs them for its marker
    const int wide = std::max<int>(box.width() / cell + 1 + beside, longest / 2 + 1);
    const double middle = (below_ + wide / 2.0) * cell, feet = floor() * cell;
    below_ += wide;

    const double above_door = feet - box.height() - crest - line_height * lines.size();
    if (!sign.empty()) write(middle, above_door, sign, writing + thing.number);
    Placed& placed = put_thing(thing, middle, feet);
    if (thing.unbuilt) placed.fields.push_back({"locked", {"true"}});
    if (thing.kind->is(obj_startgate::kind)) placed.fields.push_back({"record_up", {"96"}});  // above the gallery
    if (!thing.is_door()) return;
    if (thing.field("targetDoor").empty()) placed.fields.push_back({"targetDoor", {arrival_of(table_, thing)}});
    const auto doors = doors_of(table_);
    put_marker(letter(std::ranges::find(doors, &thing) - doors.begin()), middle - box.width() / 2 - 1.5 * cell);
  }

  void put_into_bay(const TableThing& thing, const Bay& bay) {
    bay_walls_.push_back(above_);
    ++above_;
    const int wide = bay.columns ? bay.columns : box_of(*thing.kind).width() / cell + 3;
    const double left = above_ * cell, middle = left + wide * cell / 2.0, feet = gallery() * cell;
    above_ += wide;
    const double below_ceiling = feet - storey * cell + 4;
    if (thing.number < unnumbered) write(middle, below_ceiling, concat(thing.number), writing + thing.number);
    put_thing(thing, middle, feet - bay.up * cell, bay.wide);
    for (const BayPart& part : bay.with)
      put(*part.kind, left + part.column * cell, feet - part.up * cell, next_++, part.wide).fields = part.fields;
  }

  void put_where_told(const TableThing& thing) {
    const Box box = box_of(*thing.kind).moved(pixel(thing.at->x), pixel(thing.at->y));
    Placed& placed = put_thing(thing, 0, 0);
    placed.x = thing.at->x;
    placed.y = thing.at->y;
    if (!thing.hovers) ledges_.push_back({box.left / cell - 1, box.bottom / cell + 1, box.width() / cell + 3});
  }

  // ---- Ground ----

  void fill(int column, int row, int columns, int rows, char letter) {
    for (int r = std::max(row, 0); r < std::min(row + rows, rows_); ++r)
      for (int c = std::max(column, 0); c < std::min<int>(column + columns, grid_[r].size()); ++c) grid_[r][c] = letter;
  }

  // Puts a ladder from a platform down to the ground below it.
  void put_ladder(int column, int top) {
    grid_[top][column] = '=';
    int bottom = top + 1;
    while (bottom < rows_ && grid_[bottom][column] == '.') ++bottom;
    put(obj_ladder::kind, (column + 0.5) * cell, (top + 1) * cell, next_++).scale_y = bottom - top;
  }

  bool is_open(const char* side) const { return table_.open.find(side) != std::string::npos; }

  void lay_walls() {
    const int wide = columns();
    grid_.assign(rows_, std::string(wide, '.'));
    if (!is_open("top")) fill(0, 0, wide, 1, '#');
    if (!is_open("left")) fill(0, 0, 1, rows_, '#');
    if (!is_open("right")) fill(wide - 1, 0, 1, rows_, '#');
    if (!is_open("bottom")) fill(0, floor(), wide, 1 + foundation, '#');
  }

  void lay_gallery() {
    const int wide = columns();
    fill(1, gallery(), wide - 2, 1, '#');
    if (!bay_walls_.empty()) bay_walls_.push_back(above_);
    for (int column : bay_walls_) fill(column, gallery() - 1, 1, 1, '#');
    for (int column : {ladder_column, wide - 1 - ladder_column}) put_ladder(column, gallery());
  }

  void lay_ledges() {
    for (const Ledge& ledge : ledges_) {
      if (ledge.row >= rows_ || grid_[ledge.row][std::max(ledge.column, 0)] != '.') continue;  // it has ground below
      fill(ledge.column, ledge.row, ledge.columns, 1, '=');
      put_ladder(std::max(ledge.column, 1), ledge.row);
    }
  }
};

// Removes a thing that is not there at this time, and the text above it. Sets the fields that depend on the time.
void suit_to_story(const TableRoom& room, Instance& instance, int object) {
  if (object >= furniture) return;
  const bool is_text = object >= writing;
  const int number = is_text ? object - writing : object;
  const auto thing = std::ranges::find(room.things, number, &TableThing::number);
  if (!thing->there.holds()) return remove(instance);
  if (is_text) return;
  for (const auto& [field, when] : thing->switches) {
    if (field != "left") instance.set_field(field, {when.holds() ? "true" : "false"});
    else if (when.holds()) instance.scale_x = -instance.scale_x;
  }
}

}  // namespace

RoomData hall_of(const TableRoom& table) {
  RoomData room = Hall(table).build();
  room.start = [message = table.message] {
    if (message.empty()) return;
    global.roommessage = message;
    make<obj_roomname>();
  };
  room.created = [&table](Instance& instance, int object) { suit_to_story(table, instance, object); };
  return room;
}
