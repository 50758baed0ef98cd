#pragma once
// The parent of all bosses: enemies that take several hits a phase, in a room of their own. It holds what all of them
// do. A boss is made of
//
//   1. a row in table.cpp for the enemies' framework, with its pictures, and a row in `boss_rows`, with its numbers;
//   2. a class, `struct obj_noiseboss : Boss`, with what only this boss does:
//
//        run_state    the scripts of its own states. `default: Boss::run_state()` runs those that all bosses share:
//                     hit, stun, grabbed, the last blow, the intro
//        open         whether it can be struck now. An open boss blinks and chimes, any other is invincible
//        hurts        whether it hurts a player who touches it now. `has_hurt` is what that does to the boss itself
//        watch        what it checks in every frame and every state: the next phase, a trap, its sounds
//        arenaintro   its entrance; `hold_players` and `begin_fight` do the player's part
//
//   3. its room: a row in rooms/current/bosses.cpp, which gives the controller the pictures of its card and its bar.
//
// A boss loses a hit where its flight ends, not when it is struck. The player grabs or strikes an open boss, the boss
// flies off, and where it comes down the framework takes one off `elitehit`. So:
//
//   - `was_hit` runs at once. Whatever depends on `wastedhits` (which attack comes, whether the phase is over) sees the
//     hit one frame later, because that count is taken before the boss's script runs.
//   - After a hit the boss hops and flickers, and is invincible meanwhile. Its walk begins with
//     `if (recover()) return;`. Every third hit of a fight drops a health card.
//   - The last hit of a phase may be a scene (`ends_in_scene`). The boss is invincible then, but still blinks, and the
//     scene begins when an attacking player touches it: the close-up of `scr_boss_do_hurt_phase2`, unless `last_touch`
//     does something else.
//   - A beaten boss is gone only if it is `destroyable`. Any other stays, for its next phase or its end.
//
// Other enemies are drawn lower while they are stunned, bosses are not: in all their pictures the feet stand on the
// floor. Walls do not kill them. Their animations run at 0.35 whatever a script says, unless `keeps_frame_speed`.

#include <algorithm>
#include <cmath>
#include <string>

#include "bosses/fight/boss_effects.h"
#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

// The numbers and pictures of a boss, from `boss_rows`
struct BossRow {
  const Kind* kind = nullptr;
  int hits = 1;             // hits that end a phase
  Sprite enters;            // picture before the entrance
  Sprite waits;             // picture in the short entrance, once the player knows the long one
  Sprite hops;              // picture after a hit
  bool lit = true;          // a spotlight shows it until the fight begins
  bool as_in_rush = false;  // is fought as in the rush from the beginning: see `Boss::in_rush`
  int cooldown = 40;        // frames of walking until its first attack
  double brake = 0.25;      // speed lost in each frame on the ground
  double hop_brake = 0.5;   // speed lost at each hop
  double hop_dust_y = 0;    // pixels from its place down to the dust that a hop raises
  int still_blinks = 2;     // blinks at the end of its flicker in which it no longer hops
  struct {
    int in_phase_1 = 0, in_phase_2 = 0;
  } rest;  // frames of walking from a hit to its next attack
  const char* cry = nullptr;  // sound when it is hit
  int cry_chance = 25;        // percent of the hits that have this sound
  double card_from = -15;     // y where a health card comes in
  struct {
    States in;
    int every;  // frames between two copies
  } copies[2] = {};  // states in which it leaves red copies of itself behind
  const char* layers[4] = {"Backgrounds_1"};  // layers of its room that its code changes
  struct {
    double lowest = HUGE_VAL;  // y below which it would sink into the floor
    double above_player = 0;   // pixels by which it is raised if it has to share the player's place
  } struck_at;  // where a large boss stays while the player strikes it

  int rest_in(int phase) const { return phase > 1 ? rest.in_phase_2 : rest.in_phase_1; }
};
const BossRow& boss_row(const Kind& kind);
Breed as_boss(Breed breed);  // adds the immunities of all bosses

