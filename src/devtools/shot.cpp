#include "devtools/shot.h"

#include <functional>
#include <iostream>
#include <memory>
#include <sstream>
#include <stdexcept>

#include "devtools/console.h"
#include "devtools/key_script.h"
#include "devtools/shot_words.h"
#include "devtools/wav.h"
#include "engine/app.h"
#include "engine/audio.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "engine/numbers.h"
#include "engine/room.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "player/core/player.h"
#include "startup.h"

// ---- The scene ---------------------------------------------------------------------------------

// Makes a thing of a text like "obj_keyconfig,controller=1".
static void make_thing(const std::string& text) {
  std::istringstream parts(text);
  std::string name;
  std::getline(parts, name, ',');
  Kind* kind = kind_named(name);
  if (!kind) throw std::runtime_error("there is no kind \"" + name + "\"");
  std::vector<PlacedField> fields;
  for (std::string field; std::getline(parts, field, ',');) {
    const std::size_t equals = field.find('=');
    if (equals == field.npos) throw std::runtime_error("the field \"" + field + "\" of " + name + " needs a value");
    fields.push_back({.name = field.substr(0, equals), .text = {field.substr(equals + 1)}});
  }
  const auto* player = first<obj_player1>();
  make_with_fields(*kind, player ? player->x : 0, player ? player->y : 0, fields);
}

static void set_the_scene(const Wanted& wanted) {
  files::use_empty_save_folder();
  frame_clock.set_today({2000, 1, 1});
  chance.seed(1);
  start_game_in(room_named(wanted.room), wanted.door);
  global.screenmode = screenmodes::SCALE;  // else the picture would be larger than asked for
  if (auto* player = first<obj_player1>(); player && wanted.at) {
    player->x = wanted.at->x;
    player->y = wanted.at->y;
  }
  if (auto* console = first<obj_debugcontroller>())
    for (const std::string& command : wanted.commands)
      if (!console->DoCommand(command)) throw std::invalid_argument("the console knows no \"" + command + "\"");
  if (!wanted.thing.empty()) make_thing(wanted.thing);
}

// Without keys the player stands still. If he has left the room all the same, he began at a bad place.
static void check_place(const Wanted& wanted) {
  const bool idle = wanted.keys.empty() && wanted.commands.empty() && wanted.thing.empty();
  if (idle && level_of(room_named(wanted.room)) && current_room() != wanted.room)
    throw std::runtime_error(concat("the player fell into ", current_room().name(), ": name a door= or a place at="));
}

// ---- What comes out ----------------------------------------------------------------------------

draw::Pixels picture_of_whole_room() {
  const double scale = std::min(1.0, 1.0 * draw::longest_side / std::max(room_width(), room_height()));
  view = {0, 0, static_cast<double>(room_width()), static_cast<double>(room_height())};
  draw::resize(pixel(view.width * scale), pixel(view.height * scale));
  draw::frame();
  return draw::pixels(draw::take_still().world);
}

static void save_picture(const std::string& file, bool all_of_room) {
  if (all_of_room) return draw::save_png(picture_of_whole_room(), file);
  draw::frame();
  draw::save_png(draw::pixels(), file);
}

namespace {

// The file that a shot leaves behind
struct ShotFile {
  virtual ~ShotFile() = default;
  virtual void add_frame(int /*number*/) {}  // called after every frame
  virtual void save() = 0;                   // called at the end
};

struct PictureFile : ShotFile {
  const Wanted& wanted;
  explicit PictureFile(const Wanted& wanted) : wanted(wanted) {}
  void save() override { save_picture(wanted.file, wanted.whole_room); }
};

// A line for each frame: its number, and the player's state, place, speeds, picture and room
struct LinesFile : ShotFile {
  const std::string& file;
  std::FILE* out;
  explicit LinesFile(const Wanted& wanted) : file(wanted.file), out(std::fopen(file.c_str(), "w")) {
    if (!out) report_failure();
  }
  void add_frame(int number) override {
    const auto* player = first<obj_player1>();
    if (!player) return;
    std::fprintf(out, "%5d %-13s x %8.1f y %7.1f  hsp %6.2f vsp %6.2f  movespeed %5.2f  %s %d  %s\n", number,
                 states::name(player->state).c_str(), double{player->x}, double{player->y}, player->hsp, player->vsp,
                 player->movespeed, player->sprite->name, player->picture(), current_room().name().c_str());
  }
  void save() override {
    const bool has_failed = std::ferror(out) != 0;
    if (std::fclose(out) != 0 || has_failed) report_failure();
  }
  [[noreturn]] void report_failure() const { throw std::runtime_error("\"" + file + "\" cannot be written"); }
};

struct SoundFile : ShotFile {
  const std::string& file;
  std::vector<float> heard;
  explicit SoundFile(const Wanted& wanted) : file(wanted.file) {}
  void add_frame(int) override {
    const int frames = 1 + take_held_frames();  // the sound goes on in a hit-stop
    const std::vector<float> more = audio::render(frames * 1000.0 / 60);
    heard.insert(heard.end(), more.begin(), more.end());
  }
  void save() override { save_wav(heard, file); }
};

}  // namespace

