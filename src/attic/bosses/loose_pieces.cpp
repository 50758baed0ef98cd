// Small things of earlier bosses, sorted by boss. None of them needs another.

#include "attic/bosses/loose_pieces.h"

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blows/blasts.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "presentation/scenery/backgrounds.h"
#include "sprites.h"

DEFINE_KIND(obj_zadivadaz_attackhitbox)
DEFINE_KIND(obj_zadivadazsword)
DEFINE_KIND(obj_zadivadazstomp)
DEFINE_KIND(obj_zadivadazbomb)
DEFINE_KIND(obj_zadivadazgetout)
DEFINE_KIND(obj_zerodizazpart)
DEFINE_KIND(obj_zerodizazbaddie)
DEFINE_KIND(obj_zerodizazfallout)
DEFINE_KIND(obj_moustachehitbox)
DEFINE_KIND(obj_sausageeyes)
DEFINE_KIND(obj_surprisebox_boss)
DEFINE_KIND(obj_stickjunk)
DEFINE_KIND(obj_stickhat)

// ---- The keeper of the clock -------------------------------------------------------------------

void obj_zadivadaz_attackhitbox::create() {
  mask = spr_player_mask;
  parryable = true;
}

void obj_zadivadazsword::create() { sprite = spr_flying_sword; }

void obj_zadivadazsword::step() {
  constexpr double speed = 16;  // pixels a frame
  x += speed * sign(scale_x);
  if (outside_room(0)) remove(*this);
}

void obj_zadivadazsword::touch(obj_player& player) {
  if (player.state != states::knightpep) player.scr_hurtplayer(*this);
}

void obj_zadivadazstomp::create() {
  sprite = spr_floor_blast;
  frame_speed = 0.5;
  depth = -1;
  sound_event_one_shot_3d("event:/sfx/vigilante/bazookatrail", x, y);
  alarms[next_blast] = 5;
}

void obj_zadivadazstomp::alarm(int) {
  constexpr double distance = 40;  // pixels from one blast to the next
  const double next = x + distance * sign(scale_x);
  if (next < 0 || next > room_width()) return;
  make<obj_zadivadazstomp>(next, y).scale_x = scale_x;
}

void obj_zadivadazbomb::end_step() {
  obj_pizzagoblinbomb::end_step();
  if (alive()) sprite = spr_goblin_bomb;  // not the one that the goblin's bomb has just chosen
}

void obj_zadivadazgetout::step() {
  x += dir * spd;
  if (outside_room()) remove(*this);
}

// ---- What the alarm clock drops and throws -----------------------------------------------------

void obj_zerodizazpart::create() {
  obj_junk::create();
  sprite = spr_machine_part;
  use_collision = false;
}

void obj_zerodizazpart::step() {
  obj_junk::step();
  x += hsp;
  y += vsp;
  vsp = std::min(vsp + grav, 20.0);
  if (y > room_height() + 100) remove(*this);
}

void obj_zerodizazbaddie::create() {
  sprite = spr_enemy_carrier;
  frame_speed = 0.35;
  vsp = -20;
  scale_x = chance.one_of({-1, 1});
  if (!content) content = &usual_enemy();
  alarms[blink] = 1;
}

void obj_zerodizazbaddie::alarm(int) {
  alpha = alpha == 1 ? 0.5 : 1;
  alarms[blink] = 5;
}

void obj_zerodizazbaddie::step() {
  if (vsp <= 0) {  // it rises through everything
    y += vsp;
    vsp += grav;
    return;
  }
  scr_collide();
  const bool is_above_room = y <= 0;  // from there it falls in again
  if (outside_room(0) && !is_above_room) return remove(*this);
  if (grounded) release_content();
}

void obj_zerodizazbaddie::release_content() {
  auto* enemy = make(*content, x, y).as<obj_baddie>();
  if (enemy) {
    enemy->important = true;
    enemy->scale_x = scale_x;
    enemy->state = states::stun;
    enemy->stunned = 2;  // frames
    if (enemy->usepalette) enemy->paletteselect = paletteselect;
  }
  remove(*this);
}

void obj_zerodizazbaddie::draw() {
  constexpr double below = 25;  // pixels from its place to its picture
  draw::sprite(sprite, frame, x, y + below,
               {.scale_x = scale_x,
                .alpha = alpha,
                .effect = usepalette ? draw::palette(spr_palette, paletteselect) : draw::Effect{}});
}

void obj_zerodizazfallout::create() {
  sprite = spr_fallout_backdrop;
  depth = behind_it_all - 1;  // just in front of the backgrounds
}

void obj_zerodizazfallout::step() {
  constexpr double highest = 3000;  // pixels: far above any room's top
  extray += 2;
  if (extray > highest) remove(*this);
}

void obj_zerodizazfallout::draw() { draw::sprite_tiled(sprite, 0, x, y - extray, sprite->width, extray); }

// ---- Other blows of the last boss --------------------------------------------------------------

void obj_moustachehitbox::create() {
  sprite = spr_moustache;
  dmg = 40;
}

void obj_moustachehitbox::step() {
  constexpr int waits = 10, grows = 120;  // frames
  constexpr double full_width = 10;       // times its picture's
  ++age_;
  if (age_ <= waits) return;
  if (age_ <= waits + grows) {
    scale_x = Approach(scale_x, full_width * dir, 3);
    return;
  }
  scale_x = Approach(scale_x, 0, 5);
  if (scale_x == 0) remove(*this);
}

void obj_sausageeyes::create() {
  sprite = spr_hopping_eyes;
  frame_speed = 0.35;
  dmg = 40;
}

void obj_sausageeyes::step() {
  hsp = 4 * facing();
  if (grounded) vsp = -11;
  if (scr_solid(x + facing(), y)) return remove(*this);
  scr_collide();
}

void obj_surprisebox_boss::create() {
  sprite = spr_surprise_box;
  frame_speed = 0.35;
}

// ---- The seller of boss doors ------------------------------------------------------------------

void obj_stickjunk::create() {
  sprite = spr_falling_junk;
  frame = chance.whole(0, sprite->frames - 1);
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

void obj_stickjunk::destroyed() { make<obj_playerexplosion>(x, y); }

void obj_stickhat::create() {
  sprite = spr_stick_hat;
  frame_speed = 0.35;
  depth = -15;
}

void obj_stickhat::step() {
  const auto* player = first<obj_player1>();
  if (player) scale_x = player->xscale;
  const bool blow_holds_player = player && player->state == states::hit;
  if (blow_holds_player) return;
  create_particle(x, y - 40, Puff::poof);
  remove(*this);
}
