// The picture of a fight in rounds: the title cards, the clock, the meter, the faces, and the flash of the last blow.

#include "attic/bosses/rounds.h"
#include "attic/bosses/super_attack.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

// ---- In the arena ------------------------------------------------------------------------------

static bool strikes_super_blows(const obj_player& player) {
  return player.state == states::playersuperattack && player.superattackstate == SuperAttack::strikes;
}

void obj_bosscontrollerOLD::draw() {
  for (const auto& player : all<obj_player>()) {
    if (!strikes_super_blows(player)) continue;
    for (int tile : {0, 1}) draw::sprite(spr_superattack_bg, 0, view.x, view.y + bg_super_y + screen_height * tile);
  }
  if (state != shows_last_blow && state != won && state != lost) return;
  draw::cover_view(white, fade);
}

// ---- On the screen -----------------------------------------------------------------------------

void obj_bosscontrollerOLD::draw_screen() {
  if (!bossID || bossID->finished || bossID->playerdestroyed) return;
  if (state == shows_cards) return draw_cards();
  constexpr int numbers = 6;  // of rounds that have a picture
  draw::sprite(spr_bossrounds, std::min(round_count, numbers) - 1, round_x, round_y);
  draw_clock();
  draw_super();
  draw_portraits();
}

// ---- The title cards ---------------------------------------------------------------------------

static void draw_card(Sprite card, double frame, double x, const draw::Effect& effect) {
  draw::sprite(card, frame, x, draw::height() - card->height, {.effect = effect});
}

void obj_bosscontrollerOLD::draw_cards() const {
  const draw::Effect of_title = cards.flashes() ? draw::flat(white) : draw::Effect{};
  const draw::Effect of_cards = cards.in_place() ? of_title : draw::flat(black);
  const double wider = draw::width() - screen_width;  // the picture may be wider than the usual screen
  cards.draw_flames(draw::width(), draw::height());
  draw_card(in_his_looks(spr_vsvavazuz), 0, cards.player_x, of_cards);
  draw_card(spr_bosscontrollerOLD_card, bossID->portrait, cards.foe_x + wider, of_cards);
  const double shake_x = chance_of_looks.whole(-1, 1), shake_y = chance_of_looks.whole(-1, 1);
  draw::sprite(spr_vstitle, 0, wider / 2 + shake_x, cards.title_y + shake_y, {.effect = of_title});
}

// ---- The clock ---------------------------------------------------------------------------------

// Fills the clock's bar with a pattern, which has moved by `moved` pixels.
static void draw_filling(double x, double y, double length, double moved) {
  constexpr double height = 30;
  const int tile = spr_bosstimer_barfill->width;
  for (double left = moved - tile; left < length; left += tile) {
    const double from = std::max(-left, 0.0), to = std::min<double>(length - left, tile);
    if (to > from) draw::sprite_part(spr_bosstimer_barfill, 0, from, 0, to - from, height, x + left + from, y);
  }
}

// The first picture of the bell hangs still, the others swing.
static double frame_of_bell(int frames_rung) {
  constexpr double first = 1, last = 5, speed = 0.35;
  return std::min(first + speed * frames_rung, last);
}

// A bar shows how much of the round is over. A hammer at its end comes nearer to the bell, and is away while it rings.
void obj_bosscontrollerOLD::draw_clock() const {
  constexpr double bar_x = 257, bar_y = 36, border = 8;
  constexpr double filled_at_first = 6, filled_in_round = 430;  // pixels of the bar
  constexpr Point hammer{bar_x + 11, bar_y + 12}, bell{bar_x + filled_in_round + 10, bar_y + 21};
  const double length = filled_in_round * (round_timermax - round_timer) / round_timermax;
  draw_filling(bar_x + border, bar_y + border, length + filled_at_first, barfill_x);
  draw::sprite(spr_bosstimer_bar, 0, bar_x, bar_y);
  const bool rings = bell_buffer > 0;
  if (!rings) draw::sprite(spr_bosstimer_hammer, 0, hammer.x + length, hammer.y);
  draw::sprite(spr_bosscontrollerOLD_bell, rings ? frame_of_bell(bell_rings - bell_buffer) : 0, bell.x, bell.y);
}

// ---- The meter and the faces -------------------------------------------------------------------

// The meter of the super attack
void obj_bosscontrollerOLD::draw_super() const {
  constexpr double left = 64, top = 240, width = 136, height = 12;
  constexpr Colour empty{64, 64, 64}, filled{0, 255, 255};
  const draw::With own_colours({.colour = empty});
  draw::rectangle(left, top, width, height);
  draw::pen.colour = filled;
  draw::rectangle(left, top, width * std::min(super / supermax, 1.0), height);
  draw::pen.colour = black;
  draw::outline(left, top, width, height);
}

// The faces of both fighters. A fighter who was struck pulls another face.
void obj_bosscontrollerOLD::draw_portraits() const {
  const auto* player = first<obj_player1>();
  const bool player_suffers = state == fights && player && player->in(states::hit, states::thrown);
  const bool boss_suffers = state == fights && bossID->in(states::hit, states::stun);
  constexpr double players_x = 113, boss_x = 848, y = 104;
  constexpr int faces = 2;  // of each fighter: the usual one, and one that suffers. The player's come first
  const int of_boss = faces + faces * bossID->portrait;
  draw::sprite(spr_round_boss_art, player_suffers ? 1 : 0, players_x, y,
               {.effect = player ? clothes_of(*player) : draw::Effect{}});
  draw::sprite(spr_round_boss_art, of_boss + (boss_suffers ? 1 : 0), boss_x, y, {.scale_x = -1});
}
