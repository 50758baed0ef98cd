// The dummy, for trying out blows. Unlike the enemies of the levels it can be staggered and pummelled, so it has rules
// of its own in place of those of obj_baddiecollisionbox.
#include "devtools/dummy.h"

#include "enemies/roster/walkers/slime.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/hazards/cars.h"
#include "level/objects/hazards/junk.h"
#include "player/core/player.h"
#include "player/moveset/dynamite.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_dummyTEST)
DEFINE_KIND(obj_baddiecollisionboxTEST)

// ---- The dummy ---------------------------------------------------------------------------------

void obj_dummyTEST::create() {
  obj_baddie::create();
  const Breed& slime = breed_of(obj_cheeseslime::kind);
  static_cast<Looks&>(*this) = slime.looks;
  sprite = mask = walkspr;
  spr_palette = slime.spr_palette;
  usepalette = static_cast<bool>(spr_palette);
  paletteselect = 1;
  hp = maxhp = 3;
}

void obj_dummyTEST::run_state() {
  if (state == states::stun) scr_enemy_stunTEST();
  else obj_baddie::run_state();
}

void obj_dummyTEST::scr_enemy_stunTEST() {
  sprite = stunfallspr;
  frame_speed = 0.35;
  if (!grounded && !scr_solid(x - facing(), y)) return;
  if (thrown && destroyable) return destroy(*this);
  hsp = 0;
  grav = 0.5;
}

static void make_own_contact_box(obj_dummyTEST& dummy) {
  auto& box = make<obj_baddiecollisionboxTEST>(dummy.x, dummy.y);
  box.baddieID = dummy;
  box.mask = dummy.mask;
  dummy.boundbox = true;
}

void obj_dummyTEST::decide() {
  if (!boundbox) make_own_contact_box(*this);
}

// ---- Its contact box ---------------------------------------------------------------------------

void obj_baddiecollisionboxTEST::step() {
  if (!baddieID) return remove(*this);
  x = baddieID->x;
  y = baddieID->y;
  scale_x = baddieID->scale_x;
}

// ---- Things that touch it ----------------------------------------------------------------------

// Whether the enemy dies of this thing's touch. What kills `instantkillable` enemies spares all others, and vice versa.
static bool is_deadly(Instance& thing, const obj_baddie& enemy) {
  if (thing.is<obj_car_dead>()) return true;
  if (enemy.instantkillable) return thing.is<obj_bombexplosion>() || thing.is<obj_dynamiteexplosion>();
  const auto* junk = thing.as<obj_junk>();
  return thing.is<obj_playerexplosion>() || (junk && junk->thrown);
}

// Whether this is the contact box of an enemy that has been thrown.
static bool is_thrown_enemy(Instance& thing) {
  const obj_baddie* enemy = nullptr;
  if (auto* box = thing.as<obj_baddiecollisionbox>()) enemy = box->baddieID.get();
  if (auto* box = thing.as<obj_baddiecollisionboxTEST>()) enemy = box->baddieID.get();
  return enemy && enemy->state == states::stun && enemy->thrown;
}

// Starts the stagger anew, in this direction.
static void restart_stagger(obj_dummyTEST& enemy, double towards) {
  enemy.stagger_buffer = stagger_frames;
  enemy.stagger_dir = towards;
}

static void be_shot(obj_dummyTEST& enemy, const obj_baddiecollisionboxTEST& box) {
  if (enemy.hp < 1) return destroy(enemy);
  --enemy.hp;
  global.combotime = full_combotime;
  make<obj_slapstar>(enemy.x, enemy.y);
  make<obj_baddiegibs>(enemy.x, enemy.y);
  enemy.flash = true;
  enemy.state = states::staggered;
  restart_stagger(enemy, -enemy.facing());
  enemy.hsp = 5 * first<obj_player1>()->xscale;
  make<obj_bumpeffect>(box.x, box.y);
  make<obj_bangeffect>(enemy.x, enemy.y);
}

