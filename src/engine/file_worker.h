#pragma once
// The thread that reads and writes files, so that the game never waits for a disk. Only files.cpp includes this.

#include <functional>

#include "engine/files.h"

namespace files {

Job do_later(std::function<Text()> work);  // after all work that was given before

}  // namespace files
