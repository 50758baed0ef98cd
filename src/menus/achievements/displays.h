#pragma once
// How the player sees his achievements: their medals and texts, and the page of the pause with those of the run.
// captioned.h has the plaques on the tower's walls.

#include <string>
#include <vector>

#include "engine/world.h"
#include "input/keys.h"

struct achievement_record;

int medal_frame(const achievement_record& record);  // in the sheet of medals: the medal, or its dark copy
const std::string& title_of_achievement(const std::string& name);
std::string words_of_achievement(const std::string& name);  // what has to be done for it

// The achievements of the level or the boss that is being played; empty where there are none.
std::vector<const achievement_record*> achievements_of_run();

// The page of the pause menu that shows them.
struct obj_achievement_pause : Instance, Keys {
  KIND(obj_achievement_pause, Instance)
  static constexpr int back = -1;
  int achievement = 0;  // the chosen one, or `back`

  void create() override;
  void alarm(int) override { destroy(*this); }
  void step() override;
  void draw_screen() override;

 private:
  enum Alarms { closes };
  std::vector<const achievement_record*> achievements;
  int yoffset = 0;  // how far the backdrop has drifted, in pixels

  void choose();
  void draw_medals(double middle, double row_y) const;
};
