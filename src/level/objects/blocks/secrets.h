#pragma once
// What a level hides until the player finds it.

#include <vector>

#include "player/core/player.h"

// Covers a hollow, as many cells wide and high as its scale says, and fades while the player is in it or
// in one that adjoins. The terrain gives it the look of the ground around, unless the room has painted another on the
// layers "Tiles_Secret1" to "Tiles_Secret3".
struct obj_secrettile : Instance {
  KIND(obj_secrettile, Instance)
  TOUCHED_BY(obj_player)
  bool active = false;  // the player is in its area

  obj_secrettile();
  void create() override;
  void touch(obj_player&) { open(); }
  void alarm(int which) override;
  void draw() override;

 private:
  std::vector<Layer> cells_;  // what it has taken from each layer
  double shut_depth_ = 0;
  void open();
  void take_cells(std::string_view layer_name, const Box& area);
};

// Holds back the enemies and toppings inside it, until the player touches a trigger of its number. Then they
// fade in, and are there for the rest of the run.
struct obj_hiddenobject : Instance {
  KIND(obj_hiddenobject, Instance)
  FIELDS(trigger)
  int trigger = 0;
  bool activated = false;
  std::vector<AnyRef> deactivatedlist;

  obj_hiddenobject();
  std::string complaint() const override;
  void room_start() override;
  bool reveal();  // false: it has been
  void alarm(int which) override;
  void room_end() override;

 private:
  std::vector<AnyRef> shown_;  // while they fade in
  double fade = 0;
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

// The layers that the terrain lays for an obj_secrettile to take
inline constexpr std::string_view cover_stones = "Tiles_Secret", cover_rims = "Tiles_SecretRims";
