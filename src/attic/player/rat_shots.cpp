// The shots of the rider's rat, as in earlier editions: it spits what the enemy that it has eaten would throw.

#include <numbers>

#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/added_rows.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/piece.h"
#include "player/core/player.h"
#include "sprites.h"

// ---- The shots ---------------------------------------------------------------------------------

// An arrow that turns towards an enemy, and ends in the one that it kills.
struct obj_playernoisearrow : obj_shotgunbullet {
  KIND(obj_playernoisearrow, obj_shotgunbullet)
  void create() override {
    obj_shotgunbullet::create();
    sprite = spr_playernoisearrow;
    angle = scale_x < 0 ? 180 : 0;
    scale_x = 1;
  }
  void step() override {
    constexpr double degree = std::numbers::pi / 180, speed = 8, turn = 6;  // pixels and degrees a frame
    if (const auto* prey = nearest<obj_baddie>(start_x, start_y)) {
      const double way_to_prey = std::atan2(y - prey->y, prey->x - x) / degree;
      angle = angle_rotate(angle, way_to_prey, turn);
    }
    x += speed * std::cos(angle * degree);
    y -= speed * std::sin(angle * degree);
    if (outside_view()) destroy(*this);
  }
  void touch(obj_baddiecollisionbox& box) override {
    if (!box.open()) return;
    obj_shotgunbullet::touch(box);
    const bool has_killed = !box.baddieID;
    if (has_killed) destroy(*this);
  }
};
DEFINE_KIND(obj_playernoisearrow)

// A puff of smoke that flies a short way.
struct obj_playersmokehitbox : Thing {
  KIND(obj_playersmokehitbox, Thing)
  obj_playersmokehitbox() {
    sprite = spr_playersmokehitbox;
    frame_speed = 0.35;
  }
  void step() override { x += hsp; }
  void animation_end() override { destroy(*this); }
};
DEFINE_KIND(obj_playersmokehitbox)

// A spiked cheese, which flies in an arc.
struct obj_playerspikecheese : Thing {
  KIND(obj_playerspikecheese, Thing)
  obj_playerspikecheese() {
    sprite = spr_playerspikecheese;
    vsp = -7;
  }
  void step() override {
    x += hsp;
    y += vsp;
    vsp = Approach(vsp, 12, grav);
    if (touching<obj_solid>() || has_left_room(*this)) destroy(*this);
  }
};
DEFINE_KIND(obj_playerspikecheese)

// ---- Shooting ----------------------------------------------------------------------------------

static AnyRef ratpowerup;       // the enemy that the rat has eaten. Nothing feeds it any more
static int ratshootbuffer = 0;  // frames until it can shoot again

// Smoke and cheese fly faster while the rat runs.
static void spit_shot(const obj_player& rider, const Instance& eaten) {
  const double mouth = rider.x + 20 * rider.xscale, pace = std::abs(rider.hsp);
  if (eaten.is<obj_noisegoblin>()) {
    make<obj_playernoisearrow>(mouth, rider.y);
  } else if (eaten.is<obj_cheeseslime>()) {
    make<obj_playerspikecheese>(mouth, rider.y).hsp = (8 + pace) * rider.xscale;
  } else {
    make<obj_playersmokehitbox>(mouth, rider.y).hsp = (3 + pace / 2) * rider.xscale;
  }
}

static void ratmount_shootpowerup(const obj_player& rider) {
  if (ratshootbuffer > 0) --ratshootbuffer;
  if (!rider.key_shoot2 || !ratpowerup || ratshootbuffer > 0) return;
  ratshootbuffer = 30;
  spit_shot(rider, *ratpowerup.get());
}

static const AddedRows<StandIn> shoots_on_the_side = {[](obj_player& player) {
  if (player.in(states::ratmount, states::ratmountjump)) ratmount_shootpowerup(player);
  return false;  // the state's own script runs, too
}};
