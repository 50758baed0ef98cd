#pragma once

#include <functional>

// Runs work(0) to work(count - 1) on all cores. The first exception ends this early, and is thrown on.
void in_parallel(int count, const std::function<void(int)>& work);
