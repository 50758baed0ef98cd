#include "attic/bosses/versus_screen.h"

#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_vsscreen)
DEFINE_KIND(obj_bossdefeatflash)
DEFINE_KIND(obj_finishereffect)

void VersusCards::slide_in(Instance& owner, double foe_stops_at) {
  flames_y -= 4;
  title_y = Approach(title_y, 0, 5);
  player_x = Approach(player_x, 0, 5);
  foe_x = Approach(foe_x, foe_stops_at, 5);
  if (player_x < 0 || flashed) return;
  flash = flashed = true;
  owner.alarms[flash_ends] = 9;
}

void VersusCards::draw_flames(double width, double height) const {
  const int tile = spr_vs_flames->height;
  draw::sprite_tiled(spr_vs_flames, 0, 0, std::fmod(flames_y, tile), width, height + tile);
}

// ---- A screen of its own -----------------------------------------------------------------------

void obj_vsscreen::create() {
  depth = -1000;
  stopped_ = freeze_all_but({&obj_vsscreen::kind});
  cards_.foe_x = room_width();
  alarms[over] = 300;
}

void obj_vsscreen::step() { cards_.slide_in(*this, 545); }

void obj_vsscreen::alarm(int which) {
  if (which == flash_ends) cards_.flash = false;
  if (which != over) return;
  thaw(stopped_);
  if (const auto* first_player = first<obj_player1>()) {
    const Point start{first_player->player_x, first_player->player_y};
    for (auto& player : all<obj_player>()) {
      player.x = start.x;
      player.y = start.y;
    }
  }
  remove(*this);
}

void obj_vsscreen::draw() {
  const double tremor = chance_of_looks.whole(-1, 1), top = room_height() - 357;
  cards_.draw_flames(room_width(), room_height());
  const draw::Look look{.effect = cards_.flash ? draw::flat(white) : draw::Effect{}};
  const bool shadows = cards_.are_shadows();
  draw::sprite(shadows ? spr_vsvavazuzshadow : spr_vsvavazuz, 0, cards_.player_x, top, look);
  draw::sprite(shadows ? spr_vsnoiseshadow : spr_vsnoise, 0, cards_.foe_x, top, look);
  draw::sprite(spr_vstitle, 0, tremor, cards_.title_y + tremor, look);
}

// ---- Flashes -----------------------------------------------------------------------------------

void obj_bossdefeatflash::step() {
  fade -= 0.005;
  if (fade <= 0) remove(*this);
}
void obj_bossdefeatflash::draw() {
  draw::pen.alpha = fade;
  draw::rectangle(view.x, view.y, view.width, view.height);
}

void obj_finishereffect::create() {
  sprite = spr_super_start_fx;
  frame_speed = 0.35;
  depth = -8;
}
void obj_finishereffect::end_step() {
  if (!playerid) return;
  x = playerid->x;
  y = playerid->y;
}
