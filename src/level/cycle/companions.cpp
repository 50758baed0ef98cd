#include "level/cycle/companions.h"

DEFINE_KIND(obj_pizzakinparent)
DEFINE_KIND(obj_pizzakinshroom)
DEFINE_KIND(obj_pizzakincheese)
DEFINE_KIND(obj_pizzakintomato)
DEFINE_KIND(obj_pizzakinsausage)
DEFINE_KIND(obj_pizzakinpineapple)
DEFINE_KIND(obj_keyfollow)
DEFINE_KIND(obj_exitfollower)
DEFINE_KIND(obj_exitfollowercollect)
