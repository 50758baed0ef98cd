#pragma once
// Who gives tips: the granny in her chair, and the computer that knows the save file.

#include "engine/room.h"
#include "frame/marks.h"
#include "presentation/hud/bubble.h"

// Tells how something is done to who stands before it. Placed like a player: 46 above the floor.
struct obj_tutorialbook : Speaker {
  KIND(obj_tutorialbook, Speaker)
  std::string text;  // a key of the language file; a granny without one goes when the room starts
  bool showgranny = true;
  Bubble bubble;
  int voicecooldown = 0;

  FIELDS(text)
  obj_tutorialbook();
  void room_start() override;
  void step() override;
  void draw() override;
  void draw_screen() override { bubble.draw(); }
  bool speaks() const override { return bubble.text_state != Bubble::hidden; }

 private:
  bool donepanic = false;
  std::string language;  // in which it speaks

  void talk(bool listened_to);
};

// Of the grannies of a floor one stays, by chance.
void scr_random_granny();

// Two pages of what this save has found, and of how often it hurt.
struct obj_computer : Instance {
  KIND(obj_computer, Instance)
  int toppins = 0, secrets = 0, treasure = 0, achievements = 0, palettes = 0, damage = 0;
  int text = 0;  // the page
  Ref<obj_tutorialbook> grannyID;

  obj_computer();
  void create() override;
  void room_start() override;
  void step() override;
  void update_text();

 private:
  void read_save();
};
