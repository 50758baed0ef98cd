#include "engine/files.h"

#include <fcntl.h>
#include <pwd.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <stdexcept>
#include <utility>

#include "engine/file_worker.h"

namespace files {
namespace fs = std::filesystem;

// ---- Places ------------------------------------------------------------------------------------

static Path current_save_folder;
void set_save_folder(Path folder) { current_save_folder = std::move(folder); }

Path data(std::string_view name) {
  // Files that the build has made lie beside the program, those that people have written in the folder above.
  static const Path beside = fs::read_symlink("/proc/self/exe").parent_path();
  std::error_code fault;
  return fs::exists(beside / name, fault) ? beside / name : beside.parent_path() / name;
}

// The folder in which the system wants a program to keep its user's data
static Path folder_for_data() {
  const char* folder = std::getenv("XDG_DATA_HOME");
  if (folder && *folder == '/') return folder;
  const char* home = std::getenv("HOME");
  const passwd* user = getpwuid(getuid());
  if (!home || !*home) home = user ? user->pw_dir : "/";  // not writable, which the game then reports
  return Path(home) / ".local/share";
}

Path save_folder() {
  if (current_save_folder.empty()) current_save_folder = folder_for_data() / GAME_NAME;
  return current_save_folder;
}

Path use_empty_save_folder() {
  static struct Folder {
    std::string path = (fs::temp_directory_path() / (GAME_NAME "-XXXXXX")).string();
    Folder() {
      if (!::mkdtemp(path.data())) throw std::runtime_error("cannot make a folder for this run's files");
    }
    ~Folder() {
      std::error_code fault;
      fs::remove_all(path, fault);
    }
  } folder;
  finish();
  for (const auto& old_file : fs::directory_iterator(folder.path)) fs::remove_all(old_file);
  current_save_folder = folder.path;
  return current_save_folder;
}

std::vector<Path> list(const Path& folder, std::string_view ending) {
  std::vector<Path> found;
  std::error_code fault;
  for (fs::directory_iterator entry(folder, fault), end; !fault && entry != end; entry.increment(fault))
    if (entry->path().native().ends_with(ending) && entry->is_regular_file(fault)) found.push_back(entry->path());
  std::sort(found.begin(), found.end());
  return found;
}

// ---- What reading and writing share ------------------------------------------------------------

struct File {
  int handle;
  ~File() {
    if (handle >= 0) ::close(handle);
  }
};

static Text failed(const Path& file, std::string_view what, int error = errno) {
  return {Found::unreadable, "", file.string() + ": " + std::string(what) + ": " + std::strerror(error)};
}

// Follows links to the file itself: a player who keeps a save elsewhere wants it written there.
static Path behind_links(Path path) {
  constexpr int most_links = 40;  // in a row, as for the system itself: links may lead in a circle
  std::error_code fault;
  for (int links = 0; links < most_links && fs::is_symlink(path, fault); ++links)
    path = path.parent_path() / fs::read_symlink(path, fault);
  return path;
}

// ---- Reading -----------------------------------------------------------------------------------

// True if a file that was not found does not exist. False if a link on the way to it leads into a folder that is not
// there: the file may come back with its disk.
static bool is_surely_missing(const Path& path) {
  std::error_code fault;
  if (fs::is_symlink(path, fault)) return fs::exists(behind_links(path).parent_path(), fault);
  for (Path folder = path.parent_path(); folder.has_relative_path(); folder = folder.parent_path())
    if (fs::is_symlink(folder, fault)) return fs::exists(folder, fault);
  return true;
}

// Fills the text from the file, and cuts it off if the file has become shorter meanwhile. False if it cannot be read.
static bool read_all(int handle, std::string& text) {
  std::size_t done = 0;
  while (done < text.size()) {
    const ssize_t got = ::read(handle, text.data() + done, text.size() - done);
    if (got < 0 && errno == EINTR) continue;
    if (got < 0) return false;
    if (got == 0) break;
    done += std::size_t(got);
  }
  text.resize(done);
  return true;
}

Text read(const Path& path) {
  constexpr std::size_t largest = 64 << 20;
  File file{::open(path.c_str(), O_RDONLY | O_CLOEXEC | O_NONBLOCK)};
  if (file.handle < 0) {
    const int error = errno;
    const bool is_nowhere = error == ENOENT || error == ENOTDIR;
    if (is_nowhere && is_surely_missing(path)) return {};
    return failed(path, "cannot be opened", error);
  }
  struct stat about;
  if (::fstat(file.handle, &about) < 0) return failed(path, "cannot be read");
  if (!S_ISREG(about.st_mode)) return failed(path, "is no plain file", EINVAL);
  if (about.st_size > off_t(largest)) return failed(path, "cannot be read", EFBIG);

  std::string text(std::size_t(about.st_size), '\0');
  if (!read_all(file.handle, text)) return failed(path, "cannot be read");
  return {Found::whole, std::move(text), ""};
}

// ---- Writing -----------------------------------------------------------------------------------

// The result of a job that has worked, with the name of the file that it has made, if anybody needs that
static Text succeeded(const Path& made = {}) { return {Found::whole, made.string(), ""}; }

static bool write_all(int handle, std::string_view text) {
  while (!text.empty()) {
    const ssize_t written = ::write(handle, text.data(), text.size());
    if (written < 0 && errno == EINTR) continue;
    if (written < 0) return false;
    text.remove_prefix(std::size_t(written));
  }
  return true;
}

static int open_folder(const Path& folder) { return ::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC); }
static bool flush_folder(const Path& folder) {
  File opened{open_folder(folder)};
  const bool is_flushed = opened.handle >= 0 && ::fsync(opened.handle) == 0;
  return is_flushed || errno == EINVAL;  // some network disks cannot flush a folder
}

