#pragma once
// People of the older hub: some talk, others hurt the player.

#include "story/dialog.h"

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

// A gunslinger who warns the player once, and then hurts him when he comes near.
struct obj_vigilanteNPC : obj_dialognpc {
  KIND(obj_vigilanteNPC, obj_dialognpc)
  bool warned = false;
  bool speaks_after_hurt = false;  // as soon as the player whom he has hurt is on his feet
  obj_vigilanteNPC();
  void step() override;

 private:
  void challenge(const char* line);
  void warn_or_strike(obj_player& player);
};
void vigilante_add_battle();  // notes in the save that he has spoken to the player

// The last hen in a queue, which lets nobody pass. The map's `scale_x` tells which way the queue goes.
struct obj_duva_inline : Instance {
  KIND(obj_duva_inline, Instance)
  double dir = 1;                  // the map's `scale_x`: 1 to the right, -1 to the left
  bool speaks_after_hurt = false;  // as soon as the player whom it has hurt is on his feet
  obj_duva_inline();
  void room_start() override;
  void step() override;
};
