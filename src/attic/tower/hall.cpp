#include "attic/tower/hall.h"

#include <algorithm>

#include "attic/tower/bays.h"
#include "attic/tower/door_letters.h"
#include "attic/tower/hall_ground.h"
#include "attic/tower/hall_things.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/passages/door_markers.h"
#include "presentation/hud/widgets.h"
#include "presentation/scenery/decorations.h"
#include "rooms/rooms.h"

// Such a hall, of which a cell is 32 pixels:
//
//   ##############################
//   #   1         2         5    #   the numbers of the things below
//   #   slime     spring    bell #   the gallery: a bay for each thing, with a low wall on either side
//   ##=########################=##
//   # H                        H #   a ladder at each end
//   # H A door   B door  person H#   the floor: doors with their markers, and people
//   ##############################   the ground, over which the clock is drawn

namespace {

// Places the things of a table, and writes signs above them.
class Hall {
 public:
  explicit Hall(const TableRoom& table) : table_(table), rows_(rows_for(table)) {}

  RoomData build() {
    write_name();
    for (const std::string& letter : letters_without_door(table_)) {
      put_marker(letter, (next_on_floor_ + 0.5) * cell);
      next_on_floor_ += 2;
    }
    for (const TableThing& thing : table_.things) {
      const Bay& bay = bay_of(*thing.kind);
      if (thing.at) put_where_told(thing);
      else if (thing.on_floor || bay.on_floor) put_on_floor(thing);
      else put_into_bay(thing, bay);
    }
    if (!bay_walls_.empty()) bay_walls_.push_back(next_on_gallery_);  // the wall behind the last bay
    const HallPlan plan{.rows = rows_, .columns = columns(), .bay_walls = bay_walls_, .ledges = ledges_};
    const TerrainText ground = lay_ground_of_hall(table_, plan, things_);

    RoomData room{.room = table_.room, .theme = table_.theme, .placed = std::move(things_.placed)};
    room.width = columns() * cell;
    room.height = rows_ * cell;
    room.terrain = terrain_layer(ground);
    furnish_room(room);
    return room;
  }

 private:
  static constexpr int narrowest = 30;      // columns
  static constexpr int crest = 18;          // pixels that a door's arch and a gate's crest rise above their boxes
  static constexpr int line_height = 16;    // pixels, of a sign
  static constexpr int letters_a_cell = 2;  // of a sign

  const TableRoom& table_;
  const int rows_;
  int next_on_floor_ = margin, next_on_gallery_ = margin;  // free columns
  std::vector<int> bay_walls_;                             // columns
  std::vector<Stretch> ledges_;
  HallThings things_;

  struct Spot {  // in pixels
    double left, middle, feet;
  };
  // Takes the next free columns of a floor for a thing.
  static Spot take_columns(int& next_column, int columns, int row) {
    const double left = next_column * cell;
    next_column += columns;
    return {.left = left, .middle = left + columns * cell / 2.0, .feet = static_cast<double>(row * cell)};
  }

  static int cells_for(int pixels) { return (pixels + cell - 1) / cell; }

  static int rows_for(const TableRoom& table) {
    const int of_storeys = 2 * storey + slabs, of_table = cells_for(table.height);
    return std::max(of_storeys, of_table) + foundation;
  }

  int columns() const {
    const int of_table = cells_for(table_.width);
    return std::max({narrowest, next_on_floor_ + margin, next_on_gallery_ + 1 + margin, of_table});
  }

  static std::string spaced(std::string text, char blank) {
    std::ranges::replace(text, '_', blank);
    std::ranges::transform(text, text.begin(), ::toupper);
    return text;
  }

  void write_name() {
    const std::string name = spaced(table_.room.name(), ' ');
    const double half_width = name.size() / 3.0;  // in cells: three letters of the big font take two
    const double middle = (margin + half_width) * cell;
    things_.write(middle, (gallery_row(rows_) + 1) * cell, name, things_.new_number(), "bigfont");
  }

