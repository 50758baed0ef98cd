// What the alarm clock dropped and threw in earlier plans. A room may place these things.

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "level/objects/hazards/junk.h"
#include "presentation/palette.h"
#include "presentation/scenery/backgrounds.h"
#include "sprites.h"

// A part of the clock's machine, which falls through the floor.
struct obj_zerodizazpart : obj_junk {
  KIND(obj_zerodizazpart, obj_junk)
  void create() override {
    obj_junk::create();
    sprite = spr_machine_part;
    use_collision = false;
  }
  void step() override {
    obj_junk::step();
    x += hsp;
    y += vsp;
    vsp = std::min(vsp + grav, 20.0);
    if (y > room_height() + 100) remove(*this);
  }
};
DEFINE_KIND(obj_zerodizazpart)

// A blinking carrier, which is thrown up and releases its enemy where it lands.
struct obj_zerodizazbaddie : Thing {
  KIND(obj_zerodizazbaddie, Thing)
  FIELDS(content, usepalette, spr_palette, paletteselect)
  Kind* content = &usual_enemy();
  bool usepalette = false;  // the carrier is drawn in the colours of column `paletteselect` of `spr_palette`
  Sprite spr_palette;
  int paletteselect = 0;

  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override;

 private:
  enum Alarms { blink };
  void release_content();
};
DEFINE_KIND(obj_zerodizazbaddie)

void obj_zerodizazbaddie::create() {
  sprite = spr_enemy_carrier;
  frame_speed = 0.35;
  vsp = -20;
  scale_x = chance.one_of({-1, 1});
  alarms[blink] = 1;
}

void obj_zerodizazbaddie::alarm(int) {
  alpha = alpha == 1 ? 0.5 : 1;
  alarms[blink] = 5;
}

void obj_zerodizazbaddie::step() {
  if (vsp <= 0) {  // rises through everything
    y += vsp;
    vsp += grav;
    return;
  }
  scr_collide();
  const bool is_above_room = y <= 0;  // from there it falls in again
  if (outside_room() && !is_above_room) return remove(*this);
  if (grounded) release_content();
}

void obj_zerodizazbaddie::release_content() {
  if (auto* enemy = make(*content, x, y).as<obj_baddie>()) {
    enemy->important = true;
    enemy->scale_x = scale_x;
    enemy->state = states::stun;
    enemy->stunned = 2;  // frames
    if (enemy->spr_palette) enemy->paletteselect = paletteselect;
  }
  remove(*this);
}

void obj_zerodizazbaddie::draw() {
  constexpr double below = 25;  // pixels from its place to its picture
  const draw::Effect colours = usepalette ? draw::palette(spr_palette, paletteselect) : draw::Effect{};
  draw::sprite(sprite, frame, x, y + below, {.scale_x = scale_x, .alpha = alpha, .effect = colours});
}

// A column of background that grows upwards for 25 seconds.
struct obj_zerodizazfallout : Instance {
  KIND(obj_zerodizazfallout, Instance)
  double extray = 0;  // its height
  void create() override {
    sprite = spr_fallout_backdrop;
    depth = behind_it_all - 1;  // just in front of the backgrounds
  }
  void step() override {
    constexpr double highest = 3000;  // pixels: far above any room's top
    extray += 2;
    if (extray > highest) remove(*this);
  }
  void draw() override { draw::sprite_tiled(sprite, 0, x, y - extray, sprite->width, extray); }
};
DEFINE_KIND(obj_zerodizazfallout)
