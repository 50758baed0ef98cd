/*
 * Lets followers walk behind the player and gives them pictures to match. `Companion::end_step`
 * does most of the work, in a fixed order: it settles whether a taunt holds the follower, lets
 * `obj_followcharacter` move it, and picks a picture by whether it moved. The key and the janitor
 * add conditions for staying, which rest on `global.key_inv` and `global.divovu`.
 */
#include "level/cycle/finds/companions.h"

#include "frame/room_facts.h"
#include "global.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(Companion)
DEFINE_KIND(obj_keyfollow)
DEFINE_KIND(obj_alienfollow)
DEFINE_KIND(obj_divovu)
DEFINE_KIND(obj_divovufollow)
DEFINE_KIND(obj_divovuanim)

// ---- Walking along -----------------------------------------------------------------------------

static bool somebody_taunts() {
  // A taunt by any player counts, not just by the first. The state alone is not enough: one of the
  // two taunts has to be showing.
  for (const auto& player : all<obj_player>())
    if (player.state == states::backbreaker && (shows_plain_taunt(player) || shows_supertaunt(player))) return true;
  return false;
}

void Companion::room_start() {
  obj_followcharacter::room_start();
  end_introduction();  // a change of room cuts it short
}

void Companion::end_introduction() {
  // `animation_end` comes here after each run of any picture, so the test is needed to leave all
  // but the introduction alone.
  if (introduces_itself()) sprite = idlespr;
}

// Makes a companion stand still during a taunt, and glide back into the line after it.
static void stand_during_taunt(Companion& one) {
  const bool taunts = somebody_taunts();
  // Goes on only in the frame in which a taunt begins or ends. Otherwise the effect would be made
  // in each frame of the taunt, and the glide would begin anew in each frame after it.
  if (taunts == one.lock) return;
  one.lock = taunts;
  if (!taunts) one.interp = 0;  // begins the glide
  else if (one.tauntspr) make<obj_tinytaunt>(one.x, one.y);
}

static Sprite picture_of(const Companion& one, bool walks) {
  if (one.lock && one.tauntspr) return one.tauntspr;  // stands still for a taunt
  // `panicspr` replaces the standing picture alone; a walking companion looks the same in pizza
  // time.
  if (walks) return one.walkspr;
  return global.panic && one.panicspr ? one.panicspr : one.idlespr;
}

void Companion::end_step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  visible = player->visible && player->state != states::pizzathrow && !room_facts().after_level;
  // Comes after `visible` is set, so an introduction is hidden along with the player, but before
  // any movement, so it plays on the spot.
  if (introduces_itself()) return;

  stand_during_taunt(*this);
  const double before = x;
  obj_followcharacter::end_step();
  if (player->state == states::secretportal) {  // goes through the portal with the player
    x = player->x;
    y = player->y;
    // The old trail leads back to where the player was before the portal.
    clear_trail();
  }
  // Compares x alone, so a companion that moves straight up or down counts as standing.
  const bool walks = x != before;
  // One without `idlespr` keeps the picture that its maker gave it. `obj_keyfollow::step` relies
  // on this, as it tells a floor's key by its sprite.
  if (idlespr) sprite = picture_of(*this, walks);
}

// ---- Key, alien and janitor --------------------------------------------------------------------

obj_keyfollow::obj_keyfollow() { sprite = spr_keyfollow; }
bool obj_keyfollow::goes_on() const { return global.key_inv; }
void obj_keyfollow::step() {
  const bool is_floors_key = sprite != spr_keyfollow;  // the floor's door removes it
  if (!global.key_inv && !is_floors_key) remove(*this);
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
  // While one janitor follows, another stays where he is and is not recorded as fetched.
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
