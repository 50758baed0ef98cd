// The monster that leaps between floor and ceiling. `grav` says to which of them it falls. `ys` says which way up it
// is: 1 on the floor, -1 on the ceiling. During a leap it is still the old one.

#include "enemies/monsters/monsters.h"
#include "level/objects/blocks/monster_ground.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_blobmonster)

obj_blobmonster::obj_blobmonster() {
  monsterid = blob;
  sprite = spr_introidle = spr_blobmonster_introidle;
  spr_intro = spr_blobmonster_intro;
  idlespr = spr_blobmonster_idle;
  chasespr = spr_monstercheese_chase;
  spr_dead = spr_blobmonster_dead;
  footfall = {};
}

void obj_blobmonster::create() { snd = sound_event_create_instance("event:/sfx/monsters/cheeseloop"); }

void obj_blobmonster::step() {
  obj_robotmonster::step();  // which all monsters that walk share
  if (state != states::fall) frame_speed = 0.35;
  else frame_speed = at_last_frame() ? 0 : 0.5;
  sound_loop(sprite == chasespr);
}

bool obj_blobmonster::clings() const { return scr_monster_solid(*this, x, y + sign(grav)); }

void obj_blobmonster::chase(const obj_player& target) {
  if (state == states::fall) {
    if (!clings()) return;
    ys = -ys;  // it has arrived
    state = states::monsterchase;
  }
  walk_at(target, clings());
  constexpr double drops_within = 200;  // pixels to either side
  const bool is_above_player = hangs() && bbox_in_camera() && std::abs(target.x - x) < drops_within;
  const bool changes_side = is_above_player || wall_ahead(sign(hsp));
  if (clings() && changes_side) leap_across();
}

void obj_blobmonster::leap_across() {
  grav = -grav;
  hsp = 0;
  state = states::fall;
  sprite = spr_monstercheese_jump;
  frame = 0;
}
