/*
 * Threads take numbers from one shared counter until none is left, so a long piece of work holds
 * up only the thread that has it.
 */
#include "parallel.h"

#include <algorithm>
#include <atomic>
#include <exception>
#include <mutex>
#include <thread>
#include <vector>

void in_parallel(int count, const std::function<void(int)>& work) {
  std::atomic<int> next = 0;
  std::mutex mutex;
  std::exception_ptr fault;
  auto run = [&] {
    try {
      for (int i = next++; i < count; i = next++) work(i);
    } catch (...) {
      next = count;  // the other threads begin nothing new
      // Several threads can fail at once; the first to get the lock has its exception kept.
      std::lock_guard lock(mutex);
      if (!fault) fault = std::current_exception();
    }
  };
  const unsigned cores = std::max(std::thread::hardware_concurrency(), 1u);  // the system may say 0: unknown
  std::vector<std::thread> threads;
  for (unsigned core = 0; core < cores; ++core) threads.emplace_back(run);
  for (std::thread& thread : threads) thread.join();
  if (fault) std::rethrow_exception(fault);
}
