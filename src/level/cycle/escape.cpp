/*
 * Defines three escape kinds, of which only obj_chunktimer is made persistent.
 */
#include "level/cycle/escape.h"

DEFINE_KIND(obj_chunktimer)
DEFINE_KIND(obj_escapespawn)
DEFINE_KIND(obj_zerodizaz)
