#pragma once
// What lies behind and before the ground of all rooms that wear one theme. It says so in a file in a level's
// folder, rooms/entrance/entrance.theme: a layer a line, from far to near, by the names of backgrounds.cpp.
//
//   Backgrounds_still1   bg_entrance_still1
//   Backgrounds_stillH4  bg_entrance_clouds   hspeed=-0.2     also vspeed, frame_speed, alpha, tint=#rrggbb,
//                                                             visible=false
//   Foreground_Ground1   bg_entrance_weeds
//   Foreground_1         -                                    nothing to be seen
//   escape Foreground_1  bg_entrance_crumbs   vspeed=3        what that layer is in pizza time
//
// Without a file its pictures bg_THEME_NAME are the layers "Backgrounds_NAME", the sky first, and red in pizza time.

#include <string>
#include <vector>

#include "engine/room.h"

inline constexpr Colour escape_red{255, 148, 144};

struct Theme {
  std::vector<Layer> layers, escape;
};
Theme read_theme(const std::string& text, const std::string& file);  // throws a RoomError
Theme theme_of(const RoomData& room);                                // so does this

// A layer that the map has itself takes the place of the theme's of that name.
void lay_backgrounds(RoomData& room);
