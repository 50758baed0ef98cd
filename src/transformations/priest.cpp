#include "transformations/priest.h"

#include <numbers>

#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

DEFINE_KIND(obj_priest)
DEFINE_KIND(obj_priesthazard)
DEFINE_KIND(obj_priestangel)

obj_priest::obj_priest() {
  sprite = mask = spr_priest_idle;
  frame_speed = 0.35;
  depth = 1;
}

static void strip_form(obj_player& player) {
  if (player.state == states::ghost) notification_push(Notice::priest_met_ghost, {player.ghosttimer, current_room()});
  const bool rides_hen = player.in(states::duva, states::mortjump, states::mortattack, states::morthook);
  if (rides_hen) create_debris(player.x, player.y - 40, spr_duva_dead);
  if (player.hsp != 0 && (rides_hen || player.in(states::boxxedpep, states::boxxedpepspin, states::boxxedpepjump,
                                                 states::ghost, states::barrel, states::barreljump,
                                                 states::barrelslide))) {
    player.xscale = sign(player.hsp);
    player.movespeed = player.hsp;
  }
  player.movespeed = std::abs(player.movespeed);  // many forms give it a sign
  player.state = states::normal;
  player.sprite = player.spr_idle;
  player.dir = player.xscale;
  player.transformationsnd = player.ghostdash = false;
  player.ghostpepper = 0;
  make<obj_genericpoofeffect>(player.x, player.y);
}

void obj_priest::touch(obj_player& player) {
  if (player.scr_transformationcheck() || player.in(states::comingoutdoor, states::door, states::gameover)) return;
  const int form = player.state;
  strip_form(player);
  sound_event_one_shot("event:/sfx/pep/pray");
  auto& angel = make<obj_priestangel>(player.x - 540, view.y - 100);
  angel.priestID = this;
  angel.playerid = player;
  if (sprite != spr_angelpriest) sprite = spr_priest_pray;
  if (collect && global.saveroom.add(id())) pay(player, form);
}

void obj_priest::pay(const obj_player& player, int form) {
  notification_push(Notice::priest_blessed, {current_room(), id(), form});
  if (escape) global.escaperoom.add(id());
  global.collect += 500;
  global.combotime = 60;
  make<obj_smallnumber>(x + 16, y).number = "500";
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
  for (int shown = 0; shown < 500; shown += 31) {
    const Point place{player.x + chance.whole(-60, 60), player.y + chance.whole(-60, 60)};
    create_collect(place.x, place.y, some_topping(), 31);
  }
}

void obj_priesthazard::step() {
  turned_ = cycle(turned_ + angle_dir * angle_spd, 0, 360);
  x = start_x + len * std::cos(turned_ * std::numbers::pi / 180);
  y = start_y - len * std::sin(turned_ * std::numbers::pi / 180);
}

obj_priestangel::obj_priestangel() {
  sprite = spr_priestangel;
  frame_speed = 0.35;
  depth = -99;
}

void obj_priestangel::step() {
  if (state == leaves || !playerid) {
    x += 4;
    y -= 8;
    if (outside_view(10)) destroy(*this);
    return;
  }
  const Point above{playerid->x, playerid->y - 60};
  const double share = state == comes ? 0.1 : 0.2;
  x += (above.x - x) * share;
  y += (above.y - y) * share;
  if (state != comes || std::abs(above.x - x) >= 8 || std::abs(above.y - y) >= 8) return;
  state = hovers;
  alarms[0] = 50;
}

void obj_priestangel::alarm(int) {
  state = leaves;
  if (priestID && priestID->sprite == spr_priest_pray) priestID->sprite = spr_priest_idle;
}
