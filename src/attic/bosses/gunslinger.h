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
  bool honor = true;  // he fights with his fists from the fifth round on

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
  bool nexthonor = true;
  int normalattack_cooldown = 0, cancel_buffer = 0, combo_count = 0;
  int dynamite_buffer = 0, dynamite_count = 0, revolver_count = 0, revolver_jump = -1, revolver_jumpcount = 0;
  bool dynamite_shot = false, changeside_skid = false;
  bool superkickattackpursuit = false, superkickattack_jump = false;
  int millionpunch_buffer = 0, duel_buffer = 0;
  enum { cue_shows = -1, shot_fired = -2 };
  Ref<obj_cloudeffect> duelinst;
  int trail_ = 0;

  void watch_honor();
  void walk_phase1();
  void walk_phase4();
  void change_side();

  // Which attack
  void choose_phase1(int as_phase);
  void choose_phase3();
  void choose_phase4();
  void choose_phase6();
  void strike_at_hand();
  void chain();
  void begin(int attack);
  void start_revolver(int shots, int jumps_at = -1);  // jumps after so many shots; -1: never
  void start_mach_run(int as_phase);
  void start_jump(int sticks);
  void throw_dynamite(double speed, double up);

  // The attacks
  void revolver();
  void fire(double damage = 30);
  void mach_run();
  void skid();
  void dive_kick();
  void jump();
  void dynamite();
  void charge();
  void kick_rush();
  void ground_punch();
  void steer(double near_by, double top, double gain, double loss = 0.1);
  void wind_up();
  void body_slam();
  void million_punch();
  void uppercut();
  void dash();

  // The duel
  void begin_duel();
  void walk_to_mark();
  void duel();
  void hold_duellist(obj_player& player);
  double rate(double usual, double last) const { return phase == 6 ? last : usual; }
};

struct obj_revolvershot : obj_bosshitbox {
  KIND(obj_revolvershot, obj_bosshitbox)
  TOUCHES(obj_dynamite)
  double spd = 25;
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
  int col_buffer = -1;
  void create() override;
  void step() override;
  void player_hurt(double damage, obj_player& player) override;
};
