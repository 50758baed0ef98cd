#include "level/cycle/pillar.h"

DEFINE_KIND(obj_hungrypillar)
DEFINE_KIND(obj_itspizzatime)
