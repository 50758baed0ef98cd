#include "engine/file_worker.h"

#include <atomic>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <stop_token>
#include <thread>
#include <utility>

namespace files {

struct Job::State {
  std::function<Text()> work;
  std::atomic<bool> done = false;
  Text result;
};
bool Job::done() const { return state_ && state_->done.load(std::memory_order_acquire); }
const Text& Job::result() const { return state_->result; }

// One thread does the jobs in order, so that a file which is written and then read is the new one.
class Worker {
 public:
  Job add(std::function<Text()> work) {
    auto job = std::make_shared<Job::State>();
    job->work = std::move(work);
    std::lock_guard guard(lock_);
    waiting_.push_back(job);
    if (!thread_.joinable()) thread_ = std::jthread([this](const std::stop_token& end) { run(end); });
    changed_.notify_all();
    return Job(job);
  }
  void finish() {
    std::unique_lock guard(lock_);
    changed_.wait(guard, [this] { return waiting_.empty(); });
  }

 private:
  // At the end of the program, the jobs that are still waiting are done first.
  void run(const std::stop_token& end) {
    std::unique_lock guard(lock_);
    while (changed_.wait(guard, end, [this] { return !waiting_.empty(); })) {
      std::shared_ptr<Job::State> job = waiting_.front();
      guard.unlock();
      job->result = job->work();
      job->work = nullptr;  // frees the text that was written
      job->done.store(true, std::memory_order_release);
      guard.lock();
      waiting_.pop_front();
      changed_.notify_all();
    }
  }

  std::mutex lock_;
  std::condition_variable_any changed_;
  std::deque<std::shared_ptr<Job::State>> waiting_;  // the first is being worked on
  std::jthread thread_;                              // stands last, so that it ends before what it uses
};
static Worker worker;

Job do_later(std::function<Text()> work) { return worker.add(std::move(work)); }
void finish() { worker.finish(); }

}  // namespace files
