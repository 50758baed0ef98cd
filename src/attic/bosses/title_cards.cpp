#include "attic/bosses/title_cards.h"

#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

void TitleCards::slide_in(double foe_stops_at) {
  constexpr double speed = 5;     // pixels a frame
  constexpr int flash_lasts = 9;  // frames
  const bool were_in_place = in_place();
  if (flash_left > 0) --flash_left;
  flames_y -= 4;
  title_y = Approach(title_y, 0, speed);
  player_x = Approach(player_x, 0, speed);
  foe_x = Approach(foe_x, foe_stops_at, speed);
  if (in_place() && !were_in_place) flash_left = flash_lasts;
}

void TitleCards::draw_flames(double width, double height) const {
  const int tile = spr_vs_flames->height;
  draw::sprite_tiled(spr_vs_flames, 0, 0, std::fmod(flames_y, tile), width, height + tile);
}

// ---- Cards without a fight ---------------------------------------------------------------------

// Puts all players to the place where the first one has begun the game.
static void return_to_start() {
  const auto* first_player = first<obj_player1>();
  if (!first_player) return;
  for (auto& player : all<obj_player>()) {
    player.x = first_player->player_x;
    player.y = first_player->player_y;
  }
}

// The title cards of the player against the prankster. Everything else is frozen until they are over. No fight
// shows them, but a room may place them.
struct obj_vsscreen : Instance {
  KIND(obj_vsscreen, Instance)
  void create() override {
    constexpr int lasts = 300;  // frames
    depth = -1000;
    stopped = freeze_all_but({&obj_vsscreen::kind});
    alarms[over] = lasts;
  }
  void step() override { versus_cards.slide_in(/*foe_stops_at=*/545); }
  void alarm(int) override {
    thaw(stopped);
    return_to_start();
    remove(*this);
  }
  void draw() override;

 private:
  enum Alarms { over };
  Frozen stopped;
  TitleCards versus_cards;
};
DEFINE_KIND(obj_vsscreen)

void obj_vsscreen::draw() {
  constexpr double height_of_portrait = 357;
  const double tremor = chance_of_looks.whole(-1, 1);
  const double top = room_height() - height_of_portrait;
  versus_cards.draw_flames(room_width(), room_height());
  const draw::Look look{.effect = versus_cards.flashes() ? draw::flat(white) : draw::Effect{}};
  const bool shadows = !versus_cards.in_place();
  draw::sprite(shadows ? spr_vsvavazuzshadow : spr_vsvavazuz, 0, versus_cards.player_x, top, look);
  draw::sprite(shadows ? spr_vsnoiseshadow : spr_vsnoise, 0, versus_cards.foe_x, top, look);
  draw::sprite(spr_vstitle, 0, tremor, versus_cards.title_y + tremor, look);
}
