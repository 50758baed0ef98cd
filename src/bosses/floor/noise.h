#pragma once
// The prankster, who guards the third floor. Between two stunts he takes a bow, and only then can he be struck. A stunt
// that the player has answered with a hit is harder the next time. After a second hit it is gone for this phase.

#include <vector>

#include "bosses/fight/boss.h"
#include "bosses/floor/circus.h"
#include "sound/held.h"
#include "sprites.h"

struct obj_noiseboss : Boss {
  KIND(obj_noiseboss, Boss)

  void run_state() override;
  void watch() override;
  bool open() const override { return bows() && !exists<obj_noiseballooncrash>(); }  // to blows
  bool blinks() const override { return bows() && flickertime <= 0; }
  bool chimes() const override;
  bool glows() const override;
  bool hurts() const override;
  void was_hit() override;
  bool ends_in_scene() const override { return wastedhits == row->hits - 1 && !in_rush(); }
  void last_touch(obj_player& player) override;
  void struck_down() override;
  int boss_func() const override;
  void arenaintro() override;
  double lowered() const override { return rides() ? -22 : 0; }  // raised while the prankster rides the trolley
  void draw_over(double shown_y, const draw::Look& look) const override;
  void scr_noise_do_hurt(obj_baddie& minion);  // dazes the prankster: `minion` was thrown at him

 private:
  HeldSound snd_spin{"event:/sfx/noise/spin"}, snd_skateloop{"event:/sfx/noise/skateloop"},
      snd_jetpackloop{"event:/sfx/noise/jetpackloop"}, snd_jetpackspin{"event:/sfx/noise/jetpackspin"},
      snd_groundpound{"event:/sfx/pep/groundpound"}, snd_balloon{"event:/sfx/noise/balloon"},
      snd_droptrap{"event:/sfx/noise/droptrap"};

  bool bows() const { return state == states::walk || awaits_grab(); }
  bool turns_trolley() const { return sprite == spr_playerN_machslideboost; }
  bool rides() const { return state == states::mach2 || turns_trolley(); }
  int rest() const { return phase == 1 ? 100 : 80; }  // frames of the bow after a stunt
  void begin_second_phase();
  void update_sounds();

  // ---- The bow, and the choice of a stunt (noise.cpp) -------------------------------------------
  enum Stunt { skateboard, jetpack, pogo, hotair };  // with the trolley, the jetpack, the spring, the balloon
  // The deck from which a stunt is drawn. Before each draw, every stunt that is allowed is added once more. A hit
  // empties the deck.
  std::vector<Stunt> avaiblemoves;
  Stunt lastattack = skateboard;
  int hits_after[4] = {};  // how often the player has answered each stunt with a hit, in this phase

  void scr_noise_walk();
  void next_pose();
  void take_a_bow();
  void scr_noise_spin();
  void choose_stunt();

  // ---- The stunts ------------------------------------------------------------------------------
  double attackspeed = 0;  // pixels a frame
  int machbuffer = 0;      // frames left on the trolley or the spring
  bool is_harder() const;  // whether the present stunt is a harder version
  void play_thud() const;
  bool turn_at_wall();  // returns false if there is no wall ahead

  // On the trolley (noise_trolley.cpp)
  int skateboardcount = 0;         // turns that the trolley has made in this stunt
  int skateboardjumpcooldown = 0;  // frames until the trolley jumps; 0: it stays on the floor
  void mount_trolley();
  void scr_noise_mach2();
  void jump_with_trolley();
  void fly_with_trolley();
  void turn_trolley();
  void leave_trolley();
  void scr_noise_machslide();
  void race_back();

  // With the jetpack (noise_jetpack.cpp)
  double jetpackdir = 0;  // direction of the flight, in radians, clockwise
  int jetpackbounce = 0;  // bounces left after the flight
  void jump_for_jetpack();
  void scr_noise_jump();
  void scr_noise_jetpackstart();
  void scr_noise_jetpack();
  void scr_noise_bounce();
  void land_from_flight();

  // On the spring (noise_spring.cpp)
  bool bounced = false;   // is in the air; otherwise the spring stretches on the floor
  bool pogobomb = false;  // a bomb is still to be dropped in this stunt
  void mount_spring();
  void scr_noise_pogo();
  void leave_floor();
  bool may_drop_bomb_from_spring() const;
  void drop_bomb_from_spring();
  void land_on_spring();
  void end_spring();
  void scr_noise_noisecrusher();  // a high jump, whose landing sends fire along the floor

  // Under the balloon, and the slam that follows (noise_balloon.cpp)
  int buttslamcooldown = 200;     // frames until the prankster lets go of the balloon
  int dropcooldown = 0;           // frames until the next bomb; 0: one is being dropped
  double jetpack_y = 0;           // pixels that the balloon, despite the name, has bobbed down
  int jetpack_ydir = 1;           // the balloon bobs down (1) or up (-1)
  int buttslamlandcooldown = 20;  // frames left on the ground after the slam
  void leap_for_balloon();
  void scr_noise_dropstart();
  void scr_noise_drop();
  void bob();
  void drop_bombs();
  void let_go_of_balloon();
  void scr_noise_freefall();
  void get_up_from_slam();

  // The trap: a dummy that takes the bow after a slam, and explodes when the player comes near (noise_balloon.cpp)
  bool droptrap = false;      // it stands in the prankster's place
  bool did_droptrap = false;  // the present slam began with its explosion. No other trap follows this slam
  void watch_trap();
  void scr_noise_droptrap();

  // ---- Both brawls (noise_brawl.cpp), and what follows them (noise_scenes.cpp, noise_finale.cpp) -
  enum Scene {
    tumbles,  // both roll from wall to wall
    parts,    // both roll to the middle, and are thrown apart there
    reels,    // both slide to a halt. The first brawl ends with this
    loads,    // the prankster loads the minigun from his crate
    waits,    // until the owner of the cafe has come to him
    is_towed
  };
  Scene substate = tumbles;
  int fightballcount = 0;  // walls that the brawl has bumped into
  int cloudbuffer = 0, piecebuffer = 0, noisebuffer = 0;  // frames until the next cloud, piece and noise

  void begin_brawl(obj_player& player, int next_state);
  void brawl(int walls, double bump);  // a frame of it
  void tumble(int walls);
  void part_fighters(double bump);
  void make_brawl_effects();
  void scr_noise_fightball();

  bool ballooncrash = false;  // the scene that begins the second phase is still to come
  void start_balloon_crash();
  void scr_noise_noiseballooncrash();

  void scr_noise_finale();
  void fetch_gun();
  void load_gun();
  void wait_for_owner();
};