void obj_baddiecollisionboxTEST::touch(Instance& thing) {
  if (!baddieID) return;
  obj_dummyTEST& enemy = *baddieID;
  if (auto* player = thing.as<obj_player>()) {
    if (!enemy.in(states::grabbed, states::pummel)) baddiecollisionbox_update(*player);
  } else if (is_deadly(thing, enemy) || (enemy.killbyenemy && is_thrown_enemy(thing))) {
    destroy(enemy);
  } else if (thing.is<obj_shotgunbullet>() && !enemy.invincible) {
    be_shot(enemy, *this);
  } else if (thing.is<obj_destructibles>() && enemy.thrown && !enemy.instantkillable) {
    destroy(thing);
  }
}

// ---- A deadly move -----------------------------------------------------------------------------

static bool can_strike(const obj_player& player, const obj_dummyTEST& enemy) {
  return player.instakillmove && enemy.instantkillable && !enemy.invincible && !enemy.thrown &&
         enemy.state != states::grabbed;
}

// Frames of a body slam, counted by `freefallsmash`. A longer slam kills the dummy. A shorter one wounds it, and the
// player bounces off. One of exactly this length only wounds it.
static constexpr double hard_fall = 10;

static bool kills(const obj_player& player) {
  if (player.state == states::Sjump) return true;
  if (player.state == states::freefall) return player.freefallsmash > hard_fall;
  if (player.state != states::mach3) return false;
  // The prankster does not kill by running. "V" is a character of earlier plans.
  const bool kills_by_running = player.character == "P" || player.character == "V";
  const bool still_strikes_another = player.sprite == player.spr_mach3hit;
  return kills_by_running && !still_strikes_another;
}

static void bounce(obj_player& player) {
  player.vsp = -11;
  player.state = states::jump;
  player.sprite = player.spr_jump;
}

static void show_blow(obj_player& player, bool deadly) {
  if (deadly && player.state == states::mach3) {
    player.sprite = player.spr_mach3hit;
    player.frame = 0;
  }
  if (player.in(states::mach2, states::machroll) && player.grounded) {
    player.machpunchAnim = true;
    player.frame = 0;
  }
}

static void jump_off_enemy(obj_player& player) {
  if (player.grounded || player.state == states::freefall || !player.key_jump2) return;
  if (player.in(states::mach2, states::mach3)) player.sprite = player.spr_mach2jump;
  player.vsp = player.jump_speed;
}

static void finish_off(const obj_player& player, obj_dummyTEST& enemy) {
  if (enemy.takes_more_hits()) {
    enemy.elitehit = 0;
    enemy.scale_x = -player.xscale;
    return enemy.be_thrown_back(5, 7);
  }
  if (!enemy.important) global.combotime = global.heattime = full_combotime;
  destroy(enemy);
}

// The dummy staggers while it has health left. After that it lies stunned.
static void reel(obj_dummyTEST& enemy, const obj_player& player) {
  enemy.state = enemy.hp > 0 ? states::staggered : states::stun;
  restart_stagger(enemy, player.xscale);
}

static void wound(obj_player& player, obj_dummyTEST& enemy) {
  if (player.state == states::freefall && player.freefallsmash < hard_fall) bounce(player);
  if (enemy.state == states::staggered) return;
  enemy.hp -= 2;
  reel(enemy, player);
}

static void strike(obj_player& player, obj_dummyTEST& enemy) {
  const bool deadly = kills(player);
  show_blow(player, deadly);
  jump_off_enemy(player);
  if (deadly || enemy.hp <= 0) finish_off(player, enemy);
  else wound(player, enemy);
}

// ---- A stomp, a bump ---------------------------------------------------------------------------

static bool can_stomp(const obj_player& player, const obj_dummyTEST& enemy) {
  const bool may_stomp = player.is(traits::stomps) && !player.attacking && player.sprite != player.spr_stompprep &&
                         player.sprite != spr_player_mach2jump;
  const bool comes_down = player.vsp > 0 && player.y < enemy.y;
  return may_stomp && comes_down && enemy.stompable && !enemy.invincible && enemy.vsp >= 0;
}

