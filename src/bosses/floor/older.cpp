/*
 * Works out one blow on a boss: health is lost, the place of the blow is kept in hitX and hitY,
 * and hithsp follows the way the striker faces.
 */
#include "bosses/floor/older.h"

#include "enemies/framework/baddie.h"
#include "presentation/effects/effects.h"

DEFINE_KIND(obj_revolvershot)
DEFINE_KIND(par_boss)
DEFINE_KIND(obj_noisesatellite)

void par_boss::boss_hurt_noplayer(double damage, const Thing& source) {
  hp -= damage;
  if (state == states::hit) {  // it trembles: back to where it was struck first
    x = hitX;
    y = hitY;
  }
  state = states::hit;
  scale_x = -source.facing();
  hitX = x;
  hitY = y;
  hitLag = 8;
  hitvsp = -8;
  hithsp = 15 * source.facing();
  make<obj_parryeffect>(x, y);
  burst(*this);
}
