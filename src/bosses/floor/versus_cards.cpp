// The versus cards before a boss fight: the portraits of the player and the boss.

#include "bosses/floor/boss.h"
#include "bosses/floor/controller.h"
#include "frame/utilities.h"
#include "presentation/palette.h"
#include "sprites.h"

static constexpr int cards_last = 300;  // frames

static Boss* boss_of(const obj_bosscontroller& fight) {
  return fight.bossID ? fight.bossID.get()->as<Boss>() : nullptr;
}

void obj_bosscontroller::hold_everybody() {
  for (auto& player : all<obj_player>()) {
    player.state = states::actor;
    player.tint = white;
    player.hsp = player.vsp = player.movespeed = 0;
    player.flash = false;
    player.x = player.roomstartx;
  }
  Boss* boss = boss_of(*this);
  if (!boss) return;
  if (boss->state != states::actor) bossintrostate_ = boss->state;
  boss->state = states::actor;
  boss->x = boss->start_x;
  boss->y = boss->start_y;
  boss->hsp = boss->vsp = 0;
}

// Two shadows slide in from both sides, where `room_start` has put them. When they meet the screen turns white, and the
// cards appear.
void obj_bosscontroller::scr_bosscontroller_intro() {
  hold_everybody();
  flamey_ -= 4;
  introshake_ = std::max(introshake_ - 0.5, 0.0);
  switch (arenastate_) {
    case player_comes: return slide_player_in();
    case boss_comes: return slide_boss_in();
    case they_clash: return turn_white();
    case cards_show: return show_cards();
  }
}

static constexpr double near_its_place = 10;  // pixels from which on a shadow counts as arrived

void obj_bosscontroller::slide_player_in() {
  playerx_ *= 0.9;
  if (playerx_ > -near_its_place) arenastate_ = boss_comes;
}

void obj_bosscontroller::slide_boss_in() {
  bossx_ += (draw::width() - bossx_) / 10;
  if (bossx_ >= draw::width() + near_its_place) return;
  arenastate_ = they_clash;
  sound_event_one_shot("event:/sfx/misc/versusscreen");
}

void obj_bosscontroller::turn_white() {
  whitefade_ += 0.02;
  if (!reached(whitefade_, 2)) return;  // all white from 1 on, and for as long again
  whitefade_ = 0;
  arenastate_ = cards_show;
  arenabuffer_ = cards_last;
  introshake_ = 20;
}

void obj_bosscontroller::show_cards() {
  if (arenabuffer_ > 0) {
    --arenabuffer_;
    return;
  }
  state = states::normal;
  release_boss();
  start_fight_music();
}

void obj_bosscontroller::release_boss() {
  Boss* boss = boss_of(*this);
  if (!boss) return;
  boss->skipintro = false;
  boss->state = bossintrostate_;
}

static void draw_standing(Sprite portrait, double x, double y, const draw::Effect& effect) {
  draw::sprite(portrait, 0, x, y, {.effect = effect});
}

void obj_bosscontroller::draw_shadows() const {
  draw::clear(white);
  draw_standing(in_his_looks(playerspr), playerx_, draw::height(), draw::flat(black));
  draw_standing(bossspr, bossx_, draw::height(), draw::flat(black));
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

void obj_bosscontroller::draw_cards() const {
  const double width = draw::width(), height = draw::height();
  auto shaken = [this] { return chance_of_looks.real(-introshake_, introshake_); };
  const double dx = shaken(), dy = shaken();
  draw::sprite_tiled(backdrop, 0, 0, std::fmod(flamey_, backdrop->height), width, height + backdrop->height);
  const double low = height + std::max(dy, 0.0);
  const double left = std::min(dx, 0.0), right = width + std::max(dx, 0.0);
  draw_standing(in_his_looks(playerspr), left, low, players_colours());
  draw_standing(bossspr, right, low, is_against_copy() ? players_colours() : draw::Effect{});
  if (bossspr->frames > 1)
    draw::sprite(bossspr, 1, right, low, {.alpha = glitchalpha(cards_last - arenabuffer_)});
  draw_title(vstitle, dx, dy);
}
