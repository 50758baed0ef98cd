/*
 * The player presses a button by standing on it, and 30 frames later it makes way for a numbered
 * warrior. The button sets that warrior's flag in `global.haswarrior`, which `goes_on` reads. The
 * warrior leaves its movement to `obj_followcharacter`, and then picks its picture from how far it
 * moved and what the player is doing.
 */
#include "level/objects/toys/warriors.h"

#include "enemies/framework/remains.h"
#include "global.h"
#include "level/objects/piece.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_toppinwarriorbutton)
DEFINE_KIND(obj_toppinwarrior)

static const auto& looks_of(const obj_toppinwarrior& warrior) {
  static const struct {
    Sprite idle, pose, run, hurt;
  } looks[] = {
      {spr_toppinwarrior1_idle, spr_toppinwarrior1_pose, spr_toppinwarrior1_run, spr_toppinwarrior1_hurt},
      {spr_toppinwarrior2_idle, spr_toppinwarrior2_pose, spr_toppinwarrior2_run, spr_toppinwarrior2_hurt},
      {spr_toppinwarrior3_idle, spr_toppinwarrior3_pose, spr_toppinwarrior3_run, spr_toppinwarrior3_hurt},
      {spr_toppinwarrior4_idle, spr_toppinwarrior4_pose, spr_toppinwarrior4_run, spr_toppinwarrior4_hurt},
      {spr_toppinwarrior5_idle, spr_toppinwarrior5_pose, spr_toppinwarrior5_run, spr_toppinwarrior5_hurt},
  };
  // Warriors count from 1 and the table from 0, so warrior 5 takes entry 4. A number outside 1 to
  // 5 would read beyond the table.
  return looks[warrior.toppinwarrior - 1];
}

static void raise_clouds(const Instance& at) {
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
  // The running alarm doubles as the pressed state. Without this test, a player who stays on the
  // button would restart the 30 frames in every step.
  const bool is_pressed = alarms[warrior_appears].running();
  if (is_pressed || !complaint().empty() || !touching<obj_player>(x, y - 1)) return;
  sprite = spr_toppinwarriorbutton_pressed;
  alarms[warrior_appears] = 30;
}

void obj_toppinwarriorbutton::alarm(int) {
  global.haswarrior[toppinwarrior - 1] = true;
  make<obj_toppinwarrior>(x, y).toppinwarrior = toppinwarrior;
  raise_clouds(*this);  // on top of those that the warrior has raised itself
  // Remembering the id makes `room_start` remove the button at later visits, so it calls its
  // warrior once.
  global.baddieroom.add(id());
  remove(*this);
}

bool obj_toppinwarrior::goes_on() const { return global.haswarrior[toppinwarrior - 1]; }

void obj_toppinwarrior::create() {
  obj_followcharacter::create();
  mask = spr_player_mask;
  frame_speed = 0.1;
  raise_clouds(*this);
}

// Unlike other followers, the warrior keeps its place and its trail when the room changes.
void obj_toppinwarrior::room_start() {
  visible = true;
  if (current_room() == "rank_room") remove(*this);
}

void obj_toppinwarrior::end_step() {
  // The inherited step moves the warrior, so its old place must be noted before that call.
  const double before = x;
  obj_followcharacter::end_step();
  const auto* player = first<obj_player1>();
  if (!player) return;
  visible = player->visible;
  // Warriors 1 to 5 get depths 10 to 14, so no two numbers share one.
  depth = 9 + toppinwarrior;
  const bool moves = x != before;
  if (moves) scale_x = sign(x - before);
  else if (player->hsp == 0) scale_x = player->xscale;

  const auto& looks = looks_of(*this);
  if (player->state == states::backbreaker) {
    sprite = looks.pose;
  } else if (!moves) {
    sprite = looks.idle;
  } else {
    sprite = looks.run;
    if (visible && scr_solid(x, y + 1)) raise_dust();
  }
}

void obj_toppinwarrior::raise_dust() {
  // After a cloud the count starts at 20, so the next one comes at the twentieth running frame on
  // the ground.
  --steppy;
  if (steppy > 0) return;
  steppy = 20;
  make<obj_cloudeffect>(x, y + feet_below);
}

// The warrior falls where the player is, not where it was.
void obj_toppinwarrior::destroyed() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  auto& corpse = make<obj_shakeanddie>(player->x, player->y);
  corpse.sprite = looks_of(*this).hurt;
  corpse.scale_x = scale_x;
}
