#include "level/objects/blocks/special_blocks.h"

#include "enemies/framework/remains.h"
#include "frame/notifications.h"
#include "global.h"
#include "level/objects/piece.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_onewaybigblock)
DEFINE_KIND(RockChain)
DEFINE_KIND(obj_rockblock)
DEFINE_KIND(obj_destructiblerockblock)
DEFINE_KIND(obj_tntblock)
DEFINE_KIND(obj_bombblock)
DEFINE_KIND(obj_cheeseballblock)
DEFINE_KIND(obj_barrelblock)
DEFINE_KIND(obj_ghostblock)
DEFINE_KIND(obj_mortblock)
DEFINE_KIND(obj_shotgunblock)
DEFINE_KIND(obj_enemyblock)
DEFINE_KIND(obj_glassblock)
DEFINE_KIND(obj_wirewall)
DEFINE_KIND(obj_electricwall)
DEFINE_KIND(obj_solid_goblinraid)
DEFINE_KIND(RaidPiece)
DEFINE_KIND(obj_destructible_goblinraid)
DEFINE_KIND(obj_explosive_goblinraid)
DEFINE_KIND(obj_solidpillar)

// ---- Open on one side --------------------------------------------------------------------------

obj_onewaybigblock::obj_onewaybigblock() {
  look_like(spr_onewaybigblock, 0);
  frame_speed = 0.35;
  hollow = true;
}

void obj_onewaybigblock::create() {
  if (current_room() == "rm_editor") return;
  auto& wall = make<obj_solid>(scale_x < 0 ? x - 32 : +x, y);
  wall.scale_y = 2;
  solid_inst = wall;
}
void obj_onewaybigblock::clear_away() {
  if (solid_inst) remove(*solid_inst);
}

// True if nothing solid lies between the open side of the block and the place from which the blow comes.
bool obj_onewaybigblock::open_to(const Instance& by) const {
  const bool shot = by.is<obj_shotgunbullet>();  // a bullet counts as coming from where it was fired
  const Point to{shot ? by.start_x : +by.x, shot ? by.start_y : +by.y};
  return !any_on_line({x + 35 * scale_x, y + 16 * scale_y}, to, obj_solid::kind, this);
}
bool obj_onewaybigblock::yields_to(const Instance& by) const {
  if (!open_to(by)) return false;
  if (!by.is<obj_player>()) return obj_destructibles::yields_to(by);
  return !static_cast<const obj_player&>(by).in(states::hit, states::chainsaw, states::gotoplayer);
}

// ---- Rock that comes down in a wave ------------------------------------------------------------

static constexpr Point neighbours[] = {{1, 0}, {-1, 0}, {0, 1}, {0, -1}};

template <class T>
static T* beside(const Instance& block, Point side) {
  return block.touching<T>(block.x + side.x, block.y + side.y);
}

// Marks all connected rocks, so that they are gone at the next visit even if the player leaves before they break.
static void scr_rockblock_tag(const Instance& from) {
  auto tag = [&](RockChain* next) {
    if (!next || next->tagged) return;
    next->tagged = true;
    scr_rockblock_tag(*next);
  };
  for (Point side : neighbours) tag(beside<obj_rockblock>(from, side));
  for (Point side : neighbours) tag(beside<obj_destructiblerockblock>(from, side));
}

void RockChain::shatter() {
  Breakable::shatter();
  for (Point side : neighbours) {
    if (auto* next = beside<obj_rockblock>(*this, side)) next->alarms[0] = timer;
    if (auto* next = beside<obj_destructiblerockblock>(*this, side)) next->alarms[0] = timer;
  }
}
void RockChain::room_end() {
  if (tagged) global.saveroom.add(id());
}

obj_rockblock::obj_rockblock() { look_like(spr_rockblock); }

obj_destructiblerockblock::obj_destructiblerockblock() { look_like(spr_destructiblerockblock); }
void obj_destructiblerockblock::shatter() {
  scr_rockblock_tag(*this);
  RockChain::shatter();
  make<obj_bangeffect>(x + 32, y + 32);
}

obj_tntblock::obj_tntblock() { look_like(spr_tntblock); }
void obj_tntblock::shatter() {
  scr_rockblock_tag(*this);
  Breakable::shatter();
  make<obj_playerexplosion>(x + 32, y + 32);
  for (Point side : neighbours)
    if (auto* rock = beside<obj_rockblock>(*this, side)) rock->alarms[0] = RockChain::usual_timer;
}

// ---- For one form or weapon --------------------------------------------------------------------

