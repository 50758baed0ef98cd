/*
 * Runs the effects that exist as instances: one-shots, bubbles, flames and flying pieces.
 * One-shots and pieces find their sprite by the name of their kind through `own_picture`, and
 * their numbers in a table with rows for the unusual kinds. A one-shot with its own `create` calls
 * `OneShot::create` first and then changes what it set; in the other order the table would
 * overwrite the changes. A one-shot ends either with its picture or, if `fade` is not 0, when its
 * alpha is used up. Pieces fall until they leave the room.
 */
#include "presentation/effects/effects.h"

#include <map>
#include <string>

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/scenery/darkness.h"
#include "presentation/wearer.h"
#include "sprites.h"

Sprite own_picture(const Instance& effect) {
  static std::map<const Kind*, Sprite> known;  // so that each name is looked up only once
  // Adds an empty entry if the kind is new. A kind for which no sprite is found keeps that empty
  // entry, so the search is not repeated for it either.
  const auto [entry, is_new] = known.try_emplace(&effect.own_kind());
  Sprite& picture = entry->second;
  if (!is_new) return picture;
  constexpr std::size_t prefix = std::string_view("obj").size();
  // Swaps the first three letters, so obj_wooddebris asks for spr_wooddebris, and climbs to the
  // parent kind until a sprite is found or no parent is left.
  for (const Kind* kind = entry->first; kind && !picture; kind = kind->parent)
    picture = sprite_named(std::string(kind->name).replace(0, prefix, "spr"));
  return picture;
}

// Without a leader, effects face as if the player's facing were 1.
static int players_facing() { return global.leader ? global.leader->facing() : 1; }

// ---- Effects that play their picture once ------------------------------------------------------

DEFINE_KIND(OneShot)
ONE_SHOTS(DEFINE_KIND)
ONE_SHOTS_WITH_CREATE(DEFINE_KIND)
DEFINE_KIND(obj_parryeffect)

struct OneShotLook {  // a row names what is unusual in its kind
  const Kind* kind = nullptr;
  double speed = 0.5, depth = 0;
  bool faces_as_player = false;
};
// A field left out of a row keeps the default above: obj_cloudeffect has depth 99 but still speed
// 0.5. obj_notes has speed 0 because its frame is chosen once and stays.
static constexpr OneShotLook one_shot_looks[] = {
    {.kind = &obj_jumpdust::kind, .speed = 0.35, .depth = -1},
    {.kind = &obj_superdashcloud::kind, .speed = 0.4},
    {.kind = &obj_highjumpcloud2::kind, .speed = 0.4, .faces_as_player = true},
    {.kind = &obj_cloudeffect::kind, .depth = 99},
    {.kind = &obj_punchdust::kind, .faces_as_player = true},
    {.kind = &obj_genericpoofeffect::kind, .speed = 1, .depth = -100},
    {.kind = &obj_parryeffect::kind, .speed = 0.35, .depth = -100},
    {.kind = &obj_explosioneffect::kind, .speed = 0.35, .depth = -8},
    {.kind = &obj_bangeffect::kind, .depth = -8},
    {.kind = &obj_bumpeffect::kind, .depth = -8},
    {.kind = &obj_spikehurteffect::kind, .depth = -8},
    {.kind = &obj_pistoleffect::kind, .depth = -8},
    {.kind = &obj_pizzaportalfade::kind, .speed = 0.35},
    {.kind = &obj_superchargeeffect::kind, .speed = 0.35, .depth = -15},
    {.kind = &obj_pogoeffect::kind, .speed = 0.35, .faces_as_player = true},
    {.kind = &obj_tinytaunt::kind, .depth = 2},
    {.kind = &obj_baddietaunteffect::kind, .depth = 1},
    {.kind = &obj_notes::kind, .speed = 0, .depth = -3},
    {.kind = &obj_gusbrickcloud::kind, .speed = 0.35},
    {.kind = &obj_stampedecloud::kind, .speed = 0.35, .depth = -1},
};

