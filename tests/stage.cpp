/*
 * Drives the game frame by frame for tests. A constructor resets input, clock and chance before it
 * starts a game, since all three outlive a single stage. After that, run and play each hand one
 * input snapshot to the game before every step: run builds it from `person` and the tapped keys,
 * play takes it from a key script and leaves both of these aside. The destructor empties the world
 * that the next stage will fill.
 */
#include "tests/stage.h"

#include "devtools/key_script.h"
#include "engine/app.h"
#include "engine/input.h"
#include "frame/texts.h"
#include "global.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "presentation/watchers/draw_controller.h"
#include "startup.h"

// Gives each test the same keys, time and chance, whatever earlier tests did.
static void begin_anew() {
  input::set({});
  frame_clock.reset();
  frame_clock.set_today({2000, 1, 1});  // no holiday
  chance.seed(1);
}

Stage::Stage(const TerrainText& rows, std::string_view level) {
  begin_anew();
  global = {};
  global.leveltosave = level;
  const Room room = room_named("stage");
  // The drawn room must be known before the game begins in it.
  add_room(room_of_terrain(room, rows));
  begin_game(room);
  make<obj_camera>();
  make<obj_drawcontroller>();
  make<obj_particlesystem>();
  make<obj_afterimagecontroller>();
  if (auto* player = first<obj_player1>()) {
    player->state = states::normal;
    player->movespeed = 0;
  }
}

Stage::Stage(Room room) {
  begin_anew();
  start_game_in(room);
}

Stage::~Stage() {
  empty_world();
  take_held_frames();  // keeps this test's hit-stop out of the next test
}

Stage& Stage::set(std::initializer_list<Key> keys, bool down) {
  for (Key key : keys) person.down[static_cast<int>(key)] = down;
  return *this;
}
Stage& Stage::set_tapped(std::initializer_list<Key> keys) {
  for (Key key : keys) tapped_[static_cast<int>(key)] = true;
  return *this;
}
Stage& Stage::release() {
  person.down.reset();
  return *this;
}

Stage& Stage::run(int frames) {
  for (int i = 0; i < frames; ++i) {
    input::Snapshot next = person;
    // Tapped keys join the held ones in the first frame only: in run(3), steps two and three no
    // longer see them. After run(0) or play they are still waiting.
    next.down |= tapped_;
    tapped_.reset();
    input::set_held(next);
    app::step();
  }
  return *this;
}

Stage& Stage::enter(std::string_view room) {
  add_room(room_of_terrain(room_named(room), {"P...", "####"}));
  go_to_room(room_named(room));
  return run(1);
}

Stage& Stage::play(const std::string& keys, const std::function<void(const obj_player1&)>& seen) {
  play_keys(keys, [&](const input::Snapshot& held) {
    input::set_held(held);
    app::step();
    if (seen) seen(player());
    return true;
  });
  return *this;
}

obj_player1& Stage::player() { return find<obj_player1>(); }

draw::Pixels Stage::picture() {
  // Drawing goes through no app::step, so taking a picture does not advance the game.
  if (!draw::ready()) draw::open_offscreen();
  draw::frame();
  return draw::pixels();
}

int run_until(Stage& stage, const std::function<bool()>& happens, int at_most,
              const std::function<void()>& before_each_frame, const Here& here) {
  int frames = 0;
  // The condition is asked before the first frame, so the result is 0 if it holds already. With
  // at_most = 600 it is asked once more after frame 600, and only then does the wait fail.
  for (; !happens(); ++frames) {
    if (frames == at_most) throw std::runtime_error(concat("line ", here.line(), " waits in vain in ", current_room()));
    before_each_frame();
    stage.run(1);
  }
  return frames;
}
