#include "level/objects/blows/bombs.h"

#include "enemies/framework/hurtboxes.h"
#include "engine/draw.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/piece.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_pizzagoblinbomb)
DEFINE_KIND(obj_canongoblinbomb)

void obj_pizzagoblinbomb::create() {
  sprite = spr_pizzagoblinbomb_plain;
  frame_speed = 0.35;
}

void obj_pizzagoblinbomb::end_step() {
  if (!touching<obj_player>()) kickbuffer = false;
  burn();
  if (!alive()) return;
  if (state == states::grabbed) be_carried();
  else roll();
}

void obj_pizzagoblinbomb::burn() {
  if (is_lit()) countdown -= 0.5;
  const bool will_soon_explode = countdown < 50;
  if (will_soon_explode) {
    sprite = spr_pizzagoblinbomb_lit;
    fuse.sound_while(true, x, y);  // in place of the bounces
  } else if (lands()) {
    sound_event_one_shot_3d("event:/sfx/pep/bombbounce", x, y);
  }
  if (!sunk_to(countdown, 0)) return;
  if (state == states::grabbed && playerid) playerid->scr_hurtplayer(*this);
  destroy(*this);
}

bool obj_pizzagoblinbomb::lands() const {
  constexpr int on_ground = 5;  // the picture of its bouncing in which it lands
  return picture() == on_ground && frame - on_ground < frame_speed;
}

void obj_pizzagoblinbomb::roll() {
  hsp = movespeed * scale_x;
  if (touching<obj_ratblock>(x + hsp, y) || touching<obj_ratblock>(x, y + vsp)) return destroy(*this);
  if (scr_solid(x + hsp, y)) scale_x = -scale_x;
  if (grounded) movespeed = std::max(movespeed - 0.5, 0.0);
  if (const auto* rail = touching<obj_railparent>(x, y + 1)) hsp = rail->movespeed * rail->dir;
  if (vsp < 12) vsp += grav;  // and once more in `scr_collide`: the bomb falls twice as fast as other things
  scr_collide();
  if (has_left_room(*this)) remove(*this);
}

void obj_pizzagoblinbomb::be_kicked(double way) {
  if (kickbuffer) return;
  kickbuffer = true;
  light();
  scale_x = way;
  movespeed = 7;
  vsp = -9;
  --y;  // off the floor
}

void obj_pizzagoblinbomb::be_carried() {
  if (!playerid || !playerid->in(states::bombgrab, states::superslam)) {
    if (playerid) playerid->bombgrabID.reset();  // the player may come back to `bombgrab`, out of a teleporter
    return let_go(0, 0);
  }
  const obj_player& holder = *playerid;
  grounded = false;
  scale_x = holder.xscale;
  x = holder.x - 6 * holder.xscale;
  y = holder.y - 55;
  if (holder.state == states::superslam && holder.grounded) destroy(*this);
}

// Over the player's head the bomb may be inside the ceiling: it moves down until it is free.
void obj_pizzagoblinbomb::let_go(double ahead, double down) {
  state = states::normal;
  movespeed = ahead;
  vsp = down;
  while (touching<obj_solid>() && y <= room_height()) ++y;
  if (y > room_height() && playerid) y = playerid->y;
}

// A parry turns a rolling bomb round, and lets one that lies still hop off the way the player faces. It hits no enemies
// near by.
void obj_pizzagoblinbomb::touch(obj_parryhitbox& parry) {
  if (!is_lit() || !parry.sends_back(*this)) return;
  parry.lethal = false;
  const bool rolls = hsp != 0;
  if (rolls) {
    turn_round(*this);
  } else {
    scale_x = parry.player_id->xscale;
    movespeed = 6;
    vsp = -5;
  }
  parry.parry(*this, obj_parryhitbox::goes_along);
}

void obj_pizzagoblinbomb::destroyed() {
  const Point centre = middle(box());  // the bomb's own place is higher up, out of reach of rats under it
  auto& blast = make<obj_canonexplosion>(centre.x, centre.y);
  blast.rat = grabbable;
  blast.baddie = baddie;
}

// ---- The bomb of the cannons -------------------------------------------------------------------

void obj_canongoblinbomb::create() {
  sprite = spr_canongoblinbomb_fly;
  frame_speed = 0.35;
  grav = 0;
  alarms[next_copy] = 1;
}

// Leaves blurred copies behind.
void obj_canongoblinbomb::alarm(int) {
  create_blur_afterimage(x, y, sprite, frame - 1, scale_x);
  alarms[next_copy] = 10;
}

void obj_canongoblinbomb::step() {
  constexpr int speed = 10;  // pixels a frame
  hsp = speed * facing();
  if (scr_solid(x + hsp, y)) {
    make<obj_canonexplosion>(x, y);
    return destroy(*this);
  }
  const bool beside_block = first_in<obj_bombblock>(box().grown(1));
  if (beside_block) make<obj_canonexplosion>(x, y);  // this does not stop the bomb
  scr_collide();
  if (outside_room(100)) remove(*this);
}

void obj_canongoblinbomb::touch(obj_baddiecollisionbox& box) {
  if (team != against_enemies || !box.open()) return;
  obj_baddie& enemy = *box.baddieID;
  enemy.be_hit_by_returned_shot(*this);
  make<obj_playerexplosion>(enemy.x, enemy.y);
  remove(*this);
}

void obj_canongoblinbomb::touch(obj_parryhitbox& parry) {
  if (!parry.sends_back(*this)) return;
  turn_round(*this);
  team = against_enemies;
  parry.parry(*this, obj_parryhitbox::goes_along);
}

// A bomb that slides along the floor does not hurt the player, and shows the hand that says "grab me".
void obj_canongoblinbomb::draw() {
  draw_self();
  if (grounded) draw::sprite(spr_grabicon, 0.35 * static_cast<double>(frame_clock.frame()), x - 10, y - 30);
}
