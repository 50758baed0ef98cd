#include "level/objects/blocks/special_blocks.h"

#include "enemies/framework/remains.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/haunted_blocks.h"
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

#define B(name, look) \
  DEFINE_KIND(name)   \
  name::name() { look_like(look); }
PLAIN_BLOCKS(B)
#undef B

// ---- What a block leaves -----------------------------------------------------------------------

// Pieces fly from all over it, each still or turning, or burst out of its middle.
enum Way { still, turning, bursting };
enum Tells { untold, by_room, by_kind };  // what the achievements hear of it
static constexpr const char* cracks = "event:/sfx/misc/breakblock";
static constexpr const char* clangs = "event:/sfx/misc/breakmetal";

struct Leavings {
  const Kind* kind = nullptr;
  Sprite debris = spr_destroyable_debris;
  int pieces = 0;  // for each unit of its scale
  Way way = still;
  int puffs = 0;
  Sprite body;         // flies off whole
  bool stops = false;  // everything, for a moment
  Tells notice = untold;
  const char* sound = cracks;
};
static constexpr Leavings leavings[] = {
    {&obj_destroyable::kind, spr_destroyable_debris, 2, turning, 1, {}, true, by_room},
    {&obj_destroyable2::kind, spr_debris, 6, bursting, 0, {}, true, by_room},
    {&obj_destroyable2_big::kind, {}, 0, still, 0, {}, true, by_room},
    {&obj_destroyable3::kind, spr_destroyable_debris, 8, turning, 3, {}, true, by_room},
    {&obj_secretblock::kind, spr_destroyable_debris, 2, still, 1, {}, false, by_room},
    {&obj_secretbigblock::kind, spr_destroyable_debris, 8, still, 0, {}, false, by_room},
    {&obj_secretdestroyable::kind, spr_secretdebris, 7, bursting},
    {&obj_desertdestroyable::kind, spr_destroyable_debris, 4, bursting},
    {&obj_rollblock::kind, spr_destroyable_debris, 4, bursting},
    {&obj_vavevardestroyable::kind, {}, 0, still, 0, spr_bigdoughblockdead, true, untold, nullptr},
    {&obj_bigspaceblock::kind, {}, 0, still, 0, spr_bigdoughblockdead, true},
    {&obj_smallspaceblock::kind, {}, 0, still, 0, spr_doughblockdead, true},
    {&obj_smallforestblock::kind, spr_forestblock_debris, 2, still, 0, {}, true, by_kind},
    {&obj_bigforestblock::kind, spr_forestblock_debris, 8, still, 0, {}, true, by_kind},
    {&obj_generaldestroyable::kind, {}, 0, still, 0, {}, true},
    {&obj_deadjohnparent::kind, spr_deadjohn_debris, 8, still, 5, {}, true, by_kind},
    {&obj_johndestructible::kind, spr_johndestructible_debris, 7, bursting},
    {&obj_wirewall::kind, spr_destroyable_debris, 4, bursting, 0, {}, false, untold, nullptr},
    {&obj_fightballblock::kind, spr_fightballblock_debris, 4, bursting, 0, {}, false, untold, nullptr},
    {&obj_metalblock::kind, spr_metaldebris, 8, still, 0, {}, true, untold, clangs},
    {&obj_secretmetalblock::kind, spr_secretmetalblock_debris, 8, still, 0, {}, false, untold, clangs},
    {&obj_hotmetalblock::kind, {}, 0, still, 0, {}, false, untold, clangs},
    {&obj_marbleblock::kind, {}, 0, still, 0, spr_harddoughblockdead, true, untold, clangs},
    {&obj_onewaybigblock::kind, {}, 0, still, 0, spr_bigdoughblockdead, true, untold, "event:/sfx/enemies/killingblow"},
    {&obj_rockblock::kind, spr_rockblock_debris, 7, bursting, 0, {}, false, untold, "event:/sfx/misc/rockbreak"},
    {&obj_destructiblerockblock::kind, spr_rockblock_debris, 7, bursting},
    {&obj_tntblock::kind, spr_tntblockdebris, 6, bursting, 0, {}, false, untold, nullptr},
    {&obj_bombblock::kind, spr_bombblock_debris, 4, bursting, 0, {}, false, untold, nullptr},
    {&obj_cheeseballblock::kind, spr_cheeseballblock_debris, 4, bursting, 0, {}, false, untold, nullptr},
    {&obj_barrelblock::kind, spr_barrelblock_debris, 4, bursting, 0, {}, false, untold, nullptr},
    {&obj_ghostblock::kind, spr_ghostblock_debris, 8, still, 0, {}, true, untold, clangs},
    {&obj_mortblock::kind, spr_mortblock_debris, 4, bursting, 0, {}, false, untold, "event:/sfx/duva/cube"},
    {&obj_shotgunblock::kind, spr_shotgunblock_debris, 3, bursting, 0, {}, false, by_room},
    {&obj_enemyblock::kind, spr_enemyblock_debris, 7, bursting},
    {&obj_glassblock::kind, {}, 0, still, 0, {}, false, untold, nullptr},
};

static void throw_pieces(const Instance& block, const Leavings& left, Sprite debris) {
  const Box box = block.box();
  const int size = std::max<int>(1, std::max(std::abs(block.scale_x), std::abs(block.scale_y)));
  for (int i = 0; i < left.pieces * size; ++i) {
    const Point from = left.way == bursting ? middle(box) : somewhere_in(box);
    if (left.way == bursting) create_debris(from.x, from.y, debris);
    else scatter_debris(from.x, from.y, debris).animated = left.way == turning;
  }
}

// Its middle lies where the block's was, wherever its own origin is.
static void throw_off(const Instance& block, Sprite look) {
  const Point at = middle(block.box());
  make<obj_sausageman_dead>(at.x + look->origin_x - look->width / 2.0, at.y + look->origin_y - look->height / 2.0)
      .sprite = look;
}

