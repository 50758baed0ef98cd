#include "attic/player/forms.h"

#include <numbers>

#include "attic/player/leftovers.h"
#include "attic/player/plans.h"
#include "enemies/framework/baddie.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blocks/timedgate.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/blows/strikes.h"
#include "level/objects/movers/launchers.h"
#include "level/objects/piece.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/hen.h"
#include "transformations/rider/brickball.h"
#include "transformations/rider/rider.h"
#include "transformations/weapons/shotgun.h"

DEFINE_KIND(obj_shotgunbullet857)
DEFINE_KIND(obj_playernoisearrow)
DEFINE_KIND(obj_playersmokehitbox)
DEFINE_KIND(obj_playerspikecheese)
DEFINE_KIND(obj_brickvavevar)
DEFINE_KIND(obj_mortflyaway)
DEFINE_KIND(obj_firemouth_projectile)
DEFINE_KIND(obj_toppinwarriorattack)

void go_into(obj_player& player, int state, Sprite pose) {
  player.state = state;
  player.show(pose);
}

double face_keys(obj_player& player) {
  player.move = player.key_left + player.key_right;
  if (player.move != 0) player.xscale = player.move;
  return player.move;
}

bool takes_jump_press(obj_player& player) {
  return player.can_jump && std::exchange(player.input_buffer_jump, 0) > 0;
}

// ---- Knight, ghost, cow, string, skateboard ----------------------------------------------------

void obj_player::scr_player_knightpepattack() {
  keep_up_form(*this);
  hsp = xscale * movespeed;
  frame_speed = at_last_frame() ? 0 : 0.35;
  if (movespeed <= 0) go_into(*this, states::knightpep, spr_knightpepidle);
  movespeed = meets_wall(*this, hsp, {Gives::breakable}) ? 0 : Approach(movespeed, 0, grounded ? 0.3 : 0.2);
  if (const int way = downhill(*this); way && sprite != spr_knightpepthunder) {
    go_into(*this, states::knightpepslopes, spr_knightpepdownslope);
    xscale = way;
    movespeed = 2;
  }
  if (grounded) doublejump = false;
  if (key_jump && stands()) {
    go_into(*this, states::knightpepslopes, spr_knightpep_doublejump);
    movespeed = std::max(movespeed, 8.0);
    vsp = jump_speed;
  } else if (key_jump && !grounded && !doublejump) {
    go_into(*this, states::knightpep, spr_knightpepjump);
  }
}

void obj_player::scr_player_ghostpossess() {
  hsp = 0;
  visible = !possessID;
  if (visible) go_into(*this, states::ghost, spr_ghostidle);
}

void obj_player::scr_player_ridecow() {
  doublejump = false;
  hsp = vsp = movespeed = 0;
  go_into(*this, traits_of(prevstate) & traits::with_hen ? states::mortjump : states::jump, spr_fall);  // no cow carries him
}

void obj_player::scr_player_stringfling() {
  sprite = spr_player_mrpinch;
  frame_speed = 0.35;
  hsp = move * movespeed;
  movespeed = vsp = 2;
  face_keys(*this);
}

void obj_player::scr_player_skateboard() {
  hsp = xscale * movespeed;
  sprite = spr_player_skateboard;
  frame_speed = 0.35;
  if (key_jump) {
    state = states::mach2;
    vsp = -6;
    make<obj_skateboard>(x + 64 * xscale, y + 30);
  }
  if (!meets_wall(*this, xscale)) return;
  go_into(*this, states::bump, spr_bump);
  hsp = -2.5 * xscale;
  vsp = -3;
  make<obj_bumpeffect>(x + 10 * xscale, y + 10);
  make<obj_skateboarddebris1>(x, y);
  make<obj_skateboarddebris2>(x, y);
}

// ---- Meteor, living bomb, jetpack --------------------------------------------------------------

void obj_player::scr_player_meteorpep() {
  vsp = 0;
  landAnim = true;
  frame_speed = 0.35;
  if (ended(spr_meteorpep_impact)) sprite = spr_meteorpep_flying;
  const bool flies = sprite == spr_meteorpep_flying;
  if (flies && movespeed <= 20) ++movespeed;
  hsp = flies ? std::floor(-xscale * movespeed) : 0;
  if (meets_wall(*this, sign(hsp))) {
    show(spr_meteorpep_land);
    movespeed = 0;
    shake(10, 30);
    for (auto& enemy : all<obj_baddie>())
      if (point_in_camera(enemy.x, enemy.y)) enemy.vsp = -7, enemy.hsp = 0;
  }
  if (ended(spr_meteorpep_land)) state = states::normal;
}

