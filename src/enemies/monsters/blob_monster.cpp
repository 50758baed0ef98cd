#include "enemies/monsters/monsters.h"
#include "engine/draw.h"
#include "level/objects/blocks/monster_ground.h"
#include "sprites.h"

DEFINE_KIND(obj_blobmonster)

obj_blobmonster::obj_blobmonster() {
  monsterid = blob;
  sprite = spr_introidle = spr_blobmonster_introidle;
  spr_intro = spr_blobmonster_intro;
  idlespr = spr_blobmonster_idle;
  chasespr = spr_monstercheese_chase;
  spr_dead = spr_blobmonster_dead;
  footfall = {};  // no steps: `snd` is heard while it crawls
}

void obj_blobmonster::go_home() {
  obj_monster::go_home();
  grav = std::abs(grav);
  ys = 1;
  sound_event_instance_stop(snd.event);
}

void obj_blobmonster::step() {
  obj_robotmonster::step();
  if (state != states::fall) frame_speed = 0.35;
  else frame_speed = at_last_frame() ? 0 : 0.5;
  snd.sound_while(sprite == chasespr, x, y);
}

bool obj_blobmonster::clings() const { return scr_monster_solid(*this, x, y + sign(grav)); }

bool obj_blobmonster::hangs_over(const obj_player& target) const {
  constexpr double drops_within = 200;  // pixels to either side
  return hangs() && bbox_in_camera() && std::abs(target.x - x) < drops_within;
}

void obj_blobmonster::chase(const obj_player& target) {
  if (state == states::fall) {
    if (!clings()) return;
    ys = -ys;
    state = states::monsterchase;
  }
  walk_at(target, clings());
  const bool changes_side = hangs_over(target) || wall_ahead(sign(hsp));
  if (clings() && changes_side) leap_across();
}

void obj_blobmonster::leap_across() {
  grav = -grav;
  hsp = 0;
  state = states::fall;
  show(spr_monstercheese_jump);
}

// On the ceiling, and on the way there, the picture is lower, so that its feet are at the top of the box.
void obj_blobmonster::draw() {
  const double lowered = grav < 0 ? 22 : 0;  // pixels
  draw::sprite(sprite, frame, x, y + lowered, {.scale_x = scale_x, .scale_y = ys});
}
