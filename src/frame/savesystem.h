#pragma once
// The player's progress and options: two ini documents in memory that everybody reads and changes, and that reach the
// disk without a pause in play.
//
//   savesystem().ini_str.set("Tutorial", "finished", true);
//   gamesave_async_save();          written once, as it stands at the end of this frame
//   gamesave_async_save_options();  the same for the options
//
// Whatever has changed is also saved without a request: when a game is left (`request_saves`), when the program ends
// (`save_until_done`), and in a crash (`save_now`).

#include <array>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/files.h"
#include "engine/world.h"
#include "frame/marks.h"
#include "frame/own_files.h"
#include "frame/progress.h"  // what can be read from a save

// What the screen shows of the save store (savesystem_look.cpp)
struct SaveSigns {
  bool showicon = false;  // while the store works, and for a moment longer
  double icon_alpha = 0, icon_index = 0;
  std::string message;     // tells the player that a file is damaged, in use, changed or cannot be read
  int message_frames = 0;  // for which it still shows
  static constexpr int message_time = 600;  // frames: 10 seconds
  bool outlasts_game = false;  // a player who closes the game before he can have read the message is told once more
};

// What passes to the next store when the game restarts. Files go by numbers: 1 to 3 are the slots, 0 is the options.
// `which` is any of these numbers, and `slot` that of the game that is played.
class SaveFiles : public SaveSigns {
 protected:
  std::array<std::unique_ptr<files::Lock>, 4> locks;  // of the slots that are played or still written
  std::array<OwnFile, 4> own_files;
};

// The save store, which holds both documents
struct obj_savesystem : Instance, SaveFiles, NeverPaused {
  KIND(obj_savesystem, Instance)

  Ini ini_str;          // the progress, of the slot that is played; empty in the title menu
  Ini ini_str_options;  // the options, of saveData.ini
  int slot = 0;         // the one that is played, 1 to 3; 0: none, and no game is written
  bool savegame = false, saveoptions = false;  // requests: this document is saved at the end of the frame
  enum State { idle, saving, loading, saving_options } state = idle;

  void create() override;
  void room_start() override;
  void step() override;
  void end_step() override;
  void draw_screen() override;
  void clean_up() override;

  void load(int which);               // takes some frames, in which the state is `loading`
  void set_play_time() const;         // sets the clock in `global` to the play time of the loaded slot
  Ini text_of_slot(int which) const;  // the newest text, even if it is not on the disk yet
  // Keeps other copies of the game from using the slot. False: one of them uses it already, and the screen says so.
  bool lock_slot(int which);
  bool delete_slot(int which);  // false: it is still there, and the screen says why
  bool disk_refuses();          // whether something cannot be written at the moment
  bool all_written();

  void request_saves();  // asks for a save of everything that has changed
  // Does the same, and goes on with it. Called in every frame once the player has closed the game, until it returns
  // true: the disk has taken or refused everything.
  bool save_until_done();
  // Tries once to write everything that has changed. For a crash, after which there is no further frame.
  void save_now();
  // What the player has to know when the game has ended: which files the disk has refused, and what was said too late to
  // be read on the screen. Empty if all is well.
  std::string last_words();

 private:
  bool options_known = false;      // the options file has been read
  std::string last_saved_options;  // the options' text when they were last read or saved
  std::string last_saved_game;     // the slot's text when it was last read or saved
  bool ending = false;             // `save_until_done` has been called
  struct Load {
    int slot = 0;  // 0: none is being loaded
    files::Job job;
  } reading;

  void say(std::string text, bool outlasts = true);  // shows a message
  State present_state() const;
  std::vector<OwnFile*> all_unwritten();
  void unlock_unused_slots();

  // Writing, in this order
  void take_requests();
  void note_unwritten(int which, const std::string& text);
  void write();
  void start_writing(int which);
  void read_unknown_options();
  void take_results();
  void tell_of_copy(int which, const files::Path& copy);

  // Loading a slot, which takes some frames
  void go_on_loading();
  void finish_load(int loaded_slot, std::string_view raw_text);
  bool take_file(int which, const files::Text& file, Ini& ini);
};

// The game's one save store. Makes it if there is none, as in a test.
obj_savesystem& savesystem();
// These two do nothing without a store.
void save_before_a_crash();
std::string last_words_of_saves();

void gamesave_async_save();
void gamesave_async_save_options();
void gamesave_async_load();  // of global.currentsavefile

std::string get_save_folder();  // "saves", which holds the three slots' files
