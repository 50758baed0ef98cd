#pragma once
// The keeper of the clock as a showman, in the round with the revolver. He skips from wall to wall, and at each wall he
// searches his pockets for something to attack with. He can be shot whenever he stands on the floor; 22 points of
// damage are a hit. (`obj_zerodizazboss` is the clock that he climbs out of, `_p2` and `_p3` are the keeper himself.)

#include "bosses/fight/boss.h"
#include "bosses/final/keepers_steps.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/hazards/junk.h"
#include "sound/held.h"
#include "transformations/weapons/revolver.h"

struct obj_zerodizazboss_p2 : Boss, RevolverTarget {
  KIND(obj_zerodizazboss_p2, Boss)
  TOUCHES(obj_junk, obj_shotgunbullet)
  int bullethit = 0;  // damage by bullets since the last hit

  void create() override;
  void run_state() override;
  void watch() override;
  void alarm(int which) override;
  void touch(obj_player& player) override;
  void touch(obj_junk& junk);
  void touch(obj_shotgunbullet& bullet);
  bool take_bullet(obj_pistolbullet& bullet) override;
  bool open() const override { return awaits_grab(); }
  bool blinks() const override { return false; }  // he flashes only when a bullet hits him
  bool leaves_key() const override { return false; }
  int boss_func() const override;  // none until the keeper has landed
  void was_hit() override;
  void recoil() override {}  // he neither hops nor flickers after a hit
  // A stunned keeper is carried and thrown like any enemy, not punched on the spot like other bosses.
  void scr_enemy_grabbed() override { obj_baddie::scr_enemy_grabbed(); }
  void scr_enemy_hit() override { obj_baddie::scr_enemy_hit(); }
  void catch_ball();  // the ball has come back to him

 private:
  enum Alarms { sky_moves = bosses_own };
  KeepersSteps steps;
  HeldSound snd_haywire{"event:/sfx/zadivadaz/haywire"}, snd_tvthrow{"event:/sfx/zadivadaz/tvthrow"},
      snd_spin{"event:/sfx/zadivadaz/spin"}, snd_grablevel{"event:/sfx/zadivadaz/grablevel"},
      snd_fishing{"event:/sfx/zadivadaz/fishing", HeldSound::fades_out}, snd_ratball{"event:/sfx/zadivadaz/ratball"};

  // The scripts `scr_` and `boss_` are a frame of the state after which they are named.

  // ---- The entrance, and the end of the round (showman_scenes.cpp) -----------------------------
  enum { rises, dives, has_landed, has_laughed } substate = rises;  // step of the entrance
  void scr_zerodizaz_p2_fall();
  void rise();
  void dive();
  void land();
  void laugh();
  void boss_zadivadaz_p2_phase1hurt();
  void end_round();

  // ---- From wall to wall, and hits (showman.cpp) -----------------------------------------------
  enum Move { pulls_level, throws_television, fires_minigun, throws_ball, poses, number_of_moves };
  int lastattack = -1;                  // the present or last `Move`; -1: none yet
  int movecount[number_of_moves] = {};  // hits in answer to each move. After two, that move comes no more
  bool dynamite_is_next = false;        // after a volley of the minigun
  int idle_buffer = 0;                  // frames that the keeper stands still
  int saveddir = 1;                     // direction away from the wall
  void scr_zerodizaz_p2_normal();
  void scr_zerodizaz_p2_fishing();
  void next_move();
  void begin_move();
  void skip_away(int way);
  bool player_comes_too_close() const;
  void stand_in_the_way();
  void be_stunned(int answered_move);  // the move whose leftovers the player has turned against the keeper
  void scr_zerodizaz_p2_update_sounds();
  void sound_throw_of_television();

  // ---- The moves (showman_moves.cpp) -----------------------------------------------------------
  bool shot = false;  // the present move has sent its knights, or thrown its television or ball

  void boss_zadivadaz_pullinglevel();  // pulls_level
  void haul_up_castle();
  void push_down_castle();
  void boss_zadivadaz_portraitthrow();  // throws_television
  struct {
    int ammo = 0;          // bullets left
    int attackbuffer = 0;  // frames until the next bullet
    int angle = 0;         // degrees, counter-clockwise from the right
    int dir = -1;          // sweeps counter-clockwise (1) or clockwise (-1)
  } minigun;
  void boss_zadivadaz_shotgun();  // fires_minigun, and throws dynamite or a revolver
  void load_minigun();
  void fire_minigun();
  void throw_away_minigun();
  int brickcount = 0;              // balls still to be thrown
  void boss_zadivadaz_throwing();  // throws_ball
  void wait_for_ball();
  void throw_ball();
  void boss_zadivadaz_pinup();  // poses
};

void begin_revolver_round(const Instance& clock);  // the keeper comes out of the clock
