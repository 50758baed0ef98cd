#pragma once
// The little that a lower storey needs of a higher one. The start hands it down: see `set_up_game`.

#include <string>
#include <vector>

class Ini;
struct Kind;
struct obj_inputAssigner;

struct Upstairs {
  // Who goes on while the world is frozen, and who of them takes the player's presses meanwhile
  std::vector<const Kind*> never_paused, played_in_a_pause;

  // For the save store
  void (*slot_loaded)(const Ini& game);
  void (*about_to_save)(Ini& game);
  void (*hurry_saves)();  // whoever would ask for a save a little later asks now

  // For the loading screen: a texture group that must stay, whoever has brought it
  bool (*keeps_group)(const std::string& group);

  // For the devices and the sound layer
  void (*rumble_for_players)(obj_inputAssigner& devices);
  void (*pad_is_back)();
  void (*sound_players)();

  // For play
  void (*run_forgotten)();
  void (*open_pause)();
};
inline Upstairs upstairs;
