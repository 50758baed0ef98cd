#pragma once
// A theme: the layers behind and in front of the ground, for all rooms that use it. It is a file in a level's folder,
// such as rooms/entrance/entrance.theme. Each line is a layer, from far to near, with a name from layer_names.cpp.
//
//   ; a comment
//   Backgrounds_still1   bg_entrance_still1
//   Backgrounds_stillH4  bg_entrance_clouds   hspeed=-0.2     also vspeed, frame_speed, alpha, tint=#rrggbb,
//                                                             visible=false
//   Foreground_Ground1   bg_entrance_weeds
//   Foreground_1         -                                    a layer without a picture
//   escape Foreground_1  bg_entrance_crumbs   vspeed=3        how that layer looks in pizza time
//
// A theme without a file has a layer "Backgrounds_NAME" for each picture bg_THEME_NAME, the sky first. In pizza time
// these layers turn red.

#include <string>
#include <vector>

#include "engine/room.h"

inline constexpr Colour escape_red{255, 148, 144};

struct Theme {
  std::vector<Layer> layers, escape;
};
Theme read_theme(const std::string& text, const std::string& file);  // throws a RoomError
Theme theme_of(const RoomData& room);                                // throws a RoomError, too

// Adds the theme's layers to the room. A layer of the map replaces the theme's layer of the same name.
void lay_backgrounds(RoomData& room);
