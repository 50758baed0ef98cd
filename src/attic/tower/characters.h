#pragma once
// People of the older hub: some talk, others bar the way and hurt a player who comes too near.

#include <functional>

#include "attic/story/dialog.h"

// A person who speaks when the player presses up beside him.
struct obj_dialognpc : Instance {
  KIND(obj_dialognpc, Instance)
  TOUCHES(obj_player)
  Dialog dialog;
  std::function<void(obj_dialognpc&)> dialog_func = &obj_dialognpc::npc_do_dialog;  // a room may set another one

  obj_dialognpc() { frame_speed = 0.35; }
  void touch(obj_player& player);
  void npc_do_dialog() { do_dialog(*this, dialog); }
};
struct obj_chieftainNPC : obj_dialognpc {
  KIND(obj_chieftainNPC, obj_dialognpc)
  obj_chieftainNPC();
};
struct obj_dizirozadNPC : obj_dialognpc {
  KIND(obj_dizirozadNPC, obj_dialognpc)
  obj_dizirozadNPC();
};

// A gunslinger who warns the player once, and then hurts him.
struct obj_vigilanteNPC : obj_dialognpc {
  KIND(obj_vigilanteNPC, obj_dialognpc)
  obj_vigilanteNPC();
  void step() override;

 private:
  bool warned = false;
  bool waitforhurt = false;  // has hurt a player, and will speak to him once he is on his feet
  void challenge(const char* line);
  void warn_or_strike(obj_player& player);
};

// The last hen in a queue, which lets nobody pass. The map's `scale_x` tells which way the queue goes.
struct obj_duva_inline : Instance {
  KIND(obj_duva_inline, Instance)
  double dir = 1;  // the map's `scale_x`: 1 to the right, -1 to the left
  obj_duva_inline();
  void room_start() override;
  void step() override;

 private:
  bool waitforhurt = false;  // has hurt a player, and will speak to him once he is on his feet
};
