// Which blocks the players' moves break. Each rule is a function, and `rules` has the order in which they are tried.

#include "level/objects/blocks/breaking.h"

#include "input/devices.h"
#include "level/objects/blocks/electric_walls.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/rocks.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/movers/crumbling_platform.h"
#include "player/moveset/prankster.h"
#include "sprites.h"

namespace {

// Breaks the block, unless it is closed on the player's side.
bool strike(const obj_player& player, obj_destructibles* block) {
  if (!block || !block->open_to(player)) return false;
  destroy(*block);
  return true;
}

// Breaks the oldest block that the player would touch there, and no other.
bool break_one(const obj_player& player, Point offset) {
  return strike(player, player.touching<obj_destructibles>(player.x + offset.x, player.y + offset.y));
}
// The same for TNT and metal, which have no closed side
template <class T>
bool break_one_of(const obj_player& player, Point offset) {
  T* block = player.touching<T>(player.x + offset.x, player.y + offset.y);
  if (block) destroy(*block);
  return block;
}

// Breaks the blocks at the end of this frame's run, at the player's height and as high as a slope lifts him on the way.
// All of them break at once, so that no part of a high wall holds him up.
bool clear_the_way(const obj_player& player, bool spares_big = false) {
  const double x = landing(player.x + player.hsp, sign(player.hsp));
  const double run = std::abs(x - player.x);
  const double level = player.y;
  double rise = 0;
  while (rise < run && player.check_slope(obj_slope::kind, x, level - rise)) ++rise;

  bool broke = false;
  for (double y : {level, level - rise})
    for (auto& block : player.all_touching<obj_destructibles>(x, y)) {
      const bool is_spared = spares_big && block.is_exactly<obj_bigdestructibles>();
      if (!is_spared) broke |= strike(player, &block);
    }
  return broke;
}

void bounce_off(obj_player& player) { player.vsp = std::min(player.vsp, -11.0); }

// ---- The rules ---------------------------------------------------------------------------------
// Each rule returns whether it has broken a block. The questions before it say when it applies.

// Whether the player spins, slides or dashes so wildly that blocks on all sides break.
bool whirls(const obj_player& player) {
  if (player.in(states::slipbanan, states::rideweenie, states::trickjump, states::ratmountbounce)) return true;
  if (spins_with_bomb(player)) return true;
  if (player.state == states::pogo && player.pogochargeactive) return true;
  return player.ghostdash() && player.sprite != player.spr_ghostidle;
}

// Breaks the blocks ahead, above and below: those right beside the player, and those that this frame's move reaches.
bool break_around(obj_player& player) {
  if (!whirls(player)) return false;
  bool broke = false;
  for (Point offset : {Point{player.xscale, 0}, {player.hsp + player.xscale, 0}, {0, player.vsp + 1},
                       {0, player.vsp - 1}, {0, 1}, {0, -1}})
    broke |= break_all(player, offset);
  return broke;
}

bool rams_blocks(const obj_player& player) {
  const bool rolls_in_barrel = player.shows(player.spr_barrelroll, spr_player_barrelslipnslide);
  const bool dashes_in_box = player.boxxeddash && player.in(states::boxxedpep, states::boxxedpepjump);
  return player.is(traits::rams) || rolls_in_barrel || dashes_in_box || player.in_full_dash();
}

// For runs, rolls and rides: breaks the blocks ahead.
bool run_through(obj_player& player) { return rams_blocks(player) && clear_the_way(player); }

// For a player whom the other player's blow throws back: breaks the block behind him.
bool fly_backwards(obj_player& player) {
  return player.state == states::hurt && player.thrown && break_one(player, {-player.hsp, 0});
}

// Whether the rider comes down with all his weight.
bool pounds(const obj_player& player) {
  return player.state == states::ratmountbounce ||
         player.shows(spr_lonevavevar_groundpoundstart, spr_lonevavevar_groundpound);
}

bool stamps(const obj_player& player) {
  const bool is_blown_down = player.state == states::bombpepup && player.bombup_dir == 1;
  return pounds(player) || is_blown_down ||
         player.in(states::knightpep, states::jetpackjump, states::firemouth, states::slipbanan, states::superslam,
                   states::hookshot);
}

// For forms and the rider, who come down hard: breaks the blocks right below. `slam` is for dives and body slams.
bool break_below(obj_player& player) {
  if (player.vsp <= 0 || !stamps(player)) return false;
  const Point below{0, pounds(player) ? player.vsp : 1};  // the rider also breaks what he is about to reach
  const bool broke = break_all(player, below);
  if (broke && player.in(states::firemouth, states::jetpackjump)) {
    break_one_of<obj_tntblock>(player, below);
    bounce_off(player);
    player.jumpstop = false;
  }
  return broke;
}

// For a player who is on fire: blows up the TNT that he touches.
bool set_off_tnt(obj_player& player) {
  if (player.state != states::firemouth) return false;
  bool broke = false;
  for (Point offset : {Point{player.xscale, 0}, {0, player.vsp}, {0, 1}, {0, -1}})
    broke |= break_one_of<obj_tntblock>(player, offset);
  if (broke) bounce_off(player);
  return broke;
}

// Lets the platforms under the player's feet crumble, which takes a while.
bool tread_loose(obj_player& player) {
  for (auto& platform : player.all_touching<obj_destructibleplatform>(player.x, player.y + 1)) platform.crumble();
  return false;
}

// For jumps and climbs: breaks the block overhead, which ends most of them.
bool butt(obj_player& player) {
  const bool is_blown_up = player.state == states::bombpepup && player.bombup_dir == -1;
  const bool rises = player.vsp <= 0.5 && (player.is(traits::butts) || is_blown_up);
  if (!rises) return false;
  const bool uppercut = player.state == states::punch &&
                        player.shows(player.spr_breakdanceuppercut, player.spr_breakdanceuppercutend);
  const bool broke = break_one(player, {0, uppercut ? player.vsp : -1});
  if (broke && player.state == states::Sjump) player.vsp = -11;
  else if (broke && !player.in(states::punch, states::climbwall)) player.vsp = 0;
  return broke;
}

// For dives and body slams: breaks the blocks just beyond this frame's fall, before they can stop it.
bool slam(obj_player& player) {
  const bool slams = player.is(traits::slams) ||
                     player.in(states::ratmountgroundpound, states::ratmountbounce) ||
                     (player.state == states::slipbanan && player.vsp >= 10);
  return slams && player.vsp >= 0 && break_all(player, {0, player.vsp + 2});
}

// Of all falls, only a slam from high up, a piledriver, a bounce on the rat and a slide on a banana break metal. Which
// runs break it stands in strong_blocks.cpp.
bool slam_metal(obj_player& player) {
  const bool bounces = player.state == states::ratmountbounce && player.vsp > 0;
  const bool fell_far = player.strikes_heavily() && player.is(traits::slams);
  if (!bounces && !fell_far && player.state != states::slipbanan) return false;
  return break_one_of<obj_metalblock>(player, {0, bounces ? player.vsp + 4 : 1});
}

// For slides and early runs: breaks the blocks ahead, but only a punch breaks big ones.
bool slide_through(obj_player& player) {
  if (!player.in(states::crouchslide, states::machroll, states::mach2, states::punch)) return false;
  const bool spares_big = player.state != states::punch;
  return clear_the_way(player, spares_big);
}

// The pad rumbles after a rule that has broken something, if the rule gives a strength.
constexpr struct {
  bool (*apply)(obj_player&);
  double rumble = 0;
} rules[] = {
    {.apply = break_around, .rumble = 0.8},
    {.apply = run_through, .rumble = 0.8},
    {.apply = fly_backwards, .rumble = 0.8},
    {.apply = break_below, .rumble = 0.8},
    {.apply = set_off_tnt},
    {.apply = tread_loose},
    {.apply = butt, .rumble = 0.6},
    {.apply = slam},
    {.apply = slam_metal},
    {.apply = slide_through},
};

}  // namespace

