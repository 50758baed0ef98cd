#pragma once
// The gunslinger as he fought in rounds: with revolver and dynamite at first, then with his fists. From the fifth round
// on, one attack may run into the next. If the player shoots at him, he shoots back from the next round on. The last
// round ends in a duel.

#include "attic/bosses/hitboxes.h"
#include "attic/bosses/round_boss.h"
#include "player/moveset/dynamite.h"

struct obj_cloudeffect;

struct obj_vigilantebossOLD : par_boss {
  KIND(obj_vigilantebossOLD, par_boss)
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
  void wait_for_cue();  // starts the duel's countdown anew

 private:
  // What he does in each state. The states are named after moves of other figures.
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
    boxes = states::millionpunch,
    uppercuts = states::uppunch,
    dashes = states::handstandjump,
    walks_to_mark = states::superattackstart,
    duels = states::superattack,
  };
  struct Link {  // which moves may follow one of his
    Move from;
    std::initializer_list<int> to;
  };
  static const Link chains[];
  static int frames_until_chained(int move);

  bool nexthonor = true;          // his `honor` from the next round on
  int normalattack_cooldown = 0;  // frames until he may strike again at a player close by
  int trail_frames = 0;           // frames in which he has left copies of himself behind

  // Attacks that run into one another
  int combo_count = 0;    // how many may still follow
  int cancel_buffer = 0;  // frames until the next one may begin

  // Revolver and dynamite
  int revolver_count = 0;      // shots left
  int revolver_jumpcount = 0;  // shots fired
  int revolver_jump = -1;      // he jumps after this shot; 0: before the first one, -1: not at all
  int dynamite_count = 0;      // sticks that he will throw in this jump
  int dynamite_buffer = 0;     // frames until he throws them
  bool dynamite_shot = false;  // shoots at the stick that he throws

  // Runs and fists
  bool changeside_skid = false;         // ends his change of sides with a skid, and runs back
  bool superkickattackpursuit = false;  // first runs past the player to the wall, and skids back from there
  bool superkickattack_jump = false;    // jumps and kicks from the air, in place of a dive kick
  int millionpunch_buffer = 0;          // frames for which his fists still fly

  // The duel, in gunslinger_duel.cpp
  enum { waits_for_cue, cue_shows, shot_fired } duel_stage = waits_for_cue;
  int duel_buffer = 0;            // frames until the cue shows
  Ref<obj_cloudeffect> duelinst;  // the cue: a flash

  void watch_player();
  void walk_before_phase4();
  void walk_from_phase4();
  void change_side();

  // Which attack, in gunslinger_choices.cpp
  void choose_attack();
  void choose_early_attack(int in_phase);  // as in phase 1 or 2
  void choose_armed();                     // as in phase 3
  void choose_unarmed();                   // as in phase 4
  void choose_any_attack();
  void strike_at_hand();
  void chain();  // from phase 5 on, may break the attack off and begin another one
  void begin(int move);
  void begin_fists();
  void begin_uppercut();
  void begin_dash();
  void jump_off(double up);
  void start_revolver(int shots, int jumps_after = -1);  // see `revolver_jump`
  struct Run {
    bool past_player = false;  // see `superkickattackpursuit`
    bool may_jump = false;     // at its end, in place of a dive kick
  };
  void start_mach_run(Run run);
  void start_skid();
  void start_jump(int sticks);
  void throw_dynamite(double speed, double up);
  void throw_all_dynamite();

  // The attacks
  void revolver();
  void shoot_again();
  void fire(double damage = 30);
  void mach_run();
  double kick_reach() const;
  bool can_kick_target() const;
  void kick_out_of_run();
  void skid();
  void dive_kick();
  void jump();
  void dynamite();
  void charge();
  void kick_rush();
  void ground_punch();
  void steer(double near_by, double top_speed, double gain);  // follows a player who is farther away than `near_by`
  void wind_up();
  void body_slam();
  void lie_after_slam();
  void million_punch();
  void uppercut();
  void dash();

  // The duel
  void begin_duel();
  void walk_to_mark();
  void duel();
  void pose_in_duel();
  void show_cue();
  void hold_duellist(obj_player& player);
  void let_player_shoot(obj_player& player);

  // An animation speed, which is higher in the last phase
  double rate(double usual, double in_last_phase) const { return phase == max_phase ? in_last_phase : usual; }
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

// The blow of the gunslinger's flying fists. It strikes again and again while they fly.
struct obj_millionpunchhitbox : obj_bosshitbox {
  KIND(obj_millionpunchhitbox, obj_bosshitbox)
  Ref<par_boss> baddieID;
  int col_buffer = 0;  // frames until it can strike again
  void create() override;
  void step() override;
  void player_hurt(double damage, obj_player& player) override;
};
