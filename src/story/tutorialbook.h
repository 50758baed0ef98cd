#pragma once

#include <string>

#include "frame/marks.h"
#include "presentation/hud/bubble.h"

// The granny, who gives a tip to a player who stands before her. Placed like a player: 46 pixels above the floor.
struct obj_tutorialbook : Speaker {
  KIND(obj_tutorialbook, Speaker)
  FIELDS(text)
  std::string text;        // a key of the language file; a granny without one is removed
  bool showgranny = true;  // false: there is only her bubble, whose words somebody else sets (computer.h)
  Bubble bubble;

  obj_tutorialbook();
  void room_start() override { choose_words(); }
  void step() override;
  void draw() override;
  void draw_screen() override { bubble.draw(); }
  bool speaks() const override { return bubble.text_state != Bubble::hidden; }

 private:
  bool donepanic = false;  // she has heard that it is pizza time
  std::string language;    // of the words in the bubble
  int voicecooldown = 0;   // frames until she may speak again. It stops at 1 until the player has left

  void choose_words();
  void keep_words_up_to_date();
  void greet(bool has_visitor);
};

// Keeps one granny of the room, chosen by chance, and removes the others.
void scr_random_granny();
