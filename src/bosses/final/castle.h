#pragma once
// The castle that the keeper of the clock hauls up beside the arena, and what comes out of it.

#include "bosses/final/pockets.h"
#include "sound/held.h"

// The castle itself, with a sword in a stone on its top floor. The keeper pulls it up and pushes it down again.
struct obj_zadivadazswordstone : Instance {
  KIND(obj_zadivadazswordstone, Instance)
  obj_zadivadazswordstone();
  void draw() override;
};

// A knight who flies up through the roof. The landing kills him, and his lance flies on.
struct obj_forknight_zadivadaz : Thing {
  KIND(obj_forknight_zadivadaz, Thing)
  obj_forknight_zadivadaz();
  void step() override;

 private:
  void land();
};
void send_knight(double x);  // from below the room

// The knight's lance. It rises from where he has died, and hurts the player when it comes down.
struct obj_medievalprojectile : PocketHazard {
  KIND(obj_medievalprojectile, PocketHazard)
  obj_medievalprojectile();
  void step() override;
  void touch(obj_player& player) override;

 private:
  HeldSound snd{"event:/sfx/zadivadaz/medievalprojectile"};
};

// Sends knights up through the roof near the player. A room may place it: the keeper sends his knights without it.
struct obj_forknightspawner : Instance {
  KIND(obj_forknightspawner, Instance)
  obj_forknightspawner() { visible = false; }
  void create() override;
  void alarm(int which) override;

 private:
  enum Alarms { next_knight, ends };
};
