/*
 * Gives each type declared in the header its DEFINE_KIND; no behaviour is written here.
 */
#include "story/tower_people.h"

DEFINE_KIND(obj_gusbrickchase)
DEFINE_KIND(obj_gusbrickfightball)
DEFINE_KIND(obj_gusbrickhurt)
DEFINE_KIND(obj_gusbrickhub)
DEFINE_KIND(obj_dizirozadvengeful)
DEFINE_KIND(obj_vigilanteunsure)
DEFINE_KIND(obj_noisevengeful)
DEFINE_KIND(obj_noisewashingmachinetower)
