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
  return start && !exit() ? "has no way out with trigger " + std::to_string(trigger) : "";
}

void obj_teleporter::room_start() {
  if (start) return;
  sprite = spr_teleportmachine;
  depth = 50;
}

const obj_teleporter* obj_teleporter::exit() const {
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

void obj_teleporter::touch(obj_player& traveller) {
  if (!start || player || !exit() || traveller.beyond_reach() || traveller.state == states::backbreaker) return;
  sound_event_one_shot_3d("event:/sfx/misc/teleporterstart", x, y);
  player = traveller;
  stored = {traveller.state, traveller.movespeed,     traveller.grav,
            traveller.frame, traveller.freefallsmash, traveller.sprite};
  sparkle(*this);
  flash(traveller);
  alarms[arrives] = 25;

  traveller.tauntstoredstate = traveller.state;
  traveller.state = states::teleport;
  traveller.visible = false;
  traveller.hsp = traveller.vsp = traveller.movespeed = traveller.grav = 0;
  traveller.alarms[obj_player::hurt_ends] = 100;
  traveller.alarms[obj_player::safety_ends] = 50;
  traveller.alarms[obj_player::blink_off] = 2;
  traveller.hurted = true;
}

void obj_teleporter::swallow(Thing& flying) {
  if (!start || ball || !exit()) return;
  ball = flying;
  flying.visible = false;
  flying.hsp = flying.vsp = 0;
  sparkle(*this);
  alarms[ball_arrives] = 35;
}

void obj_teleporter::step() {
  if (player) player->hsp = player->vsp = player->movespeed = 0;
}

void obj_teleporter::alarm(int which) {
  const auto* there = exit();
  if (!there) return;
  if (which == ball_arrives && ball) let_ball_out(*there);
  if (which == arrives && player) {
    player->x = there->x;
    player->y = there->y - 20;
    alarms[lets_go] = 10;
  }
  if (which == lets_go && player) {
    sparkle(*there);
    give_back(*player);
    player.reset();
  }
}

void obj_teleporter::let_ball_out(const obj_teleporter& there) {
  ball->x = there.x;
  ball->y = there.y - 20;
  ball->visible = true;
  if (ball->touching<obj_solid>()) --ball->y;
  ball.reset();
  for (int i = 0; i < 8; ++i) {
    const Point place = somewhere_near(there, 50);
    make<obj_cloudeffect>(place.x, place.y).sprite = spr_teleporteffect;
  }
}

void obj_teleporter::give_back(obj_player& traveller) {
  sound_event_one_shot_3d("event:/sfx/misc/teleporterend", traveller.x, traveller.y);
  traveller.visible = true;
  traveller.state = stored.state;
  traveller.movespeed = stored.movespeed;
  traveller.grav = stored.grav;
  traveller.frame = stored.frame;
  traveller.sprite = stored.sprite;
  traveller.freefallsmash = stored.freefallsmash;
  flash(traveller);
  if (traveller.touching<obj_solid>()) --traveller.y;
  if (stored.freefallsmash >= 12)
    if (auto* metal = traveller.touching<obj_metalblock>(traveller.x, traveller.y + 4)) destroy(*metal);
}
