#include "story/cutscene.h"

DEFINE_KIND(obj_cutscene_handler)
