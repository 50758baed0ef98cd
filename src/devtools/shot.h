#pragma once

#include <string>
#include <vector>

#include "engine/draw.h"

// A picture of play, made without a window and the same every time:
//   ./play --shot room=tower_1 door=B frame=60 keys="right+attack*60 up*5" out.png
//   ./play --shot room=rm_testing size=1280x540 do="panic 2000; set_combo 12" out.png
// or its sound, up to that frame, without a sound card:
//   ./play --wav room=tower_1 frame=600 out.wav
// or a line of numbers for each frame: where the player is, how fast, and what he is doing:
//   ./play --shot room=moves keys="right+attack*600" out.txt
// keys: see key_script.h; a word that ends in .png takes a picture on the way. With keys=- they are read from
// the input, a line at a time, and the game waits for the next: so one can play by looking at pictures.
// frame: when the picture is taken; the end of the keys unless it is given. at=300,500: where the player begins.
// whole=1: all of the room. do: typed into the debug console before the first frame. make: what else is to be
// seen, where the player stands (obj_keyconfig,controller=1). The words come without the "--shot". Throws a
// std::invalid_argument for words that it does not know, else a std::runtime_error.
void take_shot(const std::vector<std::string>& words);

// Without the screen layer; a room that is larger than a picture can be is shrunk.
draw::Pixels whole_room();
