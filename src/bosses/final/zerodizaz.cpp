#include "bosses/final/zerodizaz.h"

DEFINE_KIND(obj_zerodizazboss_p3intro)
DEFINE_KIND(obj_zadivadazbrickball)
DEFINE_KIND(obj_vavevargrabbable)
DEFINE_KIND(obj_zadivadaz_cog)
DEFINE_KIND(obj_zadivadazbullet)
DEFINE_KIND(obj_zadivadazminigun)
DEFINE_KIND(obj_zadivadazportrait)
DEFINE_KIND(obj_medievalprojectile)
