// The chef's clothes: which the dresser offers, and how they look.
#include <set>

#include "enemies/framework/remains.h"
#include "frame/utilities.h"
#include "menus/achievements/displays.h"
#include "menus/achievements/outfits.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "tests/menus/real_pictures.h"
#include "tests/menus/sitting.h"

namespace {

struct Dresser : Sitting {};

TEST_F(Dresser, OffersTheOutfitsThatAreOwned) {
  begin_in("tower_entrancehall");
  player().x = the<obj_palettedresser>().x;
  player().y = the<obj_palettedresser>().y;
  play("none*20");
  press("up");
  EXPECT_EQ(player().paletteselect, 1);
  EXPECT_TRUE(exists<obj_sausageman_dead>());

  savesystem().ini_str_options.set("Palettes", "lapp", 1);
  press("up");
  EXPECT_EQ(global.palettetexture, spr_pattern_lapp);
  EXPECT_EQ(on_disk(1).text("Game", "palettetexture"), "lapp") << "a new outfit should be saved at once";
  press("up");

  for (const Outfit& outfit : all_outfits()) savesystem().ini_str_options.set("Palettes", outfit.name, 1);
  std::set<std::pair<int, Sprite>> worn;
  for (std::size_t i = 0; i < all_outfits().size(); ++i) {
    press("up");
    worn.emplace(player().paletteselect, global.palettetexture);
  }
  EXPECT_EQ(worn.size(), all_outfits().size());
  EXPECT_EQ(player().paletteselect, 1) << "after the last outfit should come the first";
  EXPECT_FALSE(global.palettetexture);
}

TEST_F(Dresser, IsGoneInPizzaTime) {
  begin_in("tower_entrancehall");
  EXPECT_TRUE(exists<obj_palettedresser>());
  global.panic = true;
  restart_room();
  play("none*2");
  EXPECT_FALSE(exists<obj_palettedresser>());
}

TEST_F(Dresser, AnUnknownOutfitCountsAsTheClassicOne) {
  for (const char* worn : {"palette=14", "palette=-3", "palette=12\npalettetexture=tartan", "palettetexture=fur"})
    EXPECT_STREQ(outfit_of(Ini(concat("[Game]\n", worn))).name, "classic") << worn;
}

TEST_F(Dresser, NoTwoOutfitsLookAlikeOnTheChefOrThePrankster) {
  expect_in_real_pictures([] {
    std::string twins;
    for (const auto& [pose, palette] : {std::pair{spr_player_idle, spr_player_palette},
                                        {spr_playerN_idle, spr_playerN_palette}}) {
      std::vector<std::vector<Colour>> seen;
      for (const Outfit& outfit : all_outfits()) {
        draw::Picture mirror(160, 160);
        {
          draw::Into into(mirror);
          draw::clear(black);
          draw::sprite(pose, 0, 80, 100, {.effect = clothes(palette, outfit.column, outfit.pattern())});
        }
        seen.push_back(draw::pixels(mirror).rows);
        if (std::ranges::count(seen, seen.back()) > 1) twins += concat(outfit.name, " on ", pose->name, " ");
      }
    }
    return twins;
  });
}

}  // namespace
