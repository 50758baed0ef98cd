#pragma once
// Freed toppins are money, which buys the way to a floor's boss.

#include "engine/room.h"

struct obj_transfotip;

int spare_money();                   // what the save has earned and not yet spent, in dollars
std::string money_text(int amount);  // "$40"

// The counter in the corner. Every room of the hub has one, outside pizza time.
void bring_money_counter();
struct obj_pigtotal : Instance {
  KIND(obj_pigtotal, Instance)
  obj_pigtotal() {
    persistent = true;
    depth = 200;  // behind all speech bubbles
  }
  void create() override { room_start(); }
  void room_start() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  int coin_ = 0;      // frames for which the present coin has flown; below 0: the first one waits
  double swell_ = 0;  // share by which the pig is larger than usual, after a coin
};

// The thin man, who sells a floor's boss door once and for ever.
struct obj_radav_forsale;
struct obj_radav : Instance {
  KIND(obj_radav, Instance)
  Ref<obj_radav_forsale> spot;

  obj_radav();
  void fly_in();
  void step() override;
  void animation_end() override;
  void draw() override;

 private:
  enum { waiting, coming, leaving } state_ = waiting;
  int flown_ = 0;  // frames of the present flight
  AnyRef arrow_;

  void haggle();
  void fly_to_spot();
  void fly_away();
};

// The spot where a boss door will stand once it is bought. Placed like the door: the floor lies 96 below its upper left
// corner.
struct obj_radav_forsale : Instance {
  KIND(obj_radav_forsale, Instance)
  FIELDS(save, maxscore, group_arr, gate_sprite, bgsprite, targetRoom)
  std::string save = "w1radav";  // its floor's section in the save
  int maxscore = 120;            // the price
  // Of the door: the texture groups to load, the looks of the gate and of what is seen through it, and the fight's room
  std::vector<std::string> group_arr;
  Sprite gate_sprite, bgsprite;
  Room targetRoom;

  obj_radav_forsale();
  void room_start() override;
  void step() override;
  void be_bought();

 private:
  bool met_ = false;  // the seller has been seen in this save

  obj_radav& call_seller();
  void become_door(bool from_above);
};

// A notice that slides in when there is something to buy. Its `sprite` tells who sells: the thin man or the tailor.
struct obj_mrsticknotification : Instance {
  KIND(obj_mrsticknotification, Instance)
  obj_mrsticknotification();
  void create() override;
  void step() override;
  void clean_up() override;
  void draw() override {}
  void draw_screen() override;

 private:
  int age_ = 0;  // frames
  Ref<obj_transfotip> tip_;
};
