#pragma once

#include <string>

#include "enemies/framework/baddie.h"
#include "level/objects/partners.h"
#include "player/core/player.h"

// A ham. A piranha that sees one hunts it in place of the player.
struct obj_ham : Instance {
  KIND(obj_ham, Instance)
};

// The piranha. It hops after the player, very fast, and bites. Only a thrown enemy, a bullet or a parry kills it.
struct obj_piraneapple : obj_baddie {
  KIND(obj_piraneapple, obj_baddie)
  TOUCHES(Instance)  // players, thrown enemies, bullets, and whatever every enemy touches
  void be_let_loose(const Instance& sign);

  void create() override;
  void room_start() override { remove_if_beaten(); }
  void alarm(int which) override;
  void step() override;
  void touch(Instance& other);
  void destroyed() override;

 private:
  enum Alarms { blink_alarm = own_alarm };  // makes it blink, and leaves a faint copy of it
  static constexpr int blinks_every = 10;   // frames
  static constexpr int leaps_out = states::transitioncutscene;  // its state until it has landed beside its hole
  AnyRef sign_id;         // the sign that has let it loose, if any
  Ref<obj_ham> seen_ham;  // a ham that it has seen
  void leap_out();
  void hunt();
  const Instance* find_prey();
};

// A place where a piranha lies buried.
struct obj_piraneapple_spawn : Instance {
  KIND(obj_piraneapple_spawn, Instance)
  FIELDS(trigger)
  int trigger = 1;
  void draw() override {}
};

// A sign. A player who touches it lets loose all buried piranhas with the same `trigger`.
struct obj_piraneapple_sign : Instance {
  KIND(obj_piraneapple_sign, Instance)
  FIELDS(trigger)
  TOUCHES(obj_player)
  int trigger = 1;
  bool active = false;  // has been touched
  void create() override;
  std::string complaint() const override { return missing_partner<obj_piraneapple_spawn>(trigger); }
  void touch(obj_player& player);
};

// A sleeping piranha. It wakes up as a FlyingPiranha.
struct obj_pineappleprojectilespawn : Instance {
  KIND(obj_pineappleprojectilespawn, Instance)
  void create() override;
  void animation_end() override;
};
