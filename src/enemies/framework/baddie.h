#pragma once
// The parent of all enemies, with what they have in common. A kind of enemy differs from the others by its row in a
// table (breed.h) and by what its class overrides. Many of its fields stand in its parts:
//
//   Looks, Weaknesses   breed.h         its pictures, and what can harm it
//   Movement            condition.h     `movespeed`, `use_collision`...
//   Temper              condition.h     `bombreset`: when it attacks next
//   Injuries            condition.h     `hp`, `stunned`, `thrown`...
//   Protection          condition.h     `invincible`, `invtime`...: what cannot strike it now
//   Struck              frame/struck.h  `hitLag`, `hithsp`...: how a blow holds it and sends it off
//
// In its step an enemy acts by its state and looks for players to attack. In its end step it moves. In between its
// contact box deals with the players that touch it, and then with the things that do.

#include "enemies/framework/breed.h"
#include "enemies/framework/condition.h"
#include "enemies/framework/contact_box.h"
#include "engine/room.h"
#include "frame/struck.h"
#include "frame/thing.h"
#include "presentation/wearer.h"
#include "sound/events.h"
#include "states.h"

struct obj_escapespawn;
struct obj_hurtbox;
struct obj_player;

struct obj_baddie : Wearer, Struck, Looks, Weaknesses, Movement, Temper, Injuries, Protection {
  KIND(obj_baddie, Wearer)
  TOUCHES(Instance)  // of which `touch` picks out walls, doorways and other enemies

  // Set by rooms
  FIELDS(escape, elite, escapestun, arena, wave, timedgate, important)
  bool escape = false;     // appears in pizza time only
  bool escapestun = true;  // is stunned when it appears in pizza time
  bool elite = false;
  bool arena = false;      // waits in an arena for its `wave`
  int wave = 0;            // counted from 0
  bool timedgate = false;  // waits for the button of a timed gate
  bool important = false;  // despite the name, its death pays nothing and counts nowhere. It never sleeps

  const Breed* breed = nullptr;
  int state = states::walk;
  Ref<obj_player> playerid;  // the ghost that steers it

  // Companions
  AnyRef boundbox;                     // its contact box
  AnyRef hitboxcreate;                 // the hitbox of its attack, while it is there
  bool birdcreated = false;            // birds fly over it
  Ref<obj_escapespawn> escapespawnID;  // wakes it in pizza time
  AnyRef dashcloudid;                  // the dust of its slide on the ground
  SoundEvent chargesnd;

  // Look
  double xscale = 1, yscale = 1;  // how far its picture is squashed and stretched; both ease back to 1
  int blur_effect = 0;            // frames of its flight until the next blurred copy
  bool flash = false;
  int paletteselect = 0;

  template <class... States>
  bool in(States... any) const { return ((state == any) || ...); }
  bool takes_more_hits() const { return elite && elitehit > 0; }
  bool pays() const { return !important; }  // whether blows and its death raise the score and the combo
  void face(const Instance& other);
  void turn_from(const Instance& other);

  // ---- What a kind can change -------------------------------------------------------------------

  // The steps of a frame, in this order
  void create() override;
  void room_start() override;
  enum Alarms { tremor_ends, flight_copy, flash_ends, bang, rage_copy, own_alarm };  // `own_alarm`: a kind's first own
  static constexpr int copies_apart = 5;  // frames, in the trail of a thrown or a raging enemy
  void alarm(int which) override;
  void step() override;
  virtual void run_state();  // runs the script of its state; a kind overrides it to add states
  virtual void decide() {}   // called after `run_state` in every step, whatever the state is
  void end_step() override;
  virtual bool may_sleep() const { return !important && !thrown && grounded; }  // when far from the view

