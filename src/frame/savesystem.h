#pragma once
// The player's progress and options: two ini documents in memory that everybody reads and changes,
// and that reach the disk without a pause in play.
//
//   savesystem().ini_str.set("Game", "zurazi", true);
//   gamesave_async_save();          written once, as it stands at the end of this frame
//   gamesave_async_save_options();  the same for the options
//
// Whatever has changed is also saved without a request: when a game is left (`request_saves`), when the program ends
// (`save_until_done`), and in a crash (`save_now`).

#include <array>
#include <memory>
#include <optional>

#include "engine/files.h"
#include "engine/world.h"
#include "frame/own_files.h"
#include "frame/progress.h"  // what can be read from a save

// The save store, which holds both documents
struct obj_savesystem : Instance {
  KIND(obj_savesystem, Instance)

  Ini ini_str;          // the progress, of the slot that is played; empty in the title menu
  Ini ini_str_options;  // the options, of saveData.ini
  enum State { idle, saving, loading, saving_options } state = idle;

  bool savegame = false, saveoptions = false;  // set by `gamesave_async_save`: a save is due at the end of this frame
  int slot = 0;       // the one that is played; 0: none, and no game is written
  int load_slot = 0;  // the slot that is being loaded; 0: none

  bool showicon = false;  // while it works, and for a moment longer
  double icon_alpha = 0, icon_index = 0;
  std::string message;  // tells the player that a file is damaged, in use or cannot be read
  int message_frames = 0;

  void create() override;
  void room_start() override;
  void step() override;
  void end_step() override;
  void draw_screen() override;

  void load(int slot);               // takes some frames; until then `load_slot` is set
  Ini text_of_slot(int slot) const;  // the newest text, even if it is not on the disk yet
  // Keeps other copies of the game from using the slot. False: one of them uses it already, and the screen says so.
  bool lock_slot(int slot);
  bool delete_slot(int slot);  // false: it is still there, and the screen says why
  bool disk_refuses();         // whether something cannot be written at the moment
  bool all_written();

  void request_saves();  // of everything that has changed
  // Does the same, and goes on with it. Called in every frame once the player has closed the game, until it returns
  // true: the disk has taken or refused everything.
  bool save_until_done();
  // Tries once to write everything that has changed. For a crash, after which there is no further frame.
  void save_now();

 private:
  // Below, `which` is the number of a slot, or 0 for the options.
  std::array<std::unique_ptr<files::Lock>, 4> locks_;      // of the slots that are played or still written
  std::array<std::optional<UnwrittenText>, 4> unwritten_;  // the options (0) and the three slots
  bool options_known_ = false;      // the options file has been read
  std::string last_saved_options_;  // the options' text when they were last read or saved
  std::string last_saved_game_;     // the slot's text when it was last read or saved
  bool ending_ = false;             // `save_until_done` has been called
  files::Job load_job_;

  void say(std::string text);  // sets `message`
  State present_state() const;
  std::vector<UnwrittenText*> all_unwritten();

  // Writing, in this order
  void take_requests();
  void note_unwritten(int which, const std::string& text);
  void write();
  void start_writing(int which);
  void read_unknown_options();
  void retry_refused();

  // Loading a slot, which takes some frames
  void load_on();
  void finish_load(const files::Text& file);
  bool take_file(int which, const files::Text& file, Ini& ini);
  void unlock_unused_slots();
};

// The game's one save store. Makes it if there is none, as in a test.
obj_savesystem& savesystem();
void save_before_a_crash();  // does nothing without a store

void gamesave_async_save();
void gamesave_async_save_options();
void gamesave_async_load();  // of global.currentsavefile

std::string get_save_folder();  // "saves", which holds the three slots' files
