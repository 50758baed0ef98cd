/*
 * Fades a pineapple in with its animation held still, plays the animation once, then fades it out
 * and removes it. The end of the animation wakes the monsters and leaves the content behind, so a
 * shot that removes the pineapple earlier prevents both. The zone makes one in pizza time and
 * hands it its own `monster` and `content`.
 */
#include "enemies/monsters/pineapple_monster.h"

#include "enemies/monsters/alert.h"
#include "enemies/monsters/monsters.h"
#include "global.h"
#include "level/objects/blows/missiles.h"
#include "level/objects/piece.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_pineapplemonster)
DEFINE_KIND(obj_pineapplemonsterzone)

obj_pineapplemonster::obj_pineapplemonster() {
  alpha = 0;
  frame_speed = 0;
}

void obj_pineapplemonster::choose_look() {
  show(chance_of_looks.one_of({spr_pineapplemonster1, spr_pineapplemonster2, spr_pineapplemonster3}));
}

void obj_pineapplemonster::step() {
  constexpr int mouth_opens = 3;  // frame
  // `frame` stays above 3 for the rest of the animation and the fade, so the flag keeps the scream
  // to one.
  if (frame > mouth_opens && !has_screamed) {
    has_screamed = true;
    sound_event_one_shot_3d("event:/sfx/enemies/minijohnpunch", x, y);
  }
  if (phase == fades_in) {
    alpha += 0.1;
    if (!reached(alpha, 1)) return;
    phase = pops_up;
    frame_speed = 0.35;
  } else if (phase == fades_out) {
    alpha -= 0.1;
    if (sunk_to(alpha, 0)) remove(*this);
  }
}

void obj_pineapplemonster::animation_end() {
  // Holds the last picture during the fade. At speed 0 the animation does not end again, which
  // would raise a second alert.
  frame = frames() - 1;
  frame_speed = 0;
  phase = fades_out;
  if (monster) scr_monster_activate(*this);
  if (content) hatch();
}

// Leaves the pineapple's content behind. Maps say `obj_bazooka` for a flying piranha, which begins as a sleeping one.
void obj_pineapplemonster::hatch() {
  const bool is_flying_piranha = content == &obj_bazooka::kind;
  make(is_flying_piranha ? obj_pineappleprojectilespawn::kind : *content, x, y);
  create_particle(x, y, Puff::poof);
}

static void count_death(const obj_pineapplemonster& pineapple) {
  // Each id counts once. Another kill under the same id adds nothing to the combo or the kills,
  // though the shot still refills the combo time.
  const bool is_first_death = global.baddieroom.add(pineapple.id());
  if (!is_first_death) return;
  global.escaperoom.add(pineapple.id());  // as with all that appear in pizza time
  ++global.combo;
  ++global.enemykilled;
}

void obj_pineapplemonster::touch(obj_shotgunbullet&) {
  monster_remains(*this, spr_monsterpineapple_dead);
  count_death(*this);
  global.combotime = full_combotime;
  remove(*this);
}

obj_pineapplemonsterzone::obj_pineapplemonsterzone() {
  sprite = spr_pineapplemonsterzone;
  visible = false;
}

void obj_pineapplemonsterzone::touch(obj_player&) {
  if (!global.panic || shot) return;
  // Without this, every further touch would make another pineapple.
  shot = true;
  const Point centre = middle(box());
  auto& pineapple = make<obj_pineapplemonster>(centre.x, centre.y);
  pineapple.monster = monster;
  pineapple.content = content;
}
