#pragma once
// The title: the chef in his dark living room, and a television for each of the three saves.
//
//   title_lamp.cpp       how it begins: in the dark, until the lamp is on
//   title.cpp            how a slot is chosen
//   title_questions.cpp  how a slot is deleted, and the game left
//   title_punch.cpp      how the chef is punched
//   title_look.cpp       how the room looks
//   title_status.cpp     what is shown of a slot
//   title_prompts.cpp    which keys do what
//   title_props.h        what else is in the room

#include <string>

#include "engine/world.h"
#include "input/keys.h"
#include "sound/held.h"

// The menu of the title. Its sprite is the chef.
struct obj_mainmenu : Instance, Keys {
  KIND(obj_mainmenu, Instance)

  enum { in_the_dark, flickers, chooses, has_chosen, asks_to_delete, asks_to_quit } state = in_the_dark;
  int currentselect = -1;   // the chosen slot, 0 to 2; -1 until the lights are on
  int optionbuffer = 0;     // frames for which the start key does not open the options
  double extrauialpha = 0;  // opacity of everything that is not part of the room
  int jumpscarecount = 0;   // frames in the dark without a key
  bool dark = false;        // the lamp, which flickers before it stays on, is off
  int darkcount = 0;        // changes between light and dark still to come
  double percvisual = 0;    // the percentage that is shown, which counts up or down to the slot's
  int perstatus_icon = 0;   // the frame of the picture beside it

  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override;
  void draw_screen() override;

 private:
  enum Alarms { enters_slot, gets_angry };
  static constexpr double middle_x = 480, middle_y = 270;  // the middle of the room

  // title.cpp
  bool options_key_is_held = false;  // the key that closed the options: X is both "back" and "quit"
  int visualselect = 0;              // the slot to which the chef has turned: he follows the chosen one step by step
  void note_options_key();
  void choose();
  void choose_another_slot(int move);
  void turn_towards_slot();
  Sprite resting_pose() const;  // the chef looks at the television to which he has turned
  void face_the_slot();         // the chef looks at the chosen one at once, even in the middle of a turn
  void take_slot();
  void enter_slot();

  // title_lamp.cpp
  int darkbuffer = 0;  // frames until the lamp goes on or off
  void wait_in_the_dark();
  void turn_on_lamp();
  void flicker();
  void switch_lamp();
  void begin_to_choose();

  // title_questions.cpp
  enum Answer { yes, no };
  int deleteselect = no, exitselect = no;  // the chosen answers
  int deletebuffer = 0;                    // frames for which "yes" has been held
  // The fuse that burns meanwhile
  HeldSound bombsnd{"event:/sfx/ui/bombfuse", HeldSound::fades_out};
  double index = 0;                     // frame of the pictures beside a question
  int chosen_answer(int before) const;  // left is yes, right is no
  void open_delete_question();
  void ask_to_delete();
  void delete_slot();
  void open_quit_question();
  void ask_to_quit();
  void draw_open_question() const;
  void draw_question(const std::string& text, Sprite beside, double from_middle, int select) const;

  // title_punch.cpp
  int angrybuffer = 0;    // frames for which the chef stays angry
  double savedindex = 0;  // the frame of his picture before the punch
  double vsp = 0;         // of his hop
  bool is_punched() const;
  void look_for_punches();
  void punch(double punch_x, double punch_y);
  void get_angry();
  void recover_from_punch();
  void hop();

  void follow_the_slot();  // title_status.cpp
  void draw_status() const;
  void draw_prompts() const;  // title_prompts.cpp
};

void set_preview(int slot, const class Ini& game);  // what the title shows of slot 1, 2 or 3
