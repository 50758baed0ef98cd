#pragma once
// The bot against the gunslinger, whose yard is full of things that fly, fall, spread and linger.
//
// This bot works out more than the one in fighter.h, whose hands it uses: for each way to walk and each moment to jump,
// the places of all dangers in the next fifty frames. So it keeps notes and plans of its own. It fetches the revolver,
// shoots from afar, parries what it cannot escape, and draws in the duel when the second sign appears.

#include "tests/bosses/fighter.h"

class Marksman {
 public:
  void think(Fighter& fighter);

 private:
  static constexpr int for_ever = 1000;  // frames

  // A picture that means danger
  struct Harm {
    Sprite picture;
    int wider = 0;         // pixels to keep clear of it, on both sides
    int ahead = 0;         // pixels that it reaches farther on the side that it faces
    int around = 0;        // pixels that its blast reaches in all directions; harmless until it explodes
    int until = for_ever;  // last drawing of the picture that hurts
    bool burns = false;    // hurts for longer than a parry lasts
    enum { as_seen, dynamite, rocket, blast } moves = as_seen;
  };
  static const std::vector<Harm> harms;

  // Something dangerous, and how the bot expects it to move. Dynamite, for example, begins to hurt where it lands.
  struct Danger {
    Box box;
    int margin = 0;             // pixels to keep clear of it, on both sides
    Point speed, acceleration;  // pixels a frame, and by how much that changes in each frame
    int begins = 0;             // frames until it can hurt. Below 0: it has done so for a while
    int lands = for_ever, lasts = for_ever;  // frames until it lies still, and until it is gone
    bool burns = false;  // hurts for longer than a parry lasts
    Box after(int frames) const;
    bool can_hurt_after(int frames) const { return frames >= begins && frames <= lasts; }
  };
  std::map<Id, prediction::Track> tracks_;
  std::vector<Danger> dangers_;
  std::vector<Box> platforms_;

  double goal_x_ = 0;              // where the bot would like to stand now
  double resting_x_ = 240;         // where it would like to stand when nothing is to be fetched
  bool card_overhead_ = false;     // a health card hangs above the bot: worth a jump
  bool fetches_revolver_ = false;  // worth going into a corner
  bool settled_ = false;           // far enough from the boss to aim
  int last_shot_ = 0;              // frame in which a shot last hit the boss
  double wanted_safety_ = 0;       // frames for which a plan has to be safe; more is of no use

  // What it sees (marksman_sight.cpp)
  void look();
  void choose_place();
  void add_danger(const Instance& thing);
  static Box box_of(const Instance& thing, const Harm& harm);
  static void expect_flight(Danger& danger, const prediction::Track& seen, const Harm& harm);
  void expect_landing(Danger& danger, const Instance& thing, const Harm& harm) const;
  void expect_rocket(Danger& danger, const Instance& rocket);
  void expect_spread(const Instance& blast);
  void expect_blasts(double from, int way, int begins);
  double floor_under(double x, double y) const;

  // What it does (marksman.cpp)
  struct Plan {
    int way = 0;        // -1: left, 0: stay, 1: right
    int jumps_at = -1;  // frames from now; -1: never
    double pace = prediction::walk_speed;
  };
  void chase_prey(Fighter& fighter);
  void fetch_revolver(Fighter& fighter);
  void shoot_and_move(Fighter& fighter, const Boss& enemy);
  int take_aim(const Boss& enemy);
  Plan face_boss(Plan plan, const Boss& enemy) const;
  static void hold_trigger(Fighter& fighter, const Boss& enemy, const Plan& plan);
  Plan best_plan() const;
  double cost_of(const Plan& plan) const;
  // Frames until a danger reaches the player if he follows this plan. The fraction breaks ties: of two plans that are
  // safe for equally long, the one with more air around the player wins.
  enum Counted { all_dangers, blows_to_parry };  // the second one without margins, and without what outlasts a parry
  double safe_for(const Plan& plan, Counted counted = all_dangers) const;
};
