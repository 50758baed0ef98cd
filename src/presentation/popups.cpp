/*
 * Holds the kind definitions for the four instance types of the header.
 */
#include "presentation/popups.h"

DEFINE_KIND(obj_combotitle)
DEFINE_KIND(obj_comboend)
DEFINE_KIND(obj_smallnumber)
DEFINE_KIND(obj_negativenumber)
