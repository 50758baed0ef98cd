#pragma once
// The gunslinger as he fought in rounds: with revolver and dynamite at first, then with his fists. From the fifth round
// on, one attack may run into the next. If the player shoots at him, he shoots back from the next round on. The last
// round ends in a duel.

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
  bool cue_has_faded() const;            // the cue is over, and nobody has shot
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
  bool honor = true;      // the player has fired no shot in an earlier round. Otherwise the gunslinger shoots back
  bool nexthonor = true;  // his `honor` from the next round on
  GunslingerDuel duel;

  bool uses_fists() const { return phase >= 4; }
  int normalattack_cooldown = 0;  // frames until he may strike again at a player close by
  int millionpunch_buffer = 0;    // frames for which his fists still fly

  bool chains_attacks() const { return phase >= 5; }  // one may run into the next
  int combo_count = 0;                                // how many may still follow
  int cancel_buffer = 0;                              // frames until the next one may begin

  // What he has planned for the move that he is in
  static constexpr int never = -1;
  struct {
    int left = 0, fired = 0;
    int jumps_after = never;  // number of shots after which he jumps
  } shots;
  struct {
    int left = 0;                // sticks of dynamite that he will throw in this jump
    int frames_until_throw = 0;
    bool shoots_at_it = false;   // fires his revolver after the throw
  } sticks;
  struct RunPlan {
    bool past_player = false;   // runs to the wall first, skids there, and runs back
    bool ends_in_jump = false;  // jumps at the player and kicks from above, in place of a dive kick
  } run_plan;

  void create() override;
  void step() override;
  void run_state() override { run_move(*this); }
  MoveTraits traits() const override { return traits_of_move(*this); }
  void decide_attack() override;
  void end_round() override;
  int attack_max() const override;
  void player_hurt(double damage, obj_player& player) override;
  void boss_destroy(obj_player& player) override;
  void be_shot(Instance& bullet) override;

  // What many of his moves do
  struct Rate {
    double usual, in_last_phase;
  };
  void animate(Rate rate = {0.35, 0.5});  // sets the speed of his pictures
  void enter(int attack, Sprite look);    // begins an attack, which makes him forget the blows before it
  static constexpr double low_jump = 11, high_jump = 14;  // pixels a frame
  void jump_off(double up);
};

inline constexpr int frames_of_shout = 200;  // for which the older HUD shows a text about his fight

// How his attacks begin
void start_revolver(obj_vigilantebossOLD& boss, int count, int jumps_after = obj_vigilantebossOLD::never);
void start_jump(obj_vigilantebossOLD& boss, int sticks_to_throw);
void start_throw(obj_vigilantebossOLD& boss);
void start_run(obj_vigilantebossOLD& boss, obj_vigilantebossOLD::RunPlan plan);
void start_skid(obj_vigilantebossOLD& boss);
void start_kick(obj_vigilantebossOLD& boss);
void start_dive_from_above(obj_vigilantebossOLD& boss);  // a kick out of a jump
void start_slam(obj_vigilantebossOLD& boss);
void start_pummel(obj_vigilantebossOLD& boss);
void start_uppercut(obj_vigilantebossOLD& boss);
void start_dash(obj_vigilantebossOLD& boss);
void begin_duel(obj_vigilantebossOLD& boss);

void fire(obj_vigilantebossOLD& boss, double damage = 30);  // a bullet
void chain_next_attack(obj_vigilantebossOLD& boss);         // may break this attack off and begin another one

// The bullet of his revolver. A parry sends it back, and dynamite explodes when it is hit.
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
