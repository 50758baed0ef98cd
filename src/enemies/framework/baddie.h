#pragma once
// The parent of all enemies: what the shared rules know of one, and what it does as all others do.
// What its kind changes stands in a table (breed.h) and in its class; rooms set the last group of fields.
//
// Who acts when: an enemy decides in its step and moves in its end step. In between its contact box has
// seen to the player, and whatever else touches the box has had its say.

#include "enemies/framework/breed.h"
#include "engine/room.h"
#include "frame/thing.h"
#include "presentation/palette.h"
#include "sound/events.h"
#include "states.h"

struct obj_escapespawn;
struct obj_hurtbox;
struct obj_player;

inline constexpr int stagger_frames = 45;

struct obj_baddie : Wearer, Struck, Looks, Weaknesses {
  KIND(obj_baddie, Wearer)
  TOUCHES(Instance)
  FIELDS(escape, elite, escapestun, arena, wave, timedgate, important)

  const Breed* breed = nullptr;
  int state = states::walk;
  Ref<obj_player> playerid;

  // Moving
  double movespeed = 1;
  double railmovespeed = 0;
  bool use_collision = true;
  bool turnstart = false;
  int turntimer = 0;
  bool landed = false;  // came down in the last frame
  double momentum = 0;  // of who runs after players: it slides on when it turns
  int dustbuffer = 0;
  double possess_movespeed = 0;
  int scaredbuffer = 0;
  bool secretjumped = false, savedsecretinvincible = false;  // came out from under a block; was it before
  int bombreset = 0;  // frames until it attacks again, counted down by `step`
  bool provoked = false;
  int ragebuffer = 0, ragedash = 0;  // frames until the next rage, and left of this one

  // Being hit
  double stunned = 0;  // until it gets up
  bool stun = false;  // a tremor made it hop
  bool thrown = false;  // flies, and dies where the flight ends
  bool linethrown = false;
  bool mach2 = false, mach3destroy = false;
  int grabbedby = 0;  // 1 or 2: that player holds or last struck it
  int stuntouchbuffer = 0, stompbuffer = 0, killbyenemybuffer = 0, invtime = 0;
  bool invincible = false;
  int stagger_buffer = -1;  // frames until it hops back: `stagger_frames` from the blow on
  double stagger_dir = 1;

  // Health
  double hp = 1, maxhp = 1;
  int elitehit = 0;  // hits that it takes beyond its death
  bool instakilled = false;

  // Its companions
  bool boundbox = false;      // it has made its contact box
  bool hitboxcreate = false;  // it has made its attack's hitbox
  bool birdcreated = false;
  Ref<obj_escapespawn> escapespawnID;
  AnyRef dashcloudid;

  // Look
  double xscale = 1, yscale = 1;  // squashed and stretched, eases back to 1
  bool steppy = true;
  int blur_effect = 0;
  bool flash = false;
  bool usepalette = false;
  int paletteselect = 0;
  SoundEvent chargesnd;

  // Set by rooms
  bool escape = false;  // comes out in pizza time only
  bool escapestun = true;
  bool elite = false;
  bool arena = false;
  int wave = 0;
  bool timedgate = false;
  bool important = false;  // pays nothing, counts nowhere, never sleeps

  template <class... States>
  bool in(States... any) const { return ((state == any) || ...); }
  bool takes_more_hits() const { return elite && elitehit > 0; }
  void show(Sprite look) { sprite = look, frame = 0; }
  void face(const Instance& other);
  void turn_from(const Instance& other);

  // ---- Its frame (baddie.cpp) -------------------------------------------------------------------
  void create() override;
  void room_start() override;
  bool stay_beaten();  // removes it, and is true, if it has died in this run
  void step() override;
  void end_step() override;
  enum Alarms { tremor_ends, flight_copy, flash_ends, bang, rage_copy, own_alarm };  // from there on its kind's own
  void alarm(int which) override;
  void touch(Instance& other);
  virtual void run_state();  // the script of its state; a kind adds its own
  virtual void decide() {}   // what its kind does beside that
  void make_contact_box();   // unless it has one
  virtual bool may_sleep() const { return !important && !thrown && grounded; }  // far from the view

  // ---- Attacks (attacks.cpp) --------------------------------------------------------------------
  bool sees(const obj_player& player, const Sight& sight) const;
  virtual bool attacks(const obj_player&) const { return true; }  // him, as he is now
  void scr_pizzagoblin_throw();
  virtual void let_go();  // of what it throws
  virtual bool may_rage() const { return true; }  // beyond what its row says
  virtual void start_rage(const obj_player& player);
  virtual void rage() {}
  void end_rage();
  virtual void charge() {}  // a frame of `states::charge`, until `walk_on`
  void sound_charge();  // until that ends
  obj_hurtbox& strike_out(Kind& blow);
  bool smash_block(double reach);  // the first one so many pixels ahead; false: there is none
  void smash_blocks_ahead();       // all that it would enter in this frame
  void be_thrown_back(double hsp, double vsp);

