#pragma once
// Two booths, at which the chef and the rider take turns. The one who is not played waits in his own booth; the other
// booth shows a sign. A change goes like this:
//
//   1. The player steps into the booth with the sign, which is his own, and stays there (`take_in`).
//   2. `obj_charswitch_intro` covers the screen, shows a card of the other one, and uncovers the screen.
//   3. The other one steps out of his booth, and is played from now on (`let_out`).
//
// `global.switchbuffer` counts the frames until any booth works again. Booths are placed 46 pixels above the floor. Two
// with the same `escape` belong together.

#include <string>

#include "engine/fields.h"
#include "engine/world.h"

struct obj_player;

struct Booth : Instance {
  KIND(Booth, Instance)
  // The place of the booth's own character
  enum State {
    waits,      // inside, while the other one is played
    went_in,    // inside, right after he was played
    steps_out,  // on his way out, to be played
    is_away,    // he is played, and the booth shows a sign
  };
  FIELDS(escape)
  bool escape = false;  // true: works in pizza time only; false: only outside it

  Booth();
  void create() override;
  void room_start() override;
  void room_end() override;
  void step() override;
  void draw() override;
  std::string complaint() const override;
  bool lets_out() const { return state == steps_out; }

 protected:
  struct Looks {
    Sprite by_state[4];  // the last one is the sign
    Sprite palette;
  };
  virtual Looks looks() const { return {}; }
  virtual bool is_riders() const { return false; }  // false: it is the chef's

 private:
  State state = waits;
  bool stepped_off = true;  // the player has left it since he came out
  bool works_now() const;   // `escape` fits the present time
  bool is_open() const;     // it takes in a player who steps into it
  void change_to(State next);
  Booth* partner() const;
  void show_whether_inside(const obj_player& player);
  void take_in(obj_player& player);
  void let_out(obj_player& player);
  void change_character(obj_player& player);
};

// The chef's booth. He stays behind here, and the rider comes out of the other booth.
struct obj_vavazuzswitch : Booth {
  KIND(obj_vavazuzswitch, Booth)
  Looks looks() const override;
};
// The rider's booth. He stays behind here, and the chef comes out of the other booth.
struct obj_vavevarswitch : Booth {
  KIND(obj_vavevarswitch, Booth)
  Looks looks() const override;
  bool is_riders() const override { return true; }
};

// Keeps the followers visible while the player is hidden in a booth. Their own `end_step` hides them with the player.
// This one runs later, because it is made anew for each change, and the oldest instances run first.
struct ShownFollowers : Instance {
  KIND(ShownFollowers, Instance)
  Ref<Booth> booth;
  void end_step() override;
};
