#pragma once
// Makes the game's files, and only those that a change touches. A step (steps.h) names its jobs, each with all that it
// is made of:
//   packer.add("words", {packer.digest(source)}, [=](Packer::Files& files) { files["words.txt"] = tidy(source); });
// Jobs whose ingredients are new run side by side, each in a process of its own kind: they may use the game's code, and
// can't change anything but `files`. What they make is kept in a store, which checkouts side by side share.
// Whatever is logged is a fault. A job that had one runs again next time, so that no fault is forgotten.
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

  Packer(Path content, Path out, Path store);
  ~Packer();
  const Path content, out;

  // Runs a step and its jobs. `code` names the files and folders of the project that decide what comes out.
  void run(const std::string& name, const std::vector<std::string>& code, const std::function<void(Packer&)>& step);
  void add(const std::string& job, const std::vector<std::string>& ingredients, std::function<void(Files&)> work);
  // What stops all work: a disk that is full, a folder that can't be made.
  struct Hindrance : std::runtime_error {
    using runtime_error::runtime_error;
  };
  bool faultyBeside(const std::string& step) const;  // whether another one had faults
  bool told(const std::string& name) const;          // whether a fault of the steps before names it
  int finish();                                      // removes all other files from `out`; returns the number of errors

  static std::string read(const Path& file);
  static std::string digest(const Path& fileOrFolder);
  // All that the steps so far have made. What is gone from the content may lie in `out` until the end.
  std::set<std::string> files() const;

 private:
  struct Job {
    std::string name, digest;
    std::function<void(Files&)> work;
  };
  struct Made {
    std::string digest;                        // none after a fault
    std::map<std::string, std::string> files;  // their digests, by path
  };
  bool upToDate(const Job& job) const;
  void workOn(const std::vector<const Job*>& jobs) const;
  void work(const Job& job) const;
  void install(const Job& job);
  Path fresh(const Job& job) const;
  void tidyStore() const;

  Path store_;
  std::string step_, code_, runId_;
  std::vector<Job> jobs_;
  std::map<std::string, Made> before_, now_;
  std::map<std::string, std::string> faults_;  // and the step of each
  bool whole_ = true;                          // every step has named all its jobs
};
