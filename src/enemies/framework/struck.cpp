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
#include "sprites.h"

// ---- The blow ----------------------------------------------------------------------------------

void burst(const Instance& struck, int stars) {
  for (int i = 0; i < stars; ++i) {
    make<obj_slapstar>(struck.x, struck.y);
    make<obj_baddiegibs>(struck.x, struck.y);
  }
  shake(3, 3);
}

void obj_baddie::be_struck(int frames, int frames_to_bang, const Instance* stars_from) {
  if (state != states::hit) {  // otherwise it still trembles where it was struck first
    hitX = x;
    hitY = y;
  }
  state = states::hit;
  hitLag = frames;
  make<obj_parryeffect>(x, y);
  alarms[bang] = frames_to_bang;
  burst(stars_from ? *stars_from : *this);
}

// A blow that takes an enemy's last hit point only throws it off. The next one kills it, and leaves -1.
static bool is_beaten(const obj_baddie& enemy) {
  if (enemy.mach3destroy) return true;
  if (enemy.elite) return enemy.elitehit <= 0;
  const double when_killed = global.kungfu ? 0 : -1;  // kung fu, a rule of earlier plans, kills at once
  return sunk_to(enemy.hp, when_killed);
}

// The enemy trembles on the spot while the hit-stop lasts. Then it flies off, or dies.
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
  thrown = !mach2;  // a bump only knocks it over
  mach2 = false;
  if (thrown) global.combotime = full_combotime;
  global.heattime = full_combotime;
  start_trail();

  const bool dies = thrown && destroyable && is_beaten(*this);
  if (dies) {
    make<obj_genericpoofeffect>(x, y);
    return destroy(*this);
  }
  state = states::stun;
  stunned = 200;
}

// ---- Flying and lying on the ground ------------------------------------------------------------

static void fly_straight(obj_baddie& enemy) {
  if (std::abs(enemy.hithsp) > std::abs(enemy.hitvsp)) enemy.hitvsp = 0;
  enemy.hsp = enemy.hithsp;
  enemy.vsp = enemy.hitvsp;
  scr_destroy_destructibles(enemy, enemy.hsp, 0);
  scr_destroy_destructibles(enemy, 0, enemy.vsp);
}

// Looks for walls and ceilings where the blow has sent the enemy (`hithsp`, `hitvsp`), not where it flies now. An enemy
// that was only thrown slides down a wall.
static bool flight_ends(const obj_baddie& enemy) {
  auto wall_at = [&enemy](double x, double y) {
    return enemy.scr_solid(x, y) && !enemy.touching<obj_destructibles>(x, y) && !enemy.touching<obj_enemyblock>(x, y);
  };
  return enemy.stands() || (enemy.hitvsp < 0 && wall_at(enemy.x, enemy.y - 1)) ||
         (enemy.hithsp != 0 && wall_at(enemy.x + enemy.hithsp, enemy.y));
}

// The enemy dies where its flight ends, unless no blow kills it. An elite bounces off until its `elitehit` is used up.
static void end_flight(obj_baddie& enemy) {
  enemy.thrown = false;
  if (enemy.dies_of_hit()) return destroy(enemy);
  if (!enemy.elite) return;
  enemy.elitehit = std::max(enemy.elitehit - 1, 0);
  if (enemy.dies_of_hit()) return destroy(enemy);
  enemy.announce_death();
  enemy.scale_x = -enemy.scale_x;
  enemy.hsp = -5 * enemy.facing();
  enemy.flash = false;
}

static void fly(obj_baddie& enemy) {
  if (enemy.linethrown) fly_straight(enemy);
  if (flight_ends(enemy)) return end_flight(enemy);
  --enemy.blur_effect;
  if (enemy.blur_effect >= 0) return;
  enemy.blur_effect = 2;
  create_blur_afterimage(enemy.x, enemy.y, enemy.sprite, enemy.frame - 1, enemy.scale_x).playerid = enemy;
}

// Slows down on the ground, or moves along with a rail. A fast slide raises a cloud.
static void slide(obj_baddie& enemy) {
  if (enemy.touching<obj_railparent>(enemy.x, enemy.y + 1)) {
    enemy.railmovespeed = enemy.rail_speed();
    if (enemy.grounded && !enemy.thrown) enemy.hsp = enemy.railmovespeed;
  } else {
    enemy.railmovespeed = Approach(enemy.railmovespeed, 0, 0.5);
    if (enemy.grounded) enemy.hsp = Approach(enemy.hsp, 0, 0.3);
  }
  const bool is_fast = enemy.grounded && std::abs(enemy.hsp) > 4;
  if (!is_fast || enemy.dashcloudid) return;
  auto& cloud = make<obj_dashcloud>(enemy.x, enemy.y);
  cloud.scale_x = sign(enemy.hsp);
  enemy.dashcloudid = cloud;
}

void obj_baddie::count_down_stun(double calm_pace) {
  const double paces[] = {calm_pace, 0.65, 0.8, 1};  // by the `stylethreshold`, which play leaves at 0
  stunned -= paces[std::clamp(global.stylethreshold, 0, 3)];
  if (stuntouchbuffer > 0) --stuntouchbuffer;
}

void obj_baddie::scr_enemy_stun() {
  count_down_stun();
  sprite = stunned_look();

  if (thrown) fly(*this);
  if (!alive()) return;
  // A punch sends an enemy off without gravity, until a wall has stopped it or its flight has ended.
  const bool was_stopped = grav == 0 && hsp == 0;
  if (!thrown || was_stopped) grav = 0.5;
  if (elite && grounded) stunned -= 5;
  if (grounded && sunk_to(stunned, 0)) return get_up();
  slide(*this);
}

void obj_baddie::get_up() {
  walk_on();
  vsp = frame = stunned = 0;
}

// ---- Birds over a stunned enemy ----------------------------------------------------------------

struct obj_enemybird : Instance {
  KIND(obj_enemybird, Instance)
  Ref<obj_baddie> ID;  // the stunned enemy
  void create() override { sprite = spr_enemybird, frame_speed = 0.35; }
  void end_step() override;
};
DEFINE_KIND(obj_enemybird)

static constexpr int stun_without_birds = 100;  // frames: the birds leave so long before the end of a stun

bool obj_baddie::lacks_birds() const {
  const bool is_dazed = state == states::stun && stunned > stun_without_birds;
  return is_dazed && !birdcreated && breed->birds_above;
}

void obj_baddie::show_birds() {
  make<obj_enemybird>(x, y).ID = this;
  birdcreated = true;
}

void obj_enemybird::end_step() {
  if (!ID) return destroy(*this);
  const bool is_dazed = ID->state == states::stun && ID->stunned >= stun_without_birds;
  if (!is_dazed) {
    ID->birdcreated = false;
    return destroy(*this);
  }
  x = ID->x;
  y = ID->y - ID->breed->birds_above;
}

// ---- Shaken by a tremor ------------------------------------------------------------------------

bool obj_baddie::shaken() const { return shakestun && stands() && point_in_camera(x, y); }

void obj_baddie::hop_stunned() {
  stun = true;
  alarms[tremor_ends] = 200;
  vsp = -5;
  hsp = 0;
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
