/*
 * Moves and draws the loose pictures that films are built from. A plain prop drifts by its speeds
 * and can wear the player's colours; the tiled one repeats its picture over the room. The runner
 * can stay where he is: his alarms keep making copies and dust clouds that slide left at fake_hsp
 * and remove themselves, and his speed lines are set to his place in each running step.
 */
#include "story/films/introprop.h"

#include "global.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_introprop)
DEFINE_KIND(obj_tiledintroprop)
DEFINE_KIND(obj_playerprop)

obj_introprop& make_introprop(Sprite sprite, Point at, double depth) {
  auto& prop = make<obj_introprop>(at.x, at.y);
  prop.sprite = sprite;
  prop.depth = depth;
  prop.frame_speed = 0.35;
  return prop;
}

void obj_introprop::step() {
  x += hsp;
  y += vsp;
}

void obj_introprop::draw() {
  const auto* player = first<obj_player1>();
  // Without a player there is no palette choice to match, so the picture keeps its own colours.
  if (!spr_palette || !player) return draw_self();
  draw::sprite(sprite, frame, x, y,
               {.scale_x = scale_x, .scale_y = scale_y, .angle = angle, .tint = tint, .alpha = alpha,
                .effect = clothes(spr_palette, player->paletteselect, global.palettetexture)});
}

void obj_tiledintroprop::draw() {
  const double wide = sprite->width, high = sprite->height;
  // The start lies up to two widths left of 0, and the area is two widths wider than the room, so
  // both edges stay covered: with a width of 100, x at 250 starts at -50 and x at -250 starts at
  // -150.
  draw::sprite_tiled(sprite, frame, std::fmod(x, wide) - wide, std::fmod(y, high) - high, room_width() + 2 * wide,
                     room_height() + 2 * high, {.tint = tint, .alpha = alpha});
}

// ---- The runner --------------------------------------------------------------------------------

// A copy of the runner that he leaves behind. It blinks.
struct obj_playerprop_macheffect : Instance {
  KIND(obj_playerprop_macheffect, Instance)
  enum Alarms { ends, hides, shows };
  double hsp = 0;  // pixels a frame, to the left

  void create() override {
    frame_speed = 0;
    tint = chance_of_looks.one_of({mach_color1, mach_color2});
    alarms[ends] = 15;
    alarms[hides] = 3;
  }
  void step() override { x -= hsp; }
  void alarm(int which) override {
    if (which == ends) return remove(*this);
    // Copies are made 5 frames apart. Whichever alarm rings sets them all, but restarts only its
    // own.
    const bool seen = which == shows;
    for (auto& copy : all<obj_playerprop_macheffect>()) copy.visible = seen;  // all copies blink together
    alarms[seen ? hides : shows] = 3;
  }
};
DEFINE_KIND(obj_playerprop_macheffect)

// A cloud of the runner's dust
struct obj_playereffectprop : Instance {
  KIND(obj_playereffectprop, Instance)
  double hsp = 0;  // pixels a frame, to the left
  void step() override { x -= hsp; }
  void animation_end() override { remove(*this); }
};
DEFINE_KIND(obj_playereffectprop)

void obj_playerprop::create() {
  spr_palette = spr_player_palette;
  frame_speed = 0.35;
}

void obj_playerprop::step() {
  obj_introprop::step();
  const bool runs = sprite == spr_player_mach || sprite == spr_player_mach4;
  if (!runs) return;
  // Starts the dust; from then on raise_dust sets the alarm again each time.
  if (!alarms[dust].running()) alarms[dust] = 1;
  if (!speedlinesID) speedlinesID = make_introprop(spr_speedlines, {x, y}, depth - 1);
  speedlinesID->x = x;
  speedlinesID->y = y;
}

void obj_playerprop::alarm(int which) {
  if (which == trail) leave_copy();
  else raise_dust();
}

void obj_playerprop::leave_copy() {
  // Sets itself again, so a trail once started goes on.
  alarms[trail] = 5;
  auto& copy = make<obj_playerprop_macheffect>(x, y);
  copy.sprite = sprite;
  copy.frame = frame - 1;  // the picture before, as the copy is where he was
  copy.depth = depth + 1;
  copy.hsp = fake_hsp;
}

void obj_playerprop::raise_dust() {
  const bool calm = sprite == spr_player_mach;
  alarms[dust] = calm ? 15 : 20;
  auto& cloud = make<obj_playereffectprop>(calm ? x : x - fake_hsp, y);
  cloud.sprite = calm ? spr_dashcloud2 : spr_superdashcloud;
  cloud.frame_speed = 0.4;
  cloud.depth = depth - 1;
  cloud.hsp = fake_hsp;
}

// Passes a fixed 1 where the base passes the player's choice, so it needs no player; scale, angle,
// tint and alpha are not passed on.
void obj_playerprop::draw() { draw::sprite(sprite, frame, x, y, {.effect = clothes(spr_palette, 1)}); }
