#pragma once

#include <string>
#include <vector>

#include "engine/draw.h"

// Makes a picture of play, without a window and the same every time:
//   ./play --shot room=tower_1 door=B frame=60 keys="right+attack*60 up*5" out.png
//   ./play --shot room=rm_testing size=1280x540 do="panic 2000; set_combo 12" out.png
// or records the sound up to that frame, without a sound card:
//   ./play --wav room=tower_1 frame=600 out.wav
// or writes a line for each frame: where the player is, how fast, and in which state:
//   ./play --shot room=moves keys="right+attack*600" out.txt
//
//   room, door   where play begins; without a door, at door A
//   keys         a script, see key_script.h; a word that ends in .png takes a picture on the way. With keys=- the game
//                reads the script from the standard input, and waits there for each line
//   frame        when the picture is taken; without it, at the end of the keys, or after 60 frames if there are none
//   at=300,500   where the player begins
//   size=960x540 of the picture
//   whole=1      shows all of the room
//   do           commands for the debug console, before the first frame
//   make         a thing to be made where the player stands: obj_keyconfig,controller=1
//
// `words` lack the "--shot". Throws a std::invalid_argument for a word that does not exist, and a
// std::runtime_error for all other faults.
void take_shot(const std::vector<std::string>& words);

// A picture of the whole room without the screen layer, shrunk if it would be too large.
draw::Pixels picture_of_whole_room();
