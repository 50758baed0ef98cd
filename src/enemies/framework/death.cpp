// The death of an enemy: how it is shown and remembered, and what it pays.

#include "enemies/framework/baddie.h"
#include "enemies/framework/remains.h"
#include "frame/marks.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/hardmode.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// In the level editor enemies are deleted, not killed.
void obj_baddie::destroyed() {
  if (is_editor(current_room())) return;
  const bool is_first_death = global.baddieroom.add(id());
  if (!is_first_death) return;
  if (dies_of_hit()) {
    leave_remains();
    notification_push(Notice::enemy_died, {current_room(), *this, own_kind()});
  }
  announce_death();
}

void obj_baddie::leave_remains() {
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = spr_dead;
  body.spr_palette = spr_palette;
  body.paletteselect = paletteselect;
  body.alpha = alpha;
}

void show_kill(const Instance& killed) {
  for (int i = 0; i < 3; ++i) scatter_debris(killed.x, killed.y, spr_baddie_debris);
  make<obj_bangeffect>(killed.x, killed.y);
  shake(3, 3);
}

void pay_for_kill() {
  for (auto& player : all<obj_player1>()) ++player.supercharge;
  ++global.combo;
  ++global.enemykilled;
  global.combotime = full_combotime;
  const int points = 10 + global.combo / 2;
  global.collect += points;
  global.comboscore += points;
}

// Notes a death, and pays for it if the enemy is gone: an elite that has hits left only fills the heat meter.
static void count_death(const obj_baddie& enemy) {
  if (global.prank_cankillenemy && !global.prank_enemykilled) {  // the highest rank needs a kill in the first room
    global.prank_enemykilled = true;
    trace("P Rank started!");
  }
  if (exists<Fight>()) return;
  if (exists<obj_hardmode>()) ++global.heatmeter_count;
  if (!enemy.takes_more_hits()) pay_for_kill();
}

void obj_baddie::announce_death() {
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  if (!pays()) {
    trace("destroy unimportant");
    return burst(*this);
  }
  count_death(*this);
  show_kill(*this);
  if (escape) global.escaperoom.add(id());
}
