#include "devtools/shot.h"

#include <charconv>
#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>

#include "devtools/console.h"
#include "engine/app.h"
#include "engine/audio.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "engine/numbers.h"
#include "engine/room.h"
#include "frame/startup.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"

static int key_named(const std::string& name) {
  static const std::map<std::string, int> names = {
      {"left", key::left},   {"right", key::right}, {"up", key::up},         {"down", key::down},
      {"jump", 'Z'},         {"slap", 'X'},         {"attack", key::shift},  {"taunt", 'C'},
      {"enter", key::enter}, {"space", key::space}, {"start", key::escape},  {"none", 0},
      {"f2", key::f2},       {"f5", key::f5},       {"f8", key::f8},
  };
  if (auto known = names.find(name); known != names.end()) return known->second;
  if (name.size() == 1 && ((name[0] >= 'A' && name[0] <= 'Z') || (name[0] >= '0' && name[0] <= '9'))) return name[0];
  throw std::runtime_error("there is no key \"" + name + "\"");
}

static int number(const std::string& text) {
  int value = 0;
  auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), value);
  if (fault != std::errc{} || end != text.data() + text.size() || value < 0)
    throw std::runtime_error("\"" + text + "\" is no number of frames");
  return value;
}

// "pad", "pad:face1", "pad:stick_left"
static void hold_pad(const std::string& name, input::PadState& pad) {
  static const std::map<std::string, int> buttons = {
      {"pad", -1}, {"pad:face1", pad::face1}, {"pad:face2", pad::face2}, {"pad:face3", pad::face3},
      {"pad:face4", pad::face4}, {"pad:dash", pad::trigger_right}, {"pad:select", pad::select},
      {"pad:start", pad::start}, {"pad:up", pad::up}, {"pad:down", pad::down}, {"pad:left", pad::left},
      {"pad:right", pad::right},
  };
  const auto known = buttons.find(name);
  if (known == buttons.end()) throw std::runtime_error("a pad has no \"" + name + "\"");
  pad.connected = true;
  if (known->second >= 0) pad.down |= static_cast<std::uint16_t>(1 << known->second);
}

// "touch:800,430"
static void hold_finger(const std::string& name, input::Snapshot& held) {
  auto finger = std::find_if(held.touches.begin(), held.touches.end(), [](auto& touch) { return !touch.down; });
  const std::size_t comma = name.find(',');
  if (finger == held.touches.end() || comma == name.npos)
    throw std::runtime_error("no finger can do \"" + name + "\"");
  finger->down = true;
  finger->x = static_cast<float>(number(name.substr(6, comma - 6)));
  finger->y = static_cast<float>(number(name.substr(comma + 1)));
}

std::vector<input::Snapshot> held_keys(const std::string& text) {
  std::vector<input::Snapshot> frames;
  std::istringstream parts(text);
  for (std::string part; parts >> part;) {
    const std::size_t star = part.find('*');
    input::Snapshot held;
    std::istringstream names(part.substr(0, star));
    for (std::string name; std::getline(names, name, '+');)
      if (name.starts_with("pad")) hold_pad(name, held.pads[0]);
      else if (name.starts_with("touch:")) hold_finger(name, held);
      else held.down.set(static_cast<std::size_t>(key_named(name)));
    held.down.reset(0);
    frames.resize(frames.size() + (star == part.npos ? 1 : number(part.substr(star + 1))), held);
  }
  return frames;
}

static void play_frame(input::Snapshot held, const app::Size& window) {
  held.window_width = static_cast<std::uint16_t>(window.width);
  held.window_height = static_cast<std::uint16_t>(window.height);
  input::set_held(held);
  files::finish();  // what was asked of the disk is there in the next frame, every time
  app::step();
}

static void save_wav(const std::vector<float>& heard, const std::string& file) {
  constexpr std::uint32_t rate = 48000, frame_bytes = 4;
  const auto bytes = static_cast<std::uint32_t>(heard.size() * 2);
  const std::uint32_t head[] = {0x46464952, 36 + bytes, 0x45564157, 0x20746d66, 16, 0x00020001,  // RIFF WAVE fmt
                                rate, rate * frame_bytes, 0x00100000 | frame_bytes, 0x61746164, bytes};
  std::vector<std::int16_t> samples(heard.size());
  std::transform(heard.begin(), heard.end(), samples.begin(), [](float sample) {
    return static_cast<std::int16_t>(std::clamp(sample, -1.f, 1.f) * 32767);
  });
  std::ofstream out(file, std::ios::binary);
  out.write(reinterpret_cast<const char*>(head), sizeof head);
  out.write(reinterpret_cast<const char*>(samples.data()), bytes);
  if (!out.flush()) throw std::runtime_error("\"" + file + "\" cannot be written");
}

