#pragma once
// What is in the title's room besides the menu: televisions, a jump scare, the number of the version.

#include "engine/world.h"
#include "sound/held.h"

struct TelevisionPictures {
  Sprite idlespr;      // while it is off
  Sprite transspr;     // while it switches on or off. The last three frames are static
  Sprite selectedspr;  // while its slot is chosen
  Sprite confirmspr;   // once the player has begun to play
};

// The first slot's television; the others derive from it. It shows only static while its slot is empty.
struct obj_menutv : Instance, TelevisionPictures {
  KIND(obj_menutv, Instance)
  int trigger = 0;        // its slot, 0 to 2
  bool selected = false;  // its slot is chosen: set by the menu in every frame
  enum { off, switching, on, confirmed } state = off;

  void create() override;
  void step() override;
  void confirm();  // the player begins to play

 private:
  HeldSound staticsnd{"event:/sfx/ui/tvstatic"};

  bool shows_static() const { return sprite == transspr; }  // also while it switches on or off
  int first_static() const { return frames() - 3; }
  void switch_over(int first_frame);  // begins the transition with this frame of its picture
  void finish_switching();
};
struct obj_menutv2 : obj_menutv {
  KIND(obj_menutv2, obj_menutv)
  obj_menutv2() { trigger = 1; }
  void draw() override {}  // the menu draws it, behind the chef
};
struct obj_menutv3 : obj_menutv {
  KIND(obj_menutv3, obj_menutv)
  obj_menutv3() { trigger = 2; }
};

// Scares a player who has sat in the dark for too long, and then restarts the game.
struct obj_mainmenu_jumpscare : Instance {
  KIND(obj_mainmenu_jumpscare, Instance)
  int counter = 0;  // frames of static
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

struct obj_version : Instance {
  KIND(obj_version, Instance)
  void create() override { depth = 1; }  // under the menu's questions
  void draw_screen() override;
};
