/*
 * Defines the kind of obj_endlevelfade, which adds no behaviour of its own.
 */
#include "level/cycle/endlevelfade.h"

DEFINE_KIND(obj_endlevelfade)
