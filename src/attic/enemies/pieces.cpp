/*
 * Moves small helpers that hang on an enemy, and projectiles and remains that live by themselves.
 * A helper holds a reference to its enemy, copies his place each frame, and ends when the
 * reference is empty or, for most blows, when he leaves a certain state. The pineapple's spin
 * reverses this: the blow steers the enemy first and follows him afterwards. Pieces that land
 * report their place to the tomb controller, which makes them again at the start of a room.
 * Projectiles end by an alarm, by a touch or by leaving the room or view.
 */
#include "attic/enemies/pieces.h"

#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_enemybandaid)
DEFINE_KIND(obj_chargeenemyhitbox)
DEFINE_KIND(obj_baddiecollisionboxother)
DEFINE_KIND(obj_enguardehitbox)
DEFINE_KIND(obj_banditobomb)
DEFINE_KIND(obj_arenaspawnpoint)
DEFINE_KIND(obj_enemyrain)
DEFINE_KIND(obj_baddiegibsstick)
DEFINE_KIND(obj_baddietombcontroller)
DEFINE_KIND(obj_pineahitbox)
DEFINE_KIND(obj_pineabreakdancehitbox)
DEFINE_KIND(obj_clownballoon)
DEFINE_KIND(obj_clownballoon_projectile)
DEFINE_KIND(obj_slimedead)
DEFINE_KIND(obj_stickycheeseprojectile)
DEFINE_KIND(obj_banditochicken_projectile)

// ---- Blows and contact boxes -------------------------------------------------------------------

static void follow(Instance& follower, const Instance& enemy) {
  follower.x = enemy.x;
  follower.y = enemy.y;
  follower.scale_x = enemy.scale_x;
}

void obj_enemybandaid::end_step() {
  if (!baddieid) return destroy(*this);
  follow(*this, *baddieid);
}

void obj_chargeenemyhitbox::step() {
  // The blow needs an enemy who is both thrown and stunned. As soon as one of the two ends, it
  // goes, so an enemy who has merely been stunned does not kill others.
  if (!baddieID || !baddieID->thrown || baddieID->state != states::stun) return destroy(*this);
  follow(*this, *baddieID);
  // follow() has just copied the enemy's direction, so the box always faces against him and does
  // not flip from step to step.
  scale_x = -scale_x;
}

// A collision spares enemies that have hits left, that are invincible or that a player is holding,
// besides those whose own flags forbid it.
static bool dies_of_collision(const obj_baddie& enemy) {
  return enemy.killbyenemy && enemy.destroyable && !enemy.takes_more_hits() && !enemy.invincible &&
         enemy.state != states::grabbed;
}

void obj_chargeenemyhitbox::touch(obj_baddiecollisionbox& box) {
  // The thrown enemy may have a contact box too. Without the second test his own blow would kill
  // him.
  if (!box.baddieID || box.baddieID == baddieID) return;
  if (dies_of_collision(*box.baddieID)) destroy(*box.baddieID);
}

void obj_baddiecollisionboxother::step() {
  if (!baddieID) return destroy(*this);
  follow(*this, *baddieID);
}
void obj_baddiecollisionboxother::touch(obj_player& player) {
  const bool strikes = player.instakillmove || player.is(traits::grabs);
  if (!baddieID || !baddieID->stun || !strikes) return;
  player.scr_pummel();
  kill();
}

void obj_baddiecollisionboxother::kill() {
  if (!baddieID) return;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  make<obj_bangeffect>(x, y);
  burst(*this);
  destroy(*baddieID);
  destroy(*this);
}

obj_banditobomb::obj_banditobomb() {
  grabbable = false;
  defused = true;  // its fuse burns, despite the name
  countdown = 80;
}

void obj_enguardehitbox::step() {
  if (!baddieID || baddieID->state != states::enguarde) return destroy(*this);
  follow(*this, *baddieID);
  // `scale_x` comes from follow(), so the shift goes to the enemy's front: at x = 100 and scale -1
  // the blow stands at 52.
  x += 48 * scale_x;
  y += 48;
}

// ---- Falling enemies, and what is left of them -------------------------------------------------

void obj_enemyrain::alarm(int) {
  constexpr int most_enemies = 20;
  // Set before the checks below, so a missing player or a full room skips one enemy but does not
  // end the rain.
  alarms[0] = 150;  // frames until the next one
  const auto* player = first<obj_player1>();
  if (!player || count<obj_baddie>() >= most_enemies) return;
  const std::vector<Kind*> kinds = breeds_with(&Breed::dropped_by_ghost);
  // Up to 500 to either side of the player, but 200 away from the room's edges. The inner max
  // keeps the upper bound from falling below the lower one, which std::clamp forbids: a room 300
  // wide would give 100, so both bounds become 200.
  const double at = std::clamp(player->x + chance.real(-500, 500), 200.0, std::max(room_width() - 200.0, 200.0));
  auto& enemy = static_cast<obj_baddie&>(make(*chance.one_of(kinds), at, player->y - 200));
  enemy.important = true;
  enemy.state = states::stun;
  enemy.stunned = 50;
  make<obj_pizzaportalfade>(enemy.x, enemy.y);
}

void obj_baddiegibsstick::create() {
  sprite = spr_baddiegibs;
  frame = chance.whole(0, frames() - 1);
  frame_speed = 0;
  grav = 0.4;
  depth = -1;
}
void obj_baddiegibsstick::step() {
  if (rests) return;
  // Looks one step ahead and turns before scr_collide() moves the piece, so it bounces off a wall
  // with its full speed.
  if (scr_solid(x + hsp, y)) hsp = -hsp;
  scr_collide();
  rests = grounded;
  auto* controller = first<obj_baddietombcontroller>();
  // Happens once for each piece, because the next step() returns at the top when `rests` is set.
  if (rests && controller) controller->baddietomb.push_back({current_room(), x, y});
}

