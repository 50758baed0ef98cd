// The pips of both fighters: how they are lost and gained, and how the bars show that.

#include "bosses/fight/controller.h"
#include "bosses/fight/health_cards.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/palette.h"
#include "sprites.h"

bool obj_bosscontroller::is_against_copy() const { return boss_hpsprite == spr_pip_fakepep; }

draw::Effect obj_bosscontroller::players_colours() {
  const auto* player = first<obj_player1>();
  return clothes(chefs_palette(), player ? player->paletteselect : 1, global.palettetexture);
}

void obj_bosscontroller::draw_bars() {
  scr_bosscontroller_draw_health(player_bar(), frame, alpha);
  scr_bosscontroller_draw_health(boss_bar(), frame, alpha);
  pip_effects.play();
}

// ---- The boss's bar ----------------------------------------------------------------------------

HealthBar obj_bosscontroller::boss_bar() const {
  HealthBar bar{.pip = boss_hpsprite, .hp = boss_prevhp, .capacity = boss_maxhp, .grid = boss_grid,
                .colours_of = [](int layer) { return clothes(spr_pip_palette, layer); }};
  bar.grid.x += draw::width() - screen_width;  // as far from the right edge as on a screen of the usual width
  if (is_against_copy()) bar.colours_of = [](int) { return players_colours(); };
  return bar;
}

void obj_bosscontroller::update_boss_pips() {
  boss_hp = count_boss_pips();
  if (boss_prevhp > boss_hp) lose_boss_pips();
  else if (boss_prevhp < boss_hp) gain_boss_pip();
}

// All lost pips vanish at once, and one of them falls.
void obj_bosscontroller::lose_boss_pips() {
  boss_prevhp = boss_hp;
  const HealthBar bar = boss_bar();
  const int layer = boss_hp / bar.grid.slots();  // of the pip that falls
  if (const auto at = scr_bosscontroller_get_health_pos(bar, boss_hp + 1))
    pip_effects.scr_bosscontroller_particle_hp(bar.pip, *at, -1, bar.colours_of(layer));
}

// New pips appear one by one.
void obj_bosscontroller::gain_boss_pip() {
  if (!wait_out(boss_prevhpbuffer, 10)) return;
  ++boss_prevhp;
  if (const auto at = scr_bosscontroller_get_health_pos(boss_bar(), boss_prevhp))
    pip_effects.scr_bosscontroller_particle_anim(*at);
}

// ---- The player's bar --------------------------------------------------------------------------

HealthBar obj_bosscontroller::player_bar() const {
  return {.pip = in_his_looks(spr_bossfight_playerhp), .hp = player_hp, .capacity = player_maxhp,
          .grid = {.columns = 3, .x = 64}, .colours_of = [](int) { return players_colours(); }};
}

Point obj_bosscontroller::place_of_pip(int pip) const {
  const Point at = scr_bosscontroller_get_health_pos(player_bar(), pip).value_or(Point{});
  return {at.x + view.x, at.y + view.y};
}

void obj_bosscontroller::drop_players_pip(Point at, int way) {
  pip_effects.scr_bosscontroller_particle_hp(player_bar().pip, at, way, players_colours());
}

// A card that still flies to the player's bar is lost in place of a pip.
void obj_bosscontroller::lose_pips() {
  if (const int cards = count<obj_hpeffect>()) return lose_flying_card(*nth<obj_hpeffect>(cards - 1));
  if (global.boss_invincible) return;
  const int pips = is_chase() ? 2 : 1;  // the giant head strikes twice as hard
  for (int i = 0; i < pips && player_hp > 0; ++i) {
    if (const auto at = scr_bosscontroller_get_health_pos(player_bar(), player_hp)) drop_players_pip(*at, 1);
    global.bossplayerhurt = true;
    --player_hp;
  }
}

void obj_bosscontroller::lose_flying_card(obj_hpeffect& card) {
  const int to_middle = card.x > room_width() / 2 ? -1 : 1;
  drop_players_pip({card.x - view.x, card.y - view.y}, to_middle);
  destroy(card);
}

bool obj_bosscontroller::has_free_gap() const {
  int flying = 0;
  for (const auto& card : all<obj_hpeffect>())
    if (!card.finish) ++flying;
  return player_hp + flying < player_maxhp;
}

void obj_bosscontroller::gain_pip(Point at) {
  pip_effects.scr_bosscontroller_particle_anim(at);
  ++player_hp;
}