static void run_as_bomb(obj_player& player) {
  if (player.movespeed <= 8) player.movespeed += 0.2;
  if (player.grounded && !exists<obj_bumpeffect>()) face_keys(player);
  player.hsp = std::floor(player.xscale * player.movespeed);
  player.leave_cloud(obj_dashcloud::kind);
  if (player.hsp != 0 && takes_jump_press(player)) player.vsp = player.jump_speed;
  if (!meets_wall(player, sign(player.hsp))) return;
  make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y + 10);
  GamepadSetVibration(0, 0.2, 0.2, 0.4);
  player.xscale = -player.xscale;
}

static void throw_own_bomb(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", player.x, player.y);
  go_into(player, states::backbreaker, spr_player_throw);
  player.hsp = player.movespeed = 0;
  auto& bomb = make<obj_pizzagoblinbomb>(player.x + 50 * player.xscale, player.y);
  bomb.scale_x = player.xscale;
  bomb.movespeed = 8;
  bomb.vsp = -11;
  if (bomb.scr_solid(bomb.x, bomb.y)) bomb.x -= player.xscale * std::max(bomb.try_solid(-player.xscale, 0, 78), 0);
}

void obj_player::scr_player_bombpep() {
  alarms[hurt_ends] = 60;
  alarms[safety_ends] = 120;
  alarms[blink_off] = 2;
  hurted = true;
  landAnim = false;
  cut_jump(2);
  if (grounded) jumpstop = false;
  if (ended(spr_bombpepintro)) sprite = spr_bombpeprun;
  const bool runs = shows(spr_bombpeprun, spr_bombpeprunabouttoexplode);
  if (runs) run_as_bomb(*this);
  else hsp = movespeed = 0;
  frame_speed = movespeed < 4 ? 0.35 : movespeed > 4 && movespeed < 8 ? 0.45 : 0.6;

  bombpeptimer = Approach(bombpeptimer, 0, 0.5);
  if (bombpeptimer > 0 && bombpeptimer < 20) sprite = spr_bombpeprunabouttoexplode;
  if (runs && bombpeptimer == 0) blow_up(*this);
  else if (runs && key_slap2) throw_own_bomb(*this);
  if (!ended(spr_bombpepend)) return;
  keep_up_form(*this);
  go_into(*this, states::normal, spr_idle);
}

void scr_do_noisejetpack(obj_player& player) {
  if (!global.noisejetpack || player.grounded || !player.key_jump || player.walljumpbuffer > 0) return;
  trace("noisejetpack");
  player.input_buffer_jump = 0;
  go_into(player, states::noisejetpack, spr_playerN_doublejump);
  player.vsp = player.jump_speed;
}

void obj_player::scr_player_noisejetpack() {
  hsp = xscale * movespeed;
  move = key_left + key_right;
  const bool burns = key_jump2 && jetpackfuel > 0;
  if (burns) --jetpackfuel, vsp = -6;
  sprite = burns ? spr_playerN_doublejump : spr_playerN_doublejumpfall;
  if (move == xscale && movespeed < 8) movespeed = Approach(movespeed, 8, 0.5);
  if (move == -xscale) movespeed = Approach(movespeed, 0, 0.5);
  if (move == -xscale && movespeed == 0) xscale = move;
  if (meets_wall(*this, xscale)) movespeed = 4, xscale = -xscale;
  if (key_down2) {
    go_into(*this, states::freefallprep, spr_bodyslamstart);
    vsp = character == "P" ? -5 : -7;
  }
  if (stands() && movespeed >= 12) go_into(*this, states::mach3, spr_dashpadmach);
  else if (stands()) go_into(*this, states::normal, spr_idle);
}

// ---- Cheese that is flung, climbs and creeps ---------------------------------------------------

void obj_player::scr_player_cheesepepfling() {
  hsp = 0;
  sprite = spr_cheesepepintro;
  if (key_attack) {
    fling = Approach(fling, 30, 0.2);
    return;
  }
  movespeed = std::exchange(fling, 0);
  if (movespeed <= 0.5) return go_into(*this, states::cheesepep, spr_cheesepepintro);
  go_into(*this, states::cheesepeplaunch, spr_cheesepepjumpstart);
  hsp = xscale * movespeed;
  vsp = -6;
}

void obj_player::scr_player_cheesepeplaunch() {
  hsp = xscale * movespeed;
  if (ended(spr_cheesepepjumpstart)) show(spr_cheesepepjump);
  if (ended(spr_cheesepepjump) && vsp > 0) sprite = spr_cheesepepfall;
  if (stands()) go_into(*this, states::cheesepep, spr_cheesepepland);
  if (!meets_wall(*this, xscale) || scr_slope()) return;
  go_into(*this, states::cheesepepstick, spr_cheesepepstickside);
  movespeed = 0;
}

