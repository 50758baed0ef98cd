// An enemy that was struck: it is held for a moment, then flies, lies on the ground, and gets up or dies.

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/movers/conveyors.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"

void burst(const Instance& struck) {
  for (int i = 0; i < 3; ++i) {
    make<obj_slapstar>(struck.x, struck.y);
    make<obj_baddiegibs>(struck.x, struck.y);
  }
  shake(3, 3);
}

bool obj_baddie::shaken() const { return shakestun && stands() && point_in_camera(x, y); }

void obj_baddie::hop_stunned() {
  stun = true;
  alarms[tremor_ends] = 200;
  vsp = -5;
  hsp = 0;
}

// ---- The blow ----------------------------------------------------------------------------------

void obj_baddie::be_struck(int frames, int frames_to_bang) {
  if (state != states::hit) {  // otherwise it still trembles where it was struck first
    hitX = x;
    hitY = y;
  }
  state = states::hit;
  hitLag = frames;
  make<obj_parryeffect>(x, y);
  alarms[bang] = frames_to_bang;
  burst(*this);
}

// Only a blow that takes an enemy below 0 hit points kills it. With kung fu, a rule of earlier plans, 0 is enough.
static bool is_beaten(const obj_baddie& enemy) {
  if (enemy.mach3destroy) return true;
  if (enemy.elite) return enemy.elitehit <= 0;
  return sunk_to(enemy.hp, global.kungfu ? 0 : -1);
}

// The hit-stop holds the attacker for as long as the enemy.
void obj_baddie::scr_enemy_hit() {
  sprite = stunfallspr;
  --hitLag;
  if (hitLag > 0) {
    x = hitX + chance.real(-6, 6);
    y = hitY + chance.real(-6, 6);
    return;
  }
  x = hitX;
  y = hitY;
  hsp = hithsp;
  vsp = hitvsp;
  thrown = !mach2;  // a bump only knocks it away
  mach2 = false;
  if (thrown) global.combotime = 60;
  global.heattime = 60;
  alarms[flight_copy] = 5;

  const bool dies = thrown && destroyable && is_beaten(*this);
  if (dies) {
    make<obj_genericpoofeffect>(x, y);
    return destroy(*this);
  }
  state = states::stun;
  stunned = 200;
}

// ---- Flying and lying on the ground ------------------------------------------------------------

void obj_baddie::scr_enemy_stun() {
  // Frames of the stun that pass in one, by `stylethreshold`. Play leaves that at 0.
  constexpr double recovery[] = {1, 0.65, 0.8, 1};
  stunned -= recovery[std::clamp(global.stylethreshold, 0, 3)];
  if (stuntouchbuffer > 0) --stuntouchbuffer;
  sprite = stunned_look();

  if (thrown) fly();
  if (!alive()) return;
  const bool wall_has_stopped_it = grav == 0 && hsp == 0;  // a punched enemy flies without gravity until then
  if (!thrown || wall_has_stopped_it) grav = 0.5;

  if (elite && grounded) stunned -= 5;
  if (grounded && sunk_to(stunned, 0)) return get_up();
  drag_on_ground();
}

void obj_baddie::fly() {
  if (linethrown) fly_straight();
  if (flight_ends()) return end_flight();
  --blur_effect;
  if (blur_effect >= 0) return;
  blur_effect = 2;
  create_blur_afterimage(x, y, sprite, frame - 1, scale_x).playerid = this;
}

void obj_baddie::fly_straight() {
  if (std::abs(hithsp) > std::abs(hitvsp)) hitvsp = 0;
  hsp = hithsp;
  vsp = hitvsp;
  scr_destroy_destructibles(*this, hsp, 0);
  scr_destroy_destructibles(*this, 0, vsp);
}

// Looks for walls and ceilings where the blow has sent the enemy (`hithsp`, `hitvsp`), not where it flies now. An enemy
// that was only thrown slides down a wall.
bool obj_baddie::flight_ends() const {
  auto wall_at = [this](double at_x, double at_y) {
    return scr_solid(at_x, at_y) && !touching<obj_destructibles>(at_x, at_y) && !touching<obj_enemyblock>(at_x, at_y);
  };
  return stands() || (hitvsp < 0 && wall_at(x, y - 1)) || (hithsp != 0 && wall_at(x + hithsp, y));
}

// An elite that survives bounces back, with all that is seen, heard and paid at a death.
static void bounce_back(obj_baddie& enemy) {
  enemy.destroyed();
  global.baddieroom.drop(enemy.id());  // `destroyed` has noted it as dead
  enemy.scale_x = -enemy.scale_x;
  enemy.hsp = -5 * enemy.facing();
  enemy.flash = false;
}

void obj_baddie::end_flight() {
  thrown = false;
  if (!takes_more_hits() && destroyable) return destroy(*this);
  if (!elite) return;
  elitehit = std::max(elitehit - 1, 0);
  if (elitehit == 0 && destroyable) return destroy(*this);
  bounce_back(*this);
}

void obj_baddie::get_up() {
  walk_on();
  vsp = frame = stunned = 0;
}

void obj_baddie::drag_on_ground() {
  if (touching<obj_railparent>(x, y + 1)) {
    railmovespeed = rail_speed();
    if (grounded && !thrown) hsp = railmovespeed;
  } else {
    railmovespeed = Approach(railmovespeed, 0, 0.5);
    if (grounded) hsp = Approach(hsp, 0, 0.3);
  }
  if (!grounded || std::abs(hsp) <= 4 || dashcloudid) return;
  auto& cloud = make<obj_dashcloud>(x, y);
  cloud.scale_x = sign(hsp);
  dashcloudid = cloud;
}

// ---- Rarer blows -------------------------------------------------------------------------------

// A staggered enemy stands still, hops back, and walks on.
void obj_baddie::scr_enemy_staggered() {
  sprite = stunfallspr;
  if (stuntouchbuffer > 0) --stuntouchbuffer;
  constexpr int has_hopped = -1;
  if (stagger_buffer > 0) {
    hsp = 0;
    --stagger_buffer;
  } else if (stagger_buffer != has_hopped) {
    stagger_buffer = has_hopped;
    vsp = -4;
    hsp = stagger_dir;
  } else if (grounded && at_last_frame()) {
    walk_on();
  }
}

// A player's lunge pushes the enemy along until it ends.
void obj_baddie::scr_enemy_lungeattack() {
  hsp = -4 * facing();
  vsp = 0;
  constexpr int last_push = 4;  // frame of the lunge
  bool pushed = false;
  for (auto& player : all<obj_player>())
    pushed |= player.state == states::lungeattack && player.picture() <= last_push;
  if (pushed) --hitLag;
  if (pushed && hitLag > 0) return;
  state = states::stun;
  stunned = 200;
  hsp = hithsp;
  vsp = hitvsp;
}

// ---- Thrown out by the last boss ---------------------------------------------------------------

// The enemy rises through walls and floors, and lands stunned.
void obj_baddie::scr_enemy_zadivadazjump() {
  stompable = false;
  sprite = stunfallspr;
  if (touching<obj_solid>()) vsp = -12;
  use_collision = vsp >= 0;
  if (!use_collision) {
    x += hsp;
    y += vsp;
    vsp += grav;
  } else if (stands()) {
    stompable = true;
    state = states::stun;
    stunned = 2;
  }
}
