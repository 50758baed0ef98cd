#pragma once
// Toppins: five in every level, each in a box of its own. A freed one walks along.

#include "level/cycle/finds/companions.h"

// A toppin that was set free.
struct obj_pizzakinparent : Companion {
  KIND(obj_pizzakinparent, Companion)
  void create() override;
  bool goes_on() const override;
};
struct obj_pizzakinshroom : obj_pizzakinparent { KIND(obj_pizzakinshroom, obj_pizzakinparent) };
struct obj_pizzakincheese : obj_pizzakinparent { KIND(obj_pizzakincheese, obj_pizzakinparent) };
struct obj_pizzakintomato : obj_pizzakinparent { KIND(obj_pizzakintomato, obj_pizzakinparent) };
struct obj_pizzakinsausage : obj_pizzakinparent { KIND(obj_pizzakinsausage, obj_pizzakinparent) };
struct obj_pizzakinpineapple : obj_pizzakinparent { KIND(obj_pizzakinpineapple, obj_pizzakinparent) };

// A box with a toppin in it. Its middle lies 32 above the floor. In a room file: content = obj_pizzakincheese
struct obj_pizzaboxunopen : Pickup {
  KIND(obj_pizzaboxunopen, Pickup)
  FIELDS(content)
  enum Alarms { may_call_again };
  Kind* content = &obj_pizzakinshroom::kind;
  obj_pizzaboxunopen();
  void room_start() override;
  void step() override;
  void touched_by(obj_player& player) override;
  void draw() override;
};

// The picture of a toppin that stands still, by its place in the row of five.
Sprite toppin_picture(int which, bool cheering = false);