bool break_all(const obj_player& player, Point offset) {
  bool broke = false;
  for (auto& block : player.all_touching<obj_destructibles>(player.x + offset.x, player.y + offset.y))
    broke |= strike(player, &block);
  return broke;
}

void scr_collide_destructibles() {
  for (auto& player : all<obj_player>()) {
    for (const auto& rule : rules) {
      const bool broke = rule.apply(player);
      if (broke && rule.rumble > 0) GamepadSetVibration(0, rule.rumble, rule.rumble, 0.5);
    }
    break_strong_blocks(player);
  }
}

void feel_blocks(obj_player& player) {
  scr_ratblock_destroy(player);
  if (const auto* wall = first_in<obj_electricwall>(player.box().grown(1))) player.scr_hurtplayer(*wall);
  const bool is_on_ice = player.touching<IceBlock>(player.x, player.y + 1);
  if (is_on_ice && player.state == states::knightpep) player.state = states::knightpepslopes;
}

// ---- What others break -------------------------------------------------------------------------

void scr_destroy_destructibles(const Instance& mover, double dx, double dy) {
  for (auto& block : mover.all_touching<obj_destructibles>(mover.x + dx, mover.y + dy)) destroy(block);
}

void break_enemy_blocks(const Thing& thrown) {
  for (Point next : {Point{thrown.x + thrown.hsp, thrown.y}, {thrown.x, thrown.y + thrown.vsp}})
    for (auto& block : thrown.all_touching<obj_enemyblock>(next.x, next.y)) destroy(block);
}
