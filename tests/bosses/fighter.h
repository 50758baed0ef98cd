#pragma once
// Somebody who wins boss fights. In every frame he looks at what a person sees (places, how fast they change,
// pictures, who blinks), and answers with keys. He writes to nothing, and knows no timer, deck or chance.
//
//   Fighter chef(stage, painter);
//   while (chef.fights()) {}
//
// He keeps out of the way of what is dangerous: for each thing that he could do now he imagines how all would move on,
// and takes what keeps him whole the longest. Where there is time he goes for whoever blinks, and dashes into him.
//
// A new boss is a `Manners` with the pictures that mean harm. What is peculiar about him goes into `thinks`, which may
// choose a place to be, or press a key himself.

#include <functional>
#include <map>
#include <vector>

#include "tests/stage.h"

struct Fighter;

struct Manners {
  struct Harm {
    Sprite picture;
    double hsp = 0, vsp = 0;  // how it will move, once this picture has ended: forward and down
    double wider = 0;         // a person keeps so much farther from it
    double ahead = 0;         // and so much on the side that it faces
    bool any_time = false;    // the picture does not say when
    int from = 0;             // the drawing with which it begins: until then it may be touched,
                              // unless it only rests between two hops
    const Kind* of = nullptr;  // only if it is one
    // In a ring only
    double gains = 0;         // speed on the floor, each frame
    double hop = 0;           // speed with which it rises again from the floor,
    int rests = 0;            // after so many frames
    double leap = 0;          // and from a wall
  };
  std::vector<Harm> harms;
  std::vector<Sprite> open;                   // in which the boss takes a blow without a blink
  std::vector<Sprite> breaks;                 // his dash breaks them, until they show their last picture
  bool throws_others = false;                 // the boss is out of reach: what stands about is thrown at him
  bool in_a_ring = false;                     // harm falls to the floor there, and is stopped by walls
  int trusts = 0;                             // frames for which he believes in an opening; 0: always
  int leaps_at = 13;                          // frames before something reaches him,
  int leaps_to_safety_at = 0;                 // or so many, if then nothing does at all,
  int parries_at = 0;                         // and for what he cannot get away from
  std::function<void(Fighter& chef)> thinks;  // before he decides
};

// Between two boxes, the way along which it is more; below 0 where they overlap
int air_between(const Box& one, const Box& other);

struct Fighter {
  Stage& stage;
  Manners boss;  // a copy: what it remembers belongs to this fight
  double wants = 480;  // where he would like to stand
  bool dares = true;   // to dash at what he could grab
  bool knows = false;  // what to press: his `boss.thinks` has done it in this frame
  int frames = 0;      // that he has fought

  Fighter(Stage& stage, Manners boss) : stage(stage), boss(std::move(boss)) {}
  const Instance* sees(Sprite picture) const;  // the first such thing
  bool fights();  // one frame; false once the fight has an end, good or bad
  void fight(int at_most) {
    while (at_most-- > 0 && fights()) {}
  }

  const Instance* prey() const { return prey_; }

 private:
  struct Seen {
    Box box;
    double hsp = 0, vsp = 0, gains_h = 0, gains_v = 0;  // speeds, and how these change
    int waits = 0;                                      // frames until then
    bool harmless = false;                              // so long
    int margin = 0;                                     // by which he keeps away from what may go off
    std::vector<Box> way;                               // in a ring: frame by frame
    Box after(int frames) const;
  };
  struct Before {
    Point at, speed;
    int blinked = -1000, faded = -1000;  // when last: he is open, or feels nothing yet
    int opened = 0;                      // when he began to blink
  };
  struct Plan {
    int way;  // -1, 0, 1
    bool jump, dash = false;
  };
  std::map<Id, Before> before_;
  std::vector<Seen> harms_;
  const Instance* prey_ = nullptr;
  int trusts_ = 0;      // frames that he still has to reach it
  int bold_since_ = 0;  // when he last saw a blow felt
  Seen prey_moves_;

  void look();
  Seen note(const Instance& thing);
  double safe_for(const Plan& plan, bool when_struck = false) const;
  Plan best_of(std::initializer_list<Plan> plans) const;
  bool meets_prey(int way) const;
  bool goes_in();
  void throw_at_boss();
  void press(const Plan& plan);
};
