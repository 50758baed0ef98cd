#include "enemies/monsters/tracker.h"

#include <optional>

#include "enemies/monsters/pineapple_monster.h"
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/room_facts.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/toppins.h"
#include "level/objects/blocks/monster_ground.h"
#include "level/objects/passages/door_markers.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_monstertrackingrooms)

obj_monstertrackingrooms::obj_monstertrackingrooms() {
  persistent = true;
  depth = -7;  // in front of the player's followers
  for (int floor = 1; floor <= map_height; ++floor)
    for (int room = 1; room <= map_width; ++room)
      room_grid.push_back(room_named(concat("kidsparty_floor", floor, "_", room)));
}

void obj_monstertrackingrooms::create() {
  if (first<obj_monstertrackingrooms>() != this) return remove(*this);
  global.monsterlives = 3;
  global.monsterspeed = 0;
}

Room obj_monstertrackingrooms::room_place(int column, int row) const {
  if (column < 0 || column >= map_width) return {};
  const std::size_t place = row * map_width + column;
  return place < room_grid.size() ? room_grid[place] : Room();
}

Room obj_monstertrackingrooms::room_of(int monster) const { return room_place(slots[monster].column, monster); }

// ---- On the map --------------------------------------------------------------------------------

// Keeps the alarms going. That of a monster which waited for the player starts anew in each frame, and never rings: the
// monster stays.
void obj_monstertrackingrooms::step() {
  visible = current_room() != "rank_room";
  for (int monster = 0; monster < monster_count; ++monster)
    if (was_here_on_entry(monster) || !alarms[monster].running()) alarms[monster] = slots[monster].period;
  if (global.panic && !alarms[pineapple_alarm].running()) alarms[pineapple_alarm] = pineapple_period;
}

void obj_monstertrackingrooms::alarm(int which) {
  switch (which) {
    case pineapple_alarm: return send_pineapple_and_monster();
    case obj_monster::puppet: return try_to_appear();
    default: return go_to_next_room(which);
  }
}

// At the end of its row the monster only turns round, and moves the next time.
void obj_monstertrackingrooms::go_to_next_room(int monster) {
  Slot& slot = slots[monster];
  if (room_of(monster) == current_room()) return;
  if (slot.dir == 0) slot.dir = chance.one_of({-1, 1});
  if (room_place(slot.column + slot.dir, monster)) slot.column += slot.dir;
  else slot.dir = -slot.dir;
  if (room_of(monster) == current_room()) bring_in(monster, by_hallway);
}

// ---- Coming in ---------------------------------------------------------------------------------

// A monster comes in beside a marker, and a little above the floor, onto which it falls. In pixels:
static constexpr double beside_marker = 32;  // from the marker's left end
static constexpr double above_floor = 51, above_door = 14, blob_below_marker = 60;

using Slot = obj_monstertrackingrooms::Slot;

// Of several markers that fit, the last one counts.
template <class Marker, class Fits>
static const Marker* last_of(Fits fits) {
  const Marker* last = nullptr;
  for (const auto& marker : all<Marker>())
    if (fits(marker)) last = &marker;
  return last;
}

static std::optional<Point> place_at_hallway(const Slot& slot) {
  const bool comes_from_right = slot.dir < 0;
  const auto* marker = last_of<obj_hallwaymonster>([&](const Instance& one) {
    const bool is_on_right = one.x > room_width() / 2.0;
    return is_on_right == comes_from_right;
  });
  if (!marker) return {};
  const double height = slot.clings ? marker->y + blob_below_marker : marker->box().bottom - above_floor;
  return Point{marker->x + beside_marker, height};
}

// A door that is meant for monsters
static const Instance* monsters_door(const Slot& slot) {
  return last_of<obj_doorMonster>([&](const Instance& door) {
    const bool is_under_ceiling = door.touching<obj_solid>(door.x, door.y - cell);
    return slot.clings || !is_under_ceiling;
  });
}

