#include "enemies/framework/hurtboxes.h"

#include <numbers>

#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_hurtbox)
DEFINE_KIND(obj_forkhitbox)
DEFINE_KIND(obj_baddieragehitbox)
DEFINE_KIND(obj_baddiehurtbox)

static constexpr int harmless_frames = 2;  // at the start of each blow

void obj_hurtbox::create() {
  sprite = spr_forkhitbox;
  alarms[turns_harmful] = harmless_frames;
}
void obj_baddieragehitbox::create() {
  obj_hurtbox::create();
  sprite = spr_baddieragehitbox;
}
void obj_hurtbox::alarm(int) { hit = true; }

// A hitbox ends with its enemy.
void obj_hurtbox::begin_step() {
  if (!ID) destroy(*this);
}

static void follow_enemy(obj_hurtbox& hitbox) {
  const obj_baddie& enemy = *hitbox.ID;
  hitbox.scale_x = enemy.scale_x;
  hitbox.scale_y = enemy.scale_y;
  hitbox.x = enemy.x + hitbox.ahead * enemy.facing();
  hitbox.y = enemy.y - enemy.breed->blow.above;
}

// The enemy's row (`Blow`) says in which of its states the hitbox exists, and in which of these it rests.
void obj_hurtbox::step() {
  if (!ID) return destroy(*this);  // the enemy has died in this frame
  follow_enemy(*this);
  const Blow& blow = ID->breed->blow;
  if (blow.rests.hold(ID->state)) {
    hit = false;
    alarms[turns_harmful] = harmless_frames;
    return;
  }
  const bool goes_on = blow.lasts.empty() || blow.lasts.hold(ID->state);
  if (!goes_on) destroy(*this);
}

void obj_hurtbox::touch(obj_player& player) {
  if (hit && ID && !ID->breed->blow.spares.hold(player.state)) hurt_with_flash(*this, player);
}

void hurt_with_flash(Instance& striker, obj_player& player) {
  if (player.gets_hurt_by(striker))
    make<obj_parryeffect>(pixel((striker.x + player.x) / 2), pixel((striker.y + player.y) / 2));
}

// Marks the enemy for both players, because the hitbox of a parry does not say whose it is. A parry strikes the one in
// `parryID`, however far away it is.
void obj_forkhitbox::touch(obj_parryhitbox&) {
  for (auto& player : all<obj_player>()) player.parryID = ID;
}

void obj_baddiehurtbox::alarm(int which) {
  if (which != next_copy) return;
  auto& copy = create_red_afterimage(x, y, sprite, frame, scale_x);
  copy.scale_y = scale_y;
  copy.angle = angle;
  alarms[next_copy] = from_copy_to_copy;
}

void obj_baddiehurtbox::touch(obj_player& player) {
  if (team == against_players) player.scr_hurtplayer(*this);
}

// A shot that comes back hits an enemy even while `invtime` protects it from other blows.
void obj_baddiehurtbox::touch(obj_baddiecollisionbox& box) {
  if (team != against_enemies || !box.baddieID) return;
  obj_baddie& enemy = *box.baddieID;
  if (enemy.can_be_hit() && enemy.parryable && enemy.instantkillable) enemy.be_hit_by_returned_shot(*this);
}

// The shot is the player's own from now on, even if it flies on as before.
void obj_baddiehurtbox::touch(obj_parryhitbox& parry) {
  const bool first_parry = team == against_players;
  team = against_enemies;
  const double hsp_before = hsp;
  const bool turned = first_parry && turn_back(parry);
  const bool has_passed_player = hsp * hsp_before > 0;  // then some shots fly on
  const auto way = has_passed_player ? obj_parryhitbox::goes_against : obj_parryhitbox::goes_along;
  parry.parry(*this, turned ? way : obj_parryhitbox::stays);
}

void turn_round(Thing& flying) {
  flying.hsp = -flying.hsp;
  flying.scale_x = -flying.scale_x;
}

void send_off(Thing& flying, double heading) {
  constexpr double speed = 6;  // pixels a frame
  flying.hsp = speed * std::cos(heading);
  flying.vsp = speed * std::sin(heading);
  flying.angle = -heading * 180 / std::numbers::pi;
}

void fly_through_walls(Thing& flying) {
  flying.x += flying.hsp;
  flying.y += flying.vsp;
  if (flying.outside_room()) destroy(flying);
}
