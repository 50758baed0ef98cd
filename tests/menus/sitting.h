#pragma once
// A sitting: the whole game as a person plays it, from the start of the program to its end. All work of the disk is
// done before each frame.

#include <functional>
#include <sstream>
#include <string>

#include "devtools/key_script.h"
#include "engine/app.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "frame/savesystem.h"
#include "global.h"
#include "input/bindings.h"
#include "menus/options/options.h"
#include "menus/pause.h"
#include "menus/title.h"
#include "startup.h"
#include "tests/stage.h"

struct Sitting : testing::Test {
  static constexpr int patience = 2000;  // frames to wait for something

  Sitting() {
    chance.seed(1);
    frame_clock.set_today({2000, 1, 1});
  }
  ~Sitting() override {
    begin_game({});  // removes everybody, and drops a requested end or restart
    static_cast<Options&>(global) = {};
    scr_initinput(Ini());
    app::set_screen(app::Screen::window);
    app::set_window_size({screen_width, screen_height});
    frame_clock.use_local_date();
    take_held_frames();  // drops a hit-stop that is left
  }

  // ---- Keys ------------------------------------------------------------------------------------

  static void play(const std::string& keys) {
    play_keys(keys, [](const input::Snapshot& held) {
      input::set_held(held);
      files::finish();
      app::step();
      return true;
    });
  }
  // Presses the keys one after the other, and releases each: "down down jump".
  static void press(const std::string& keys) {
    std::istringstream each(keys);
    for (std::string key; each >> key;) play(key + (key.starts_with("pad") ? " pad*2" : " none*2"));
  }
  static void wait_until(const std::function<bool()>& condition, const char* held = "none") {
    for (int frames = 0; frames < patience && !condition(); ++frames) play(held);
    ASSERT_TRUE(condition()) << "waited in vain in " << current_room().name();
  }
  static void wait_for_title() { wait_until(exists<obj_mainmenu>); }
  // Both choose by the pause menu. Exit is its last entry, restart the third.
  static void leave_by_pause() { press("start up jump"); }
  static void restart_by_pause() { press("start down down jump"); }

  // ---- The program -----------------------------------------------------------------------------

  static void start_program() {
    input::reset();
    start_game();
    global.longintro = false;
    wait_for_title();
  }
  static void switch_on_the_lights() {
    press("enter");
    wait_until([] { return title().state == obj_mainmenu::chooses; });
  }
  // Ends the program as the main loop does when the window is closed.
  static void end_program() {
    for (int frames = 0; frames < patience && !app::finish_saving(); ++frames) play("none");
    files::finish();
  }
  // Plays in slot 1, in a room of the tower, or in the level whose first room this is.
  static void begin_in(const char* room, const char* level = "") {
    start_game_in(room_named(room));
    savesystem().load(1);
    global.leveltosave = level;
    if (*level) global.leveltorestart = room_named(room);
    play("none*90");
  }

  // ---- The files -------------------------------------------------------------------------------

  // Slot 0 stands for the options' file.
  static files::Path path(int slot) {
    return files::save_folder() / (slot ? "saves/saveData" + std::to_string(slot) + ".ini" : "saveData.ini");
  }
  static void put(int slot, const std::string& text) {
    files::write(path(slot), text + '\0');  // a file without the final zero counts as cut off
    files::finish();
  }
  static Ini on_disk(int slot) { return Ini(files::read(path(slot)).text); }
  static void load_slot(int slot) {
    savesystem().load(slot);
    play("none*3");
  }

  // ---- What is there ---------------------------------------------------------------------------

  template <class T>
  static T& the() {  // the first T, even if it is frozen
    for (Instance* one : T::kind.members)
      if (one->alive()) return static_cast<T&>(*one);
    throw std::logic_error(std::string("there is no ") + T::kind.name);
  }
  static obj_mainmenu& title() { return the<obj_mainmenu>(); }
  static obj_pause& pause() { return the<obj_pause>(); }
  static obj_option& options() { return the<obj_option>(); }
  static obj_player1& player() { return the<obj_player1>(); }
};
