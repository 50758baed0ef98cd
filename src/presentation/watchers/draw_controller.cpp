#include "presentation/watchers/draw_controller.h"

#include "enemies/framework/remains.h"
#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blows/bombs.h"
#include "player/core/heat_copies.h"
#include "player/core/looks.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "presentation/scenery/darkness.h"
#include "presentation/scenery/veil.h"
#include "presentation/watchers/draw_enemies.h"
#include "sprites.h"

DEFINE_KIND(obj_drawcontroller)

bool is_in_picture(const Thing& thing) { return thing.visible && thing.bbox_in_camera(32); }

// ---- Between enemies and players ---------------------------------------------------------------

static void draw_pillar_flashes() {
  for (auto& pillar : all<obj_deadjohnparent>())
    if (pillar.flash && is_in_picture(pillar))
      draw::sprite(pillar.sprite, pillar.frame, pillar.x + pillar.hurtx, pillar.y,
                   {.scale_x = pillar.scale_x, .scale_y = pillar.scale_y, .angle = pillar.angle, .effect = hit_flash});
}

// Draws copies of the player's pose, which tremble around him.
static void draw_heat() {
  const auto* player = first<obj_player1>();
  for (auto& copy : all<obj_heatafterimage>())
    if (copy.visible && player)
      draw::sprite(player->likeness(player->sprite), player->frame, copy.x, copy.y,
                   {.scale_x = player->xscale, .angle = player->angle, .alpha = copy.alpha,
                    .effect = clothes_of(*player)});
}

static void draw_bombs() {
  for (auto& bomb : all<obj_pizzagoblinbomb>()) {
    if (!bomb.visible) continue;
    if (bomb.grabbable && bomb.stands())
      draw::sprite(spr_grabicon, 0.35 * static_cast<double>(frame_clock.frame()), bomb.x - 10, bomb.y - 30);
    bomb.draw_self();
  }
}

static void draw_clouds() {
  for (const cloud_record& cloud : global.cloud_list) draw::sprite(cloud.sprite, cloud.frame, cloud.x, cloud.y);
}

static void draw_bodies() {
  for (auto& body : all<obj_sausageman_dead>()) {
    if (!is_in_picture(body)) continue;
    draw::sprite(body.sprite, body.frame, body.x, body.y,
                 {.scale_x = body.scale_x,
                  .scale_y = body.scale_y,
                  .angle = body.angle,
                  .tint = get_dark(body.tint, body),
                  .alpha = body.alpha,
                  .effect = body.usepalette ? clothes(body.spr_palette, body.paletteselect, body.oldpalettetexture)
                                            : draw::Effect()});
  }
}

// ---- Players -----------------------------------------------------------------------------------

// In these pictures of a slam or a swing, the held enemy is on the near side of the player.
static bool passes_in_front(const obj_baddie& held, const obj_player& player) {
  const int picture = player.picture();
  if (player.state == states::superslam && picture >= 5 && picture <= 7) return true;
  return enemy_is_swingding(held) && picture <= 2;
}

static void draw_held_in_front(const obj_player& player) {
  const auto* held = player.baddiegrabbedID ? player.baddiegrabbedID.get()->as<obj_baddie>() : nullptr;
  if (held && passes_in_front(*held, player)) draw_enemy(*held, global.kungfu);
}

static void draw_player(const obj_player& player) {
  draw::Look look{.scale_x = player.xscale * player.scale_xs,
                  .scale_y = player.scale_ys,
                  .angle = player.angle,
                  .tint = get_dark(player.tint, player),
                  .alpha = player.alpha,
                  .effect = clothes_of(player)};
  const Sprite picture = player.likeness(player.sprite);
  draw::sprite(picture, player.frame, player.x, player.y, look);
  if (global.noisejetpack) {
    constexpr int glow = 2;  // a column of the palette
    look.effect = clothes(player.spr_palette, glow, pattern_of(player));
    draw::sprite(picture, player.frame, player.x, player.y, look);
  }
  draw_held_in_front(player);
  constexpr int charge_begins_to_show = 4;
  if (global.pistol && player.pistolcharge >= charge_begins_to_show)
    draw::sprite(spr_revolvercharge, player.pistolcharge, player.x, player.y - 70);
}

// The second player, who is parked, comes first: the one who is played is drawn in front of him.
template <class Act>
static void for_players(Act act) {
  for (auto& player : all<obj_player2>()) act(player);
  for (auto& player : all<obj_player1>()) act(player);
}

static void draw_players() {
  for_players([](const obj_player& player) {
    if (player.state != states::titlescreen && is_in_picture(player)) draw_player(player);
  });
}

