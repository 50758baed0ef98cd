#include "presentation/palette.h"

#include <map>

#include "enemies/framework/baddie.h"
#include "global.h"
#include "player/core/looks.h"
#include "player/core/player.h"
#include "sprites.h"

Sprite scr_get_texture_palette(std::string_view name) { return sprite_named("spr_pattern_" + std::string(name)); }

draw::Effect clothes(Sprite palette, int column, Sprite pattern) {
  const bool there = column >= 0 && column < palette->width;
  const int standard = palette == spr_player_palette ? 1 : 0;
  const double speed = pattern == spr_pattern_hellflame ? 2 : 1;
  return draw::palette(palette, there ? column : standard, pattern, std::floor(global.p_img * speed));
}

Sprite pattern_of(const obj_player& player) { return player.is<obj_player1>() ? global.palettetexture : Sprite(); }

draw::Effect clothes_of(const Instance& wearer) {
  if (wearer.is<obj_player>()) {
    const auto& player = static_cast<const obj_player&>(wearer);
    return clothes(player.isvavevar ? spr_vavevar_palette : player.spr_palette, player.paletteselect,
                   pattern_of(player));
  }
  if (wearer.is<obj_baddie>()) {
    const auto& enemy = static_cast<const obj_baddie&>(wearer);
    const Sprite pattern = enemy.breed->wears_pattern ? global.palettetexture : Sprite();
    if (enemy.usepalette) return clothes(enemy.spr_palette, enemy.paletteselect, pattern);
  }
  return {};
}

Sprite chefs_palette() {
  const auto* player = who_plays();
  return player ? player->spr_palette : spr_player_palette;
}

Sprite in_his_looks(Sprite picture) {
  const auto* player = who_plays();
  if (!player) return picture;
  static std::map<Sprite, Sprite> seconds, riders;  // each name is looked up once
  const auto his = [picture](std::map<Sprite, Sprite>& others, char whose) {
    auto [other, unknown] = others.try_emplace(picture);
    if (unknown) other->second = sprite_named(std::string(picture->name) + whose);
    return other->second;
  };
  if (const Sprite other = player->isvavevar ? his(riders, 'R') : Sprite()) return other;
  const bool first_chef = player->character == "P" && player->isvavazuz;
  const Sprite other = first_chef ? Sprite() : his(seconds, 'N');
  return other ? other : picture;
}
