#include "bosses/final/whitefade.h"

DEFINE_KIND(obj_zadivadaz_whitefade)