static bool wants_sound(const Wanted& wanted) { return wanted.file.ends_with(".wav"); }
static bool wants_lines(const Wanted& wanted) { return wanted.file.ends_with(".txt"); }

static std::unique_ptr<ShotFile> open_file(const Wanted& wanted) {
  if (wants_sound(wanted)) return std::make_unique<SoundFile>(wanted);
  if (wants_lines(wanted)) return std::make_unique<LinesFile>(wanted);
  return std::make_unique<PictureFile>(wanted);
}

static void open_devices(const Wanted& wanted) {
  const bool has_sounds = std::filesystem::exists(files::data("sounds"));  // else the build has not made them yet
  if (wants_sound(wanted)) audio::open_memory();
  else if (!has_sounds) audio::set_folder({});
  const bool ends_in_picture = !wants_sound(wanted) && !wants_lines(wanted);
  const bool pictures_on_the_way = wanted.keys == "-" || wanted.keys.find(".png") != wanted.keys.npos;
  if (ends_in_picture || pictures_on_the_way) draw::open_offscreen();
}

// ---- The play ----------------------------------------------------------------------------------

// Plays a frame. The picture before it is drawn only if the frame may begin a pause.
static void play_frame(input::Snapshot held, const app::Size& window) {
  held.window_width = static_cast<std::uint16_t>(window.width);
  held.window_height = static_cast<std::uint16_t>(window.height);
  // A pause shows the last picture that was drawn, and begins with a press.
  const input::Snapshot& before = input::now();
  const bool may_pause = held.down != before.down || held.pads != before.pads || held.touches != before.touches;
  if (may_pause) draw::frame();
  input::set_held(held);
  files::finish();  // so that jobs of the disk always take one frame
  app::unseen_step();
}

// A function that plays a frame while these keys are held. When all wanted frames have been played, it returns false,
// and plays no more.
using Frame = std::function<bool(const input::Snapshot&)>;
using TakePicture = std::function<void(const std::string& file)>;

// Plays a script. A step that ends in ".png" takes a picture there.
static void play_keys_and_pictures(const std::string& keys, const Frame& frame, const TakePicture& take_picture) {
  std::istringstream steps(keys);
  for (std::string step; steps >> step;) {
    if (step.ends_with(".png")) take_picture(step);
    else play_keys(step, frame);
  }
}

// Plays each line of the standard input as it comes, and prints an answer to it.
static void play_line_by_line(const Frame& frame, const TakePicture& take_picture) {
  for (std::string line; std::getline(std::cin, line);) {
    try {
      play_keys_and_pictures(line, frame, take_picture);
    } catch (const std::runtime_error& fault) {
      std::cout << fault.what() << "\n";
    }
    std::cout << "played: " << line << std::endl;
  }
}

void take_shot(const std::vector<std::string>& words) {
  const Wanted wanted = read_words(words);
  open_devices(wanted);
  set_the_scene(wanted);
  const std::unique_ptr<ShotFile> file = open_file(wanted);
  int played = 0;
  const Frame frame = [&](const input::Snapshot& held) {
    if (played == wanted.frames) return false;
    play_frame(held, wanted.size);
    file->add_frame(played);
    ++played;
    return true;
  };
  const TakePicture take_picture = [&](const std::string& name) { save_picture(name, wanted.whole_room); };
  if (wanted.keys == "-") play_line_by_line(frame, take_picture);
  else play_keys_and_pictures(wanted.keys, frame, take_picture);
  while (wanted.frames && frame({})) {}  // plays the rest without any keys
  check_place(wanted);
  file->save();
}