  // ---- On its own (on_foot.cpp) -----------------------------------------------------------------
  void scr_enemy_walk();
  void scr_enemy_idle();
  void scr_enemy_secret();
  void scr_enemy_chase();
  virtual void turn_round(bool at_ledge);
  virtual bool may_be_scared() const { return true; }  // as it is now
  void scr_scareenemy();
  // Whether a wall would stop this enemy `reach` pixels further on, to the left if negative. Doorways to the next room
  // always count as walls. A slope to walk up does not, but `solids` count also behind the foot of a slope.
  enum Walls { all_walls, doorways, solids };
  bool at_wall(double reach, Walls which = all_walls) const;
  // Whether water or spikes that kill this enemy lie so many pixels ahead, or where it would land if it fell there.
  // `speed`: pixels a frame that it moves on during the fall
  bool danger(double way, double speed = 0) const;
  bool danger_ahead() const;  // the same for a run and the leap at its end
  void scr_collide() override;  // one move, which ends at doorways
  void walk_on();
  Sprite look_on_foot() const;  // a walk, unless it stands
  double rail_speed() const;  // of the rail under it

  // ---- Struck (struck.cpp) ----------------------------------------------------------------------
  void be_struck(int frames, int frames_to_bang);  // held for so long, with stars; it flies off after that
  bool shaken() const;  // a blow to the ground lifts it now: it stands there, in view
  void hop_stunned();   // after a blow to a wall
  virtual void scr_enemy_hit();
  void scr_enemy_stun();
  virtual Sprite stunned_look() const { return thrown ? spr_dead : stunfallspr; }
  virtual void get_up();
  virtual void stomped() {}  // by feet, or by a charged pogo
  void scr_enemy_staggered();
  void scr_enemy_lungeattack();
  void scr_enemy_zadivadazjump();

  // ---- By things (contact_things.cpp) -----------------------------------------------------------
  bool can_be_hit() const { return !invincible && !in(states::grabbed, states::hit); }
  bool dies_of_hit() const { return destroyable && !takes_more_hits(); }
  void be_killed();                       // if anything can kill it
  void be_wounded(const Instance& by);    // killed, but who takes more hits than one is only knocked back
  void be_shot(const Instance& by);       // the same, and it pays
  void be_shot_back(const Instance& by);  // by what a parry has turned
  void be_rolled_over();
  void be_blown_away(int frames, int way, double hsp, double vsp);
  void be_bowled_over(obj_baddie& flying);
  void pay_for_blow() const;

  // ---- Held (held.cpp) --------------------------------------------------------------------------
  obj_player* holder() const;  // who holds or last struck it
  virtual void scr_enemy_grabbed();
  void scr_enemy_pummel();
  void scr_enemy_ghostpossess();
  void check_grabbed_solid(const obj_player& who);  // out of walls, back towards him

  // ---- Its death (death.cpp) --------------------------------------------------------------------
  // `destroy` is a death: paid, remembered for the run, with a body. `remove` is none of that.
  void destroyed() override;
  void clean_up() override { destroy_sounds({chargesnd}); }
  virtual void leave_remains();
  void add_style(int points) const;

  // obj_drawcontroller draws it, between the others, but for whoever draws himself. He then calls draw_enemy.
  virtual bool draws_itself() const { return false; }
  void draw() override {}
  draw::Effect worn() const override;
  virtual double lowered() const;  // pixels that its picture hangs below its place
  virtual void draw_over(double /*shown_y*/, const draw::Look&) const {}  // what lies on its picture

 private:
  void wait_for_escape();
  void look_for_player();
  void hover();
  void leave_dust();
  void heed_taunts();
  void leave_room();
  void fly_straight();
  bool flight_ends() const;
  void end_flight();
  void drag_on_ground();
  void be_carried(const obj_player& who);
  void be_released(const obj_player& who);
  void be_finished(obj_player& who);
  void be_driven_in(obj_player& who);
  void pay_for_death();
};

// Settles all contacts with its enemy, which makes it anew whenever `boundbox` is false. Things that do something to
// enemies touch this: TOUCHED_BY(obj_baddiecollisionbox).
struct obj_baddiecollisionbox : Instance {
  KIND(obj_baddiecollisionbox, Instance)
  TOUCHES(obj_baddiecollisionbox)
  Ref<obj_baddie> baddieID;

  bool open() const;  // to shots and blasts
  void step() override;
  void touch(obj_baddiecollisionbox& other);
  void draw() override {}
  void Instakill(obj_player& player);
  static void scr_throwenemy(obj_baddie& enemy);

 private:
  void stomp(obj_player& player);
  void strike_or_grab(obj_player& player);
  void grab(obj_player& player);
  void pogo(obj_player& player);
  void bump(obj_player& player);
  void pick_up(obj_player& player);
};

// Three stars and three pieces fly off something that was struck.
void burst(const Instance& struck);
