#include "bosses/final/finale.h"

DEFINE_KIND(obj_zadivadaz_finalecutscene)
