/*
 * Defines the kind of a plain instance without code of its own.
 */
#include "bosses/floor/bossdark.h"

DEFINE_KIND(obj_bossdark)
