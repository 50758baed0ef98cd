#include "devtools/showcase.h"

#include "enemies/framework/breed.h"
#include "engine/draw.h"
#include "menus/achievements/outfits.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_wardrobe)
DEFINE_KIND(obj_menagerie)
DEFINE_KIND(obj_fireworks)

static constexpr Colour backdrop{70, 74, 92};

// The middle of a field in a grid of fields of this size, which fills the screen row by row.
static Point place(int number, double width, double height) {
  const int a_row = static_cast<int>(draw::width() / width);
  return {(number % a_row + 0.5) * width, (number / a_row + 0.5) * height};
}
static void label(Point at, double below, const std::string& text) {
  draw::pen.align_x = draw::Align::centre;
  draw::pen.colour = white;
  draw::text(at.x, at.y + below, text);
}

// ---- The chef, to the right and to the left ----------------------------------------------------

void obj_wardrobe::create() { depth = -1000; }

void obj_wardrobe::draw_screen() {
  int number = 0;
  auto show = [&](const std::string& name, const draw::Effect& effect) {
    const Point at = place(number++, 106, 135);
    for (int facing : {1, -1})
      draw::sprite(spr_player_idle, 0, at.x - facing * 26, at.y, {.scale_x = facing * 1.0, .effect = effect});
    label(at, 46, name);
  };
  draw::clear(backdrop);
  for (int column = 0; column < spr_player_palette->width; ++column)
    show(std::to_string(column), clothes(spr_player_palette, column));
  constexpr std::string_view prefix = "spr_pattern_";
  for (const Sprite sprite : all_sprites())
    if (const std::string name = sprite->name; name.starts_with(prefix))
      show(name.substr(prefix.size()), clothes(spr_player_palette, Outfit::patterned, sprite));
}

// ---- Enemies: two kinds a row ------------------------------------------------------------------

void obj_menagerie::draw_screen() {
  draw::clear(backdrop);
  int number = 0;
  for (const Kind* kind : all_kinds()) {
    const Breed& breed = breed_of(*kind);
    if (breed.kind != kind) continue;
    const Looks& looks = breed.looks;
    const Point at = place(number++, draw::width() / 2.0, 106);
    int column = 0;
    for (Sprite look : {looks.idlespr, looks.walkspr, looks.stunfallspr, looks.scaredspr, looks.spr_dead,
                        breed.turnspr, breed.throws.look, breed.rage.look})
      if (look)
        draw::sprite(look, 0, at.x - draw::width() / 4.0 + 50 + 90 * column++, at.y,
                     {.effect = breed.spr_palette ? clothes(breed.spr_palette, breed.paletteselect) : draw::Effect()});
    label(at, 46, kind->name);
  }
}

// ---- Puffs, pictures that play once, and pieces -------------------------------------------------

void obj_fireworks::create() {
  depth = 1000;
  for (int kind = 0; kind < puff_count; ++kind)
    shown.push_back({"puff " + std::to_string(kind),
                     [kind](Point at) { create_particle(at.x, at.y, Puff{kind}); }});
  for (Kind* kind : all_kinds())
    if (kind->parent == &OneShot::kind || kind->parent == &obj_parentparticle::kind)
      shown.push_back({kind->name, [kind](Point at) { make(*kind, at.x, at.y); }});
}

void obj_fireworks::step() {
  if (frame_clock.frame() % 60 != 1) return;
  for (int i = 0; i < static_cast<int>(shown.size()); ++i) {
    const Point at = place(i, 120, 72);
    shown[i].make({view.x + at.x, view.y + at.y});
  }
}

void obj_fireworks::draw() {
  draw::pen.colour = backdrop;
  draw::rectangle(view.x, view.y, view.width, view.height);
}
void obj_fireworks::draw_screen() {
  for (int i = 0; i < static_cast<int>(shown.size()); ++i) label(place(i, 120, 72), 24, shown[i].name);
}
