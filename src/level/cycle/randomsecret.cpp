/*
 * Defines the kind of the timed chain of secrets.
 */
#include "level/cycle/randomsecret.h"

DEFINE_KIND(obj_randomsecret)
