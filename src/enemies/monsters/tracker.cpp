#include "enemies/monsters/tracker.h"

#include "enemies/monsters/alert.h"
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/room_facts.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/objects/blocks/monster_ground.h"
#include "level/objects/passages/door_markers.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_monstertrackingrooms)
DEFINE_KIND(obj_pepanimatronicfollow)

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
  const std::size_t place = row * map_width + column;
  return column >= 0 && column < map_width && place < room_grid.size() ? room_grid[place] : Room();
}

// ---- Coming in ---------------------------------------------------------------------------------

static std::optional<Point> entry_by_hallway(int dir, bool blob) {
  std::optional<Point> entry;
  for (const auto& marker : all<obj_hallwaymonster>())
    if ((marker.x > room_width() / 2.0) == (dir < 0))
      entry = {marker.x + 32, blob ? marker.y + 60 : marker.box().bottom - 51.0};
  return entry;
}

// The door at which a monster waits: one that is meant for monsters, or else the one by which the player has come. Only
// the blob takes a door right under a ceiling.
static std::optional<Point> entry_by_door(bool blob) {
  const Instance* door = nullptr;
  const auto* player = first<obj_player1>();
  for (const auto& marker : all<DoorMarker>())
    if (player && player->targetDoor == marker.letter()) door = &marker;
  for (const auto& marker : all<obj_doorMonster>())
    if (blob || !marker.touching<obj_solid>(marker.x, marker.y - 32)) door = &marker;
  if (!door) return {};
  return Point{door->x + 32, door->y - 14};
}

void obj_monstertrackingrooms::bring_in(int row, bool through_hallway) const {
  const Slot& slot = slots[row];
  if (count(*slot.kind)) return;  // the blob and the sausage count as robots, too
  if (row == obj_monster::puppet) {
    make(*slot.kind, 0, 0);
    return;
  }
  const bool blob = row == obj_monster::blob;
  const auto entry = through_hallway ? entry_by_hallway(slot.dir, blob) : entry_by_door(blob);
  if (!entry) return;
  Instance& monster = make(*slot.kind, entry->x, entry->y);
  if (slot.dir) monster.scale_x = slot.dir;
  if (blob && !through_hallway)
    for (int i = 0; i < room_height() && monster.touching<obj_monstersolid>(); ++i) ++monster.y;
  monster.start_y = monster.y;
}

static void pop_up_at_player() {
  if (const auto* player = first<obj_player1>()) make<obj_pineapplemonster>(player->x, player->y);
}

void obj_monstertrackingrooms::room_start() {
  for (int row = 0; row < map_height; ++row) {
    slots[row].room = room_place(slots[row].column, row);
    if (slots[row].room == current_room() && row != obj_monster::puppet) bring_in(row, false);
  }
  if (global.panic && std::ranges::count(room_grid, current_room())) pop_up_at_player();
}

// ---- On the map --------------------------------------------------------------------------------

void obj_monstertrackingrooms::step() {
  visible = current_room() != "rank_room";
  for (int row = 0; row < map_height; ++row)
    if (slots[row].room == current_room() || !alarms[row].running()) alarms[row] = slots[row].period;
  if (global.panic && !alarms[pineapple_alarm].running()) alarms[pineapple_alarm] = 360;
}

void obj_monstertrackingrooms::alarm(int which) {
  if (which == pineapple_alarm) spring_pineapple();
  else if (which != obj_monster::puppet) walk(which);
  else if (slots[which].room == current_room()) bring_in(which, false);
}

// Moves a monster on to the next room of its row. At the end of the row it only turns round, and moves the next time.
void obj_monstertrackingrooms::walk(int row) {
  Slot& slot = slots[row];
  if (room_place(slot.column, row) == current_room()) return;
  if (slot.dir == 0) slot.dir = chance.one_of({-1, 1});
  if (room_place(slot.column + slot.dir, row)) slot.column += slot.dir;
  else slot.dir = -slot.dir;
  if (room_place(slot.column, row) == current_room()) bring_in(row, true);
}

void obj_monstertrackingrooms::spring_pineapple() {
  if (!global.panic || in_one_of({"kidsparty_entrance1", "kidsparty_entrance2"})) return;
  const int row = chance.whole(0, map_height - 1);
  if (!exists<obj_pineapplemonster>()) pop_up_at_player();
  for (auto& pineapple : all<obj_pineapplemonster>()) pineapple.choose_look();
  if (row != obj_monster::puppet) slots[row].dir = chance.one_of({-1, 1});
  bring_in(row, true);
}

void obj_monstertrackingrooms::draw() {
  for (const auto& pineapple : all<obj_pizzakinpineapple>())
    draw::sprite(spr_pizzakinpineapple_effect, 0, pineapple.x, pineapple.y - 16);
}

void obj_monstertrackingrooms::draw_screen() {
  draw::pen.font = lang_get_font("smallfont");
  draw::pen.align_x = draw::Align::centre;
  draw::text(654, 32, concat(lang_get_value("monster_lives"), global.monsterlives, "\n",
                             lang_get_value("monster_speed"), global.monsterspeed));
  for (int row = 0; row < map_height; ++row)
    for (int column = 0; column < map_width; ++column) {
      const Room room = room_place(column, row);
      draw::pen.colour = room == current_room() ? Colour{0, 255, 0} : white;
      if (room) draw::text(300 + 16 * column, 32 + 16 * row, slots[row].column == column ? "1" : "0");
    }
}

// ---- The suit ----------------------------------------------------------------------------------

void obj_pepanimatronicfollow::create() {
  obj_followcharacter::create();
  sprite = walkspr = idlespr = spr_pepanimatronic;
  global.pepanimatronic = true;
  global.monsterspeed = 0;
}

void obj_pepanimatronicfollow::room_start() {
  obj_followcharacter::room_start();
  if (!global.pepanimatronic) remove(*this);
}

void obj_pepanimatronicfollow::end_step() {
  const Point before{x, y};
  obj_followcharacter::end_step();
  const double moved = distance_between_points(before.x, before.y, x, y);
  double speed = 0;
  if (moved >= 10) speed = 1;
  if (moved >= 15) speed = 2;
  global.monsterspeed = std::max(global.monsterspeed - 0.01, speed);
}