static bool is_write_protected(const Path& path) {
  constexpr fs::perms writable = fs::perms::owner_write | fs::perms::group_write | fs::perms::others_write;
  std::error_code fault;
  return fs::exists(path, fault) && (fs::status(path, fault).permissions() & writable) == fs::perms::none;
}

// Writes one file. Two running games take turns if each has locked the folder.
static Text write_locked(const Path& path, std::string_view text) {
  const Path new_file = path.native() + ".new";  // beside the old one, until it is whole
  if (is_write_protected(path)) return failed(path, "cannot be written", EACCES);  // a rename would replace it anyway
  File file{::open(new_file.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644)};
  if (file.handle < 0) return failed(path, "cannot be written");
  const bool is_whole = write_all(file.handle, text) && ::fsync(file.handle) == 0;
  if (!is_whole || ::rename(new_file.c_str(), path.c_str()) < 0) {
    Text why = failed(path, "cannot be written");
    ::unlink(new_file.c_str());
    return why;
  }
  return flush_folder(path.parent_path()) ? succeeded() : failed(path, "may not outlast a power cut");
}

static Text remove_now(const Path& link) {
  const Path path = behind_links(link);
  if (::unlink(path.c_str()) < 0 && errno != ENOENT) return failed(path, "cannot be deleted");
  flush_folder(path.parent_path());
  return succeeded();
}

// ---- Copies ------------------------------------------------------------------------------------

static Path name_aside(const Path& path, int number) { return path.native() + ".kept" + std::to_string(number); }

static Text keep_aside_now(const Path& path) {
  std::error_code fault;
  int number = 1;
  while (fs::exists(name_aside(path, number), fault)) ++number;
  const Path aside = name_aside(path, number);
  if (::rename(path.c_str(), aside.c_str()) < 0) return failed(path, "cannot be renamed");
  flush_folder(path.parent_path());
  return succeeded(aside);
}

static Text keep_copy_now(const Path& path) {
  const Text original = read(path);
  if (original.found != Found::whole) return original;
  std::error_code fault;
  int number = 1;
  for (; fs::exists(name_aside(path, number), fault); ++number) {
    const bool is_equal = read(name_aside(path, number)).text == original.text;
    if (is_equal) return succeeded(name_aside(path, number));
  }
  const Path aside = name_aside(path, number);
  // A hard link needs no room on a full disk, but some disks know none.
  if (::linkat(AT_FDCWD, path.c_str(), AT_FDCWD, aside.c_str(), AT_SYMLINK_FOLLOW) == 0) {
    flush_folder(path.parent_path());
    return succeeded(aside);
  }
  const Text copied = write_locked(aside, original.text);
  return copied.found == Found::whole ? succeeded(aside) : copied;
}

static Text rewrite_now(const Path& given, const Revise& revise) {
  std::error_code fault;
  if (fs::create_directories(given.parent_path(), fault)) flush_folder(given.parent_path().parent_path());
  const Path path = behind_links(given);
  File folder{open_folder(path.parent_path())};
  ::flock(folder.handle, LOCK_EX);

  const Text there = read(path);
  const Revision revision = revise(there);
  const bool keeps_copy = revision.keeps_copy && there.found == Found::whole;  // what cannot be read is given up
  const Text copy = keeps_copy ? keep_copy_now(given) : succeeded();
  if (copy.found != Found::whole) return copy;
  const Text written = write_locked(path, revision.text);
  return written.found == Found::whole ? copy : written;
}

// ---- Locks -------------------------------------------------------------------------------------

// The lock is a file of its own beside the real one, which each write replaces. Two folders may hold links to one save.
std::unique_ptr<Lock> Lock::take(const Path& file) {
  std::error_code fault;
  fs::create_directories(file.parent_path(), fault);
  const Path path = behind_links(file).native() + ".lock";
  int handle = ::open(path.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
  if (handle < 0) handle = ::open(path.c_str(), O_RDONLY | O_CLOEXEC);  // it belongs to another user
  std::unique_ptr<Lock> lock(new Lock(handle));
  if (::flock(lock->handle_, LOCK_EX | LOCK_NB) < 0 && errno == EWOULDBLOCK) return nullptr;
  return lock;
}
Lock::~Lock() {
  if (handle_ >= 0) ::close(handle_);
}

// ---- Jobs for another thread -------------------------------------------------------------------

Job rewrite(Path file, Revise revise) {
  return do_later([file = std::move(file), revise = std::move(revise)] { return rewrite_now(file, revise); });
}
Job write(Path file, std::string text) {
  return rewrite(std::move(file), [text = std::move(text)](const Text&) { return Revision{text}; });
}
Job read_later(Path file) { return do_later([file = std::move(file)] { return read(file); }); }
Job keep_aside(Path file) { return do_later([file = std::move(file)] { return keep_aside_now(file); }); }
Job keep_copy(Path file) { return do_later([file = std::move(file)] { return keep_copy_now(file); }); }
Job remove_later(Path file) { return do_later([file = std::move(file)] { return remove_now(file); }); }

}  // namespace files