// The door by which the player has come
static const Instance* players_door() {
  const auto* player = first<obj_player1>();
  if (!player) return nullptr;
  return last_of<DoorMarker>([&](const DoorMarker& door) { return player->targetDoor == door.letter(); });
}

static std::optional<Point> place_at_door(const Slot& slot) {
  const Instance* door = monsters_door(slot);
  if (!door) door = players_door();
  if (!door) return {};
  return Point{door->x + beside_marker, door->y - above_door};
}

static void move_out_of_ceiling(Instance& monster) {
  for (int i = 0; i < room_height() && monster.touching<obj_monstersolid>(); ++i) ++monster.y;
}

void obj_monstertrackingrooms::bring_in(int monster, Entry entry) const {
  const Slot& slot = slots[monster];
  // The kinds of the blob and the sausage derive from the robot's. So each of them keeps the robot away, too.
  if (count(*slot.kind) > 0) return;
  if (slot.flies) {
    make(*slot.kind, 0, 0);
    return;
  }
  const auto place = entry == by_hallway ? place_at_hallway(slot) : place_at_door(slot);
  if (!place) return;
  Instance& newcomer = make(*slot.kind, place->x, place->y);
  if (slot.dir) newcomer.scale_x = slot.dir;
  if (slot.clings && entry == by_door) move_out_of_ceiling(newcomer);
  newcomer.start_y = newcomer.y;
}

// The player meets the puppet on one visit in ten: its alarm rings every ten frames, and the puppet appears only if the
// player comes into its room just then. From the next frame on `step` holds the alarm back.
void obj_monstertrackingrooms::try_to_appear() {
  if (was_here_on_entry(obj_monster::puppet)) bring_in(obj_monster::puppet, by_door);
}

static void pop_up_at_player() {
  if (const auto* player = first<obj_player1>()) make<obj_pineapplemonster>(player->x, player->y);
}

void obj_monstertrackingrooms::room_start() {
  for (int monster = 0; monster < monster_count; ++monster) {
    slots[monster].room_on_entry = room_of(monster);
    if (was_here_on_entry(monster) && !slots[monster].flies) bring_in(monster, by_door);
  }
  if (global.panic && std::ranges::count(room_grid, current_room())) pop_up_at_player();
}

// In pizza time a pineapple springs at the player, and one of the four monsters comes in with it.
void obj_monstertrackingrooms::send_pineapple_and_monster() {
  if (!global.panic || room_facts().without_pineapple) return;
  const int monster = chance.whole(0, monster_count - 1);
  if (!exists<obj_pineapplemonster>()) pop_up_at_player();
  for (auto& pineapple : all<obj_pineapplemonster>()) pineapple.choose_look();
  if (!slots[monster].flies) slots[monster].dir = chance.one_of({-1, 1});
  bring_in(monster, by_hallway);
}

// ---- What the player sees ----------------------------------------------------------------------

// The pineapple toppin sweats where monsters are about.
void obj_monstertrackingrooms::draw() {
  for (const auto& pineapple : all<obj_pizzakinpineapple>())
    draw::sprite(spr_pizzakinpineapple_effect, 0, pineapple.x, pineapple.y - 16);
}

void obj_monstertrackingrooms::draw_screen() {
  constexpr int left = 300, top = 32, spacing = 16;  // of the map on the screen
  constexpr int middle_of_numbers = 654;             // they stand beside the map
  draw::pen.font = lang_get_font("smallfont");
  draw::pen.align_x = draw::Align::centre;
  draw::text(middle_of_numbers, top,
             concat(lang_get_value("monster_lives"), global.monsterlives, "\n",
                    lang_get_value("monster_speed"), global.monsterspeed));
  for (int row = 0; row < map_height; ++row)
    for (int column = 0; column < map_width; ++column) {
      const Room room = room_place(column, row);
      draw::pen.colour = room == current_room() ? Colour{0, 255, 0} : white;
      const bool monster_is_here = slots[row].column == column;
      if (room) draw::text(left + spacing * column, top + spacing * row, monster_is_here ? "1" : "0");
    }
}
