// Passes the play time on to speedrun timers outside the game.

#include <cstdio>
#include <cstring>

#include "engine/app.h"
#include "engine/utf8.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/endlevelfade.h"
#include "presentation/watchers/timer.h"

// Writes as much of the text as fits before a final zero, and fills the rest with zeros.
template <std::size_t size>
static void write_text(char (&place)[size], std::string_view text) {
  std::memset(place, 0, size);
  std::memcpy(place, text.data(), utf8::cut_length(text, size - 1));
}

// Writes the bytes by which an external timer finds the block. They are kept as text, so that they are in our memory
// only once: in the block.
static void write_marker(unsigned char (&place)[32]) {
  const char* digits = "C25A1765BE4DDFD6F21CD13BA7A61FC3B738E9E9C2FCBF09AB9F5F16AE14ED64";  // two for each byte
  for (unsigned char& byte : place) {
    byte = std::stoi(std::string(digits, 2), nullptr, 16);
    digits += 2;
  }
}

void obj_globaltimer::open_timer_block() {
  use_timer_buffer = app::has_switch("livesplit");
  if (!use_timer_buffer || ls_buffer) return;
  ls_buffer = std::make_unique<TimerBlock>();
  write_marker(ls_buffer->marker);
  write_text(ls_buffer->version, lang_get_value("game_version"));
  char address[32];
  std::snprintf(address, sizeof address, "%p", static_cast<void*>(ls_buffer.get()));
  trace("BUFFER ADDRESS = ", address);  // docs/speedrun.md tells how a timer uses it
  trace("END!");
}

void obj_globaltimer::end_step() {
  if (!use_timer_buffer) return;
  ls_buffer->file_minutes = global.file_minutes;
  ls_buffer->file_seconds = global.file_seconds;
  ls_buffer->level_minutes = global.level_minutes;
  ls_buffer->level_seconds = global.level_seconds;
  write_text(ls_buffer->room, current_room().name());
  ls_buffer->level_ends = exists<obj_endlevelfade>();
}
