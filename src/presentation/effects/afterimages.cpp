#include "presentation/effects/afterimages.h"

#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "player/core/looks.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"

DEFINE_KIND(obj_afterimagecontroller)

// ---- Making them -------------------------------------------------------------------------------

static afterimage_record& add(afterimage_record record) { return global.afterimage_list.emplace_back(record); }

afterimage_record& create_afterimage(double x, double y, Sprite sprite, double frame) {
  return add({.x = x, .y = y, .sprite = sprite, .frame = frame,
              .tint = chance_of_looks.one_of({afterimage_color1, afterimage_color2})});
}

afterimage_record& create_mach3effect(double x, double y, Sprite sprite, double frame, bool plain) {
  return add({.x = x, .y = y, .sprite = sprite, .frame = frame,
              .identifier = plain ? afterimages::plain : afterimages::mach,
              .playerid = first<obj_player1>(),
              .tint = chance_of_looks.one_of({mach_color1, mach_color2})});
}

void create_heatattack_afterimage(double x, double y, Sprite sprite, double frame, double xscale) {
  constexpr double speed = 6;
  for (const Point way : {Point{speed, 0}, {-speed, 0}, {0, speed}, {0, -speed}})
    add({.x = x, .y = y, .sprite = sprite, .frame = frame, .scale_x = xscale, .identifier = afterimages::heat,
         .hsp = way.x, .vsp = way.y, .tint = afterimage_color1, .life = 8, .blink_start = -1});
}

static afterimage_record& add_fading(int kind, double x, double y, Sprite sprite, double frame, double xscale) {
  return add({.x = x, .y = y, .sprite = sprite, .frame = frame, .scale_x = xscale, .identifier = kind,
              .alpha = 0.8, .life = -1, .blink_start = -1});
}
afterimage_record& create_firemouth_afterimage(double x, double y, Sprite sprite, double frame, double xscale) {
  return add_fading(afterimages::fire, x, y, sprite, frame, xscale);
}
afterimage_record& create_blue_afterimage(double x, double y, Sprite sprite, double frame, double xscale) {
  return add_fading(afterimages::blue, x, y, sprite, frame, xscale);
}
afterimage_record& create_red_afterimage(double x, double y, Sprite sprite, double frame, double xscale) {
  return add_fading(afterimages::red, x, y, sprite, frame, xscale);
}
afterimage_record& create_blur_afterimage(double x, double y, Sprite sprite, double frame, double xscale) {
  return add_fading(afterimages::blur, x, y, sprite, frame, xscale);
}

// ---- Growing old -------------------------------------------------------------------------------

static bool is_fast(const obj_player& player) {
  static constexpr int fast[] = {
      states::Sjump, states::ratmount, states::ratmountjump, states::grabbing, states::parry, states::chainsawbump,
      states::punch, states::rideweenie, states::crouchslide, states::grabbed, states::tacklecharge, states::mach3,
      states::climbwall, states::hookshot, states::charge, states::mach2, states::handstandjump, states::machslide,
      states::slam, 63, states::machfreefall, states::superslam, states::machroll, states::chainsaw, states::boxxedpep,
  };
  if (std::find(std::begin(fast), std::end(fast), player.state) != std::end(fast)) return true;
  const Sprite shown = player.sprite;
  return (player.state == states::jump && shown == spr_playerN_noisebombspinjump) ||
         (player.state == states::ghost && player.ghostpepper >= 2) || shown == player.spr_mach ||
         shown == player.spr_mach4 || shown == player.spr_barrelroll || player.pogochargeactive ||
         player.gusdashpadbuffer > 0;
}

// The trail of a run is as strong as the run is fast, and ends with it.
static void follow_run(afterimage_record& record) {
  auto* player = record.playerid ? record.playerid.get()->as<obj_player>() : nullptr;
  if (!player || !is_fast(*player)) {
    record.life = 0;
    return;
  }
  if (player->state == states::mach1 || player->state == states::mach2 || player->state == states::mach3)
    record.alpha = std::clamp((player->movespeed - 4) / 8, 0.0, 1.0);
  record.visible = player->visible && !on_secret_portal(*player);
}

static void fade(afterimage_record& record, double by) {
  record.alpha -= by;
  if (sunk_to(record.alpha, 0)) record.life = 0;
}

static void grow_old(afterimage_record& record) {
  for (int* left : {&record.life, &record.blink_start, &record.blink})
    if (*left >= 0) --*left;
  switch (record.identifier) {
    case afterimages::plain: break;
    case afterimages::mach: follow_run(record); break;
    case afterimages::blur:
      fade(record, record.spd);
      record.visible = !record.playerid || record.playerid.get()->visible;
      [[fallthrough]];
    case afterimages::heat:
      record.x += record.hsp;
      record.y += record.vsp;
      break;
    default: fade(record, 0.05);
  }
}