  void put_marker(const std::string& letter, double middle) {
    Kind* marker = kind_named("obj_door" + letter);
    if (!marker || !marker->is(DoorMarker::kind)) throw RoomError(concat(table_.room, " has more doors than letters"));
    things_.put(*marker, middle, floor_row(rows_) * cell, things_.new_number());
  }

  static std::string sign_above(const TableThing& thing) {
    return thing.unbuilt ? "NOT\nBUILT" : spaced(thing.field("targetRoom"), '\n');
  }

  void add_missing_fields(Placed& placed, const TableThing& thing) const {
    if (thing.unbuilt) placed.fields.push_back({"locked", {"true"}});
    constexpr int above_gallery = 96;  // pixels that a gate shows its record higher up
    if (thing.kind->is(obj_startgate::kind)) placed.fields.push_back({"record_up", {concat(above_gallery)}});
    if (thing.is_door() && thing.field("targetDoor").empty())
      placed.fields.push_back({"targetDoor", {arrival_of(table_, thing)}});
  }

  // Cells that a thing needs on the floor: for itself and what stands beside it, or for its sign
  static int width_on_floor(const TableThing& thing, const std::vector<std::string>& sign) {
    const int beside = thing.is_door() ? 4 : 1;  // a door needs them for its marker
    const int of_thing = box_of(*thing.kind).width() / cell + 1 + beside;
    const std::size_t longest = std::ranges::max(sign, {}, &std::string::size).size();
    return std::max<int>(of_thing, longest / letters_a_cell + 1);
  }

  // Places a door or a person on the floor, below a sign that says where the door leads.
  void put_on_floor(const TableThing& thing) {
    const std::string sign = sign_above(thing);
    const std::vector<std::string> lines = string_split(sign + '\n', '\n');
    const Spot spot = take_columns(next_on_floor_, width_on_floor(thing, lines), floor_row(rows_));
    const Box box = box_of(*thing.kind);
    const double above_door = spot.feet - box.height() - crest - line_height * lines.size();
    if (!sign.empty()) things_.write(spot.middle, above_door, sign, writing + thing.number);
    add_missing_fields(things_.put(thing, spot.middle, spot.feet), thing);
    if (!thing.is_door()) return;
    put_marker(letter_of(table_, thing), spot.middle - box.width() / 2 - 1.5 * cell);
  }

  void put_into_bay(const TableThing& thing, const Bay& bay) {
    bay_walls_.push_back(next_on_gallery_);
    ++next_on_gallery_;
    const int wide = bay.columns ? bay.columns : box_of(*thing.kind).width() / cell + 3;
    const Spot spot = take_columns(next_on_gallery_, wide, gallery_row(rows_));
    const double below_ceiling = spot.feet - storey * cell + 4;
    const bool shows_number = thing.number < unnumbered;
    if (shows_number) things_.write(spot.middle, below_ceiling, concat(thing.number), writing + thing.number);
    things_.put(thing, spot.middle, spot.feet - bay.up * cell, bay.wide);
    for (const BayPart& part : bay.with) {
      const double part_middle = spot.left + part.column * cell, part_feet = spot.feet - part.up * cell;
      things_.put(*part.kind, part_middle, part_feet, things_.new_number(), part.wide).fields = part.fields;
    }
  }

  void put_where_told(const TableThing& thing) {
    const Box box = box_of(*thing.kind).moved(pixel(thing.at->x), pixel(thing.at->y));
    Placed& placed = things_.put(thing, 0, 0);
    placed.x = thing.at->x;
    placed.y = thing.at->y;
    if (thing.hovers) return;
    ledges_.push_back(
        {.column = box.left / cell - 1, .row = box.bottom / cell + 1, .columns = box.width() / cell + 3});
  }
};

// Removes a thing that is not there at this time, and the text above it. Sets the fields that depend on the time.
void suit_to_story(const TableRoom& room, Instance& instance, int object) {
  const bool is_of_table = object < furniture;  // so the table has its number
  if (!is_of_table) return;
  const bool is_text = object >= writing;
  const int number = is_text ? object - writing : object;
  const auto thing = std::ranges::find(room.things, number, &TableThing::number);
  if (!thing->exists_when.holds()) return remove(instance);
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
