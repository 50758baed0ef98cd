/*
 * Runs three helpers of the player: a priest whose cross circles him, warriors that follow him,
 * and a rat that fires a missile. The priest fills the player's `holycross`, and the cross lasts
 * until that count has run out. A pressed button makes a warrior and marks it in
 * `global.haswarrior`, which the warrior's `goes_on` reads. The rat fires once when the player
 * comes near and then falls out of the room, while its missile looks for enemies by itself.
 */
#include "level/objects/toys/allies.h"

#include <numbers>

#include "enemies/framework/remains.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/piece.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"

DEFINE_KIND(obj_crosspriest)
DEFINE_KIND(obj_crosspriest_cross)
DEFINE_KIND(obj_toppinwarriorbutton)
DEFINE_KIND(obj_toppinwarrior)
DEFINE_KIND(obj_vavevar_war)
DEFINE_KIND(obj_vavevar_warmissile)

// ---- The holy cross ----------------------------------------------------------------------------

obj_crosspriest::obj_crosspriest() {
  sprite = spr_crosspriest_idle;
  mask = spr_priest_idle;
  frame_speed = 0.35;
  depth = 8;
}

void obj_crosspriest::touch(obj_player& player) {
  // Set before the test below, so that touching a praying priest fills the time up again without a
  // second cross or tip.
  player.holycross = 300;
  if (sprite == spr_crosspriest_pray) return;
  sprite = spr_crosspriest_pray;
  frame = 0;
  sound_event_one_shot_3d("event:/sfx/misc/cross", x, y);
  auto* cross = instance_create_unique<obj_crosspriest_cross>(player.x, player.y);
  if (!cross) return;
  cross->playerid = player;
  if (!global.panic) create_transformation_tip(lang_get_value("crosspriesttip"));
}

void obj_crosspriest::step() {
  if (const auto* player = first<obj_player1>(); player && player->holycross <= 0) sprite = spr_crosspriest_idle;
}

obj_crosspriest_cross::obj_crosspriest_cross() {
  sprite = spr_crosspriest_cross;
  // Shown from its second step on, when it has already been moved to its place beside the player.
  visible = false;
  persistent = true;
}

void obj_crosspriest_cross::create() {
  snd_ = sound_event_create_instance("event:/sfx/pep/cross");
  scr_event_soundeffect(snd_, x, y);
}

void obj_crosspriest_cross::step() {
  if (!playerid || playerid->holycross <= 0) {
    create_particle(x, y, Puff::poof);
    return remove(*this);
  }
  // One round takes 2000 ms. At 500 ms the cross is 100 pixels to the right, at 1000 ms back in
  // the middle. The height swings twice as fast, which draws a lying figure of eight.
  const double turn = 2 * std::numbers::pi * frame_clock.ms() / 2000;
  const double before = xoffset;
  xoffset = 100 * std::sin(turn);
  x = playerid->x + xoffset;
  y = playerid->y + 20 * std::sin(2 * turn);
  // It passes behind him on the way left and in front of him on the way right.
  const bool is_behind_player = xoffset < before;
  depth = playerid->depth + (is_behind_player ? 10 : -10);
  sound_event_instance_set_3d_attributes(snd_, x, y);

  ++frames_;
  if (frames_ == 2) {
    visible = true;
    create_particle(x, y, Puff::poof);
  }
  if (frames_ % 15 == 0) playerid->flash = true;
  if (frames_ % 7 == 0) {
    const double across = chance_of_looks.whole(-20, 20);
    make<obj_parryeffect>(playerid->x + across, playerid->y + chance_of_looks.whole(-30, 30)).sprite = spr_crossshine;
  }
  const bool ends_soon = playerid->holycross < 100;
  // Changes every 10 frames: at `frames_` 110 to 119 the quotient 11 is odd and the cross is
  // faint, at 120 to 129 it is full again.
  alpha = ends_soon && frames_ / 10 % 2 == 1 ? 0.4 : 1;  // blinks
}

// ---- Warriors ----------------------------------------------------------------------------------