void OneShot::create() {
  const OneShotLook& look = own_row(*this, one_shot_looks);
  sprite = own_picture(*this);
  frame_speed = look.speed;
  depth = look.depth;
  // Only the sign and size of the leader's facing at this moment count; the effect does not turn
  // with the player later.
  if (look.faces_as_player) scale_x = players_facing();
}

void obj_chainsawpuff::create() {
  OneShot::create();
  vsp = -2;
}
void obj_stampedecloud::create() {
  OneShot::create();
  // The sprite's name ends in an "s" that the kind's name lacks, so it has to be set by hand.
  sprite = spr_stampedeclouds;
  if (is_dark()) depth = 0;
}
void obj_superchargeeffect::create() {
  OneShot::create();
  sprite = chance_of_looks.one_of({spr_superchargeeffect1, spr_superchargeeffect2, spr_superchargeeffect3,
                                   spr_superchargeeffect4, spr_superchargeeffect5});
}
void obj_notes::create() {
  OneShot::create();
  // Needs the sprite that `OneShot::create` has just set, because `frames()` depends on it.
  frame = chance_of_looks.whole(0, frames() - 1);
  vsp = -1;
  fade = 0.01;
}
void obj_gusbrickcloud::create() {
  OneShot::create();
  vsp = -chance_of_looks.whole(2, 5);
  // At 0.05 a frame, alpha falls from 2 to 1 in about 20 frames and to 0 in about 20 more.
  alpha = 2;  // opaque for the first half of its time
  fade = 0.05;
}

void OneShot::step() {
  y += vsp;
  alpha -= fade;
  // The test of `fade` keeps an effect that does not fade from ending merely because its maker
  // gave it an alpha of 0.
  const bool has_faded = fade != 0 && sunk_to(alpha, 0);
  if (has_faded) destroy(*this);
}

// A fading effect ignores the end of its picture and goes on until `step` finds its alpha used up.
void OneShot::animation_end() {
  const bool ends_with_picture = fade == 0;
  if (ends_with_picture) destroy(*this);
}

// Replaces `OneShot::step`, so `vsp` and `fade` are not applied here. While it follows the leader,
// the leader's position also overrides the move by `hsp`.
void obj_parryeffect::step() {
  x += hsp;
  if (follow && global.leader) {
    x = global.leader->x;
    y = global.leader->y;
  }
}
void obj_parryeffect::draw() {
  const bool is_smoke_in_the_dark = sprite == spr_deadjohnsmoke && is_dark();  // it would glow there
  if (!is_smoke_in_the_dark) draw_self();
}

// ---- Bubbles of springs ------------------------------------------------------------------------

DEFINE_KIND(obj_bubbles)

void obj_bubbles::create() {
  sprite = spr_bubbles;
  frame_speed = 0.35;
  // Positive is downwards, so a bubble first sinks. `step` takes 0.5 from this each frame: a start
  // of 5 turns upwards after 10 frames, one of 12 after 24.
  vsp = chance_of_looks.real(5, 12);
  hsp = chance_of_looks.real(-4, 4);
  alarms[bursts] = chance_of_looks.whole(20, 30);
}
void obj_bubbles::step() {
  x += hsp;
  y += vsp;
  hsp = Approach(hsp, 0, 0.1);
  vsp -= 0.5;
}

// ---- Flames ------------------------------------------------------------------------------------

DEFINE_KIND(obj_firemouthflame)

void obj_firemouthflame::create() {
  sprite = spr_firemouthflame;
  depth = -99;
  frame = chance_of_looks.whole(0, 5);
  frame_speed = 0.35;
  angle = chance_of_looks.real(0, 360);
  hsp = chance_of_looks.real(2, 6);
  vsp = chance_of_looks.real(2, 6);
  // Speeds stay positive and the direction is kept apart, so that `step` can bring both speeds
  // down to 0 without regard to sign.
  way = {chance_of_looks.one_of({-1.0, 1.0}), chance_of_looks.one_of({-1.0, 1.0})};
}

