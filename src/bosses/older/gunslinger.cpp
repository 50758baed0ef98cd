/*
 * Supplies the definition that belongs to the KIND declaration of obj_revolvershot.
 */
#include "bosses/older/gunslinger.h"

DEFINE_KIND(obj_revolvershot)
