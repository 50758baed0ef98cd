#pragma once
// Who watches the fights of the second and the third floor, and how the day goes by there. They show how a fight
// stands, and take no part in it.

#include "engine/world.h"

// Sees who is struck.
struct Onlooker : Instance {
  KIND(Onlooker, Instance)
  void step() override;

 protected:
  double lost = 0;            // the share of his first lives that the guard has lost
  bool over = false;          // all of them
  int hurray = 0, ouch = 0;   // frames for which a blow is felt: the guard's, the player's
  int watched = 0;            // frames
  bool second_half() const { return lost >= 0.5; }
  Point eyes(double x, double y) const;  // how far they turn to the player

 private:
  int player_hp_ = 6;
};

// Swings where something goes off, and is lit for the second half.
struct obj_stagelamp : Onlooker {
  KIND(obj_stagelamp, Onlooker)
  obj_stagelamp();
  void step() override;
  void draw() override;

 private:
  double swing_ = 0, speed_ = 0;
};

// The audience in the tent. It ducks, cheers, and goes over to the player, a paper hat at a time. In the second half
// the lights go out, and two spots follow the fight.
struct obj_circuscrowd : Onlooker {
  KIND(obj_circuscrowd, Onlooker)
  void step() override;
  void draw() override;

 private:
  static constexpr int rows = 3, seats = 18;
  double rises_[rows][seats] = {};
  double card_ = 0;  // how far the jury's are up
  double dark_ = 0;
  Point spots_[2] = {{480, 300}, {480, 300}};
  void draw_guest(int row, int seat, Colour light) const;
  void draw_spots() const;
};

// Evening in the yard: the sun goes down with his lives. In two jars his family looks on, and over the fence a cow.
struct obj_yardevening : Onlooker {
  KIND(obj_yardevening, Onlooker)
  void step() override;
  void draw() override;

 private:
  double gone_ = 0;  // of the day
};
struct obj_yardfamily : Onlooker {
  KIND(obj_yardfamily, Onlooker)
  void step() override;
  void draw() override;

 private:
  double rise_ = 0;
};
struct obj_yardcow : Onlooker {
  KIND(obj_yardcow, Onlooker)
  void step() override;
  void draw() override;

 private:
  double ducks_ = 0;
};
