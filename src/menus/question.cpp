/*
 * Lets left and right pick the answer, and jump give it.
 */
#include "menus/question.h"

#include "input/read.h"

DEFINE_KIND(obj_question)

void obj_question::step() {
  scr_menu_getinput(*this);
  if (key_left2) select = agree;
  // Wins if both directions are pressed.
  if (key_right2) select = decline;
  if (key_jump) answer();
}

void obj_question::answer() {
  if (select == agree) yes();
  else no();
  // Comes last, so the question still exists while yes() or no() runs.
  destroy(*this);
}
