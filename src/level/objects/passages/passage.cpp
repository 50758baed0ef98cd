/*
 * Works out where a way out leads and hands this to the players before the fade begins. The letter
 * comes from the markers within `reach()`, or from `targetDoor` if there are none.
 */
#include "level/objects/passages/passage.h"

#include "frame/texts.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/fade.h"

DEFINE_KIND(Passage)

void Passage::room_start() {
  if (targetRoom && !room_has_file(targetRoom))
    trace(placed_name(*this), " leads to \"", targetRoom, "\", which is no room");
}

// An empty text means that nothing is wrong. With a marker "C", a `targetDoor` of "B" is reported,
// but "A" or "C" is not.
std::string Passage::complaint() const {
  if (!targetRoom) return "leads nowhere";
  const std::string marked = letter();
  if (targetDoor == "A" || targetDoor == marked) return "";  // "A" is the default
  return concat("has the targetDoor ", targetDoor, ", but leads to door ", marked, ", which its marker says");
}

bool Passage::leads_on() const { return room_loads(targetRoom); }
bool Passage::leads_elsewhere() const { return leads_on() && targetRoom != current_room(); }

// If the passage touches several markers, the last letter of the alphabet counts, whatever their order in the map.
std::string Passage::letter() const {
  // The empty text sorts before any letter, so the first marker replaces it: "B" and "D" give "D".
  std::string last;
  for (const auto& marker : all_in<DoorMarker>(reach()))
    if (!marker.is<obj_doorLE>()) last = std::max<std::string>(last, marker.letter());
  return last.empty() ? targetDoor : last;
}

void Passage::set_target(const Arrival& arrives) {
  aim_players(targetRoom, letter());
  for (auto& player : all<obj_player>()) player.arrives = arrives;
}
void Passage::send_players(const Arrival& arrives) {
  set_target(arrives);
  // Has to run before the room changes, while `current_room()` is still the one being left.
  for (auto& player : all<obj_player>()) player.lastroom = current_room();
}

void Passage::fade_out(const obj_player& player) {
  begin_fade({player.x, player.y}, {.group_arr = group_arr, .offload_arr = offload_arr});
}
