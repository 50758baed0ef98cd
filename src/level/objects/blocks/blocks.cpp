#include "level/objects/blocks/blocks.h"

#include "enemies/framework/remains.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/cutoffs.h"
#include "level/objects/blocks/electric_walls.h"
#include "level/objects/blocks/haunted_blocks.h"
#include "level/objects/blocks/rocks.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blocks/timedgate.h"
#include "level/objects/piece.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(Breakable)
DEFINE_KIND(obj_destructibles)
DEFINE_KIND(PointsBlock)
DEFINE_KIND(obj_destroyable2)
DEFINE_KIND(obj_destroyable2_big)
DEFINE_KIND(obj_generaldestroyable)
DEFINE_KIND(obj_deadjohnparent)

// Defines each plain block, and its constructor, which gives it its picture.
#define B(name, look) \
  DEFINE_KIND(name)   \
  name::name() { look_like(look); }
PLAIN_BLOCKS(B)
#undef B

// ---- What tells one kind of block from another -------------------------------------------------

// How the pieces fly: all from the block's middle, or from all over it, with a still or a moving picture.
enum PieceFlight { bursting, still, turning };
// What the achievements are told of the broken block: nothing, its room, its kind, or that it was a dead pillar.
enum Report { unreported, by_room, by_kind, as_pillar };
static constexpr std::string_view cracks = "event:/sfx/misc/breakblock", clangs = "event:/sfx/misc/breakmetal",
                                  silent = "";

struct BlockRow {
  const Kind* kind = nullptr;

  // What is seen and heard when it breaks
  Sprite debris = spr_destroyable_debris;
  int pieces = 0;  // for each unit of the block's scale
  PieceFlight flight = bursting;
  int puffs = 0;
  Sprite body;         // a picture of the whole block, which flies off
  bool stops = false;  // play stops for a moment
  Report report = unreported;
  std::string_view sound = cracks;

  // What breaks it
  bool blow_proof = false;    // a finishing blow does not break it
  bool frees_anyone = false;  // breaks around a stuck player even while something holds him
};
static constexpr BlockRow block_rows[] = {
    // With the usual crack
    {.kind = &obj_bigdestructibles::kind, .blow_proof = true},
    {.kind = &obj_destroyable::kind, .pieces = 2, .flight = turning, .puffs = 1, .stops = true, .report = by_room},
    {.kind = &obj_destroyable2::kind, .debris = spr_debris, .pieces = 6, .stops = true, .report = by_room},
    {.kind = &obj_destroyable2_big::kind, .stops = true, .report = by_room},
    {.kind = &obj_destroyable3::kind, .pieces = 8, .flight = turning, .puffs = 3, .stops = true, .report = by_room},
    {.kind = &obj_secretblock::kind, .pieces = 2, .flight = still, .puffs = 1, .report = by_room},
    {.kind = &obj_secretbigblock::kind, .pieces = 8, .flight = still, .report = by_room},
    {.kind = &obj_secretdestroyable::kind, .debris = spr_secretdebris, .pieces = 7, .frees_anyone = true},
    {.kind = &obj_desertdestroyable::kind, .pieces = 4, .frees_anyone = true},
    {.kind = &obj_rollblock::kind, .pieces = 4, .blow_proof = true},
    {.kind = &obj_bigspaceblock::kind, .body = spr_bigdoughblockdead, .stops = true, .blow_proof = true},
    {.kind = &obj_smallspaceblock::kind, .body = spr_doughblockdead, .stops = true, .blow_proof = true},
    {.kind = &obj_smallforestblock::kind, .debris = spr_forestblock_debris, .pieces = 2, .flight = still,
     .stops = true, .report = by_kind, .blow_proof = true},
    {.kind = &obj_bigforestblock::kind, .debris = spr_forestblock_debris, .pieces = 8, .flight = still, .stops = true,
     .report = by_kind, .blow_proof = true},
    {.kind = &obj_generaldestroyable::kind, .stops = true, .blow_proof = true},
    {.kind = &obj_deadjohnparent::kind, .debris = spr_deadjohn_debris, .pieces = 8, .flight = still, .puffs = 5,
     .stops = true, .report = as_pillar, .blow_proof = true},
    {.kind = &obj_johndestructible::kind, .debris = spr_johndestructible_debris, .pieces = 7},
    {.kind = &obj_destructiblerockblock::kind, .debris = spr_rockblock_debris, .pieces = 7},
    {.kind = &obj_shotgunblock::kind, .debris = spr_shotgunblock_debris, .pieces = 3, .report = by_room},
    {.kind = &obj_enemyblock::kind, .debris = spr_enemyblock_debris, .pieces = 7},
    // Metal, and what sounds like it
    {.kind = &obj_metalblock::kind, .debris = spr_metaldebris, .pieces = 8, .flight = still, .stops = true,
     .sound = clangs},
    {.kind = &obj_secretmetalblock::kind, .debris = spr_secretmetalblock_debris, .pieces = 8, .flight = still,
     .sound = clangs},
    {.kind = &obj_hotmetalblock::kind, .sound = clangs},
    {.kind = &obj_marbleblock::kind, .body = spr_harddoughblockdead, .stops = true, .sound = clangs},
    {.kind = &obj_ghostblock::kind, .debris = spr_ghostblock_debris, .pieces = 8, .flight = still, .stops = true,
     .sound = clangs},
    // Silent
    {.kind = &obj_vavevardestroyable::kind, .body = spr_bigdoughblockdead, .stops = true, .sound = silent,
     .blow_proof = true},
    {.kind = &obj_wirewall::kind, .pieces = 4, .sound = silent, .blow_proof = true},
    {.kind = &obj_fightballblock::kind, .debris = spr_fightballblock_debris, .pieces = 4, .sound = silent,
     .blow_proof = true},
    {.kind = &obj_tntblock::kind, .debris = spr_tntblockdebris, .pieces = 6, .sound = silent},
    {.kind = &obj_bombblock::kind, .debris = spr_bombblock_debris, .pieces = 4, .sound = silent},
    {.kind = &obj_cheeseballblock::kind, .debris = spr_cheeseballblock_debris, .pieces = 4, .sound = silent},
    {.kind = &obj_barrelblock::kind, .debris = spr_barrelblock_debris, .pieces = 4, .sound = silent},
    {.kind = &obj_glassblock::kind, .sound = silent},
    // With a sound of their own
    {.kind = &obj_onewaybigblock::kind, .body = spr_bigdoughblockdead, .stops = true,
     .sound = "event:/sfx/enemies/killingblow"},
    {.kind = &obj_rockblock::kind, .debris = spr_rockblock_debris, .pieces = 7, .sound = "event:/sfx/misc/rockbreak"},
    {.kind = &obj_mortblock::kind, .debris = spr_mortblock_debris, .pieces = 4, .sound = "event:/sfx/duva/cube"},
};

