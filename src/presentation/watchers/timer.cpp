#include "presentation/watchers/timer.h"

#include <cstring>

#include "engine/app.h"
#include "engine/draw.h"
#include "engine/draw/letters.h"
#include "frame/languages.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/objects/passages/titlecard.h"
#include "presentation/hud/hud.h"

DEFINE_KIND(obj_globaltimer)

// ---- Counting ----------------------------------------------------------------------------------

static void count_frame(double& minutes, double& seconds) {
  seconds += 1.0 / 60;
  if (reached(seconds, 60)) {
    seconds = 0;
    ++minutes;
  }
}

// Nobody plays in these rooms, or the level is over.
static bool clock_stands_still() {
  return exists<obj_endlevelfade>() || in_one_of({"Endingroom", "Creditsroom", "Johnresurrectionroom", "rank_room",
                                                  "hub_loadingscreen", "Finalintro"});
}

void obj_globaltimer::step() {
  if (global.pause && !global.option_speedrun_timer) return;
  if (clock_stands_still()) return;
  count_frame(global.file_minutes, global.file_seconds);
  count_frame(global.level_minutes, global.level_seconds);
}

// ---- For external timers -----------------------------------------------------------------------

// Copies as much of the text as fits before a final zero, and fills the rest with zeros.
template <std::size_t size>
static void put(char (&place)[size], std::string_view text) {
  std::memset(place, 0, size);
  std::memcpy(place, text.data(), draw::whole_letters(text, size - 1));
}

// Writes the bytes by which an external timer finds the block. They are kept as text, so that they are in our memory
// only once: in the block.
static void put_marker(unsigned char (&place)[32]) {
  const char* digits = "C25A1765BE4DDFD6F21CD13BA7A61FC3B738E9E9C2FCBF09AB9F5F16AE14ED64";  // two for each byte
  for (unsigned char& byte : place) {
    byte = std::stoi(std::string(digits, 2), nullptr, 16);
    digits += 2;
  }
}

void obj_globaltimer::create() {
  if (count<obj_globaltimer>() > 1) return destroy(*this);
  persistent = true;
  depth = -600;
  global.file_minutes = global.file_seconds = global.level_minutes = global.level_seconds = 0;
  use_timer_buffer = app::has_switch("livesplit");
  if (!use_timer_buffer || ls_buffer) return;

  ls_buffer = std::make_unique<TimerBlock>();
  put_marker(ls_buffer->marker);
  put(ls_buffer->version, lang_get_value("game_version"));
  char address[32];
  std::snprintf(address, sizeof address, "%p", static_cast<void*>(ls_buffer.get()));
  trace("BUFFER ADDRESS = ", address);
  trace("END!");
}

void obj_globaltimer::end_step() {
  if (!use_timer_buffer) return;
  ls_buffer->file_minutes = global.file_minutes;
  ls_buffer->file_seconds = global.file_seconds;
  ls_buffer->level_minutes = global.level_minutes;
  ls_buffer->level_seconds = global.level_seconds;
  put(ls_buffer->room, current_room().name());
  ls_buffer->level_ends = exists<obj_endlevelfade>();
}

// ---- On screen ---------------------------------------------------------------------------------

std::string timer_text(double minutes, double seconds) {
  // A damaged save may hold any number.
  auto whole = [](double number) { return static_cast<int>(std::clamp(number, 0.0, 1e6)); };
  const int hundredths = whole((seconds - std::floor(seconds)) * 100 + 0.5);  // rounded; only the tenths show
  char text[48];
  std::snprintf(text, sizeof text, "%02d:%02d:%02d.%d", whole(minutes) / 60, whole(minutes) % 60, whole(seconds),
                hundredths / 10 % 10);
  return text;
}

static std::string chosen_time() {
  enum { of_level, of_file };
  switch (global.option_timer_type) {
    case of_level: return timer_text(global.level_minutes, global.level_seconds);
    case of_file: return timer_text(global.file_minutes, global.file_seconds);
    default: return timer_text(0, 0);
  }
}

static bool room_shows_time() {
  return !in_one_of({"Loadiingroom", "Realtitlescreen", "Longintro", "Finalintro", "Mainmenu", "characterselect",
                     "hub_loadingscreen", "Creditsroom", "Johnresurrectionroom", "rank_room"});
}

void obj_globaltimer::draw_screen() {
  if (!global.option_timer || !hud_on() || exists<obj_titlecard>() || !room_shows_time()) return;
  if (global.pause && !global.option_speedrun_timer) return;
  const std::string text = chosen_time();
  draw::pen.font = global.smallfont.get();
  draw::pen.align_y = draw::Align::bottom;
  draw::text(draw::width() - (text.size() - 1) * draw::text_width("A"), draw::height() - 8, text);
}
