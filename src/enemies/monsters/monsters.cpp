#include "enemies/monsters/monsters.h"

#include "enemies/framework/remains.h"
#include "enemies/monsters/jumpscare.h"
#include "enemies/monsters/sentries.h"
#include "engine/draw.h"
#include "frame/marks.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/escape.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/monster_ground.h"
#include "level/objects/blocks/space_blocks.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_monster)
DEFINE_KIND(obj_robotmonster)
DEFINE_KIND(obj_hillbillymonster)
DEFINE_KIND(obj_puppetmonster)

// ---- What the four monsters share --------------------------------------------------------------

void obj_monster::room_start() {
  if (!escape) return;
  make<obj_escapespawn>(x, y).baddieID = this;
  put_to_sleep(*this);
}

void obj_monster::go_home() {
  x = start_x;
  y = start_y;
  hsp = vsp = 0;
  grav = std::abs(grav);
  ys = 1;
  state = states::monsteridle;
  sprite = spr_introidle;
  sound_loop(false);
}

void obj_monster::sound_loop(bool heard) {
  if (!heard) return sound_event_instance_stop(snd);
  if (!sound_event_instance_is_playing(snd)) sound_event_instance_play(snd);
  sound_event_instance_set_3d_attributes(snd, x, y);
}

void obj_monster::rest_or_wake_up() {
  hsp = 0;
  if (state == states::monsteridle) {
    sprite = spr_introidle;
  } else if (sprite != spr_intro) {
    sprite = spr_intro;
    frame = 0;
  } else if (at_last_frame()) {
    state = states::monsterchase;
    sprite = chasespr;
  }
}

static bool safe_from_monsters(const obj_player& player) {
  for (const auto& portal : all<obj_secretportal>())
    if (portal.touched) return true;
  return exists<obj_fadeout>() || exists<Interlude>() || player.cutscene || player.beyond_reach();
}

// The second secret room has a puzzle of levers and patrollers, which every catch resets.
static void reset_puzzle() {
  if (current_room() != "kidsparty_secret2") return;
  global.spaceblockswitch = true;
  for (auto& lever : all<obj_spaceblockswitch>()) lever.sprite = spr_switchblock_happy;
  for (auto& patroller : all<obj_patroller>()) {
    patroller.x = patroller.start_x;
    patroller.y = patroller.start_y;
    patroller.walk_on();
  }
}

// Catches the player: a jump scare begins.
void obj_monster::touch(obj_player& player) {
  if (!catches() || safe_from_monsters(player)) return;
  reset_puzzle();
  auto& scare = make<obj_jumpscare>(x, y);
  scare.monsterid = monsterid;
  const bool was_scared_here = std::ranges::count(global.scarerooms, current_room());
  scare.oktoberfest = was_scared_here && chance.real(0, 100) <= 10;  // a joke
  sound_event_one_shot(scare.oktoberfest ? "event:/sfx/voice/yodeling" : "event:/sfx/enemies/jumpscare");
  ds_list_add_unique(global.scarerooms, current_room());
}

void obj_monster::touch(obj_shotgunbullet&) { destroy(*this); }

void obj_monster::end_step() {
  if (y <= room_height() + 2 * sprite->height) return;
  destroy(*this);
  if (const auto* player = first<obj_player1>()) sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, player->y);
  shake(5, 15);
}

void monster_remains(const Instance& killed, Sprite body) {
  for (int i = 0; i < 3; ++i) scatter_debris(killed.x, killed.y, spr_monster_debris);
  sound_event_one_shot_3d("event:/sfx/enemies/kill", killed.x, killed.y);
  make<obj_bangeffect>(killed.x, killed.y);
  shake(3, 3);
  make<obj_sausageman_dead>(killed.x, killed.y).sprite = body;
}

void obj_monster::destroyed() {
  monster_remains(*this, spr_dead);
  if (global.panic) {
    const bool is_first_death = global.baddieroom.add(id());
    if (is_first_death) notification_push(Notice::monster_destroyed, {own_kind()});
  }
  ++global.combo;
  ++global.enemykilled;
  global.combotime = full_combotime;
}

// On the ceiling, and on the way there, the picture is lower, so that its feet are at the top of the box.
void obj_monster::draw() {
  const bool belongs_to_ceiling = grav < 0;
  const double lowered = belongs_to_ceiling ? 22 : 0;  // pixels
  draw::sprite(sprite, frame, x, y + lowered, {.scale_x = scale_x, .scale_y = 1.0 * ys});
}

// ---- The robot, and what the other monsters that walk have from it -----------------------------

