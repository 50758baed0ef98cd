#include "level/cycle/run/timesup.h"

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
  auto* player = first<obj_player1>();
  const bool ghost_took_player = player && player->state == states::gameover;
  if (ghost_took_player) {  // the sign falls on an empty floor
    player->y = far_below();
    player->vsp = 0;
  } else {
    show_players_beaten();  // again, as something may have seized a player since
  }
  y = -100;
  view.x = view.y = 0;  // the camera does not move in this room
  destroy_all<obj_comboend>();
  global.comboscore = 0;
  for (auto& camera : all<obj_camera>()) camera.ded = false;
}

// After the sign, the lap begins anew by itself, the player chooses whether it does, or the run ends.
void obj_timesup::step() {
  constexpr int falls_at = 40, run_ends_at = 500;  // its age
  x = draw::width() / 2.0;  // above the player, also when the window changes
  ++age;
  if (age >= falls_at && !landed) fall();
  if (lap_restarts_unasked()) return;  // it does so once the player has fallen out of the room
  for (auto& player : all<obj_player>()) player.y = std::min<double>(player.y, far_below());
  if (global.checkpointactive) ask_to_go_on();
  else if (age == run_ends_at) give_up_run();
}

void obj_timesup::fall() {
  const auto* player = first<obj_player1>();
  // The sign knocks the player into this state. One whom the ghost took is in it, too, but far below.
  const bool has_hit_player = player && player->state == states::gameover && player->y < far_below();
  const bool is_at_floor = y >= draw::height() / 2.0;  // the height at which a beaten player stands
  if (has_hit_player || is_at_floor) return land();
  vsp += 0.5;
  y += vsp;
}

void obj_timesup::land() {
  landed = true;
  sound_event_one_shot("event:/sfx/pep/groundpound");
  sound_event_one_shot("event:/sfx/zerodizaz/laugh");
  const double lower_edge = y + 70;
  make<obj_bangeffect>(x, lower_edge);
  for (int i = 0; i < 6; ++i) make<obj_slapstar>(x, lower_edge);
}

// ---- The question ------------------------------------------------------------------------------

static void take_answer(const obj_player& player) {
  const bool goes_on = player.key_slap2, gives_up = player.key_taunt2;
  if (!goes_on && !gives_up) return;
  sound_event_one_shot("event:/sfx/ui/select");
  if (goes_on) make<obj_respawnfade>().then_pauses = true;
  else give_up_run();
}

void obj_timesup::ask_to_go_on() {
  const auto* player = first<obj_player1>();
  if (!landed || !player || player->y < far_below() || exists<obj_respawnfade>()) return;
  if (question.text.empty()) {
    destroy_all<obj_transfotip>();  // the run's last tip may still show at the same place
    question.text = embed_value_string(lang_get_value_newline("timesup_question"), {global.check_progress.laps + 1});
  }
  take_answer(*player);
}

// The question is drawn with the HUD off, too: the player has to answer it.
void obj_timesup::draw_screen() {
  if (!question.text.empty()) question.draw_tip();
}

// ---- The picture -------------------------------------------------------------------------------

// Draws a ray for each hour of a dial that turns around the point and fills the room.
static void draw_dial(Point centre, double turned_hours, double alpha) {
  auto rim = [&](double hour) {
    const double angle = (hour + turned_hours) * std::numbers::pi / 6;
    return Point{centre.x + std::cos(angle) * draw::width() * 2, centre.y + std::sin(angle) * draw::width() * 2};
  };
  constexpr double width = 0.45;  // of a ray, in hours
  draw::pen = {.colour = {92, 30, 84}, .alpha = alpha};
  for (int hour = 0; hour < 12; ++hour) draw::triangle(centre, rim(hour), rim(hour + width));
}

static void draw_spotlight(Point floor, double alpha) {
  constexpr double half_width = 190, lamp_y = -400;
  draw::pen = {.colour = {58, 42, 78}, .alpha = alpha};
  draw::triangle({floor.x, lamp_y}, {floor.x - half_width, floor.y}, {floor.x + half_width, floor.y});
  draw::pen.colour = {110, 84, 120};
  draw::rectangle(floor.x - half_width, floor.y, 2 * half_width, 8);
}

// Draws the alarm clock, which laughs. It rises from below the picture while it appears.
static void draw_clock(double x, int age, double shown) {
  const double out_of_sight = draw::height() + 170, above_the_question = draw::height() / 2.0 + 38;
  const double y = std::lerp(out_of_sight, above_the_question, shown);
  draw::sprite(spr_timesup_clock, age * 0.35, x, y + Wave(-5, 5, 0.4, 0),
               {.angle = Wave(-4, 4, 1.6, 0), .alpha = shown});
}

// The sign stands in a spotlight. Then the light fades, and the alarm clock rises behind the sign.
void obj_timesup::draw() {
  constexpr double clock_rises_at = 130, clock_rises_for = 120;  // frames
  const double clock_shown = std::clamp((age - clock_rises_at) / clock_rises_for, 0.0, 1.0);
  const Point floor{draw::width() / 2.0, draw::height() / 2.0 + floor_below};  // under the player's feet
  draw::clear({20, 12, 32});
  draw_dial({floor.x, floor.y + 90}, age / 40.0, clock_shown);  // around the question
  draw_spotlight(floor, 1 - clock_shown);
  draw::pen = {};
  draw_clock(floor.x, age, clock_shown);
  draw_self();
}
