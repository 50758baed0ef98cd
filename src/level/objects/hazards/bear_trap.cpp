/*
 * Catches the player, counts his hops and lets him go hurt. While he is held, touch() adds to
 * `press` and step() moves the trap along with him; once `press` reaches 8, step() sets `drop`,
 * after which touch() ignores everybody. The prompt above the trap reads the same count and goes
 * by itself.
 */
#include "level/objects/hazards/bear_trap.h"

#include "frame/utilities.h"
#include "input/icons.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_beartrap)
DEFINE_KIND(obj_press)

obj_beartrap::obj_beartrap() {
  sprite = spr_beartrap;
  frame_speed = 0;
  depth = -8;
}

void obj_beartrap::snap_shut(obj_player& player) {
  make<obj_press>(x, y - 75).ID = this;
  player.sprite = player.spr_hurt;
  make<obj_spikehurteffect>(player.x, player.y);
  sound_event_one_shot_3d("event:/sfx/pep/hurt", x, y);
}

void obj_beartrap::touch(obj_player& player) {
  if (drop || player.in(states::gotoplayer, states::debugstate)) return;
  constexpr int held = states::bossintro;  // the player stands still in it until another state is set
  if (player.state != held) snap_shut(player);
  caught = player;
  player.state = held;
  player.hsp = 0;
  const bool wriggles = player.key_jump || player.key_attack2 || player.key_slap2;
  // A hop counts only from the ground, so keys pressed in the air add nothing: 2, 4, 6, and the
  // fourth hop makes 8.
  if (!wriggles || !player.grounded) return;
  player.vsp = -4;  // a little hop
  press += 2;
}

void obj_beartrap::step() {
  if (drop) {
    vsp = std::min(vsp + grav, 20.0);
    // Moves without scr_collide(), so no floor stops the fall.
    y += vsp;
    if (outside_room()) remove(*this);
  } else if (caught) {
    frame_speed = at_last_frame() ? 0 : 0.35;
    y = caught->y;  // hops along with him
    if (!is_forced_open()) return;
    drop = true;
    caught->state = states::hurt;
    caught->frame = 0;
    caught->alarms[obj_player::hurt_ends] = 60;
  }
}

obj_press::obj_press() { depth = -500; }
void obj_press::step() {
  // The reference is tested first, as the trap may be gone before its prompt.
  if (!ID || ID->is_forced_open()) remove(*this);
}
void obj_press::draw() {
  const double wiggle = Wave(-2, 2, 0.2, 0), hop = Wave(-4, 4, 0.5, 0);
  if (const auto icon = qfn_get_tutorial_icon(bind::player_jump))
    draw_icon(*icon, x - icon->width() / 2 + wiggle, y - 16 + hop);
}