void obj_baddietombcontroller::room_start() {
  // Pieces made here rest from the start and so never report themselves. Otherwise every visit to
  // the room would add the same tombs again.
  for (const auto& tomb : baddietomb)
    if (tomb.room == current_room()) make<obj_baddiegibsstick>(tomb.x, tomb.y).rests = true;
}

// ---- The cool pineapple ------------------------------------------------------------------------

void obj_pineahitbox::step() {
  if (!ID) return remove(*this);
  x = ID->x;
  y = ID->y;
  scale_x = ID->scale_x;
  frame = ID->frame;
  if (lasts.hold(ID->state)) return;
  // The flag is cleared only where the enemy still exists but has left the states in `lasts`. When
  // he is gone, the line above has already ended the blow.
  ID->hitboxcreate = false;
  remove(*this);
}

void obj_pineabreakdancehitbox::step() {
  // The spin comes first, so the base step then copies the new direction after a turn, and tests
  // the state that spin() has left.
  if (ID && lasts.hold(ID->state)) spin(*ID);
  obj_pineahitbox::step();
}

static void leave_red_copy(obj_baddie& pineapple) {
  auto& copy = create_red_afterimage(pineapple.x, pineapple.y, pineapple.sprite, pineapple.frame, pineapple.scale_x);
  copy.playerid = pineapple;
}

// The spin begins with a pose of rage, gets slower and slower, and turns at walls.
void obj_pineabreakdancehitbox::spin(obj_baddie& pineapple) {
  if (pineapple.sprite == spr_coolpinea_ragestart) {
    pineapple.hsp = 0;
    // Until the pose has played out, neither the slowing nor the countdown of `breakdance` begins.
    if (!pineapple.at_last_frame()) return;
    pineapple.show(spr_coolpinea_rage);
    breakdance_movespeed = 10;
  }
  // Without a wall the speed falls from 10 to 0 in 40 frames.
  breakdance_movespeed = Approach(breakdance_movespeed, 0, 0.25);
  pineapple.hsp = breakdance_movespeed * pineapple.facing();
  if (pineapple.at_wall(pineapple.facing())) {
    pineapple.scale_x = -pineapple.scale_x;
    if (breakdance_movespeed < 3) breakdance_movespeed = 5;  // else it would end its spin at the wall
  }
  // The first frame of the spin leaves a copy, then every tenth.
  if (trail_frames_ % 10 == 0) leave_red_copy(pineapple);
  ++trail_frames_;
  --breakdance;
  // Whoever makes this blow has to set `breakdance`. With its default of 0, the first frame of
  // spinning gives -1 and ends the spin at once.
  if (breakdance <= 0) pineapple.walk_on();
}

// ---- Balloons ----------------------------------------------------------------------------------

void obj_clownballoon::create() {
  sprite = spr_clownballoon;
  frame_speed = 0.35;
  alarms[0] = 100;
}

void obj_clownballoon::alarm(int) {
  for (int side : {1, -1}) make<obj_clownballoon_projectile>(x, y).scale_x = side;
  destroy(*this);
}

void obj_clownballoon_projectile::create() {
  sprite = spr_clownballoon_projectile;
  frame_speed = 0.35;
  vsp = -5;
}

void obj_clownballoon_projectile::step() {
  vsp += grav;
  y += vsp;
  x += 4 * facing();
  if (outside_room()) remove(*this);
}

void obj_clownballoon_projectile::touch(obj_player& player) {
  // A player on the skateboard is left alone, so his `clowntimer` is not set back to 150.
  if (player.skateboarding || player.beyond_reach()) return;
  make<obj_genericpoofeffect>(x, y);
  player.state = states::mach2;
  player.movespeed = 10;
  player.skateboarding = true;
  player.clowntimer = 150;
}

// ---- Cheese and bones --------------------------------------------------------------------------

void obj_slimedead::create() {
  sprite = spr_cheeseslime_dead;
  frame_speed = 0.35;
  // Turns the slime away from the player: at x = 300 with the player at 200 the sign is 1. Without
  // a player the direction stays as it was.
  if (const auto* player = first<obj_player1>()) scale_x = sign(x - player->x);
}

void obj_stickycheeseprojectile::create() {
  sprite = spr_stickycheeseprojectile;
  frame = chance_of_looks.whole(0, frames() - 1);
  frame_speed = 0;
}

void obj_stickycheeseprojectile::step() {
  x += hsp;
  y += vsp;
  if (vsp < 10) vsp += 0.5;
  if (outside_view()) remove(*this);
}

void obj_stickycheeseprojectile::touch(obj_player& player) {
  if (player.beyond_reach()) return;
  const Point at{x + chance_of_looks.real(-5, 5), y + chance_of_looks.real(-5, 5)};
  create_debris(at.x, at.y, spr_cheese_debris);
  remove(*this);
  hand_over(player, states::cheesepepjump);
  player.sprite = player.spr_cheesepepfall;
  // The fall has to begin with its first picture, whatever frame the former sprite had reached.
  player.frame = 0;
}

void obj_banditochicken_projectile::create() {
  sprite = spr_junkenemy;
  frame_speed = 0.35;
  alarms[0] = 100;
}

void obj_banditochicken_projectile::alarm(int) {
  for (int i = 0; i < 3; ++i) create_debris(x, y, spr_baddie_debris);
  destroy(*this);
}