// ---- Breaking ----------------------------------------------------------------------------------

void Breakable::look_like(Sprite look, double at_depth) {
  sprite = look;
  depth = at_depth;
  visible = true;
}

// Each block shows one of its kind's pictures at random, but never the last of several.
void Breakable::create() {
  if (frames() > 1) frame = chance_of_looks.real(0, frames() - 1);
}

void Breakable::touch(Instance& by) {
  if (breaks_at_touch_of(by)) destroy(*this);
}

void Breakable::room_start() {
  if (global.saveroom.holds(id())) destroy(*this);  // `remove` would leave its tiles
}

void Breakable::destroyed() {
  if (is_editor(current_room())) return;  // there a block just disappears
  const bool breaks_now = global.saveroom.add(id());
  if (breaks_now) shatter();
  clear_away();
}

static void throw_pieces(const Instance& block, const BlockRow& row, Sprite debris) {
  const Box box = block.box();
  const Point centre = middle(box);
  const int size = std::max<int>(1, std::max(std::abs(block.scale_x), std::abs(block.scale_y)));
  for (int i = 0; i < row.pieces * size; ++i) {
    if (row.flight == bursting) {
      create_debris(centre.x, centre.y, debris);
    } else {
      const Point from = somewhere_in(box);
      scatter_debris(from.x, from.y, debris).animated = row.flight == turning;
    }
  }
}

// Throws off a picture of the block, which starts exactly in the block's place.
static void throw_off(const Instance& block, Sprite look) {
  const Point at = middle(block.box());
  make<obj_sausageman_dead>(at.x + look->origin_x - look->width / 2.0, at.y + look->origin_y - look->height / 2.0)
      .sprite = look;
}

static void tell_achievements(const Breakable& block, Report how) {
  if (how == by_room) notification_push(Notice::block_broken);
  if (how == by_kind) notification_push(Notice::counted_block_broken, {block.own_kind()});
  if (how == as_pillar) notification_push(Notice::counted_block_broken, {dead_pillar});
}

