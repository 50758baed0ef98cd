#include "enemies/framework/baddie.h"

DEFINE_KIND(obj_baddie)
DEFINE_KIND(obj_baddiecollisionbox)
DEFINE_KIND(obj_sausageman_dead)

double obj_baddie::lowered() const {
  const bool lies = (state == states::stun && !thrown) || state == states::zadivadazjump ||
                    (state == states::supergrab && sprite == stunfallspr);
  return lies ? 25 : 0;
}
