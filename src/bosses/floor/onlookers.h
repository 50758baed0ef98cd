#pragma once
// Spectators and scenery of the fights on the second and the third floor. They show how a fight stands, but take no
// part in it.

#include "engine/draw.h"
#include "engine/world.h"

// The parent of all spectators. It notices each hit on the boss and on the player.
struct Onlooker : Instance {
  KIND(Onlooker, Instance)
  void step() override;

 protected:
  int age = 0;            // frames
  double share_lost = 0;  // of the first phase's hits, by the boss: 0 to 1
  bool first_phase_is_over = false;
  bool second_half() const { return share_lost >= 0.5; }
  // Whether the boss, or the player, was hit a short while ago
  bool boss_was_hit() const { return hurray > 0; }
  bool player_was_hit() const { return ouch > 0; }
  Point glance_from(double x, double y) const;  // pixels that eyes at this place turn towards the player

 private:
  int hurray = 0, ouch = 0;  // frames left of the reactions to a hit on the boss, and on the player
  int player_hp = 6;         // in the frame before
  void watch_player();
  void watch_boss();
};

bool explosion_near(double x, double reach);         // `reach`: pixels to each side
Colour mixed(Colour from, Colour to, double share);  // share 0: all `from`, 1: all `to`
inline void glide(double& value, double to, double share) { value += (to - value) * share; }  // that share of the way

// A lantern. It swings when something explodes near it, and is lit in the second half of the first phase.
struct obj_stagelamp : Onlooker {
  KIND(obj_stagelamp, Onlooker)
  obj_stagelamp();
  void step() override;
  void draw() override;

 private:
  double swing = 0, speed = 0;  // degrees, and degrees a frame
};

// The audience in the tent. It ducks from explosions and cheers at hits, and more and more guests put on the player's
// paper hat. In the second half of the first phase the lights go out, and two spotlights follow the fighters.
struct obj_circuscrowd : Onlooker {
  KIND(obj_circuscrowd, Onlooker)
  void step() override;
  void draw() override;

 private:
  static constexpr int rows = 3, seats = 18;
  double rises[rows][seats] = {};  // pixels that each guest rises from the seat
  double cards_raised = 0;         // how far the jury has raised its cards: 0 to 1
  double dark = 0;                 // how dark the tent is: 0 to 1
  Point spot_on_boss{480, 300}, spot_on_player{480, 300};
  void draw_guest(int row, int seat, Colour light) const;
  void move_guests();
};

// The light in the gunslinger's yard, where the sun sinks while he loses hits
struct obj_yardevening : Onlooker {
  KIND(obj_yardevening, Onlooker)
  void step() override;
  void draw() override;

 private:
  double dusk = 0;  // how far the evening has come: 0 is day, 1 is night
};

// A jar from which a part of the gunslinger's family watches. There is one on each side of the yard.
struct obj_yardfamily : Onlooker {
  KIND(obj_yardfamily, Onlooker)
  void step() override;
  void draw() override;

 private:
  double raised_by = 0;  // pixels that the family looks out of the jar, beyond the usual
};

// A cow that looks over the fence
struct obj_yardcow : Onlooker {
  KIND(obj_yardcow, Onlooker)
  void step() override;
  void draw() override;

 private:
  double ducked_by = 0;  // pixels that the cow has ducked behind the fence
};
