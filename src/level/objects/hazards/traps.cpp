#include "level/objects/hazards/traps.h"

#include "frame/utilities.h"
#include "global.h"
#include "input/icons.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/hazards/haystack.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/piece.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_icicle_spawner)
DEFINE_KIND(obj_icicle)
DEFINE_KIND(obj_pizzaarrowtrap)
DEFINE_KIND(obj_pizzaarrow)
DEFINE_KIND(obj_crashplaneblock)
DEFINE_KIND(obj_crashingplane)
DEFINE_KIND(obj_mine)
DEFINE_KIND(obj_beartrap)
DEFINE_KIND(obj_press)
DEFINE_KIND(obj_movingoutlet)
DEFINE_KIND(obj_pizzacutter1)
DEFINE_KIND(obj_pizzacutterthwomp1)
DEFINE_KIND(obj_pizzacutter2)
DEFINE_KIND(obj_destroyable_respawner)

// ---- Icicles, arrows and a plane ---------------------------------------------------------------

obj_icicle_spawner::obj_icicle_spawner() {
  sprite = spr_icicle_spawner;
  depth = 1;
}
void obj_icicle_spawner::step() {
  if (!global.panic || --delay > 0) return;
  delay = 300;
  make<obj_icicle>(x, y);
}

obj_icicle::obj_icicle() {
  sprite = spr_icicle;
  depth = 2;
}
void obj_icicle::step() {
  y += 5;
  if (outside_room()) return remove(*this);
  if (!touching<obj_solid>()) return;
  for (int i = 0; i < 3; ++i) create_debris(x + 16, y + 48, spr_iceblock_debris);
  sound_event_one_shot_3d("event:/sfx/misc/breakice", x, y);
  remove(*this);
}

obj_pizzaarrowtrap::obj_pizzaarrowtrap() { sprite = spr_pizzaarrowtrap; }

// Looks 500 pixels ahead, along four lines that divide its height.
bool obj_pizzaarrowtrap::sees_player() const {
  for (int line = 0; line < 4; ++line) {
    const double height = y + line * sprite->height * scale_y / 4;
    if (any_on_line<obj_player>({x, height}, {x + 500 * sign(scale_x), height})) return true;
  }
  return false;
}

void obj_pizzaarrowtrap::step() {
  if (cooldown > 0) {
    --cooldown;
    return;
  }
  if (!sees_player()) return;
  cooldown = 100;
  const int facing = sign(scale_x);
  make<obj_pizzaarrow>(x + 32 * facing, y + 32).scale_x = facing;
  sound_event_one_shot_3d("event:/sfx/enemies/noisegoblinbow", x, y);
}

obj_pizzaarrow::obj_pizzaarrow() {
  sprite = spr_pizzaarrow;
  frame_speed = 0.35;
}
void obj_pizzaarrow::step() {
  const int old_x = pixel(x), new_x = old_x + 5 * facing();
  x = new_x;
  for (auto& player : all_in<obj_player>({std::min(old_x, new_x), pixel(y), std::max(old_x, new_x), pixel(y)}))
    player.scr_hurtplayer(*this);
  if (scr_solid(x + facing(), y) || outside_room()) remove(*this);
}

obj_crashplaneblock::obj_crashplaneblock() {
  sprite = spr_crashplaneblock;
  visible = true;
}
void obj_crashplaneblock::step() {
  if (const auto* player = touching<obj_player>(x, y + 1))
    instance_create_unique<obj_crashingplane>(player->x, player->y);
}

obj_crashingplane::obj_crashingplane() {
  sprite = spr_crashingplane;
  frame_speed = 0.35;
}
void obj_crashingplane::step() {
  constexpr int height_of_crash = 750;  // pixels from the top of the room
  x -= 1;
  y += 6;
  if (y <= height_of_crash) return;
  shake(20, 40);
  scr_event_soundeffect(global.snd_explosion, x, y);
  remove(*this);
}

