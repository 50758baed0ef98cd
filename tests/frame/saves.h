#pragma once
// A save store and its files, for tests

#include <gtest/gtest.h>

#include "engine/room.h"
#include "frame/save_text.h"
#include "frame/savesystem.h"
#include "global.h"

struct Saves : testing::Test {
  // Frames after which a write that the disk has refused is repeated: a second, and two in which the store learns of
  // the refusal and writes anew
  static constexpr int next_try = 62;
  inline static int writes;  // files that were written: `UnwrittenText::take_result` logs a line for each

  Saves() {
    savesystem();  // makes the store, which reads the options
    writes = 0;
    set_log_listener([](std::string_view line) { writes += line.starts_with("Save status: 1"); });
  }
  ~Saves() {
    set_log_listener(nullptr);
    empty_world();
    global = {};
  }

  // ---- Playing ---------------------------------------------------------------------------------

  // Runs frames, each with all work of the disk done before it.
  void run(int frames) {
    for (int i = 0; i < frames; ++i) {
      files::finish();
      run_frame();
    }
  }
  static void begin_to_load(int slot) {
    global.currentsavefile = slot;
    gamesave_async_load();
  }
  void load(int slot) {
    begin_to_load(slot);
    run(3);
  }
  // Ends the game and starts it again, with a new store.
  static void restart_game() {
    remove(savesystem());
    savesystem();
  }
  static bool shows_message() { return savesystem().message_frames > 0; }
  static void add_empty_room(std::string_view name) { add_room({.room = room_named(name)}); }
  void enter_empty_room(std::string_view name) {
    add_empty_room(name);
    go_to_room(room_named(name));
    run_frame();
  }

  // ---- Files -----------------------------------------------------------------------------------

  static files::Path path(int slot) {
    return files::save_folder() / "saves" / ("saveData" + std::to_string(slot) + ".ini");
  }
  static std::string text_on_disk(int slot) { return files::read(path(slot)).text; }
  static Ini on_disk(int slot) { return Ini(text_on_disk(slot)); }
  static void put(const files::Path& path, const std::string& text) {
    files::write(path, text);
    files::finish();
  }
};
