#pragma once
// Enemies that see the player, count down, and then raise the alarm. A blow interrupts the count.

#include "enemies/framework/baddie.h"
#include "frame/marks.h"

struct obj_patrolcone;

struct Watcher : obj_baddie {
  KIND(Watcher, obj_baddie)
  static constexpr int countdown_alarm = own_alarm;
  static constexpr int patroltimermax = 4;  // steps of a whole count
  Ref<obj_patrolcone> coneID;
  bool patrolfound = false;  // has seen a player; a stun only interrupts the count
  int patroltimer = 0;       // steps of the count that are left
  int cooldown = 0;          // frames for which it sees nobody

  bool counts() const { return alarms[countdown_alarm].running(); }
  void calm_down();
  void decide() override;
  void alarm(int which) override;
  bool may_sleep() const override { return !patrolfound && obj_baddie::may_sleep(); }

 protected:
  Sprite alertspr;
  int first_step = 60;  // frames of the count's first step; each later step takes 60
  double eye = 16;      // pixels in front of the watcher where its cone begins

 private:
  void watch();
};

struct obj_patroller : Watcher {
  KIND(obj_patroller, Watcher)
  void create() override;
  void decide() override;
  void turn_round(bool at_ledge) override;
};

struct obj_camerapatrol : Watcher {
  KIND(obj_camerapatrol, Watcher)
  obj_camerapatrol();
  void decide() override;
};

// The triangle in which a watcher sees players. Also draws the watcher's count.
struct obj_patrolcone : SearchLight {
  KIND(obj_patrolcone, SearchLight)
  Ref<Watcher> baddieID;
  double xoffset = 16;
  double len = 300, size = 24;  // length in pixels, and angle to either side in degrees
  bool collision = false;       // a player is in it
  double patrolalert_index = 0;  // frame of the flickering figure

  obj_patrolcone() { depth = -2e6; }  // the darkness does not dim the count
  bool shines() const override { return baddieID && baddieID->state == states::walk; }
  bool has_found() const override { return collision || baddieID->counts(); }
  void step() override;
  void draw() override;
};

// The two far corners of the triangle
std::array<Point, 2> get_triangle_points(double x, double y, double angle, double length, double halfangle);
