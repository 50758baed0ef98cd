/*
 * Lets spectators react to a fight by comparing it with what they saw in the frame before.
 * Onlooker::step() turns a drop in the player's hp, or a rise in the share of hits the boss has
 * lost, into a countdown, and derived types read the results through the protected helpers. A
 * derived step() has to call Onlooker::step(), or its reactions stand still.
 */
#include "bosses/floor/onlookers.h"

#include "bosses/fight/boss.h"
#include "bosses/fight/controller.h"
#include "bosses/floor/circus.h"
#include "frame/utilities.h"
#include "level/objects/blows/blasts.h"
#include "presentation/scenery/backgrounds.h"
#include "sprites.h"

DEFINE_KIND(Onlooker)
DEFINE_KIND(obj_stagelamp)

// ---- What spectators notice --------------------------------------------------------------------

static constexpr int reaction_lasts = 110;  // frames

void Onlooker::step() {
  ++age;
  watch_player();
  watch_boss();
}

void Onlooker::watch_player() {
  ouch = std::max(ouch - 1, 0);
  if (const auto* fight = first<obj_bosscontroller>()) {
    if (fight->player_hp < player_hp) ouch = reaction_lasts;
    player_hp = fight->player_hp;
  }
}

void Onlooker::watch_boss() {
  hurray = std::max(hurray - 1, 0);
  if (const auto* boss = first<Boss>()) {
    first_phase_is_over = boss->phase > 1;
    // In a later phase the share is fixed at 1, so the change of phase can set off one last cheer,
    // and hits after it set off none. With row->hits at 8, 4 wasted hits give 0.5, where
    // second_half() begins.
    const double lost_now = first_phase_is_over ? 1 : static_cast<double>(boss->wastedhits) / boss->row->hits;
    if (lost_now > share_lost) hurray = reaction_lasts;
    share_lost = lost_now;
  }
}

Point Onlooker::glance_from(double from_x, double from_y) const {
  const auto* player = first<obj_player1>();
  if (!player) return {0, 0};
  // A player 30 pixels away gives 0.5, and from 120 pixels on the result stays at 2.
  const auto turn = [](double distance) { return std::clamp(distance / 60, -2.0, 2.0); };
  return {turn(player->x - from_x), turn(player->y - from_y)};
}

bool explosion_near(double x, double reach) {
  for (const auto& blast : all<obj_canonexplosion>())
    if (std::abs(blast.x - x) < reach) return true;
  return false;
}

Colour mixed(Colour from, Colour to, double share) {
  const auto part = [&](int a, int b) { return static_cast<std::uint8_t>(std::lround(a + (b - a) * share)); };
  return {part(from.r, to.r), part(from.g, to.g), part(from.b, to.b)};
}

// ---- Lanterns ----------------------------------------------------------------------------------

obj_stagelamp::obj_stagelamp() {
  sprite = spr_circus_lamp;
  depth = behind_it_all - 1;
}
void obj_stagelamp::step() {
  Onlooker::step();
  constexpr double push = 0.9;  // of an explosion
  // The limit on speed keeps a blast that lasts many frames from pushing on and on. From rest, one
  // push gives 0.9 * 0.985 = 0.8865 degrees a frame.
  if (explosion_near(x, 260) && std::abs(speed) < 1) speed += x < room_width() / 2 ? push : -push;
  constexpr double pull_to_rest = 0.01, keeps_of_speed = 0.985;  // shares in each frame
  speed = (speed - swing * pull_to_rest) * keeps_of_speed;
  swing += speed;
}
void obj_stagelamp::draw() {
  const bool hangs_in_tent = sprite == spr_circus_lamp;
  const bool is_seen = hangs_in_tent ? layer(tent_layer).visible : !first_phase_is_over;
  if (!is_seen) return;
  const double breeze = 3 * std::sin(age * 0.03 + x);
  constexpr int unlit = 0, lit = 1;  // drawings
  draw::sprite(sprite, second_half() ? lit : unlit, x, y, {.angle = swing + breeze});
}