namespace {
struct WarriorLooks {
  Sprite idle, pose, run, hurt;
};
}  // namespace
#define WARRIOR(n) \
  {spr_toppinwarrior##n##_idle, spr_toppinwarrior##n##_pose, spr_toppinwarrior##n##_run, spr_toppinwarrior##n##_hurt}
// Warrior 1 is at index 0, hence the `toppinwarrior - 1` wherever this is read.
static const WarriorLooks warrior_looks[] = {WARRIOR(1), WARRIOR(2), WARRIOR(3), WARRIOR(4), WARRIOR(5)};
#undef WARRIOR

static void conjure_warrior(const Instance& at) {
  for (int i = 0; i < 6; ++i) {
    const Point place = somewhere_near(at, 50);
    make<obj_cloudeffect>(place.x, place.y).sprite = spr_baddiespawn;
  }
}

obj_toppinwarriorbutton::obj_toppinwarriorbutton() {
  sprite = spr_toppinwarriorbutton;
  depth = 10;
}

std::string obj_toppinwarriorbutton::complaint() const {
  return toppinwarrior < 1 || toppinwarrior > 5 ? "calls none of the warriors 1 to 5" : "";
}

void obj_toppinwarriorbutton::room_start() {
  if (global.baddieroom.holds(id())) remove(*this);
}

void obj_toppinwarriorbutton::step() {
  // One pixel higher, the button touches whoever stands on it. The complaint is tested here
  // because the alarm uses the number as an index, which has to lie within 1 to 5.
  if (sprite != spr_toppinwarriorbutton || !touching<obj_player>(x, y - 1) || !complaint().empty()) return;
  sprite = spr_toppinwarriorbutton_pressed;
  alarms[0] = 30;
}

void obj_toppinwarriorbutton::alarm(int) {
  global.haswarrior[toppinwarrior - 1] = true;
  make<obj_toppinwarrior>(x, y).toppinwarrior = toppinwarrior;
  conjure_warrior(*this);
  // Remembered, so that `room_start` removes the button when the player comes back.
  global.baddieroom.add(id());
  remove(*this);
}

bool obj_toppinwarrior::goes_on() const { return global.haswarrior[toppinwarrior - 1]; }

void obj_toppinwarrior::create() {
  obj_followcharacter::create();
  mask = spr_player_mask;
  frame_speed = 0.1;
  conjure_warrior(*this);
}

void obj_toppinwarrior::room_start() {
  visible = true;
  if (current_room() == "rank_room") remove(*this);
}

void obj_toppinwarrior::end_step() {
  // Taken before the base class moves the warrior; the difference tells whether he runs, and which
  // way he faces.
  const double before = x;
  obj_followcharacter::end_step();
  const auto* player = first<obj_player1>();
  if (!player) return;
  const WarriorLooks& looks = warrior_looks[toppinwarrior - 1];
  // Gives each warrior a depth of his own, from 10 to 14.
  depth = 9 + toppinwarrior;
  visible = player->visible;
  sprite = player->state == states::backbreaker ? looks.pose : x != before ? looks.run : looks.idle;
  if (x != before) scale_x = sign(x - before);
  else if (player->hsp == 0) scale_x = player->xscale;
  // The countdown stands last, so it runs only in frames in which he is seen running on the
  // ground. He leaves a cloud every 20 such frames.
  if (sprite == looks.run && visible && scr_solid(x, y + 1) && --steppy <= 0) {
    steppy = 20;
    make<obj_cloudeffect>(x, y + feet_below);
  }
}

void obj_toppinwarrior::destroyed() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  // Appears at the player's place, not at the warrior's own.
  auto& corpse = make<obj_shakeanddie>(player->x, player->y);
  corpse.sprite = warrior_looks[toppinwarrior - 1].hurt;
  corpse.scale_x = scale_x;
}

// ---- The rat missile ---------------------------------------------------------------------------

obj_vavevar_war::obj_vavevar_war() {
  sprite = spr_vavevar_war1;
  frame_speed = 0.35;
  depth = 8;
}

void obj_vavevar_war::step() {
  // The picture doubles as the state: with spr_vavevar_war1 the rat still waits, and after `fire`
  // it is in flight.
  if (sprite == spr_vavevar_war1) {
    const auto* player = first<obj_player1>();
    if (player && distance_to_pos(x, y, player->x, player->y, 250, 150)) fire();
    return;
  }
  if (at_last_frame()) frame_speed = 0;
  x += hsp;
  y += vsp;
  vsp = Approach(vsp, 20, grav);
  if (y > room_height() + 200) remove(*this);
}

void obj_vavevar_war::fire() {
  sprite = spr_vavevar_war2;
  frame = 0;
  depth = -100;
  // The shot throws the rat backwards: facing right, it flies left.
  hsp = -8 * facing();
  vsp = -12;
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
  make<obj_vavevar_warmissile>(x + 60 * facing(), y + 8).angle = facing() > 0 ? 0 : 180;
}

obj_vavevar_warmissile::obj_vavevar_warmissile() {
  sprite = spr_vavevar_warmissile;
  frame_speed = 0.35;
  depth = -10;
}

void obj_vavevar_warmissile::step() {
  constexpr double degree = std::numbers::pi / 180;
  // Keeps its target as long as that exists, and then takes the nearest enemy.
  if (!baddieID) baddieID = nearest<obj_baddie>(x, y);
  // The vertical difference is turned round because y grows downwards while angles count upwards:
  // an enemy 100 pixels to the right and 100 above lies at 45 degrees. The missile turns by 2
  // degrees a frame, so it flies in curves.
  if (baddieID) angle = cycle(angle_rotate(angle, std::atan2(y - baddieID->y, baddieID->x - x) / degree, 2), 0, 360);
  x += 6 * std::cos(angle * degree);
  y -= 6 * std::sin(angle * degree);
  if (++frames_ % 6 == 0) create_particle(x, y, Puff::step);
  auto* enemy = touching<obj_baddie>();
  if (enemy) {
    sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
    destroy(*enemy);
  }
  // Leaving the room also ends in `destroyed`, so the explosion and the rat come without a hit
  // too.
  if (enemy || outside_room()) destroy(*this);
}

void obj_vavevar_warmissile::destroyed() {
  make<obj_playerexplosion>(x, y);
  sound_event_one_shot_3d("event:/sfx/misc/explosion", x, y);
  const int direction = angle <= 90 ? 1 : -1;
  auto& rat = make<obj_sausageman_dead>(x, y);
  rat.sprite = spr_lonebrick_hurt;
  rat.depth = -200;
  rat.hsp = 8 * direction;
  rat.vsp = -12;
  rat.scale_x = -direction;
  // Gamepads shake only for an explosion in the view or close to it.
  if (outside_view(78)) return;
  for (int pad : {0, 1}) GamepadSetVibration(pad, 1, 1, 0.9);
}
