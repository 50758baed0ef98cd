/*
 * Reads the command line and then does one of several things: prints the help, makes a picture or
 * sound of play, lists missing sounds, or runs the game. The set-up and the folders of pictures
 * and sounds come before that choice, except for the help, which returns earlier. Errors travel as
 * exceptions up to `main`, which turns `std::invalid_argument` into exit code 2 and other standard
 * exceptions into 1.
 */
#include <cstdio>
#include <random>
#include <stdexcept>
#include <string>
#include <vector>

#include "devtools/shot.h"
#include "engine/app.h"
#include "engine/audio.h"
#include "engine/chance.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "engine/replay.h"
#include "engine/room.h"
#include "frame/savesystem.h"
#include "frame/texts.h"
#include "sound/event_table.h"
#include "sprites.h"
#include "startup.h"

using Words = std::vector<std::string>;

static constexpr const char* game_name = "Vantrell";
// Goes to printf as its format: `%s` takes the save folder, and a percent sign meant as text would
// have to be written twice.
static constexpr const char* help = R"(Vantrell, a fast platformer. Without a switch it starts the game.

  --record FILE    writes the run down, key by key
  --replay FILE    plays such a run again, and leaves your saves alone
  --livesplit      keeps the play time where a speedrun timer finds it
  -debug           prints the debug log

In place of the game:
  --shot room=ROOM [keys=...] OUT.png    a picture of play, made without a display; OUT.txt: numbers
  --wav room=ROOM [keys=...] OUT.wav     its sound
  --sounds                               the sounds that nobody has made yet
  --help

Saves and options lie in %s
)";

// The files that `--record` and `--replay` name; without the switch empty
struct RunFiles {
  std::string record, replay;
};

static RunFiles read_switches(const Words& words) {
  RunFiles run;
  for (std::size_t i = 0; i < words.size(); ++i) {
    const std::string& name = words[i];
    if (app::is_switch(name, "livesplit")) continue;  // read by obj_globaltimer
    if (name != "--record" && name != "--replay")
      throw std::invalid_argument("There is no switch " + name + ": see --help");
    // A word that begins with a dash does not count as a file name, so `--record --replay x`
    // complains that --record needs a file.
    const bool has_file = i + 1 < words.size() && !words[i + 1].starts_with('-');
    if (!has_file) throw std::invalid_argument(name + " needs a file");
    std::string& file = name == "--record" ? run.record : run.replay;
    // Steps over the file name, which the loop would otherwise take for a switch. A repeated
    // switch keeps its last file.
    file = words[++i];
  }
  if (!run.record.empty() && !run.replay.empty()) throw std::invalid_argument("Either --record or --replay");
  return run;
}

static void open_game(const RunFiles& run) {
  chance.seed(std::random_device{}());
  if (!run.record.empty()) replay::record(run.record);
  if (!run.replay.empty()) replay::play(run.replay);
  start_game();  // reads the options, on which the window depends
  app::open_window(game_name);
  app::set_icon(spr_window_icon);
  audio::open();
}

static void play(const RunFiles& run) {
  // Stands outside the try: an error while opening goes straight to `main`, without the crash save
  // and the message window.
  open_game(run);
  try {
    if (!room_loads(room_named("Loadiingroom")))
      throw std::runtime_error("The rooms, pictures and sounds that belong beside the program are missing.");
    app::run();
  } catch (const std::exception& error) {
    complain(error.what());  // before the saving, which may fail too
    audio::close();
    save_before_a_crash();
    app::show_message(game_name, concat("The game has met a fault and has to end.\n\n", error.what(), "\n\n",
                                        last_words_of_saves()));
    throw;
  }
  audio::close();
  // After a normal end of play, a fault of the replay or last words of the saves still make the
  // program fail, with exit code 1.
  const std::string last_words = replay::fault() + last_words_of_saves();
  if (last_words.empty()) return;
  app::show_message(game_name, last_words);
  throw std::runtime_error(last_words);
}

int main(int count, char** given) try {
  Words words(given + 1, given + count);
  app::set_parameters(words);
  if (app::has_switch("help") || app::has_switch("h")) {
    std::printf(help, files::save_folder().c_str());
    return 0;
  }
  const bool debugs = app::has_switch("debug");
  show_traces(debugs);
  // Without this, `-debug --sounds` would not equal the one-word list below, and in `-debug
  // --shot` the first word would not be --shot.
  std::erase_if(words, [](const std::string& word) { return app::is_switch(word, "debug"); });
  set_up_game();
  draw::add_pictures(files::data("pictures"));
  audio::set_folder(files::data("sounds"));

  const bool takes_shot = !words.empty() && (words[0] == "--shot" || words[0] == "--wav");
  if (takes_shot) {
    take_shot({words.begin() + 1, words.end()});
  } else if (words == Words{"--sounds"}) {
    for (const std::string& line : missing_sounds()) std::puts(line.c_str());
  } else {
    const RunFiles run = read_switches(words);
    if (debugs)
      for (const std::string& line : missing_sounds()) trace("No sound: ", line);
    play(run);
  }
} catch (const std::invalid_argument& misuse) {
  // This handler must precede the one for `std::exception`, a base class that would catch the
  // error first.
  complain(misuse.what());
  return 2;
} catch (const std::exception& error) {
  complain(error.what());
  return 1;
}
