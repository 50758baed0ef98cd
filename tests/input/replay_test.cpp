#include "engine/replay.h"

#include <set>

#include "input/bindings.h"
#include "input/devices.h"
#include "input/touch.h"
#include "tests/person.h"
#include "tests/stage.h"

// A run with keys, then a pad that is plugged in and out, then fingers
struct RecordedRun : Person {
  struct Stretch {
    int first, last;  // frames
  };
  static constexpr Stretch by_keys{5, 40}, by_pad{50, 80}, by_fingers{100, 150};
  enum Frames {
    a_jump = 20,
    a_pad_is_plugged_in = 45,
    a_jump_by_pad = 60,
    the_notice_is_answered = 85,  // that of the lost pad
    the_controls_appear = 90,
    a_jump_by_finger = 120,
  };

  struct Place {
    double x = 0, y = 0;
    bool operator==(const Place&) const = default;
  };
  std::vector<Place> places;  // of the player, frame by frame
  ~RecordedRun() override {
    replay::stop();
    frame_clock = {};
    scr_initinput(Ini());
  }

  static void act(int frame, std::optional<VirtualPad>& pad) {
    enum Finger { waking, steering, jumping };  // the first one only makes the controls appear
    constexpr float joystick_x = 0.24f, joystick_y = 0.74f;  // its right side
    constexpr float jump_button_x = 0.88f, jump_button_y = 0.8f;
    switch (frame) {
      case by_keys.first: return key(true, SDL_SCANCODE_RIGHT, SDLK_RIGHT);
      case a_jump: return key(true, SDL_SCANCODE_Z, SDLK_z);
      case by_keys.last:
        key(false, SDL_SCANCODE_RIGHT, SDLK_RIGHT);
        key(false, SDL_SCANCODE_Z, SDLK_z);
        return;
      case a_pad_is_plugged_in: pad.emplace(); return;
      case by_pad.first: return pad->push(SDL_CONTROLLER_AXIS_LEFTX, -0.8);
      case a_jump_by_pad: return pad->press(SDL_CONTROLLER_BUTTON_A);
      case by_pad.last: return pad.reset();
      case the_notice_is_answered: return key(true, SDL_SCANCODE_RETURN, SDLK_RETURN);
      case the_notice_is_answered + 1: return key(false, SDL_SCANCODE_RETURN, SDLK_RETURN);
      case the_controls_appear: return finger(SDL_FINGERDOWN, waking, joystick_x, joystick_y);
      case by_fingers.first: return finger(SDL_FINGERDOWN, steering, joystick_x, joystick_y);
      case a_jump_by_finger: return finger(SDL_FINGERDOWN, jumping, jump_button_x, jump_button_y);
      case by_fingers.last: return lose_focus();
    }
  }
  enum Source { a_person, the_file };
  void run(Source keys) {
    Stage s({"..............................",
             "..............................",
             "P.............................",
             "##############################"});
    make<obj_inputAssigner>();
    make<obj_touch>();
    places.clear();
    std::optional<VirtualPad> pad;
    for (int frame = 0; frame < 180; ++frame) {
      if (keys == a_person) act(frame, pad);
      platform::take_events();
      input::set(replay::next(platform::take_input()));
      app::step();
      const auto* player = first<obj_player1>();
      places.push_back(player ? Place{player->x, player->y} : Place{});  // the notice of a lost pad freezes him
    }
  }
  // How far the player has moved to the right. In the last frame of a stretch its device is already let go.
  double moved_during(Stretch stretch) { return places[stretch.last - 1].x - places[stretch.first].x; }
};

TEST_F(RecordedRun, EndsOnTheSamePixel) {
  const files::Path file = files::save_folder() / "run.keys";
  std::filesystem::create_directories(files::save_folder());
  replay::record(file);
  run(a_person);
  const std::vector<Place> first_time = places;
  EXPECT_GT(moved_during(by_keys), 50);
  EXPECT_LT(moved_during(by_pad), -50);
  EXPECT_GT(moved_during(by_fingers), 50);

  replay::play(file);
  run(the_file);
  EXPECT_EQ(places, first_time);
}
