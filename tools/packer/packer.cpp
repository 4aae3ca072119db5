#include "packer/packer.h"

#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <chrono>
#include <cstring>
#include <fstream>
#include <iostream>
#include <thread>

#include "runtime/core/codec.h"
#include "runtime/core/log.h"
#include "runtime/system/file.h"

namespace fs = std::filesystem;

namespace {
constexpr auto LEDGER = "made.json";  // digest and files of each job
constexpr std::chrono::days STORED_FOR{7};

// Unlike File::write, this doesn't wait for the disk, because there are thousands of files. Files that are damaged by a
// power cut are packed again.
void put(const fs::path& file, const std::string& bytes) {
  fs::create_directories(file.parent_path());
  auto beside = file.string() + "." + std::to_string(getpid()) + ".part";
  std::ofstream stream(beside, std::ios::binary);
  if (!(stream << bytes << std::flush))
    throw Packer::FatalError("can't write " + file.string() + ": " + std::strerror(errno));
  fs::rename(beside, file);
}
}  // namespace

Packer::Packer(Path content, Path out, Path store)
    : content(std::move(content)), out(std::move(out)), store_(std::move(store)), runId_(std::to_string(getpid())) {
  if (!fs::exists(this->out / LEDGER)) {
    if (fs::exists(this->out) && !fs::is_empty(this->out))
      throw FatalError("the packer would delete all files in " + fs::absolute(this->out).string() +
                       ", which it hasn't made. Name a new or empty folder.");
    put(this->out / LEDGER, "{}");  // so that the next run accepts the folder, even if this one is interrupted
  }
  auto ledger = Value::parse(read(this->out / LEDGER));
  if (auto jobs = ledger.map())
    for (auto& [name, row] : jobs->rows())
      if (auto files = row["files"].map()) {
        auto& made = before_[name];
        made.digest = row["digest"].text();
        for (auto& [path, sum] : files->rows()) made.files[path] = sum.text();
      }
  logListener = [this](const std::string& line, bool fault) {
    if (fault) faults_.emplace(line, step_);
  };
}

Packer::~Packer() { logListener = nullptr; }

bool Packer::otherStepsFailed(const std::string& step) const {
  return std::ranges::any_of(faults_, [&](auto& fault) { return fault.second != step; });
}

bool Packer::hasErrorAbout(const std::string& name) const {
  return std::ranges::any_of(faults_, [&](auto& fault) { return fault.first.find(name) != std::string::npos; });
}

std::string Packer::read(const Path& file) { return File::at(file.string()).read(); }

std::string Packer::digest(const Path& fileOrFolder) {
  if (!fs::is_directory(fileOrFolder)) return fs::exists(fileOrFolder) ? md5(read(fileOrFolder)) : "";
  std::string all;
  for (auto& file : File::at(fileOrFolder.string()).list()) all += file.name() + digest(file.systemPath());
  return md5(all);
}

std::set<std::string> Packer::files() const {
  std::set<std::string> all;
  for (auto& [name, made] : now_)
    for (auto& [path, digest] : made.files) all.insert(path);
  return all;
}

void Packer::run(const std::string& name, const std::vector<std::string>& code,
                 const std::function<void(Packer&)>& step) {
  step_ = name;
  code_.clear();
  jobs_.clear();
  try {
    // Detects changes of the step's code by its source files. The packer's program file changes too often for this,
    // because it contains all code of the game.
    for (auto& path : code) code_ += digest(fs::absolute(content).parent_path() / path);
    step(*this);
    std::vector<const Job*> stale, unknown;
    for (auto& job : jobs_) {
      if (upToDate(job)) {
        now_[job.name] = before_[job.name];
        continue;
      }
      stale.push_back(&job);
      if (access((store_ / job.digest).c_str(), R_OK) != 0) unknown.push_back(&job);
    }
    workOn(unknown);
    for (auto job : stale) install(*job);
  } catch (const FatalError&) {
    throw;
  } catch (const std::exception& failure) {
    logLine("packing", name, "failed:", failure.what());
    whole_ = false;
  }
}

void Packer::add(const std::string& job, const std::vector<std::string>& ingredients,
                 std::function<void(Files&)> work) {
  std::string name = step_ + " " + job, all = name + code_;
  for (auto& one : ingredients) all += md5(one);
  jobs_.push_back({name, md5(all), std::move(work)});
}

bool Packer::upToDate(const Job& job) const {
  auto made = before_.find(job.name);
  return made != before_.end() && made->second.digest == job.digest &&
         std::ranges::all_of(made->second.files, [&](auto& file) { return digest(out / file.first) == file.second; });
}

