#pragma once
// The keeper of the clock in the round with the revolver. He skips from wall to wall, and at each he
// rummages in his pockets. Whenever he stands on the floor he can be shot; 22 points are a hit.

#include "bosses/floor/boss.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/hazards/junk.h"
#include "sound/held.h"
#include "transformations/weapons/revolver.h"

struct obj_zerodizazboss_p2 : Boss, RevolverTarget {
  KIND(obj_zerodizazboss_p2, Boss)
  TOUCHES(obj_junk, obj_shotgunbullet)
  enum { rises, dives, has_landed, throws, fires } substate = rises;  // of his entrance, and with a gun
  int bullethit = 0;  // of 22

  void create() override;
  void run_state() override;
  void decide() override;
  void watch() override;
  void alarm(int which) override;
  void touch(obj_player& player) override;
  void touch(obj_junk& junk);
  void touch(obj_shotgunbullet& bullet);
  bool stops(obj_pistolbullet& bullet) override;
  bool open() const override { return state == states::stun && !thrown && !savedthrown; }
  bool chimes() const override { return false; }
  bool leaves_key() const override { return false; }
  int boss_func() const override;
  void was_hit() override;
  void recoil() override {}
  void scr_enemy_grabbed() override { obj_baddie::scr_enemy_grabbed(); }  // nobody punches with a revolver in hand
  void catch_ball();

 private:
  enum { sky_moves = 7 };
  enum Move { pulls_level, throws_television, fires_minigun, throws_ball, poses, moves };
  std::array<int, moves> movecount_{};  // hits that each has cost him: what cost two he leaves alone
  int lastattack_ = -1;
  int miniguncount_ = 0;                // after a volley he throws dynamite
  int brickcount_ = 0;                  // balls still to be thrown
  int idle_buffer_ = 0;
  int saveddir_ = 1;                    // away from the wall
  bool shot_ = false;                   // what he does now has left his hand
  bool laughed_ = false, steppy_ = false;
  int white_ = 0;                       // frames, after a bullet
  int ammo_ = 0, attackbuffer_ = 0, minigun_angle_ = 0, minigun_dir_ = 1;

  HeldSound snd_haywire_{"event:/sfx/zadivadaz/haywire"}, snd_tvthrow_{"event:/sfx/zadivadaz/tvthrow"},
      snd_spin_{"event:/sfx/zadivadaz/spin"}, snd_grablevel_{"event:/sfx/zadivadaz/grablevel"},
      snd_fishing_{"event:/sfx/zadivadaz/fishing"}, snd_ratball_{"event:/sfx/zadivadaz/ratball"};

  void scr_zerodizaz_p2_fall();
  void land();
  void scr_zerodizaz_p2_normal();
  void scr_zerodizaz_p2_fishing();
  void next_move();
  void boss_zadivadaz_pinup();
  void boss_zadivadaz_pullinglevel();
  void boss_zadivadaz_portraitthrow();
  void boss_zadivadaz_shotgun();
  void fire_minigun();
  void boss_zadivadaz_throwing();
  void throw_ball();
  void boss_zadivadaz_p2_phase1hurt();
  void skip_away(int way);
  void stand_in_the_way();
  void be_stunned(int by);
  void scr_zerodizaz_p2_update_sounds();
  void end_round();
};

void begin_revolver_round(const Instance& clock);  // out of its case
