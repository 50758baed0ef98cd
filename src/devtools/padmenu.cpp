// The commands act on the console, obj_debugcontroller, which can also be opened by keys.
#include "devtools/padmenu.h"

#include <algorithm>

#include "devtools/all_rooms.h"
#include "devtools/console.h"
#include "engine/app.h"
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "input/read.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/hub/money.h"
#include "player/core/player.h"

DEFINE_KIND(obj_consoledebug)

// ---- The commands ------------------------------------------------------------------------------

namespace {
// One row of the menu. `func` receives one chosen name for each list in `choices`, in the same
// order; with no lists it receives none.
struct PadCommand {
  const char* name;
  std::vector<Words> choices;  // a list for each argument
  void (*func)(obj_debugcontroller& console, const Words& chosen);
};
}  // namespace

static Words names_of_rooms() {
  Words names;
  for (const Room room : scr_getallrooms()) names.push_back(room.name());
  return names;
}

static void change_character(obj_debugcontroller&, const Words&) {
  auto* player = first<obj_player1>();
  if (!player) return;
  // Any character other than "P" becomes "P".
  player->character = player->character == "P" ? "N" : "P";
  player->scr_characterspr();
  scr_changetoppings();
}

static void go_to_chosen(obj_debugcontroller& console, const Words& chosen) {
  // Noted before the command runs, while the current room is still the one to be left.
  for (auto& player : all<obj_player>()) player.lastroom = current_room();
  // Builds a line for the console, such as "player_room tower_1 B".
  console.DoCommand(concat("player_room ", chosen[0], " ", chosen[1]));
}

// Opens the way up from each floor to the chosen one, and gives the keys that their bosses leave.
static void unlock_world(obj_debugcontroller&, const Words& chosen) {
  // The chosen world is included: "3" sets both keys for 1, 2 and 3. std::stoi gets only the
  // digits listed in pad_commands.
  for (int world = 1; world <= std::stoi(chosen[0]); ++world)
    for (const char* key : {"door", "bosskey"}) savesystem().ini_str.set(section_of_floor(world), key, 1);
  gamesave_async_save();
}

static const std::vector<PadCommand>& pad_commands() {
  // Built at the first call and then kept, so the list of rooms is gathered once. `selected` is an
  // index into these rows, and their order is the order on the screen.
  static const std::vector<PadCommand> rows = {
      {"NOCLIP", {}, [](auto& console, auto&) { console.DoCommand("noclip"); }},
      {"CHANGE_CHARACTER", {}, change_character},
      {"ROOM GOTO", {names_of_rooms(), {"A", "B", "C", "D", "E", "F", "G"}}, go_to_chosen},
      {"UNLOCK WORLD", {{"1", "2", "3", "4", "5"}}, unlock_world},
      {"DEBUG OVERLAY", {{"TRUE", "FALSE"}},
       [](auto& console, auto& chosen) { console.showoverlay = chosen[0] == "TRUE"; }},
  };
  return rows;
}

// ---- Choosing ----------------------------------------------------------------------------------

void obj_consoledebug::create() {
  // The count includes this instance, so a second one removes itself and the first stays.
  if (!app::has_switch("debug") || count<obj_consoledebug>() > 1) return remove(*this);
  persistent = true;
  depth = -999;
}

// Asks what is down, not what was just pressed, so the sticks need not be pressed in the same
// frame.
static bool both_sticks_are_pressed() {
  const int device = player_device();
  return input::pad_down(device, pad::stick_left) && input::pad_down(device, pad::stick_right);
}

void obj_consoledebug::step() {
  if (state != closed) scr_menu_getinput(*this);
  // One state is handled per frame. The press that selects a command is therefore not taken for a
  // choice of its first argument as well.
  switch (state) {
    case closed:
      selected = 0;
      if (both_sticks_are_pressed()) state = commands;
      break;
    case commands: choose_command(); break;
    case arguments: choose_argument(); break;
  }
  // Set after the switch, so it already tells of a menu that opened or closed in this frame.
  global.padmenu_active = state != closed;
}

