#pragma once
// Sheets that show many of the game's pictures at once:
//   ./play --shot room=rm_blank make=obj_wardrobe out.png    the chef in all his clothes
//   ./play --shot room=rm_blank make=obj_fireworks out.png   every puff, cloud and piece
//   ./play --shot room=rm_blank make=obj_menagerie size=1280x1080 out.png   every enemy in all its looks

#include <functional>
#include <string>
#include <vector>

#include "engine/world.h"

struct obj_wardrobe : Instance {
  KIND(obj_wardrobe, Instance)
  void create() override { depth = -1000; }  // in front of all else
  void draw_screen() override;
};

struct obj_menagerie : Instance {
  KIND(obj_menagerie, Instance)
  void create() override { depth = -1000; }
  void draw_screen() override;
};

struct obj_fireworks : Instance {
  KIND(obj_fireworks, Instance)
  void create() override;
  void step() override;
  void draw() override;
  void draw_screen() override;

 private:
  struct Effect {
    std::string name;
    std::function<void(Point at)> make;
  };
  std::vector<Effect> effects;
};
