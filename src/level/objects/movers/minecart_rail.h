#pragma once

#include "engine/world.h"

// Marks where a mine cart may come to rest; anywhere else it is put back at its start.
struct obj_minecart_rail : Instance {
  KIND(obj_minecart_rail, Instance)
  obj_minecart_rail();
};
