#pragma once
// A question over whatever shows, until somebody has said yes or no. Whoever lies below it asks whether there is one.
//
//   ask(lang_get_value_newline("editor_unsaved"), leave, stay);

#include <functional>
#include <string>

#include "engine/world.h"
#include "input/keys.h"

struct obj_question : Instance, Keys {
  KIND(obj_question, Instance)
  std::string text;
  std::function<void()> agreed, declined;
  int select = 1;  // 0 yes, 1 no

  obj_question();
  void step() override;
  void draw_screen() override;
  virtual std::string words() const { return text; }
  virtual void yes() { agreed(); }
  virtual void no() { if (declined) declined(); }

 private:
  float mouse_x_;  // when it was moved last
  bool point_at_answer();
};

// Unless there is a question already.
void ask(std::string text, std::function<void()> agreed, std::function<void()> declined = {});