// ---- Mines and bear traps ----------------------------------------------------------------------

obj_mine::obj_mine() {
  sprite = spr_mine;
  frame_speed = 0;
  depth = -5;
}
void obj_mine::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}
void obj_mine::touch(obj_player&) {
  if (alarms[0].running()) return;
  sound_event_one_shot_3d("event:/sfx/misc/mine", x, y);
  frame_speed = 0.35;
  alarms[0] = static_cast<int>(std::ceil((frames() - 1) / frame_speed));
}
void obj_mine::destroyed() {
  if (global.saveroom.add(id())) make<obj_canonexplosion>(x, y);
}

obj_beartrap::obj_beartrap() {
  sprite = spr_beartrap;
  frame_speed = 0;
  depth = -8;
}

void obj_beartrap::snap_shut(obj_player& player) {
  make<obj_press>(x, y - 75).ID = this;
  player.sprite = player.spr_hurt;
  make<obj_spikehurteffect>(player.x, player.y);
  sound_event_one_shot_3d("event:/sfx/pep/hurt", x, y);
}

void obj_beartrap::touch(obj_player& player) {
  if (drop || player.in(states::gotoplayer, states::debugstate)) return;
  if (player.state != states::bossintro) snap_shut(player);
  caught_ = player;
  player.state = states::bossintro;
  player.hsp = 0;
  const bool hops = player.grounded && (player.key_jump || player.key_attack2 || player.key_slap2);
  if (!hops) return;
  player.vsp = -4;
  press += 2;
}

void obj_beartrap::step() {
  if (drop) {
    vsp = std::min(vsp + grav, 20.0);
    y += vsp;
    if (outside_room()) remove(*this);
  } else if (caught_) {
    frame_speed = at_last_frame() ? 0 : 0.35;
    y = caught_->y;
    drop = press >= enough;
    if (!drop) return;
    caught_->state = states::hurt;
    caught_->frame = 0;
    caught_->alarms[obj_player::hurt_ends] = 60;
  }
}

obj_press::obj_press() { depth = -500; }
void obj_press::step() {
  if (!ID || ID->press >= obj_beartrap::enough) remove(*this);
}
void obj_press::draw() {
  const double wiggle = Wave(-2, 2, 0.2, 0), hop = Wave(-4, 4, 0.5, 0);
  if (const auto icon = qfn_get_tutorial_icon(bind::player_jump))
    draw_icon(*icon, x - icon->width() / 2 + wiggle, y - 16 + hop);
}

// ---- Power outlets and pizza cutters -----------------------------------------------------------

obj_movingoutlet::obj_movingoutlet() {
  sprite = spr_movingoutlet;
  frame_speed = 0.35;
  depth = 1;
}
void obj_movingoutlet::alarm(int) {
  spd = -spd;
  alarms[0] = turning_time;
}

void obj_movingoutlet::touch(obj_player& player) {
  if (player.state == states::bombpep && !player.hurted) {
    make<obj_bombexplosion>(player.x, player.y);
    return;
  }
  const bool can_be_hurt = !player.in(states::hurt, states::bump) && !player.hurted && !player.cutscene &&
                           !player.is(traits::out_of_play);
  if (take_form_off(player)) {
    player.state = states::bump;
    player.hsp = player.x < x ? -5 : 5;
    player.vsp = -3;
  } else if (can_be_hurt) {
    shock(player);
  } else {
    return;
  }
  player.frame = 0;
  player.flash = true;
  sound_event_one_shot_3d("event:/sfx/enemies/pizzardelectricity", x, y);
}

