#pragma once
// What a level hides until the player finds it.

#include <vector>

#include "player/core/player.h"

// The cover of a secret hollow, as many cells wide and high as its scale says. It fades while the player is under it or
// under a cover that adjoins it. It looks like the ground around it, unless the room paints another look on the layers
// "Tiles_Secret1" to "Tiles_Secret3".
struct obj_secrettile : Instance {
  KIND(obj_secrettile, Instance)
  TOUCHED_BY(obj_player)
  enum Alarms { fades };
  bool active = false;  // the player is under it, or under one that adjoins

  obj_secrettile();
  void create() override;
  void touch(obj_player&) { open(); }
  void alarm(int which) override;
  void draw() override;

 private:
  std::vector<Layer> layers_;  // the tiles that it has taken from the room's layers
  double shut_depth_ = 0;
  void open();
  void take_tiles(std::string_view layer_name, const Box& area);
  void choose_depth();
};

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
  std::vector<AnyRef> shown_;  // what is fading in
  double fade = 0;             // its opacity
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

// The layers on which the terrain prepares the look of each obj_secrettile
inline constexpr std::string_view cover_stones = "Tiles_Secret", cover_rims = "Tiles_SecretRims";
