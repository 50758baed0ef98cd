#pragma once
// The rounds of the last fight in which the four guards come back, one after the other. The player can grab an open
// guard, and beats him in a hail of blows. A guard who is never open must be dazed first: by the rider, thrown at him.

#include "enemies/framework/baddie.h"

struct Boss;

// The parts of the roof's music, one for each round of the fight. `Boss::music_state` chooses one.
enum RoofMusic { clock_music, revolver_music, uprising_music, rush_music, last_music };

void begin_rush();                         // begins with the painter, whom the player already holds
void go_on_with_rush(const Boss& beaten);  // the next guard comes up through the roof
void begin_last_round();                   // the keeper of the clock comes up, when all guards are beaten
void clear_for_blows();                    // removes the gunslinger's shots and donkeys

void rise_through_roof(obj_baddie& who);  // moves `who` for a frame; its state is `walk` once it has landed

// The rider as an enemy, whom the player throws at a guard (rush_rider.cpp)
struct obj_vavevargrabbable : obj_baddie {
  KIND(obj_vavevargrabbable, obj_baddie)
  void create() override;
  void run_state() override;
  double lowered() const override;
  bool is_swung() const;  // the player swings the rider, or slams him down
};
bool rider_is_swung();               // by the player, right now
void boss_hurt_vavevar(Boss& boss);  // a rider who is thrown at the boss, or swung into it, dazes it

// Sends the rider, and sends him again a while after he is gone.
struct obj_viginoiseyspawner : Instance {
  KIND(obj_viginoiseyspawner, Instance)
  obj_viginoiseyspawner() { visible = false; }
  void create() override { alarms[sends_rider] = 1; }
  void alarm(int which) override;
  void step() override;

 private:
  enum Alarms { sends_rider };
  bool first = true;  // the next rider is the first one, whom a marker shows
};
