#pragma once
// Enemies that see the player, count down, and then raise the alarm. A blow interrupts the count.

#include "enemies/framework/baddie.h"
#include "frame/marks.h"

struct obj_patrolcone;

struct Sentry : obj_baddie {
  KIND(Sentry, obj_baddie)
  static constexpr int patroltimermax = 4;  // steps of a count after the first one
  Ref<obj_patrolcone> coneID;
  bool patrolfound = false;  // has seen a player, and counts unless it is stunned
  double eye = 16;           // pixels in front of the sentry where its cone begins

  bool counts_down() const { return alarms[countdown_alarm].running(); }
  int steps_done() const { return patroltimermax - patroltimer; }
  bool rings() const { return state == states::punch; }  // the pose after a whole count
  void calm_down();
  void decide() override;
  void alarm(int which) override;
  bool may_sleep() const override { return !patrolfound && obj_baddie::may_sleep(); }

 protected:
  Sprite alertspr;
  static constexpr int later_step = 60;  // frames of each step of the count but the first
  int first_step = later_step;           // frames of the first step

 private:
  static constexpr int countdown_alarm = own_alarm;
  int patroltimer = 0;  // steps of the count that are left after this one
  int cooldown = 0;     // frames for which it sees nobody
  bool is_struck() const { return in(states::hit, states::stun, states::grabbed); }
  void light_cone();
  void watch();
  void end_count();
  bool sees_taunt() const;
  void ring();
};

// Walks up and down, and stops to count.
struct obj_patroller : Sentry {
  KIND(obj_patroller, Sentry)
  void create() override;
  void decide() override;
  void turn_round(bool at_ledge) override;
};

// A camera that hovers in its place. It counts faster.
struct obj_camerapatrol : Sentry {
  KIND(obj_camerapatrol, Sentry)
  obj_camerapatrol();
  void decide() override;
};

// The triangle in which a sentry sees players. Also shows the sentry's count over its head.
struct obj_patrolcone : SearchLight {
  KIND(obj_patrolcone, SearchLight)
  static constexpr double len = 300, size = 24;  // length in pixels, and angle to either side in degrees
  Ref<Sentry> baddieID;
  bool collision = false;  // a player is in it

  obj_patrolcone() { depth = -2e6; }  // the darkness does not dim the count
  bool shines() const override { return baddieID && baddieID->state == states::walk; }
  bool has_found() const override { return shines() && (collision || baddieID->counts_down()); }
  void step() override;
  void draw() override;

 private:
  double patrolalert_index = 0;  // frame of the flickering figure
};
