#pragma once
// The painter, who guards the first floor. He can be hit after he has run into a wall, while he sticks in the floor,
// and while he stares at a ruined statue of himself. In the end he shrinks, and one blow beats him.

#include "bosses/fight/boss.h"
#include "bosses/floor/studio.h"
#include "sound/held.h"
#include "sprites.h"

// How the painter attacks next. That depends on the hits that he has taken.
struct PaintersPlan {
  bool charges = false;     // otherwise the painter jumps, and stomps
  bool turns_back = false;  // turns once in each charge if the player jumps over him
  bool gets_stuck = false;  // sticks in the floor after a stomp; otherwise he rolls on
  int busts = 0;            // busts that fall after the attack, in the first phase
};

struct obj_dizirozad : Boss {
  KIND(obj_dizirozad, Boss)
  Ref<obj_pepper_marbleblock> marbleblockID;  // the ruined statue at which the painter stares

  void step() override;
  void run_state() override;
  void watch() override;
  bool open() const override;
  bool blinks() const override;
  bool glows() const override { return lies(); }
  int blows() const override;
  bool hurts() const override { return state == states::shoulderbash && hsp != 0; }
  bool can_be_parried() const override { return in(states::shoulderbash, states::freefallland); }
  void has_hurt(obj_player&) override { crash(); }
  bool ends_in_scene() const override;
  void last_touch(obj_player& player) override;
  void was_hit() override { bowlingballcount = 0; }  // the next attack may bring a helper
  void fell_down() override;
  void alarm(int which) override;
  int boss_func() const override;
  Sprite stunned_look() const override;
  void arenaintro() override;

 private:
  enum Alarms { sends_artdude = bosses_own };

  // ---- Attacks: a charge, or a jump and a stomp (dizirozad.cpp) --------------------------------
  double attackspeed = 0;  // pixels a frame of a charge, or of the tiny painter's leap
  bool turned = false;     // has turned back in this charge
  bool woosh = false;      // has left the cloud of a fast start behind in this charge
  int landbuffer = 0;      // frames for which he still sticks in the floor after a stomp
  int landbuffer2 = 0;     // frames until he can be hit there
  HeldSound snd_shoulderbash{"event:/sfx/dizirozad/shoulderbash"},
      snd_groundpound{"event:/sfx/dizirozad/groundpound"};

  const PaintersPlan& plan() const;
  // After a crash into a wall the painter reels, and then lies there.
  bool lies() const { return sprite == spr_dizirozad_shoulderhurt; }
  bool has_crashed() const { return lies() || sprite == spr_dizirozad_shoulderhurtstart; }
  void scr_dizirozad_walk();
  void start_charge();
  void start_jump();
  void scr_dizirozad_shoulderbash();
  void scr_dizirozad_shoulderturn();
  void turn_back();
  void run_into_wall();
  void crash();
  void scr_dizirozad_jump();
  void scr_dizirozad_freefallprep();
  void scr_dizirozad_freefall();
  void scr_dizirozad_freefallland();
  void scr_dizirozad_rolling();
  void end_stomp();
  void shrug_off_crash();
  void update_sounds();

  // ---- Helpers and statues (dizirozad_studio.cpp) ----------------------------------------------
  int bowlingballcount = 0;  // attacks until the next helper comes, despite the name
  bool throwknight = true;   // the next helper is the knight, not a bust
  int knightdir = 1;         // the next knight comes from the left (1) or the right (-1)

  void call_first_apprentice();
  void send_apprentice();
  void end_attack();
  void scr_dizirozad_shuffle_adds();
  void scr_dizirozad_spawn_knight();

  // For the last two hits of a phase a crash into a wall no longer lays the painter open. He is open while he stares at
  // a ruined statue of himself.
  bool must_stare() const { return wastedhits >= 8; }
  void scr_dizirozad_do_contemplate();
  bool may_stare() const;
  void stare_at(obj_pepper_marbleblock& statue);

  // ---- The entrance, the second phase, and the tiny form (dizirozad_scenes.cpp) ----------------
  void paint_himself();
  void notice_chef();
  void laugh_at_chef();

  bool phase_is_over() const;
  void turn_sour();

  enum { flees, changes, leaps } ministate = flees;  // what the tiny painter does; `changes`: shrinks or grows
  int minibuffer = 0;                                // frames until the tiny painter grows again
  double shrinkstate = 0;                            // parameter of the music: 1 while the painter is tiny
  void shrink();
  void scr_dizirozad_mini();
  void change_size();
  void flee();
  void leap_on();
  void fall_off_edge();
  void grow_again();
  void leap_over(const obj_player& player);
  void be_finished(obj_player& player);
};
