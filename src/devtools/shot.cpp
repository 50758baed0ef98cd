#include "devtools/shot.h"

#include <functional>
#include <iostream>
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

// Plays a frame without drawing it.
static void play_frame(input::Snapshot held, const app::Size& window) {
  held.window_width = static_cast<std::uint16_t>(window.width);
  held.window_height = static_cast<std::uint16_t>(window.height);
  // A pause shows the last picture that was drawn, and begins with a press.
  const bool may_pause = held.down != input::now().down;
  if (may_pause) draw::frame();
  input::set_held(held);
  files::finish();  // so that jobs of the disk always take one frame
  app::unseen_step();
}

// Makes a thing of a text like "obj_keyconfig,controller=1".
static void make_thing(const std::string& text) {
  std::istringstream parts(text);
  std::string name;
  std::getline(parts, name, ',');
  Kind* kind = kind_named(name);
  if (!kind) throw std::runtime_error("there is no kind \"" + name + "\"");
  const auto* player = first<obj_player1>();
  Instance& thing = make(*kind, player ? player->x : 0, player ? player->y : 0);
  for (std::string field; std::getline(parts, field, ',');) {
    const std::size_t equals = field.find('=');
    const bool is_set = equals != field.npos && thing.set_field(field.substr(0, equals), {field.substr(equals + 1)});
    if (!is_set) throw std::runtime_error(name + " has no field \"" + field + "\"");
  }
}

// Writes the line of a frame: its number, and the player's state, place, speeds, picture and room.
static void write_frame(std::FILE* out, int frame) {
  const auto* player = first<obj_player1>();
  if (!player) return;
  std::fprintf(out, "%5d %-13s x %8.1f y %7.1f  hsp %6.2f vsp %6.2f  movespeed %5.2f  %s %d  %s\n", frame,
               states::name(player->state).c_str(), double{player->x}, double{player->y}, player->hsp, player->vsp,
               player->movespeed, player->sprite->name, player->picture(), current_room().name().c_str());
}

draw::Pixels picture_of_whole_room() {
  const double scale = std::min(1.0, 4096.0 / std::max(room_width(), room_height()));
  view = {0, 0, static_cast<double>(room_width()), static_cast<double>(room_height())};
  draw::resize(pixel(view.width * scale), pixel(view.height * scale));
  draw::frame();
  return draw::pixels(draw::take_still().world);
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

static void save_picture(const std::string& file, bool all_of_room) {
  if (all_of_room) return draw::save_png(picture_of_whole_room(), file);
  draw::frame();
  draw::save_png(draw::pixels(), file);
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

// Plays, without any keys, until all wanted frames have been played.
static void play_the_rest(const Frame& frame) {
  bool goes_on = true;
  while (goes_on) goes_on = frame({});
}

// Without keys the player stands still. If he has left the room all the same, he began at a bad place.
static void check_place(const Wanted& wanted) {
  const bool idle = wanted.keys.empty() && wanted.commands.empty() && wanted.thing.empty();
  if (idle && level_of(room_named(wanted.room)) && current_room() != wanted.room)
    throw std::runtime_error(concat("the player fell into ", current_room().name(), ": name a door= or a place at="));
}

// The output's kind, which the ending of its file names.
enum class Output { picture, lines, sound };

static Output output_of(const std::string& file) {
  if (file.ends_with(".wav")) return Output::sound;
  if (file.ends_with(".txt")) return Output::lines;
  return Output::picture;
}

static void open_devices(Output output, const std::string& keys) {
  const bool has_sounds = std::filesystem::exists(files::data("sounds"));  // else the build has not made them yet
  if (output == Output::sound) audio::open_memory();
  else if (!has_sounds) audio::set_folder({});
  const bool pictures_on_the_way = keys == "-" || keys.find(".png") != keys.npos;
  if (output == Output::picture || pictures_on_the_way) draw::open_offscreen();
}

// What is kept of each frame: a line, or its sound. A picture needs nothing but the last frame.
struct Record {
  Output output;
  std::string file;
  std::FILE* lines = nullptr;
  std::vector<float> heard;

  void begin() {
    if (output != Output::lines) return;
    lines = std::fopen(file.c_str(), "w");
    if (!lines) throw std::runtime_error("\"" + file + "\" cannot be written");
  }
  void add_frame(int frame) {
    if (output == Output::lines) write_frame(lines, frame);
    if (output == Output::sound) add_sound();
  }
  void add_sound() {
    const int frames = 1 + take_held_frames();  // the sound goes on in a hit-stop
    const std::vector<float> more = audio::render(frames * 1000.0 / 60);
    heard.insert(heard.end(), more.begin(), more.end());
  }
  void end() const {
    if (output == Output::lines) std::fclose(lines);
    if (output == Output::sound) save_wav(heard, file);
  }
};

void take_shot(const std::vector<std::string>& words) {
  const Wanted wanted = read_words(words);
  const Output output = output_of(wanted.file);
  open_devices(output, wanted.keys);
  set_the_scene(wanted);

  Record record{.output = output, .file = wanted.file};
  record.begin();
  int played = 0;
  const Frame frame = [&](const input::Snapshot& held) {
    if (played == wanted.frames) return false;
    play_frame(held, wanted.size);
    record.add_frame(played);
    ++played;
    return true;
  };
  const TakePicture take_picture = [&](const std::string& file) { save_picture(file, wanted.whole_room); };
  if (wanted.keys == "-") play_line_by_line(frame, take_picture);
  else play_keys_and_pictures(wanted.keys, frame, take_picture);
  if (wanted.frames) play_the_rest(frame);
  check_place(wanted);

  record.end();
  if (output == Output::picture) take_picture(wanted.file);
}
