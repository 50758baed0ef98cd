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
      case 90:
      case 100: return finger(SDL_FINGERDOWN, frame, 0.24f, 0.74f);  // right on the joystick
      case 120: return finger(SDL_FINGERDOWN, frame, 0.88f, 0.8f);   // the jump button
      case 150: return lose_focus();
    }
  }
  void run(bool anybody) {
    Stage s({"..............", "..............", "P.............", "##############"});
    make<obj_mods>();
    make<obj_inputAssigner>();
    places.clear();
    std::optional<VirtualPad> pad;
    for (int frame = 0; frame < 180; ++frame) {
      if (anybody) act(frame, pad);
      platform::take_events();
      input::set(replay::next(platform::take_input()));
      app::step();
      const auto* player = static_cast<obj_player1*>(nth(obj_player1::kind, 0));
      if (player) places.emplace_back(player->x, player->y);
      else places.emplace_back(0, 0);  // the notice of a lost pad hides him
    }
  }
};

TEST_F(RecordedRun, EndsOnTheSamePixel) {
  const files::Path file = files::save_folder() / "run.keys";
  std::filesystem::create_directories(files::save_folder());
  replay::record(file);
  run(true);
  const Places first_time = places;
  EXPECT_GT(std::set(places.begin(), places.end()).size(), 50);  // the player must have moved

  replay::play(file);
  run(false);
  EXPECT_EQ(places, first_time);
  replay::stop();
  frame_clock = {};
}
