// Things of the seller of boss doors, from earlier plans. A room may place them.

#include "enemies/framework/baddie.h"
#include "frame/thing.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blows/blasts.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// Falling junk. It breaks what it falls on, and explodes on the floor.
struct obj_stickjunk : Thing {
  KIND(obj_stickjunk, Thing)
  void create() override;
  void step() override;
  void destroyed() override { make<obj_playerexplosion>(x, y); }
};
DEFINE_KIND(obj_stickjunk)

void obj_stickjunk::create() {
  sprite = spr_falling_junk;
  frame = chance.whole(0, frames() - 1);
  frame_speed = 0;
  mask = spr_player_mask;
}

// Breaks at most two things of a kind in a frame: a pile under the junk gives way bit by bit.
template <class Target>
static void break_two(const Thing& falling) {
  int left = 2;
  for (auto& thing : falling.all_touching<Target>(falling.x, falling.y + falling.vsp)) {
    if (left == 0) return;
    destroy(thing);
    --left;
  }
}

void obj_stickjunk::step() {
  vsp = std::min(vsp + 0.5, 20.0);
  y += vsp;
  const double next = y + vsp;  // its place in the next frame
  break_two<obj_destructibles>(*this);
  break_two<obj_metalblock>(*this);
  break_two<obj_baddie>(*this);
  const bool breaks_through = touching<obj_destructibles>(x, next) || touching<obj_metalblock>(x, next);
  if (scr_solid(x, y + 1) && !breaks_through) destroy(*this);
}

// A hat that is there only while a blow holds the player in place.
struct obj_stickhat : Instance {
  KIND(obj_stickhat, Instance)
  void create() override {
    sprite = spr_stick_hat;
    frame_speed = 0.35;
    depth = -15;
  }
  void step() override {
    const auto* player = first<obj_player1>();
    if (player) scale_x = player->xscale;
    const bool blow_holds_player = player && player->state == states::hit;
    if (blow_holds_player) return;
    create_particle(x, y - 40, Puff::poof);
    remove(*this);
  }
};
DEFINE_KIND(obj_stickhat)