bool obj_movingoutlet::take_form_off(obj_player& player) const {
  if (player.is(traits::knight) && player.state != states::knightpepbump && !player.cutscene) {
    for (int i = 0; i < 6; ++i) make<obj_knightdebris>(player.x, player.y).frame = i;
  } else if (player.state == states::boxxedpep) {
    for (int i = 0; i < 5; ++i) make<obj_boxxeddebris>(player.x, player.y).frame = i;
  } else if (player.in(states::cheesepep, states::cheesepepstick)) {
    player.grav = 0.5;
    for (int i = 0; i < 8; ++i) {
      auto& crumb = create_debris(player.x, player.y, spr_cheeseball_debris);
      crumb.hsp = chance_of_looks.real(-3, 3);
      crumb.vsp = chance_of_looks.real(-5, 0);
    }
  } else {
    return false;
  }
  player.sprite = player.spr_bump;
  return true;
}

void obj_movingoutlet::shock(obj_player& player) const {
  player.alarms[obj_player::hurt_ends] = 60;
  player.alarms[obj_player::safety_ends] = 120;
  player.hurted = true;
  player.state = states::hurt;
  player.sprite = player.xscale == scale_x ? player.spr_hurtjump : player.spr_hurt;
  player.movespeed = 8;
  player.vsp = -5;
  global.collect = std::max(global.collect - 100, 0);
  for (int i = 0; i < 12 && global.collect > 0; ++i) make<obj_pizzaloss>(player.x, player.y);
  make<obj_spikehurteffect>(player.x, player.y);
}

obj_pizzacutter1::obj_pizzacutter1() {
  sprite = spr_pizzacutter1;
  depth = -2;
}
void obj_pizzacutter1::step() {
  if (current_room() != "rm_editor") angle = cycle(angle + spinspeed, 0, 360);
}

obj_pizzacutterthwomp1::obj_pizzacutterthwomp1() {
  sprite = spr_pizzacutterthwomp1;
  grav = 0;
}
void obj_pizzacutterthwomp1::room_start() {
  Thing::room_start();
  const double highest = y - sprite->origin_y;  // the upper end of the rod
  ceiling_ = y;
  while (ceiling_ > highest && !scr_solid(x, ceiling_ - 1)) --ceiling_;
  ceiling_ += box().top - y;
}
void obj_pizzacutterthwomp1::step() {
  constexpr int travel = 40;  // pixels
  if (y <= start_y) vsp = 1;
  if (y >= start_y + travel) vsp = -1;
  scr_collide();
}
void obj_pizzacutterthwomp1::draw() {
  const double top = y - sprite->origin_y, hidden = std::max(ceiling_ - top, 0.0);
  draw::sprite_part(sprite, 0, 0, hidden, sprite->width, sprite->height - hidden, x - sprite->origin_x, top + hidden);
}

obj_pizzacutter2::obj_pizzacutter2() {
  sprite = spr_pizzacutter2;
  frame_speed = 0.35;
  depth = -3;
}
void obj_pizzacutter2::step() {
  if (const auto* hub = touching<obj_pizzacutter1>()) angle = hub->angle;
  if (const auto* carrier = touching<obj_pizzacutterthwomp1>()) {
    x = carrier->x;
    y = carrier->y + 120;  // the lower end of the carrier
  }
}

// ---- Blocks that come back ---------------------------------------------------------------------

// A player who crouches there needs the place for his full height.
bool obj_destroyable_respawner::place_is_free() const {
  if (touching<obj_haystack>()) return false;
  for (const auto& player : all<obj_player>())
    if (spr_player_mask->box.moved(pixel(player.x), pixel(player.y)).touches(box())) return false;
  return true;
}

void obj_destroyable_respawner::step() {
  if (spawn_buffer > 0) --spawn_buffer;
  if (spawn_buffer > 0 || !content) return;
  if (!sprite) sprite = std::unique_ptr<Instance>(content->build())->sprite;  // gives the box of the place
  if (!place_is_free()) return;
  Instance& restored = make(*content, x, y);
  restored.scale_x = scale_x;
  restored.scale_y = scale_y;
  if (sprite) restored.sprite = sprite;
  create_particle(restored.x, restored.y, Puff::poof);
  remove(*this);
}
