#pragma once

#include "engine/fields.h"
#include "player/core/followers.h"

// A button that calls a warrior when the player steps on it, once a run.
struct obj_toppinwarriorbutton : Instance {
  KIND(obj_toppinwarriorbutton, Instance)
  FIELDS(toppinwarrior)
  enum Alarms { warrior_appears };
  int toppinwarrior = 1;  // number of the warrior that it calls, 1 to 5

  obj_toppinwarriorbutton();
  std::string complaint() const override;
  void room_start() override;
  void step() override;
  void alarm(int which) override;
};

// A warrior that follows the player, and poses when he taunts. It does not fight.
struct obj_toppinwarrior : obj_followcharacter {
  KIND(obj_toppinwarrior, obj_followcharacter)
  int toppinwarrior = 1;  // its number, 1 to 5

  bool goes_on() const override;
  void create() override;
  void room_start() override;
  void end_step() override;
  void destroyed() override;

 private:
  int steppy = 20;  // frames of running until the next cloud of dust
  void raise_dust();
};
