// The captain's targets in the room, and his bombs: see captain.h.

#include "enemies/roster/set_pieces/captain.h"

#include <string_view>

#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/objects/blows/blasts.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_frontcanoncrosshair)
DEFINE_KIND(obj_frontcanonbomb)

// ---- The crosshairs ----------------------------------------------------------------------------

void obj_frontcanoncrosshair::create() {
  sprite = spr_frontcanoncrosshair;
  frame_speed = 0.35;
  depth = -8;
  visible = false;
  snd = sound_event_create_instance("event:/sfx/misc/captaingoblincrosshair");
}

void obj_frontcanoncrosshair::step() {
  auto* captain = first<obj_frontcanongoblin>();
  if (aiming && captain) return aim(*captain);
  const bool is_hit = touching<obj_frontcanonbomb>() || touching<obj_canonexplosion>();
  if (visible && (!captain || is_hit)) go_out();
  if (cooldown > 0) {
    --cooldown;
    return;
  }
  const auto* player = first<obj_player1>();
  const bool is_near = player && distance_to_pos(x, y, player->x, player->y, threshold_x, threshold_y);
  aiming = captain && is_near;
  if (aiming) attackbuffer = 20;
}

// Aims, and then orders the shot. A crosshair waits while the captain fires at another.
void obj_frontcanoncrosshair::aim(obj_frontcanongoblin& captain) {
  visible = true;
  if (!sound_event_instance_is_playing(snd)) scr_event_soundeffect(snd, x, y);
  if (attackbuffer > 0) {
    --attackbuffer;
    return;
  }
  if (captain.state != captain.idle) return;
  captain.fire_at(*this);
  aiming = false;
  cooldown = 150;
}

void obj_frontcanoncrosshair::go_out() {
  visible = aiming = false;
  sound_event_instance_stop(snd);
}

// ---- The bombs ---------------------------------------------------------------------------------

void obj_frontcanonbomb::create() {
  sprite = spr_frontcanonbomb;
  frame_speed = 0.35;
  depth = -11;
  y_to = room_height();
}

void obj_frontcanonbomb::step() {
  y = Approach(y, y_to, 10);
  if (y == y_to) destroy(*this);
}

// What a bomb throws up where it hits the ground
struct BombedGround {
  std::string_view room;
  int pieces = 10;
  Sprite look = spr_frontcanonbomb_debris;
  bool animated = false;
};
static const BombedGround usual_ground, special_grounds[] = {
    {.room = "tower_escape9", .pieces = 4, .look = spr_destroyable_debris, .animated = true},  // bricks
    {.room = "plage_shiptop", .pieces = 0},                                                    // a ship's deck
};

static const BombedGround& ground_here() {
  for (const BombedGround& ground : special_grounds)
    if (current_room() == ground.room) return ground;
  return usual_ground;
}

void obj_frontcanonbomb::destroyed() {
  make<obj_canonexplosion>(x, y);
  const bool hits_ground = any_on_line<obj_solid>({x, y}, {x, y + 50});
  if (!hits_ground) return;
  const BombedGround& ground = ground_here();
  for (int i = 0; i < ground.pieces; ++i) {
    const double up = chance_of_looks.real(-11, -7);
    create_debris(x, y, ground.look, ground.animated).vsp = up;
  }
}
