// Enemies around whom a room is built, a row a kind.

#include "enemies/roster/breeds.h"

const Breeds set_piece_breeds = {};
