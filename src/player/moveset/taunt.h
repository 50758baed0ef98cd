#pragma once
// A taunt interrupts a move, which goes on afterwards. In its first frames, the taunt parries. A super taunt, for which
// the player must have killed enough enemies, kills all that are in view instead.

#include "engine/world.h"

struct obj_player;

bool wants_supertaunt(const obj_player& player);  // is ready for one, and holds up
bool shows_supertaunt(const obj_player& player);
bool shows_plain_taunt(const obj_player& player);  // on foot or on the rat

void scr_dotaunt(obj_player& player);  // starts a taunt if its key was pressed
void begin_supertaunt(obj_player& player);  // shows its pose, and drives off the chasers in view
void scr_create_parryhitbox(obj_player& player);  // the player parries for a moment
void count_down_parry(obj_player& player);  // the last frame ends the parry
void pose_for_taunt(obj_player& player, bool super);  // chooses one of the poses at random

// The area around a player in which he parries. An attack that can be parried has TOUCHED_BY(obj_parryhitbox), and its
// `touch` calls `parry`.
struct obj_parryhitbox : Instance {
  KIND(obj_parryhitbox, Instance)
  enum Alarms { ends };
  // How the parry turns the player: towards the attack, the way it flies, or the way from which it comes
  enum Turn { stays, faces_it, goes_along, goes_against };
  Ref<obj_player> player_id;
  bool collisioned = false;  // has parried
  bool lethal = true;        // the parry hits enemies near by

  obj_parryhitbox() { visible = false; }
  void create() override;
  void step() override;
  void alarm(int) override { destroy(*this); }
  void parry(const Instance& attack, Turn turn = stays);
  // Whether this parry sends the thing back. Notes it, and so returns true only once for each thing.
  bool sends_back(const Instance& thing) { return player_id && sent_back.add(thing.id()); }

 private:
  IdList sent_back;
};
