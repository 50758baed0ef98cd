// The elevator to any open floor, and its list of floors

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/elevators.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/money.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/fade.h"
#include "sprites.h"

DEFINE_KIND(obj_hubelevator)

obj_hubelevator::obj_hubelevator() {
  sprite = spr_hubelevator;
  depth = 103;
}

// Collects the open floors from the lowest up, an order on which both the keys and the drawn rows
// rely. A floor without a room file is left out, so a place in the list need not match the floor's
// number.
void obj_hubelevator::room_start() {
  if (global.panic || !global.kestrune) return remove(*this);
  scr_create_uparrowhitbox(*this);
  for (int number = 1; number <= 5; ++number) {
    // The flag stands in the section of the floor below: floor 3 opens with "door" in "w2radav".
    // The first floor needs none.
    const bool is_open = number == 1 || savesystem().ini_str.flag(section_of_floor(number - 1), "door");
    if (!is_open) continue;
    const Room room = room_named(concat("tower_", number));
    const std::string name = embed_value_string(lang_get_value("elevator_floor"), {concat(number)});
    if (room_has_file(room)) floors.push_back({room, name});
    else trace(placed_name(*this), " leads to \"", room, "\", which is no room");
  }
}

void obj_hubelevator::step() {
  auto* player = first<obj_player1>();
  // The list lives only as long as the player is held in the actor state. This also keeps `choose`
  // from being called without a player.
  if (!player || player->state != states::actor) choosing = false;
  if (choosing) choose(*player);
  else if (!floors.empty() && asked_to_enter(*this)) show_list(*player);
}

void obj_hubelevator::show_list(obj_player& player) {
  choosing = true;
  // Starts on the present floor. If this room is not in the list, the earlier choice stays.
  for (std::size_t i = 0; i < floors.size(); ++i)
    if (floors[i].room == current_room()) chosen = static_cast<int>(i);
  player.state = states::actor;
  player.hsp = player.movespeed = 0;
  player.sprite = player.spr_idle;
  player.frame_speed = 0.35;
  sound_event_one_shot("event:/sfx/misc/elevatorsqueak");
}

static void step_back(obj_player& player) {
  player.state = player.plain_state();
  player.input_buffer_jump = player.input_buffer_slap = 0;  // the press was meant for the list of floors
  sound_event_one_shot("event:/sfx/ui/back");
}

// The riders vanish until the room changes, and the player who chose is left in the actor state,
// unlike in `step_back`.
static void ride_to(Room room) {
  for (auto& player : all<obj_player>()) player.visible = false;
  sound_event_one_shot("event:/sfx/misc/elevatorstart");
  fade_to(room, letter_of_elevators);
}

void obj_hubelevator::choose(obj_player& player) {
  const int highest = static_cast<int>(floors.size()) - 1;
  // Up and down pressed together cancel out, and the choice stops at either end instead of
  // wrapping round.
  const int next = std::clamp(chosen + player.key_up2 - player.key_down2, 0, highest);
  if (next != chosen) sound_event_one_shot("event:/sfx/ui/step");
  chosen = next;
  const bool confirms = player.key_jump, cancels = player.key_slap2 || player.key_attack2;
  if (!confirms && !cancels) return;
  choosing = false;
  const Room room = floors[chosen].room;
  // Confirming wins if cancel is pressed in the same frame. Confirming the present floor, or a
  // room that does not load, just gives control back.
  const bool leads_away = confirms && room != current_room() && room_loads(room);
  if (leads_away) ride_to(room);
  else step_back(player);
}

static void draw_board(double left, double top, double width, double height) {
  constexpr double frame = 6;
  draw::pen.colour = {200, 160, 92};
  draw::rectangle(left - frame, top - frame, width + 2 * frame, height + 2 * frame);
  draw::pen.colour = {36, 26, 56};
  draw::outline(left - frame, top - frame, width + 2 * frame, height + 2 * frame, 2);
  draw::rectangle(left, top, width, height);
}

static void draw_floor(double left, double y, const std::string& name, bool is_chosen) {
  constexpr double button_x = 26, name_x = 52;
  draw::pen.colour = is_chosen ? Colour{255, 228, 92} : Colour{122, 114, 144};
  draw::circle(left + button_x, y, is_chosen ? 12 : 8);
  draw::text(left + name_x, y, name);
}

// The board hangs beside the elevator, on the side with more room.
static double left_of_board(double elevator_x, double board_width) {
  // With the elevator at 200 on a screen 960 wide, the board starts at 200 + 100 + 30 = 330; with
  // it at 700, at 700 - 30 - 260 = 410.
  constexpr double elevator_width = 100, gap = 30;
  const double elevator_left = std::floor(elevator_x - view.x);  // on the screen
  const bool board_on_right = elevator_left < draw::width() / 2;
  return board_on_right ? elevator_left + elevator_width + gap : elevator_left - gap - board_width;
}

// Draws a button for each open floor, the highest one on top.
void obj_hubelevator::draw_screen() {
  if (!choosing) return;
  constexpr double width = 260, row_height = 44, margin = 8;  // of the board
  const int count = static_cast<int>(floors.size());
  // Five floors make 44 * 5 + 16 = 236 pixels.
  const double height = row_height * count + 2 * margin;
  const double top = std::floor((draw::height() - height) / 2);
  const double left = left_of_board(x, width);
  draw_board(left, top, width, height);

  draw::pen.font = lang_get_font("bigfont");
  draw::pen.align_y = draw::Align::middle;
  // The middle of the bottom row, from which the others count upwards. This fits the vertical
  // alignment set above, which `draw_floor` needs for its names to sit level with their buttons.
  const double lowest_row = top + height - margin - row_height / 2;
  for (int i = 0; i < count; ++i) draw_floor(left, lowest_row - row_height * i, floors[i].name, i == chosen);
}