void Breakable::shatter() {
  const BlockRow& row = own_row(*this, block_rows);
  const Sprite debris = crumbs(row.debris);
  throw_pieces(*this, row, debris);
  const int puffs = debris == row.debris ? row.puffs : 0;  // unusual debris comes without smoke
  for (int i = 0; i < puffs; ++i) {
    const Point at = somewhere_in(box());
    make<obj_parryeffect>(at.x, at.y).sprite = spr_deadjohnsmoke;
  }
  if (row.body) throw_off(*this, row.body);
  if (row.stops) scr_sleep(5);
  tell_achievements(*this, row.report);
  if (row.sound == cracks) scr_sound_multiple(cracks, x, y);  // many blocks that break at once are heard as one
  else if (row.sound != silent) sound_event_one_shot_3d(row.sound, x, y);
}

void Breakable::clear_away() { scr_destroy_tile_arr(*this, block_layers); }

// The timer button itself takes blocks with `timedgate` away, also broken ones, and brings all of them back.
void obj_destructibles::room_start() {
  if (!timedgate || !exists<obj_timedgateclock>()) Breakable::room_start();
}

// An enemy that is too tough for most attacks breaks the block when it is thrown at it.
void obj_destructibles::touch(obj_baddiecollisionbox& box) {
  const auto& enemy = box.baddieID;
  if (enemy && enemy->thrown && !enemy->instantkillable) destroy(*this);
}

// Whether a player who is stuck in a block breaks it: not while something holds or carries him.
static bool can_free_himself(const obj_player& player) {
  return !player.in(states::chainsaw, states::backtohub, states::grabbed, states::hit, states::gotoplayer);
}

bool obj_destructibles::breaks_at_touch_of(const Instance& by) const {
  const BlockRow& row = own_row(*this, block_rows);
  if (by.is<obj_swordhitbox>()) return !row.blow_proof;
  if (by.is<obj_player>()) return row.frees_anyone || can_free_himself(static_cast<const obj_player&>(by));
  return true;
}

// ---- Blocks that pay ---------------------------------------------------------------------------

void PointsBlock::room_start() {
  if (global.skorvchallenge) return remove(*this);  // the challenge mode has no blocks that pay
  obj_destructibles::room_start();
}

obj_destroyable2::obj_destroyable2() { look_like(spr_destroyable2); }
Sprite obj_destroyable2::crumbs(Sprite usual) const {
  return sprite == spr_destroyable2 ? usual : spr_halloweendebris;  // some rooms dress it up for autumn
}
void obj_destroyable2::shatter() {
  PointsBlock::shatter();
  make<obj_parryeffect>(x + cell / 2, y + cell / 2).sprite = spr_pizzablockdead;
  pay_for_piece(10, {x + cell / 2, y}, /*combo_time=*/10);
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
}

obj_destroyable2_big::obj_destroyable2_big() { look_like(spr_bigbreakable); }
void obj_destroyable2_big::shatter() {
  PointsBlock::shatter();
  make<obj_parryeffect>(x + cell, y + cell).sprite = spr_bigpizzablockdead;
  if (content) {
    make(*content, x + cell, y);
    return;
  }
  pay_for_piece(100, {x + cell / 2, y}, /*combo_time=*/50);
  sound_event_one_shot_3d("event:/sfx/misc/collect", x, y);  // is heard to its end, unlike that of small blocks
}

obj_generaldestroyable::obj_generaldestroyable() { look_like(spr_generaldestroyable); }
void obj_generaldestroyable::create() {
  obj_destructibles::create();
  alarms[leaves_ground] = 1;  // the ground around the prop is there by then
}

// Moves the prop up out of the ground in which some rooms place it.
void obj_generaldestroyable::alarm(int) {
  if (!touching<obj_solid>()) return;
  const int pixels_up = try_solid(0, -1, 128);
  if (pixels_up > 0) y -= pixels_up;
}
void obj_generaldestroyable::shatter() {
  obj_destructibles::shatter();
  throw_off(*this, spr_dead ? spr_dead : sprite);
}

obj_deadjohnparent::obj_deadjohnparent() { look_like(spr_deadjohnparent); }
// Two bangs: one in its middle, and one in the left end of a wide pillar.
void obj_deadjohnparent::shatter() {
  obj_destructibles::shatter();
  const Point at = middle(box());
  make<obj_bangeffect>(at.x, at.y);
  make<obj_bangeffect>(x + cell, at.y);
}
