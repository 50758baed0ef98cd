#pragma once
// Enemies that charge at the player: with a blade, with a fist, or with their whole body.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

// Stands on guard until a player is level with it. Then it runs to and fro until it is hit.
struct obj_fencer : obj_baddie {
  KIND(obj_fencer, obj_baddie)
  static constexpr int lunges_after = 7;  // frame of its rage
  void decide() override;
  void charge() override;
  void rage() override;

 private:
  void start_charge();
};

// Runs after the player and punches. Some wait in the ground.
struct obj_minijohn : obj_baddie {
  KIND(obj_minijohn, obj_baddie)
  FIELDS(state, underground)
  bool underground = true;  // still waits in the ground

  void create() override;
  void run_state() override;
  void decide() override;
  void rage() override;

 private:
  double punchspd_ = 0;  // pixels a frame, which a punch carries it ahead
  int rest_ = 0;         // frames until the next punch
  void wait_in_ground();
  void listen();
  void jump_out();
  void start_punch(const obj_player& player);
  void punch();
  void run_on();
};

// Sleeps until a player is near, and then chases him for ever. Meanwhile it is `invincible`.
struct obj_golfdemon : obj_baddie {
  KIND(obj_golfdemon, obj_baddie)
  TOUCHES(obj_player, obj_shotgunbullet)
  TOUCHED_BY(obj_parryhitbox)
  bool idle = true;  // has not woken yet

  void decide() override;
  void alarm(int which) override;
  void get_up() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry);
  void touch(obj_shotgunbullet&) { destroy(*this); }
  void clean_up() override;

 private:
  enum Alarms { trail_alarm = own_alarm };
  SoundEvent snd_;
  void doze();
  void roar();
};
