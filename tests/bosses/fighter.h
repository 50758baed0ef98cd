#pragma once
// A bot that wins boss fights. In every frame it looks at what a person sees (places, speeds, pictures, who blinks) and
// answers with keys. It changes nothing in the game, and reads no timer, deck or chance.
//
//   Fighter bot(stage, painter);
//   while (bot.play_frame()) {}
//
// For each thing that it could do now, the bot works out how everything would move on, and takes what avoids blows the
// longest. When a boss blinks, it can be hit: the bot dashes into it, if nothing hurts the player before he gets there.
//
// A new boss needs a `Manners` with the pictures that mean danger. What only this boss does goes into `thinks`, which
// may choose a place to stand or press keys itself.

#include <functional>
#include <map>
#include <vector>

#include "tests/bosses/known.h"

struct Boss;
struct Fighter;

struct Manners {
  // How something leaves the floor and the walls again, in a fight `in_a_ring`
  struct Bounce {
    double gains = 0;  // speed gained in each frame on the floor
    double hop = 0;    // upward speed with which it leaves the floor
    int rests = 0;     // frames that it lies on the floor before that, and can hurt
    double leap = 0;   // upward speed with which it leaves a wall
  };
  struct Harm {
    Sprite picture;
    double hsp = 0, vsp = 0;   // speed once this picture has ended: forward and down
    double wider = 0;          // pixels to keep clear of it, on both sides
    bool explodes = false;     // perhaps. The longer no blow has hit the boss, the less the bot keeps clear of it
    bool any_time = false;     // it may begin to move at any moment of this picture
    int from = 0;              // drawing in which it starts to move. Until then only a thing that rests can hurt
    const Kind* of = nullptr;  // counts only for things of this kind
    Bounce bounce;
  };
  std::vector<Harm> harms;

  // Whom the bot attacks
  std::vector<Sprite> open;          // pictures in which the boss can be hit without blinking
  const Kind* other_kind = nullptr;  // the kind of a boss that does not derive from `Boss`
  std::vector<Sprite> breaks;        // things that a dash breaks, until their last drawing
  bool throws_others = false;        // the boss cannot be grabbed: throw other enemies at it

  // How it reckons with time
  bool in_a_ring = false;      // dangerous things fall to the floor, and walls stop them
  int open_for = 0;            // frames for which a blinking boss can be hit; 0: as long as he blinks
  int leaps_at = 13;           // jump when danger is so many frames away
  int leaps_to_safety_at = 0;  // the same for a jump that avoids all danger: it may begin earlier
  int parries_at = 0;          // parry when an unavoidable blow is this many frames away

  std::function<void(Fighter& bot)> thinks;  // called before the bot decides
};

struct Fighter {
  Stage& stage;
  Manners manners;  // a copy, because `thinks` may keep notes about this fight
  int frames = 0;   // since the fight began

  // What `thinks` may set in each frame
  double wanted_x = 480;     // where the bot would like to stand; chosen already if there is nothing to attack
  bool may_dash = true;      // at what it could grab
  bool keys_chosen = false;  // `thinks` has pressed the keys itself

  Fighter(Stage& stage, Manners manners) : stage(stage), manners(std::move(manners)) {}
  const Instance* sees(Sprite picture) const;  // the first thing with this picture
  bool play_frame();                           // false once the fight is won or lost
  void fight(int at_most) {                    // frames
    for (int frame = 0; frame < at_most && play_frame(); ++frame) {}
  }

  const Instance* prey() const { return prey_; }

 private:
  struct Seen {
    Box box;
    double hsp = 0, vsp = 0, gains_h = 0, gains_v = 0;  // speed, and its change per frame
    int waits = 0;                                      // frames until it starts to move
    bool harmless = false;                              // cannot hurt until then
    int margin = 0;                                     // pixels of the box that are there only because it may explode
    std::vector<Box> path;                              // in a ring: its place in each coming frame
    Box after(int frames) const;
    bool can_hurt_after(int frames) const { return !harmless || frames >= waits; }
  };
  static constexpr int never = -1000;  // frame
  struct Before {
    Point at, speed;
    int blinked = never;  // frame in which it last blinked
    int faded = never;    // frame in which it was last see-through: no blow hurts it then
    int opened = 0;       // frame in which it began to blink
  };
  struct Plan {
    int way = 0;  // -1: left, 0: stay, 1: right
    bool jump = false;
    bool dash = false;
    double speed_after(double hsp) const;  // that of the next frame
  };
  struct Safety {
    int frames = 0;  // until a danger reaches the player
    double air = 0;  // pixels between him and the nearest danger before that
    auto operator<=>(const Safety&) const = default;
  };
  std::map<Id, Before> before_;
  std::vector<Seen> harms_;
  const Instance* prey_ = nullptr;
  int open_for_ = 0;   // frames for which the prey can still be hit
  int last_blow_ = 0;  // frame in which a blow last landed on a boss: the longer ago, the bolder the bot
  Seen prey_moves_;

  // What it sees
  void look();
  void look_at(Instance& thing);
  Seen follow(const Instance& thing);  // compares its place with that in the last frame, and returns how it moves
  void add_harm(const Instance& thing, const Seen& moves);
  double fear_of_explosions() const;  // 1 at first, later less: to 0
  void widen(Seen& danger, const Manners::Harm& harm) const;
  static void expect_start(Seen& danger, const Instance& thing, const Manners::Harm& harm);
  void follow_boss(const Boss& enemy);
  bool can_be_struck(const Boss& enemy) const;
  bool is_other_boss(const Instance& thing) const;
  bool is_prey(Instance& thing) const;
  bool is_best_to_throw(const Instance& enemy) const;
  void choose_place_to_wait();

  // What it does
  void choose_keys();
  void throw_at_boss();
  bool dash_at_prey();
  bool meets_prey(int way) const;
  void avoid_blows();
  Plan best_of(std::initializer_list<Plan> plans) const;
  bool is_time_to_leap(const Plan& jump, const Plan& stay) const;
  enum Counted { all_dangers, blows_alone };  // the second one without the margins of what may explode
  Safety safety_of(const Plan& plan, Counted counted = all_dangers) const;
  void press(const Plan& plan);
};