// Uses several processes, because the game's code only supports one thread. Each process takes jobs until none is left.
void Packer::workOn(const std::vector<const Job*>& jobs) const {
  struct Shared {
    std::atomic<size_t> next = 0;
    char error[1000] = "";
  };
  auto memory = mmap(nullptr, sizeof(Shared), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
  if (memory == MAP_FAILED) throw std::bad_alloc();
  auto& shared = *new (memory) Shared;
  std::vector<pid_t> workers(std::min<size_t>(jobs.size(), std::max(std::thread::hardware_concurrency(), 1u)));
  for (auto& worker : workers) {
    if ((worker = fork()) != 0) continue;
    close(STDERR_FILENO);  // hides the log: errors are returned with the files, and reported later
    try {
      for (size_t at; (at = shared.next++) < jobs.size();) work(*jobs[at]);
    } catch (const std::exception& failure) {
      std::strncpy(shared.error, failure.what(), sizeof(shared.error) - 1);
      shared.next = jobs.size();
    }
    _exit(0);
  }
  auto logged = std::chrono::steady_clock::now();
  for (auto worker : workers)
    while (worker > 0 && waitpid(worker, nullptr, WNOHANG) == 0) {
      std::this_thread::sleep_for(std::chrono::milliseconds(5));
      if (std::chrono::steady_clock::now() - logged < std::chrono::seconds(15)) continue;
      logged = std::chrono::steady_clock::now();
      std::cerr << "Packing " << step_ << ": " << std::min(shared.next.load(), jobs.size()) << " of " << jobs.size()
                << "\n";
    }
  std::string error = shared.error;
  munmap(memory, sizeof(Shared));
  if (!error.empty()) throw FatalError(error);
}

void Packer::work(const Job& job) const {
  Files files;
  Value::List faults;
  logListener = [&](const std::string& line, bool fault) {
    if (fault) faults.push_back(line);
  };
  try {
    job.work(files);
  } catch (const std::exception& failure) {
    logLine(job.name + ":", failure.what());
  }
  auto bytes = Value::object({});
  for (auto& [path, file] : files) bytes.set(path, std::move(file));
  put(pendingResult(job), serialise(Value::object({{"files", bytes}, {"faults", faults}})));
}

// Returns where a new result is stored until install() has found no errors in it.
Packer::Path Packer::pendingResult(const Job& job) const { return store_ / (job.digest + "." + runId_); }

void Packer::install(const Job& job) {
  auto stored = store_ / job.digest, from = fs::exists(pendingResult(job)) ? pendingResult(job) : stored;
  auto result = fs::exists(from) ? deserialise(read(from)) : std::nullopt;
  auto& made = now_[job.name];
  if (!result) {
    logLine(job.name + ": the process that packed it has crashed");
    made.files = before_[job.name].files;
    fs::remove(from);
    return;
  }
  if (auto files = (*result)["files"].map())
    for (auto& [path, bytes] : files->rows()) {
      put(out / path, bytes.text());
      made.files[path] = md5(bytes.text());
    }
  auto& faults = (*result)["faults"].list();
  for (auto& fault : faults)
    if (!faults_.contains(fault.text())) logLine(fault.text());
  if (!faults.empty()) {
    fs::remove(from);
    return;
  }
  made.digest = job.digest;
  fs::rename(from, stored);
  std::error_code ignored;  // fails if the file belongs to another user
  fs::last_write_time(stored, fs::file_time_type::clock::now(), ignored);
}

int Packer::finish() {
  if (!whole_) now_.insert(before_.begin(), before_.end());
  auto ledger = Value::object({});
  for (auto& [name, made] : now_) {
    auto files = Value::object({});
    for (auto& [path, digest] : made.files) files.set(path, digest);
    ledger.set(name, Value::object({{"digest", made.digest}, {"files", files}}));
  }
  put(out / LEDGER, ledger.json());
  auto wanted = files();
  wanted.insert(LEDGER);
  // Removes all other files, not only those in the previous ledger: an interrupted run leaves files that aren't listed.
  for (auto& entry : fs::recursive_directory_iterator(out))
    if (!entry.is_directory() && !wanted.contains(entry.path().lexically_relative(out).generic_string()))
      fs::remove(entry);
  tidyStore();
  return int(faults_.size());
}

void Packer::tidyStore() const {
  std::error_code ignored;  // another packer may remove the same files
  auto limit = fs::file_time_type::clock::now() - STORED_FOR;
  auto isResult = [](const std::string& name) {  // names begin with the digest of a job
    return name.size() >= 32 && name.find_first_not_of("0123456789abcdef") >= 32;
  };
  for (auto& entry : fs::directory_iterator(store_, ignored))
    if (auto used = entry.last_write_time(ignored); !ignored && used < limit && isResult(entry.path().filename()))
      fs::remove(entry.path(), ignored);
}
