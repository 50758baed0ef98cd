/*
 * Supplies the definition that belongs to the KIND declaration of obj_noisesatellite.
 */
#include "bosses/older/satellite.h"

DEFINE_KIND(obj_noisesatellite)
