#pragma once
// The parent of the bosses who fight in rounds. Their health is a number of points. Two tables say what a touch costs:
// one by the player's state, one by the boss's. A boss consists of
//
//   1. his tables, numbers and looks, set in `create` after `par_boss::create()`;
//   2. his moves: a function for each of his own states, with a row, `MoveOf`, in the same file. All bosses share the
//      other states: struck, stunned, bumped, walking to his end between the rounds;
//   3. `decide_attack`, which picks the next move;
//   4. his own reactions to blows: he overrides `boss_hurt`, say, and calls `par_boss::boss_hurt` there for what all
//      bosses do.
//
// The fight itself (rounds, bell, points) is rounds.h. Bosses also work without it, but then no points are counted.

#include <algorithm>
#include <map>
#include <set>

#include "attic/bosses/arena.h"
#include "frame/added_rows.h"
#include "frame/struck.h"
#include "frame/thing.h"
#include "player/moveset/taunt.h"
#include "states.h"

enum class Team { players, bosses };

// What a state of a boss means, beside its script
struct MoveTraits {
  bool attacks = false;        // a touch hurts the player, and not the boss
  bool through_walls = false;  // the boss moves freely, without gravity
  bool blurred = false;        // he leaves copies of himself behind
};

struct par_boss : Thing, Struck {
  KIND(par_boss, Thing)
  TOUCHES(Instance)  // of which `touch` picks out players, their lunges and their bullets
  TOUCHED_BY(obj_parryhitbox)

  int state = states::arenaround;
  double hp = 400, max_hp = 400;
  int phase = 1, max_phase = 1;  // rises with each round, and decides which moves the boss has
  bool important = true;         // false: a helper for one round, who loses no health
  Team team = Team::bosses;
  std::map<int, double> player_hurtstates;  // the player's state, and the points that the boss loses

  Sprite idlespr, walkspr, fallspr, stunfallspr, bumpspr, spr_dead, defeatplayerspr;
  int portrait = 0;  // number of his picture beside the bars

  double movespeed = 0;          // pixels a frame
  bool colliding = true;         // false: he moves through walls, see `MoveTraits`
  int attack_cooldown = 0;       // frames until he attacks again
  int jugglecount = 0;           // blows since he last stood; each one throws him farther
  int stunned = 0;               // only counts down: a stun lasts until he lands
  bool finished = false;         // the boss has lost
  bool playerdestroyed = false;  // the player has lost

  template <class... States>
  bool in(States... any) const { return ((state == any) || ...); }
  obj_player& target() const;
  int way_to_target() const;  // 1: to the right, -1: to the left; `targetxscale` if they are at the same x
  int way_to_centre() const;
  obj_player& last_opponent() const;     // the player whom he has fought last
  double gap_to_target() const;          // pixels, horizontally
  bool wall_within(double reach) const;  // pixels ahead, or behind him if it is negative
  void be_safe(int frames) { inv_timer = frames; }  // no touch hurts him for so long

  // ---- For the scripts of his moves -------------------------------------------------------------
  double normal_spd = 6;         // pixels a frame, at a walk
  int hitstate = 0;              // the state in which he goes on after the hit-stop of his own blow
  int targetstunned = 0;         // what `stunned` begins with. Each attack of his sets it to 0
  Ref<obj_player> lastplayerid;  // the player who struck him or was struck last
  void walk(int way, double top_speed, double acceleration = 0.25);  // for a frame; way 0: he stands
  bool bounce_off_wall();                                            // false: there is no wall right ahead
  void state_boss_arenaround();
  void state_boss_walk();  // gets up after a stun, at his place

  // ---- Each boss may override these -------------------------------------------------------------
  virtual void run_state();
  virtual void decide_attack() {}  // called when his pause is over
  virtual void turn_to_target() { scale_x = way_to_target(); }  // called when he attacks right after a stun
  virtual MoveTraits traits() const { return {}; }       // of the state that he is in
  virtual int attack_max() const { return 0; }           // frames from one attack to the next, in this phase
  virtual int targetstunnedminus() const { return 30; }  // by which each further blow lowers `targetstunned`
  virtual void end_round();                              // he stops his move, and walks to his end

  // ---- Blows -----------------------------------------------------------------------------------
  virtual void boss_hurt(double damage, obj_player& player);  // the player strikes the boss
  virtual void boss_hurt_noplayer(double damage, int way);    // a shot that flies `way` strikes the boss
  virtual void be_shot(Instance& bullet);
  virtual void player_hurt(double damage, obj_player& player);  // the boss strikes the player
  virtual void boss_destroy(obj_player& player);                // the boss loses the fight
  void player_destroy(obj_player& player);                      // the player loses the fight

  // ---- The same for all bosses ------------------------------------------------------------------
  void create() override;
  void room_start() override;
  void step() override;
  void touch(Instance& other);
  void touch(obj_parryhitbox& parry);
  void end_step() override;
  void destroyed() override;
  void end_phase();  // at the bell: ends the round, and has the moves of the next phase from now on
  void revive();     // gets up after a death that was pretended, in the next phase and with half his health

 protected:
  std::map<int, double> boss_hurtstates;  // the boss's state, and the points that the player loses
  std::set<int> boss_unparryablestates;   // the boss's states that no parry stops
  bool destroyable = false;               // he dies when he lands next, if he is beaten

  bool was_struck() const { return targetstunned > 0; }   // since his last attack
  void strike_player(double damage, obj_player& player);  // then the boss goes on in `hitstate`
  void leave_copies(double drawing);                      // of his picture, one every 6 frames

 private:
  int targetxscale = 1;    // the side that he faces when he stands where the player does
  bool attacking = false;  // whether he attacked after his step: what he touches in this frame does not change it
  int inv_timer = -1;      // frames until a touch can hurt him again; below 0: it can
  bool thrown = false;     // a blow has thrown him off his feet
  int trail_frames = 0;    // frames in which he has left copies of himself behind

  // A blow strikes him
  bool can_be_hurt() const { return !attacking && inv_timer < 0; }
  void touch_player(obj_player& player);
  void count_blow();
  void lose(double damage);
  void be_thrown(double to_side, double up, int frames = blow_holds);

  // The hit-stop after a blow
  void hold(int frames);
  void tremble(int reach);
  void state_boss_chainsaw();  // after a blow of his own
  void state_boss_hit();       // after one that has struck him

  // The flight after the blow, until the boss lands
  void fly_off();
  void state_boss_stun();
  bool hits_wall_behind() const;
  bool is_beaten_for_good() const;

  void state_boss_bump();
  void push_out();
};

// A state in which a boss does something of his own. The file with its script adds the row (frame/added_rows.h).
template <class Boss>
struct MoveOf {
  int state;
  void (*script)(Boss&);  // one frame of it
  MoveTraits traits = {};
};

// The row of the state that the boss is in, or null if all bosses share that state.
template <class Boss>
const MoveOf<Boss>* present_move(const Boss& boss) {
  const auto& moves = AddedRows<MoveOf<Boss>>::all();
  const auto found = std::ranges::find(moves, boss.state, &MoveOf<Boss>::state);
  return found == moves.end() ? nullptr : &*found;
}

// Each boss with such rows overrides `run_state` and `traits` with these.
template <class Boss>
void run_move(Boss& boss) {
  if (const auto* move = present_move(boss)) move->script(boss);
  else boss.par_boss::run_state();
}
template <class Boss>
MoveTraits traits_of_move(const Boss& boss) {
  const auto* move = present_move(boss);
  return move ? move->traits : MoveTraits{};
}

bool happens(int percent);  // by chance, for the choice of an attack. 0 is never, and 100 always
