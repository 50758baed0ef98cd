#include "attic/tower/hall.h"

#include <algorithm>

#include "attic/tower/bays.h"
#include "attic/tower/door_letters.h"
#include "attic/tower/hall_ground.h"
#include "attic/tower/hall_things.h"
#include "frame/utilities.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/passages/door_markers.h"
#include "rooms/rooms.h"

// A hall, whose cells are 32 pixels wide and high:
//
//   ##############################
//   #   1         2         5    #   the numbers of the things below
//   #   slime     spring    bell #   the gallery: a bay for each thing, with a low wall on either side
//   ##=########################=##
//   # H                        H #   a ladder at each end
//   # H A door   B door  person H#   the floor: doors with their markers, and people
//   ##############################   the ground, over which the clock is drawn

namespace {

// Things that stand side by side, from left to right.
struct Line {
  struct Space {  // in pixels
    double left, middle;
  };

  int free_column = margin;  // the first one

  Space take(int columns) {
    const double left = free_column * cell;
    free_column += columns;
    return {.left = left, .middle = left + columns * cell / 2.0};
  }
};

// Places the things of a table, and writes signs above them.
class Hall {
 public:
  explicit Hall(const TableRoom& table) : table(table), plan{.rows = rows_for(table)} {}

  RoomData build() {
    write_name();
    for (const std::string& letter : letters_without_door(table))
      put_marker(letter, floor.take(2).left + cell / 2.0);
    for (const TableThing& thing : table.things) {
      if (thing.at) put_where_told(thing);
      else if (thing.on_floor || stands_on_floor(*thing.kind)) put_on_floor(thing);
      else put_into_bay(thing, bay_of(*thing.kind));
    }
    if (!plan.bay_walls.empty()) plan.bay_walls.push_back(gallery.free_column);  // the wall behind the last bay
    plan.columns = columns();
    const TerrainText ground = lay_ground_of_hall(table, plan, things);

    RoomData room{.room = table.room, .theme = table.theme, .placed = std::move(things.placed)};
    room.width = plan.columns * cell;
    room.height = plan.rows * cell;
    room.terrain = terrain_layer(ground);
    furnish_room(room);
    return room;
  }

 private:
  static constexpr int narrowest = 30;      // columns
  static constexpr int crest = 18;          // pixels that a door's arch and a gate's crest rise above their boxes
  static constexpr int line_height = 16;    // pixels, of a sign
  static constexpr int letters_a_cell = 2;  // of a sign

  const TableRoom& table;
  HallPlan plan;
  Line floor, gallery;
  HallThings things;

  static int cells_for(int pixels) { return (pixels + cell - 1) / cell; }
  static int columns_of(const Kind& kind) { return box_of(kind).width() / cell + 1; }

  static int rows_for(const TableRoom& table) {
    const int of_storeys = 2 * storey + slabs, of_table = cells_for(table.height);
    return std::max(of_storeys, of_table) + foundation;
  }

  int columns() const {
    const int of_floor = floor.free_column, of_gallery = gallery.free_column + 1;  // with its last wall
    return std::max({narrowest, of_floor + margin, of_gallery + margin, cells_for(table.width)});
  }

  static std::string label_of(std::string name, char between_words) {
    std::ranges::replace(name, '_', between_words);
    return in_capitals(std::move(name));
  }

  void write_name() {
    const std::string name = label_of(table.room.name(), ' ');
    const double half_width = name.size() / 3.0;  // in cells: three letters of the big font take two
    things.write_name(name, (margin + half_width) * cell, (plan.gallery_row() + 1) * cell);
  }

  // ---- On the floor ----

  void put_marker(const std::string& letter, double middle) {
    Kind* marker = kind_named("obj_door" + letter);
    if (!marker || !marker->is(DoorMarker::kind)) throw RoomError(concat(table.room, " has more doors than letters"));
    const double feet = plan.floor_row() * cell;
    things.put(*marker, {.middle = middle, .feet = feet});
  }

  static std::string sign_above(const TableThing& thing) {
    return thing.unbuilt ? "NOT\nBUILT" : label_of(thing.field("targetRoom"), '\n');
  }

  void add_missing_fields(Placed& placed, const TableThing& thing) const {
    if (thing.unbuilt) placed.fields.push_back({"locked", {"true"}});
    constexpr int clears_gallery = 96;  // pixels by which a gate's record hangs higher
    if (thing.kind->is(obj_startgate::kind)) placed.fields.push_back({"record_up", {concat(clears_gallery)}});
    if (thing.is_door() && thing.field("targetDoor").empty())
      placed.fields.push_back({"targetDoor", {arrival_of(table, thing)}});
  }

  // Cells that a thing needs on the floor: for itself and what stands beside it, or for its sign
  static int width_on_floor(const TableThing& thing, const std::vector<std::string>& sign) {
    const int beside = thing.is_door() ? 4 : 1;  // a door needs them for its marker
    const int of_thing = columns_of(*thing.kind) + beside;
    const std::size_t longest = std::ranges::max(sign, {}, &std::string::size).size();
    return std::max<int>(of_thing, longest / letters_a_cell + 1);
  }

  // Places a door or a person below a sign that says where the door leads.
  void put_on_floor(const TableThing& thing) {
    const std::string sign = sign_above(thing);
    const std::vector<std::string> lines = string_split(sign + '\n', '\n');
    const double middle = floor.take(width_on_floor(thing, lines)).middle, feet = plan.floor_row() * cell;
    const Box box = box_of(*thing.kind);
    const double above_door = feet - box.height() - crest - line_height * lines.size();
    if (!sign.empty()) things.write_sign(thing, sign, middle, above_door);
    add_missing_fields(things.put(thing, {.middle = middle, .feet = feet}), thing);
    const double beside_door = middle - box.width() / 2 - 1.5 * cell;
    if (thing.is_door()) put_marker(letter_of(table, thing), beside_door);
  }

  // ---- On the gallery ----

  void put_into_bay(const TableThing& thing, const Bay& bay) {
    plan.bay_walls.push_back(gallery.free_column++);
    const int columns = bay.columns ? bay.columns : columns_of(*thing.kind) + 2;  // a cell on either side
    const Line::Space space = gallery.take(columns);
    const double feet = plan.gallery_row() * cell, below_ceiling = feet - storey * cell + 4;
    const bool shows_number = thing.number < unnumbered;
    if (shows_number) things.write_sign(thing, concat(thing.number), space.middle, below_ceiling);
    things.put(thing, {.middle = space.middle, .feet = feet - bay.up * cell}, bay.wide);
    for (const BayPart& part : bay.with) {
      const Footing footing{.middle = space.left + part.column * cell, .feet = feet - part.up * cell};
      things.put(*part.kind, footing, part.wide).fields = part.fields;
    }
  }

  // ---- At a place that the table gives ----

  void put_where_told(const TableThing& thing) {
    Placed& placed = things.put(thing, {});
    placed.x = thing.at->x;
    placed.y = thing.at->y;
    if (thing.hovers) return;
    const Box box = box_of(*thing.kind).moved(pixel(placed.x), pixel(placed.y));
    const int columns = columns_of(*thing.kind) + 2;  // a cell on either side
    plan.ledges.push_back({.column = box.left / cell - 1, .row = box.bottom / cell + 1, .columns = columns});
  }
};

}  // namespace

RoomData hall_of(const TableRoom& room) { return Hall(room).build(); }
