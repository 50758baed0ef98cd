#include "bosses/fight/versus_cards.h"

#include "bosses/fight/boss.h"
#include "bosses/fight/controller.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "presentation/palette.h"

static constexpr int cards_last = 300;  // frames

void VersusCards::begin(const obj_bosscontroller& fight) {
  playerx = -fight.playerspr->width;
  bossx = draw::width() + fight.bossspr->width;
}

void VersusCards::play(const obj_bosscontroller& fight) {
  Boss* boss = fight.bossID ? fight.bossID.get()->as<Boss>() : nullptr;
  hold_everybody(boss);
  flamey -= 4;
  introshake = std::max(introshake - 0.5, 0.0);
  switch (arenastate) {
    case player_comes: return slide_player_in();
    case boss_comes: return slide_boss_in();
    case they_clash: return turn_white();
    case cards_show: return show_cards(boss);
    case over: return;
  }
}

void VersusCards::hold_everybody(Boss* boss) {
  for (auto& player : all<obj_player>()) {
    player.state = states::actor;
    player.tint = white;
    player.hsp = player.vsp = player.movespeed = 0;
    player.flash = false;
    player.x = player.roomstartx;
  }
  if (!boss) return;
  if (boss->state != states::actor) bossintrostate = boss->state;
  boss->state = states::actor;
  boss->x = boss->start_x;
  boss->y = boss->start_y;
  boss->hsp = boss->vsp = 0;
}

// A shadow goes a tenth of the way that is left in each frame, and has arrived when so few pixels are left.
static constexpr double near_its_place = 10;

void VersusCards::slide_player_in() {
  playerx *= 0.9;
  if (playerx > -near_its_place) arenastate = boss_comes;
}

void VersusCards::slide_boss_in() {
  bossx += (draw::width() - bossx) / 10;
  if (bossx >= draw::width() + near_its_place) return;
  arenastate = they_clash;
  sound_event_instance_play(clash.event);
}

void VersusCards::turn_white() {
  whitefade += 0.02;
  if (!reached(whitefade, 2)) return;  // the screen stays white for as long as it took to get white
  whitefade = 0;
  arenastate = cards_show;
  arenabuffer = cards_last;
  introshake = 20;
}

void VersusCards::show_cards(Boss* boss) {
  if (arenabuffer > 0) {
    --arenabuffer;
    return;
  }
  arenastate = over;
  if (!boss) return;
  boss->skipintro = false;
  boss->state = bossintrostate;
}

// ---- On the screen -----------------------------------------------------------------------------

void VersusCards::draw(const obj_bosscontroller& fight) const {
  if (arenastate == cards_show) draw_cards(fight);
  else draw_shadows(fight);
}

void VersusCards::draw_shadows(const obj_bosscontroller& fight) const {
  const draw::Look shadow{.effect = draw::flat(black)};
  draw::clear(white);
  draw::sprite(in_his_looks(fight.playerspr), 0, playerx, draw::height(), shadow);
  draw::sprite(fight.bossspr, 0, bossx, draw::height(), shadow);
  draw::cover_screen(white, whitefade);
}

// A portrait may have a second picture, which shows who the boss really is. It flickers through every two seconds.
static double glitchalpha(int shown) {
  constexpr int first = 40, every = 130, lasts = 10;  // frames
  if (shown < first) return 0;
  const double since = (shown - first) % every;
  return since < lasts ? 1 - since / lasts : 0;
}

// The title covers the middle of the screen, and trembles a little more than the portraits.
static void draw_title(Sprite title, double dx, double dy) {
  const double left = (draw::width() - screen_width) / 2.0, top = (draw::height() - screen_height) / 2.0;
  const int down = chance_of_looks.whole(-1, 1), aside = chance_of_looks.whole(-1, 1);
  draw::sprite(title, 0, left + dx + aside, top + dy + down);
}

void VersusCards::draw_cards(const obj_bosscontroller& fight) const {
  const double width = draw::width(), height = draw::height(), flames = fight.backdrop->height;
  const Sprite boss = fight.bossspr;
  const auto shaken = [this] { return chance_of_looks.real(-introshake, introshake); };
  const double dx = shaken(), dy = shaken();
  draw::sprite_tiled(fight.backdrop, 0, 0, std::fmod(flamey, flames), width, height + flames);
  // The portraits stand in the screen's lower corners, and shake only outwards, so that no gap shows.
  const double low = height + std::max(dy, 0.0);
  const double left = std::min(dx, 0.0), right = width + std::max(dx, 0.0);
  const draw::Effect players = fight.players_colours();
  draw::sprite(in_his_looks(fight.playerspr), 0, left, low, {.effect = players});
  draw::sprite(boss, 0, right, low, {.effect = fight.is_against_copy() ? players : draw::Effect{}});
  const bool has_second_picture = boss->frames > 1;
  if (has_second_picture) draw::sprite(boss, 1, right, low, {.alpha = glitchalpha(cards_last - arenabuffer)});
  draw_title(fight.vstitle, dx, dy);
}
