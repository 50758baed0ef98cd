#pragma once
// The hall in which a table's room stands. Below are the doors, in the order of their numbers, and the people; nothing
// there hurts anybody. A gallery above, with a ladder at each end, has a bay for everything else.

#include "attic/tower/tables.h"

RoomData hall_of(const TableRoom& room);
