// The chef's clothes: which the dresser offers, and how they look.
#include <set>

#include "enemies/framework/remains.h"
#include "frame/utilities.h"
#include "menus/achievements/captioned.h"
#include "menus/achievements/outfits.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "tests/menus/real_pictures.h"
#include "tests/menus/sitting.h"

namespace {

struct Dresser : Sitting {
  static constexpr int classic = 1;  // the outfit that everybody owns, by its column of the palette

  // The player is put right on the dresser and waits 20 frames before a key is pressed.
  static void stand_at_the_dresser() {
    begin_in("tower_entrancehall");
    player().x = the<obj_palettedresser>().x;
    player().y = the<obj_palettedresser>().y;
    play("none*20");
  }
  // Enters the outfit in the save that is in use, under the name by which the dresser knows it.
  static void own(const char* outfit) { savesystem().ini_str_options.set("Palettes", outfit, 1); }
  static std::vector<Colour> picture_of(const Outfit& outfit, Sprite pose, Sprite palette) {
    constexpr int size = 160, x = 80, y = 100;  // pixels: room enough for a figure
    draw::Picture mirror(size, size);
    {
      // The inner block ends the drawing into the mirror before its pixels are read.
      draw::Into into(mirror);
      // A common background makes two pictures equal wherever neither figure covers it.
      draw::clear(black);
      draw::sprite(pose, 0, x, y, {.effect = clothes(palette, outfit.column, outfit.pattern())});
    }
    return draw::pixels(mirror).rows;
  }
};

TEST_F(Dresser, OffersTheOutfitsThatAreOwnedAndSavesTheChoice) {
  stand_at_the_dresser();
  press("up");
  EXPECT_EQ(player().paletteselect, classic);
  EXPECT_TRUE(exists<obj_sausageman_dead>()) << "the player should throw off what he wore";

  // The outfit is acquired while the player already stands there, so the dresser must look at the
  // save again at the next press.
  own("lapp");
  press("up");
  EXPECT_EQ(global.palettetexture, spr_pattern_lapp);
  EXPECT_EQ(on_disk(1).text("Game", "palettetexture"), "lapp") << "a new outfit should be saved at once";
}

TEST_F(Dresser, OffersEachOutfitOnceInATurn) {
  stand_at_the_dresser();
  for (const Outfit& outfit : all_outfits()) own(outfit.name);
  // An outfit is known by its column and its pattern together, since the column alone need not
  // tell two apart. A pair that came up twice would leave the set smaller than the list.
  std::set<std::pair<int, Sprite>> worn;
  // There are as many presses as outfits. As the player starts in the classic one, the first press
  // gives the second outfit and the last press comes round to the classic one again.
  for (std::size_t i = 0; i < all_outfits().size(); ++i) {
    press("up");
    worn.emplace(player().paletteselect, global.palettetexture);
  }
  EXPECT_EQ(worn.size(), all_outfits().size());
  EXPECT_EQ(player().paletteselect, classic) << "after the last outfit should come the first";
  EXPECT_FALSE(global.palettetexture);
}

TEST_F(Dresser, IsGoneInPizzaTime) {
  begin_in("tower_entrancehall");
  EXPECT_TRUE(exists<obj_palettedresser>());
  global.panic = true;
  // The room is built anew after pizza time has begun, because the dresser was already standing in
  // it before.
  restart_room();
  play("none*2");
  EXPECT_FALSE(exists<obj_palettedresser>());
}

TEST_F(Dresser, AnUnknownOutfitCountsAsTheClassicOne) {
  // Each line is a save with a column or pattern that fits no outfit. The third has two entries,
  // divided by the line break.
  for (const char* worn : {"palette=14", "palette=-3", "palette=12\npalettetexture=tartan", "palettetexture=fur"})
    EXPECT_STREQ(outfit_of(Ini(concat("[Game]\n", worn))).name, "classic") << worn;
}

TEST_F(Dresser, NoTwoOutfitsLookAlikeOnTheChefOrThePrankster) {
  expect_in_real_pictures([] {
    std::string twins;
    for (const auto& [pose, palette] : {std::pair{spr_player_idle, spr_player_palette},
                                        {spr_playerN_idle, spr_playerN_palette}}) {
      // Begun anew for each figure, so an outfit is compared only with others on the same figure.
      std::vector<std::vector<Colour>> seen;
      for (const Outfit& outfit : all_outfits()) {
        seen.push_back(picture_of(outfit, pose, palette));
        // The new picture is already in the list and matches itself once. A count of 2 means that
        // an earlier outfit looks the same, and the later one is named.
        if (std::ranges::count(seen, seen.back()) > 1) twins += concat(outfit.name, " on ", pose->name, " ");
      }
    }
    return twins;
  });
}

}  // namespace