void obj_player::scr_player_cheeseballclimbwall() {
  vsp = -wallspeed;
  wallspeed = Approach(wallspeed, 12, 1);
  if (scr_solid(x, y - 1) && !gives_way(*this, 0, -1, {Gives::breakable})) {
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
    for (int i = 0; i < 8; ++i) create_debris(x, y, spr_cheesepep_chunk);
    go_into(*this, states::cheesepepjump, spr_cheesepepfall);
  } else if (!scr_solid(x + xscale, y)) {
    state = states::cheeseball;
    movespeed = wallspeed;
    make<obj_jumpdust>(x, y);
  } else if (key_jump) {
    for (int i = 0; i < 4; ++i) create_debris(x, y, spr_cheese_debris);
    state = states::cheeseball;
    xscale = -xscale;
    movespeed = 6;
    vsp = -6;
  }
}

// Along a face, to which he sticks on the side `onto`. True: he has come to another face, and sticks to that.
static bool creep(obj_player& player, double way, Point onto) {
  if (player.cheesepep_buffer > 0) --player.cheesepep_buffer;
  const Point along{std::abs(onto.y) * way, std::abs(onto.x) * way};
  player.hurted = true;
  player.movespeed = way != 0 ? Approach(player.movespeed, 6, 0.5) : 0;
  player.hsp = along.x * player.movespeed;
  player.vsp = along.y * player.movespeed;
  const bool sticks = player.scr_solid(player.x + onto.x, player.y + onto.y);
  const bool cornered = way != 0 && player.scr_solid(player.x + along.x, player.y + along.y);
  const bool may_turn = player.cheesepep_buffer <= 0 && way != 0;
  if (player.key_jump || (!sticks && !may_turn)) {
    go_into(player, states::cheesepep, player.spr_cheesepepidle);
    return false;
  }
  if (!may_turn || (sticks && !cornered)) return false;

  if (!sticks) {  // round an outer corner: onto the next face, and up against it
    player.x += 16 * onto.x, player.y += 16 * onto.y;
    for (int i = 0; i < 64 && !player.scr_solid(player.x - along.x, player.y - along.y); ++i)
      player.x -= along.x, player.y -= along.y;
  }
  const int side = sign(sticks ? way : -way);
  if (onto.x != 0) player.stickdir = side;
  else player.xscale = side;
  player.hsp = player.vsp = 0;
  player.cheesepep_buffer = 10;
  return true;
}

void obj_player::scr_player_cheesepepstickside() {
  sprite = spr_cheesepepstickside;
  if (creep(*this, (key_down != 0) - (key_up != 0), {xscale, 0})) state = states::cheesepepstickup;
}

void obj_player::scr_player_cheesepepstickup() {
  sprite = stickdir < 0 ? spr_cheesepepstickceiling : spr_cheesepepstickfloor;
  if (creep(*this, face_keys(*this), {0, static_cast<double>(stickdir)})) state = states::cheesepepstickside;
}

// ---- The rat who bites, spits and rolls --------------------------------------------------------

void obj_player::scr_player_ratmountattack() {
  if (rat_takes_junk(*this)) return void(state = states::ratmount);
  hsp = xscale * movespeed;
  vsp = 0;
  movespeed = grounded ? Approach(movespeed, 10, 0.5) : 10;
  if (meets_wall(*this, xscale, {Gives::breakable})) steps_up();
  if (at_last_frame()) hand_over(*this, states::ratmount);
  if (!key_jump || std::exchange(doublejump, true)) return;
  hand_over(*this, states::ratmountjump);
  show(spr_player_ratmountwalljump);
  vsp = jump_speed;
}

void obj_player::scr_player_ratmountspit() {
  hsp = movespeed = 0;
  frame_speed = 0.6;
  if (at_last_frame()) state = states::ratmount;
}

void obj_player::scr_player_ratmounttumble() {
  hsp = xscale * movespeed;
  sprite = spr_player_ratmountwalljump;
  frame_speed = -movespeed / 15;
  if (!key_attack) movespeed = Approach(movespeed, 0, 1);
  scr_player_addslopemomentum(0.25, 0.25);
  cut_jump(10);
  if (meets_wall(*this, xscale, {Gives::breakable, Gives::tumbling_rat}) || touching<obj_timedgate>()) {
    state = states::ratmounthurt;
    movespeed = 3;
    vsp = -5;
  } else if (key_jump && key_up && std::exchange(vedir, false)) {
    make<obj_ratmountgroundpound>(x, y + 50);
    hand_over(*this, states::ratmountgroundpound);
    show(spr_lonevavevar_jumpstart);
    input_buffer_jump = 0;
    vavevarkicktimer = 5;
  } else if (takes_jump_press(*this)) {
    vsp = jump_speed;
    jumpstop = false;
  } else if (std::abs(hsp) <= 2) {
    hand_over(*this, states::ratmount);
  }
}

