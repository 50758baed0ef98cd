#pragma once
// Things that frighten the player.

#include "engine/world.h"

// A sheet on a spring, which stands in for a ghost at Halloween. It shoots out of the floor when the player comes near.
struct obj_halloweenjumpscare : Instance {
  KIND(obj_halloweenjumpscare, Instance)
  obj_halloweenjumpscare();
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  bool active = false;  // a player has come near
};

// A pig in the street's bacon room. It grows behind the player for more than a minute, and then gives him a thumbs-up.
struct obj_pigdark : Instance {
  KIND(obj_pigdark, Instance)
  void create() override;
  void alarm(int) override { fade = true; }
  void step() override;

 private:
  enum Alarms { fades_out };
  bool fade = false;  // the thumbs-up was given, and the pig disappears
  void grow();
};
