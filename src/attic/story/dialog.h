#pragma once
// A few lines in a white box, typed out while the players stand still. The jump key shows the next one.
//
//   do_dialog(*this, {dialog_create("Becaw!"), dialog_create("Next!", spr_face, [](Instance& owner) { ... })});

#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "frame/marks.h"

struct obj_player;

// The callback runs when the line appears, except for the first line. The callback of the last line also runs when the
// box closes. Its argument is the instance that began the dialog, or the box if that instance is gone.
struct dialog_entry {
  std::string text;
  Sprite portrait;
  std::function<void(Instance& owner)> callback;
};
using Dialog = std::vector<dialog_entry>;
inline dialog_entry dialog_create(std::string text, Sprite portrait = {},
                                  std::function<void(Instance&)> callback = {}) {
  return {std::move(text), portrait, std::move(callback)};
}

void do_dialog(const Instance& owner, Dialog dialog);  // an empty dialog opens no box

// Called before somebody talks to the player. If he is a ghost in an enemy, he steps out of it and leaves it stunned.
void step_out_of_host(obj_player& player);

// The box, which `do_dialog` opens
struct obj_dialogcontroller : Interlude {
  KIND(obj_dialogcontroller, Interlude)
  std::string currenttext;  // the line that is shown, broken to the width of the box

  std::string_view displaytext() const { return std::string_view(currenttext).substr(0, currentpos); }
  void open(const Instance& owner, Dialog lines);
  void step() override;
  void destroyed() override;
  void draw_screen() override;

 private:
  Dialog dialog;
  std::size_t currentdialog = 0;  // index of the line that is shown
  std::size_t currentpos = 0;     // bytes of it that are typed
  int textbuffer = 0;             // frames until the next letter
  double dialogheight = 0;        // of the whole line, in pixels
  AnyRef npcID;                   // the owner
  int laid_out_for = 0;           // width of the screen for which the line was broken

  void lay_out();
  void type_letter();
  void go_on();
  void run_callback();
};
