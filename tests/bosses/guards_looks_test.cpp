// How the guards are shown outside their fights: on the cards before them, and elsewhere in the tower.

#include "bosses/final/uprising.h"
#include "frame/utilities.h"
#include "level/cycle/escape/exit_followers.h"
#include "level/objects/hazards/pranks.h"
#include "sprites.h"
#include "tests/menus/real_pictures.h"
#include "tests/stage.h"

namespace {

// Runs `draw_figure` with a fresh picture as the target and returns what it drew. The ground is
// cleared to black first, so callers can take a pixel of another colour as drawn.
template <class Figure>
draw::Pixels picture_of(int width, int height, const Figure& draw_figure) {
  draw::Picture picture(width, height);
  {
    // `into` lives only in this block, so it is gone before the pixels are read.
    draw::Into into(picture);
    draw::clear(black);
    draw_figure();
  }
  return draw::pixels(picture);
}

TEST(GuardsLooks, TheBandWithTheNameReachesBothEdgesOfAWideScreen) {
  expect_in_real_pictures([] {
    constexpr int width = 1290, height = 540;  // of a window of 21:9
    std::string too_short;
    for (Sprite title : {spr_vs_title_dizirozad, spr_vs_title_vigilante, spr_vs_title_noise, spr_vs_title_fakepep}) {
      // Centres the title: one 960 pixels wide would be drawn at x = (1290 - 960) / 2 = 165, and
      // column 0 would stay black.
      const draw::Pixels card =
          picture_of(width, height, [&] { draw::sprite(title, 0, (width - title->width) / 2.0, 0); });
      // One pixel that is not black is enough for a column, at whatever height the band lies.
      const auto is_covered = [&](int x) {
        for (int y = 0; y < height; ++y)
          if (card.at(x, y) != black) return true;
        return false;
      };
      if (!is_covered(0) || !is_covered(width - 1)) too_short += concat(title->name, " ");
    }
    // Collects the names of all titles that fall short, instead of stopping at the first.
    return too_short;
  });
}

TEST(GuardsLooks, ThePranksterIsDressedAsAGuardWhereverHeIsOne) {
  Stage s(room_named("messes"));
  auto& thrown = make<obj_zerodizazp3_prop>(0, 0);
  thrown.who = 2;  // the prankster
  thrown.sprite = spr_playerN_idle;
  const std::vector<Instance*> guises = {&s.find<obj_noisetrap_rock>(), &make<obj_noisefollower>(0, 0), &thrown};
  expect_in_real_pictures([&] {
    constexpr Colour guards_suit{255, 194, 26};
    std::string like_the_player;
    for (Instance* guise : guises) {
      // `draw` uses the figure's own place, so each is moved into the small picture.
      guise->x = 80;
      guise->y = 100;
      const draw::Pixels seen = picture_of(160, 160, [&] { guise->draw(); });
      // The colour must match exactly, but a single pixel of it will do.
      if (!std::ranges::count(seen.rows, guards_suit)) like_the_player += concat(guise->own_kind().name, " ");
    }
    return like_the_player;
  });
}

}  // namespace
