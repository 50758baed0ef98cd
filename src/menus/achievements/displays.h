#pragma once
// Where the player looks at what he has earned: in the pause, on the tower's walls, and in the dresser.

#include <string>
#include <vector>

#include "engine/world.h"
#include "input/keys.h"

struct achievement_record;

// Those of the level or the boss that is being played. None where there is no sheet of them.
std::vector<const achievement_record*> achievements_of_run();

// Shows them over the pause, until it is left.
struct obj_achievement_pause : Instance, Keys {
  KIND(obj_achievement_pause, Instance)
  static constexpr int back = -1;
  std::vector<const achievement_record*> achievements;
  int achievement = 0;  // which is chosen, or `back`
  int yoffset = 0;

  void create() override;
  void alarm(int) override { destroy(*this); }
  void step() override;
  void draw_screen() override;
};

// Explains itself at the foot of the screen to who stands before it.
struct Captioned : Instance {
  KIND(Captioned, Instance)
  std::string texttitle, textdesc;
  double textalpha = 0;
  Captioned();
  void draw_screen() override;
};

// A plaque. Sheet and picture are those of its achievement.
struct obj_achievementviewer : Captioned {
  KIND(obj_achievementviewer, Captioned)
  FIELDS(achievement)
  std::string achievement = "entrance1";
  bool collision = false;  // the player stands at it, and no nearer one

  obj_achievementviewer();
  void create() override;
  void room_start() override;
  void step() override;
};

// The next outfit that is owned, with each press of up.
struct Outfit;
struct obj_player;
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
