#include "level/cycle/run/vestiges.h"

#include "global.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(Vestige)
DEFINE_KIND(obj_secretfound)
DEFINE_KIND(obj_costumerdoor)
DEFINE_KIND(obj_costumer)
DEFINE_KIND(obj_portalentrance)
DEFINE_KIND(obj_portalend)
DEFINE_KIND(obj_ham)
DEFINE_KIND(obj_Hranksign)
DEFINE_KIND(obj_timeattack)

// A delivery: the player knocks, steps back, and hands over the pizza. The doors that began it are gone, but the
// console can still put the player into this state. Each step begins once the timer has run out, and follows from the
// picture of the step before it.
void obj_player::scr_player_transitioncutscene() {
  global.heattime = 60;
  if (shows(spr_player_givepizza, spr_player_levelcomplete)) play_once(frame_speed);
  --costumercutscenetimer;
  const bool step_goes_on = costumercutscenetimer >= 0;
  if (step_goes_on) return;
  if (sprite == spr_player_knock) {  // steps back
    xscale = -xscale;
    hsp = 5 * xscale;
    sprite = spr_player_move;
    costumercutscenetimer = 35;
  } else if (sprite == spr_player_move) {  // turns to the customer in the open door
    if (auto* door = nearest<obj_costumerdoor>(x, y)) {
      door->frame = 1;
      make<obj_costumer>(door->x, door->y);
    }
    hsp = 0;
    xscale = -xscale;
    show(spr_player_givepizza);
  } else if (sprite == spr_player_levelcomplete) {
    state = states::normal;
  }
}
