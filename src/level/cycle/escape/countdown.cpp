/*
 * Runs a clock of minutes and seconds that ends the escape at zero. Each step first asks
 * `is_stopped`, then either pays out waiting bonus seconds or counts frames towards the next
 * second. Both ways change the time through `set`, which also restarts the frame count.
 * obj_wartimer adds reasons to stop, and feeds `addseconds` for rooms not yet listed.
 */
#include "level/cycle/escape/countdown.h"

#include "engine/draw.h"
#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/run/losing.h"
#include "level/cycle/run/run.h"
#include "player/core/player.h"
#include "player/core/technical_difficulty.h"
#include "presentation/hud/hud.h"
#include "presentation/scenery/layer_effects.h"

DEFINE_KIND(Countdown)
DEFINE_KIND(obj_wartimer)

void Countdown::set(int to_seconds) {
  minutes = to_seconds / 60;
  seconds = to_seconds % 60;
  frames = 0;
}

bool Countdown::is_stopped() const {
  const auto* player = first<obj_player1>();
  return leaving_room() || !player || player->state == states::titlescreen;
}

void Countdown::step() {
  if (is_stopped()) return;
  ++frames;
  if (addseconds > 0) return add_bonus();
  // The bonus is fully paid, so the next one starts with its sound and small steps again.
  added = 0;
  if (frames >= 60 && seconds_left() > 0) {
    set(seconds_left() - 1);
    if (seconds_left() < 10) sound_event_one_shot("event:/sfx/ui/wartimer");
  }
  // Also reached in the step that takes the last second, so the loss comes without delay.
  if (seconds_left() <= 0) lose_the_escape();
}

// Adds a second every other frame. A long bonus goes on in larger steps.
void Countdown::add_bonus() {
  if (frames < 2) return;  // `set` below begins to count anew
  if (added == 0) sound_event_one_shot("event:/sfx/ui/wartimerup");
  constexpr int slow_until = 240;  // seconds
  // A bonus of 300 adds 240 single seconds, then six steps of 10.
  const int at_once = added < slow_until ? 1 : 10;
  const int more = std::min(at_once, addseconds);
  // The sum below avoids seconds_left(), which would count the bonus still waiting as well.
  addseconds -= more;
  added += more;
  set(minutes * 60 + seconds + more);
}

void Countdown::draw_screen() {
  if (!hud_on()) return;
  const bool is_nearly_over = minutes == 0 && seconds < 10;
  const Point colon{draw::width() / 2.0 - 13, 40};
  constexpr double beside_colon = 9;
  draw::pen.font = (is_nearly_over ? global.wartimerfont2 : global.wartimerfont1).get();
  draw::pen.align_y = draw::Align::middle;
  draw::pen.align_x = draw::Align::right;
  draw::text(colon.x - beside_colon, colon.y, std::to_string(minutes));
  draw::pen.align_x = draw::Align::left;
  draw::text(colon.x + beside_colon, colon.y, (seconds < 10 ? "0" : "") + std::to_string(seconds));
  for (double dot : {colon.y - 8, colon.y + 8}) {  // the font has digits only
    draw::pen.colour = black;
    draw::circle(colon.x, dot, 5);
    draw::pen.colour = white;
    draw::circle(colon.x, dot, 3);
  }
}

// ---- The war timer -----------------------------------------------------------------------------

void obj_wartimer::create() {
  // A second timer removes itself, so the first keeps its time.
  if (first<obj_wartimer>() != this) return remove(*this);
  warbg_init();  // makes the backgrounds of this room sway
}

void obj_wartimer::room_start() {
  warbg_init();
  const bool is_known = std::ranges::count(global.lap4rooms, current_room()) > 0;
  // A secret room is neither listed nor paid for; any other room pays only while it is not yet in
  // lap4rooms.
  if (is_known || exists<SecretRoom>()) return;
  global.lap4rooms.push_back(current_room());
  addseconds += seconds_for_a_new_room();
}

// Under the extended rules, the picture of a ride stops this timer, too.
bool obj_wartimer::is_stopped() const {
  if (Countdown::is_stopped() || exists<SecretRoom>() || exists<obj_technicaldifficulty>()) return true;
  return global.has_extended_laps() && exists<RideShow>();
}
