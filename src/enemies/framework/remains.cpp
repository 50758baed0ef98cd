// What the death of an enemy is worth, and what is left of it.

#include "enemies/framework/remains.h"
#include "frame/marks.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/hardmode.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_sausageman_dead)
DEFINE_KIND(obj_shakeanddie)
DEFINE_KIND(obj_enemybird)

void obj_baddie::add_style(int points) const {
  if (pays()) global.style += points + global.combo;
}

// The highest rank needs a kill in the level's first room.
static void note_first_kill() {
  if (!global.prank_cankillenemy || global.prank_enemykilled) return;
  global.prank_enemykilled = true;
  trace("P Rank started!");
}

// Notes a death, and pays for it if the enemy is gone: an elite that has hits left only fills the heat meter.
static void count_death(const obj_baddie& enemy) {
  note_first_kill();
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
  for (int i = 0; i < 3; ++i) scatter_debris(x, y, spr_baddie_debris);
  make<obj_bangeffect>(x, y);
  shake(3, 3);
  if (escape) global.escaperoom.add(id());
}

// In the level editor enemies are deleted, not killed.
void obj_baddie::destroyed() {
  if (current_room() == "rm_editor") return;
  const bool is_first_death = global.baddieroom.add(id());
  if (!is_first_death) return;
  if (dies_of_hit()) {
    leave_remains();
    notification_push(Notice::enemy_died, {current_room(), *this, own_kind()});
  }
  announce_death();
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

void obj_baddie::leave_remains() {
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = spr_dead;
  body.spr_palette = spr_palette;
  body.usepalette = usepalette;
  body.paletteselect = usepalette ? paletteselect : 0;
  body.alpha = alpha;
}

// ---- A body that flies off ---------------------------------------------------------------------

static constexpr int frames_to_puff = 5;  // from one puff of its trail to the next

void obj_sausageman_dead::create() {
  depth = -999;
  grav = 0.4;
  frame_speed = 0.35;
  fly_off();
}

void obj_sausageman_dead::fly_off() {
  const auto* player = first<obj_player1>();
  const int side = player ? sign(x - player->x) : 0;
  vsp = chance_of_looks.real(-18, -10);
  hsp = side * chance_of_looks.real(10, 18);
  if (side) scale_x = -side;
  alarms[0] = frames_to_puff;
  kickbuffer = 10;
}

void obj_sausageman_dead::step() {
  if (vsp < 20) vsp += grav;
  x += hsp;
  y += std::floor(vsp);
  if (kickbuffer > 0) --kickbuffer;
  const auto* player = first<obj_player1>();
  if (kickbuffer == 0 && player && player->instakillmove && overlaps(*player)) {
    fly_off();
    make<obj_bangeffect>(x, y);
  }
  if (outside_view()) destroy(*this);
}

void obj_sausageman_dead::alarm(int) {
  alarms[0] = frames_to_puff;
  const double off = chance_of_looks.real(-40, 40);
  global.cloud_list.push_back({x + off, y + off, spr_cloudeffect});
}

void obj_sausageman_dead::animation_end() {
  frame = frames() - 1;
  frame_speed = 0;
}

void obj_shakeanddie::step() {
  x = start_x + chance_of_looks.real(-5, 5);
  y = start_y + chance_of_looks.real(-5, 5);
}
void obj_shakeanddie::alarm(int) {
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = sprite;
  body.scale_x = scale_x;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  remove(*this);
}

// ---- Birds over a stunned enemy ----------------------------------------------------------------

void obj_enemybird::create() {
  sprite = spr_enemybird;
  frame_speed = 0.35;
}

void obj_enemybird::end_step() {
  if (!ID) return destroy(*this);
  const bool is_dazed = ID->state == states::stun && ID->stunned >= stun_without_birds;
  if (!is_dazed) {
    ID->birdcreated = false;
    return destroy(*this);
  }
  x = ID->x;
  y = ID->y - ID->breed->birds_above;
}
