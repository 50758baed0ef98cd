#include "enemies/roster/tricksters/pickle.h"

#include "enemies/framework/hurtboxes.h"
#include "frame/solids.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_pickle)

void obj_pickle::run_state() {
  if (state == states::walk) surge();
  if (state != states::chase) obj_baddie::run_state();
}

// The pickle walks in surges: it gathers speed up to `movespeed`, nearly stops, and gathers speed again.
void obj_pickle::surge() {
  constexpr double slowest = 0.2, change = 0.1;  // pixels a frame
  const bool slows_down = walked;
  const double pace = std::min(hsp * facing() + (slows_down ? -change : change), movespeed);
  hsp = pace * facing();
  walked = slows_down ? pace >= slowest : pace == movespeed;
}

void obj_pickle::turn_round(bool at_ledge) {
  obj_baddie::turn_round(at_ledge);
  hsp = 0;
}

void obj_pickle::decide() {
  if (state != states::chase) alpha = 1;
  if (!in(states::chase, states::throw_)) attacking = false;
  if (const auto* player = first<obj_player1>()) stalk(*player);
  invincible = attacking;
}

void obj_pickle::stalk(const obj_player& player) {
  if (state == states::walk && bombreset <= 0 && sees(player, breed->sight)) start_attack(player);
  if (state != states::chase) return;
  if (fade) vanish(player);
  else appear(player);
}

void obj_pickle::start_attack(const obj_player& player) {
  state = states::chase;
  attacking = fade = true;
  comes_back_on = sign(x - player.x);
}

void obj_pickle::vanish(const obj_player& player) {
  constexpr double nearly_still = 0.2;  // pixels a frame
  hsp = std::abs(hsp) > nearly_still ? hsp / 2 : 0;
  alpha -= 0.05;
  if (!sunk_to(alpha, 0)) return;
  come_back_beside(player);
  fade = false;
}

// Puts the pickle beside the player, on the side from which it came. It tries his very place if there is no room, and a
// cell to the right or to the left if another pickle is there. Without any room it stays where it is.
void obj_pickle::come_back_beside(const obj_player& player) {
  const double level = player.y;
  auto fits = [&](double at) { return !touching<obj_solid>(at, level) && !scr_solid_slope(at, level); };
  const double beside = player.x + 16 * comes_back_on;
  double place = fits(beside) ? beside : player.x;
  if (touching<obj_pickle>(place, level)) {
    if (fits(place + cell)) place += cell;
    else if (fits(place - cell)) place -= cell;
  }
  if (!fits(place)) return;
  x = place;
  y = level;
  vsp = 0;
  settle_on_ground();
}

void obj_pickle::settle_on_ground() {
  constexpr int deepest_slope = cell, near = 4 * cell;  // pixels
  for (int rise = 0; rise < deepest_slope && scr_solid(x, y); ++rise) --y;
  for (int drop = 1; drop < near; ++drop) {
    if (!scr_solid(x, y + drop)) continue;
    y += drop - 1;
    return;
  }
}

void obj_pickle::appear(const obj_player& player) {
  alpha += 0.05;
  if (!reached(alpha, 1)) return;
  state = states::throw_;
  show(spr_pickle_attack);
  face(player);
  sound_event_one_shot_3d("event:/sfx/enemies/pickledance", x, y);
  if (elite && !cloneid) bring_assistant();
}

void obj_pickle::bring_assistant() {
  const double ahead = scr_solid(x + cell * facing(), y) ? 0 : cell;
  auto& second = make<obj_pickle>(x + ahead * facing(), y);
  second.cloneid = this;
  second.important = true;
  second.state = states::throw_;
  second.show(spr_pickle_attack);
  second.scale_x = facing();
  second.hsp = 2 * facing();
  second.vsp = -6;
  cloneid = second;
  flash = true;
  alarms[rage_copy] = 5;
  create_heatattack_afterimage(x, y, sprite, frame, scale_x);
}

// The blow, on the frame of the dance that its row names. The whole picture of the dancing pickle strikes.
void obj_pickle::let_go() {
  attacking = false;
  strike_out(obj_forkhitbox::kind).sprite = Sprite{sprite};
}
