/*
 * Runs a boss that lies dazed and leaves the fight to whatever touches it. The `touch` overloads
 * sort the contacts into those that throw it about, those that let a player grab it and those that
 * destroy it at once, whatever its `hp`. `destroyed` then leaves a body, a flash and an
 * `obj_satellitevictory`, a separate instance because it must outlive the satellite to release the
 * player from his pose. `lockdown` is made in `create` and removed in `clean_up`, while
 * `room_start` resets the position and the flags.
 */
#include "attic/bosses/satellite.h"

#include "enemies/framework/remains.h"
#include "frame/utilities.h"
#include "level/objects/passages/challenge_door.h"
#include "level/objects/passages/hallways.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_noisesatellite)

void obj_noisesatellite::create() {
  obj_baddie::create();
  hp = 0;
  grounded = true;
  lockdown = make<Lockdown>(x, y);
}

// Puts the satellite back at its place whenever the player comes into the room.
void obj_noisesatellite::room_start() {
  x = start_x;
  y = start_y;
  hsp = vsp = 0;
  shot = slapped = false;
  state = states::stun;
  stunned = 100;
}

void obj_noisesatellite::decide() {
  // This also overwrites the 200 or 40 frames of a knock, so those lengths count only until the
  // next call.
  stunned = 100;  // in every frame, so that it never gets up
  // One slap counts once, however many frames its hitbox overlaps the satellite. The flag is
  // cleared when no hitbox is left.
  if (!exists<obj_slaphitbox>()) slapped = false;
}

// Draws boards on the pits and golden doors, which are shut. The satellite itself is drawn with the other enemies.
void obj_noisesatellite::draw() {
  for (const Kind* way_out : {&obj_pitfall::kind, &obj_skorvchallengedoor::kind})
    for (const auto& one : all(*way_out)) draw::sprite(spr_doorblocked, 0, one.x, one.y);
}

void obj_noisesatellite::clean_up() {
  // The lockdown is an instance of its own and would otherwise stay behind. The reference is
  // tested first, since it may be empty.
  if (lockdown) remove(*lockdown);
  obj_baddie::clean_up();
}

// ---- Touched -----------------------------------------------------------------------------------

static constexpr int long_daze = 200, short_daze = 40;  // frames

// `speed` carries its own sign, while a positive `rise` means upwards, since `vsp` grows
// downwards.
void obj_noisesatellite::fly_off(double speed, double rise, int frames) {
  hsp = speed;
  vsp = -rise;
  stunned = frames;
  state = states::stun;
  frame = 0;
}

void obj_noisesatellite::be_knocked_down(const obj_player& by, int frames) {
  // Must come before `fly_off`, which takes its direction from `facing()`: with -1 the satellite
  // flies off at 3, to the right.
  face(by);
  fly_off(-3 * facing(), 5, frames);
}

static void recoil(obj_player& player) {
  player.machpunchAnim = true;
  // Only a player with nothing solid one pixel below him bounces up, and not out of a free fall.
  if (!player.scr_solid(player.x, player.y + 1) && player.state != states::freefall) player.vsp = -10;
}

// The player's move decides what happens. A stomp, mach 1 and mach 2 only knock the satellite down. Any other attack
// beats it.
void obj_noisesatellite::touch(obj_player& player) {
  // A held satellite keeps touching its holder, who must not knock it out of his own hands.
  if (state == states::grabbed) return;
  const bool is_above = player.y < y;
  const bool stomps = is_above && !player.attacking && player.state == states::jump && player.vsp > 0;
  if (stomps) return be_stomped(player);
  // Mach 1 and mach 2 are sorted out before the general test of `attacking`, so that they cannot
  // beat the satellite even if that flag is set.
  if (player.state == states::mach1) return be_tackled(player);
  if (player.state == states::mach2) return be_run_over(player);
  if (player.attacking) return be_rammed(player);
  const bool walks_into = !is_above && !player.grabbing && !player.in(states::tackle, states::hurt);
  // A dazed satellite lets the player walk through it, so that he can stand close enough to slap
  // it.
  if (walks_into && state != states::stun) bump_apart(player);
}

void obj_noisesatellite::be_stomped(obj_player& player) {
  be_knocked_down(player, long_daze);
  bounce_off_stomp(player, player.key_jump2);
  player.show(player.spr_stompprep);
}

void obj_noisesatellite::be_tackled(obj_player& player) {
  make<obj_bumpeffect>(player.x, player.y);
  be_knocked_down(player, short_daze);
  player.hsp = -4 * player.xscale;
  player.vsp = -4;
  player.machpunchAnim = true;
  player.frame = 0;
  player.state = states::tackle;
}

