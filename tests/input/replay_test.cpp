#include "engine/replay.h"

#include "input/bindings.h"
#include "input/devices.h"
#include "input/touch.h"
#include "tests/person.h"
#include "tests/stage.h"

struct RecordedRun : Person {
  using Places = std::vector<std::pair<double, double>>;  // of the player, frame by frame
  struct Run {
    Stage s{{"..............................",
             "..............................",
             "P.............................",
             "##############################"}};
    Places places;
    Run() {
      make<obj_inputAssigner>();
      make<obj_touch>();
    }
    // Plays frames with the input of the person, or with that of the recording that is played back.
    void play(int frames) {
      for (int i = 0; i < frames; ++i) {
        platform::take_events();
        input::set(replay::next(platform::take_input()));
        app::step();
        const auto* player = first<obj_player1>();
        if (player) places.emplace_back(player->x, player->y);
        else places.emplace_back();  // the notice of a lost pad has frozen him
      }
    }
    // Lets the person steer, and then jump, too. Returns how far the player gets to the right, in pixels.
    double run_and_jump(auto steer, auto jump) {
      const double start = places.back().first;
      steer();
      play(15);
      jump();
      play(20);
      return places.back().first - start;
    }
  };
  static constexpr double far = 50;

  ~RecordedRun() override {
    replay::stop();
    frame_clock = {};
    scr_initinput(Ini());
  }

  static void play_by_keys(Run& run) {
    const double way = run.run_and_jump([] { key(true, SDL_SCANCODE_RIGHT, SDLK_RIGHT); },
                                        [] { key(true, SDL_SCANCODE_Z, SDLK_z); });
    EXPECT_GT(way, far);
    key(false, SDL_SCANCODE_RIGHT, SDLK_RIGHT);
    key(false, SDL_SCANCODE_Z, SDLK_z);
  }
  static void play_by_pad(Run& run) {
    VirtualPad pad;
    run.play(5);
    const double way = run.run_and_jump([&] { pad.push(SDL_CONTROLLER_AXIS_LEFTX, -0.8); },
                                        [&] { pad.press(SDL_CONTROLLER_BUTTON_A); });
    EXPECT_LT(way, -far);
  }
  static void answer_notice_of_lost_pad(Run& run) {
    key(true, SDL_SCANCODE_RETURN, SDLK_RETURN);
    run.play(1);
    key(false, SDL_SCANCODE_RETURN, SDLK_RETURN);
  }
  static void play_by_fingers(Run& run) {
    const auto touch_joystick = [](int with) { finger(SDL_FINGERDOWN, with, 0.24f, 0.74f); };  // its right side
    const auto touch_jump_button = [] { finger(SDL_FINGERDOWN, 2, 0.88f, 0.8f); };
    touch_joystick(0);  // only makes the controls appear
    run.play(10);
    const double way = run.run_and_jump([&] { touch_joystick(1); }, touch_jump_button);
    EXPECT_GT(way, far);
    lose_focus();
  }
};

TEST_F(RecordedRun, EndsOnTheSamePixel) {
  const files::Path file = files::save_folder() / "run.keys";
  std::filesystem::create_directories(files::save_folder());
  replay::record(file);
  Places first_time;
  {
    Run run;
    run.play(5);
    for (auto* part : {play_by_keys, play_by_pad, answer_notice_of_lost_pad, play_by_fingers}) {
      part(run);
      run.play(5);
    }
    first_time = run.places;
  }
  replay::play(file);
  Run again;
  again.play(static_cast<int>(first_time.size()));
  EXPECT_EQ(again.places, first_time);
}
