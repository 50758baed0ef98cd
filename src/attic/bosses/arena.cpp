/*
 * Sets out where fighters walk between rounds and how a blow and its debris begin. A blow on the
 * player only fills in his fields: place, facing, speeds and times. The `hit` state that it sets
 * has to play them out.
 */
#include "attic/bosses/arena.h"

#include "attic/bosses/round_boss.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"

double left_end() { return room_width() / 5; }
double right_end() { return room_width() * 4 / 5; }

double step_rate(double speed) {
  if (speed < 3) return 0.35;
  return speed < 6 ? 0.45 : 0.6;
}

// The way in which the player faces the blow. At the same place, he faces the boss, or the way that the shot flies.
static int way_to_blow(const obj_player& player, const Instance& from) {
  const int side = sign(from.x - player.x), way = from.scale_x > 0 ? 1 : -1;
  if (side != 0) return side;
  return from.is<par_boss>() ? -way : way;
}

void knock_back(obj_player& player, const Instance& from, int stunned_for, int held_for) {
  // Has to come first: a player struck again while he trembles is off his place, and both his
  // facing and the new `hitX` and `hitY` are taken from where he stands.
  put_back_if_held(player);
  player.xscale = player.hitxscale = way_to_blow(player, from);
  player.hitX = player.x;
  player.hitY = player.y;
  player.hitLag = held_for;
  player.hithsp = 15;
  player.hitvsp = -8;
  player.hitstunned = stunned_for;
  player.state = states::hit;
  player.sprite = player.spr_hurt;
  make<obj_parryeffect>(from.x, from.y);
}

void throw_stars_and_gibs(const Instance& at, int of_each) {
  for (int i = 0; i < of_each; ++i) {
    make<obj_slapstar>(at.x, at.y);
    make<obj_baddiegibs>(at.x, at.y);
  }
  shake(3, 3);
}
