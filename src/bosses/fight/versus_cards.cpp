#include "bosses/fight/versus_cards.h"

#include "bosses/fight/boss.h"
#include "bosses/fight/controller.h"
#include "frame/utilities.h"
#include "presentation/palette.h"

static constexpr int cards_last = 300;  // frames

void VersusCards::begin(const obj_bosscontroller& fight) {
  playerx_ = -fight.playerspr->width;
  bossx_ = draw::width() + fight.bossspr->width;
}

void VersusCards::play(const obj_bosscontroller& fight) {
  Boss* boss = fight.bossID ? fight.bossID.get()->as<Boss>() : nullptr;
  hold_everybody(boss);
  flamey_ -= 4;
  introshake_ = std::max(introshake_ - 0.5, 0.0);
  switch (arenastate_) {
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
  if (boss->state != states::actor) bossintrostate_ = boss->state;
  boss->state = states::actor;
  boss->x = boss->start_x;
  boss->y = boss->start_y;
  boss->hsp = boss->vsp = 0;
}

static constexpr double near_its_place = 10;  // pixels from which on a shadow counts as arrived

void VersusCards::slide_player_in() {
  playerx_ *= 0.9;
  if (playerx_ > -near_its_place) arenastate_ = boss_comes;
}

void VersusCards::slide_boss_in() {
  bossx_ += (draw::width() - bossx_) / 10;
  if (bossx_ >= draw::width() + near_its_place) return;
  arenastate_ = they_clash;
  sound_event_one_shot("event:/sfx/misc/versusscreen");
}

void VersusCards::turn_white() {
  whitefade_ += 0.02;
  const bool has_been_white = reached(whitefade_, 2);  // for as long as it took to get white
  if (!has_been_white) return;
  whitefade_ = 0;
  arenastate_ = cards_show;
  arenabuffer_ = cards_last;
  introshake_ = 20;
}

void VersusCards::show_cards(Boss* boss) {
  if (arenabuffer_ > 0) {
    --arenabuffer_;
    return;
  }
  arenastate_ = over;
  if (!boss) return;
  boss->skipintro = false;
  boss->state = bossintrostate_;
}

// ---- On the screen -----------------------------------------------------------------------------

void VersusCards::draw(const obj_bosscontroller& fight) const {
  if (arenastate_ == cards_show) draw_cards(fight);
  else draw_shadows(fight);
}

void VersusCards::draw_shadows(const obj_bosscontroller& fight) const {
  const draw::Look shadow{.effect = draw::flat(black)};
  draw::clear(white);
  draw::sprite(in_his_looks(fight.playerspr), 0, playerx_, draw::height(), shadow);
  draw::sprite(fight.bossspr, 0, bossx_, draw::height(), shadow);
  draw::pen.alpha = whitefade_;
  draw::rectangle(0, 0, draw::width(), draw::height());
}

// A portrait may have a second picture, which shows who the boss really is. It flickers through every two seconds.
static double glitchalpha(int shown) {
  constexpr int first = 40, every = 130, lasts = 10;  // frames
  const int since = (shown - first) % every;
  return shown < first || since > lasts ? 0 : 1 - since / static_cast<double>(lasts);
}

static void draw_title(Sprite title, double dx, double dy) {
  constexpr double width = 960, height = 540;  // of the picture
  const double x = draw::width() / 2.0 - width / 2, y = draw::height() / 2.0 - height / 2;
  draw::sprite(title, 0, x + dx + chance_of_looks.whole(-1, 1), y + dy + chance_of_looks.whole(-1, 1));
}

void VersusCards::draw_cards(const obj_bosscontroller& fight) const {
  const double width = draw::width(), height = draw::height();
  const Sprite boss = fight.bossspr;
  auto shaken = [this] { return chance_of_looks.real(-introshake_, introshake_); };
  const double dx = shaken(), dy = shaken();
  const double flames = fight.backdrop->height;
  draw::sprite_tiled(fight.backdrop, 0, 0, std::fmod(flamey_, flames), width, height + flames);
  // The portraits stand in the screen's lower corners, and shake only outwards, so that no gap shows.
  const double low = height + std::max(dy, 0.0);
  const double left = std::min(dx, 0.0), right = width + std::max(dx, 0.0);
  const draw::Effect players = fight.players_colours();
  draw::sprite(in_his_looks(fight.playerspr), 0, left, low, {.effect = players});
  draw::sprite(boss, 0, right, low, {.effect = fight.is_against_copy() ? players : draw::Effect{}});
  const bool has_second_picture = boss->frames > 1;
  if (has_second_picture) draw::sprite(boss, 1, right, low, {.alpha = glitchalpha(cards_last - arenabuffer_)});
  draw_title(fight.vstitle, dx, dy);
}
