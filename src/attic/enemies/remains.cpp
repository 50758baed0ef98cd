// What was left of enemies in earlier editions. A room may place these things.

#include "frame/thing.h"
#include "frame/utilities.h"
#include "level/cycle/run/run.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// A piece of an enemy that stays where it lands.
struct obj_baddiegibsstick : Thing {
  KIND(obj_baddiegibsstick, Thing)
  bool rests = false;
  void create() override;
  void step() override;
};
DEFINE_KIND(obj_baddiegibsstick)

// Remembers where pieces of enemies lie, and puts them back whenever the player returns to their room in the same run.
struct obj_baddietombcontroller : Instance, PartOfRun {
  KIND(obj_baddietombcontroller, Instance)
  struct Tomb {
    Room room;
    double x = 0, y = 0;
  };
  std::vector<Tomb> baddietomb;
  obj_baddietombcontroller() { persistent = true; }
  void room_start() override {
    for (const auto& [room, x, y] : baddietomb)
      if (room == current_room()) make<obj_baddiegibsstick>(x, y).rests = true;
  }
};
DEFINE_KIND(obj_baddietombcontroller)

void obj_baddiegibsstick::create() {
  sprite = spr_baddiegibs;
  frame = chance.whole(0, frames() - 1);
  frame_speed = 0;
  grav = 0.4;
  depth = -1;
}

void obj_baddiegibsstick::step() {
  if (rests) return;
  if (scr_solid(x + hsp, y)) hsp = -hsp;
  scr_collide();
  rests = grounded;
  auto* controller = first<obj_baddietombcontroller>();
  if (rests && controller) controller->baddietomb.push_back({current_room(), x, y});
}

// The dying slime as a single effect.
struct obj_slimedead : OneShot {
  KIND(obj_slimedead, OneShot)
  void create() override {
    sprite = spr_cheeseslime_dead;
    frame_speed = 0.35;
    if (const auto* player = first<obj_player1>()) scale_x = sign(x - player->x);
  }
};
DEFINE_KIND(obj_slimedead)
