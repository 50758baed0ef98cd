#pragma once
// The title: the chef in his dark living room, and a television for each of the three saves. title.cpp is
// what it does, title_look.cpp how it looks, title_props.h what else stands in the room.

#include <string>
#include <string_view>

#include "engine/world.h"
#include "input/keys.h"
#include "sound/events.h"

// Its sprite is the chef.
struct obj_mainmenu : Instance, Keys {
  KIND(obj_mainmenu, Instance)

  enum { in_the_dark, flickers, chooses, has_chosen, asks_to_delete, asks_to_quit } state = in_the_dark;
  int currentselect = 0;  // the slot; -1 until the lights are on
  int visualselect = 0;   // the one that the chef has turned to
  int optionbuffer = 0;   // frames in which start opens no options
  int jumpscarecount = 0;

  bool dark = false;
  int darkcount = 0, darkbuffer = 0;  // flickers to come, frames to the next

  int deleteselect = 1, exitselect = 1;  // 0 yes, 1 no
  int deletebuffer = 0;                  // frames for which select has been held
  SoundEvent bombsnd;

  double percentage = 0, percvisual = 0;  // of the slot, and what the panel has counted up to
  int perstatus_icon = 0;
  double extrauialpha = 0;  // of all that is not the room
  double index = 0;         // frame of the pictures beside a question

  // Being punched
  int angrybuffer = 0;
  double savedindex = 0, vsp = 0;

  void create() override;
  void alarm(int which) override;
  void step() override;
  void clean_up() override;
  void draw() override;
  void draw_screen() override;

  void punch(double punch_x, double punch_y);

 private:
  bool closes_options_ = false;  // with a key that is still held: X is both "back" and "quit"

  void wait_in_the_dark();
  void flicker();
  void choose();
  void turn(int move);
  void take_the_punch();
  void face_the_slot();
  void take_slot();
  void ask_to_delete();
  void delete_slot();
  void ask_to_quit();
  void follow_the_slot();
  void feel_punches();

  void draw_prompts() const;
  void draw_status() const;
  void draw_question(const std::string& text, Sprite beside, double from_middle, int select) const;
};

void set_preview(int slot, const class Ini& game);  // what the title shows of slot 1, 2 or 3
int judgement_frame(std::string_view judgement);    // of its stamp; -1: there is none of that name
