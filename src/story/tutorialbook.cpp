#include "story/tutorialbook.h"

DEFINE_KIND(obj_tutorialbook)