obj_robotmonster::obj_robotmonster() {
  sprite = spr_introidle = spr_robotmonster_introidle;
  spr_intro = spr_robotmonster_intro;
  idlespr = spr_robotmonster_idle;
  chasespr = spr_monstershroom_chase;
  spr_dead = spr_robotmonster_dead;
  footfall = {.sound = "event:/sfx/monsters/robotstep", .left = 2, .right = 7};
}

void obj_robotmonster::step() {
  const auto* target = first<obj_player1>();
  if (state == states::monsteridle || state == states::monsteralert) rest_or_wake_up();
  else if (target) chase(*target);
  raise_dust();
  sound_footfall();
  scr_monster_collide(*this);
}

void obj_robotmonster::walk_at(const obj_player& target, bool standing) {
  if (standing) {
    if (const int side = sign(target.x - x)) scale_x = side;
    hsp = std::abs(target.x - x) > 50 ? movespeed * facing() : Approach(hsp, 0, 0.5);
  }
  sprite = hsp == 0 ? idlespr : chasespr;
}

bool obj_robotmonster::wall_ahead(double by) const {
  return touching<obj_monstersolid>(x + by, y) && !touching<obj_monsterslope>(x + by, y);
}

void obj_robotmonster::break_through() {
  if (auto* block = touching<obj_destructibles>(x + hsp, y)) destroy(*block);
  if (auto* spike = touching<obj_spike>(x + hsp, y)) destroy(*spike);
}

void obj_robotmonster::chase(const obj_player& target) {
  walk_at(target, grounded);
  if (wall_ahead(hsp)) {
    hsp = 0;
    sprite = idlespr;
  }
  if (!grounded) sprite = spr_monstershroom_fall;
  break_through();
}

void obj_robotmonster::raise_dust() {
  constexpr int feet_above = 24;  // pixels up to the ceiling on which it walks
  const int feet = hangs() ? -feet_above : feet_below;
  const bool raises_dust = state == states::monsterchase && at_last_frame() && hsp != 0;
  if (raises_dust && !raised_dust_) create_particle(x, y + feet, Puff::step);
  raised_dust_ = raises_dust;
}

void obj_robotmonster::sound_footfall() {
  const bool foot_is_down = sprite == chasespr && (picture() == footfall.left || picture() == footfall.right);
  if (foot_is_down && !foot_was_down_ && footfall.sound) sound_event_one_shot_3d(footfall.sound, x, y);
  foot_was_down_ = foot_is_down;
}

// ---- The sausage -------------------------------------------------------------------------------

obj_hillbillymonster::obj_hillbillymonster() {
  monsterid = hillbilly;
  sprite = spr_introidle = spr_hillbillymonster_introidle;
  spr_intro = spr_hillbillymonster_intro;
  chasespr = spr_hillbilly_chase;
  spr_dead = spr_hillbillymonster_dead;
  footfall = {.sound = "event:/sfx/monsters/sausagestep", .left = 3, .right = 9};
}

void obj_hillbillymonster::chase(const obj_player& target) {
  constexpr double top_speed = 8, skid = -4, gain = 0.1;  // pixels a frame; `skid`: after a turn
  const bool is_past_target = (target.x - x) * facing() < 0;
  if (is_past_target) {
    scale_x = -facing();
    movespeed = skid;
  }
  movespeed = Approach(movespeed, top_speed, gain);
  hsp = movespeed * facing();
  break_through();
}

void obj_hillbillymonster::step() {
  obj_robotmonster::step();
  if (sprite == chasespr && !alarms[0].running()) alarms[0] = 15;
}

void obj_hillbillymonster::alarm(int) {
  if (sprite == chasespr) create_debris(x, y - 25, spr_hillbillymonster_blood);
}

// ---- The puppet --------------------------------------------------------------------------------

obj_puppetmonster::obj_puppetmonster() {
  monsterid = puppet;
  movespeed = 6;
  sprite = spr_introidle = spr_puppetmonster_introidle;
  spr_intro = spr_puppetmonster_intro;
  chasespr = spr_monstertomato_chase;
  spr_dead = spr_puppetmonster_dead;
}

void obj_puppetmonster::create() { snd = sound_event_create_instance("event:/sfx/monsters/puppetfly"); }

void obj_puppetmonster::step() {
  const auto* target = first<obj_player1>();
  if (state != states::monsterchase || !target) return rest_or_wake_up();
  const double dx = target->x - x, dy = target->y - y;
  if (std::abs(dx) >= 8 || std::abs(dy) >= 8) {
    const double share = movespeed / std::hypot(dx, dy);
    x += dx * share;
    y += dy * share;
  }
  if (dx != 0) scale_x = sign(dx);
  depth = -100;
  sound_loop(true);
}

void obj_puppetmonster::draw() {
  if (state == states::monsteridle)
    draw::sprite(spr_puppet_string, 0, x, y, {.scale_y = y / spr_puppet_string->height});
  obj_monster::draw();
}
