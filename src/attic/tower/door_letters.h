#pragma once
// The doors of a room in a table have the letters A, B, C... in their order.

#include "attic/tower/tables.h"

std::string letter_of(const TableRoom& room, const TableThing& door);

// The letter of the door that leads back, where the player arrives. If several doors join two rooms, the first leads to
// the first, and the second to the second.
std::string arrival_of(const TableRoom& room, const TableThing& door);

// Letters at which players arrive in this room although it has no door with them.
std::vector<std::string> lone_letters(const TableRoom& room);
