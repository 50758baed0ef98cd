/*
 * Draws enemies, bombs, clouds, players and bodies from a single instance, so that the order of
 * calls in draw() decides what covers what. The step moves the values that draw() reads: the fade
 * behind the figures, the clouds' frames and the offsets of the falling stones. At the start of a
 * room its facts are copied into globals, which steer the dark blocks here and the veil that
 * create() makes.
 */
#include "presentation/watchers/draw_controller.h"

#include "enemies/framework/remains.h"
#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bombs.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "presentation/scenery/darkness.h"
#include "presentation/scenery/veil.h"
#include "presentation/watchers/draw_enemies.h"
#include "presentation/watchers/draw_players.h"
#include "sprites.h"

DEFINE_KIND(obj_drawcontroller)

static constexpr int margin = 32;  // pixels around the view in which things are drawn, too

// How a thing draws itself, but in the light of the room
static draw::Look lit_look_of(const Instance& thing) {
  return {.scale_x = thing.scale_x, .scale_y = thing.scale_y, .angle = thing.angle,
          .tint = get_dark(thing.tint, thing), .alpha = thing.alpha};
}

// ---- Among the enemies and players -------------------------------------------------------------

static void draw_pillar_flashes() {
  // The flash follows the pillar's sideways jolt, hurtx. It doesn't use lit_look_of, so a dark
  // room does not dim it.
  for (auto& pillar : all<obj_deadjohnparent>())
    if (pillar.flash && is_in_picture(pillar))
      draw::sprite(pillar.sprite, pillar.frame, pillar.x + pillar.hurtx, pillar.y,
                   {.scale_x = pillar.scale_x, .scale_y = pillar.scale_y, .angle = pillar.angle, .effect = hit_flash});
}

static void draw_bombs() {
  for (auto& bomb : all<obj_pizzagoblinbomb>()) {
    if (!bomb.visible) continue;
    // The icon comes first, so the bomb covers it where they overlap. Its frame comes from the
    // shared clock, which keeps all icons in step.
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
    draw::Look look = lit_look_of(body);
    // A body without a palette keeps the colours of its sprite.
    if (body.spr_palette) look.effect = clothes(body.spr_palette, body.paletteselect, body.oldpalettetexture);
    draw::sprite(body.sprite, body.frame, body.x, body.y, look);
  }
}

// ---- The room ----------------------------------------------------------------------------------

void draw_room_borders() {
  // The side strips reach past the room's corners, so those above and below need only the room's
  // width. With a view 960 wide, each side strip is 480 + 32 = 512 wide.
  const double beside = view.width / 2 + margin, above = view.height / 2 + margin;
  const double right = room_width(), bottom = room_height();
  draw::pen.colour = black;
  draw::rectangle(-beside, -above, beside, bottom + 2 * above);
  draw::rectangle(right, -above, beside, bottom + 2 * above);
  draw::rectangle(0, -above, right, above);
  draw::rectangle(0, bottom, right, above);
}

// Blocks draw themselves in their full colours. In a dark room they are drawn over once more, as dark as the figures.
static void draw_dark_blocks() {
  // Hidden blocks must be skipped, or their dark copy would reveal them.
  for (auto& block : all<Breakable>())
    if (block.visible && !block.outside_view(margin))
      draw::sprite(block.sprite, block.frame, block.x, block.y, lit_look_of(block));
}

// Repeats a picture of falling stones over the room.
static void draw_stones(Sprite stones, double fallen, double alpha) {
  // Starts up to one picture above the room and is one picture taller, so no gap opens. With a
  // height of 100 and 30 fallen, it spans from -70 to 30 below the room.
  draw::sprite_tiled(stones, 0, 0, fallen - stones->height, room_width(), room_height() + stones->height,
                     {.alpha = alpha});
}

// ---- Frame by frame ----------------------------------------------------------------------------

void obj_drawcontroller::create() {
  // A second controller goes before it makes another veil, which would darken the view twice.
  if (first<obj_drawcontroller>() != this) return remove(*this);
  persistent = true;
  depth = -7;  // that of the players, and of all else that is drawn here
  make<obj_veil>();
}

void obj_drawcontroller::room_start() {
  global.use_dark = room_facts().dark;
  global.dusk.reset();
  global.kidsparty_lightning = room_facts().veiled;
}
// The list is global and holds places in this room, so its clouds would otherwise turn up in the
// next one.
void obj_drawcontroller::room_end() { global.cloud_list.clear(); }

static bool somebody_winds_up_for_super_attack() {
  constexpr int winds_up = states::transitioncutscene;  // `superattackstate` holds numbers of states
  for (auto& player : all<obj_player>())
    if (player.state == states::playersuperattack && player.superattackstate == winds_up) return true;
  return false;
}

static void age_clouds() {
  for (cloud_record& cloud : global.cloud_list) cloud.frame += cloud.frame_speed;
  // Erased right after aging, so a cloud plays its picture once and isn't drawn past its last
  // frame.
  std::erase_if(global.cloud_list, [](const auto& cloud) { return reached(cloud.frame, cloud.sprite->frames); });
}

void obj_drawcontroller::step() {
  global.p_img += 0.15;  // moves the patterns on clothes
  const bool gets_dark = somebody_winds_up_for_super_attack();
  // Darkens in about 3 frames (0.3 / 0.1), but clears in 15 (0.3 / 0.02).
  finisher_alpha = gets_dark ? Approach(finisher_alpha, 0.3, 0.1) : Approach(finisher_alpha, 0, 0.02);
  age_clouds();
  constexpr double stones_fall = 4;  // pixels a frame
  // The remainder keeps the offset below one picture's height. The jump back is unseen, as the
  // picture repeats: at a height of 100, 98 + 4 becomes 2.
  bricklap3y = std::fmod(bricklap3y + stones_fall, bg_fallingbricksforefront->height);
  bricklap4y = std::fmod(bricklap4y + stones_fall, bg_zerodizazfallout->height);
}

void obj_drawcontroller::draw() {
  if (!room_facts().borderless) draw_room_borders();
  if (global.use_dark) draw_dark_blocks();
  // Covers what has been drawn so far, so the figures that follow stand out brightly against it.
  if (finisher_alpha > 0) draw::cover_view(black, finisher_alpha);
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
  // Drawn last, so the stones fall in front of the figures. Both layers may show at once, the
  // second one translucent over the first.
  if (global.has_extended_laps() && !room_facts().after_level) {
    if (global.showl3vedir) draw_stones(bg_fallingbricksforefront, bricklap3y, 1);
    if (global.showl4vedir) draw_stones(bg_zerodizazfallout, bricklap4y, 0.7);
  }
}
