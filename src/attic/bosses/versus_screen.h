#pragma once
// The title cards of a fight in rounds, and its flashes.

#include "engine/world.h"

struct obj_player;

// Two title cards and a title, which slide in over flames. All of it flashes once the cards are in place.
struct VersusCards {
  double player_x = -415, foe_x = 0, title_y = -400, flames_y = 0;
  int flash_left = 0;  // frames for which they still flash

  void slide_in(double foe_stops_at);  // a frame of it
  void draw_flames(double width, double height) const;
  bool in_place() const { return player_x >= 0; }  // until then, the fighters are shadows
  bool flashes() const { return flash_left > 0; }
};

// A title card of the player against the prankster. Everything else is frozen until it is over.
struct obj_vsscreen : Instance {
  KIND(obj_vsscreen, Instance)
  void create() override;
  void step() override;
  void alarm(int which) override;
  void draw() override;

 private:
  Frozen stopped_;
  VersusCards cards_;
};

// A white flash that slowly fades.
struct obj_bossdefeatflash : Instance {
  KIND(obj_bossdefeatflash, Instance)
  double fade = 1;
  void create() override { depth = -100; }
  void step() override;
  void draw() override;
};

// The flash around a player whose super attack begins.
struct obj_finishereffect : Instance {
  KIND(obj_finishereffect, Instance)
  Ref<obj_player> playerid;
  void create() override;
  void end_step() override;
  void animation_end() override { remove(*this); }
};
