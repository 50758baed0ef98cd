#include "engine/replay.h"

#include <set>

#include "input/devices.h"
#include "menus/options/mods.h"
#include "tests/person.h"
#include "tests/stage.h"

// A run with keys, a pad that is plugged in and out, and fingers
struct RecordedRun : Person {
  using Places = std::vector<std::pair<double, double>>;
  Places places;  // of the player, frame by frame

  static void act(int frame, std::optional<VirtualPad>& pad) {
    enum Finger { first_thumb, second_thumb, jumping_thumb };
    constexpr float joystick_x = 0.24f, joystick_y = 0.74f;  // its right side
    constexpr float jump_button_x = 0.88f, jump_button_y = 0.8f;
    switch (frame) {
      case 5: return key(true, SDL_SCANCODE_RIGHT, SDLK_RIGHT);
      case 20: return key(true, SDL_SCANCODE_Z, SDLK_z);
      case 40:
        key(false, SDL_SCANCODE_RIGHT, SDLK_RIGHT);
        key(false, SDL_SCANCODE_Z, SDLK_z);
        return;
      case 45: pad.emplace(); return;
      case 50: return pad->push(SDL_CONTROLLER_AXIS_LEFTX, -0.8);
      case 60: return pad->press(SDL_CONTROLLER_BUTTON_A);
      case 80: return pad.reset();
      case 90: return finger(SDL_FINGERDOWN, first_thumb, joystick_x, joystick_y);
      case 100: return finger(SDL_FINGERDOWN, second_thumb, joystick_x, joystick_y);
      case 120: return finger(SDL_FINGERDOWN, jumping_thumb, jump_button_x, jump_button_y);
      case 150: return lose_focus();
    }
  }
  enum Source { a_person, the_file };
  void run(Source keys) {
    Stage s({"..............", "..............", "P.............", "##############"});
    make<obj_mods>();
    make<obj_inputAssigner>();
    places.clear();
    std::optional<VirtualPad> pad;
    for (int frame = 0; frame < 180; ++frame) {
      if (keys == a_person) act(frame, pad);
      platform::take_events();
      input::set(replay::next(platform::take_input()));
      app::step();
      const auto* player = first<obj_player1>();
      if (player) places.emplace_back(player->x, player->y);
      else places.emplace_back(0, 0);  // the notice of a lost pad has frozen him
    }
  }
};

TEST_F(RecordedRun, EndsOnTheSamePixel) {
  const files::Path file = files::save_folder() / "run.keys";
  std::filesystem::create_directories(files::save_folder());
  replay::record(file);
  run(a_person);
  const Places first_time = places;
  EXPECT_GT(std::set(places.begin(), places.end()).size(), 50);  // the player must have moved

  replay::play(file);
  run(the_file);
  EXPECT_EQ(places, first_time);
  replay::stop();
  frame_clock = {};
}
