/*
 * Shares work on pixels between the calling thread and a few others, which sleep until there is a
 * parallel round or a queued background job. One mutex guards the shared state, except for the
 * atomic counter that hands out the indices of a round. Both run() and finish() help with the work
 * and then wait until `busy_` is 0.
 */
#include "runtime/pixels/workers.h"

#include <algorithm>
#include <atomic>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <utility>
#include <vector>

namespace {
class Workers {
 public:
  Workers() {
    // The calling thread works too, so 4 cores give 3 threads. An unknown count (0) gives none,
    // and background jobs then run in finish().
    int others = std::clamp(int(std::thread::hardware_concurrency()), 1, 8) - 1;
    for (int i = 0; i < others; ++i) threads_.emplace_back([this] { serve(); });
  }
  ~Workers() {
    {
      std::lock_guard lock(mutex_);
      ending_ = true;
    }
    wake_.notify_all();
    for (auto& thread : threads_) thread.join();
  }
  void run(int count, const std::function<void(int)>& work) {
    {
      std::lock_guard lock(mutex_);
      work_ = &work;
      count_ = count;
      next_ = 0;
      ++round_;
    }
    wake_.notify_all();
    take(work, count);
    std::unique_lock lock(mutex_);
    // The indices may have run out while other threads still work on theirs. `work` and `next_`
    // must stay untouched until those are done.
    done_.wait(lock, [this] { return busy_ == 0; });
    work_ = nullptr;  // threads that wake only now find nothing to do
  }

  void add(std::function<void()> job) {
    {
      std::lock_guard lock(mutex_);
      jobs_.push_back(std::move(job));
    }
    wake_.notify_one();
  }
  void finish() {
    std::unique_lock lock(mutex_);
    while (!jobs_.empty()) takeJob(lock);
    done_.wait(lock, [this] { return busy_ == 0; });
  }

 private:
  void takeJob(std::unique_lock<std::mutex>& lock) {
    auto job = std::move(jobs_.front());
    jobs_.pop_front();
    ++busy_;
    lock.unlock();
    // The exchange destroys the job, with all it has captured, before the lock is taken again and
    // `busy_` falls.
    std::exchange(job, {})();
    lock.lock();
    if (--busy_ == 0) done_.notify_one();
  }
  void take(const std::function<void(int)>& work, int count) {
    for (int i; (i = next_.fetch_add(1, std::memory_order_relaxed)) < count;) work(i);
  }
  void serve() {
    std::unique_lock lock(mutex_);
    for (unsigned seen = 0;;) {
      wake_.wait(lock, [&] { return ending_ || round_ != seen || !jobs_.empty(); });
      if (ending_) return;
      // A new round comes before queued jobs, because run() is waiting for it.
      if (round_ == seen) {
        takeJob(lock);
        continue;
      }
      // A thread that wakes after several rounds skips to the latest.
      seen = round_;
      if (!work_) continue;
      ++busy_;
      auto& work = *work_;
      int count = count_;
      lock.unlock();
      take(work, count);
      lock.lock();
      if (--busy_ == 0) done_.notify_one();
    }
  }

  std::vector<std::thread> threads_;
  std::mutex mutex_;
  std::condition_variable wake_, done_;
  std::deque<std::function<void()>> jobs_;
  const std::function<void(int)>* work_ = nullptr;
  int count_ = 0, busy_ = 0;
  unsigned round_ = 0;
  std::atomic<int> next_ = 0;
  bool ending_ = false;
};

Workers& workers() {
  static Workers all;
  return all;
}

// True if background jobs may be unfinished. If it is false, finishBackgroundJobs() needs no lock and starts no
// threads.
bool begun = false;
}  // namespace

void runParallel(int count, const std::function<void(int)>& work) { workers().run(count, work); }

void runInBackground(std::function<void()> job) {
  begun = true;
  workers().add(std::move(job));
}

// `begun` is a plain bool, so call this from the thread that adds the jobs.
void finishBackgroundJobs() {
  if (std::exchange(begun, false)) workers().finish();
}
