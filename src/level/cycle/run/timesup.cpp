// The room with the sign that time is up

#include <numbers>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/checkpoint.h"
#include "level/cycle/run/losing.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

DEFINE_KIND(obj_timesup)

obj_timesup::obj_timesup() {
  sprite = spr_timesup_sign;
  depth = 50;
}

// A height at which the falling player is out of sight, whatever the window's shape.
static double far_below() { return std::max<double>(room_height(), draw::height()) + 50; }

void obj_timesup::room_start() {
  stand_there_beaten();  // again, as something may have seized a player since
  y = -100;
  view.x = view.y = 0;  // the camera does not move in this room
  destroy_all<obj_comboend>();
  global.comboscore = 0;
  for (auto& camera : all<obj_camera>()) camera.ded = false;
}

// After the sign, the lap begins anew by itself, the player chooses whether it does, or the run ends.
void obj_timesup::step() {
  constexpr int sign_falls = 40, run_ends = 500;  // frames after the room has begun
  x = draw::width() / 2.0;  // above the player, also when the window changes
  ++age_;
  if (age_ >= sign_falls && !landed_) fall();
  if (lap_restarts_unasked()) return;  // it does so when the player has fallen out of the room
  for (auto& player : all<obj_player>()) player.y = std::min<double>(player.y, far_below());
  if (global.checkpointactive) ask_to_go_on();
  else if (age_ == run_ends) give_up_run();
}

void obj_timesup::fall() {
  const auto* player = first<obj_player1>();
  const bool hits_player = player && player->state == states::gameover;  // its touch has knocked him over
  landed_ = hits_player || y >= draw::height() / 2.0;
  if (!landed_) {
    vsp += 0.5;
    y += vsp;
    return;
  }
  sound_event_one_shot("event:/sfx/pep/groundpound");
  sound_event_one_shot("event:/sfx/zerodizaz/laugh");
  constexpr double to_lower_edge = 70;  // which has hit him
  make<obj_bangeffect>(x, y + to_lower_edge);
  for (int i = 0; i < 6; ++i) make<obj_slapstar>(x, y + to_lower_edge);
}

static void take_answer(const obj_player& player) {
  const bool goes_on = player.key_slap2, gives_up = player.key_taunt2;
  if (!goes_on && !gives_up) return;
  sound_event_one_shot("event:/sfx/ui/select");
  if (goes_on) make<obj_respawnfade>().then_pauses = true;
  else give_up_run();
}

void obj_timesup::ask_to_go_on() {
  const auto* player = first<obj_player1>();
  if (!player || player->y < far_below() || exists<obj_respawnfade>()) return;
  if (question_.text.empty())
    question_.text = embed_value_string(lang_get_value_newline("timesup_question"), {global.check_progress.laps + 1});
  take_answer(*player);
}

// The question is drawn with the HUD off, too: the player has to answer it.
void obj_timesup::draw_screen() {
  if (!question_.text.empty()) question_.draw_tip();
}

// Draws a ray for each hour of a dial that turns around the point and fills the room.
static void draw_rays(Point centre, double turned_hours) {
  auto rim = [&](double hour) {
    const double angle = (hour + turned_hours) * std::numbers::pi / 6;
    return Point{centre.x + std::cos(angle) * draw::width() * 2, centre.y + std::sin(angle) * draw::width() * 2};
  };
  constexpr double width = 0.45;  // of a ray, in hours
  for (int hour = 0; hour < 12; ++hour) draw::triangle(centre, rim(hour), rim(hour + width));
}

static void draw_spotlight(Point floor) {
  constexpr double half = 190;
  draw::pen.colour = {58, 42, 78};
  draw::triangle({floor.x, -400}, {floor.x - half, floor.y}, {floor.x + half, floor.y});
  draw::pen.colour = {110, 84, 120};
  draw::rectangle(floor.x - half, floor.y, 2 * half, 8);
}

// The sign stands in a spotlight. Then the light fades, and the alarm clock rises behind the sign and laughs.
void obj_timesup::draw() {
  const Point floor{draw::width() / 2.0, draw::height() / 2.0 + floor_below};
  constexpr double clock_rises_at = 130, clock_rises_for = 120;  // frames
  const double clock_shown = std::clamp((age_ - clock_rises_at) / clock_rises_for, 0.0, 1.0);
  draw::clear({20, 12, 32});
  draw::pen = {.colour = {92, 30, 84}, .alpha = clock_shown};
  const Point behind_the_question{floor.x, floor.y + 90};
  draw_rays(behind_the_question, age_ / 40.0);
  draw::pen.alpha = 1 - clock_shown;
  draw_spotlight(floor);
  draw::pen = {};
  const double out_of_sight = draw::height() + 170, above_the_question = draw::height() / 2.0 + 38;
  const double clock_y = std::lerp(out_of_sight, above_the_question, clock_shown);
  draw::sprite(spr_timesup_clock, age_ * 0.35, floor.x, clock_y + Wave(-5, 5, 0.4, 0),
               {.angle = Wave(-4, 4, 1.6, 0), .alpha = clock_shown});
  draw_self();
}
