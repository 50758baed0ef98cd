#pragma once
// Random input: presses bound keys on the keyboard or a pad, and touches the screen. Now and then it unplugs the pad,
// changes the window's size or focus, types and clicks.

#include <deque>
#include <optional>

#include "engine/chance.h"
#include "engine/input.h"
#include "input/bindings.h"

class RandomInput {
 public:
  explicit RandomInput(unsigned seed) : luck_(seed) { take_up_a_device(); }
  input::Snapshot next();  // of the next frame

 private:
  // How a key is pressed: some are held, as in a run, others tapped.
  struct Habit {
    bind::Name binding;
    int longest;  // frames for which it is down at most
    int pause;    // frames for which it is up at most
    bool down = false;
    int frames_left = 0;  // until it goes up or down
  };

  void take_up_a_device();
  void change_window();
  void touch_screen();
  void move_mouse();
  void aim(float& x, float& y);

  void press_by_chance(input::Snapshot& now);
  void follow(Habit& habit, input::Snapshot& now);
  void press(bind::Name name, input::Snapshot& now);
  void plan_restart();

  // binding, longest, pause
  Habit ahead_{bind::player_right, 300, 60}, back_{bind::player_left, 60, 300};
  Habit habits_[16] = {{bind::player_up, 40, 200},         {bind::player_down, 40, 200},
                       {bind::player_attack, 400, 60},     {bind::player_jump, 30, 100},
                       {bind::player_slap, 10, 150},       {bind::player_taunt, 5, 200},
                       {bind::player_shoot, 10, 500},      {bind::player_groundpound, 10, 500},
                       {bind::player_superjump, 60, 1000}, {bind::menu_start, 5, 2000},
                       {bind::menu_select, 10, 300},       {bind::menu_up, 10, 300},
                       {bind::menu_down, 10, 300},         {bind::menu_left, 10, 1000},
                       {bind::menu_right, 10, 1000},       {bind::menu_reset_binds, 5, 2000}};
  std::deque<std::optional<bind::Name>> planned_;  // what the next frames press, instead of the habits
  enum { keys, buttons, touching } device_ = keys;
  static constexpr int slot = 2;  // of the pad
  input::Snapshot lasting_;       // input that stays from frame to frame: fingers, the mouse, the window
  Chance luck_;
};
