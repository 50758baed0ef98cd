#pragma once
// The doors of a room in a table have the letters A, B, C... in their order.

#include <string>
#include <vector>

#include "attic/tower/tables.h"

std::string letter_of(const TableRoom& room, const TableThing& door);

// The letter at which the player arrives: that of the door that leads back. If several doors join two rooms, the first
// one there leads to the first one back, and the second to the second.
std::string arrival_of(const TableRoom& room, const TableThing& door);

// Letters at which players arrive in this room although it has no door with them.
std::vector<std::string> letters_without_door(const TableRoom& room);
