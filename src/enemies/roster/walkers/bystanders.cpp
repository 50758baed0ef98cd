#include "enemies/roster/walkers/bystanders.h"

#include "enemies/framework/remains.h"
#include "frame/notifications.h"
#include "global.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_clerk)
DEFINE_KIND(obj_grandpa)

// ---- The clerk ---------------------------------------------------------------------------------

void obj_clerk::create() {
  sprite = spr_clerk_idle;
  frame_speed = 0.35;
  depth = 10;
}

void obj_clerk::room_start() {
  if (global.baddieroom.holds(id())) remove(*this);
}

static void throw_body(const obj_clerk& clerk, const obj_player& player) {
  auto& body = make<obj_sausageman_dead>(clerk.x, clerk.y);
  body.sprite = spr_clerk_dead;
  body.scale_x = -player.xscale;
  body.hsp = 10 * player.xscale;
}

// The clerk's end is like an enemy's death, but it pays no points.
void obj_clerk::touch(obj_player& player) {
  const bool grabs_or_runs = player.in(states::handstandjump, states::mach2);
  if (!grabs_or_runs && !player.instakillmove) return;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  notification_push(Notice::enemy_died, {current_room(), *this, own_kind()});
  global.baddieroom.add(id());
  global.combotime = full_combotime;
  ++global.combo;
  make<obj_bangeffect>(x, y);
  make<obj_genericpoofeffect>(x, y);
  throw_body(*this, player);
  destroy(*this);
}

// ---- The grandpa -------------------------------------------------------------------------------

void obj_grandpa::step() {
  if (sprite == spr_grandpa_punch && at_last_frame()) show(idlespr);
}

void obj_grandpa::touch(obj_player& player) {
  const bool can_kill = player.is(traits::knight | traits::ghostly) && player.state != states::knightpepbump;
  if (can_kill) {
    global.combotime = full_combotime;
    return destroy(*this);  // which pays as for any enemy
  }
  if (player.beyond_reach()) return;
  face(player);
  show(spr_grandpa_punch);
  player.hurted = player.flash = false;  // so that the punch also hurts a player who still blinks after a hit
  player.scr_hurtplayer(*this);
}