static void draw_player_flashes() {
  for_players([](const obj_player& player) {
    if (!player.flash || !is_in_picture(player)) return;
    draw::sprite(player.likeness(player.sprite), player.frame, player.x, player.y,
                 {.scale_x = player.xscale, .alpha = player.alpha, .effect = hit_flash});
  });
}

// ---- The room ----------------------------------------------------------------------------------

void draw_room_borders() {
  const double beside = view.width / 2 + 32, above = view.height / 2 + 32;
  const double right = room_width(), bottom = room_height();
  draw::pen.colour = black;
  draw::rectangle(-beside, -above, beside, bottom + 2 * above);
  draw::rectangle(right, -above, beside, bottom + 2 * above);
  draw::rectangle(0, -above, right, above);
  draw::rectangle(0, bottom, right, above);
}

// Blocks draw themselves in their full colours. In a dark room these are drawn over once more, as dark as the figures.
static const Kind* const dark_props[] = {&obj_destructibles::kind, &obj_metalblock::kind, &obj_ratblock::kind,
                                         &obj_iceblock::kind};

static void draw_dark_props() {
  for (const Kind* kind : dark_props)
    for (Instance& prop : all(*kind))
      if (prop.visible && !prop.outside_view(32))
        draw::sprite(prop.sprite, prop.frame, prop.x, prop.y,
                     {.scale_x = prop.scale_x, .scale_y = prop.scale_y, .angle = prop.angle,
                      .tint = get_dark(prop.tint, prop), .alpha = prop.alpha});
}

static void darken_room(double alpha) {
  if (alpha <= 0) return;
  draw::pen.colour = black;
  draw::pen.alpha = alpha;
  draw::rectangle(view.x - 32, view.y - 32, view.width + 64, view.height + 64);
  draw::pen = {};
}

// ---- The falling stones of the late laps -------------------------------------------------------

static double one_frame_lower(double fallen, Sprite stones) {
  constexpr double speed = 4;  // pixels a frame
  return std::fmod(fallen + speed, stones->height);
}

static void draw_stones(Sprite stones, double fallen, double alpha) {
  draw::sprite_tiled(stones, 0, 0, fallen - stones->height, room_width(), room_height() + stones->height,
                     {.alpha = alpha});
}

static void draw_falling_stones(const obj_drawcontroller& controller) {
  if (!global.has_extended_laps() || room_facts().after_level) return;
  if (global.showl3vedir) draw_stones(bg_fallingbricksforefront, controller.bricklap3y, 1);
  if (global.showl4vedir) draw_stones(bg_zerodizazfallout, controller.bricklap4y, 0.7);
}

// ---- The controller ----------------------------------------------------------------------------

void obj_drawcontroller::create() {
  if (first<obj_drawcontroller>() != this) return remove(*this);
  persistent = true;
  depth = depth_of_players;
  make<obj_veil>();
}

void obj_drawcontroller::room_start() {
  global.use_dark = room_facts().dark;
  global.dusk.reset();
  global.kidsparty_lightning = room_facts().veiled;
}
void obj_drawcontroller::room_end() { global.cloud_list.clear(); }

static bool somebody_winds_up_for_super_attack() {
  constexpr int winds_up = states::transitioncutscene;  // `superattackstate` holds numbers of states
  for (auto& player : all<obj_player>())
    if (player.state == states::playersuperattack && player.superattackstate == winds_up) return true;
  return false;
}

// How much the room is darkened in the next frame. It gets dark before a super attack, and slowly light again.
static double next_darkness(double now) {
  if (somebody_winds_up_for_super_attack()) return Approach(now, 0.3, 0.1);
  return Approach(now, 0, 0.02);
}

static void age_clouds() {
  for (cloud_record& cloud : global.cloud_list) cloud.frame += cloud.frame_speed;
  std::erase_if(global.cloud_list,
                [](const cloud_record& cloud) { return reached(cloud.frame, cloud.sprite->frames); });
}

void obj_drawcontroller::step() {
  global.p_img += 0.15;  // moves the patterns on clothes
  finisher_alpha = next_darkness(finisher_alpha);
  age_clouds();
  bricklap3y = one_frame_lower(bricklap3y, bg_fallingbricksforefront);
  bricklap4y = one_frame_lower(bricklap4y, bg_zerodizazfallout);
}

void obj_drawcontroller::draw() {
  if (!room_facts().borderless) draw_room_borders();
  if (global.use_dark) draw_dark_props();
  darken_room(finisher_alpha);
  draw_enemies();
  draw_heat();
  for (auto& one : all<MiddleGround>())
    if (is_in_picture(one)) one.draw_between();
  draw_enemy_flashes();
  draw_pillar_flashes();
  draw_bombs();
  draw_clouds();
  draw_players();
  draw_bodies();
  draw_player_flashes();
  draw_falling_stones(*this);
}
