#pragma once
// What the fuzz targets share. Each target is a program of its own, which tests/fuzz/run feeds with damaged files.

#include <cstdio>

#include "startup.h"

// Runs once, before the first input.
extern "C" int LLVMFuzzerInitialize(int*, char***) {
  set_up_game();
  return 0;
}

// Reports what is false although it should hold for every input. The fuzzer then keeps the input.
inline void demand(bool holds, const char* what) {
  if (holds) return;
  std::fprintf(stderr, "ERROR: this should hold: %s\n", what);
  __builtin_trap();
}