  // On its own
  virtual void turn_round(bool at_ledge);
  virtual bool may_be_scared() const { return true; }             // whether it can be frightened now
  virtual bool attacks(const obj_player&) const { return true; }  // whether it throws at this player now
  virtual bool heeds_taunts() const { return !breed->ignores_taunts; }  // whether a taunt rouses it now
  virtual void let_go();  // throws, or strikes instead. Called on the frame `Throw::frame` of the animation
  virtual bool may_rage() const { return true; }  // a further condition of this kind, beside those in its row
  virtual void start_rage(const obj_player& player);
  virtual void rage() {}    // one frame of `states::rage`, which lasts until `end_rage`
  virtual void charge() {}  // one frame of `states::charge`, which lasts until `walk_on`
  // One frame with a ghost inside, which makes the enemy walk
  virtual void be_steered(obj_player& ghost);

  // When it is struck
  virtual void stomped() {}          // called when a player stomps on it, or lands on it with a charged pogo
  virtual void scr_enemy_hit();      // one frame of `states::hit`, in which the blow holds it still
  virtual void scr_enemy_grabbed();  // one frame in a player's hands
  virtual void get_up();             // ends a stun

  // Death. `destroy` kills: that pays, leaves a body, and is remembered in the run. `remove` only takes the enemy away
  void destroyed() override;
  virtual void announce_death();  // the sight, sound and pay of its death. An elite that survives has them, too
  void clean_up() override { destroy_sounds({chargesnd}); }
  virtual void leave_remains();

  // Looks. obj_drawcontroller draws all enemies together, except those that draw themselves.
  virtual bool draws_itself() const { return false; }
  void draw() override {}
  virtual Sprite stunned_look() const { return thrown ? spr_dead : stunfallspr; }
  draw::Effect worn() const override;
  virtual double lowered() const;  // pixels that its picture is shown below its `y`
  virtual void draw_over(double /*shown_y*/, const draw::Look&) const {}  // draws more on top of its picture

  // ---- Its frame (baddie.cpp) -------------------------------------------------------------------
  void touch(Instance& other);
  void remove_if_beaten();  // removes an enemy that has already died in this run
  void make_contact_box();  // unless it has one
  // One frame of these states, for a kind with a `run_state` of its own
  void scr_enemy_walk();
  void scr_enemy_stun();

  // ---- Attacks (attacks.cpp) --------------------------------------------------------------------
  bool sees(const obj_player& player, const Sight& sight) const;
  const obj_player* seen_player(const Sight& sight) const;  // the player, if it sees him; otherwise null
  void end_rage();
  void play_charge_sound();             // until the charge ends
  obj_hurtbox& strike_out(Kind& blow);  // makes the hitbox of its attack
  // Makes the hitbox, unless it is there already. `shape`: its box, if that is not the usual one
  void hold_out(Kind& blow, Sprite shape = {});
  bool smash_block(double reach);  // breaks one block, `reach` pixels to the right; false if there is none
  void smash_blocks_ahead();       // breaks all blocks that it would enter in this frame
  void be_thrown_back(double back, double up);  // stuns the enemy, too. Speeds in pixels a frame

  // ---- On its own (on_foot.cpp) -----------------------------------------------------------------
  void walk_on();
  void scr_scareenemy();      // it takes fright, if a player comes running
  void hide_in_block();       // until the secret block over it breaks
  double rail_speed() const;  // pixels a frame that the rail under it carries it to the right

  // ---- What lies ahead of it (way_ahead.cpp) ----------------------------------------------------
  // Whether a wall would stop this enemy `reach` pixels further on, to the left if negative. Doorways to the next room
  // always count as walls. A slope to walk up does not, but `solids` count also behind the foot of a slope.
  enum Walls { all_walls, doorways, solids };
  bool at_wall(double reach, Walls which = all_walls) const;
  // Whether water or spikes that kill this enemy lie `reach` pixels further on, or where it would land if it fell
  // there. `speed`: pixels a frame that it moves on during the fall
  bool danger(double reach, double speed = 0) const;
  bool danger_ahead() const;    // whether it would run into such danger, or fall into it at its present speed
  bool ground_ends() const;     // whether there is no ground under the front of its box
  void scr_collide() override;  // moves it for one frame, and stops it at doorways