void obj_noisesatellite::be_run_over(obj_player& player) {
  // Without this, a player running along beneath it would launch it anew while it is still in the
  // air.
  if (!grounded) return;
  make<obj_bumpeffect>(player.x, player.y);
  fly_off(player.xscale, 10, long_daze);
  recoil(player);
}

void obj_noisesatellite::be_rammed(obj_player& player) {
  // Set before `destroy`, because `destroyed` reads it to choose how far the body flies.
  if (player.state == states::mach3) shot = true;
  player.frame = 0;
  destroy(*this);
  recoil(player);
}

void obj_noisesatellite::bump_apart(obj_player& player) {
  face(player);
  // The player is turned towards the satellite, then both are pushed backwards: if `facing()` is
  // 1, the player gets `hsp` 4 and the satellite -4.
  player.xscale = -facing();
  player.hsp = -4 * player.xscale;
  player.vsp = -4;
  player.frame = 0;
  player.state = states::bump;
  hsp = -4 * facing();
  vsp = -4;
}

void obj_noisesatellite::touch(obj_slaphitbox& slap) {
  // The slap is credited to the player nearest to it. Without one it does nothing.
  obj_player* player = nearest<obj_player>(slap.x, slap.y);
  if (!player || slapped || state == states::grabbed) return;
  slapped = true;
  // A tackle sets 40, which passes this test until `decide` puts 100 back. From then on, a slap
  // grabs the dazed satellite instead.
  const bool was_just_tackled = stunned <= short_daze;  // in this frame: a slap then knocks it away
  if (state == states::stun && !was_just_tackled) {
    be_grabbed(*player);
    return destroy(slap);
  }
  make<obj_spikehurteffect>(x, y);
  make<obj_bumpeffect>(x, y);
  flash = true;
  be_knocked_down(*player, long_daze);
}

void obj_noisesatellite::be_grabbed(obj_player& player) {
  make<obj_punchdust>(x + 40 * player.xscale, y);
  state = states::grabbed;
  // Both sides of the hold are set together: the satellite knows its holder, and the player what
  // he carries.
  set_holder(player);
  player.baddiegrabbedID = this;
  player.state = states::grab;
}

void obj_noisesatellite::touch(obj_baddie& enemy) {
  // `holder()` is tested before its state is read, since the reference may be empty.
  const bool is_slammed = state == states::grabbed && holder() && holder()->state == states::superslam;
  const bool flies = state == states::stun && thrown;
  if (is_slammed || flies) destroy(enemy);
}

// ---- The victory -------------------------------------------------------------------------------

// A white flash that slowly fades.
struct obj_bossdefeatflash : Instance {
  KIND(obj_bossdefeatflash, Instance)
  double fade = 1;
  void create() override { depth = -100; }
  void step() override {
    // At 0.005 a frame, the flash is gone after about 200 frames, before the pose of 260 ends.
    fade -= 0.005;
    if (fade <= 0) remove(*this);
  }
  void draw() override { draw::cover_view(white, fade); }
};
DEFINE_KIND(obj_bossdefeatflash)

// The television announces the victory, and the player poses as long as it does.
struct obj_satellitevictory : Instance {
  KIND(obj_satellitevictory, Instance)
  void create() override {
    constexpr int lasts = 260;  // frames
    constexpr Point place_of_pose{608, 498};
    visible = false;
    alarms[over] = lasts;
    tv_shout("VICTORY!!!", lasts);
    tv_push_prompt({.text = "VICTORY!!!", .kind = tv_prompt::trigger, .picture = spr_tv_collect});
    for (auto& player : all<obj_player>()) {
      player.x = place_of_pose.x;
      player.y = place_of_pose.y;
      player.hsp = 0;
      player.show(spr_player_levelcomplete);
      player.state = states::bossintro;
    }
  }
  void alarm(int) override {
    // Only a player who is still posing gets control back; one whom something else has put into
    // another state keeps it.
    for (auto& player : all<obj_player>())
      if (player.state == states::bossintro) player.state = states::normal;
    remove(*this);
  }

 private:
  enum Alarms { over };
};
DEFINE_KIND(obj_satellitevictory)

void obj_noisesatellite::destroyed() {
  for (int i = 0; i < 3; ++i) make<obj_slapstar>(x, y);
  make<obj_bossdefeatflash>(x, y);
  make<obj_bangeffect>(x, y);
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = spr_noisesatellitedead;
  if (shot) {
    // Scales the speed that the body already has, so its direction stays the same.
    body.hsp *= 3;
    body.vsp *= 3;
    shake(20, 40);
  } else {
    shake(5, 20);
  }
  make<obj_satellitevictory>(x, y);
}
