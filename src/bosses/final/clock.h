#pragma once
// The alarm clock that has chased the player through every level. It floats out of reach, spits enemies through a
// little door over its nose, and rams the player. Only enemies and things that are thrown at it bring it down.

#include "bosses/fight/boss.h"
#include "level/objects/hazards/junk.h"
#include "sound/held.h"

struct obj_zerodizazboss : Boss {
  KIND(obj_zerodizazboss, Boss)
  TOUCHES(obj_junk)
  enum { winds_up, rams, sticks_in_floor, hops_up, settles } substate = settles;  // step of the ram
  bool on_y = false;        // false: still rises to the height at which it floats, and cannot be stunned
  int attackbuffer = 120;   // frames until it attacks
  int superslambuffer = 0;  // frames in which a slam cannot strike it again

  void create() override;
  void room_start() override;
  void step() override;
  void run_state() override;
  void watch() override;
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

  // Things that are thrown at the clock, or slammed into it, stun it. `blow_hsp` and `blow_facing` are theirs.
  bool can_be_stunned() const;
  void be_stunned(double blow_hsp, int blow_facing);

 private:
  enum Alarms { blinks_up = bosses_own };
  enum Entrance { player_shoots_up, player_lands, player_lies, player_gets_up, player_looks, comes_down, laughs };
  Entrance introstate_ = player_shoots_up;
  enum { trembles, drifts, bursts } ending_ = trembles;
  bool nosespit_ = true;            // next attack: true spits enemies, false is a ram
  int nosecount_ = 1;               // enemies still to be spat in this attack
  int floatdir_ = 1;                // floats to the right (1) or to the left (-1)
  double ramdir_ = 0;               // direction of the ram, in radians
  double ramhsp_ = 0, ramvsp_ = 0;  // pixels a frame of the ram
  HeldSound snd_ram_{"event:/sfx/zerodizaz/ram"}, snd_haywire_{"event:/sfx/zadivadaz/haywire"},
      snd_wind_{"event:/sfx/misc/windloop"};

  void scr_zerodizaz_normal();
  void scr_zerodizaz_ram();
  void float_about();
  void act_while_floating();
  void settle();
  void next_attack();
  void open_little_door();
  void spit();
  void begin_ram();
  void wind_up();
  void ram_on();
  void stick_in_floor();
  void hop_up();
  void land_ram();
  void leave_solids();
  obj_baddie& send_creature(double from_x, double from_y);
  void blink_while_rising();

  // The entrance, and the end (clock_scenes.cpp)
  void stand_ready();
  void shoot_player_up();
  void let_player_land();
  void let_player_lie();
  void let_player_get_up();
  void let_player_look();
  void pose_player(Sprite pose, Entrance next);
  void come_down();
  void laugh();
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