  // ---- Struck (struck.cpp, beaten.cpp) ----------------------------------------------------------
  // Holds it still for `frames`. Then it flies off. A bang shows after `frames_to_bang`. Stars fly from `stars_from`,
  // or from the enemy if that is null.
  void be_struck(int frames, int frames_to_bang = 3, const Instance* stars_from = nullptr);
  void start_trail() { alarms[flight_copy] = copies_apart; }  // of copies, while it flies as a thrown enemy
  bool shaken() const;  // whether a blow to the ground lifts it now: it stands on the ground, in view
  void hop_stunned();   // a tremor makes it hop
  // Called in every frame of a stun. `calm_pace`: frames of the stun that pass for a calm enemy
  void count_down_stun(double calm_pace = 1);

  void start_stagger(double direction);  // has a staggered enemy stand still, then hop that way; sets no state

  // ---- Struck by things (contact_things.cpp) ----------------------------------------------------
  bool can_be_hit() const { return !invincible && !in(states::grabbed, states::hit); }
  bool dies_of_hit() const { return destroyable && !takes_more_hits(); }
  // A thing that strikes an enemy calls one of these in its own `touch(obj_baddiecollisionbox&)`.
  void be_killed();
  void be_wounded(const Instance& by);               // it dies, or is knocked back if it takes more hits
  void be_shot(const Instance& by);                  // the same, and the blow pays as well
  void be_hit_by_returned_shot(const Instance& by);  // the same, by an enemy's shot that a player has sent back
  void be_rolled_over();                             // it dies and bursts, and the blow pays as well
  struct Push {
    int frames;           // for which it is held still first
    int direction;        // 1: to the right
    double across, down;  // pixels a frame
  };
  void be_blown_away(const Push& push);  // it loses a hit point, and flies off
  bool bowls_over() const { return thrown && state != states::hit && !mach3destroy; }  // kills others in flight
  void be_bowled_over(obj_baddie& flying);
  void pay_for_blow() const;
  void add_style(int points) const;

  // ---- Held (held.cpp) --------------------------------------------------------------------------
  obj_player* holder() const;  // the player who holds it or struck it last
  void set_holder(const obj_player& player);
  void check_grabbed_solid(const obj_player& player);  // moves it out of walls, towards its holder

 private:
  bool turnstart = false;              // has had a reason to turn before
  int turntimer = 0;                   // frames until it turns without a wall, if its kind does that
  bool secretjumped = false;           // has hopped out from behind a secret block
  bool savedsecretinvincible = false;  // the value of `invincible` before it hid there
  int stagger_buffer = -1;             // frames until a staggered enemy hops; -1: it has done so
  double stagger_dir = 1;              // the way in which it hops
  double possess_movespeed = 0;        // pixels a frame while a ghost steers it

  // One frame of the other states that enemies share
  void scr_enemy_idle();
  void scr_enemy_chase();
  void scr_enemy_secret();       // it hides behind a secret block
  void scr_pizzagoblin_throw();  // it throws, whatever its kind
  void scr_enemy_staggered();
  void scr_enemy_ghostpossess();   // a ghost steers it
  void scr_enemy_pummel();         // a player beats it where it stands
  void scr_enemy_lungeattack();    // a player's lunge pushes it along
  void scr_enemy_zadivadazjump();  // the last boss has thrown it out

  void react_to_player();
  void choose_attack();  // begins a rage or a throw, if it is time for one
  bool lacks_birds() const;  // is dazed, and no birds circle over it yet
  void show_birds();
  void hover();  // keeps a flying enemy at its height
  bool has_reason_to_turn() const;
  void start_turning();
  Sprite look_on_foot() const;  // its walking picture, or the idle one of a kind that stands still
};

// Stars and as many pieces fly off something that was struck.
void burst(const Instance& struck, int stars = 3);

// Pieces and a bang: something was killed.
void show_kill(const Instance& killed);

// Adds a kill to the combo, and pays the points for it.
void pay_for_kill();
