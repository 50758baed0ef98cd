#pragma once
// The gunslinger as he fought in rounds: with revolver and dynamite at first, then with his fists. From the fifth round
// on, one attack may run into the next. If the player shoots at him, he shoots back from the next round on. The last
// round ends in a duel.

#include <optional>

#include "attic/bosses/hitboxes.h"
#include "attic/bosses/round_boss.h"
#include "player/moveset/dynamite.h"

struct obj_cloudeffect;

// The duel: both stand at their marks, wait for a cue, which is a flash, and shoot. After each shot they wait again.
class GunslingerDuel {
 public:
  void wait_for_cue();  // starts the countdown anew
  void count_down(const obj_player& player);
  void hold_player(obj_player& player);  // at his mark, where he can shoot while the cue shows
  bool cue_has_faded() const;            // and nobody has shot
  void note_shot() { stage = shot_fired; }

 private:
  enum { waits_for_cue, cue_shows, shot_fired } stage = waits_for_cue;
  int frames_until_cue = 0;
  Ref<obj_cloudeffect> cue;
  void show_cue();
  void let_player_shoot(obj_player& player);
};

struct obj_vigilantebossOLD : par_boss {
  KIND(obj_vigilantebossOLD, par_boss)
  GunslingerDuel duel;
  bool honor = true;  // the player has fired no shot in an earlier round. Otherwise the gunslinger shoots back

  void create() override;
  void step() override;
  void run_state() override;
  void decide_attack() override;
  bool attacks() const override;
  void end_round() override;
  int attack_max() const override;
  void player_hurt(double damage, obj_player& player) override;
  void boss_destroy(obj_player& player) override;
  void be_shot(Instance& bullet) override;

 private:
  // His moves, and the state in which he makes each. The states are named after moves of others, so only the names here
  // say what he does. `run_state` has a function for each.
  enum Move {
    changes_side = states::float_,
    shoots = states::revolver,
    runs = states::mach1,
    skids = states::machslide,
    dives = states::crouchslide,  // a dive kick
    jumps = states::jump,
    throws = states::dynamite,
    draws_leg_back = states::charge,  // before a flying kick
    kicks = states::punch,
    leaps_to_slam = states::groundpunchstart,
    turns_over = states::freefallprep,
    slams = states::freefall,
    lies = states::freefallland,
    pummels = states::millionpunch,
    uppercuts = states::uppunch,
    dashes = states::handstandjump,
    walks_to_mark = states::superattackstart,
    duels = states::superattack,
  };

  bool nexthonor = true;          // his `honor` from the next round on
  int normalattack_cooldown = 0;  // frames until he may strike again at a player close by
  int trail_frames = 0;           // frames in which he has left copies of himself behind
  int millionpunch_buffer = 0;    // frames for which his fists still fly

  // Attacks that run into one another
  int combo_count = 0;    // how many may still follow
  int cancel_buffer = 0;  // frames until the next one may begin

  // What he has planned for the move that he is in
  static constexpr int never = -1;
  struct {
    int left = 0, fired = 0;
    int jumps_after = never;  // so many shots
  } shots;
  struct {
    int left = 0;                // sticks of dynamite that he will throw in this jump
    int frames_until_throw = 0;
    bool shoots_at_it = false;   // fires his revolver after the throw
  } sticks;
  struct RunPlan {
    bool past_player = false;   // to the wall first. He skids there, and runs back
    bool ends_in_jump = false;  // and a kick from the air, in place of a dive kick
  } run_plan;

  struct Rate {
    double usual, in_last_phase;
  };
  void animate(Rate rate = {0.35, 0.5});  // sets the speed of his pictures
  void enter(Move move, Sprite look);     // begins an attack, which makes him forget the blows before it
  static constexpr double low_jump = 11, high_jump = 14;  // pixels a frame
  void jump_off(double up);
  void watch_player();

  // Which attack, in gunslinger_choices.cpp
  void walk_before_phase4();
  void walk_from_phase4();
  void start_changing_side();
  void change_side();
  void choose_attack();
  int choose_style() const;  // the phase whose attacks he uses now
  void begin_early_attack(int in_phase);
  void begin(Move attack);  // one of those from phase 3 on
  void strike_if_near();
  void chain_next_attack();  // from phase 5 on, may break this attack off and begin another one
  std::optional<Move> choose_next_in_chain() const;
  static int frames_until_chained(int move);

  // Revolver and dynamite, in gunslinger_shots.cpp
  void start_revolver(int count, int jumps_after = never);
  void shoot();
  void fire_next();
  void fire(double damage = 30);
  void start_jump(int sticks_to_throw);
  void jump();
  void start_throw();
  void throw_all_sticks();
  void throw_stick(int sticks_behind_it);
  void finish_throw();

  // Runs and kicks, in gunslinger_kicks.cpp
  void start_run(RunPlan plan);
  void run();
  bool can_kick_target() const;
  void jump_out_of_run();
  void start_skid();
  void skid();
  void start_dive();
  void dive();
  void start_kick();
  void draw_leg_back();
  void kick();

  // Fists, in gunslinger_fists.cpp
  struct Chase {
    double stops_within;     // pixels from the player, to either side
    double top_speed, gain;  // pixels a frame, and what he gains of them in each
  };
  void chase(Chase how);
  void start_slam();
  void leap_to_slam();
  void turn_over();
  void slam();
  void lie();
  void start_pummel();
  void pummel();
  void start_uppercut();
  void uppercut();
  void start_dash();
  void dash();

  // The duel, in gunslinger_duel.cpp
  void begin_duel();
  void walk_to_mark();
  void fight_duel();
  void pose_in_duel();
};

// His bullet. A parry sends it back, and dynamite explodes when it is hit.
struct obj_revolvershot : obj_bosshitbox {
  KIND(obj_revolvershot, obj_bosshitbox)
  TOUCHES(obj_dynamite)
  double spd = 25;  // pixels a frame
  void create() override;
  void step() override;
  void touch(obj_dynamite& stick);
  void player_hurt(double damage, obj_player& player) override;
  void parry() override;
};
