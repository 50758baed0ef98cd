/*
 * Runs the debug console: it collects typed text, finds the command, runs it, and draws the log
 * and the suggestions. Text comes in two ways, from the console opened with F5 or from the prompt
 * opened with F2, and both end in DoCommand, which commands may also call themselves. Sending a
 * player to another room spans several frames: send_player sets player_is_sent, and room_start
 * acts on it and clears it once the next room begins.
 */
#include "devtools/console.h"

#include "engine/app.h"
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"

DEFINE_KIND(obj_debugcontroller)

void TextList_Add(LogKind kind, std::string text) {
  // Without a console object the message is dropped.
  if (auto* console = first<obj_debugcontroller>()) console->text_list.push_back({kind, std::move(text)});
}

void obj_debugcontroller::create() {
  persistent = true;
  depth = -500;
  DEBUG = app::has_switch("debug");
}

// ---- Commands ----------------------------------------------------------------------------------

const DebugCommand* obj_debugcontroller::FindCommand(std::string_view word) {
  // The whole word has to match, capitals included. The caller must expect nullptr for an unknown
  // word.
  for (const DebugCommand& command : all_debug_commands())
    if (word == command.command_id) return &command;
  return nullptr;
}

bool obj_debugcontroller::DoCommand(const std::string& line) {
  Words words = string_split(line, ' ');
  trace(line);
  // Relies on string_split returning at least one piece, even for an empty line.
  const DebugCommand* found = FindCommand(words[0]);
  if (!found) {
    TextList_Add(LogKind::plain, line);
    TextList_Add(LogKind::error, line.empty() ? "No text typed" : "Invalid command");
    return false;
  }
  TextList_Add(LogKind::command, line);
  // Takes the command's own name off, so that for the functions words[0] is the first argument.
  words.erase(words.begin());
  constexpr std::size_t most_words = 7;  // a longer line is logged, but does nothing
  if (words.size() <= most_words) found->func(*this, words);
  return true;
}

std::vector<std::string> obj_debugcontroller::search_commands() const {
  std::vector<std::string> lines;
  // Only the first word is compared, so the suggestion for `panic` stays while its number is being
  // typed.
  const std::string word = string_split(input_text, ' ')[0];
  for (const DebugCommand& one : all_debug_commands())
    if (std::string_view(one.command_id).starts_with(word))
      lines.push_back(concat(one.command_id, " ", one.format, " - ", one.description));
  return lines;
}

// ---- The way to another room -------------------------------------------------------------------

void obj_debugcontroller::send_player(Room room, const std::string& door) {
  if (!room_has_file(room)) return;
  // The room and door are captured by value because the function may run after this call has
  // returned, when the caller's string could be gone.
  app::leave([this, room, door] {  // the level editor first asks about unsaved changes
    aim_players(room, door);
    player_is_sent = true;
    begin_fade({x, y});
  });
}

static void let_play(obj_player1& player) {
  player.state = states::normal;
  player.visible = true;
}

void obj_debugcontroller::room_start() {
  auto* player = first<obj_player1>();
  const bool was_in_a_menu = player && player->state == states::titlescreen;  // where players are held
  // Both conditions matter: after an ordinary change of room, or when the player was already
  // playing, his state must not be overwritten.
  if (player_is_sent && was_in_a_menu) let_play(*player);
  // Cleared at every room start, so that one sending affects one room.
  player_is_sent = false;
  // The new room brings pieces of its own, which have to be made visible again.
  if (showcollisions) show_collisions(true);  // if it is off, secret blocks look as their room wants them
}

void obj_debugcontroller::alarm(int) {  // there is only `frees_player`
  if (auto* player = first<obj_player1>()) let_play(*player);
}

// ---- Typing ------------------------------------------------------------------------------------

// Reads the keys before anything else does.
void obj_debugcontroller::begin_step() {
  if (DEBUG && input::pressed(key::f8)) DoCommand("loadtest");
  // Toggled before the next test, so typing begins in the same frame in which the console opens.
  if (input::pressed(key::f5)) global.console_active = !global.console_active;
  if (global.console_active) type();
}

