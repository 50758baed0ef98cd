#pragma once
// A few lines in a white box, typed out while the players stand still; the jump key goes on.
//
//   do_dialog(*this, {dialog_create("Becaw!"), dialog_create("Next!", spr_face, [](Instance& owner) { ... })});

#include <functional>
#include <string>
#include <vector>

#include "frame/marks.h"

struct obj_player;

// A callback runs when the box moves on to its entry; that of the last entry runs when the box closes, too. So of
// several entries the first one's never runs, and the last one's twice. It is given the owner, or else the box.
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

void do_dialog(const Instance& owner, Dialog dialog);  // an empty one opens nothing

// He comes out of the enemy whom he possesses, if any, and leaves it stunned.
void leave_possessed(obj_player& player);

struct obj_dialogcontroller : Interlude {
  KIND(obj_dialogcontroller, Interlude)
  Dialog dialog;
  std::size_t currentdialog = 0;
  std::string currenttext;     // broken into lines
  std::size_t currentpos = 0;  // so many bytes of it are typed
  int textbuffer = 0;          // frames until the next letter
  double dialogheight = 0;
  AnyRef npcID;

  std::string_view displaytext() const { return std::string_view(currenttext).substr(0, currentpos); }
  void lay_out();
  void step() override;
  void destroyed() override;
  void draw_screen() override;

 private:
  int laid_out_for = 0;  // the screen's width

  void go_on();
  void call_back();
};
