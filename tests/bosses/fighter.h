#pragma once
// A bot that wins boss fights. In every frame it looks at what a person sees (places, speeds, pictures, who blinks) and
// answers with keys. It changes nothing in the game, and reads no timer, deck or chance.
//
//   Fighter bot(stage, painter);
//   while (bot.play_frame()) {}
//
// For each thing that it could do now, the bot works out how everything would move on, and takes what avoids blows the
// longest. When there is time, it dashes into a boss that blinks, because that boss can be hit.
//
// A new boss needs a `Manners` with the pictures that mean danger. What only this boss does goes into `thinks`, which
// may choose a place to stand or press keys itself.

#include <functional>
#include <map>
#include <vector>

#include "tests/stage.h"

struct Boss;
struct Fighter;

// What the bots know of players and arenas
namespace known {
inline constexpr int foresight = 50;                         // frames that a bot looks ahead
inline constexpr double walks = 7, dashes = 10, jumps = 11;  // pixels a frame, roughly those of the player
inline constexpr int wall = 64, ground = 448;  // pixels: the width of an arena's walls, and the y of its floor
inline constexpr double sudden = 40;           // pixels a frame: something this fast has just appeared

// Speed that a thing gains in a frame. A larger change is the beginning of another movement, and no gain.
inline double steady(double gain) { return std::abs(gain) > 2.5 ? 0 : gain; }

// The player's body as the bots expect it to move, a frame at a time
struct Body {
  double x, y, hsp, vsp;
  explicit Body(const obj_player& player);
  void walk(double speed);  // as far as the arena's walls
  void fall(double floor);  // rises or falls, and stops on the floor
  Box box() const;
};
}  // namespace known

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
    double ahead = 0;          // more pixels to keep clear on the side that it faces
    bool any_time = false;     // it may begin to move at any moment of this picture
    int from = 0;              // frame in which it starts to move. Until then only a thing that rests can hurt
    const Kind* of = nullptr;  // counts only for things of this kind
    Bounce bounce;
  };
  std::vector<Harm> harms;
  std::vector<Sprite> open;                  // pictures in which the boss can be hit without blinking
  const Kind* other_kind = nullptr;          // the kind of a boss that does not derive from `Boss`
  std::vector<Sprite> breaks;                // things that a dash breaks, until their last drawing
  bool throws_others = false;                // the boss cannot be grabbed: throw other enemies at it
  bool in_a_ring = false;                    // dangerous things fall to the floor, and walls stop them
  int open_for = 0;                          // frames for which a blinking boss can be hit; 0: as long as he blinks
  int leaps_at = 13;                         // jump when danger is this many frames away
  int leaps_to_safety_at = 0;                // the same for a jump that avoids all danger, which may begin earlier
  int parries_at = 0;                        // parry when an unavoidable blow is this many frames away
  std::function<void(Fighter& bot)> thinks;  // called before the bot decides
};

// Distance between two boxes along the axis on which it is larger; below 0 if they overlap
int air_between(const Box& one, const Box& other);

struct Fighter {
  Stage& stage;
  Manners manners;           // a copy, because `thinks` may keep notes about this fight
  double wanted_x = 480;     // where the bot would like to stand
  bool may_dash = true;      // at what it could grab
  bool keys_chosen = false;  // `manners.thinks` has chosen the keys for this frame
  int frames = 0;            // since the fight began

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
    int margin = 0;                                     // pixels kept clear of something that may explode
    std::vector<Box> way;                               // in a ring: its place in each coming frame
    Box after(int frames) const;
    Box blow_after(int frames) const;  // without the margin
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
    double speed_after(double hsp) const;  // one frame later
  };
  std::map<Id, Before> before_;
  std::vector<Seen> harms_;
  const Instance* prey_ = nullptr;
  int open_for_ = 0;    // frames for which the prey can still be hit
  int bold_since_ = 0;  // frame of the last blow that landed: from then on the bot grows bolder
  Seen prey_moves_;

  // What it sees
  void look();
  void look_at(Instance& thing);
  Seen follow(const Instance& thing);  // compares its place with that in the last frame, and returns how it moves
  void add_harm(const Instance& thing, const Seen& moves);
  void keep_clear_of(Seen& danger, const Instance& thing, const Manners::Harm& harm) const;
  static void expect_start(Seen& danger, const Instance& thing, const Manners::Harm& harm);
  void follow_boss(const Boss& enemy);
  bool can_be_struck(const Boss& enemy) const;
  bool is_other_boss(const Instance& thing) const;
  bool is_best_to_throw(const Instance& enemy) const;
  void hunt(const Instance& thing, const Seen& moves);
  void choose_place_to_wait();

  // What it does
  void choose_keys();
  void throw_at_boss();
  bool dash_at_prey();
  bool meets_prey(int way) const;
  void avoid_blows();
  Plan best_of(std::initializer_list<Plan> plans) const;
  // Frames until a danger reaches the player if he follows this plan, plus a fraction for the distance that he keeps
  double safe_for(const Plan& plan) const { return reached_in(plan, &Seen::after); }
  // The same for the blow itself, without the pixels that the bot keeps clear of what may explode
  double struck_in(const Plan& plan) const { return reached_in(plan, &Seen::blow_after); }
  double reached_in(const Plan& plan, Box (Seen::*box_after)(int frames) const) const;
  void press(const Plan& plan);
};