static bool at_the_side(const obj_player& player, const Instance& block) {
  return player.overlaps(block, player.x - 1, player.y) || player.overlaps(block, player.x + 1, player.y);
}

obj_bombblock::obj_bombblock() { look_like(spr_bombblock); }
void obj_bombblock::meet(obj_player& player) {  // the player's blast breaks the block
  const bool touches = player.box().grown(1).touches(box());
  if (touches && player.state == states::bombpep && player.sprite != player.spr_bombpepend) blow_up(player);
}

obj_cheeseballblock::obj_cheeseballblock() { look_like(spr_cheeseballblock); }
bool obj_cheeseballblock::gives_way_to(const obj_player& player) const {
  return player.state == states::cheeseball && at_the_side(player, *this);
}
obj_barrelblock::obj_barrelblock() { look_like(spr_barrelblock); }
bool obj_barrelblock::gives_way_to(const obj_player& player) const {
  return player.state == states::barrel && at_the_side(player, *this);
}

obj_ghostblock::obj_ghostblock() {
  look_like(spr_ghostblock, 0);
  frame_speed = 0.35;
}
bool obj_ghostblock::gives_way_to(const obj_player& player) const {
  return player.is_hot_ghost() &&
         (at_the_side(player, *this) || under(player) || player.overlaps(*this, player.x, player.y - 1));
}
void obj_ghostblock::shatter() {
  StrongBlock::shatter();
  make<obj_bangeffect>(x + 32, y + 32);
  quake();
}

obj_mortblock::obj_mortblock() {
  look_like(spr_mortblock);
  frame_speed = 0.5;
}
void obj_mortblock::shatter() {
  Breakable::shatter();
  notification_push(Notice::duva_block_broken, {current_room()});
}

obj_shotgunblock::obj_shotgunblock() { look_like(spr_shotgunblock, 104); }
obj_enemyblock::obj_enemyblock() { look_like(spr_enemyblock, -1); }
obj_glassblock::obj_glassblock() { look_like(spr_glassblock); }
void obj_glassblock::shatter() {
  Breakable::shatter();
  for (int i = 0; i < 6; ++i) {
    const Point place = somewhere_near(*this, 10);
    make<obj_glassdebris>(place.x, place.y);
  }
}

obj_wirewall::obj_wirewall() { look_like(spr_wirewall); }
void obj_wirewall::clear_away() {
  obj_destructibles::clear_away();
  for (auto& wall : all<obj_electricwall>()) wall.check_wires(this);
}

obj_electricwall::obj_electricwall() {
  sprite = spr_electricwall;
  frame = 1;
  visible = true;
}
std::string obj_electricwall::complaint() const { return independant ? "" : missing_partner<obj_wirewall>(trigger); }
void obj_electricwall::check_wires(const obj_wirewall* broken) {
  for (const auto& wire : all<obj_wirewall>())
    if (wire.trigger == trigger && &wire != broken) return;
  if (!independant) remove(*this);
}
void obj_electricwall::draw() { draw_repeated(*this, x, y); }

// ---- What a raid of goblins builds --------------------------------------------------------------

void obj_solid_goblinraid::room_start() {
  if (!global.panic) return;
  open_wall(*this, ground_layers);
  remove(*this);
}
void RaidPiece::room_start() {
  if (escape && !global.panic) x = y = -300;
}

obj_destructible_goblinraid::obj_destructible_goblinraid() {
  sprite = spr_destructible_goblinraid;
  visible = true;
}
obj_explosive_goblinraid::obj_explosive_goblinraid() {
  sprite = spr_explosive_goblinraid;
  visible = true;
}
void obj_explosive_goblinraid::touch(Instance& by) {
  if (by.is<obj_bombexplosion>()) destroy(*this);
}
void obj_explosive_goblinraid::destroyed() { make<obj_canonexplosion>(x, y); }

obj_solidpillar::obj_solidpillar() {
  sprite = spr_solidpillar;
  visible = true;
}
void obj_solidpillar::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}
void obj_solidpillar::destroyed() {
  if (!destroy) return;
  global.saveroom.add(id());
  make<obj_explosioneffect>(x, y).sprite = spr_bombexplosion;
  make<obj_bangeffect>(x, y);
  for (int i = 0; i < 3; ++i) {
    make<obj_slapstar>(x, y);
    make<obj_baddiegibs>(x, y);
  }
  shake(3, 3);
  make<obj_sausageman_dead>(x, y).sprite = spr_hungrypillar_dead;
}