// ---- Breaking ----------------------------------------------------------------------------------

void Breakable::look_like(Sprite look, double at_depth) {
  sprite = look;
  depth = at_depth;
  visible = true;
}

// Blocks of a kind differ a little.
void Breakable::create() {
  if (frames() > 1) frame = chance_of_looks.real(0, frames() - 1);
}

void Breakable::touch(Instance& by) {
  if (yields_to(by)) destroy(*this);
}

void Breakable::room_start() {
  if (global.saveroom.holds(id())) destroy(*this);
}

void Breakable::destroyed() {
  if (current_room() == "rm_editor") return;
  if (global.saveroom.add(id())) shatter();
  clear_away();
}

void Breakable::shatter() {
  const Leavings& left = own_row(*this, leavings);
  throw_pieces(*this, left, crumbs(left.debris));
  for (int i = 0; i < left.puffs && crumbs(left.debris) == left.debris; ++i) {
    const Point at = somewhere_in(box());
    make<obj_parryeffect>(at.x, at.y).sprite = spr_deadjohnsmoke;
  }
  if (left.body) throw_off(*this, left.body);
  if (left.stops) scr_sleep(5);
  if (left.notice == by_room) notification_push(Notice::block_broken, {current_room()});
  if (left.notice == by_kind && is<obj_deadjohnparent>())
    notification_push(Notice::counted_block_broken, {dead_pillar});
  else if (left.notice == by_kind) notification_push(Notice::counted_block_broken, {own_kind()});
  if (left.sound == cracks) scr_sound_multiple(cracks, x, y);
  else if (left.sound) sound_event_one_shot_3d(left.sound, x, y);
}

void Breakable::clear_away() { scr_destroy_tile_arr(*this, {"Tiles_1", "Tiles_2"}); }

void scr_destroy_tiles(const Instance& thing, std::string_view layer_name) {
  Layer& tiles = layer(layer_name);
  const Box under = thing.box().moved(pixel(-tiles.x), pixel(-tiles.y));
  for (int row = under.top / cell; row <= under.bottom / cell; ++row)
    for (int column = under.left / cell; column <= under.right / cell; ++column) tiles.set_tile(column, row, 0);
}

void scr_destroy_tile_arr(const Instance& thing, const std::vector<std::string>& layers) {
  for (const std::string& name : layers) scr_destroy_tiles(thing, name);
}

void obj_destructibles::room_start() {
  if (!timedgate || !exists<obj_timedgateclock>()) Breakable::room_start();
}

// Who is out of reach of most things comes through when he is thrown.
void obj_destructibles::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID && box.baddieID->thrown && !box.baddieID->instantkillable) destroy(*this);
}

static constexpr const Kind* too_tough_for_blows[] = {
    &obj_bigdestructibles::kind, &obj_rollblock::kind,       &obj_generaldestroyable::kind, &obj_wirewall::kind,
    &obj_bigspaceblock::kind,    &obj_smallspaceblock::kind, &obj_vavevardestroyable::kind, &obj_fightballblock::kind,
    &obj_smallforestblock::kind, &obj_bigforestblock::kind,  &obj_deadjohnparent::kind};

bool obj_destructibles::yields_to(const Instance& by) const {
  if (by.is<obj_swordhitbox>()) return std::ranges::count(too_tough_for_blows, &own_kind()) == 0;
  if (!by.is<obj_player>() || is<obj_desertdestroyable>() || is<obj_secretdestroyable>()) return true;
  return !static_cast<const obj_player&>(by).in(states::chainsaw, states::backtohub, states::grabbed, states::hit,
                                                states::gotoplayer);
}

// ---- Blocks that pay ---------------------------------------------------------------------------

void PointsBlock::room_start() {
  if (global.skorvchallenge) return remove(*this);
  obj_destructibles::room_start();
}

void PointsBlock::pay(int points, int combo) const {
  pay_for_piece(points, {x + 16, y}, combo);
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
}

obj_destroyable2::obj_destroyable2() { look_like(spr_destroyable2); }
Sprite obj_destroyable2::crumbs(Sprite usual) const {
  return sprite == spr_destroyable2 ? usual : spr_halloweendebris;
}
void obj_destroyable2::shatter() {
  PointsBlock::shatter();
  make<obj_parryeffect>(x + 16, y + 16).sprite = spr_pizzablockdead;
  pay(10, 10);
}

obj_destroyable2_big::obj_destroyable2_big() { look_like(spr_bigbreakable); }
void obj_destroyable2_big::shatter() {
  PointsBlock::shatter();
  make<obj_parryeffect>(x + 32, y + 32).sprite = spr_bigpizzablockdead;
  if (content) make(*content, x + 32, y);
  else pay(100, 50);
}

// ---- Others ------------------------------------------------------------------------------------

obj_generaldestroyable::obj_generaldestroyable() { look_like(spr_generaldestroyable); }
void obj_generaldestroyable::create() {
  obj_destructibles::create();
  alarms[0] = 1;
}
void obj_generaldestroyable::alarm(int) {
  const int free = touching<obj_solid>() ? try_solid(0, -1, 128) : 0;
  if (free > 0) y -= free;
}
void obj_generaldestroyable::shatter() {
  obj_destructibles::shatter();
  throw_off(*this, spr_dead ? spr_dead : sprite);
}

obj_deadjohnparent::obj_deadjohnparent() { look_like(spr_deadjohnparent); }
void obj_deadjohnparent::shatter() {
  obj_destructibles::shatter();
  const Point at = middle(box());
  make<obj_bangeffect>(at.x, at.y);
  make<obj_bangeffect>(x + 32, at.y);
}
