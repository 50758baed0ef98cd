// The prankster's bombs

#include "bosses/floor/stunt_props.h"
#include "frame/utilities.h"
#include "level/objects/blows/blasts.h"
#include "player/moveset/taunt.h"
#include "sprites.h"

DEFINE_KIND(obj_noisebombboss)

obj_noisebombboss::obj_noisebombboss() {
  sprite = spr_playerN_noisebomb;
  frame_speed = 0.35;
  depth = -10;
}

// The fuse burns only once the bomb has first landed. It may destroy the bomb, so alive() is asked
// before anything is moved.
void obj_noisebombboss::step() {
  switch (state) {
    case falls: hsp = 0; break;
    case lies: lie(); break;
    case hops: hop(); break;
  }
  if (state != lies && stands()) land();
  if (state != falls) burn_down();
  if (alive()) scr_collide();
}

void obj_noisebombboss::land() {
  sound_event_one_shot_3d("event:/sfx/noise/bombbounce", x, y);
  show(spr_playerN_noisebombland);
  state = lies;
}

void obj_noisebombboss::lie() {
  hsp = vsp = 0;
  constexpr int jumps_off = 5;  // drawing of the landing
  if (picture() < jumps_off) return;
  state = hops;
  vsp = -5;
}

void obj_noisebombboss::hop() {
  hsp = 6 * facing();
  // The picture of the wall hit plays to its end first. The flashing one stays, or the warning
  // would stop.
  if (sprite != spr_playerN_noisebombflash && at_last_frame()) sprite = spr_playerN_noisebomb;
  const bool meets_wall = !stands() && scr_solid(x + hsp, y);
  if (!meets_wall) return;
  show(spr_playerN_noisebombhitwall);
  scale_x = -scale_x;
}

// The flash replaces only the plain picture, so a landing or a wall hit that is still playing
// delays it.
void obj_noisebombboss::burn_down() {
  --cooldown;
  if (cooldown <= 0) return destroy(*this);
  constexpr int flashes = 60;  // frames before it explodes
  if (cooldown <= flashes && sprite == spr_playerN_noisebomb) sprite = spr_playerN_noisebombflash;
}

void obj_noisebombboss::touch(obj_parryhitbox& parry) {
  parry.parry(*this);
  destroy(*this);
}
// A player who is hurt already, or who parries, does not set the bomb off. A taunt counts as a
// parry while its hitbox exists.
void obj_noisebombboss::touch(obj_player& player) {
  const bool begins_taunt = player.state == states::backbreaker && exists<obj_parryhitbox>();
  const bool parries = player.state == states::parry || begins_taunt;
  if (!player.hurted && !parries) destroy(*this);
}

// Fuse, parry and touch all end in destroy(), so the explosion is made here alone.
void obj_noisebombboss::destroyed() { make<obj_canonexplosion>(x, y); }
