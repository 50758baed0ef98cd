/*
 * Breaks strong blocks just before a strong move reaches them. `break_strong_blocks` gathers the
 * blocks around the player and along his next step, and hands each to `react_to`. That asks the
 * block's own `breaks_ahead_of`, which joins a test of the player's state to a test of where he
 * is. If it agrees, the block notes the player's pad and is destroyed. The `shatter` of each kind
 * adds its own effects to the common ones.
 */
#include "level/objects/blocks/strong_blocks.h"

#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(StrongBlock)
DEFINE_KIND(obj_metalblock)
DEFINE_KIND(obj_secretmetalblock)
DEFINE_KIND(obj_hotmetalblock)
DEFINE_KIND(obj_marbleblock)

void break_strong_blocks(obj_player& player) {
  // Grown by a pixel, the box also finds blocks that the player touches without overlapping, such
  // as the one under his feet.
  const Box here = player.box().grown(1);
  const Box next = player.box_at(player.x + player.hsp, player.y);
  // Covers the whole way, not just its end. If `here` reaches from 99 to 141 and `next` from 112
  // to 152, the search runs from 99 to 152. Up and down, it reaches only the one extra pixel.
  const int left = std::min(here.left, next.left), right = std::max(here.right, next.right);
  for (auto& block : all_in<StrongBlock>({left, here.top, right, here.bottom})) block.react_to(player);
}

void StrongBlock::react_to(obj_player& player) {
  if (!breaks_ahead_of(player)) return;
  // Has to be set before the block is destroyed, because `quake` reads it.
  playerindex = player.is<obj_player2>() ? 1 : 0;
  destroy(*this);
}

// The second test helps a player who is already pressed against the block: his `hsp` may be 0, but
// a step of `xscale` still meets it.
bool StrongBlock::is_in_the_way_of(const obj_player& player) const {
  return player.overlaps(*this, player.x + player.hsp, player.y) ||
         player.overlaps(*this, player.x + player.xscale, player.y);
}
bool StrongBlock::is_beside(const obj_player& player) const {
  return player.overlaps(*this, player.x - 1, player.y) || player.overlaps(*this, player.x + 1, player.y);
}
bool StrongBlock::is_under(const obj_player& player) const { return player.overlaps(*this, player.x, player.y + 1); }

// A player who is stuck inside breaks the block, but not while something holds or carries him.
bool StrongBlock::breaks_at_touch_of(const Instance& by) const {
  if (!by.is<obj_player>()) return false;
  // The cast is valid only because the line above has turned away everything that is not a player.
  return !static_cast<const obj_player&>(by).in(states::chainsaw, states::grabbed, states::hit, states::gotoplayer);
}

static void shake_view() { shake(20, 40); }

// A block that is destroyed without `react_to` still has `playerindex` 0, so pad 0 rumbles.
void StrongBlock::quake() const {
  shake_view();
  GamepadSetVibration(playerindex, 1, 1, 0.8);
}

void StrongBlock::bang() const {
  make<obj_bangeffect>(x + 32, y + 32);
  quake();
}

// ---- Metal -------------------------------------------------------------------------------------

obj_metalblock::obj_metalblock() { look_like(spr_metalblock); }

// From the third round of the secret world on, no metal is in the way.
void obj_metalblock::room_start() {
  // The return leaves out the inherited `room_start` for a block that has just been removed.
  if (global.leveltosave == "secretworld" && global.laps >= 2) return remove(*this);
  StrongBlock::room_start();
}

static bool rams_metal(const obj_player& player) {
  return player.in_full_dash() ||
         player.in(states::mach3, states::rocket, states::knightpepslopes, states::shoulderbash);
}
static bool stamps_on_metal(const obj_player& player) {
  // Positive `vsp` points down, so a bounce on its way up does not count.
  const bool bounces_down = player.state == states::ratmountbounce && player.vsp > 0;
  const bool slams_heavily = player.is(traits::slams) && player.strikes_heavily();
  return player.in(states::knightpep, states::hookshot) || bounces_down || slams_heavily;
}

// In these states, metal breaks only for the first player.
static bool lacks_the_move(const obj_player& player) {
  return player.is<obj_player2>() &&
         player.in(states::rocket, states::ghost, states::ratmount, states::ratmountbounce);
}

bool obj_metalblock::breaks_ahead_of(const obj_player& player) const {
  // Comes before the test for a hot ghost, so the second player is refused in the listed states
  // even if that test would let him through.
  if (lacks_the_move(player)) return false;
  // Asks for no direction: whatever metal `break_strong_blocks` finds around a hot ghost breaks,
  // even above or behind him.
  if (player.is_hot_ghost()) return true;
  if (rams_metal(player) && is_in_the_way_of(player)) return true;
  return stamps_on_metal(player) && is_under(player);
}

void obj_metalblock::shatter() {
  StrongBlock::shatter();
  bang();
}

obj_secretmetalblock::obj_secretmetalblock() {
  sprite = spr_secretmetalblock;
  visible = false;
}
void obj_secretmetalblock::shatter() {
  // Calls the `shatter` of `StrongBlock`, not that of plain metal, which would add the bang. This
  // block only quakes.
  StrongBlock::shatter();
  quake();
}

obj_hotmetalblock::obj_hotmetalblock() { look_like(spr_hotmetalblock); }
bool obj_hotmetalblock::breaks_ahead_of(const obj_player& player) const {
  // Each state counts in one direction only: a rocket breaks what is ahead, not what is below.
  // `lacks_the_move` is not asked, so both players can do this.
  return (player.in(states::knightpepslopes, states::rocket) && is_in_the_way_of(player)) ||
         (player.in(states::knightpep, states::hookshot) && is_under(player));
}
void obj_hotmetalblock::shatter() {
  StrongBlock::shatter();
  for (int i = 0; i < 6; ++i) make<obj_metaldebris>(x + 32, y + 32).sprite = spr_supermetalblock_debris;
  // Shakes the view without `quake`, so no pad rumbles.
  shake_view();
}

// ---- Marble ------------------------------------------------------------------------------------

obj_marbleblock::obj_marbleblock() { look_like(spr_marbleblock); }
bool obj_marbleblock::breaks_ahead_of(const obj_player& player) const {
  // The limit itself is not enough: at a `movespeed` of exactly 16 the block holds.
  return player.state == states::mach3 && player.movespeed > 16 && is_in_the_way_of(player);
}
void obj_marbleblock::shatter() {
  StrongBlock::shatter();
  bang();
}
