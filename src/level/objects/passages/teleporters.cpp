#include "level/objects/passages/teleporters.h"

#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/piece.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_teleporter)

obj_teleporter::obj_teleporter() {
  sprite = spr_teleporter;
  frame_speed = 0.35;
}

std::string obj_teleporter::complaint() const {
  return start && !way_out() ? "has no way out with trigger " + std::to_string(trigger) : "";
}

void obj_teleporter::room_start() {
  if (start) return;
  sprite = spr_teleportmachine;
  depth = 50;
}

// The last one, if there are several.
const obj_teleporter* obj_teleporter::way_out() const {
  const obj_teleporter* last = nullptr;
  for (const auto& pad : all<obj_teleporter>())
    if (!pad.start && pad.trigger == trigger) last = &pad;
  return last;
}

static void sparkle(const Instance& pad) {
  for (int i = 0; i < 8; ++i) create_particle(pad.x, pad.y, Puff::teleport, 50);
}
static void flash(const obj_player& player) {
  make<obj_parryeffect>(player.x, player.y).sprite = spr_vavazuzteleporteffect;
}

obj_teleporter::Move obj_teleporter::move_of(const obj_player& player) {
  return {.state = player.state,
          .movespeed = player.movespeed,
          .grav = player.grav,
          .frame = player.frame,
          .freefallsmash = player.freefallsmash,
          .sprite = player.sprite};
}

void obj_teleporter::go_on(obj_player& player, const Move& move) {
  player.state = move.state;
  player.movespeed = move.movespeed;
  player.grav = move.grav;
  player.frame = move.frame;
  player.freefallsmash = move.freefallsmash;
  player.sprite = move.sprite;
}

// Keeps the player from being hurt on the way, and for a moment longer.
static void keep_safe(obj_player& player) {
  player.alarms[obj_player::hurt_ends] = 100;
  player.alarms[obj_player::safety_ends] = 50;
  player.alarms[obj_player::blink_off] = 2;
  player.hurted = true;
}

void obj_teleporter::touch(obj_player& player) {
  if (!start || traveller_ || !way_out() || player.beyond_reach() || player.state == states::backbreaker) return;
  sound_event_one_shot_3d("event:/sfx/misc/teleporterstart", x, y);
  traveller_ = player;
  before_ = move_of(player);
  sparkle(*this);
  flash(player);
  alarms[arrives] = 25;

  player.tauntstoredstate = player.state;
  player.state = states::teleport;
  player.visible = false;
  player.hsp = player.vsp = player.movespeed = player.grav = 0;
  keep_safe(player);
}

void obj_teleporter::swallow(Thing& flying) {
  if (!start || ball_ || !way_out()) return;
  ball_ = flying;
  flying.visible = false;
  flying.hsp = flying.vsp = 0;
  sparkle(*this);
  alarms[ball_arrives] = 35;
}

void obj_teleporter::step() {
  if (traveller_) traveller_->hsp = traveller_->vsp = traveller_->movespeed = 0;
}

void obj_teleporter::alarm(int which) {
  const auto* there = way_out();
  if (!there) return;
  if (which == ball_arrives && ball_) let_ball_out(*there);
  if (which == arrives && traveller_) {
    traveller_->x = there->x;
    traveller_->y = there->y - 20;
    alarms[lets_go] = 10;
  }
  if (which == lets_go && traveller_) {
    sparkle(*there);
    let_out(*traveller_);
    traveller_.reset();
  }
}

void obj_teleporter::let_ball_out(const obj_teleporter& there) {
  ball_->x = there.x;
  ball_->y = there.y - 20;
  ball_->visible = true;
  if (ball_->touching<obj_solid>()) --ball_->y;
  ball_.reset();
  for (int i = 0; i < 8; ++i) {
    const Point place = somewhere_near(there, 50);
    make<obj_cloudeffect>(place.x, place.y).sprite = spr_teleporteffect;
  }
}

void obj_teleporter::let_out(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/misc/teleporterend", player.x, player.y);
  player.visible = true;
  go_on(player, before_);
  flash(player);
  if (player.touching<obj_solid>()) --player.y;
  const bool slams_on = before_.freefallsmash >= 12;  // a fall that was long enough to break metal
  if (!slams_on) return;
  if (auto* metal = player.touching<obj_metalblock>(player.x, player.y + 4)) destroy(*metal);
}
