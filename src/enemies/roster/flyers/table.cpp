// Enemies of the air, a row a kind.

#include "enemies/roster/breeds.h"

const Breeds flyer_breeds = {};
