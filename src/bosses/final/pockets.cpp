#include "bosses/final/pockets.h"

#include "bosses/final/showman.h"
#include "enemies/framework/remains.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "player/moveset/throw.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "presentation/scenery/layer_effects.h"
#include "sprites.h"

DEFINE_KIND(PocketHazard)
DEFINE_KIND(obj_zadivadazswordstone)
DEFINE_KIND(obj_forknight_zadivadaz)
DEFINE_KIND(obj_medievalprojectile)
DEFINE_KIND(obj_forknightspawner)
DEFINE_KIND(obj_zerodizazbrick)
DEFINE_KIND(obj_zadivadazportrait)
DEFINE_KIND(obj_zadivadazbullet)
DEFINE_KIND(obj_zadivadazminigun)
DEFINE_KIND(obj_zadivadazbrickball)
DEFINE_KIND(obj_zadivadaz_haywire)
DEFINE_KIND(obj_zadivadaz_cog)
DEFINE_KIND(obj_zerodizazboss_p2background)
DEFINE_KIND(obj_zadivadazTVspawner)
DEFINE_KIND(obj_zadivadazTV_bg)

void PocketHazard::touch(obj_player& player) {
  if (player.state != states::knightpep) player.scr_hurtplayer(*this);
}

static void fall(Thing& thing) { thing.vsp = std::min(thing.vsp + thing.grav, 20.0); }

// ---- The castle --------------------------------------------------------------------------------

obj_zadivadazswordstone::obj_zadivadazswordstone() { sprite = spr_swordstone; }
void obj_zadivadazswordstone::draw() {
  draw::sprite(spr_zadivadaz_pullupgraphic, 0, x, y + floor_below);
  draw_self();
}

obj_forknight_zadivadaz::obj_forknight_zadivadaz() {
  sprite = spr_forknight_idle;
  frame_speed = 0.35;
}

void obj_forknight_zadivadaz::step() {
  fall(*this);
  if (vsp <= 0 || !touching<obj_solid>(x, y + vsp)) {
    y += vsp;
    return;
  }
  for (int left = 20; left > 0 && !touching<obj_solid>(x, y + 1); --left) ++y;
  make<obj_medievalprojectile>(x, y).vsp = -18;
  make<obj_bangeffect>(x, y + feet_below);
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  make<obj_sausageman_dead>(x, y).sprite = spr_forknight_dead;
  remove(*this);
}

obj_medievalprojectile::obj_medievalprojectile() {
  sprite = spr_medieval_missile;
  frame_speed = 0.35;
}

void obj_medievalprojectile::step() {
  fall(*this);
  y += vsp;
  snd_.sound_while(true, x, y);
  if (y > room_height() + 200) remove(*this);
}

void obj_medievalprojectile::touch(obj_player& player) {
  if (vsp > 0) player.scr_hurtplayer(*this);
}

void obj_forknightspawner::create() {
  alarms[launches] = 10;
  alarms[ends] = 220;
}
void obj_forknightspawner::alarm(int which) {
  if (which == ends) return remove(*this);
  const auto* player = first<obj_player1>();
  const double at = (player ? player->x : room_width() / 2) + chance.whole(-200, 200);
  make<obj_forknight_zadivadaz>(std::clamp(at, 100.0, room_width() - 100.0), room_height() + 100).vsp =
      -chance.whole(18, 26);
  alarms[launches] = 40;
}

// ---- The television ----------------------------------------------------------------------------

obj_zadivadazportrait::obj_zadivadazportrait() {
  sprite = mask = spr_zadivadaz_TVprojectile;
  unpickable = true;
  depth = -10;
  vsp = -18;
}

void obj_zadivadazportrait::create() {
  frame_speed = 0.35;
  alarms[0] = 10;
}

void obj_zadivadazportrait::alarm(int) {
  create_red_afterimage(x, y, sprite, frame, scale_x).playerid = this;
  alarms[0] = 10;
}