void obj_firemouthflame::step() {
  // One random value serves both axes, so the flame trembles along a diagonal. It goes on
  // trembling after its speeds have reached 0, at most 24 frames after the start.
  const double shake = chance_of_looks.real(-1, 1);
  x += hsp * way.x + shake;
  y += vsp * way.y + shake;
  hsp = Approach(hsp, 0, 0.25);
  vsp = Approach(vsp, 0, 0.25);
}

// ---- Pieces ------------------------------------------------------------------------------------

DEFINE_KIND(obj_parentparticle)
PIECES(DEFINE_KIND)

struct Range { double from, to; };  // in which chance chooses
struct PieceLook {  // a row names what is unusual in its kind
  const Kind* kind = nullptr;
  Range vsp{-4, 0}, hsp{-4, 4};
  double grav = 0.4;
  Range angle{1, 270};
  bool flies_behind_player = false;
};
// Equal ends of a range fix the value: the two skateboard pieces part at exactly -4 and 4. An
// angle of {0, 0} leaves a piece upright.
static constexpr PieceLook piece_looks[] = {
    {.kind = &obj_slapstar::kind, .vsp = {-10, -2}, .hsp = {-5, 5}, .grav = 0.5, .angle = {0, 360}},
    {.kind = &obj_baddiegibs::kind, .vsp = {-10, 10}, .hsp = {-10, 10}},
    {.kind = &obj_wooddebris::kind, .vsp = {-8, -6}},
    {.kind = &obj_vomit::kind, .vsp = {-4, 10}, .grav = 0.5},
    {.kind = &obj_slimedebris::kind, .vsp = {-5, 0}, .hsp = {-3, 3}, .angle = {0, 0}},
    {.kind = &obj_tntblockdebris::kind, .vsp = {-2, 2}, .hsp = {-2, 2}, .grav = 0.5, .angle = {0, 0}},
    {.kind = &obj_knightdebris::kind, .vsp = {-10, -5}, .hsp = {4, 8}, .angle = {0, 0}, .flies_behind_player = true},
    {.kind = &obj_boxxeddebris::kind, .vsp = {-10, -5}, .hsp = {4, 8}, .angle = {0, 0}, .flies_behind_player = true},
    {.kind = &obj_skateboarddebris1::kind, .vsp = {-5, 0}, .hsp = {-4, -4}, .angle = {0, 0}},
    {.kind = &obj_skateboarddebris2::kind, .vsp = {-5, 0}, .hsp = {4, 4}, .angle = {0, 0}},
};

void obj_parentparticle::create() {
  const PieceLook& look = own_row(*this, piece_looks);
  sprite = own_picture(*this);
  frame = chance_of_looks.whole(0, frames() - 1);
  frame_speed = 0;
  depth = -1;
  vsp = chance_of_looks.real(look.vsp.from, look.vsp.to);
  hsp = chance_of_looks.real(look.hsp.from, look.hsp.to);
  grav = look.grav;
  angle = chance_of_looks.real(look.angle.from, look.angle.to);
  if (look.flies_behind_player) {
    scale_x = players_facing();
    // With a facing of 1, a speed between 4 and 8 becomes one between -8 and -4, against the way
    // the player faces; with -1 it stays positive.
    hsp *= -players_facing();
  }
}

void obj_parentparticle::step() {
  // Tested before adding, so the speed may pass 12 by less than one `grav`: 11.8 becomes 12.2 and
  // then stays.
  if (vsp < 12) vsp += grav;
  x += hsp;
  // Rounds towards the top of the room: a speed of -0.4 still lifts the piece by 1, while 0.4 does
  // not move it.
  y += std::floor(vsp);
  if (outside_room(sprite->width)) destroy(*this);
}
