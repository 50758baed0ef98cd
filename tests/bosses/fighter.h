#pragma once
// A bot that wins boss fights. In every frame it looks at what a person sees (places, speeds, pictures, who blinks) and
// answers with keys. It changes nothing in the game, and reads no timer, deck or chance.
//
//   Fighter bot(stage, against::painter);
//   while (bot.play_frame()) {}
//
// For each thing that it could do now, the bot works out how everything would move on, and takes what avoids blows the
// longest. When a boss blinks, it can be hit: the bot dashes into it, if nothing hurts the player before he gets there.

#include <map>
#include <vector>

#include "tests/bosses/manners.h"
#include "tests/bosses/prediction.h"

struct Boss;

struct Fighter {
  Stage& stage;
  Manners manners;  // a copy, because `thinks` may keep notes about this fight
  int frames = 0;   // since the fight began

  // What `thinks` may set in each frame
  double wanted_x = 480;     // where the bot would like to stand. Without prey, it has already chosen a place
  bool may_dash = true;      // at its prey
  bool keys_chosen = false;  // `thinks` has pressed the keys itself

  Fighter(Stage& stage, Manners manners) : stage(stage), manners(std::move(manners)) {}
  bool play_frame();         // false once the fight is won or lost
  void fight(int at_most) {  // frames
    for (int frame = 0; frame < at_most && play_frame(); ++frame) {}
  }
  const Instance* sees(Sprite picture) const;     // the first thing with this picture
  const Instance* prey() const { return prey_; }  // what the bot can attack now

 private:
  // The place where a thing will be if it moves on as it does now
  struct Course {
    Box box;
    Point speed, acceleration;  // pixels a frame, and by how much that changes in each frame
    int waits = 0;              // frames until it starts to move
    std::vector<Box> path;      // in a ring: the place in each coming frame
    Box after(int frames) const;
  };
  struct Danger : Course {
    int begins = 0;  // frames until it can hurt
    int margin = 0;  // pixels of the box that are there only because it may explode
  };
  // The last frames in which a boss has shown whether it can be hit
  struct Signs {
    static constexpr int never = -1000;
    int opened = 0;  // began to blink: it can be hit
    int blinked = never;
    int faded = never;  // was see-through: no blow hurts it
  };
  std::map<Id, prediction::Track> tracks_;
  std::map<Id, Signs> signs_;
  std::vector<Danger> dangers_;
  const Instance* prey_ = nullptr;
  int open_for_ = 0;   // frames for which the boss can still be hit
  int last_blow_ = 0;  // frame in which a blow last landed on a boss: the longer ago, the bolder the bot

  // What it sees (fighter_sight.cpp)
  void look();
  void look_at(Instance& thing);
  Course course_of(const Instance& thing) const;
  void add_danger(const Instance& thing);
  void widen(Danger& danger, const Manners::Harm& harm) const;
  static void expect_start(Danger& danger, const Instance& thing, const Manners::Harm& harm);
  void watch_signs(const Boss& enemy);
  bool can_be_struck(const Boss& enemy) const;
  bool is_other_boss(const Instance& thing) const;
  bool is_prey(Instance& thing) const;
  bool is_best_to_throw(const Instance& enemy) const;
  void choose_place_to_wait();

  // What it does (fighter.cpp)
  struct Plan {
    int way = 0;  // -1: left, 0: stay, 1: right
    bool jump = false;
    bool dash = false;
    double speed_after(double hsp) const;  // the speed in the next frame, if it is `hsp` in this one
  };
  struct Safety {
    int frames = 0;  // until a danger reaches the player
    double air = 0;  // pixels between him and the nearest danger before that
    auto operator<=>(const Safety&) const = default;
  };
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