void obj_zadivadazportrait::step() {
  if (thrown || touching<obj_swordhitbox>()) return obj_junk::step();
  if (vsp > 0) depth = 0;
  if (sprite == spr_zadivadaz_TVprojectilebounce && at_last_frame()) sprite = spr_zadivadaz_TVprojectile;
  if (scr_solid(x + dir * spd, y)) {
    sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
    dir = -dir;
  }
  if (stands()) bounce();
  hsp = dir * spd;
  scr_collide();
}

void obj_zadivadazportrait::bounce() {
  if (--bounces < 0) {
    for (int i = 0; i < 3; ++i) create_debris(x, y, spr_zadivadaz_TVprojectile).frame = i;
    return remove(*this);
  }
  sound_event_one_shot_3d("event:/sfx/zadivadaz/tvbounce", x, y);
  shake(3, 5);
  vsp = -18;
  sprite = spr_zadivadaz_TVprojectilebounce;
  frame = 0;
}

void obj_zadivadazportrait::touch(obj_player& player) {
  if (!thrown && !player.is(traits::knight) && player.state != states::handstandjump) player.scr_hurtplayer(*this);
}

// The television wears the player's colours.
void obj_zadivadazportrait::draw() {
  const auto* player = first<obj_player1>();
  draw::sprite(sprite, frame, x, y, {.effect = clothes(spr_player_palette, player ? player->paletteselect : 1)});
}

// ---- The minigun -------------------------------------------------------------------------------

obj_zadivadazbullet::obj_zadivadazbullet() {
  sprite = spr_minigun_bullet;
  frame_speed = 0.35;
  depth = -30;
}

void obj_zadivadazbullet::step() {
  x += 15 * std::cos(angle * std::numbers::pi / 180);
  y -= 15 * std::sin(angle * std::numbers::pi / 180);
  if (at_last_frame()) frame_speed = 0;
  if (outside_room(100)) remove(*this);
}

obj_zadivadazminigun::obj_zadivadazminigun() {
  sprite = spr_thrown_gun;
  frame_speed = 0.35;
  grav = 0.3;
}

void obj_zadivadazminigun::step() {
  fall(*this);
  x += hsp;
  y += vsp;
  if (y > room_height() + 100) remove(*this);
}

// ---- The rider's rat ---------------------------------------------------------------------------

obj_zadivadazbrickball::obj_zadivadazbrickball() {
  sprite = mask = spr_lonebrick_roll;
  frame_speed = 0.35;
}

void obj_zadivadazbrickball::be_thrown_at(const Instance& whom, double speed) {
  for (double faster : {0, 9}) {
    calculate_jump_velocity(whom.x, whom.y, speed + faster, grav);
    if (std::abs(hsp) > 1 || vsp < -1) break;
  }
  movespeed = std::abs(hsp) > 4 ? std::abs(hsp) : 10;
}

void obj_zadivadazbrickball::alarm(int which) {
  if (which == returns) return_speed_ = 1;
  else PocketHazard::alarm(which);
}

void obj_zadivadazbrickball::step() {
  if (!exists<obj_zerodizazboss_p2>()) return remove(*this);
  if (state == bounces) fly();
  else go_home();
}

void obj_zadivadazbrickball::fly() {
  if (stands()) {
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
    create_particle(x, y + 3, Puff::groundpound);
    vsp = -14;
  }
  hsp = movespeed * facing();
  if (!scr_solid(x + facing(), y)) return scr_collide();
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  make<obj_bangeffect>(x, y);
  shake(10, 30);
  state = goes_home;
  sprite = spr_lonebrick_hurt;
  vsp = -5;
  hsp = -4 * facing();
  alarms[returns] = 25;
}

void obj_zadivadazbrickball::go_home() {
  if (return_speed_ <= 0) {
    fall(*this);
    x += hsp;
    y += vsp;
    return;
  }
  auto& keeper = *first<obj_zerodizazboss_p2>();
  depth = -99;
  return_speed_ = std::min(return_speed_ + 1, 20.0);
  x = Approach(x, keeper.x, return_speed_);
  y = Approach(y, keeper.y, return_speed_);
  if (!overlaps(keeper)) return;
  keeper.catch_ball();
  remove(*this);
}

