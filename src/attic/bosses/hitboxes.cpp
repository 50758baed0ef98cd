#include "attic/bosses/hitboxes.h"

#include "attic/bosses/rounds.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(obj_bosshitbox)
DEFINE_KIND(obj_dynamiteexplosion_boss)
DEFINE_KIND(obj_wordhitbox)
DEFINE_KIND(obj_lungehitbox)

bool parries_now(const obj_player& player) { return player.state == states::backbreaker && player.parry_inst; }

// A parry does two things: the player whom the blow touches is not hurt, and the parry's own box, which is larger than
// he is, sends the blow back.
void obj_bosshitbox::touch(obj_player& player) {
  const bool is_safe = parryable && parries_now(player);
  if (team == Team::bosses && !is_safe) player_hurt(dmg, player);
}

void obj_bosshitbox::touch(obj_parryhitbox& box) {
  if (!parryable) return;
  if (!parried) parry();
  box.parry(*this);
}

// A blow that was sent back does not hold the player in place, as a blow of his own does (`boss_hurt`).
void obj_bosshitbox::touch(par_boss& boss) {
  if (team == boss.team || collisioned) return;
  collisioned = true;
  const int flies = scale_x < 0 ? -1 : 1;
  boss.boss_hurt_noplayer(dmg, flies);
}

void obj_bosshitbox::player_hurt(double damage, obj_player& player) {
  if (collisioned) return;
  collisioned = true;
  if (auto* fight = first<obj_bosscontrollerOLD>()) fight->player_hp -= damage;
  constexpr int stun = 100;  // frames
  knock_back(player, *this, stun);
  throw_stars_and_gibs(player, 2);
}

void obj_bosshitbox::parry() {
  parried = true;
  team = Team::players;
}

void obj_dynamiteexplosion_boss::create() {
  sprite = spr_bombexplosion;
  frame_speed = 0.35;
}
void obj_dynamiteexplosion_boss::animation_end() { remove(*this); }

// ---- A word ------------------------------------------------------------------------------------

void obj_wordhitbox::create() {
  sprite = spr_word_projectile;
  dmg = 40;
  parryable = true;
  const auto* player = first<obj_player1>();
  if (!player) return;
  constexpr int spread = 4;  // degrees by which it may miss him
  direction = degrees_towards(*this, *player) + chance.whole(-spread, spread);
}

void obj_wordhitbox::step() {
  x += speed * std::cos(radians(direction));
  y -= speed * std::sin(radians(direction));
  angle = direction;
  const double from_centre = std::hypot(x - room_width() / 2, y - room_height() / 2);
  if (from_centre > 2 * room_width()) remove(*this);
}

void obj_wordhitbox::parry() {
  obj_bosshitbox::parry();
  direction += 180;
  dmg = parried_damage;
  speed = parried_speed;
}

// ---- The lunge ---------------------------------------------------------------------------------

void obj_lungehitbox::strike(par_boss& boss) {
  if (!playerid || playerid->state != states::lungeattack) return;
  obj_player& player = *playerid;
  const bool is_first_blow = player.hitlist.add(boss.id());
  if (!is_first_blow) return;
  constexpr double damage = 15;
  boss.boss_hurt(damage, player);
  // The boss flies to a point above the player's way, a little ahead of where the player will be by then.
  constexpr double flight = 60, ahead = 70;  // frames
  constexpr double above_player = 180;       // pixels
  const double to_x = player.x + (player.movespeed + 0.5) * ahead * player.xscale;
  const double to_y = player.y - above_player;
  boss.hithsp = (to_x - boss.x) / flight;
  boss.hitvsp = (to_y - boss.y) / flight;
  player.tauntstoredvsp = 0;  // after the stop that the blow causes, the player goes on slowly
  player.tauntstoredmovespeed = 4;
}
