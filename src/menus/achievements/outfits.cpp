/*
 * A fixed table of outfits answers which are owned, which comes next and which is worn. The
 * lookups return references into this table, and next_owned steps through it by pointer, so it
 * needs such a reference and not a copy. The first entry counts as owned without being listed in
 * the options file, which guarantees that this walk ends.
 */
#include "menus/achievements/outfits.h"

#include <algorithm>
#include <stdexcept>

#include "frame/savesystem.h"
#include "frame/utilities.h"

// The number is the column of the palette. An outfit without one shows a pattern.
static constexpr Outfit palettes[] = {
    {"classic", 1}, {"unfunny", 3}, {"money", 4}, {"kova", 5}, {"blood", 6}, {"tv", 7}, {"dark", 8}, {"shitty", 9},
    {"golden", 10}, {"garish", 11}, {"dizade", 15},
    {"funny"}, {"itchy"}, {"pizza"}, {"stripes"}, {"velmarre"}, {"bones"}, {"pp"}, {"war"}, {"dara"},
    {"candy"}, {"bloodstained"}, {"bat"}, {"pumpkin"}, {"fur"}, {"flesh"},
    {"lap"}, {"lapp"}, {"hellflame"},  // earned by laps, see level/cycle/escape/lap_marks.h
};
static constexpr const Outfit& classic = palettes[0];

Sprite Outfit::pattern() const { return column == patterned_clothes ? scr_get_texture_palette(name) : Sprite(); }
bool Outfit::owned() const {
  return column == classic.column || savesystem().ini_str_options.flag("Palettes", name);
}

std::span<const Outfit> all_outfits() { return palettes; }

const Outfit& next_owned(const Outfit& worn) {
  const Outfit* next = &worn;
  // The step comes before the test, so the worn outfit is never returned while another one is
  // owned. From "hellflame" the walk wraps round to "classic" and stops there.
  do {
    ++next;
    if (next == std::end(palettes)) next = std::begin(palettes);
  } while (!next->owned());
  return *next;
}

const Outfit& outfit_named(std::string_view name) {
  const auto* found = std::ranges::find(palettes, name, &Outfit::name);
  if (found == std::end(palettes)) throw std::logic_error(concat("there is no outfit ", name));
  return *found;
}

const Outfit& outfit_of(int column, Sprite pattern) {
  // For a plain column the given pattern is ignored, so a leftover one cannot spoil the match:
  // column 4 is "money" with any pattern.
  const Sprite shown = column == patterned_clothes ? pattern : Sprite();
  for (const Outfit& outfit : palettes)
    if (outfit.column == column && outfit.pattern() == shown) return outfit;
  return classic;
}

const Outfit& outfit_of(const Ini& game) {
  const int column = game.whole("Game", "palette", classic.column);
  return outfit_of(column, scr_get_texture_palette(game.text("Game", "palettetexture")));
}
