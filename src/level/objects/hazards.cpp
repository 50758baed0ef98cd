/*
 * Lets water and currents act on those who come down onto them. `Stream::step` destroys enemies
 * and hands each player to `take`, which water uses to throw him up burning and a current to sweep
 * him along. Since `take` runs in every step of contact, its branches look at the player's state
 * to tell a first contact from a lasting one.
 */
#include "level/objects/hazards.h"

#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_boilingsauce)
DEFINE_KIND(Stream)
DEFINE_KIND(obj_water)
DEFINE_KIND(obj_current)
DEFINE_KIND(obj_nosand)
DEFINE_KIND(obj_spiderweb)
DEFINE_KIND(obj_poodebris)

// STAND-IN: no spider comes to mend it
void obj_spiderweb::let_go() { active = visible = false; }
DEFINE_KIND(obj_piranneapplewater)

// ---- Water -------------------------------------------------------------------------------------

void Stream::step() {
  // Looks one pixel higher, so that whoever stands on top counts as touching. One enemy goes in
  // each step, while all players are taken at once.
  if (auto* enemy = touching<obj_baddie>(x, y - 1)) destroy(*enemy);
  for (auto& player : all_touching<obj_player>(x, y - 1)) take(player);
}

void Stream::draw() {
  const int way = sign(scale_x);
  // A `scale_x` of -3 draws three mirrored cells, at `x` and then one and two cells to the left.
  for (int i = 0; i < std::abs(scale_x); ++i)
    draw::sprite(sprite, frame, x + i * cell * way, y, {.scale_x = static_cast<double>(way)});
}

obj_water::obj_water() {
  sprite = spr_water;
  frame_speed = 0.35;
}

void obj_water::take(obj_player& player) {
  // In these states he passes over the water without any effect.
  if (player.in(states::gotoplayer, states::trashjump, states::trashstart, states::mach3, states::parry) ||
      player.sprite == player.spr_mach3boost)
    return;
  player.frame = 0;
  if (player.state == states::trashroll) {  // he skips over it
    player.vsp = -6;
    player.sprite = spr_player_jumpdive1;
    return;
  }
  sound_event_one_shot("event:/sfx/misc/watersplash");
  player.sprite = player.spr_scaredjump1;
  player.frame_speed = 0.35;
  player.state = states::fireass;
  // Keeps his sideways speed, with its sign, through the jump.
  player.movespeed = player.hsp;
  player.vsp = -14;
  make<obj_piranneapplewater>(player.x, player.y + 20);
  make<obj_superdashcloud>(player.x, player.y).sprite = spr_watereffect;
}

void obj_piranneapplewater::create() {
  sprite = spr_piranneapplewater;
  frame_speed = 0.35;
  depth = -99;
  vsp = -8;
}
void obj_piranneapplewater::step() {
  if (vsp < 12) vsp += grav;
  // Moves by whole pixels: -7.5 becomes -8, and 7.5 becomes 7.
  y += std::floor(vsp);
  const bool bites = picture() == 3;
  // The picture stays for several frames at 0.35 a frame; `shot` holds the sound to the first of
  // them.
  if (bites && !shot) sound_event_one_shot_3d("event:/sfx/misc/piranhabite", x, y);
  shot = bites;
  if (outside_room(100)) remove(*this);
}

// ---- Currents ----------------------------------------------------------------------------------

obj_current::obj_current() {
  sprite = spr_current;
  frame_speed = 0.35;
}

// It covers the same cells, and flows back.
void obj_current::room_start() {
  if (!escape || !global.panic || global.divovu) return;
  // `x` is the end from which the strip extends, so it moves to the far end before the sign flips.
  // With cells of 32, `x` 64 and scale 3 become 160 and -3.
  x += cell * scale_x;
  scale_x = -scale_x;
}

void obj_current::take(obj_player& player) {
  if (player.in(states::golf, states::tackle, states::gotoplayer, states::stringfall, states::stringjump,
                states::stringfling))
    return;
  auto splash = [&] { sound_event_one_shot_3d("event:/sfx/misc/waterslidesplash", player.x, player.y); };
  if (player.in(states::trashjump, states::trashroll)) {
    splash();
    auto& cloud = make<obj_slidecloud>(player.x, player.y);
    cloud.scale_x = player.xscale;
    cloud.sprite = spr_watereffect;
    player.vsp = -6;
    player.frame = 0;
    // Already sliding, he only bounces; otherwise each contact would add another 3 to his speed.
    if (player.state == states::trashroll) return;
    player.state = states::trashroll;
    // A speed of -8 becomes 11, as `xscale` holds the direction. The return below keeps him from
    // the current's own direction and speed.
    player.movespeed = std::abs(player.movespeed) + 3;
    player.dir = player.xscale;
    player.sprite = spr_player_trashslide;
    make<obj_jumpdust>(player.x, player.y);
    return;
  }
  if (player.in(states::barrel, states::barreljump, states::barrelslide, states::barrelclimbwall)) {
    player.state = states::barrelslide;
    if (player.sprite != spr_player_barrelslipnslide) player.sprite = player.spr_barrelroll;
  } else {
    // Has to be asked before state and sprite are set, so that the splash sounds on entering the
    // slide and not in every step.
    if (player.state != states::slipnslide || player.sprite != player.spr_currentplayer) splash();
    player.state = states::slipnslide;
    player.sprite = player.spr_currentplayer;
  }
  // Barrel and slide alike are turned the current's way and held at 20 for as long as they touch
  // it.
  player.xscale = sign(scale_x);
  player.movespeed = 20;
}
