#include "attic/player/forms.h"

#include <algorithm>
#include <numbers>

#include "attic/player/leftovers.h"
#include "attic/player/plans.h"
#include "enemies/framework/baddie.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/added_rows.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blocks/timedgate.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/blows/hen_blow.h"
#include "level/objects/movers/bouncers.h"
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

// Fields that only some of these forms need. All others reset them.
static struct {
  int jetpackfuel = 200;
  double fling = 0;
  int cheesepep_buffer = 0, stickdir = 1;  // `stickdir`: 1 on a floor, -1 on a ceiling
} notes;

static const AddedRows<StandIn> forgets_notes = {[](obj_player& player) {
  constexpr int lasts[] = {states::noisejetpack, states::cheesepepfling, states::cheesepepstickside,
                           states::cheesepepstickup};
  if (!std::ranges::count(lasts, player.doing())) notes = {};
  return false;
}};

// ---- Knight, ghost, cow, string, skateboard ----------------------------------------------------

static void scr_player_knightpepattack(obj_player& player) {
  keep_up_form(player);
  player.hsp = player.xscale * player.movespeed;
  player.frame_speed = player.at_last_frame() ? 0 : 0.35;
  if (player.movespeed <= 0) go_into(player, states::knightpep, player.spr_knightpepidle);
  player.movespeed = meets_wall(player, player.hsp, {Gives::breakable})
                         ? 0
                         : Approach(player.movespeed, 0, player.grounded ? 0.3 : 0.2);
  if (const int way = downhill(player); way && player.sprite != player.spr_knightpepthunder) {
    go_into(player, states::knightpepslopes, player.spr_knightpepdownslope);
    player.xscale = way;
    player.movespeed = 2;
  }
  if (player.grounded) player.doublejump = false;
  if (player.key_jump && player.stands()) {
    go_into(player, states::knightpepslopes, spr_knightpep_doublejump);
    player.movespeed = std::max(player.movespeed, 8.0);
    player.vsp = player.jump_speed;
  } else if (player.key_jump && !player.grounded && !player.doublejump) {
    go_into(player, states::knightpep, player.spr_knightpepjump);
  }
}

static void scr_player_ghostpossess(obj_player& player) {
  player.hsp = 0;
  player.visible = !player.possessID;
  if (player.visible) go_into(player, states::ghost, player.spr_ghostidle);
}

static void scr_player_ridecow(obj_player& player) {
  player.doublejump = false;
  player.hsp = player.vsp = player.movespeed = 0;
  const bool with_hen = traits_of(player.prevstate) & traits::with_hen;
  go_into(player, with_hen ? states::mortjump : states::jump, player.spr_fall);  // there are no cows to ride
}

static void scr_player_stringfling(obj_player& player) {
  player.sprite = spr_player_mrpinch;
  player.frame_speed = 0.35;
  player.hsp = player.move * player.movespeed;
  player.movespeed = player.vsp = 2;
  face_keys(player);
}

static void scr_player_skateboard(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.sprite = spr_player_skateboard;
  player.frame_speed = 0.35;
  if (player.key_jump) {
    player.state = states::mach2;
    player.vsp = -6;
    make<obj_skateboard>(player.x + 64 * player.xscale, player.y + 30);
  }
  if (!meets_wall(player, player.xscale)) return;
  go_into(player, states::bump, player.spr_bump);
  player.hsp = -2.5 * player.xscale;
  player.vsp = -3;
  make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y + 10);
  make<obj_skateboarddebris1>(player.x, player.y);
  make<obj_skateboarddebris2>(player.x, player.y);
}

// ---- Meteor, living bomb, jetpack --------------------------------------------------------------

