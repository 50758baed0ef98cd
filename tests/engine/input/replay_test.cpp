#include "engine/replay.h"

#include <gtest/gtest.h>

#include <fstream>

#include "engine/room.h"
#include "engine/world.h"

namespace {
constexpr const char* saved_speed = "saves/one.ini";

// Moves by keys and chance, at a speed that is read from a saved file.
struct obj_wanderer : Instance {
  KIND(obj_wanderer, Instance)
  double speed = 0;
  void create() override { speed = Ini(files::read(files::save_folder() / saved_speed).text).number("a", "speed"); }
  void step() override {
    if (input::down(key::right)) x += speed * chance.real(0.5, 1);
    if (input::pressed('Z')) y -= 10;
  }
};
DEFINE_KIND(obj_wanderer)
}  // namespace

struct Replay : testing::Test {
  const files::Path folder = files::save_folder(), file = folder / "run.keys";
  Replay() {
    std::filesystem::create_directories(folder);
    files::set_save_folder(folder / "player");
  }
  ~Replay() override {
    replay::stop();
    frame_clock = {};
  }
  // Writes a run without a frame, and these lines at its end.
  void write_run(const std::string& lines = "") {
    replay::record(file);
    replay::stop();
    std::ofstream(file, std::ios::app) << lines;
  }
};

struct Place {
  double x, y;
  bool operator==(const Place&) const = default;
};

// Plays a room with a wanderer in it, and returns his place in each frame. `person` has the person's input in each
// frame; in a replay nobody touches a key.
static std::vector<Place> walk(const std::vector<input::Snapshot>& person) {
  RoomData room;
  room.room = room_named("walk");
  room.placed.push_back({.object = 1, .kind = &obj_wanderer::kind, .kind_name = "", .fields = {}});
  add_room(room);
  begin_game(room.room);
  std::vector<Place> places;
  for (const input::Snapshot& input : person) {
    input::set(replay::next(input));
    run_frame();
    places.push_back({first<obj_wanderer>()->x, first<obj_wanderer>()->y});
  }
  empty_world();
  return places;
}

TEST_F(Replay, ARecordedRunReplaysTheSame) {
  // The person's own save, which the replay has to bring along, also from behind a link
  files::write(folder / "elsewhere/one.ini", "[a]\nspeed=\"3\"\n");
  files::write(files::save_folder() / "a film", std::string(20 << 20, ' '));  // too large for a recording
  files::finish();
  std::filesystem::create_symlink(folder / "elsewhere", files::save_folder() / "saves");

  std::vector<input::Snapshot> person(200);  // frames
  for (std::size_t i = 0; i < person.size(); ++i) {
    person[i].down[key::right] = i % 50 < 30;
    person[i].went_down['Z'] = i % 7 == 0;
    person[i].window_x = static_cast<float>(i) / 3;  // changes in every frame
  }
  replay::record(file);
  const auto first_time = walk(person);
  EXPECT_GT(first_time.back().x, 100) << "he should have walked to the right";

  replay::play(file);
  EXPECT_NE(files::save_folder(), folder / "player");  // the replay has save files of its own
  EXPECT_FALSE(replay::over());
  const std::vector<input::Snapshot> nobody(person.size());
  EXPECT_EQ(walk(nobody), first_time);
  EXPECT_TRUE(replay::over());
}

TEST_F(Replay, NothingButARecordedRunIsWrittenOver) {
  const std::string save = "[Game]\npercent=\"21\"\n";
  std::ofstream(file) << save;
  EXPECT_THROW(replay::record(file), std::runtime_error);
  EXPECT_EQ(files::read(file).text, save);
}

TEST_F(Replay, ARunThatWritesOutsideItsFolderIsRefused) {
  write_run();
  std::string text = files::read(file).text;
  text.insert(text.find("input\n"), "file 4 saves/../../../outside.ini\nhere\n");
  std::ofstream(file) << text;
  EXPECT_THROW(replay::play(file), std::runtime_error);
}

TEST_F(Replay, ADamagedRunIsRefused) {
  const struct {
    const char *what, *lines;
  } damages[] = {
      {"an unknown word", "inpu\n"},
      {"a frame too far away", "99999999999999999999 1=1\n"},
      {"a byte behind the input's end", "1 9999=1\n"},
      {"a file that is cut off", "file 99 saves/a.ini\ncut off"},
  };
  for (const auto& damage : damages) {
    write_run(damage.lines);
    EXPECT_THROW(replay::play(file), std::runtime_error) << damage.what;
  }
}

TEST_F(Replay, ARunWithoutItsFramesIsRefused) {
  write_run();
  const std::string text = files::read(file).text;
  std::ofstream(file) << text.substr(0, text.find("input\n"));
  EXPECT_THROW(replay::play(file), std::runtime_error);
}

TEST_F(Replay, TypedTextInADamagedRunStillEnds) {
  std::string first_frame = "0";
  for (std::size_t byte = 0; byte < sizeof(input::Snapshot); ++byte)  // also the zero that closes the text
    first_frame += " " + std::to_string(byte) + "=" + std::to_string(int('A'));
  write_run(first_frame + "\n");
  replay::play(file);
  input::set(replay::next({}));
  std::string seen;
  input::type_into(seen);
  EXPECT_EQ(seen, std::string(input::Snapshot().typed.size() - 1, 'A'));
}