// F2 is read here because the touch controls press it in `begin_step`, after the console's own `begin_step`.
void obj_debugcontroller::step() {
  if (input::pressed(key::f2)) prompt = input::ask_text("Enter debug command.", "");
  // A cancelled or empty answer is dropped here, and so doesn't log "No text typed" as an empty
  // line in the console does.
  if (auto answer = input::take_answer(prompt); answer && answer->confirmed && !answer->text.empty())
    DoCommand(answer->text);
}

void obj_debugcontroller::type() {
  input::type_into(input_text);
  for (const char* letter = input::now().typed.data(); *letter; ++letter)  // so that no letter moves the player
    input::use(std::toupper(static_cast<unsigned char>(*letter)));
  if (!input::pressed(key::enter)) return;
  global.console_active = false;
  // Empties the input while keeping the line, so the console is blank when it opens again.
  const std::string line = std::exchange(input_text, {});
  DoCommand(line);
}

// ---- What it shows -----------------------------------------------------------------------------

void obj_debugcontroller::show_collisions(bool shown) {
  showcollisions = shown;
  for (Kind* kind : {&obj_solid::kind, &obj_slope::kind, &obj_platform::kind, &obj_secretblock::kind,
                     &obj_secretbigblock::kind, &obj_secretmetalblock::kind})
    for (Instance& piece : all(*kind))
      if (&piece.own_kind() == kind)  // kinds that derive from it have pictures, which always show
        piece.visible = shown;
}

static constexpr int line_height = 16, margin = 8;
static constexpr int input_y = 128, console_height = 153, suggestions_y = 160;

static void draw_shade(double top, double width, double height) {
  draw::pen.colour = black;
  draw::pen.alpha = 0.7;
  draw::rectangle(0, top, width, height);
  // Puts the pen back to its defaults, or the text drawn next would be black and see-through as
  // well.
  draw::pen = {};
}

static void draw_overlay() {
  const draw::Cost cost = draw::cost();
  draw::pen.align_x = draw::Align::right;
  draw::text(draw::width() - margin, margin,
             concat(count(Instance::kind), " things, ", cost.sprites, " sprites, ", cost.draw_calls, " draw calls"));
  draw::pen = {};
}

struct LogStyle {
  Colour colour;
  const char* prefix;
};
static LogStyle style_of(LogKind kind) {
  switch (kind) {
    case LogKind::plain: break;
    case LogKind::command: return {{0, 255, 0}, "[COMMAND] "};
    case LogKind::debug: return {{128, 128, 128}, "[DEBUG] "};
    case LogKind::error: return {{255, 0, 0}, "[ERROR] "};
  }
  return {white, ""};
}

static void draw_log(const std::vector<obj_debugcontroller::Entry>& log) {
  double y = input_y;
  // Goes from the newest entry upwards: the first is drawn at 128 - 16 = 112 and the last at 0, so
  // eight lines fit.
  for (auto entry = log.rbegin(); entry != log.rend() && y > 0; ++entry) {
    const LogStyle style = style_of(entry->kind);
    y -= line_height;
    draw::pen.colour = style.colour;
    draw::text(margin, y, style.prefix + entry->text);
  }
  draw::pen = {};
}

static void draw_suggestions(const std::vector<std::string>& lines) {
  if (lines.empty()) return;
  double widest = 0, y = suggestions_y;
  for (const std::string& line : lines) widest = std::max(widest, draw::text_width(line));
  // Three suggestions end at 160 + 48 + 8 = 216. Their shade begins at 153, where the console's
  // ends, and is 63 high.
  const double bottom = suggestions_y + line_height * lines.size() + margin;
  draw_shade(console_height, widest + 2 * margin, bottom - console_height);
  for (const std::string& line : lines) {
    draw::text(margin, y, line);
    y += line_height;
  }
}

void obj_debugcontroller::draw_screen() {
  if (showoverlay) draw_overlay();
  // The number is compared so that questions asked by others aren't drawn here. While its own is
  // open, it takes the place of the console.
  if (const auto* question = input::open_question(); question && question->number == prompt) {
    draw_shade(0, draw::width(), line_height + 2 * margin);
    draw::text(margin, margin, question->caption + " " + question->text + "_");
  } else if (global.console_active) {
    draw_shade(0, draw::width(), console_height);
    draw_log(text_list);
    draw::text(margin, input_y, "> " + input_text);
    // Every command starts with an empty word, so without this test an empty input would list them
    // all.
    if (!input_text.empty()) draw_suggestions(search_commands());
  }
}
