// The frame: its phases, and what alarms, touches and animations do in theirs.

#include "engine/room.h"
#include "engine/world/world_inside.h"

// ---- Alarms ------------------------------------------------------------------------------------

Alarm& Alarm::operator=(int frames) {
  left_ = std::max(frames, 0);
  set_in_ = frame_clock.frame();
  if (left_) owner_->put_on_lists(on_alarmed);
  return *this;
}

bool Alarm::count_down() {
  // The frame in which an alarm is set does not count, so that `= n` means n frames later in every handler.
  const bool was_set_in_this_frame = set_in_ == frame_clock.frame();
  if (left_ == 0 || was_set_in_this_frame) return false;
  --left_;
  return left_ == 0;
}

static bool has_running_alarm(const Instance& one) { return std::ranges::any_of(one.alarms, &Alarm::running); }
static void run_alarms(Instance& one) {
  for (int i = 0; i < static_cast<int>(one.alarms.size()) && one.awake(); ++i)
    if (one.alarms[i].count_down()) one.alarm(i);
}

// ---- Touches -----------------------------------------------------------------------------------

static void touch(Instance& self) {
  for (const TouchRow& row : self.own_kind().touches) {
    if (row.partner->members.empty()) continue;  // saves time: of up to twenty partners, few are in the room
    for (Instance* partner : all_in(self.box(), *row.partner, &self).found)
      if (self.awake() && self.overlaps(*partner)) row.run(self, *partner);  // the last touch may have moved either
  }
}

// ---- Animation ---------------------------------------------------------------------------------

// True if an animation of so many pictures has to wrap at `frame`, also if a sum of tenths misses the end by a hair.
static bool beyond(double frame, int pictures) { return reached(frame, pictures) || frame < -tolerance; }
static double wrapped(double frame, int pictures) {
  return std::max(0.0, frame - pictures * std::floor((frame + tolerance) / pictures));
}

static bool is_animated(const Instance& one) {
  if (!one.sprite) return false;
  if (beyond(one.frame, one.frames())) return true;
  if (one.frame_speed == 0) return false;
  // A single picture at a whole speed always wraps back to where it was.
  const bool rests = one.frames() == 1 && one.frame_speed == std::floor(one.frame_speed);
  return !rests || one.own_kind().handles(handles_animation_end);
}
static void animate(Instance& one) {
  const int pictures = one.frames();
  const bool has_fewer_pictures_now = beyond(one.frame, pictures);  // the sprite has changed: that is no end
  if (has_fewer_pictures_now) one.frame = wrapped(one.frame, pictures);
  one.frame += one.frame_speed;
  if (!beyond(one.frame, pictures)) return;
  one.frame = wrapped(one.frame, pictures);
  one.animation_end();
}

// ---- The frame ---------------------------------------------------------------------------------

const std::vector<Instance*>& everyone_to_draw() {
  return world.keep_needed(world.seen, [](Instance& one) -> bool { return one.visible; });
}

void run_frame() {
  world.bury();
  frame_clock.tick();
  chance_of_looks.seed(frame_clock.frame());  // so that it does not matter how often the last frame was drawn
  world.phase("begin step", world.begin_steppers, [](Instance& one) { one.begin_step(); });
  world.phase("alarm", world.keep_needed(world.alarmed, has_running_alarm), run_alarms);
  world.phase("step", world.steppers, [](Instance& one) { one.step(); });
  world.phase("touch", world.touchers, touch);
  world.phase("end step", world.end_steppers, [](Instance& one) { one.end_step(); });
  world.phase("animation", world.keep_needed(world.animated, is_animated), animate);
  move_layers();
  change_room_now();
}
