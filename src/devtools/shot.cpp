#include "devtools/shot.h"

#include <fstream>
#include <functional>
#include <iostream>
#include <map>
#include <set>
#include <sstream>
#include <stdexcept>

#include "devtools/console.h"
#include "devtools/key_script.h"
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

// Plays a frame without drawing it. When other keys are held than before, the last frame is drawn first: a pause that
// begins now keeps it as its picture.
static void play_frame(input::Snapshot held, const app::Size& window) {
  held.window_width = static_cast<std::uint16_t>(window.width);
  held.window_height = static_cast<std::uint16_t>(window.height);
  if (held.down != input::now().down) draw::frame();
  input::set_held(held);
  files::finish();  // so that jobs of the disk always take one frame
  app::unseen_step();
}

namespace {
struct WavHead {
  char riff[4] = {'R', 'I', 'F', 'F'};
  std::uint32_t file_bytes = 36;  // without this field and the one before it
  char wave[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
  std::uint32_t format_bytes = 16;
  std::uint16_t format = 1, channels = 2;  // 1: plain samples
  std::uint32_t rate = 48000, bytes_a_second = 48000 * 4;
  std::uint16_t bytes_a_frame = 4, bits = 16;
  char data[4] = {'d', 'a', 't', 'a'};
  std::uint32_t data_bytes = 0;
};
static_assert(sizeof(WavHead) == 44);
}  // namespace

static void save_wav(const std::vector<float>& heard, const std::string& file) {
  const auto bytes = static_cast<std::uint32_t>(heard.size() * sizeof(std::int16_t));
  WavHead head;
  head.file_bytes += bytes;
  head.data_bytes = bytes;
  std::vector<std::int16_t> samples(heard.size());
  std::transform(heard.begin(), heard.end(), samples.begin(), [](float sample) {
    return static_cast<std::int16_t>(std::clamp(sample, -1.f, 1.f) * 32767);
  });
  std::ofstream out(file, std::ios::binary);
  out.write(reinterpret_cast<const char*>(&head), sizeof head);
  out.write(reinterpret_cast<const char*>(samples.data()), bytes);
  if (!out.flush()) throw std::runtime_error("\"" + file + "\" cannot be written");
}

namespace {
struct Wanted {
  Room room;
  std::string door, file;
  app::Size size;
  std::vector<std::string> commands;  // for the console
  std::string thing;                  // made where the player stands
  std::string keys;
  std::optional<int> frames;
  std::optional<Point> at;  // the player's place
  bool whole = false;       // shows all of the room
};
}  // namespace

// Reads two numbers, like "960x540" or "300,500".
template <class Pair, class Number>
static Pair two_numbers(const std::string& text) {
  const std::size_t separator = text.find_first_of("x,");
  if (separator == text.npos) throw std::runtime_error("\"" + text + "\" is no pair of numbers");
  return {static_cast<Number>(whole_number(text.substr(0, separator))),
          static_cast<Number>(whole_number(text.substr(separator + 1)))};
}

static void check_file(const std::string& file) {
  if (file.empty())
    throw std::invalid_argument("name the file for the picture: ./play --shot room=tower_1 out.png");
  static const std::set<files::Path> endings{"", ".png", ".txt", ".wav"};
  if (!endings.contains(files::Path(file).extension()))
    throw std::invalid_argument("\"" + file + "\" must end in .png, .txt or .wav");
}

static Room room_to_play(const std::string& name) {
  const Room room = room_named(name);
  if (!room_has_file(room)) throw std::runtime_error("there is no room \"" + name + "\"");
  if (!room_loads(room)) throw std::runtime_error("the room \"" + name + "\" cannot be read");
  return room;
}

static std::vector<std::string> split_commands(const std::string& text) {
  std::vector<std::string> commands;
  std::istringstream rest(text);
  for (std::string command; std::getline(rest >> std::ws, command, ';');) commands.push_back(command);
  return commands;
}

static Wanted read_words(const std::vector<std::string>& words) {
  std::map<std::string, std::string> values{{"room", ""}, {"door", "A"}, {"frame", ""}, {"keys", ""},
                                            {"size", "960x540"}, {"do", ""}, {"make", ""}, {"at", ""}, {"whole", "0"}};
  Wanted wanted;
  for (const std::string& word : words) {
    const std::size_t equals = word.find('=');
    if (equals == word.npos)
      wanted.file = word;
    else if (auto value = values.find(word.substr(0, equals)); value != values.end())
      value->second = word.substr(equals + 1);
    else
      throw std::invalid_argument(
          "there is no \"" + word + "\", only room=, door=, at=, frame=, keys=, size=, whole=, do= and make=");
  }
  check_file(wanted.file);
  wanted.room = room_to_play(values["room"]);
  wanted.door = values["door"];
  wanted.size = two_numbers<app::Size, int>(values["size"]);
  if (!values["at"].empty()) wanted.at = two_numbers<Point, double>(values["at"]);
  wanted.whole = whole_number(values["whole"]);
  wanted.commands = split_commands(values["do"]);
  wanted.thing = values["make"];
  wanted.keys = values["keys"];
  if (!values["frame"].empty())
    wanted.frames = whole_number(values["frame"]);
  else if (wanted.keys.empty())
    wanted.frames = 60;
  return wanted;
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
    const std::size_t equals = std::min(field.find('='), field.size() - 1);
    if (!thing.set_field(field.substr(0, equals), {field.substr(equals + 1)}))
      throw std::runtime_error(name + " has no field \"" + field + "\"");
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

draw::Pixels whole_room() {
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
  start_game_in(wanted.room, wanted.door);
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

static void save_picture(const std::string& file, bool whole) {
  if (whole) return draw::save_png(whole_room(), file);
  draw::frame();
  draw::save_png(draw::pixels(), file);
}

// Plays a frame while these keys are held. Returns false, without playing, when all wanted frames have been played.
using Frame = std::function<bool(const input::Snapshot&)>;

static void play_keys_and_pictures(const std::string& keys, const Frame& frame, bool whole) {
  std::istringstream steps(keys);
  for (std::string step; steps >> step;)
    if (step.ends_with(".png")) save_picture(step, whole);
    else play_keys(step, frame);
}

// Plays each line of the standard input as it comes, and prints an answer to it.
static void play_line_by_line(const Frame& frame, bool whole) {
  for (std::string line; std::getline(std::cin, line);) {
    try {
      play_keys_and_pictures(line, frame, whole);
    } catch (const std::runtime_error& fault) {
      std::cout << fault.what() << "\n";
    }
    std::cout << "played: " << line << std::endl;
  }
}

// Without keys the player stands still. If he has left the room all the same, he began at a bad place.
static void check_place(const Wanted& wanted) {
  const bool idle = wanted.keys.empty() && wanted.commands.empty() && wanted.thing.empty();
  if (idle && level_of(wanted.room) && current_room() != wanted.room)
    throw std::runtime_error(concat("the player fell into ", current_room().name(), ": name a door= or a place at="));
}

void take_shot(const std::vector<std::string>& words) {
  const Wanted wanted = read_words(words);
  const bool sound = wanted.file.ends_with(".wav"), text = wanted.file.ends_with(".txt");
  if (sound) audio::open_memory();
  else if (!std::filesystem::exists(files::data("sounds"))) audio::set_folder({});  // the build has made no sounds yet
  if (!sound && !text) draw::open_offscreen();
  set_the_scene(wanted);

  std::FILE* lines = text ? std::fopen(wanted.file.c_str(), "w") : nullptr;
  if (text && !lines) throw std::runtime_error("\"" + wanted.file + "\" cannot be written");
  std::vector<float> heard;
  int played = 0;
  auto frame = [&](const input::Snapshot& held) {
    if (played == wanted.frames) return false;
    play_frame(held, wanted.size);
    if (text) write_frame(lines, played);
    if (sound) {
      const std::vector<float> more = audio::render((1 + take_held_frames()) * 1000.0 / 60);  // also in a hit-stop
      heard.insert(heard.end(), more.begin(), more.end());
    }
    ++played;
    return true;
  };
  if (wanted.keys == "-") play_line_by_line(frame, wanted.whole);
  else play_keys_and_pictures(wanted.keys, frame, wanted.whole);
  while (wanted.frames && frame({})) {}

  check_place(wanted);

  if (text) std::fclose(lines);
  else if (sound) save_wav(heard, wanted.file);
  else save_picture(wanted.file, wanted.whole);
}
