#pragma once
// The displays of what the player has earned: a page of the pause (displays.cpp), plaques on the tower's walls
// (plaques.cpp) and a dresser (dresser.cpp).

#include <string>
#include <vector>

#include "engine/fields.h"
#include "engine/world.h"
#include "input/keys.h"

struct achievement_record;

int medal_frame(const achievement_record& record);  // in the sheet of medals: the medal, or its dark copy
const std::string& title_of_achievement(const std::string& name);
std::string words_of_achievement(const std::string& name);  // what has to be done for it

// The achievements of the level or the boss that is being played; empty where there are none.
std::vector<const achievement_record*> achievements_of_run();

// The page of the pause menu that shows these achievements.
struct obj_achievement_pause : Instance, Keys {
  KIND(obj_achievement_pause, Instance)
  static constexpr int back = -1;
  enum Alarms { closes };
  std::vector<const achievement_record*> achievements;
  int achievement = 0;  // the chosen one, or `back`
  int yoffset = 0;      // how far the backdrop has drifted, in pixels

  void create() override;
  void alarm(int) override { destroy(*this); }
  void step() override;
  void draw_screen() override;

 private:
  void choose();
};

// Something that shows a caption at the foot of the screen while the player stands in front of it.
struct Captioned : Instance {
  KIND(Captioned, Instance)
  std::string texttitle, textdesc;
  double textalpha = 0;
  Captioned();
  void draw_screen() override;
};

struct obj_player;

// A plaque on a wall of the tower. It shows the medal of its achievement.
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
};

struct Outfit;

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
