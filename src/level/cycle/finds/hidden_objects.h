#pragma once

#include <string>
#include <vector>

#include "player/core/player.h"

// An area whose enemies and toppings are missing until the player touches an obj_hiddenobjecttrigger with the same
// `trigger`. Then they fade in, and stay for the rest of the run.
struct obj_hiddenobject : Instance {
  KIND(obj_hiddenobject, Instance)
  FIELDS(trigger)
  enum Alarms { fades_in };
  int trigger = 0;
  bool activated = false;               // its contents have appeared
  std::vector<AnyRef> deactivatedlist;  // what it hides

  obj_hiddenobject();
  std::string complaint() const override;
  void room_start() override;
  void reveal();
  void alarm(int) override { fade_in(); }
  void room_end() override;

 private:
  std::vector<AnyRef> shown;  // what is fading in
  double fade = 0;            // its opacity
  void fade_in();
};

struct obj_hiddenobjecttrigger : Instance {
  KIND(obj_hiddenobjecttrigger, Instance)
  FIELDS(trigger)
  TOUCHED_BY(obj_player)
  int trigger = 0;
  obj_hiddenobjecttrigger();
  std::string complaint() const override;
  void touch(obj_player&);
};
