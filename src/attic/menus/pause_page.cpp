// What the older pause menu shows.

#include "attic/menus/pause.h"
#include "engine/draw.h"
#include "frame/languages.h"
#include "global.h"
#include "menus/options/keyconfig.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

// The entries, in their order
static const struct {
  // A key for `lang_get_value`, which is asked for the text on each draw.
  const char* key;
  Sprite pose;
} entries[] = {{"pause_resume", spr_pauseOLD_resume},
               {"pause_options", spr_pauseOLD_options},
               {"pause_restart", spr_pauseOLD_restart},
               {"pause_exit", spr_pauseOLD_exit}};

// Draws nothing until `pause` is set, and makes way for `obj_keyconfig`. The clear has to come
// first, as it would wipe out whatever is drawn before it.
void obj_pauseOLD::draw_screen() {
  if (!pause || exists<obj_keyconfig>()) return;
  draw::clear(black);
  draw_entries();
  draw_score();
  draw_toppins();
}

// Beside the entries stands the chef, in a pose for the selected one.
void obj_pauseOLD::draw_entries() const {
  const double left = draw::width() / 2 + 60;
  constexpr double top = 180, row_height = 48;
  draw::pen.font = global.bigfont.get();
  // The `Entry` values serve as row number and as index into `entries`, so the table must keep the
  // order of the enum. `resume` is 0 and lands at 180, `leave` is 3 and lands at 180 + 3 * 48 =
  // 324.
  for (int i = resume; i <= leave; ++i) {
    draw::pen.colour = i == selected ? white : Colour{128, 128, 128};
    draw::text(left, top + row_height * i, lang_get_value(entries[i].key));
  }
  // The loop leaves the pen grey unless the last entry is selected. `draw_score` sets no colour of
  // its own and relies on this white.
  draw::pen.colour = white;
  // `page_frame` grows by 0.35 a step in `choose` and returns to 0 when the selection changes. The
  // remainder wraps it: at 8.75, a picture of 4 frames shows 0.75.
  draw::sprite(spr_cursor, std::fmod(page_frame, spr_cursor->frames), left - 30, top + 16 + row_height * selected);
  const auto* player = first<obj_player1>();
  const Sprite pose = entries[selected].pose;
  // The pose wears the first player's clothes. With no player, an empty effect is passed.
  draw::sprite(pose, std::fmod(page_frame, pose->frames), left - 200, 260,
               {.scale_x = 2, .scale_y = 2, .effect = player ? clothes_of(*player) : draw::Effect{}});
}

// A pizza, with a topping for each rank that is reached
void obj_pauseOLD::draw_score() const {
  const double x = draw::width() - 140, y = draw::height() - 100;
  draw::sprite(spr_pizzascore, 0, x, y);
  const std::pair<int, Sprite> toppings[] = {{global.crank, spr_pizzascore_pepper},
                                             {global.brank, spr_pizzascore_pepperoni},
                                             {global.arank, spr_pizzascore_olive},
                                             {global.srank, spr_pizzascore_shroom}};
  // The ranks are tested one by one, so toppings pile up: a score that reaches several thresholds
  // shows a topping for each. A score equal to the threshold is enough.
  for (const auto& [points, topping] : toppings)
    if (global.collect >= points) draw::sprite(topping, 0, x, y);
  draw::pen.font = global.collectfont.get();
  draw::pen.align_x = draw::Align::centre;
  draw::text(x, y - 54, std::to_string(global.collect));
}

void obj_pauseOLD::draw_toppins() const {
  const std::pair<bool, Sprite> toppins[] = {{global.cheesefollow, spr_pizzakincheese_idle},
                                             {global.pineapplefollow, spr_pizzakinpineapple_idle},
                                             {global.sausagefollow, spr_pizzakinsausage_idle},
                                             {global.shroomfollow, spr_pizzakinshroom_idle},
                                             {global.tomatofollow, spr_pizzakintomato_idle}};
  double x = 60;
  // A toppin that doesn't follow is drawn at half opacity but keeps its place, so the five stand
  // at 60, 100, 140, 180 and 220.
  for (const auto& [follows, toppin] : toppins) {
    draw::sprite(toppin, std::fmod(page_frame, toppin->frames), x, draw::height() - 70, {.alpha = follows ? 1 : 0.5});
    x += 40;
  }
}
