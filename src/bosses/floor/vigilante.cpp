#include "bosses/floor/vigilante.h"

DEFINE_KIND(obj_revolvershot)
DEFINE_KIND(obj_vigilanteboss)
DEFINE_KIND(obj_vigilanteshot)
DEFINE_KIND(obj_uziprojectile)
DEFINE_KIND(obj_vigilantecow)
DEFINE_KIND(obj_vigilantecrate)
DEFINE_KIND(obj_johnecheese)
