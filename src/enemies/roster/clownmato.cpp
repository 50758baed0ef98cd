/*
 * Defines only the kind; its struct adds no behaviour to `obj_baddie`.
 */
#include "enemies/roster/clownmato.h"

DEFINE_KIND(obj_clownmato)