void obj_zadivadazbrickball::touch(obj_player& player) {
  if (state == bounces) PocketHazard::touch(player);
}

obj_zerodizazbrick::obj_zerodizazbrick() {
  sprite = mask = spr_lonebrick_roll;
  vsp = -20;
  use_collision = false;
}
void obj_zerodizazbrick::step() {
  if (!use_collision && !grabbed && !thrown) {  // rises through the roof
    y += vsp;
    fall(*this);
    use_collision = vsp > 0;
    return;
  }
  obj_junk::step();
  if (vsp > 0 && outside_room(100)) remove(*this);
}

// ---- What is left of the clock -----------------------------------------------------------------

obj_zadivadaz_haywire::obj_zadivadaz_haywire() {
  sprite = spr_zadivadaz_haywire;
  frame_speed = 0.35;
}

void obj_zadivadaz_haywire::create() {
  alarms[attacks] = 160;
  alarms[smokes] = 10;
}

void obj_zadivadaz_haywire::alarm(int which) {
  if (which == smokes) {
    for (int left = chance_of_looks.whole(2, 4); left > 0; --left)
      create_heatpuff(x + chance_of_looks.whole(-50, 50), y + chance_of_looks.whole(-50, 50));
    alarms[smokes] = 10 + chance_of_looks.whole(0, 10);
    return;
  }
  alarms[attacks] = 420 + chance.whole(-10, 30);
  shot_ = false;
  sprite = spr_zadivadaz_haywireattack;
  frame = 0;
}

void obj_zadivadaz_haywire::step() {
  y = Approach(y, room_height() * 0.25, 2);
  if (sprite == spr_zadivadaz_haywire) {
    if (touching<obj_solid>(x + 5 * floatdir_, y)) floatdir_ = -floatdir_;
    x += 5 * floatdir_;
    return;
  }
  constexpr int drops_cog = 11;  // drawing
  if (picture() >= drops_cog && !shot_) {
    shot_ = true;
    make<obj_zadivadaz_cog>(x, y + 38);
  }
  if (at_last_frame()) sprite = spr_zadivadaz_haywire;
}

obj_zadivadaz_cog::obj_zadivadaz_cog() {
  sprite = spr_cog;
  frame_speed = 0;
  depth = -1;
}

void obj_zadivadaz_cog::create() {
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
  alarms[0] = 10;
}

void obj_zadivadaz_cog::alarm(int) {
  create_red_afterimage(x, y, sprite, frame, scale_x).playerid = this;
  alarms[0] = 10;
}

void obj_zadivadaz_cog::step() {
  BulletCatcher::step();
  snd_.sound_while(rolls_, x, y);
  if (rolls_) {
    x += 4 * facing();
    if (outside_room()) destroy(*this);
    return;
  }
  scr_collide();
  if (!stands()) return;
  rolls_ = true;
  frame_speed = 0.35;
  if (const auto* player = first<obj_player1>(); player && player->x != x) scale_x = sign(player->x - x);
}

void obj_zadivadaz_cog::destroyed() { create_debris(x, y, spr_boss_hit_debris); }

// ---- Background --------------------------------------------------------------------------------

void obj_zerodizazboss_p2background::draw() {
  constexpr int band = 12;
  for (int top = -96; top < room_height() + 100; top += band) {
    draw::pen = {.colour = rainbow(frame_clock.ms() / 10'000 + static_cast<double>(top) / screen_height), .alpha = 0.1};
    draw::rectangle(-100, top, room_width() + 200, band);
  }
  draw::pen = {};
}

void obj_zadivadazTVspawner::alarm(int) {
  auto& television = make<obj_zadivadazTV_bg>(-244, chance_of_looks.whole(-50, 224));
  television.spd = 1.5;
  television.frame = chance_of_looks.whole(0, television.frames() - 1);
  alarms[0] = 500;
}

obj_zadivadazTV_bg::obj_zadivadazTV_bg() {
  sprite = spr_bg_television;
  frame_speed = 0.35;
  depth = 200;
}
void obj_zadivadazTV_bg::step() {
  x += spd;
  if (x > room_width() + 250) remove(*this);
}
