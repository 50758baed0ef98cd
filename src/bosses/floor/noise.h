#pragma once
// The prankster, who guards the third floor. Between two stunts he takes a bow, and that is when he can be struck. The
// stunt that the player has answered with a hit comes back worse, and after a second hit not at all in this phase.

#include "bosses/floor/boss.h"
#include "bosses/floor/circus.h"
#include "sound/held.h"
#include "sprites.h"

struct obj_noiseboss : Boss {
  KIND(obj_noiseboss, Boss)

  void run_state() override;
  void watch() override;
  bool open() const override { return bows() && !exists<obj_noiseballooncrash>(); }
  bool blinks() const override { return bows() && flickertime <= 0; }
  bool chimes() const override;
  bool glows() const override;
  bool hurts() const override;
  void was_hit() override;
  bool ends_in_scene() const override { return wastedhits == 7 && !zadivadaz; }
  void last_touch(obj_player& player) override;
  void struck_down() override;
  int boss_func() const override;
  void arenaintro() override;
  double lowered() const override { return rides() ? -22 : 0; }  // on the trolley's deck
  void draw_over(double shown_y, const draw::Look& look) const override;
  void scr_noise_do_hurt(obj_baddie& thrower);

 private:
  HeldSound snd_spin_{"event:/sfx/noise/spin"}, snd_skateloop_{"event:/sfx/noise/skateloop"},
      snd_jetpackloop_{"event:/sfx/noise/jetpackloop"}, snd_jetpackspin_{"event:/sfx/noise/jetpackspin"},
      snd_groundpound_{"event:/sfx/pep/groundpound"}, snd_balloon_{"event:/sfx/noise/balloon"},
      snd_droptrap_{"event:/sfx/noise/droptrap"};

  bool bows() const { return state == states::walk || (state == states::stun && !thrown && !savedthrown); }
  bool rides() const { return state == states::mach2 || sprite == spr_playerN_machslideboost; }
  int rest() const { return phase == 1 ? 100 : 80; }  // frames of the bow after a stunt
  void pound() const;
  bool turns_at_wall();

  // ---- The bow, and the choice of a stunt (noise.cpp) -------------------------------------------
  enum Stunt { skateboard, jetpack, pogo, hotair };
  std::vector<int> avaiblemoves_;  // grows with each stunt, and is emptied by a hit
  int lastattack_ = skateboard;
  int hits_after_[4] = {};  // how often the player has answered each stunt with a hit, in this phase
  bool ballooncrash_ = false;  // the scene that begins the second phase is still to come

  void scr_noise_walk();
  void take_a_bow();
  void scr_noise_spin();
  void draw_stunt();
  bool worse() const;  // the last stunt

  // ---- The stunts (noise_stunts.cpp) ------------------------------------------------------------
  double attackspeed_ = 0;
  int machbuffer_ = 0;  // frames that he still rides the trolley, or bounces on the spring

  int skateboardcount_ = 0;           // turns
  int skateboardjumpcooldown_ = -1;  // frames until he jumps off the ground, -1: he won't
  void mount_trolley();
  void scr_noise_mach2();
  void leave_trolley();
  void leap_off_wall();
  void scr_noise_machslide();

  double jetpackdir_ = 0;  // radians, clockwise
  int jetpackbounce_ = 0;  // bounces left after the flight
  void jump_for_jetpack();
  void scr_noise_jump();
  void scr_noise_jetpackstart();
  void scr_noise_jetpack();
  void scr_noise_bounce();

  bool bounced_ = false;   // the spring has thrown him up
  bool pogobomb_ = false;  // he still has a bomb to drop
  void mount_spring();
  void scr_noise_pogo();
  void scr_noise_noisecrusher();

  int buttslamcooldown_ = 200;     // frames until he lets go of the balloon
  int buttslamlandcooldown_ = 20;  // frames that he lies on the ground after his slam
  int dropcooldown_ = 0;           // frames until the next bomb, -1: he is dropping one
  double jetpack_y_ = 0;           // how far the balloon has bobbed, and which way it does
  int jetpack_ydir_ = 1;
  bool droptrap_ = false;      // he only pretends to bow, and explodes when the player comes near
  bool did_droptrap_ = false;  // this slam comes out of that trap
  void leap_for_balloon();
  void scr_noise_dropstart();
  void scr_noise_drop();
  void scr_noise_freefall();
  void scr_noise_droptrap();

  // ---- Both brawls, and the end (noise_scenes.cpp) ----------------------------------------------
  enum Scene { tumbles, parts, reels, loads, waits, is_towed };
  Scene substate_ = tumbles;
  int fightballcount_ = 0;  // walls that the brawl has met
  int cloudbuffer_ = 0, piecebuffer_ = 0, noisebuffer_ = 0;  // frames until the next cloud, piece and noise

  void start_balloon_crash();
  void scr_noise_noiseballooncrash();
  bool brawls(int walls, double bump);
  void leave_brawl_dust();
  void scr_noise_fightball();
  void scr_noise_finale();
  void wait_for_crate();
};
