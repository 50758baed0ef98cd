#include "bosses/fight/blackout.h"

#include "bosses/fight/boss_effects.h"
#include "engine/draw.h"
#include "frame/marks.h"
#include "frame/utilities.h"
#include "presentation/music.h"
#include "presentation/palette.h"
#include "sprites.h"

// The darkness over the room. Nobody can be hurt in it, and the music is softer.
struct obj_bossdark : Truce {
  KIND(obj_bossdark, Truce)
  obj_bossdark() {
    depth = -6;
    alpha = 0;
  }
  void step() override {
    alpha = Approach(alpha, 0.75, 0.01);
    hush_music();
  }
  void draw() override { draw::cover_view(black, alpha); }
};
DEFINE_KIND(obj_bossdark)

// The band, which widens across the view.
struct obj_blackoutline : Instance {
  KIND(obj_blackoutline, Instance)
  obj_blackoutline() {
    sprite = spr_blackoutline_band;
    depth = -6.5;  // behind the player and the boss
    scale_x = 0;
  }
  void end_step() override {
    x = view.x;
    y = view.y + view.height / 2;
    scale_x += 0.07;
  }
};
DEFINE_KIND(obj_blackoutline)

// The player's portrait, which slides in from the left edge of the screen.
struct obj_superattackeffect : Instance {
  KIND(obj_superattackeffect, Instance)
  obj_superattackeffect() { sprite = spr_superattackeffect; }
  void step() override {
    constexpr double from_edge = 48;  // pixels at which the portrait comes to rest
    x += (from_edge - x) / 10;
  }
  void draw() override {}
  void draw_screen() override {
    const Sprite portrait = in_his_looks(sprite);
    constexpr double closest = 2;  // times that the view is enlarged when the portrait has its full size
    const double size = draw::height() / view.height / closest;
    const double top = (draw::height() - size * portrait->height) / 2;
    draw::sprite(portrait, 0, x, top, {.scale_x = size, .scale_y = size, .effect = players_clothes()});
  }
};
DEFINE_KIND(obj_superattackeffect)

void begin_blackout() {
  sound_event_one_shot("event:/sfx/misc/blackoutpunch");
  instance_create_unique<obj_superattackeffect>(0, 0);
  instance_create_unique<obj_blackoutline>(view.x, view.y);
  instance_create_unique<obj_bossdark>(0, 0);
}

bool portrait_shows() { return exists<obj_blackoutline>(); }

void hide_portrait() {
  destroy_all<obj_superattackeffect>();
  destroy_all<obj_blackoutline>();
}

void end_blackout() {
  destroy_all<obj_bossdark>();
  hide_portrait();
}
