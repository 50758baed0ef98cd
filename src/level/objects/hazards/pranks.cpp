/*
 * Plays out pranks in phases, most of them set off when the first player comes near. The man in
 * the balloon throws a match and flies off. The other one gives his speed to a rock, which keeps
 * it only while he touches it, and he flees once it is over an edge. The match and the fleeing man
 * leave through `drop`, which ignores walls. Dynamite waits for a call to `explode`.
 */
#include "level/objects/hazards/pranks.h"

#include "engine/draw.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_noisehotair)
DEFINE_KIND(obj_noisematch)
DEFINE_KIND(obj_noisetrap_rock)
DEFINE_KIND(obj_noiserock)
DEFINE_KIND(obj_noisedynamite)

static bool victim_is_near(const Instance& prankster) {
  const auto* player = first<obj_player1>();
  // Only the distance across counts, so a player far above or below sets off the prank as well.
  return player && std::abs(player->x - prankster.x) < 200;
}

static void laugh(const Instance& prankster) {
  sound_event_one_shot_3d("event:/sfx/voice/noisepositive", prankster.x, prankster.y);
}

// Lets something fall through everything and out of the room.
static void drop(Thing& thing) {
  if (thing.vsp < 12) thing.vsp += 0.5;
  thing.x += thing.hsp;
  // `floor` keeps the fall to whole pixels. A match starts at -2, so its first step makes that
  // -1.5 and lifts it by 2.
  thing.y += std::floor(thing.vsp);
  if (thing.outside_room(100)) remove(thing);
}

// ---- Balloon and match -------------------------------------------------------------------------

obj_noisehotair::obj_noisehotair() {
  sprite = spr_noisehotair;
  frame_speed = 0.35;
}
void obj_noisehotair::step() {
  if (phase == throws) return throw_match();
  if (phase == goingup) {
    y -= 5;
    if (outside_room()) remove(*this);
  } else if (victim_is_near(*this)) {
    phase = throws;
    show(spr_noisehotairthrow);
    laugh(*this);
  }
}

void obj_noisehotair::throw_match() {
  constexpr int lets_go = 4;  // the picture in which the match leaves his hand
  // The picture lasts for several frames, and the test for an existing match keeps him from
  // throwing one in each. A match from another balloon holds him back too.
  if (picture() == lets_go && !exists<obj_noisematch>()) make<obj_noisematch>(x - 10 * scale_x, y);
  if (!at_last_frame()) return;
  phase = goingup;
  sprite = spr_noisehotair;
}

obj_noisematch::obj_noisematch() {
  sprite = spr_noisematch;
  frame_speed = 0.35;
  vsp = -2;
}
void obj_noisematch::step() { drop(*this); }

void obj_noisematch::touch(obj_haystack& hay) {
  hay.ignite();
  destroy(*this);
}

// ---- The rock ----------------------------------------------------------------------------------

obj_noisetrap_rock::obj_noisetrap_rock() {
  sprite = spr_playerN_idle;
  mask = spr_player_mask;
  frame_speed = 0.35;
}
void obj_noisetrap_rock::step() {
  if (phase != jumpaway) return wait_and_push();
  if (sprite == spr_playerN_jump && at_last_frame()) sprite = spr_playerN_fall;
  drop(*this);
}

void obj_noisetrap_rock::draw() {
  draw::sprite(sprite, frame, x, y, {.scale_x = scale_x, .effect = clothes(spr_noiseboss_palette, 1)});
}

void obj_noisetrap_rock::wait_and_push() {
  if (phase == waits && victim_is_near(*this)) {
    phase = pushing;
    sprite = spr_noisepushrock;
    hsp = 3 * facing();
  }
  // Looks one step ahead and passes on the speed before he moves, so that rock and pusher set off
  // together.
  for (auto& rock : all_touching<obj_noiserock>(x + hsp, y)) rock.hsp = hsp;
  const auto* own_rock = nearest<obj_noiserock>(x, y);
  const bool is_done = phase == pushing && own_rock && own_rock->is_over_edge();
  if (is_done) jump_away();
  else scr_collide();
}

void obj_noisetrap_rock::jump_away() {
  phase = jumpaway;
  show(spr_playerN_jump);
  scale_x = -scale_x;
  hsp = 3 * facing();
  // `drop` adds 0.5 before each move, so he rises for nine frames and then falls through the
  // floor.
  vsp = -5;
  laugh(*this);
}

obj_noiserock::obj_noiserock() {
  sprite = spr_noiserock;
  grav = 0.8;
}
void obj_noiserock::step() {
  // Must be read before `phase` is updated below, which would already have turned `falling` into
  // `rests`.
  const bool has_landed = phase == falling && grounded;
  if (has_landed) sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  const bool in_the_air = vsp > 0 && !scr_solid(x, y + 1);
  // `hit` is final: a rock that has struck a player does not count as falling again, and so stuns
  // nobody else.
  if (phase != hit) phase = in_the_air ? falling : rests;
  const bool is_pushed = phase != falling && touching<obj_noisetrap_rock>();
  // Without a pusher the rock loses its speed across at once, so it drops straight down from the
  // edge.
  if (!is_pushed) hsp = 0;
  scr_collide();
}

void obj_noiserock::touch(obj_player& player) {
  const bool still_falls = phase == falling && vsp > 0;  // `phase` changes only in the frame after it has landed
  if (!still_falls) return;
  phase = hit;
  vsp = -5;
  make<obj_stompeffect>(x, y);
  shake(10, 30);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  player.state = states::stunned;
  player.show(player.spr_stunned);
}

// ---- Dynamite ----------------------------------------------------------------------------------

obj_noisedynamite::obj_noisedynamite() {
  sprite = spr_noisedynamite;
  frame_speed = 0.35;
  depth = -11;
}
bool obj_noisedynamite::explode() {
  // The picture doubles as the state. A second call returns false and does not start the explosion
  // afresh.
  const bool explodes_already = sprite == spr_noisedynamiteexplode;
  if (explodes_already) return false;
  show(spr_noisedynamiteexplode);
  return true;
}

void obj_noisedynamite::step() {
  if (sprite == spr_noisedynamiteexplode && at_last_frame()) destroy(*this);
}
