#pragma once
// The granny who gives tips, and the computer that shows what is in the save file.

#include "engine/room.h"
#include "frame/marks.h"
#include "presentation/hud/bubble.h"

// The granny. She gives a tip to a player who stands before her. Placed like a player: 46 pixels above the floor.
struct obj_tutorialbook : Speaker {
  KIND(obj_tutorialbook, Speaker)
  FIELDS(text)
  std::string text;  // a key of the language file; a granny without one is removed
  bool showgranny = true;  // false: she is invisible, and a computer sets the words of her bubble
  Bubble bubble;
  int voicecooldown = 0;  // frames until she may speak again. The last one ends only when the player has left

  obj_tutorialbook();
  void room_start() override { choose_words(); }
  void step() override;
  void draw() override;
  void draw_screen() override { bubble.draw(); }
  bool speaks() const override { return bubble.text_state != Bubble::hidden; }

 private:
  bool donepanic = false;  // she has heard that it is pizza time
  std::string language;  // of the words in the bubble

  void choose_words();
  void look_after_player(bool is_there);
};

// Keeps one granny of the room, chosen by chance, and removes the others.
void scr_random_granny();

// A computer with two pages: what this save has found and won, and how often the player was hurt.
struct obj_computer : Instance {
  KIND(obj_computer, Instance)
  // What the save has
  int toppins = 0, secrets = 0, treasure = 0, achievements = 0, palettes = 0;
  int damage = 0;  // how often the player was hurt
  int page = 0;  // the page that is shown: 0 or 1
  Ref<obj_tutorialbook> grannyID;  // the invisible granny whose bubble shows the page

  obj_computer();
  void create() override;
  void room_start() override;
  void step() override;
  void update_text();

 private:
  void read_save();
};
