/*
 * Registers the kinds of the options menu and the display question.
 */
#include "menus/options.h"

DEFINE_KIND(obj_option)
DEFINE_KIND(obj_screenconfirm)
