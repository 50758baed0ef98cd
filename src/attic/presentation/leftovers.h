#pragma once
// Effects, texts and props of earlier editions. No code makes them, but a room may place them.

#include "enemies/framework/baddie.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/television.h"
#include "presentation/music.h"
#include "presentation/scenery/darkness.h"

// A drop of sweat on the brow of a scared enemy.
struct obj_sweat : Instance {
  KIND(obj_sweat, Instance)
  Ref<obj_baddie> followid;
  void create() override;
  void step() override;
};

// A piece of pizza debris, under an older name.
struct object189 : obj_pizzadebris {
  KIND(object189, obj_pizzadebris)
};

// A white flash over the whole picture.
struct obj_flash : Instance {
  KIND(obj_flash, Instance)
  double fadealpha = 1;
  void step() override;
  void draw() override;
};

// A circle that grows until it fills the picture.
struct obj_doortransition : Instance {
  KIND(obj_doortransition, Instance)
  double by = 1;       // growth a frame
  double until = 60;   // scale at which it ends
  bool stays = false;  // it is not removed then
  void create() override;
  void step() override;
};

// One that grows more slowly, and stays.
struct obj_doortransitionend : obj_doortransition {
  KIND(obj_doortransitionend, obj_doortransition)
  obj_doortransitionend();
};

// One that shrinks.
struct obj_doortransition2 : obj_doortransition {
  KIND(obj_doortransition2, obj_doortransition)
  obj_doortransition2();
};

// The afterimage of an older enemy. All afterimages blink together.
struct obj_afterimage : Instance {
  KIND(obj_afterimage, Instance)
  void create() override;
  void alarm(int which) override;

 private:
  enum { ends, hides, shows };  // alarms
};

// Resets the score for stylish fights when it is made.
struct obj_stylebar : Instance {
  KIND(obj_stylebar, Instance)
  void create() override;
};

// Pushes its prompts to the television once a run, as soon as its condition holds.
struct obj_tvtrigger : Instance {
  KIND(obj_tvtrigger, Instance)
  std::vector<tv_prompt> prompt_array;
  std::function<bool(obj_tvtrigger&)> prompt_condition;  // by default: a player touches it
  void create() override;
  void room_start() override;
  void step() override;
};

// Television noise in the place of a boss's health.
struct obj_bosshealth : Instance {
  KIND(obj_bosshealth, Instance)
  void create() override;
};

// A face that looks in at the lower right corner.
struct obj_Ovavazuz : Instance {
  KIND(obj_Ovavazuz, Instance)
  bool up = true;  // false: it goes again
  double Oy = 0;   // height of its visible part, in pixels
  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

// The older name of the music controller.
struct obj_musicOLD : obj_music {
  KIND(obj_musicOLD, obj_music)
};

// A light that shrinks until it is gone.
struct obj_lightsource_expand : obj_lightsource {
  KIND(obj_lightsource_expand, obj_lightsource)
  double accel = 5;  // pixels a frame by which it shrinks
  void step() override;
};

// A piece of the far background, which falls out of the picture the first time that the player comes by in pizza time.
struct obj_world5dara : Instance {
  KIND(obj_world5dara, Instance)
  double drop = 0, speed = 0;  // how far it has fallen, and how fast it falls
  void create() override;
  void room_start() override;
  void step() override;
};

// Text in a room.
struct obj_text : Instance {
  KIND(obj_text, Instance)
  FIELDS(text, textcolor, font, xorigin, yorigin)
  std::string text;
  Colour textcolor = white;
  std::string font = "bigfont";  // a key of the language's letters
  int xorigin = 1, yorigin = 1;  // 0 left or top, 1 centred, 2 right or bottom
  void draw() override;
};

// A picture of the credits.
struct obj_creditimages : Instance {
  KIND(obj_creditimages, Instance)
  obj_creditimages();
};

// A customer who only stands there.
struct obj_pizzacustomer : Thing {
  KIND(obj_pizzacustomer, Thing)
  obj_pizzacustomer();
  void step() override;
};