namespace {
struct Wanted {
  Room room;
  std::string door, file;
  app::Size size;
  std::vector<std::string> commands;  // for the console
  std::string thing;                  // to be made beside the player
  std::vector<input::Snapshot> keys;  // one a frame
};
}  // namespace

static app::Size size_named(const std::string& text) {
  const std::size_t by = std::min(text.find('x'), text.size() - 1);
  return {number(text.substr(0, by)), number(text.substr(by + 1))};
}

static Wanted read_words(const std::vector<std::string>& words) {
  std::map<std::string, std::string> values{{"room", ""}, {"door", "A"}, {"frame", ""}, {"keys", ""},
                                            {"size", "960x540"}, {"do", ""}, {"make", ""}};
  Wanted wanted;
  for (const std::string& word : words) {
    const std::size_t equals = word.find('=');
    if (equals == word.npos)
      wanted.file = word;
    else if (auto value = values.find(word.substr(0, equals)); value != values.end())
      value->second = word.substr(equals + 1);
    else
      throw std::runtime_error("a picture knows room=, door=, frame=, keys=, size=, do= and make=, not \"" + word +
                               "\"");
  }
  if (wanted.file.empty()) throw std::runtime_error("name the file for the picture: ./play --shot room=tower_1 out.png");
  wanted.room = room_named(values["room"]);
  if (!room_has_file(wanted.room)) throw std::runtime_error("there is no room \"" + values["room"] + "\"");
  wanted.door = values["door"];
  wanted.size = size_named(values["size"]);
  if (!values["do"].empty()) wanted.commands = string_split(values["do"] + ";", ';');
  wanted.thing = values["make"];
  wanted.keys = held_keys(values["keys"]);
  if (!values["frame"].empty())
    wanted.keys.resize(static_cast<std::size_t>(number(values["frame"])));
  else if (wanted.keys.empty())
    wanted.keys.resize(60);
  return wanted;
}

// "obj_keyconfig,controller=1"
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

// "121 mach3  5312,702  14.2 0.5  14.2  spr_player_mach4 3": each frame a line
static void tell_frame(std::FILE* out, std::size_t frame) {
  const auto* player = first<obj_player1>();
  if (!player) return;
  std::fprintf(out, "%5zu %-13s x %8.1f y %7.1f  hsp %6.2f vsp %6.2f  movespeed %5.2f  %s %d\n", frame,
               states::name(player->state).c_str(), double{player->x}, double{player->y}, player->hsp, player->vsp,
               player->movespeed, player->sprite->name, player->picture());
}

void take_shot(const std::vector<std::string>& words) {
  const Wanted wanted = read_words(words);
  const bool sound = wanted.file.ends_with(".wav"), text = wanted.file.ends_with(".txt");
  files::use_empty_save_folder();
  frame_clock.set_today({2000, 1, 1});
  chance.seed(1);
  sound ? audio::open_memory() : draw::open_offscreen();

  start_game_in(wanted.room, wanted.door);
  global.screenmode = screenmodes::SCALE;  // one pixel of the picture for each that was asked for
  if (auto* console = first<obj_debugcontroller>())
    for (const std::string& command : wanted.commands)
      console->DoCommand(command.substr(std::min(command.find_first_not_of(' '), command.size())));
  if (!wanted.thing.empty()) make_thing(wanted.thing);

  std::FILE* told = text ? std::fopen(wanted.file.c_str(), "w") : nullptr;
  if (text && !told) throw std::runtime_error("\"" + wanted.file + "\" cannot be written");
  std::vector<float> heard;
  for (const input::Snapshot& held : wanted.keys) {
    play_frame(held, wanted.size);
    if (text) tell_frame(told, static_cast<std::size_t>(&held - wanted.keys.data()));
    if (!sound) continue;
    const std::vector<float> more = audio::render((1 + take_held_frames()) * 1000.0 / 60);  // it goes on through a hold
    heard.insert(heard.end(), more.begin(), more.end());
  }
  if (text)
    std::fclose(told);
  else
    sound ? save_wav(heard, wanted.file) : draw::save_png(draw::pixels(), wanted.file);
}
