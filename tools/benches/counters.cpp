// Counts what the whole program asks of the system, by functions that stand in for the system's own.
#include <dlfcn.h>
#include <fcntl.h>
#include <malloc.h>

#include <atomic>
#include <cstdarg>
#include <cstdio>
#include <cstdlib>
#include <new>
#include <utility>

#include "tools/benches/bench.h"

// ---- Memory ------------------------------------------------------------------------------------

static std::atomic<long> allocations_so_far = 0, bytes_held = 0;

void* operator new(std::size_t size) {
  void* memory = std::malloc(size);
  if (!memory) throw std::bad_alloc();
  ++allocations_so_far;
  bytes_held += static_cast<long>(malloc_usable_size(memory));
  return memory;
}
// Not inlined: the compiler would warn of a `free` for what `new` has made.
[[gnu::noinline]] void operator delete(void* memory) noexcept {
  bytes_held -= static_cast<long>(malloc_usable_size(memory));
  std::free(memory);
}
[[gnu::noinline]] void operator delete(void* memory, std::size_t) noexcept { operator delete(memory); }

double megabytes_held() { return static_cast<double>(bytes_held) / (1 << 20); }

long allocations(const std::function<void()>& act) {
  const long before = allocations_so_far;
  act();
  return allocations_so_far - before;
}

// ---- Text --------------------------------------------------------------------------------------

// The linker sends every call of `memcmp` to `__wrap_memcmp` (--wrap in CMakeLists.txt).
static long comparisons_so_far = 0;  // exact as long as no other thread compares
extern "C" int __real_memcmp(const void* a, const void* b, std::size_t size);
extern "C" int __wrap_memcmp(const void* a, const void* b, std::size_t size) {
  ++comparisons_so_far;
  return __real_memcmp(a, b, size);
}

long comparisons_of_text(const std::function<void()>& act) {
  const long before = comparisons_so_far;
  act();
  return comparisons_so_far - before;
}

// ---- Files -------------------------------------------------------------------------------------

static thread_local std::vector<std::string> opened;
std::vector<std::string> take_opened_files() { return std::exchange(opened, {}); }

// These replace the system's functions, also for the libraries, and note which files are opened.
template <class Function>
static Function* systems_own(const char* name) {
  return reinterpret_cast<Function*>(dlsym(RTLD_NEXT, name));
}
extern "C" int open(const char* file, int flags, ...) {
  static auto* const real_open = systems_own<int(const char*, int, ...)>("open");
  opened.emplace_back(file);
  va_list rest;
  va_start(rest, flags);
  const int mode = flags & O_CREAT ? va_arg(rest, int) : 0;  // passed only for a new file
  va_end(rest);
  return real_open(file, flags, mode);
}
extern "C" std::FILE* fopen(const char* file, const char* mode) {
  static auto* const real_fopen = systems_own<std::FILE*(const char*, const char*)>("fopen");
  opened.emplace_back(file);
  return real_fopen(file, mode);
}
