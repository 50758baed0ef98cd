#include "level/cycle/run/vestiges.h"

DEFINE_KIND(Vestige)
VESTIGES(DEFINE_KIND)
