/*
 * Defines drawing functions with empty bodies, so calling them changes nothing.
 */
#include "engine/draw.h"

void Instance::draw_self() {}

void draw::frame() {}
void draw::present() {}
