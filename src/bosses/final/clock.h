#pragma once
// The alarm clock that has chased the player through every level. It floats out of reach, spits enemies through a
// little door over its nose, and rams the player. Only enemies and things that are thrown at it bring it down.

#include "bosses/fight/boss.h"
#include "level/objects/hazards/junk.h"
#include "sound/held.h"

struct obj_zerodizazboss : Boss {
  KIND(obj_zerodizazboss, Boss)
  TOUCHES(obj_junk)
  bool on_y = false;  // has risen to the height at which it floats. Until then it cannot be stunned
  int attackbuffer = 120;  // frames until it attacks, while it floats

  void create() override;
  void room_start() override;
  void step() override;
  void run_state() override;
  void watch() override;
  bool draws_itself() const override { return true; }  // behind the stars and pieces that fly off it
  void draw() override;
  void alarm(int which) override;
  void touch(obj_junk& junk);
  using Boss::touch;
  bool open() const override { return state == states::stun && !thrown; }
  bool ends_in_scene() const override { return elitehit <= 1; }
  bool hurts() const override { return state == states::ram && substate == rams; }
  bool chimes() const override { return false; }
  bool leaves_key() const override { return false; }
  std::string complaint() const override;
  void was_hit() override;
  void take_last_punch(obj_player& player) override;
  void arenaintro() override;
  void hold_players(Sprite pose = {}) const override;
  void be_hit_by(obj_baddie& enemy);  // stuns the clock if the enemy is thrown at it, or slammed into it

 private:
  enum Alarms { blinks_up = bosses_own };
  int superslambuffer = 0;  // frames in which a slam cannot strike it again
  HeldSound snd_ram{"event:/sfx/zerodizaz/ram"}, snd_haywire{"event:/sfx/zadivadaz/haywire"},
      snd_wind{"event:/sfx/misc/windloop"};
  bool can_be_stunned() const;
  void be_stunned_by(const Thing& missile);
  obj_baddie& send_creature(double from_x, double from_y);

  // Floating. From there the clock spits enemies and rams the player in turn.
  int floatdir = 1;        // floats to the right (1) or to the left (-1)
  bool nosespit = true;    // the next attack spits, and does not ram
  int nosecount = 1;       // enemies to be spat after the present one
  void scr_zerodizaz_normal();
  void float_about();
  void blink_while_rising();
  void act_while_floating();
  void settle();
  void next_attack();
  void open_little_door();
  bool spits() const;
  void spit();

  // The ram
  enum { winds_up, rams, sticks_in_floor, hops_up, settles } substate = settles;
  double ramdir = 0;              // radians
  double ramhsp = 0, ramvsp = 0;  // pixels a frame
  void scr_zerodizaz_ram();
  void begin_ram();
  void wind_up();
  void ram_on();
  void land_ram();
  void stick_in_floor();
  void hop_up();

  // The entrance (clock_scenes.cpp)
  enum Entrance { player_shoots_up, player_lands, player_lies, player_gets_up, player_looks, comes_down, laughs };
  Entrance introstate = player_shoots_up;
  bool is_in_short_entrance() const { return state == states::arenaintro && skipintro; }
  void stand_ready();
  void shoot_player_up();
  void let_player_land();
  void let_player_lie();
  void let_player_get_up();
  void let_player_look();
  void pose_player(Sprite pose, Entrance next);
  void come_down();
  void laugh();

  // The end (clock_scenes.cpp)
  enum { trembles, drifts, bursts } ending = trembles;
  void end_round();
  void scr_zerodizaz_transitioncutscene();
  void drift_to_middle();
  void burst();
};

// The area in which thrown enemies hit the clock. While it floats, that is as large as the clock with its arms spread.
struct obj_zerodizazhitbox : Instance {
  KIND(obj_zerodizazhitbox, Instance)
  TOUCHES(obj_baddie)
  Ref<obj_zerodizazboss> baddieID;
  obj_zerodizazhitbox() { visible = false; }
  void end_step() override;
  void touch(obj_baddie& enemy);
};
