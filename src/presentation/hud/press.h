#pragma once
// Over the head of who is held by something: the key that frees him.
//
//   if (player.state != states::spiderweb) show_way_out(player, bind::player_jump);
//   player.state = states::spiderweb;    it goes as soon as he does anything else

#include "engine/world.h"
#include "input/bindings.h"

struct obj_player;

struct obj_press : Instance {
  KIND(obj_press, Instance)
  Ref<obj_player> held;
  bind::Name key = bind::player_jump;
  void create() override;
  void alarm(int) override { visible = true; }
  void end_step() override;
  void draw() override;

 private:
  int held_in_ = -1;  // that state
};

void show_way_out(obj_player& player, bind::Name key);
