#pragma once
// The title: the chef in his dark living room, and a television for each of the three saves.
//
//   title_lamp.cpp     how it begins: in the dark, until the lamp is on
//   title.cpp          how a slot is chosen or deleted, and the game left
//   title_punch.cpp    how the chef is punched
//   title_look.cpp     how it looks
//   title_prompts.cpp  which keys do what
//   title_props.h      what else is in the room

#include <string>
#include <string_view>

#include "engine/world.h"
#include "input/keys.h"
#include "sound/events.h"

// The menu of the title. Its sprite is the chef.
struct obj_mainmenu : Instance, Keys {
  KIND(obj_mainmenu, Instance)

  enum { in_the_dark, flickers, chooses, has_chosen, asks_to_delete, asks_to_quit } state = in_the_dark;
  int currentselect = 0;    // the chosen slot, 0 to 2; -1 until the lights are on
  int optionbuffer = 0;     // frames for which the start key does not open the options
  double extrauialpha = 0;  // opacity of everything that is not part of the room

  // The lamp
  int jumpscarecount = 0;  // frames in the dark without a key
  bool dark = false;       // the lamp, which flickers before it stays on, is off
  int darkcount = 0;       // changes between light and dark still to come

  // The panel that shows the slot's progress
  double percvisual = 0;   // the number on the panel, which counts up or down to the slot's
  int perstatus_icon = 0;  // the frame of its picture there

  void create() override;
  void alarm(int which) override;
  void step() override;
  void clean_up() override;
  void draw() override;
  void draw_screen() override;

 private:
  enum Alarms { enters_slot, gets_angry };
  static constexpr double middle_x = 480, middle_y = 270;  // the middle of the room
  bool options_key_is_held_ = false;  // the key that closed the options: X is both "back" and "quit"
  int visualselect = 0;               // the slot to which the chef has turned: he follows the chosen one step by step
  int darkbuffer = 0;                 // frames until the lamp goes on or off

  // The questions whether to delete the slot, and whether to quit
  enum Answer { yes, no };
  int deleteselect = no, exitselect = no;  // the chosen answers
  int deletebuffer = 0;                    // frames for which "yes" has been held
  SoundEvent bombsnd;                      // the fuse that burns meanwhile
  double index = 0;                        // frame of the pictures beside a question

  // The chef's reaction to a punch
  int angrybuffer = 0;    // frames for which he stays angry
  double savedindex = 0;  // the frame of his picture before it
  double vsp = 0;         // of his hop

  void note_options_key();
  void sound_the_fuse();
  void choose();
  void turn(int move);
  Sprite resting_pose() const;  // the chef looks at the television to which he has turned
  void face_the_slot();
  void take_slot();
  void enter_slot();
  int chosen_answer(int before) const;  // left is yes, right is no
  void ask_to_delete();
  void delete_slot();
  void ask_to_quit();
  void follow_the_slot();

  // title_lamp.cpp
  void wait_in_the_dark();
  void flicker();
  void switch_lamp();
  void begin_to_choose();

  // title_punch.cpp
  bool is_punched() const;
  void look_for_punches();
  void punch(double punch_x, double punch_y);
  void get_angry();
  void recover_from_punch();
  void hop();

  void draw_prompts() const;  // title_prompts.cpp

  // title_look.cpp
  void draw_status() const;
  void draw_open_question() const;
  void draw_question(const std::string& text, Sprite beside, double from_middle, int select) const;
};

void set_preview(int slot, const class Ini& game);  // what the title shows of slot 1, 2 or 3
int judgement_frame(std::string_view judgement);    // frame of the judgement's stamp; -1 if there is none of that name
