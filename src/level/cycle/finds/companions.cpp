#include "level/cycle/finds/companions.h"

#include "frame/room_facts.h"
#include "global.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

DEFINE_KIND(Companion)
DEFINE_KIND(obj_keyfollow)
DEFINE_KIND(obj_alienfollow)
DEFINE_KIND(obj_divovu)
DEFINE_KIND(obj_divovufollow)
DEFINE_KIND(obj_divovuanim)
DEFINE_KIND(obj_ratfairy)

// ---- Walking along -----------------------------------------------------------------------------

static bool somebody_taunts() {
  for (const auto& player : all<obj_player>())
    if (player.state == states::backbreaker && (player.sprite == player.spr_taunt || player.shows_supertaunt()))
      return true;
  return false;
}

void Companion::room_start() {
  obj_followcharacter::room_start();
  end_introduction();  // a change of room cuts it short
}

void Companion::end_introduction() {
  if (introspr && sprite == introspr) sprite = idlespr;
}

// Makes a companion stand still during a taunt, and glide back into the line after it.
static void stand_during_taunt(Companion& one, bool taunts) {
  const bool taunt_begins = taunts && !one.lock, taunt_ends = one.lock && !taunts;
  if (taunt_ends) one.interp = 0;  // begins the glide
  if (taunt_begins && one.tauntspr) make<obj_tinytaunt>(one.x, one.y);
  one.lock = taunts;
}

static void choose_picture(Companion& one, bool taunts, bool walks) {
  if (!one.idlespr) return;
  if (taunts && one.tauntspr) one.sprite = one.tauntspr;
  else if (walks) one.sprite = one.walkspr;
  else one.sprite = global.panic && one.panicspr ? one.panicspr : one.idlespr;
}

void Companion::end_step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  visible = player->visible && player->state != states::pizzathrow && !room_facts().after_level;
  if (introspr && sprite == introspr) return;

  const bool taunts = somebody_taunts();
  stand_during_taunt(*this, taunts);
  const double before = x;
  obj_followcharacter::end_step();
  if (player->state == states::secretportal) {  // goes through the portal with the player
    x = player->x;
    y = player->y;
    clear_trail();
  }
  choose_picture(*this, taunts, x != before);
}

// ---- Key, alien and janitor --------------------------------------------------------------------

obj_keyfollow::obj_keyfollow() { sprite = spr_keyfollow; }
bool obj_keyfollow::goes_on() const { return global.key_inv; }
void obj_keyfollow::step() {
  const bool opens_boss_door = sprite != spr_keyfollow;  // that door removes it
  if (!global.key_inv && !opens_boss_door) remove(*this);
}

obj_alienfollow::obj_alienfollow() {
  sprite = idlespr = tauntspr = spr_ufogrounded_idle;
  walkspr = spr_ufogrounded_walk;
}

obj_divovu::obj_divovu() {
  sprite = spr_divovu;
  frame_speed = 0.35;
}

void obj_divovu::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}

void obj_divovu::touch(obj_player& player) {
  if (global.divovu || !takes_things(player)) return;
  global.divovu = true;
  global.saveroom.add(id());
  sound_event_one_shot_3d("event:/sfx/voice/divovugot", x, y);
  make<obj_divovufollow>(x, y);
  remove(*this);
}

obj_divovufollow::obj_divovufollow() {
  sprite = idlespr = spr_divovufollow_idle;
  walkspr = spr_divovufollow_walk;
  tauntspr = spr_divovufollow_taunt;
  xoffset = 40;
  yoffset = 0;
}
bool obj_divovufollow::goes_on() const { return global.divovu; }
void obj_divovufollow::step() {
  if (do_end) remove(*this);
}

obj_divovuanim::obj_divovuanim() {
  sprite = spr_divovu_opendoor;
  frame_speed = 0.35;
}

// ---- The fairy ---------------------------------------------------------------------------------

static constexpr int fairy_pays_every = 5;  // frames

obj_ratfairy::obj_ratfairy() { sprite = spr_ratfairy; }

void obj_ratfairy::touched_by(obj_player&) {
  if (caught_) return;
  caught_ = true;
  alarms[next_payment] = fairy_pays_every;
}

void obj_ratfairy::step() {
  const auto* player = first<obj_player1>();
  if (!player || !caught_) return;
  x += (player->x - x) / 4;
  y += (player->y - 40 - y) / 4;
}

void obj_ratfairy::alarm(int) {
  if (value > 0) pay();
  if (value > 0) {
    alarms[next_payment] = fairy_pays_every;
    return;
  }
  create_particle(x, y, Puff::poof);
  remove(*this);
}

void obj_ratfairy::pay() {
  const int points = std::max(minus, 1);
  value -= points;
  pay_points(x, y, points, some_topping());
  feed_combo(10);
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
}
