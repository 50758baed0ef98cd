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

struct FieldSize {
  double width, height;
};

// The middle of a field in a grid of fields of this size, which fills the screen row by row.
static Point place(int number, FieldSize field) {
  const int a_row = static_cast<int>(draw::width() / field.width);
  return {(number % a_row + 0.5) * field.width, (number / a_row + 0.5) * field.height};
}

static void label(Point at, double below, const std::string& text) {
  draw::pen.align_x = draw::Align::centre;
  draw::pen.colour = white;
  draw::text(at.x, at.y + below, text);
}

// ---- The chef, to the right and to the left ----------------------------------------------------

void obj_wardrobe::create() { depth = -1000; }

void obj_wardrobe::draw_screen() {
  constexpr FieldSize field{106, 135};
  int number = 0;
  auto show = [&](const std::string& name, const draw::Effect& effect) {
    const Point at = place(number, field);
    ++number;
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
      show(name.substr(prefix.size()), clothes(spr_player_palette, patterned_clothes, sprite));
}

// ---- Enemies: two kinds a row ------------------------------------------------------------------

// Draws all looks of an enemy in a row, the first one at this place.
static void draw_looks(const Breed& breed, Point at) {
  const Looks& looks = breed.looks;
  draw::Effect effect;
  if (breed.spr_palette) effect = clothes(breed.spr_palette, breed.paletteselect);
  for (Sprite look : {looks.idlespr, looks.walkspr, looks.stunfallspr, looks.scaredspr, looks.spr_dead, breed.turnspr,
                      breed.throws.look, breed.rage.look}) {
    if (!look) continue;
    draw::sprite(look, 0, at.x, at.y, {.effect = effect});
    at.x += 90;
  }
}

void obj_menagerie::draw_screen() {
  draw::clear(backdrop);
  const FieldSize field{draw::width() / 2.0, 106};
  int number = 0;
  for (const Kind* kind : all_kinds()) {
    const Breed& breed = breed_of(*kind);
    if (breed.kind != kind) continue;
    const Point middle = place(number, field);
    ++number;
    draw_looks(breed, {middle.x - field.width / 2 + 50, middle.y});
    label(middle, 46, kind->name);
  }
}

// ---- Puffs, pictures that play once, and pieces -------------------------------------------------

static constexpr FieldSize firework{120, 72};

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
  if (frame_clock.frame() % 60 != 1) return;  // once a second
  for (int i = 0; i < static_cast<int>(shown.size()); ++i) {
    const Point at = place(i, firework);
    shown[i].make({view.x + at.x, view.y + at.y});
  }
}

void obj_fireworks::draw() {
  draw::pen.colour = backdrop;
  draw::rectangle(view.x, view.y, view.width, view.height);
}

void obj_fireworks::draw_screen() {
  for (int i = 0; i < static_cast<int>(shown.size()); ++i) label(place(i, firework), 24, shown[i].name);
}
