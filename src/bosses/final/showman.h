#pragma once
// The keeper of the clock as a showman, in the round with the revolver. He skips from wall to wall, and at each wall he
// searches his pockets for something to attack with. He can be shot whenever he stands on the floor; 22 points of
// damage are a hit. (`obj_zerodizazboss` is the clock that he climbs out of, `_p2` and `_p3` are the keeper himself.)

#include "bosses/fight/boss.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/hazards/junk.h"
#include "sound/held.h"
#include "transformations/weapons/revolver.h"

struct obj_zerodizazboss_p2 : Boss, RevolverTarget {
  KIND(obj_zerodizazboss_p2, Boss)
  TOUCHES(obj_junk, obj_shotgunbullet)
  enum { rises, dives, has_landed } substate = rises;  // step of the entrance
  int bullethit = 0;  // damage by bullets; 22 make a hit

  void create() override;
  void run_state() override;
  void decide() override;
  void watch() override;
  void alarm(int which) override;
  void touch(obj_player& player) override;
  void touch(obj_junk& junk);
  void touch(obj_shotgunbullet& bullet);
  bool take_bullet(obj_pistolbullet& bullet) override;
  bool open() const override { return awaits_grab(); }
  bool chimes() const override { return false; }
  bool leaves_key() const override { return false; }
  int boss_func() const override;  // none until the keeper has landed
  void was_hit() override;
  void recoil() override {}  // he neither hops nor flickers after a hit
  void scr_enemy_grabbed() override { obj_baddie::scr_enemy_grabbed(); }  // a grabbed keeper is carried, not punched
  void catch_ball();

 private:
  enum Alarms { sky_moves = bosses_own };
  enum Move { pulls_level, throws_television, fires_minigun, throws_ball, poses, number_of_moves };
  // How often the player has answered each move with a hit. The keeper gives up one that was answered twice.
  std::array<int, number_of_moves> movecount_{};
  int lastattack_ = -1;            // the present or last `Move`; -1: none yet
  bool dynamite_is_next_ = false;  // after a volley of the minigun
  int brickcount_ = 0;             // balls still to be thrown
  int idle_buffer_ = 0;            // frames that the keeper stands still
  int saveddir_ = 1;               // direction away from the wall
  bool shot_ = false;              // the present move has sent its knights, or thrown its television or ball
  bool laughed_ = false;           // the entrance has had its laugh
  bool steppy_ = false;            // see `sound_steps`
  int white_ = 0;                  // frames left of a bullet's white flash
  struct {
    int ammo = 0;          // bullets left
    int attackbuffer = 0;  // frames until the next bullet
    int angle = 0;         // degrees, counter-clockwise from the right
    int dir = -1;          // sweeps counter-clockwise (1) or clockwise (-1)
  } minigun_;

  HeldSound snd_haywire_{"event:/sfx/zadivadaz/haywire"}, snd_tvthrow_{"event:/sfx/zadivadaz/tvthrow"},
      snd_spin_{"event:/sfx/zadivadaz/spin"}, snd_grablevel_{"event:/sfx/zadivadaz/grablevel"},
      snd_fishing_{"event:/sfx/zadivadaz/fishing"}, snd_ratball_{"event:/sfx/zadivadaz/ratball"};

  // The scripts `scr_` and `boss_` are a frame of the state after which they are named.

  // The entrance (showman_scenes.cpp)
  void scr_zerodizaz_p2_fall();
  void rise();
  void dive();
  void land();
  void laugh();

  // From wall to wall
  void scr_zerodizaz_p2_normal();
  void scr_zerodizaz_p2_fishing();
  void next_move();
  void begin_move();
  void skip_away(int way);
  void stand_in_the_way();
  void scr_zerodizaz_p2_update_sounds();
  void sound_throw_of_television();

  // A frame of each move (showman_moves.cpp)
  void boss_zadivadaz_pullinglevel();   // pulls_level
  void boss_zadivadaz_portraitthrow();  // throws_television
  void boss_zadivadaz_shotgun();        // fires_minigun, and throws dynamite or a revolver
  void boss_zadivadaz_throwing();       // throws_ball
  void boss_zadivadaz_pinup();          // poses

  // What belongs to them
  void haul_up_castle();
  void push_down_castle();
  void load_minigun();
  void fire_minigun();
  void throw_away_minigun();
  void wait_for_ball();
  void throw_ball();

  // Hits
  void be_stunned(int answered_move);  // the move whose leftovers the player has turned against the keeper
  void boss_zadivadaz_p2_phase1hurt();  // showman_scenes.cpp
  void end_round();
};

void begin_revolver_round(const Instance& clock);  // the keeper comes out of the clock

// Sounds the keeper's steps, each only once. `steppy`: the last drawing was a step, too.
void sound_steps(const Instance& keeper, bool& steppy);