// Throws the player up. The dummy keeps its health and its state.
static void stomp(obj_player& player, obj_dummyTEST& enemy) {
  enemy.face(player);
  enemy.frame = player.frame = 0;
  restart_stagger(enemy, player.xscale);
  make<obj_stompeffect>(player.x, player.y + 50);
  player.stompAnim = true;
  player.vsp = player.key_jump2 ? -14 : -9;
  if (player.state != states::grab) player.sprite = player.spr_stompprep;
}

// In these states the player runs through the dummy, or strikes it in another way. Only the dummy asks for them, so
// they are no trait.
static bool never_bumps(const obj_player& player) {
  return player.in(states::faceplant, states::punch, states::tackle, states::superslam, states::pogo, states::machslide,
                   states::pummel, states::freefall, states::grab, states::mach2, states::handstandjump, states::hurt,
                   states::mach3, states::machroll, states::climbwall);
}

static bool can_bump(const obj_player& player, const obj_dummyTEST& enemy) {
  return enemy.bumpable && !enemy.invincible && !enemy.thrown && enemy.stuntouchbuffer == 0 && enemy.vsp > 0 &&
         !enemy.in(states::grabbed, states::pummel, states::chase) && !never_bumps(player);
}

static void bump(obj_player& player, obj_dummyTEST& enemy) {
  if (!player.in(states::bombpep, states::mach1, states::crouchslide)) player.movespeed = 0;
  enemy.stuntouchbuffer = 50;
  enemy.face(player);
  enemy.frame = 0;
  reel(enemy, player);
}

// ---- A grab ------------------------------------------------------------------------------------

static void pummel(obj_player& player, obj_dummyTEST& enemy) {
  player.state = enemy.state = states::pummel;
  player.sprite = player.spr_grab;
  player.frame_speed = 0.35;
}

static void pick_up(obj_player& player, obj_dummyTEST& enemy) {
  player.movespeed = 0;
  player.sprite = player.spr_haulingstart;
  player.state = states::grab;
  player.baddiegrabbedID = enemy;
  enemy.state = states::grabbed;
}

// Strikes the enemy on while it flies: ahead, or up.
static void strike_again(obj_player& player, obj_dummyTEST& enemy) {
  if (player.key_up) {
    enemy.hsp = 0;
    enemy.vsp = -14;
  } else {
    enemy.hsp = 25 * player.xscale;
    enemy.vsp = 0;
  }
  player.state = states::tackle;
  player.sprite = chance.one_of({player.spr_suplexmash1, player.spr_suplexmash2, player.spr_suplexmash3,
                                 player.spr_suplexmash4, player.spr_punch});
  player.movespeed = 0;
  obj_baddiecollisionbox::scr_throwenemy(enemy);
}

static void grab(obj_player& player, obj_dummyTEST& enemy) {
  enemy.grabbedby = player.is<obj_player2>() ? 2 : 1;
  player.frame = 0;
  if (enemy.state != states::stun) pummel(player, enemy);
  else if (enemy.thrown) strike_again(player, enemy);
  else pick_up(player, enemy);
}

// ---- All of them -------------------------------------------------------------------------------

// A player can strike, stomp and grab in the same frame. Each move is checked only when its turn comes, because the one
// before it may have thrown the player up or stunned the dummy.
void obj_baddiecollisionboxTEST::baddiecollisionbox_update(obj_player& player) {
  if (player.cutscene || player.state == states::firemouth) return;
  obj_dummyTEST& enemy = *baddieID;
  const bool strikes = can_strike(player, enemy);
  if (strikes) strike(player, enemy);
  if (!baddieID) return;  // the dummy is destroyed
  if (can_stomp(player, enemy)) stomp(player, enemy);
  if (!strikes && can_bump(player, enemy)) bump(player, enemy);
  if (player.state == states::handstandjump && !enemy.invincible) grab(player, enemy);
}
