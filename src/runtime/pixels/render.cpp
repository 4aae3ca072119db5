/*
 * Clips each item of the list to a job within the target, then draws the jobs on this thread if
 * they are small, or else in horizontal bands on several threads.
 */
#include "runtime/pixels/render.h"

#include "runtime/pixels/draw_job.h"
#include "runtime/pixels/workers.h"

void render(const DrawList& list, Pixels& target) {
  finishBackgroundJobs();
  auto& frame = DrawJobs::shared();
  auto& jobs = frame.jobs;
  jobs.clear();
  for (auto& item : list.items)
    if (auto job = prepareJob(item, {0, 0, target.width, target.height})) jobs.push_back(*job);
  // Overlaps count once per job: two jobs of 150 × 150 make 45000 pixels, enough for the threads.
  int64_t pixels = 0;
  for (auto& job : jobs) pixels += int64_t(job.area.right - job.area.left) * (job.area.bottom - job.area.top);
  constexpr int64_t SMALL = 40000;  // pixels; drawing fewer is faster than waking the other threads
  if (pixels < SMALL) {
    for (auto& job : jobs) job.draw({0, 0, target.width, target.height}, target);
    return;
  }
  frame.sort(target.height);
  // Each call clips to its own rows, so no two threads write the same pixel.
  runParallel(int(frame.bands.size()), [&](int i) {
    for (auto job : frame.bands[size_t(i)])
      job->draw({0, i * BAND_HEIGHT, target.width, (i + 1) * BAND_HEIGHT}, target);
  });
}