static void scr_player_meteorpep(obj_player& player) {
  player.vsp = 0;
  player.landAnim = true;
  player.frame_speed = 0.35;
  if (player.ended(spr_meteorpep_impact)) player.sprite = spr_meteorpep_flying;
  const bool flies = player.sprite == spr_meteorpep_flying;
  if (flies && player.movespeed <= 20) ++player.movespeed;
  player.hsp = flies ? std::floor(-player.xscale * player.movespeed) : 0;
  if (meets_wall(player, sign(player.hsp))) {
    player.show(spr_meteorpep_land);
    player.movespeed = 0;
    shake(10, 30);
    for (auto& enemy : all<obj_baddie>())
      if (point_in_camera(enemy.x, enemy.y)) {
        enemy.vsp = -7;
        enemy.hsp = 0;
      }
  }
  if (player.ended(spr_meteorpep_land)) player.state = states::normal;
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

static void scr_player_bombpep(obj_player& player) {
  player.alarms[obj_player::hurt_ends] = 60;
  player.alarms[obj_player::safety_ends] = 120;
  player.alarms[obj_player::blink_off] = 2;
  player.hurted = true;
  player.landAnim = false;
  player.cut_jump(2);
  if (player.grounded) player.jumpstop = false;
  if (player.ended(player.spr_bombpepintro)) player.sprite = player.spr_bombpeprun;
  const bool runs = player.shows(player.spr_bombpeprun, player.spr_bombpeprunabouttoexplode);
  if (runs) run_as_bomb(player);
  else player.hsp = player.movespeed = 0;
  player.frame_speed = player.movespeed < 4 ? 0.35 : player.movespeed > 4 && player.movespeed < 8 ? 0.45 : 0.6;

  player.bombpeptimer = Approach(player.bombpeptimer, 0, 0.5);
  if (player.bombpeptimer > 0 && player.bombpeptimer < 20) player.sprite = player.spr_bombpeprunabouttoexplode;
  if (runs && player.bombpeptimer == 0) blow_up(player);
  else if (runs && player.key_slap2) throw_own_bomb(player);
  if (!player.ended(player.spr_bombpepend)) return;
  keep_up_form(player);
  go_into(player, states::normal, player.spr_idle);
}

void scr_do_noisejetpack(obj_player& player) {
  if (!global.noisejetpack || player.grounded || !player.key_jump || player.walljumpbuffer > 0) return;
  trace("noisejetpack");
  player.input_buffer_jump = 0;
  go_into(player, states::noisejetpack, spr_playerN_doublejump);
  player.vsp = player.jump_speed;
}

static void scr_player_noisejetpack(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.move = player.key_left + player.key_right;
  const bool burns = player.key_jump2 && notes.jetpackfuel > 0;
  if (burns) {
    --notes.jetpackfuel;
    player.vsp = -6;
  }
  player.sprite = burns ? spr_playerN_doublejump : spr_playerN_doublejumpfall;
  if (player.move == player.xscale && player.movespeed < 8) player.movespeed = Approach(player.movespeed, 8, 0.5);
  if (player.move == -player.xscale) player.movespeed = Approach(player.movespeed, 0, 0.5);
  if (player.move == -player.xscale && player.movespeed == 0) player.xscale = player.move;
  if (meets_wall(player, player.xscale)) {
    player.movespeed = 4;
    player.xscale = -player.xscale;
  }
  if (player.key_down2) {
    go_into(player, states::freefallprep, player.spr_bodyslamstart);
    player.vsp = player.character == "P" ? -5 : -7;
  }
  if (player.stands() && player.movespeed >= 12) go_into(player, states::mach3, player.spr_dashpadmach);
  else if (player.stands()) go_into(player, states::normal, player.spr_idle);
}

// ---- The cheese monster flings himself, climbs and creeps --------------------------------------

static void scr_player_cheesepepfling(obj_player& player) {
  player.hsp = 0;
  player.sprite = player.spr_cheesepepintro;
  if (player.key_attack) {
    notes.fling = Approach(notes.fling, 30, 0.2);
    return;
  }
  player.movespeed = std::exchange(notes.fling, 0);
  if (player.movespeed <= 0.5) return go_into(player, states::cheesepep, player.spr_cheesepepintro);
  go_into(player, states::cheesepeplaunch, player.spr_cheesepepjumpstart);
  player.hsp = player.xscale * player.movespeed;
  player.vsp = -6;
}

static void scr_player_cheesepeplaunch(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  if (player.ended(player.spr_cheesepepjumpstart)) player.show(player.spr_cheesepepjump);
  if (player.ended(player.spr_cheesepepjump) && player.vsp > 0) player.sprite = player.spr_cheesepepfall;
  if (player.stands()) go_into(player, states::cheesepep, player.spr_cheesepepland);
  if (!meets_wall(player, player.xscale) || player.scr_slope()) return;
  go_into(player, states::cheesepepstick, player.spr_cheesepepstickside);
  player.movespeed = 0;
}

static void scr_player_cheeseballclimbwall(obj_player& player) {
  player.vsp = -player.wallspeed;
  player.wallspeed = Approach(player.wallspeed, 12, 1);
  if (player.scr_solid(player.x, player.y - 1) && !gives_way(player, 0, -1, {Gives::breakable})) {
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
    for (int i = 0; i < 8; ++i) create_debris(player.x, player.y, spr_cheesepep_chunk);
    go_into(player, states::cheesepepjump, player.spr_cheesepepfall);
  } else if (!player.scr_solid(player.x + player.xscale, player.y)) {
    player.state = states::cheeseball;
    player.movespeed = player.wallspeed;
    make<obj_jumpdust>(player.x, player.y);
  } else if (player.key_jump) {
    for (int i = 0; i < 4; ++i) create_debris(player.x, player.y, spr_cheese_debris);
    player.state = states::cheeseball;
    player.xscale = -player.xscale;
    player.movespeed = 6;
    player.vsp = -6;
  }
}

// Creeps along a face of the ground, which lies on the side `onto`. True: the player now sticks to the next face.
static bool creep(obj_player& player, double way, Point onto) {
  if (notes.cheesepep_buffer > 0) --notes.cheesepep_buffer;
  const Point along{std::abs(onto.y) * way, std::abs(onto.x) * way};
  player.hurted = true;
  player.movespeed = way != 0 ? Approach(player.movespeed, 6, 0.5) : 0;
  player.hsp = along.x * player.movespeed;
  player.vsp = along.y * player.movespeed;
  const bool sticks = player.scr_solid(player.x + onto.x, player.y + onto.y);
  const bool cornered = way != 0 && player.scr_solid(player.x + along.x, player.y + along.y);
  const bool may_turn = notes.cheesepep_buffer <= 0 && way != 0;
  if (player.key_jump || (!sticks && !may_turn)) {
    go_into(player, states::cheesepep, player.spr_cheesepepidle);
    return false;
  }
  if (!may_turn || (sticks && !cornered)) return false;

  if (!sticks) {  // round an outer corner: onto the next face, and up against it
    player.x += 16 * onto.x;
    player.y += 16 * onto.y;
    for (int i = 0; i < 64 && !player.scr_solid(player.x - along.x, player.y - along.y); ++i) {
      player.x -= along.x;
      player.y -= along.y;
    }
  }
  const int side = sign(sticks ? way : -way);
  if (onto.x != 0) notes.stickdir = side;
  else player.xscale = side;
  player.hsp = player.vsp = 0;
  notes.cheesepep_buffer = 10;
  return true;
}

static void scr_player_cheesepepstickside(obj_player& player) {
  player.sprite = player.spr_cheesepepstickside;
  if (creep(player, (player.key_down != 0) - (player.key_up != 0), {player.xscale, 0}))
    player.state = states::cheesepepstickup;
}

static void scr_player_cheesepepstickup(obj_player& player) {
  player.sprite = notes.stickdir < 0 ? player.spr_cheesepepstickceiling : player.spr_cheesepepstickfloor;
  if (creep(player, face_keys(player), {0, static_cast<double>(notes.stickdir)}))
    player.state = states::cheesepepstickside;
}

// ---- The rider's rat bites, spits and rolls ----------------------------------------------------

static void scr_player_ratmountattack(obj_player& player) {
  if (rat_takes_junk(player)) return void(player.state = states::ratmount);
  player.hsp = player.xscale * player.movespeed;
  player.vsp = 0;
  player.movespeed = player.grounded ? Approach(player.movespeed, 10, 0.5) : 10;
  if (meets_wall(player, player.xscale, {Gives::breakable})) player.step_up();
  if (player.at_last_frame()) hand_over(player, states::ratmount);
  if (!player.key_jump || std::exchange(player.doublejump, true)) return;
  hand_over(player, states::ratmountjump);
  player.show(spr_player_ratmountwalljump);
  player.vsp = player.jump_speed;
}

static void scr_player_ratmountspit(obj_player& player) {
  player.hsp = player.movespeed = 0;
  player.frame_speed = 0.6;
  if (player.at_last_frame()) player.state = states::ratmount;
}

static void scr_player_ratmounttumble(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.sprite = spr_player_ratmountwalljump;
  player.frame_speed = -player.movespeed / 15;
  if (!player.key_attack) player.movespeed = Approach(player.movespeed, 0, 1);
  player.scr_player_addslopemomentum(0.25, 0.25);
  player.cut_jump(10);
  if (meets_wall(player, player.xscale, {Gives::breakable, Gives::tumbling_rat}) || player.touching<obj_timedgate>()) {
    player.state = states::ratmounthurt;
    player.movespeed = 3;
    player.vsp = -5;
  } else if (player.key_jump && player.key_up && std::exchange(player.vedir, false)) {
    make<obj_ratmountgroundpound>(player.x, player.y + 50);
    hand_over(player, states::ratmountgroundpound);
    player.show(spr_lonevavevar_jumpstart);
    player.input_buffer_jump = 0;
    player.vavevarkicktimer = 5;
  } else if (takes_jump_press(player)) {
    player.vsp = player.jump_speed;
    player.jumpstop = false;
  } else if (std::abs(player.hsp) <= 2) {
    hand_over(player, states::ratmount);
  }
}

// The rat spits what the enemy that it has eaten would throw.
static void ratmount_shootpowerup(obj_player& rider) {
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

static const AddedRows<StandIn> spits = {[](obj_player& player) {
  if (player.in(states::ratmount, states::ratmountjump)) ratmount_shootpowerup(player);
  return false;
}};

void obj_playernoisearrow::create() {
  obj_shotgunbullet::create();
  sprite = spr_playernoisearrow;
  angle = scale_x < 0 ? 180 : 0;
  scale_x = 1;
}

// The arrow ends in the enemy that it kills.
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

obj_playersmokehitbox::obj_playersmokehitbox() { sprite = spr_playersmokehitbox; frame_speed = 0.35; }
obj_playerspikecheese::obj_playerspikecheese() { sprite = spr_playerspikecheese; vsp = -7; }

void obj_playerspikecheese::step() {
  x += hsp;
  y += vsp;
  vsp = Approach(vsp, 12, grav);
  if (touching<obj_solid>() || has_left_room(*this)) destroy(*this);
}

obj_brickvavevar::obj_brickvavevar() { sprite = spr_brickvavevar; }

void obj_brickvavevar::touch(obj_player& player) {
  if (player.key_up2 && player.in(states::normal, states::ratmount))
    hand_over(player, player.state == states::normal ? states::ratmount : states::normal);
}

// ---- Things that fly away ----------------------------------------------------------------------

obj_mortflyaway::obj_mortflyaway() { sprite = spr_mortflyaway; frame_speed = 0.35; hsp = 4; }

void obj_mortflyaway::step() {
  x += hsp * facing();
  y -= vsp;
  hsp = Approach(hsp, 6, 0.1);
  vsp = Approach(vsp, 12, 0.1);
  if (exists<obj_duva>()) make<obj_genericpoofeffect>(x, y);
  if (exists<obj_duva>() || outside_room()) remove(*this);
}

void obj_firemouth_projectile::create() { sprite = spr_firemouth_projectile; depth = -99; }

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

// ------------------------------------------------------------------------------------------------

static const AddedRows<StateRow> forms = {
    {states::knightpepattack, scr_player_knightpepattack,
     traits::knight | traits::attacks | traits::deadly | traits::rams},
    {states::ghostpossess, scr_player_ghostpossess, traits::ghostly | traits::led},
    {states::ridecow, scr_player_ridecow},
    {states::stringfling, scr_player_stringfling},
    {states::skateboard, scr_player_skateboard, traits::attacks | traits::deadly},
    {states::meteorpep, scr_player_meteorpep},
    {states::bombpep, scr_player_bombpep, traits::changed | traits::attacks},
    {states::noisejetpack, scr_player_noisejetpack},
    {states::cheesepepfling, scr_player_cheesepepfling},
    {states::cheesepeplaunch, scr_player_cheesepeplaunch},
    {states::cheeseballclimbwall, scr_player_cheeseballclimbwall, traits::changed | traits::butts},
    {states::cheesepepstickside, scr_player_cheesepepstickside, traits::cheesed | traits::low},
    {states::cheesepepstickup, scr_player_cheesepepstickup, traits::cheesed | traits::low},
    {states::ratmountattack, scr_player_ratmountattack, traits::rams | traits::blurred},
    {states::ratmountspit, scr_player_ratmountspit, traits::signed_speed},
    {states::ratmounttumble, scr_player_ratmounttumble, traits::deadly | traits::rams},
};