// A press moves the cursor by one. A key that stays down moves it in every frame, from the tenth on.
void obj_consoledebug::move_cursor(int& cursor, std::size_t places) {
  const int pressed = key_down2 - key_up2, held = key_down - key_up;
  if (pressed) movebuffer = 10;
  else if (movebuffer > 0) --movebuffer;
  // A press sets the buffer to 10 and moves by one. It then counts 9 to 1, during which `pressed`
  // is 0 and the cursor rests; at 0 the held direction takes over.
  const int by = movebuffer > 0 ? pressed : held;
  // Going up from the first place leads to the last: with 5 places, -1 becomes 4. `places` must be
  // at least 1, as the unsigned subtraction would overflow.
  cursor = static_cast<int>(wrap(cursor + by, 0, places - 1));
}

// In a menu, `key_jump` is the key that selects.
void obj_consoledebug::choose_command() {
  move_cursor(selected, pad_commands().size());
  if (key_jump) {
    state = arguments;
    // The choices are indices into the lists of one command, so those of an earlier command must
    // go.
    args.clear();
    arg_select = 0;
  } else if (key_back) {
    state = closed;
  }
}

void obj_consoledebug::choose_argument() {
  const std::vector<Words>& lists = pad_commands()[selected].choices;
  // Has to come before the next line, which would read past the last list. A command without
  // arguments thus runs one frame after it was selected.
  if (args.size() == lists.size()) return run_chosen();
  move_cursor(arg_select, lists[args.size()].size());
  if (key_jump) {
    args.push_back(arg_select);
    // The next list may be shorter than this one, so the cursor starts again at its top.
    arg_select = 0;
  } else if (key_back && args.empty()) {
    state = commands;
  } else if (key_back) {
    // Going back puts the cursor on the choice made before.
    arg_select = args.back();
    args.pop_back();
  }
}

void obj_consoledebug::run_chosen() {
  const PadCommand& command = pad_commands()[selected];
  Words chosen;
  for (std::size_t i = 0; i < args.size(); ++i) chosen.push_back(command.choices[i][args[i]]);
  // The menu closes even if there is no console to run the command on.
  state = closed;
  if (auto* console = first<obj_debugcontroller>()) command.func(*console, chosen);
}

// ---- What it shows -----------------------------------------------------------------------------

// Draws the chosen name at the top, and those that follow it below. Returns the column's right edge.
static double draw_column(double x, const Words& names, int chosen) {
  constexpr double row_height = 16;
  double width = 0, y = 0;
  // Measures all names, also those not drawn, so the column keeps its width as the cursor moves.
  // The 4 is a margin of 2 on each side.
  for (const std::string& name : names) width = std::max(width, draw::text_width(name) + 4);
  for (int i = chosen; i < std::ssize(names) && y < draw::height(); ++i) {
    draw::pen.colour = i == chosen ? white : black;
    draw::rectangle(x, y, width, row_height);
    draw::pen.colour = i == chosen ? black : white;
    draw::text(x + 2, y + 2, names[i]);
    y += row_height;
  }
  return x + width;
}

void obj_consoledebug::draw_screen() {
  if (state == closed) return;
  Words names;
  for (const PadCommand& command : pad_commands()) names.push_back(command.name);
  double x = draw_column(0, names, selected);
  if (state != arguments) return;
  const auto& lists = pad_commands()[selected].choices;
  // Shows the lists already answered and the one being answered. After the first choice of ROOM
  // GOTO, the rooms start at args[0] and the letters at arg_select. Once all are answered, only
  // the test against lists.size() ends the loop in time.
  for (std::size_t i = 0; i < lists.size() && i <= args.size(); ++i)
    x = draw_column(x, lists[i], i < args.size() ? args[i] : arg_select);
}
