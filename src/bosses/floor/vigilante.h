#pragma once
// The gunslinger, who guards the second floor. He throws the player a revolver, and the fight begins when it is picked
// up. Eight bullets are a hit. His attacks depend on the hits that he has taken. Between two attacks he stands on a
// spot at either side of the yard. The second phase is dark, and ends in a duel (duel.cpp).

#include "bosses/fight/boss.h"
#include "bosses/floor/pickleyard.h"
#include "level/objects/hazards/junk.h"
#include "sprites.h"

struct vigilante_attack_entry;

struct obj_vigilanteboss : Boss, RevolverTarget {
  KIND(obj_vigilanteboss, Boss)
  TOUCHES(obj_junk)
  double bullethit = 0;  // damage by bullets; 8 make a hit
  Sprite signspr;        // the sign in the duel: READY or SHOOT
  double signy = 0;      // top edge of the sign: negative while it is above the screen

  void create() override;
  void room_start() override;
  void room_end() override;
  void run_state() override;
  void decide() override;
  void end_step() override;
  void alarm(int which) override;
  void watch() override;
  bool open() const override;
  bool hurts() const override { return state == states::crouchslide; }
  bool glows() const override { return sprite == spr_playerV_revolverhold; }
  void was_hit() override;
  using Boss::touch;
  void touch(obj_junk& junk);
  // The fifth hit of the first phase, unless it comes from bullets
  bool ends_in_scene() const override { return phase == 1 && wastedhits == 4 && !in_rush(); }
  void last_touch(obj_player& player) override { be_knocked_out(player.xscale); }
  bool hides_bars() const override;
  bool take_bullet(obj_pistolbullet& bullet) override;
  void scr_enemy_hit() override;
  void arenaintro() override;
  void draw_screen() override;

 private:
  enum Alarms { dummy_drops = bosses_own };

  // ---- The attacks (vigilante_attacks.cpp) -----------------------------------------------------
  std::size_t currentattack_ = 0;  // index in the list of attacks for this hit
  int times_ = 0;                  // times that the present attack has been made
  int waitbuffer_ = 0;             // frames for which he still aims, waits, burns or runs up
  bool shot_ = false;              // the present attack has sent its crate or its rocket
  double attackspeed_ = 0;         // pixels a frame of a run, a creep or a kick
  struct {
    int twirls = 3;                 // of the guns, until the jump
    double twirl_speed = 0.75;      // drawings that are shown in a frame
    bool twirl_is_counted = false;  // the last drawing of a twirl shows for several frames
    int shootbuffer = 0;            // frames until the next bullet of the jump
    int dir = 0;                    // index of that bullet's direction
  } uzi_;
  Ref<obj_flamethrowerhurtbox> flameID_;

  const vigilante_attack_entry& take_next_entry();  // of the list of attacks
  void begin_attack(const vigilante_attack_entry& entry);
  void run_up();
  void scr_vigilante_crouchslide();
  void scr_vigilante_revolver();
  void fire_revolver();
  void scr_vigilante_wait();
  void scr_vigilante_flamethrower();
  void walk_behind_flame();
  void scr_vigilante_crate();
  void scr_vigilante_machinegun();
  void twirl_guns();
  void shoot_in_jump();
  void shoot_down();
  void scr_vigilante_bazooka();

  // ---- Between attacks, and hits (vigilante.cpp) -----------------------------------------------
  // In state mach2 he creeps to another spot, or, as long as this is `stays`, runs up for a kick.
  enum {
    stays,
    crosses_yard,  // after a hit, to the other side. Bullets pass through him from the hit on until he is there
    changes_spot   // because an attack has led him away from his own
  } reposition_ = stays;
  Ref<obj_vigilantespot> spotID_;  // his own spot
  int creep_frames_ = 0;           // since he has left for a spot: he flickers in their rhythm
  int white_ = 0;                  // frames left of a bullet's white flash
  double songstate_ = 0;           // parameter of the music: 1 in the duel
  HeldSound snd_flame_{"event:/sfx/vigilante/flamethrower"}, snd_mach1_{"event:/sfx/vigilante/mach1"},
      snd_slide_{"event:/sfx/vigilante/slide"}, snd_uziprep_{"event:/sfx/vigilante/uziprep"};

  void scr_vigilante_walk();
  void stand_idle();
  const obj_vigilantespot* next_spot() const;
  const obj_vigilantespot* spot_across_yard() const;
  void leave_for(const obj_vigilantespot& spot);
  void scr_vigilante_mach2();
  void creep_to_spot();
  bool arrive_at_spot();  // returns false as long as he is on his way
  void end_creep();
  void look_at_player();
  void update_sounds();
  bool creeps() const { return state == states::mach2 && reposition_ != stays; }
  bool can_be_shot() const;
  void take_full_hit(const obj_pistolbullet& last);
  void reel(int way);
  void end_phase();

  // ---- The scenes (vigilante_scenes.cpp) -------------------------------------------------------
  bool introwait_ = false;    // waits for the player to take the revolver
  bool has_shouted_ = false;  // in his entrance
  void notice_player();
  void challenge_player();
  void make_short_entrance();
  void throw_pistol();
  void shout();
  void be_knocked_out(int way);
  void scr_vigilante_phase1hurt();
  void begin_dark_phase();

  // ---- The duel (duel.cpp) ---------------------------------------------------------------------
  enum Duel { ready_comes, ready_goes, may_draw, has_fired };
  struct {
    Duel phase = ready_comes;
    int frames = 0;  // left of the phase
  } duel_;
  void start_duel();
  void scr_vigilante_duel();
  void show_ready();
  void hide_ready();
  void win_duel();
  void lose_duel();
};
