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

  void create() override;
  void room_start() override;
  void room_end() override;
  void run_state() override;
  void end_step() override;
  void alarm(int which) override;
  void watch() override;
  bool open() const override { return awaits_grab(); }
  bool chimes() const override { return false; }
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
  enum Alarms { can_drops = bosses_own };

  // ---- The attacks (vigilante_attacks.cpp) -----------------------------------------------------
  std::size_t currentattack = 0;  // index in the list of attacks for this hit
  int times = 0;                  // times that he has made the attack of that index in a row
  int waitbuffer = 0;             // frames for which he still aims, waits, burns or runs up
  bool shot = false;              // the present attack has sent its crate or its rocket
  double attackspeed = 0;         // pixels a frame of a run, a creep or a kick
  struct {
    int uziprepare = 2;           // twirls of the machine pistols that follow the present one, until he jumps
    double uzi_speed = 0.75;      // drawings of a twirl that are shown in a frame
    bool uziprepareshot = false;  // the present twirl is counted: its last drawing shows for several frames
    int shootbuffer = 0;          // frames until the next bullet of the jump
    int dir = 0;                  // index of that bullet's direction
  } volley;
  Ref<obj_flamethrowerhurtbox> flameID;

  const vigilante_attack_entry& take_next_entry();  // of the list of attacks
  void begin_attack(const vigilante_attack_entry& entry);
  void run_up();
  void scr_vigilante_crouchslide();
  void scr_vigilante_revolver();
  bool puts_revolver_away() const { return sprite == spr_playerV_revolverend; }
  void scr_vigilante_dynamite();
  void scr_vigilante_wait();
  void scr_vigilante_flamethrower();
  void walk_behind_flame();
  void scr_vigilante_crate();
  void scr_vigilante_machinegun();
  bool is_twirling() const { return sprite == spr_vigilante_uziprepare; }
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
  } reposition = stays;
  Ref<obj_vigilantespot> spotID;  // his own spot
  int creep_frames = 0;           // since he has left for a spot: he flickers in their rhythm
  double bullethit = 0;           // damage by bullets since the last hit
  double songstate = 0;           // parameter of the music: 1 in the duel
  HeldSound snd_flame{"event:/sfx/vigilante/flamethrower", HeldSound::fades_out},
      snd_mach1{"event:/sfx/vigilante/mach1", HeldSound::fades_out}, snd_slide{"event:/sfx/vigilante/slide"},
      snd_uziprep{"event:/sfx/vigilante/uziprep", HeldSound::fades_out};

  void scr_vigilante_walk();
  const obj_vigilantespot* next_spot() const;
  const obj_vigilantespot* spot_across_yard() const;
  void leave_for(const obj_vigilantespot& spot);
  void scr_vigilante_mach2();
  bool creeps() const { return state == states::mach2 && reposition != stays; }
  void creep_to_spot();
  bool arrive_at_spot();  // returns false as long as he is on his way
  void end_creep();
  void update_sounds();
  bool can_be_shot() const;
  void take_full_hit(const obj_pistolbullet& last);
  void reel(int way);
  void end_phase();

  // ---- The scenes (vigilante_scenes.cpp) -------------------------------------------------------
  bool introwait = false;    // waits for the player to take the revolver
  bool has_shouted = false;  // in his entrance
  void notice_player();
  void challenge_player();
  void make_short_entrance();
  void throw_pistol();
  void shout();
  void be_knocked_out(int way);
  void scr_vigilante_phase1hurt();
  void begin_dark_phase();

  // ---- The duel (duel.cpp) ---------------------------------------------------------------------
  enum { ready_comes, ready_goes, may_draw, has_fired } duelphase = ready_comes;
  int duelbuffer = 0;  // frames left of the phase
  void prepare_sign(Sprite sign);  // above the screen
  void start_duel();
  void scr_vigilante_duel();
  void show_ready();
  void hide_ready();
  void show_shoot();
  void win_duel();
  void lose_duel();

 public:  // for tests and the bots that play them
  Sprite signspr;    // the duel's sign: READY or SHOOT
  double signy = 0;  // top edge of the sign: negative while it is above the screen
};
