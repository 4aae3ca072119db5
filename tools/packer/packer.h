#pragma once
// Creates the game's files from content/, but only those that a change affects. A step (steps.h) adds jobs. Each job
// lists its ingredients, which is all data that its result depends on:
//   packer.add("words", {packer.digest(source)}, [=](Packer::Files& files) { files["words.txt"] = tidy(source); });
// Jobs with changed ingredients run in parallel in other processes. They may use the game's code, but can only return
// `files`. The results are kept in a store, which neighbouring checkouts share.
// Every logged error counts as an error in the content. A job with errors runs again next time, so that they are
// reported until they are corrected.
#include <filesystem>
#include <functional>
#include <map>
#include <set>
#include <stdexcept>
#include <string>
#include <vector>

class Packer {
 public:
  using Path = std::filesystem::path;
  using Files = std::map<std::string, std::string>;  // bytes by their path below `out`

  // finish() deletes everything in `out` that the packer hasn't made. So the constructor throws if `out` contains files
  // that are from somebody else.
  Packer(Path content, Path out, Path store);
  ~Packer();
  const Path content, out;

  // Runs a step and its jobs. `code` lists the source files and folders of the project that affect the results.
  void run(const std::string& name, const std::vector<std::string>& code, const std::function<void(Packer&)>& step);
  void add(const std::string& job, const std::vector<std::string>& ingredients, std::function<void(Files&)> work);
  // An error that stops the packer, such as a full disk.
  struct FatalError : std::runtime_error {
    using runtime_error::runtime_error;
  };
  bool otherStepsFailed(const std::string& step) const;  // true if another step had errors
  bool hasErrorAbout(const std::string& name) const;     // true if an error so far mentions the name
  // Removes all other files from `out`. Returns the number of errors.
  int finish();

  static std::string read(const Path& file);
  static std::string digest(const Path& fileOrFolder);
  // Returns the paths of all files of the steps so far. Until finish(), `out` may also contain outdated files.
  std::set<std::string> files() const;

 private:
  struct Job {
    std::string name, digest;
    std::function<void(Files&)> work;
  };
  struct Made {
    std::string digest;                        // empty after an error
    std::map<std::string, std::string> files;  // digests by path
  };
  bool upToDate(const Job& job) const;
  void workOn(const std::vector<const Job*>& jobs) const;
  void work(const Job& job) const;
  void install(const Job& job);
  Path pendingResult(const Job& job) const;
  void tidyStore() const;

  Path store_;
  std::string step_, code_, runId_;
  std::vector<Job> jobs_;
  std::map<std::string, Made> before_, now_;
  std::map<std::string, std::string> faults_;  // errors, and the step of each
  bool whole_ = true;                          // false if a step failed before it had added all its jobs
};
