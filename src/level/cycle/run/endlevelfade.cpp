#include "level/cycle/run/endlevelfade.h"

#include "frame/utilities.h"
#include "level/cycle/finds/toppins.h"
#include "level/cycle/run/run.h"
#include "player/core/player.h"
#include "presentation/hud/tips.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_endlevelfade)
DEFINE_KIND(obj_whiteclear)

static void whiten(double alpha) {
  draw::pen.alpha = alpha;
  draw::rectangle(0, 0, draw::width(), draw::height());
}

void obj_endlevelfade::go_to_rank(const RunResult& of_run, bool toppins_cheer) {
  constexpr int frames_to_rank = 235;
  leads_to_rank_ = true;
  target_ = room_named("rank_room");
  result = of_run;
  with_toppins_ = toppins_cheer;
  alarms[changes_room] = frames_to_rank;
}

void obj_endlevelfade::go_without_rank(Room room) {
  constexpr int frames_to_room = 120;
  target_ = room;
  alarms[changes_room] = frames_to_room;
}

void obj_endlevelfade::step() {
  constexpr int seen_at_the_gate = 60;  // frames for which the player is seen before the picture whitens
  ++age_;
  if (current_room() == "rank_room") {  // the rank screen appears out of the white
    white_ = Approach(white_, 0, 0.1);
    if (sunk_to(white_, 0)) remove(*this);
  } else if (!leads_to_rank_) {
    white_ = Approach(white_, 1, 0.1);
  } else if (age_ >= seen_at_the_gate) {
    white_ = Approach(white_, 1, 0.02);
  }
}

static void aim_at_first_door(Room room) {
  for (auto& player : all<obj_player>()) {
    player.targetRoom = room;
    player.targetDoor = "A";
  }
}

void obj_endlevelfade::alarm(int) {
  const bool arrives = room_loads(target_);
  if (arrives) aim_at_first_door(target_);
  else target_ = aim_at_hub();  // the target's file is missing or damaged
  scr_room_goto(target_);
  const bool rank_screen_ends_run = leads_to_rank_ && arrives;
  if (!rank_screen_ends_run) end_run();
}

void obj_endlevelfade::end_run() const {
  scr_playerreset();
  make<obj_whiteclear>();
  forget_run();
  if (!tip.empty()) create_transformation_tip(tip);
}

void obj_endlevelfade::draw_screen() {
  whiten(white_);
  const auto* player = first<obj_player1>();
  if (!leads_to_rank_ || !player || current_room() == "rank_room") return;

  constexpr double goes_for = 15;  // frames in which the player fades: the rank screen appears out of pure white
  const double shown = std::min(white_, alarms[changes_room].left() / goes_for);
  const double zoom = draw::width() / view.width;
  const double at_x = (player->x - view.x) * zoom, at_y = (player->y - view.y) * zoom;
  draw::sprite(player->likeness(player->sprite), player->frame, at_x, at_y,
               {.scale_x = player->xscale * zoom, .scale_y = zoom, .alpha = shown, .effect = clothes_of(*player)});
  if (with_toppins_) draw_toppins(at_x, at_y, shown);
}

// Draws the freed toppins in a row under the player, where they hop for joy.
void obj_endlevelfade::draw_toppins(double player_x, double player_y, double alpha) const {
  constexpr double apart = 56, margin = 40;
  const double half = (count_of(result.toppins) - 1) * apart / 2;  // of the row's width
  const double leftmost = half + margin, rightmost = std::max(draw::width() - half - margin, leftmost);
  const double row_y = std::min(player_y + 70, draw::height() - 56.0);
  double row_x = std::clamp(player_x, leftmost, rightmost) - half;
  constexpr double pace = 0.16, delay = 0.9;  // of the hops, and from one toppin to the next: radians
  constexpr double highest = 14, cheers_above = 4;
  for (int i = 0; i < 5; ++i) {
    if (!result.toppins[i]) continue;
    const double hop = std::max(std::sin(age_ * pace - i * delay), 0.0) * highest;
    draw::sprite(toppin_picture(i, hop > cheers_above), age_ * 0.35, row_x, row_y - hop, {.alpha = alpha});
    row_x += apart;
  }
}

void obj_whiteclear::step() {
  alpha -= 0.1;
  if (sunk_to(alpha, 0)) remove(*this);
}

void obj_whiteclear::draw_screen() { whiten(alpha); }
