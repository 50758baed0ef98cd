#pragma once
// A question over whatever shows, until the player has said yes or no. The things below it ask whether there is one.
//
//   ask(lang_get_value_newline("editor_unsaved"), leave, stay);

#include <functional>
#include <string>

#include "engine/world.h"
#include "input/keys.h"

struct obj_question : Instance, Keys {
  KIND(obj_question, Instance)
  int select = 1;  // 0 yes, 1 no

  void step() override;
  virtual void yes() {}
  virtual void no() {}

 protected:
  void answer();
};

// The question of the level editor, which leaves the mouse in the player's hand. Does nothing while another one shows.
void ask(std::string text, std::function<void()> agreed, std::function<void()> declined = {});