// He spits what the enemy whom he has eaten would throw.
void ratmount_shootpowerup(obj_player& rider) {
  auto* plans = first<EarlierPlans>();
  if (!plans) return;
  if (plans->ratshootbuffer > 0) --plans->ratshootbuffer;
  if (!rider.key_shoot2 || !plans->ratpowerup || plans->ratshootbuffer > 0) return;
  plans->ratshootbuffer = 30;
  const Instance& eaten = *plans->ratpowerup.get();
  const double mouth = rider.x + 20 * rider.xscale, speed = std::abs(rider.hsp);
  if (eaten.is<obj_noisegoblin>()) make<obj_playernoisearrow>(mouth, rider.y);
  else if (eaten.is<obj_cheeseslime>()) make<obj_playerspikecheese>(mouth, rider.y).hsp = (8 + speed) * rider.xscale;
  else make<obj_playersmokehitbox>(mouth, rider.y).hsp = (3 + speed / 2) * rider.xscale;
}

void obj_playernoisearrow::create() {
  obj_shotgunbullet::create();
  sprite = spr_playernoisearrow;
  angle = scale_x < 0 ? 180 : 0;
  scale_x = 1;
}

// It sticks in whom it kills.
void obj_playernoisearrow::touch(obj_baddiecollisionbox& box) {
  if (!box.open()) return;
  obj_shotgunbullet::touch(box);
  if (!box.baddieID) destroy(*this);
}

void obj_playernoisearrow::step() {
  constexpr double degree = std::numbers::pi / 180;
  if (const auto* prey = nearest<obj_baddie>(start_x, start_y))
    angle = angle_rotate(angle, std::atan2(y - prey->y, prey->x - x) / degree, 6);
  x += 8 * std::cos(angle * degree);
  y -= 8 * std::sin(angle * degree);
  if (outside_view()) destroy(*this);
}

obj_playersmokehitbox::obj_playersmokehitbox() { sprite = spr_playersmokehitbox, frame_speed = 0.35; }
obj_playerspikecheese::obj_playerspikecheese() { sprite = spr_playerspikecheese, vsp = -7; }

void obj_playerspikecheese::step() {
  x += hsp, y += vsp;
  vsp = Approach(vsp, 12, grav);
  if (touching<obj_solid>() || has_left_room(*this)) destroy(*this);
}

obj_brickvavevar::obj_brickvavevar() { sprite = spr_brickvavevar; }

void obj_brickvavevar::touch(obj_player& player) {
  if (player.key_up2 && player.in(states::normal, states::ratmount))
    hand_over(player, player.state == states::normal ? states::ratmount : states::normal);
}

// ---- What flies off ----------------------------------------------------------------------------

obj_mortflyaway::obj_mortflyaway() { sprite = spr_mortflyaway, frame_speed = 0.35, hsp = 4; }

void obj_mortflyaway::step() {
  x += hsp * facing(), y -= vsp;
  hsp = Approach(hsp, 6, 0.1);
  vsp = Approach(vsp, 12, 0.1);
  if (exists<obj_duva>()) make<obj_genericpoofeffect>(x, y);
  if (exists<obj_duva>() || outside_room()) remove(*this);
}

void obj_firemouth_projectile::create() { sprite = spr_firemouth_projectile, depth = -99; }

void obj_firemouth_projectile::step() {
  x += hsp * sign(scale_x);
  hsp += 0.5;
  if (outside_view()) destroy(*this);
}
void obj_firemouth_projectile::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID && !box.baddieID->instantkillable) box.baddieID->be_killed();
}

void obj_firemouth_projectile::touch(obj_baddiecollisionboxTEST& box) {
  if (box.baddieID && !box.baddieID->instantkillable) destroy(*box.baddieID);
}

obj_toppinwarriorattack::obj_toppinwarriorattack() {
  sprite = spr_toppinwarrior1_run;
  mask = spr_player_mask;
  frame_speed = 0.35;
}

void obj_toppinwarriorattack::step() {
  x += movespeed * scale_x;
  if (alarms[0].left() % 10 == 0) create_afterimage(x, y, sprite, frame).scale_x = scale_x;
}

void obj_toppinwarriorattack::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID) box.baddieID->be_killed();
}

void obj_toppinwarriorattack::alarm(int) {
  if (attackerID) attackerID.get()->visible = true;
  remove(*this);
}
