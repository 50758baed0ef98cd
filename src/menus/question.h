#pragma once
// A question over the rest of the screen, until the player has answered yes or no. The menus below it do nothing while
// an obj_question exists.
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

// Asks a question in the level editor, where the mouse can answer it, too. Does nothing while another question shows.
void ask(std::string text, std::function<void()> agreed, std::function<void()> declined = {});
