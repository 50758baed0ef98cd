#include "frame/marks.h"

DEFINE_KIND(Lockdown)
DEFINE_KIND(Interlude)
DEFINE_KIND(Truce)
DEFINE_KIND(Fight)
DEFINE_KIND(Hunter)
