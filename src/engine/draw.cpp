#include "engine/draw.h"

void Instance::draw_self() {}
