#include "devtools/showcase.h"

#include "enemies/framework/breed.h"
#include "engine/draw.h"
#include "frame/texts.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_wardrobe)
DEFINE_KIND(obj_menagerie)
DEFINE_KIND(obj_fireworks)

static constexpr Colour backdrop{70, 74, 92};

// Equal fields that fill the screen row by row
struct FieldGrid {
  double width, height;  // of a field, in pixels
  double name_below;     // pixels from a field's middle down to its name

  Point middle_of(int field) const {
    const int fields_in_row = static_cast<int>(draw::width() / width);
    return {(field % fields_in_row + 0.5) * width, (field / fields_in_row + 0.5) * height};
  }
  void write_name(int field, const std::string& name) const {
    const Point middle = middle_of(field);
    draw::pen.align_x = draw::Align::centre;
    draw::pen.colour = white;
    draw::text(middle.x, middle.y + name_below, name);
  }
};

// ---- The chef, to the right and to the left ----------------------------------------------------

void obj_wardrobe::draw_screen() {
  constexpr FieldGrid sheet{.width = 106, .height = 135, .name_below = 46};
  constexpr double beside_middle = 26;
  int field = 0;
  const auto show = [&](const std::string& name, const draw::Effect& effect) {
    const Point middle = sheet.middle_of(field);
    for (int facing : {1, -1})
      draw::sprite(spr_player_idle, 0, middle.x - facing * beside_middle, middle.y,
                   {.scale_x = facing * 1.0, .effect = effect});
    sheet.write_name(field, name);
    ++field;
  };
  draw::clear(backdrop);
  for (int column = 0; column < spr_player_palette->width; ++column)
    show(concat(column), clothes(spr_player_palette, column));
  constexpr std::string_view prefix = "spr_pattern_";
  for (const Sprite sprite : all_sprites())
    if (const std::string name = sprite->name; name.starts_with(prefix))
      show(name.substr(prefix.size()), clothes(spr_player_palette, patterned_clothes, sprite));
}

// ---- Enemies: two kinds a row ------------------------------------------------------------------

// Draws all looks of an enemy in a row, the first one at this place.
static void draw_looks(const Breed& breed, Point at) {
  constexpr double apart = 90;
  const Looks& looks = breed.looks;
  draw::Effect effect;
  if (breed.spr_palette) effect = clothes(breed.spr_palette, breed.paletteselect);
  for (Sprite look : {looks.idlespr, looks.walkspr, looks.stunfallspr, looks.scaredspr, looks.spr_dead, breed.turnspr,
                      breed.throws.look, breed.rage.look}) {
    if (!look) continue;
    draw::sprite(look, 0, at.x, at.y, {.effect = effect});
    at.x += apart;
  }
}

void obj_menagerie::draw_screen() {
  draw::clear(backdrop);
  const FieldGrid sheet{.width = draw::width() / 2.0, .height = 106, .name_below = 46};
  constexpr double first_look = 50;  // pixels from the field's left edge
  int field = 0;
  for (const Kind* kind : all_kinds()) {
    const Breed& breed = breed_of(*kind);
    if (breed.kind != kind) continue;  // it looks like its parent
    const Point middle = sheet.middle_of(field);
    draw_looks(breed, {middle.x - sheet.width / 2 + first_look, middle.y});
    sheet.write_name(field, kind->name);
    ++field;
  }
}

// ---- Puffs, pictures that play once, and pieces -------------------------------------------------

static constexpr FieldGrid effect_sheet{.width = 120, .height = 72, .name_below = 24};

void obj_fireworks::create() {
  depth = 1000;
  for (int puff = 0; puff < puff_count; ++puff)
    effects.push_back({concat("puff ", puff), [puff](Point at) { create_particle(at.x, at.y, Puff{puff}); }});
  for (Kind* kind : all_kinds())
    if (kind->parent == &OneShot::kind || kind->parent == &obj_parentparticle::kind)
      effects.push_back({kind->name, [kind](Point at) { make(*kind, at.x, at.y); }});
}

void obj_fireworks::step() {
  if (frame_clock.frame() % 60 != 1) return;  // once a second
  for (int field = 0; field < std::ssize(effects); ++field) {
    const Point middle = effect_sheet.middle_of(field);
    effects[field].make({view.x + middle.x, view.y + middle.y});
  }
}

void obj_fireworks::draw() { draw::cover_view(backdrop); }

void obj_fireworks::draw_screen() {
  for (int field = 0; field < std::ssize(effects); ++field) effect_sheet.write_name(field, effects[field].name);
}
