#pragma once
// What lower storeys need of the higher ones, which they must not include. `set_up_game` fills it in at the start.

#include <string>

class Ini;
struct obj_inputAssigner;

struct Upstairs {
  // For the save store
  void (*on_slot_loaded)(const Ini& game);
  void (*on_save)(Ini& game);  // adds what the slot must hold, before it is written
  void (*hurry_saves)();       // asks at once for the achievements' save, which otherwise waits a little

  // For the loading screen: whether a texture group must stay loaded
  bool (*keeps_group)(const std::string& group);

  // For the devices and the sound layer
  void (*rumble_for_players)(obj_inputAssigner& devices);
  void (*on_pad_back)();    // the player has taken up a device after the loss of a pad
  void (*sound_players)();  // updates the sounds of the players' moves

  // For play
  void (*on_run_forgotten)();  // a run has ended for good
  void (*open_pause)();
};
inline Upstairs upstairs;
