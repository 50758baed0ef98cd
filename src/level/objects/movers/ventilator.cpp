#include "level/objects/movers/ventilator.h"

#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_ventilator)
DEFINE_KIND(obj_ventilatorleaf)

// ---- Lifting -----------------------------------------------------------------------------------

void obj_ventilator::add_touches(Kind& kind) { add_touch_rows<Self, obj_player, obj_baddie>(kind); }

static constexpr double rise_in_air = -5;  // the `vsp` of what the air lifts

// Slows a fall down, by 5 pixels a frame at most, and turns it into a rise.
void obj_ventilator::lift(Thing& thing) {
  if (thing.vsp > rise_in_air) thing.vsp = Approach(thing.vsp, rise_in_air, 5);
}

// Rolls, skids, slams, piledrivers, ducked falls and the fall after an uppercut last until the player lands. On the air
// he never does, so the air ends them.
static bool waits_for_ground(const obj_player& player) {
  const bool rolls = player.state == states::tumble && player.sprite != player.spr_dive;
  const bool falls_from_uppercut = player.state == states::punch && player.sprite == player.spr_breakdanceuppercutend;
  return rolls || falls_from_uppercut ||
         player.in(states::machslide, states::freefall, states::superslam, states::crouchjump);
}

// The same for the rider's slam, and for his recoil from a wall.
static bool rider_waits_for_ground(const obj_player& player) {
  const bool slams = player.state == states::ratmountgroundpound && player.sprite == spr_lonevavevar_groundpound;
  const bool has_recoiled = player.state == states::bump && player.at_last_frame() &&
                            player.shows(spr_lonevavevar_bump, spr_player_ratmountbump);
  return slams || has_recoiled;
}

static void throw_into_jump(obj_player& player) {
  const bool was_turning = player.shows(player.spr_mach3boost, player.spr_machslideboost);
  if (was_turning) player.xscale = -player.xscale;  // ends the turn that the skid had begun
  player.state = states::jump;
  player.movespeed = 0;
  player.vsp = rise_in_air;
  player.grounded = false;
}

static void sound_at(const obj_player& player) {
  if (!sound_event_instance_is_playing(global.snd_ventilator)) sound_event_instance_play(global.snd_ventilator);
  sound_event_instance_set_3d_attributes(global.snd_ventilator, player.x, player.y);
}

void obj_ventilator::touch(obj_player& player) {
  lift(player);
  player.jumpstop = true;
  if (waits_for_ground(player)) throw_into_jump(player);
  if (rider_waits_for_ground(player)) hand_over(player, states::ratmount);
  if (player.state == states::jump) player.sprite = player.spr_machfreefall;
  sound_at(player);
}

// An enemy rises at once, however fast it fell.
void obj_ventilator::touch(obj_baddie& enemy) {
  if (enemy.state != states::grabbed) enemy.vsp = std::min(enemy.vsp, rise_in_air);
}

// ---- Leaves and fans ---------------------------------------------------------------------------

static constexpr int leaf_ceiling = 48;  // pixels above the air at which a leaf begins to fade

static leaf_record new_leaf(double x, double y, Chance& dice) {
  return {.x = x, .y = y, .vsp = dice.real(-5, -1), .frame = dice.whole(0, spr_ventilator_leaf->frames - 1)};
}

static void drift(leaf_record& leaf, bool has_left_air) {
  if (has_left_air) leaf.destroy = true;
  leaf.alpha = Approach(leaf.alpha, leaf.destroy ? 0 : 1, 0.1);
  leaf.y += leaf.vsp;
}

static bool has_faded(const leaf_record& leaf) { return leaf.destroy && sunk_to(leaf.alpha, 0); }

obj_ventilator::obj_ventilator() {
  sprite = spr_ventilator;
  mask = spr_ventilator_mask;
  frame_speed = 0.35;
}

void obj_ventilator::create() {
  breeze.seed(pixel(x + y));
  const Box air = box();
  for (int row = air.top; row <= air.bottom; row += cell) add_leaves(row + cell);
  alarms[next_leaves] = 1;
}

void obj_ventilator::alarm(int) {
  alarms[next_leaves] = breeze.whole(15, 20);
  if (is_seen()) add_leaves(box().bottom - 16);
}

void obj_ventilator::add_leaves(double around_y) {
  const Box air = box();
  for (int i = breeze.whole(3, 9); i > 0; --i) {
    const double across = breeze.real(air.left, air.right);
    leaves.push_back(new_leaf(across, around_y + breeze.real(-10, 10), breeze));
  }
}

void obj_ventilator::step() {
  if (!is_seen()) return;
  const int top = box().top;
  for (leaf_record& leaf : leaves) drift(leaf, leaf.y < top - leaf_ceiling);
  std::erase_if(leaves, has_faded);
}

void obj_ventilator::draw() {
  if (!is_seen()) return;
  const Box air = box();
  constexpr int fan_width = 64, fan_height = 32;
  for (int left = air.left; left <= air.right; left += fan_width)
    draw::sprite(sprite, frame, left, air.bottom + 1 - fan_height);
  for (const leaf_record& leaf : leaves)
    draw::sprite(spr_ventilator_leaf, leaf.frame, leaf.x, leaf.y, {.alpha = leaf.alpha});
}

void obj_ventilatorleaf::create() {
  leaf = new_leaf(x, y, chance_of_looks);
  sprite = spr_ventilator_leaf;
  frame = leaf.frame;
  frame_speed = alpha = 0;
}

void obj_ventilatorleaf::step() {
  const bool has_left_air = !first_at<obj_ventilator>(x, y - leaf_ceiling);
  drift(leaf, has_left_air);
  if (has_faded(leaf)) return destroy(*this);
  y = leaf.y;
  alpha = leaf.alpha;
}
