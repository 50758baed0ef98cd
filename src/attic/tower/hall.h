#pragma once
// Lays out a room from its table. The doors, in the order of their numbers, and the people stand on the floor, where
// nothing hurts the player. A gallery above, with a ladder at each end, has a bay for each other thing.

#include "attic/tower/tables.h"

RoomData hall_of(const TableRoom& room);
