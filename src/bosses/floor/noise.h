#pragma once
// The prankster, who guards the third floor. Between two stunts he takes a bow, and only then can he be struck. A stunt
// that the player has answered with a hit is harder the next time. After a second hit it is gone for this phase.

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
  void scr_noise_do_hurt(obj_baddie& minion);  // that was thrown at him

 private:
  HeldSound snd_spin_{"event:/sfx/noise/spin"}, snd_skateloop_{"event:/sfx/noise/skateloop"},
      snd_jetpackloop_{"event:/sfx/noise/jetpackloop"}, snd_jetpackspin_{"event:/sfx/noise/jetpackspin"},
      snd_groundpound_{"event:/sfx/pep/groundpound"}, snd_balloon_{"event:/sfx/noise/balloon"},
      snd_droptrap_{"event:/sfx/noise/droptrap"};

  bool bows() const { return state == states::walk || awaits_grab(); }
  bool rides() const { return state == states::mach2 || sprite == spr_playerN_machslideboost; }
  int rest() const { return phase == 1 ? 100 : 80; }  // frames of the bow after a stunt
  void pound() const;
  bool turn_at_wall();  // returns false if there is no wall ahead

  void begin_second_phase();
  void spring_trap();
  void update_sounds();

  // ---- The bow, and the choice of a stunt (noise.cpp) -------------------------------------------
  enum Stunt { skateboard, jetpack, pogo, hotair };  // on the trolley, the jetpack or the spring, under the balloon
  // The deck from which a stunt is drawn. Before each draw, every stunt that is allowed is added once more. A hit
  // empties the deck.
  std::vector<Stunt> avaiblemoves_;
  Stunt lastattack_ = skateboard;
  int hits_after_[4] = {};     // how often the player has answered each stunt with a hit, in this phase
  bool ballooncrash_ = false;  // the scene that begins the second phase is still to come

  void scr_noise_walk();
  void next_pose();
  void take_a_bow();
  void scr_noise_spin();
  void choose_stunt();
  bool is_harder() const;  // whether the present stunt is a harder version

  // ---- The stunts ------------------------------------------------------------------------------
  double attackspeed_ = 0;  // pixels a frame
  int machbuffer_ = 0;      // frames left on the trolley or the spring

  // On the trolley (noise_trolley.cpp)
  struct {
    int turns = 0;     // that the trolley has made in this stunt
    int jumps_in = 0;  // frames until a jump; 0: none will come
  } trolley_;
  void mount_trolley();
  void scr_noise_mach2();
  void jump_with_trolley();
  void fly_with_trolley();
  void turn_trolley();
  void leave_trolley();
  void scr_noise_machslide();
  void race_back();

  // With the jetpack (noise_jetpack.cpp)
  struct {
    double direction = 0;  // of the flight, in radians, clockwise
    int bounces = 0;       // left after the flight
  } jet_;
  void jump_for_jetpack();
  void scr_noise_jump();
  void scr_noise_jetpackstart();
  void scr_noise_jetpack();
  void scr_noise_bounce();
  void land_from_flight();

  // On the spring (noise_spring.cpp)
  struct {
    bool is_in_air = false;  // false: it stretches on the floor
    bool has_bomb = false;   // one is still to be dropped
  } spring_;
  void mount_spring();
  void scr_noise_pogo();
  void leave_floor(int way);
  void drop_bomb_from_spring(int way);
  void land_on_spring();
  void end_spring();
  void lose_pace_past_player();
  bool may_drop_bomb_from_spring() const;
  void scr_noise_noisecrusher();  // a high jump, whose landing sends fire along the floor

  // Under the balloon (noise_balloon.cpp)
  struct {
    int slams_in = 200;  // frames until the prankster lets go of it
    int bomb_in = 0;     // frames until the next bomb; 0: one is being dropped
    double bobbed = 0;   // pixels down from its usual height
    int bob_way = 1;     // 1: down, -1: up
  } balloon_;
  int buttslamlandcooldown_ = 20;  // frames left on the ground after the slam
  bool droptrap_ = false;          // a dummy takes the bow in his place, and explodes when the player comes near
  bool did_droptrap_ = false;      // the present slam began with such an explosion. No dummy follows this one
  void leap_for_balloon();
  void scr_noise_dropstart();
  void scr_noise_drop();
  void bob();
  void drop_bombs();
  void let_go_of_balloon();
  void scr_noise_freefall();  // the slam
  void get_up_from_slam();
  void scr_noise_droptrap();

  // ---- Both brawls (noise_scenes.cpp), and the end (noise_finale.cpp) ---------------------------
  enum Scene {
    tumbles,  // both roll from wall to wall
    parts,    // both roll to the middle, and are thrown apart there
    reels,    // both slide to a halt. The first brawl ends with this
    loads,    // the prankster loads the minigun from his crate
    waits,    // until the owner of the cafe has come to him
    is_towed
  };
  Scene substate_ = tumbles;
  int fightballcount_ = 0;  // walls that the brawl has bumped into
  int cloudbuffer_ = 0, piecebuffer_ = 0, noisebuffer_ = 0;  // frames until the next cloud, piece and noise

  void start_balloon_crash();
  void scr_noise_noiseballooncrash();
  void begin_brawl(obj_player& player, int next_state);
  void tumble(int walls);
  void part_fighters(double bump);
  void brawl(int walls, double bump);  // a frame of it
  void leave_brawl_dust();
  void scr_noise_fightball();
  void scr_noise_finale();
  void wait_for_crate();
  void load_gun();
  void wait_for_owner();
};
