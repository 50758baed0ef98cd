#pragma once
// The parent of the bosses who fight in rounds. Their health is a number of points, and a touch does what two tables
// say: who is in which state, and what that costs the other. A boss is made of
//
//   1. his tables, numbers and looks, set in `create` after `par_boss::create()`;
//   2. `run_state` with the scripts of his own moves. `default: par_boss::run_state()` has the others: struck,
//      stunned, bumped, walking to his end between the rounds;
//   3. `decide_attack`, which picks the next move, and `attacks`, the states in which a touch hurts the player and
//      not himself;
//   4. what he does differently when somebody is struck. Each blow is a pair: override `boss_hurt`, and call
//      `SUPER_boss_hurt` for what it does to all.
//
// The fight itself (rounds, bell, points) is rounds.h. Nothing here needs it: without it nobody counts.

#include <map>

#include "frame/thing.h"
#include "player/moveset/taunt.h"
#include "states.h"

struct obj_player;

struct par_boss : Thing, Struck {
  KIND(par_boss, Thing)
  TOUCHES(Instance)
  TOUCHED_BY(obj_parryhitbox)

  int state = states::arenaround;
  double hp = 400, max_hp = 400;
  int phase = 1, max_phase = 1;  // a round each
  bool important = true;         // whom a round brings along loses no health
  int team = 1;
  std::map<int, double> player_hurtstates;          // the player's state, and what it costs the boss
  std::map<int, double> boss_hurtstates;            // the boss's state, and what it costs the player
  std::map<int, double> boss_unparryablestates;     // of those, the ones that no parry stops
  Ref<obj_player> lastplayerid;                     // who struck him last, or was struck

  // Moving
  double movespeed = 0, normal_spd = 6;
  bool colliding = true;  // false: through walls, and without weight
  int targetxscale = 1;   // his facing when he stands where the player does

  // Struck
  bool attacking = false;  // can't be hurt by a touch, and hurts
  bool invincible = false;
  int inv_timer = -1;
  int jugglecount = 0;  // blows since he last stood: each throws him farther
  int hitstate = 0;
  int stunned = 0, targetstunned = 0;  // the second is above 0 once he was struck after an attack
  bool thrown = false;

  // Attacking again
  int attack_cooldown = 0;
  virtual int attack_max() const { return 0; }            // frames from one attack to the next, in this phase
  virtual int targetstunnedminus() const { return 30; }

  // The end
  bool destroyable = false;  // where he lands now, he is gone
  bool finished = false;     // he was struck for the last time,
  bool playerdestroyed = false;  // or the player was

  Sprite idlespr, walkspr, fallspr, stunfallspr, bumpspr, spr_dead, defeatplayerspr;
  int portrait = 0;  // which of the pictures beside the bars is his

  template <class... States>
  bool in(States... any) const { return ((state == any) || ...); }
  obj_player& target() const;
  int way_to_target() const;  // or `targetxscale`
  int way_to_centre() const;
  double gap_to_target() const;  // to the side
  void show(Sprite look) { sprite = look, frame = 0; }
  void be_safe(int frames) { invincible = true, inv_timer = frames; }
  bool wall_within(double reach) const;  // ahead, or behind him if it is negative

  // ---- What each has of his own ----------------------------------------------------------------
  virtual void run_state();
  virtual void decide_attack() {}  // once his rest is over
  virtual void turn_to_target() { scale_x = way_to_target(); }  // after an attack out of a stun
  virtual bool attacks() const { return false; }
  virtual void end_round();        // the bell has rung, or rings: he drops what he does, and goes to his end

  // ---- Blows -----------------------------------------------------------------------------------
  virtual void boss_hurt(double damage, obj_player& player);
  virtual void boss_hurt_noplayer(double damage, int way);  // by what flies that way
  virtual void be_shot(Instance& bullet);
  virtual void player_hurt(double damage, obj_player& player);
  virtual void boss_destroy(obj_player& player);  // the last blow, either way
  virtual void player_destroy(obj_player& player);
  void SUPER_boss_hurt(double damage, obj_player& player);
  void SUPER_boss_hurt_noplayer(double damage, int way);
  void SUPER_player_hurt(double damage, obj_player& player);
  void SUPER_boss_destroy(obj_player& player);
  void SUPER_player_destroy(obj_player& player);

  // ---- What all do -----------------------------------------------------------------------------
  void create() override;
  void room_start() override;
  void step() override;
  void touch(Instance& other);
  void touch(obj_parryhitbox& parry);
  void end_step() override;
  void destroyed() override;

 protected:
  void state_boss_arenaround();
  void state_boss_walk();
  void state_boss_bump();
  bool bumps(double back = 6, double up = 4);  // off a wall ahead, if there is one
  void keep_distance(int move, double top, double gain = 0.25);  // one frame of a walk that way, up to that speed

 private:
  void state_boss_chainsaw();
  void state_boss_hit();
  void state_boss_stun();
  void touch_player(obj_player& player);
  bool dies_here();
  void answer_back();
  void hold(int frames);
  void push_out();
  void lose(double damage);
  void be_thrown(double hsp, double vsp, int frames = 8);
};

// The player is struck in a fight by rounds: held, and thrown back from it.
void knock_back(obj_player& player, const Instance& from, int hitstunned, int frames = 8);
double step_rate(double speed);  // how fast the drawings of a walk follow each other
void scatter(const Instance& at, int of_each);  // stars and pieces, and the view shakes
