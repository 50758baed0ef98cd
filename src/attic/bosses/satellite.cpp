#include "attic/bosses/satellite.h"

#include "attic/bosses/versus_screen.h"
#include "enemies/framework/remains.h"
#include "frame/utilities.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/passages/special_doors.h"
#include "player/core/player.h"
#include "player/moveset/throw.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_noisesatellite)
DEFINE_KIND(obj_satellitevictory)
DEFINE_KIND(obj_noisekeytell)
DEFINE_KIND(obj_noisebigkey)
DEFINE_KIND(obj_noisebigbomb)

void obj_noisesatellite::create() {
  obj_baddie::create();
  hp = 0;
  grounded = true;
  lockdown_ = make<Lockdown>(x, y);
}

// This boss is back at his place when the player returns.
void obj_noisesatellite::room_start() {
  x = start_x;
  y = start_y;
  hsp = vsp = 0;
  shot = slapped = false;
  state = states::stun;
  stunned = 100;
}

void obj_noisesatellite::decide() {
  stunned = 100;  // he never gets up
  if (state != states::stun) thrown = false;
  if (!exists<obj_slaphitbox>()) slapped = false;
  if (flash && !alarms[flash_ends].running()) alarms[flash_ends] = 9;
}

void obj_noisesatellite::alarm(int which) {
  if (which == flash_ends) flash = false;
  else obj_baddie::alarm(which);
}

// ---- Touched -----------------------------------------------------------------------------------

void obj_noisesatellite::be_knocked_down(const obj_player& by, double away, double up, int frames_of_stun) {
  face(by);
  hsp = -facing() * away;
  vsp = -up;
  stunned = frames_of_stun;
  state = states::stun;
  frame = 0;
}

static void recoil(obj_player& player) {
  player.machpunchAnim = true;
  if (!player.scr_solid(player.x, player.y + 1) && player.state != states::freefall) player.vsp = -10;
}

// The first of these moves that the player is in decides. A player in none of them only bumps into the satellite.
void obj_noisesatellite::touch(obj_player& player) {
  if (state == states::grabbed) return;
  const bool above = player.y < y - 20;
  if (above && !player.attacking && player.state == states::jump && player.vsp > 0) return be_stomped(player);
  if (player.state == states::mach1) return be_tackled(player);
  if (player.state == states::mach2) {
    if (grounded) be_run_over(player);
    return;
  }
  if (player.attacking) {
    shot |= player.state == states::mach3;
    player.frame = 0;
    destroy(*this);
    return recoil(player);
  }
  if (!above && !player.grabbing && state != states::stun && !player.in(states::tackle, states::hurt))
    bump_apart(player);
}

void obj_noisesatellite::be_stomped(obj_player& player) {
  be_knocked_down(player, 3, 5, 200);
  make<obj_stompeffect>(player.x, player.y + 50);
  player.stompAnim = true;
  player.show(player.spr_stompprep);
  player.vsp = player.key_jump2 ? -14 : -9;
}

void obj_noisesatellite::be_tackled(obj_player& player) {
  make<obj_bumpeffect>(player.x, player.y);
  be_knocked_down(player, 3, 5, 40);
  player.hsp = -4 * player.xscale;
  player.vsp = -4;
  player.machpunchAnim = true;
  player.frame = 0;
  player.state = states::tackle;
}

void obj_noisesatellite::be_run_over(obj_player& player) {
  make<obj_bumpeffect>(player.x, player.y);
  be_knocked_down(player, 0, 10, 200);
  hsp = player.xscale;
  recoil(player);
}

void obj_noisesatellite::bump_apart(obj_player& player) {
  face(player);
  player.xscale = -facing();
  player.hsp = -4 * player.xscale;
  player.vsp = vsp = -4;
  player.frame = 0;
  player.state = states::bump;
  hsp = -4 * facing();
}

void obj_noisesatellite::touch(obj_slaphitbox& slap) {
  obj_player* player = nearest<obj_player>(slap.x, slap.y);
  if (!player || slapped || state == states::grabbed) return;
  slapped = true;
  constexpr int wakes_soon = 40;  // frames
  if (state == states::stun && stunned > wakes_soon) {  // a slap grabs him while he is dazed
    make<obj_punchdust>(x + 40 * player->xscale, y);
    state = states::grabbed;
    grabbedby = player->is<obj_player1>() ? 1 : 2;  // the player's number
    player->baddiegrabbedID = this;
    player->state = states::grab;
    return destroy(slap);
  }
  make<obj_spikehurteffect>(x, y);
  make<obj_bumpeffect>(x, y);
  flash = true;
  be_knocked_down(*player, 3, 5, 200);
}

void obj_noisesatellite::touch(obj_baddie& enemy) {
  const bool slams = state == states::grabbed && holder() && holder()->state == states::superslam;
  if (slams || (state == states::stun && thrown)) destroy(enemy);
}

// Boards on the pits and golden doors
void obj_noisesatellite::draw() {
  for (const Kind* way_out : {&obj_pitfall::kind, &obj_skorvchallengedoor::kind})
    for (const auto& one : all(*way_out)) draw::sprite(spr_doorblocked, 0, one.x, one.y);
}

void obj_noisesatellite::clean_up() {
  if (lockdown_) remove(*lockdown_);
  obj_baddie::clean_up();
}

// ---- The victory -------------------------------------------------------------------------------

void obj_noisesatellite::destroyed() {
  for (int i = 0; i < 3; ++i) make<obj_slapstar>(x, y);
  make<obj_bossdefeatflash>(x, y);
  make<obj_bangeffect>(x, y);
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = spr_noisesatellitedead;
  if (shot) {
    body.hsp *= 3;
    body.vsp *= 3;
    shake(20, 40);
  } else {
    shake(5, 20);
  }
  make<obj_satellitevictory>(x, y);
}

// The television announces the victory, and the player poses as long as it does.
void obj_satellitevictory::create() {
  visible = false;
  alarms[0] = 260;
  tv_shout("VICTORY!!!", 260);
  tv_push_prompt({.text = "VICTORY!!!", .kind = tv_prompt::trigger, .picture = spr_tv_collect});
  for (auto& player : all<obj_player>()) {
    player.x = 608;
    player.y = 498;
    player.hsp = 0;
    player.show(spr_player_levelcomplete);
    player.state = states::bossintro;
  }
}

void obj_satellitevictory::alarm(int) {
  for (auto& player : all<obj_player>())
    if (player.state == states::bossintro) player.state = states::normal;
  remove(*this);
}

// ---- Props -------------------------------------------------------------------------------------

void obj_noisebigkey::create() { sprite = spr_big_key; }

void obj_noisebigbomb::create() {
  obj_pizzagoblinbomb::create();
  sprite = spr_big_bomb;
}
