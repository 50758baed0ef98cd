#include "level/cycle/secrets.h"

DEFINE_KIND(obj_secretmanager)
DEFINE_KIND(obj_secretportal)
DEFINE_KIND(obj_secretportalstart)
DEFINE_KIND(obj_ghostcollectibles)
DEFINE_KIND(obj_randomsecret)
