#pragma once
// The gunslinger, who guards the second floor. He throws the player a revolver, and the fight begins when it is picked
// up. Eight bullets are a hit. His attacks depend on the hits that he has taken. Between two attacks he stands on a
// spot at either side of the yard. The second phase is dark, and ends in a duel (duel.cpp).

#include "bosses/floor/boss.h"
#include "bosses/floor/pickleyard.h"
#include "frame/marks.h"
#include "level/objects/hazards/junk.h"
#include "sprites.h"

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
  bool ends_in_scene() const override { return phase == 1 && wastedhits == 4 && !zadivadaz; }
  void last_touch(obj_player& player) override { be_knocked_out(player.xscale); }
  bool hides_bars() const override;
  bool stops(obj_pistolbullet& bullet) override;
  void scr_enemy_hit() override;
  void arenaintro() override;
  void draw_screen() override;

 private:
  enum Alarms { dummy_drops = bosses_own };

  // Attacks
  std::size_t currentattack_ = 0;
  int times_ = 0;                      // times that the present attack has been made
  int waitbuffer_ = 0;                 // frames left of what takes time in it: aiming, waiting, burning, running up
  double attackspeed_ = 0;
  bool shot_ = false;                  // the present attack or scene has had its shot, crate or scream
  bool kick_ = false;                  // runs up for a kick; false: creeps to a spot
  int uziprepare_ = 0;                 // twirls of the guns left before the jump
  double uzi_speed_ = 0;               // drawings of a twirl that are shown in a frame
  bool uziprepareshot_ = false;        // the twirl that just ends has been counted
  int shootbuffer_ = 0;                // frames until the next bullet of the jump
  int dir_ = 0;                        // index of that bullet's direction
  Ref<obj_flamethrowerhurtbox> flameID_;

  // Places
  bool reposition_ = false;  // after a hit: must run to the other side
  int creeping_ = 0;         // frames since he has left for a spot, which time his flicker
  Ref<obj_vigilantespot> spotID_;

  bool introwait_ = false;   // waits for the player to take the revolver
  int brinebuffer_ = 0;      // frames left of a bullet's white flash

  HeldSound snd_flame_{"event:/sfx/vigilante/flamethrower"}, snd_mach1_{"event:/sfx/vigilante/mach1"},
      snd_slide_{"event:/sfx/vigilante/slide"}, snd_uziprep_{"event:/sfx/vigilante/uziprep"};
  double songstate_ = 0;  // parameter of the music: 1 in the duel

  bool can_be_shot() const;
  void scr_vigilante_walk();
  void next_attack();
  void scr_vigilante_revolver();
  void throw_dynamite();
  void scr_vigilante_wait();
  void scr_vigilante_mach2();
  void scr_vigilante_crouchslide();
  void scr_vigilante_flamethrower();
  void scr_vigilante_machinegun();
  void shoot_down();
  void scr_vigilante_bazooka();
  void scr_vigilante_crate();
  void creep_to_spot();
  bool leave_for_spot();  // false: he stays
  bool reach_spot();      // false: he is still on his way
  void look_at_player();
  void bump_away();
  void be_knocked_out(int way);
  void scr_vigilante_phase1hurt();
  void go_dark();
  void throw_pistol();
  void wait_for_player_to_take_pistol();
  void shout();

  // The duel
  enum Duel { ready_comes, ready_goes, may_draw, has_fired };
  int duelphase_ = ready_comes;
  int duelbuffer_ = 0;  // frames left of the phase
  void start_duel();
  void scr_vigilante_duel();
  void lose_duel();
  void win_duel();
};

// The close-ups before the duel
struct obj_vigilante_duelintro : Truce {
  KIND(obj_vigilante_duelintro, Truce)
  obj_vigilante_duelintro() { depth = -599; }
  void create() override { alarms[0] = 80; }
  void alarm(int which) override;
  void end_step() override;
  void room_end() override;
  void draw() override {}
  void draw_screen() override;

 private:
  enum { white_out, boss_face, to_black, player_face, to_black_again, zooms_out, over };  // the steps, in order
  int state_ = white_out;
  bool fadein_ = true;  // a white or black screen comes up; false: it goes
  double fade_ = 0;     // how white or black the screen is: 0 to 1
  double camx_ = 0;     // x in the middle of the close-up
};
