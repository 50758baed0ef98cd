#pragma once
// Two booths, at which the chef and the rider take turns. Who waits stands in his own; the other shows a sign.
// They stand 46 px above the floor, and belong together by their `escape`.

#include "frame/marks.h"

struct obj_player;

struct Booth : Instance {
  KIND(Booth, Instance)
  FIELDS(escape)
  bool escape = false;  // works in pizza time, and only then

  Booth();
  void create() override;
  void room_start() override;
  void room_end() override;
  void step() override;
  void draw() override;
  std::string complaint() const override;
  bool hands_over() const { return sprite == looks().stepping_out; }

 protected:
  struct Looks {
    Sprite waiting, standing, stepping_out, sign, palette;
  };
  virtual Looks looks() const { return {}; }

 private:
  bool stepped_off_ = true;  // who has come out of it is not sent back at once
  Booth* partner() const;
  void show_who_waits(const obj_player& player);
  void take_in(obj_player& player, Booth& other);
  void let_out(obj_player& player);
  void take_over(obj_player& player);
};

// The chef's: here he stays behind, and the rider takes over at the other.
struct obj_vavazuzswitch : Booth {
  KIND(obj_vavazuzswitch, Booth)
  Looks looks() const override;
};
struct obj_vavevarswitch : Booth {
  KIND(obj_vavevarswitch, Booth)
  Looks looks() const override;
};

// Shows the followers, who else hide with the player, while a booth hands over. Made when that begins, so that its end
// step comes after theirs.
struct ShownFollowers : Instance {
  KIND(ShownFollowers, Instance)
  Ref<Booth> booth;
  void end_step() override;
};

// Static over the whole screen while the player becomes somebody else, and the card of who that is.
struct obj_charswitch_intro : Instance, BarsPause {
  KIND(obj_charswitch_intro, Instance)
  enum { comes, shows_card, goes } state = comes;
  Sprite spr;
  int introbuffer = 50;
  Ref<Booth> destination;

  void create() override;
  void step() override;
  void clean_up() override;
  void draw() override {}
  void draw_screen() override;

 private:
  void carry_player() const;
};
