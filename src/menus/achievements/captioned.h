#pragma once
// What the player can read in the tower: plaques with medals (plaques.cpp) and a dresser (dresser.cpp).

#include <string>

#include "engine/fields.h"
#include "engine/world.h"

struct Outfit;
struct obj_player;

// Something that shows a caption at the foot of the screen while the player stands in front of it.
struct Captioned : Instance {
  KIND(Captioned, Instance)
  std::string texttitle, textdesc;
  Captioned();
  void draw_screen() override;

 protected:
  void fade_caption(bool shows);  // in or out, by one frame

 private:
  double textalpha = 0;
};

// A plaque on a wall. It shows the medal of its achievement.
struct obj_achievementviewer : Captioned {
  KIND(obj_achievementviewer, Captioned)
  FIELDS(achievement)
  std::string achievement = "entrance1";
  bool collision = false;  // its caption shows: the player stands at this plaque, and no other is nearer
  obj_achievementviewer();
  void create() override;
  void room_start() override { show_medal(); }
  void step() override;
  void show_medal();  // as it is now: won, or still dark

 private:
  bool is_nearest_to(const obj_player& player) const;
  void show_unknown();
};

// A dresser. Each press of up gives the player the next outfit that he owns.
struct obj_palettedresser : Captioned {
  KIND(obj_palettedresser, Captioned)
  obj_palettedresser();
  void create() override;
  void room_start() override;
  void step() override;
  void draw_screen() override;

 private:
  void describe(const Outfit& outfit);
  void change_clothes(obj_player& player);
};
