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

// Both entries lie a little above the floor, onto which the monster falls.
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

void obj_monstertrackingrooms::bring_in(int monster, bool through_hallway) const {
  const Slot& slot = slots[monster];
  if (count(*slot.kind)) return;  // the blob and the sausage are kinds of robot, and keep the robot away
  if (monster == obj_monster::puppet) {
    make(*slot.kind, 0, 0);  // it flies through walls, and needs no entry
    return;
  }
  const bool blob = monster == obj_monster::blob;
  const auto entry = through_hallway ? entry_by_hallway(slot.dir, blob) : entry_by_door(blob);
  if (!entry) return;
  Instance& newcomer = make(*slot.kind, entry->x, entry->y);
  if (slot.dir) newcomer.scale_x = slot.dir;
  if (blob && !through_hallway)  // its door may be right under a ceiling
    for (int i = 0; i < room_height() && newcomer.touching<obj_monstersolid>(); ++i) ++newcomer.y;
  newcomer.start_y = newcomer.y;
}

static void pop_up_at_player() {
  if (const auto* player = first<obj_player1>()) make<obj_pineapplemonster>(player->x, player->y);
}

void obj_monstertrackingrooms::room_start() {
  for (int monster = 0; monster < monster_count; ++monster) {
    slots[monster].room = room_place(slots[monster].column, monster);
    if (slots[monster].room == current_room() && monster != obj_monster::puppet) bring_in(monster, false);
  }
  if (global.panic && std::ranges::count(room_grid, current_room())) pop_up_at_player();
}

// ---- On the map --------------------------------------------------------------------------------

void obj_monstertrackingrooms::step() {
  visible = current_room() != "rank_room";
  for (int monster = 0; monster < monster_count; ++monster) {
    const bool met = slots[monster].room == current_room();  // it stays, so its alarm must not run out
    if (met || !alarms[monster].running()) alarms[monster] = slots[monster].period;
  }
  if (global.panic && !alarms[pineapple_alarm].running()) alarms[pineapple_alarm] = pineapple_period;
}

void obj_monstertrackingrooms::alarm(int which) {
  if (which == pineapple_alarm) return send_pineapple_and_monster();
  if (which != obj_monster::puppet) return go_to_next_room(which);
  // The player meets the puppet on one visit in ten: `step` stops its alarm after the first frame in its room.
  if (slots[which].room == current_room()) bring_in(which, false);
}

// At the end of its row the monster only turns round, and moves the next time.
void obj_monstertrackingrooms::go_to_next_room(int monster) {
  Slot& slot = slots[monster];
  if (room_place(slot.column, monster) == current_room()) return;
  if (slot.dir == 0) slot.dir = chance.one_of({-1, 1});
  if (room_place(slot.column + slot.dir, monster)) slot.column += slot.dir;
  else slot.dir = -slot.dir;
  if (room_place(slot.column, monster) == current_room()) bring_in(monster, true);
}

// In pizza time a pineapple springs at the player, and one of the four monsters comes in with it.
void obj_monstertrackingrooms::send_pineapple_and_monster() {
  if (!global.panic || in_one_of({"kidsparty_entrance1", "kidsparty_entrance2"})) return;
  const int monster = chance.whole(0, monster_count - 1);
  if (!exists<obj_pineapplemonster>()) pop_up_at_player();
  for (auto& pineapple : all<obj_pineapplemonster>()) pineapple.choose_look();
  if (monster != obj_monster::puppet) slots[monster].dir = chance.one_of({-1, 1});
  bring_in(monster, true);
}

void obj_monstertrackingrooms::draw() {
  for (const auto& pineapple : all<obj_pizzakinpineapple>())
    draw::sprite(spr_pizzakinpineapple_effect, 0, pineapple.x, pineapple.y - 16);
}

void obj_monstertrackingrooms::draw_screen() {
  constexpr int left = 300, top = 32, cell = 16;  // of the map on the screen
  draw::pen.font = lang_get_font("smallfont");
  draw::pen.align_x = draw::Align::centre;
  draw::text(654, top, concat(lang_get_value("monster_lives"), global.monsterlives, "\n",
                              lang_get_value("monster_speed"), global.monsterspeed));
  for (int row = 0; row < map_height; ++row)
    for (int column = 0; column < map_width; ++column) {
      const Room room = room_place(column, row);
      draw::pen.colour = room == current_room() ? Colour{0, 255, 0} : white;
      if (room) draw::text(left + cell * column, top + cell * row, slots[row].column == column ? "1" : "0");
    }
}