struct Boss : obj_baddie {
  KIND(Boss, obj_baddie)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)

  const BossRow* row = nullptr;
  int cooldown = 0;    // frames of walking until it attacks
  double camzoom = 1;  // share of the view that shows: 0.5 is twice as close

  // Hits. `elitehit`, which the framework counts, is what is left of `hits` in this phase.
  int phase = 1;
  int hits = 1;         // those of its row, except for the copy in the rush
  int wastedhits = 0;   // hits that it has taken in this phase
  int prevhp = 0;       // `elitehit` of the frame before: if it was higher, the boss has been hit
  int flickertime = 0;  // blinks left after a hit
  int flashbuffer = 0;  // frames for which it still flashes after a blow or a bullet
  void leave_hits(int left) { elitehit = prevhp = left; }  // without a blow: the boss notices no hit

  // The entrance
  bool skipintro = false;  // the player knows it: play the short one
  int introbuffer = 80;    // frames until it goes on
  Ref<obj_bossspotlight> spotlightID;

  // The rush: the last rounds on the tower's roof, in which each grab begins a series of blows. The guards come back
  // there without their phases and scenes.
  bool zadivadaz = false;                       // is fought as in the rush. Scripts ask `in_rush`
  static constexpr int zadivadaz_maxsubhp = 3;  // pips that a series of blows takes in all
  int zadivadaz_subhp = zadivadaz_maxsubhp;     // pips that the series has still to take
  bool in_rush() const { return zadivadaz; }

  // ---- What most bosses override: see above ----------------------------------------------------
  virtual bool open() const { return false; }
  virtual bool hurts() const { return false; }
  virtual void watch() {}
  virtual void was_hit() {}
  virtual void arenaintro() {}
  virtual bool ends_in_scene() const { return false; }

  // ---- Questions that a few bosses answer in their own way --------------------------------------
  virtual bool can_be_parried() const { return hurts(); }
  virtual bool blinks() const { return open() && flickertime <= 0; }
  virtual bool chimes() const { return true; }             // with each flash, while it can be struck
  virtual bool glows() const { return false; }             // from the second phase on
  virtual bool hides_bars() const { return false; }        // both health bars, during a scene
  virtual bool leaves_key() const { return true; }         // then its room needs a place for the key
  virtual int boss_func() const { return elitehit; }       // pips left on its bar, except in the rush
  virtual int blows() const { return 20 - 2 * elitehit; }  // those that follow a grab in the rush

  // ---- Moments to which a few bosses react in their own way -------------------------------------
  virtual void has_hurt(obj_player&) {}  // its touch has hurt a player
  virtual void recoil();                 // it was hit, and begins to hop and to flicker
  virtual void fell_down() {}            // its flight has ended, and it gets up in the next frame
  virtual void last_touch(obj_player& player) { scr_boss_do_hurt_phase2(player); }  // see `ends_in_scene`
  virtual void struck_down() {}          // the last blow of a phase has landed
  virtual void take_last_punch(obj_player& player);  // the blow after a grab, or the last of a series (boss_grab.cpp)

  // ---- Helpers for a boss's scripts ------------------------------------------------------------
  obj_player1& target() const { return *first<obj_player1>(); }
  int way_to_target() const { return sign(target().x - x); }
  bool awaits_grab() const { return state == states::stun && !thrown && !savedthrown; }  // stunned, not thrown since
  bool wall_ahead(double by) const;         // ignores slopes and blocks that break
  void be_dazed();                          // falls back, and lies open to a grab
  bool recover();                           // a frame of hops and flicker after a hit; false when that is over
  void start_phase(int next);               // restores all hits, with a flash and a short stop
  void keep_off_floor() { y = std::min<double>(y, row->struck_at.lowest); }  // see `BossRow::struck_at`
  void throw_pieces(Sprite pieces) const;   // four, all around the boss
  void send_flying(const obj_player& player, double up, int hit_stop);  // away from the player, after the hit-stop
  static void show_finishing_punch(obj_player& player);                 // one of four pictures, by chance
  static void end_wound(obj_player& player);                            // a player who was hurt blinks no longer
  static void knock_back(obj_player& player, double speed, double up);  // towards the middle of the room

  void zoom(double size);       // shows this share of the view: 0.5 is twice as close
  void flash_backdrop() const;  // shows the layer "Backgrounds_1" for 5 frames
  void set_backdrop(const char* layer, Sprite picture, double hspeed = 0) const;
  static void music_state(double state);  // goes on to another part of the fight's music

  // During an entrance, the players stand still where they came in, and show `pose`, or go on with their last one.
  virtual void hold_players(Sprite pose = {}) const;
  void begin_fight(Sprite pose = {});  // opens the spotlight, and frees the players: at once, or after `pose`

  // The close-up of any phase's last blow, despite the numbers in these names (boss_last_blow.cpp)
  static constexpr int usual_build_up = 100;  // frames for which the view closes in
  void scr_boss_do_hurt_phase2(obj_player& player, int build_up = usual_build_up);  // begins it
  void be_shot_down(Sprite look);  // begins it when the last hit is a bullet
  bool hang_on_shot();             // then, in states::phase1hurt, a frame of it; false when it is over

  // ---- What all bosses do ----------------------------------------------------------------------
  void scr_boss_grabbed();  // the player's blows begin (boss_grab.cpp)
  int pips() const { return in_rush() ? pips_in_rush() : boss_func(); }  // left on its bar

  // What the engine and the enemies' framework call, in the order of a boss's life
  void create() override;
  std::string complaint() const override;  // what the room lacks; an override adds to it
  void room_start() override;
  void step() override;
  void run_state() override;
  void decide() override;
  void alarm(int which) override;
  virtual void touch(obj_player& player);
  void touch(obj_parryhitbox& parry) {
    if (can_be_parried()) parry.parry(*this);
  }
  void scr_enemy_grabbed() override { scr_boss_grabbed(); }
  void scr_enemy_hit() override;
  void destroyed() override;
  void room_end() override;
  double lowered() const override { return 0; }

 protected:
  enum Alarms { next_copy = rage_copy, flash_on = own_alarm, flicker, bosses_own };  // `bosses_own`: a boss's first
  bool touchedground = false;  // has hopped since the hit: from then on `flickertime` counts down

 private:
  bool savedthrown = false;          // was thrown in this stun, which ends where it lands
  int buildup = 0;                   // frames left of the close-up, or until the blow in it
  Ref<obj_player> buildup_playerID;  // the player who strikes it

  void scr_boss_genericintro(Sprite look);  // a frame of the short entrance
  void scr_boss_phase1hurt();               // a frame of the last blow's close-up, if it is by a fist
  int pips_in_rush() const;
  void end_flight();
  void notice_hit();
  void flicker_once();
  void blink();
  void keep_flashing();
  void leave_copies();
};
