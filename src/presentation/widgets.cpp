/*
 * Holds the kind definitions of three widgets, and none of their behaviour.
 */
#include "presentation/widgets.h"

DEFINE_KIND(obj_roomname)
DEFINE_KIND(obj_gnome_checklist)
DEFINE_KIND(obj_pumpkincounter)
