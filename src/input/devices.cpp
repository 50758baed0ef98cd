#include "input/devices.h"

DEFINE_KIND(obj_inputAssigner)
