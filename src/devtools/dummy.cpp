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

DEFINE_KIND(obj_dummyTEST)
DEFINE_KIND(obj_baddiecollisionboxTEST)

// ---- The dummy ---------------------------------------------------------------------------------

void obj_dummyTEST::create() {
  obj_baddie::create();
  const Breed& slime = breed_of(obj_cheeseslime::kind);
  static_cast<Looks&>(*this) = slime.looks;
  sprite = mask = walkspr;
  spr_palette = slime.spr_palette;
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
  dummy.boundbox = box;
}

void obj_dummyTEST::decide() {
  if (!boundbox.exists()) make_own_contact_box(*this);
}

// ---- Its contact box ---------------------------------------------------------------------------

void obj_baddiecollisionboxTEST::step() {
  if (!baddieID) return remove(*this);
  x = baddieID->x;
  y = baddieID->y;
  scale_x = baddieID->scale_x;
}

// ---- Things that touch it ----------------------------------------------------------------------

// Whether the dummy dies of this thing's touch. Cars always kill it. What else kills `instantkillable` enemies
// spares all others, and vice versa.
static bool is_deadly(Instance& thing, const obj_dummyTEST& dummy) {
  if (thing.is<obj_car_dead>()) return true;
  if (dummy.instantkillable) return thing.is<obj_bombexplosion>() || thing.is<obj_dynamiteexplosion>();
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

static void be_shot(obj_dummyTEST& dummy, const obj_baddiecollisionboxTEST& box) {
  if (dummy.hp < 1) return destroy(dummy);
  --dummy.hp;
  global.combotime = full_combotime;
  make<obj_slapstar>(dummy.x, dummy.y);
  make<obj_baddiegibs>(dummy.x, dummy.y);
  dummy.flash = true;
  dummy.state = states::staggered;
  dummy.start_stagger(-dummy.facing());
  dummy.hsp = 5 * first<obj_player1>()->xscale;
  make<obj_bumpeffect>(box.x, box.y);
  make<obj_bangeffect>(dummy.x, dummy.y);
}

void obj_baddiecollisionboxTEST::touch(Instance& thing) {
  if (!baddieID) return;
  obj_dummyTEST& dummy = *baddieID;
  if (auto* player = thing.as<obj_player>()) {
    if (!dummy.in(states::grabbed, states::pummel)) baddiecollisionbox_update(*player);
  } else if (is_deadly(thing, dummy) || (dummy.killbyenemy && is_thrown_enemy(thing))) {
    destroy(dummy);
  } else if (thing.is<obj_shotgunbullet>() && !dummy.invincible) {
    be_shot(dummy, *this);
  } else if (thing.is<obj_destructibles>() && dummy.thrown && !dummy.instantkillable) {
    destroy(thing);
  }
}

// ---- A deadly move -----------------------------------------------------------------------------

static bool can_strike(const obj_player& player, const obj_dummyTEST& dummy) {
  const bool is_open = dummy.instantkillable && !dummy.invincible && !dummy.thrown && dummy.state != states::grabbed;
  return player.instakillmove && is_open;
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
  if (deadly && player.state == states::mach3) player.show(player.spr_mach3hit);
  if (player.in(states::mach2, states::machroll) && player.grounded) {
    player.machpunchAnim = true;
    player.frame = 0;
  }
}

static void jump_off(obj_player& player) {
  if (player.grounded || player.state == states::freefall || !player.key_jump2) return;
  if (player.in(states::mach2, states::mach3)) player.sprite = player.spr_mach2jump;
  player.vsp = player.jump_speed;
}

static void finish_off(const obj_player& player, obj_dummyTEST& dummy) {
  if (dummy.takes_more_hits()) {
    dummy.elitehit = 0;
    dummy.scale_x = -player.xscale;
    return dummy.be_thrown_back(5, 7);
  }
  if (dummy.pays()) global.combotime = global.heattime = full_combotime;
  destroy(dummy);
}

// The dummy staggers while it has health left. After that it lies stunned.
static void reel(obj_dummyTEST& dummy, const obj_player& player) {
  dummy.state = dummy.hp > 0 ? states::staggered : states::stun;
  dummy.start_stagger(player.xscale);
}

static void wound(obj_player& player, obj_dummyTEST& dummy) {
  if (player.state == states::freefall && player.freefallsmash < hard_fall) bounce(player);
  if (dummy.state == states::staggered) return;
  dummy.hp -= 2;
  reel(dummy, player);
}

static void strike(obj_player& player, obj_dummyTEST& dummy) {
  const bool deadly = kills(player);
  show_blow(player, deadly);
  jump_off(player);
  if (deadly || dummy.hp <= 0) finish_off(player, dummy);
  else wound(player, dummy);
}

// ---- A stomp, a bump ---------------------------------------------------------------------------

static bool can_stomp(const obj_player& player, const obj_dummyTEST& dummy) {
  const bool is_on_foot = player.is(traits::stomps);  // the rider does not stomp the dummy
  return is_on_foot && falls_on(player, dummy) && dummy.stompable && !dummy.invincible && dummy.vsp >= 0;
}

// Throws the player up. The dummy keeps its health and its state.
static void stomp(obj_player& player, obj_dummyTEST& dummy) {
  dummy.face(player);
  dummy.frame = player.frame = 0;
  dummy.start_stagger(player.xscale);
  bounce_off_stomp(player, player.key_jump2);
  if (player.state != states::grab) player.sprite = player.spr_stompprep;
}

// In these states the player runs through the dummy, or strikes it in another way. Only the dummy asks for them, so
// they are no trait.
static bool never_bumps(const obj_player& player) {
  return player.in(states::faceplant, states::punch, states::tackle, states::superslam, states::pogo, states::machslide,
                   states::pummel, states::freefall, states::grab, states::mach2, states::handstandjump, states::hurt,
                   states::mach3, states::machroll, states::climbwall);
}

static bool can_bump(const obj_player& player, const obj_dummyTEST& dummy) {
  const bool is_open = dummy.bumpable && !dummy.invincible && dummy.stuntouchbuffer == 0;
  const bool moves_freely = !dummy.thrown && !dummy.in(states::grabbed, states::pummel, states::chase);
  const bool rises = dummy.vsp <= 0;  // on the ground it is above 0
  return is_open && moves_freely && !rises && !never_bumps(player);
}

static void bump(obj_player& player, obj_dummyTEST& dummy) {
  if (!player.in(states::bombpep, states::mach1, states::crouchslide)) player.movespeed = 0;
  dummy.stuntouchbuffer = 50;
  dummy.face(player);
  dummy.frame = 0;
  reel(dummy, player);
}

// ---- A grab ------------------------------------------------------------------------------------

static void pummel(obj_player& player, obj_dummyTEST& dummy) {
  player.state = dummy.state = states::pummel;
  player.sprite = player.spr_grab;
  player.frame_speed = 0.35;
}

static void pick_up(obj_player& player, obj_dummyTEST& dummy) {
  player.movespeed = 0;
  player.sprite = player.spr_haulingstart;
  player.state = states::grab;
  player.baddiegrabbedID = dummy;
  dummy.state = states::grabbed;
}

// Strikes the dummy on while it flies: ahead, or up.
static void strike_again(obj_player& player, obj_dummyTEST& dummy) {
  if (player.key_up) {
    dummy.hsp = 0;
    dummy.vsp = -14;
  } else {
    dummy.hsp = 25 * player.xscale;
    dummy.vsp = 0;
  }
  player.state = states::tackle;
  player.sprite = chance.one_of({player.spr_suplexmash1, player.spr_suplexmash2, player.spr_suplexmash3,
                                 player.spr_suplexmash4, player.spr_punch});
  player.movespeed = 0;
  obj_baddiecollisionbox::scr_throwenemy(dummy);
}

static void grab(obj_player& player, obj_dummyTEST& dummy) {
  dummy.set_holder(player);
  player.frame = 0;
  if (dummy.state != states::stun) pummel(player, dummy);
  else if (dummy.thrown) strike_again(player, dummy);
  else pick_up(player, dummy);
}

// ---- The order of these moves ------------------------------------------------------------------

// A player can strike, stomp and grab in the same frame. Each move is checked only when its turn comes, because the one
// before it may have thrown the player up or stunned the dummy.
void obj_baddiecollisionboxTEST::baddiecollisionbox_update(obj_player& player) {
  if (player.cutscene || player.state == states::firemouth) return;
  obj_dummyTEST& dummy = *baddieID;
  const bool strikes = can_strike(player, dummy);
  if (strikes) strike(player, dummy);
  if (!baddieID) return;  // the dummy is destroyed
  if (can_stomp(player, dummy)) stomp(player, dummy);
  if (!strikes && can_bump(player, dummy)) bump(player, dummy);
  if (player.state == states::handstandjump && !dummy.invincible) grab(player, dummy);
}
