#pragma once
// Stand-ins for pictures that the build has not drawn

#include "engine/draw/art.h"

namespace draw {

Art stand_in(Sprite sprite);
Art stand_in_tiles();
Art stand_in_palette(Sprite sprite);
Art stand_in_pattern(Sprite sprite);

}  // namespace draw
