#pragma once
// The thin man, who sells the boss doors, and the notice that tells of him.

#include "engine/room.h"

struct obj_radav_forsale;
struct obj_transfotip;

// The thin man at the place of a floor's boss door, which he sells once and for ever.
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
  int maxscore = 120;            // the price, in dollars
  // Of the door: the texture groups to load, the looks of the gate and of what is seen through it, and the fight's room
  std::vector<std::string> group_arr;
  Sprite gate_sprite, bgsprite;
  Room targetRoom;

  obj_radav_forsale();
  void room_start() override;
  void step() override;
  int price() const { return maxscore; }
  void be_bought();

 private:
  bool met_ = false;  // the seller has been seen in this save

  obj_radav& call_seller();
  enum DoorComes { stands, falls_in };
  void become_door(DoorComes how);
  void fit_gate(struct obj_bossdoor& gate, DoorComes how) const;
};

// A notice that slides in when there is something to buy (notice.cpp). Its `sprite` tells who sells: the thin man or
// the tailor.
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
