#pragma once
// The thunderstorm over the last fight, and the dark behind its blows.

#include "engine/world.h"

// Darkens the whole room, except during lightning, and while `obj_zadivadaz_blackfade` does so.
struct obj_zerodizaz_thunderdark : Instance {
  KIND(obj_zerodizaz_thunderdark, Instance)
  obj_zerodizaz_thunderdark() { depth = -300; }
  void create() override { alarms[next_bolt] = shortest_wait; }
  void alarm(int which) override;
  void step() override;
  void draw() override;

 private:
  enum Alarms { next_bolt };
  static constexpr int shortest_wait = 500;  // frames between two bolts
  static constexpr double darkstart = 0.6;   // usual value of `dark`
  double dark = darkstart;                   // 0: light, 1: black
};

// A flash of lightning
struct obj_zerodizaz_thunder : Instance {
  KIND(obj_zerodizaz_thunder, Instance)
  obj_zerodizaz_thunder();
  void create() override;
  void alarm(int which) override;
  void animation_end() override;

 private:
  enum Alarms { vanishes };
};

// Darkens the background while the player pummels a boss, and in the scene before.
struct obj_zadivadaz_blackfade : Instance {
  KIND(obj_zadivadaz_blackfade, Instance)
  double fade = 0;  // 0: light, 1: black
  obj_zadivadaz_blackfade() { depth = -5; }
  void step() override;
  void draw() override;
};