static bool shares_alpha(const afterimage_record& record) { return record.identifier <= afterimages::heat; }

static void blink(afterimage_record& record, double& shared_alpha) {
  if (record.blink_start == 0) {
    shared_alpha = 0;
    record.blink = 3;
  } else if (record.blink == 0) {
    shared_alpha = record.identifier == afterimages::mach ? record.alpha : 1;
    record.blink = 3;
  }
}

// ---- The controller ----------------------------------------------------------------------------

void obj_afterimagecontroller::create() {
  if (first<obj_afterimagecontroller>() != this) return remove(*this);
  persistent = true;
  depth = 1;
}

void obj_afterimagecontroller::end_step() {
  keep_if(global.afterimage_list, [&](afterimage_record& record) {
    grow_old(record);
    if (shares_alpha(record)) blink(record, shared_alpha[record.identifier]);
    return record.life != 0;
  });
  if (global.afterimage_list.empty()) shared_alpha = steady;  // no trail begins hidden
}

void obj_afterimagecontroller::room_end() { global.afterimage_list.clear(); }

static draw::Effect effect_of(const afterimage_record& record) {
  switch (record.identifier) {
    case afterimages::fire: return draw::flat(afterimages::fire_colour);
    case afterimages::blue: return draw::flat({43, 125, 230});
    case afterimages::red: return draw::flat({223, 47, 0});
    case afterimages::deepred: return draw::flat({255, 0, 0});
    case afterimages::blur: return record.playerid ? clothes_of(*record.playerid.get()) : draw::Effect();
    default: return {};
  }
}

void obj_afterimagecontroller::draw() {
  for (const afterimage_record& record : global.afterimage_list) {
    if (!record.visible) continue;
    const bool lit = record.identifier == afterimages::blur;
    const auto* player = record.playerid ? record.playerid.get()->as<obj_player>() : nullptr;
    draw::sprite(player ? likeness(*player, record.sprite) : record.sprite, record.frame, record.x, record.y,
                 {.scale_x = record.scale_x,
                  .scale_y = record.scale_y,
                  .angle = record.angle,
                  .tint = lit ? get_dark(white, {record.x, record.y}) : record.tint,
                  .alpha = shares_alpha(record) ? shared_alpha[record.identifier] : record.alpha,
                  .effect = effect_of(record)});
  }
}

// ---- Copies that are instances -----------------------------------------------------------------

DEFINE_KIND(obj_tauntaftereffectspawner)
DEFINE_KIND(obj_tauntafterimage)
DEFINE_KIND(obj_heatafterimage)

void obj_tauntaftereffectspawner::create() {
  sprite = spr_tauntafterimage;
  alarms[0] = 2;
}
void obj_tauntaftereffectspawner::alarm(int) {
  constexpr double speed = 20;
  for (const int right : {-1, 0, 1})
    for (const int down : {-1, 0, 1}) {
      if (!right && !down) continue;
      auto& copy = make<obj_tauntafterimage>(x, y);
      copy.sprite = sprite;
      copy.hsp = right * speed;
      copy.vsp = down * speed;
    }
  destroy(*this);
}

void obj_tauntafterimage::create() {
  const auto* player = first<obj_player1>();
  if (player) scale_x = player->xscale;
  sprite = spr_tauntafterimage;
  frame_speed = 0.5;
  alarms[0] = 3;
}
void obj_tauntafterimage::alarm(int) {
  visible = !visible;
  alarms[0] = 3;
}
void obj_tauntafterimage::step() {
  x += hsp;
  y += vsp;
  if (outside_view(sprite->width / 2)) destroy(*this);
}


static bool he_is_furious() {
  const auto* fight = first<Fight>();
  return fight && fight->mood == Fight::furious;
}

void obj_heatafterimage::create() {
  persistent = true;
  alpha = 0.25;
  alarms[0] = 10 + 3 * count<obj_heatafterimage>();  // never two at once
}
void obj_heatafterimage::alarm(int) {
  alarms[0] = 10;
  Hspeed = chance_of_looks.real(-1, 1);
  Vspeed = chance_of_looks.real(-1, 1);
  const auto* player = first<obj_player1>();
  is_visible = player && he_is_furious();
  if (!player) return;
  x = player->x;
  y = player->y;
  if (is_visible) alpha = 0.2;
}
void obj_heatafterimage::end_step() {
  const auto* player = first<obj_player1>();
  visible = is_visible && he_is_furious() && player && player->visible && !on_secret_portal(*player);
  if (!player) return;
  x += Hspeed + player->hsp;
  y += Vspeed + player->vsp - 1;
}
