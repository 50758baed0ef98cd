/*
 * Draws the two golf displays and pays out the reward for a hole. The stroke board copies its
 * numbers in each step while there is a ball, so it still has the last ones to show as it slides
 * away. Once the ball is holed, `show_golf_tally` makes the tally, whose `step` moves it and whose
 * alarms time the payments.
 */
#include "level/objects/toys/golf/boards.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/pickup.h"
#include "level/objects/toys/golf/golf.h"
#include "presentation/hud/hud.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

DEFINE_KIND(obj_pizzaball_golfhit)
DEFINE_KIND(obj_pizzaball_rank)

// ---- Strokes and par ---------------------------------------------------------------------------

double obj_pizzaball_golfhit::hidden_y() const { return screen_height + sprite->height; }

void obj_pizzaball_golfhit::create() {
  sprite = spr_pizzaball_golfhit;
  persistent = true;
  x = 156;  // in the lower left corner
  y = hidden_y();
}

void obj_pizzaball_golfhit::step() {
  // If anything but the goal destroys the ball, its `destroyed` makes a new one at once, so the
  // board stays up.
  if (const auto* ball = first<obj_pizzaball>()) {
    primoburg = ball->par().front();
    hit = global.golfhit;
    y = Approach(y, screen_height, 5);
    return;
  }
  y = Approach(y, hidden_y(), 7);
  if (y == hidden_y()) remove(*this);
}

void obj_pizzaball_golfhit::draw_screen() {
  if (!hud_on() || exists<SecretRoom>()) return;
  // `y` is measured against `screen_height`; this shifts it to the real height of the drawing
  // area. When `y` equals `screen_height`, the board's place is exactly the lower edge.
  const double bottom = y - screen_height + draw::height();
  const double badge = draw::width() - 120;  // in the lower right corner
  draw::sprite(sprite, 0, x, bottom);
  draw::sprite(spr_pizzaball_primoburg, 0, badge, bottom);
  draw::pen.font = lang_get_font("bigfont");
  draw::pen.align_x = draw::Align::centre;
  constexpr Point number_on_board{-91, -117}, number_on_badge{43, -58};  // pixels from the picture's place
  draw::text(x + number_on_board.x, bottom + number_on_board.y, std::to_string(hit));
  draw::text(badge + number_on_badge.x, bottom + number_on_badge.y, std::to_string(primoburg));
}

// ---- The tally ---------------------------------------------------------------------------------

void show_golf_tally(int pars_missed) {
  static constexpr struct {  // for 0 to 3 missed pars
    Sprite picture;
    int points;
  } tallies[] = {{.picture = spr_pizzaball_rank1, .points = 400}, {.picture = spr_pizzaball_rank2, .points = 250},
                 {.picture = spr_pizzaball_rank3, .points = 100}, {.picture = spr_pizzaball_rank4, .points = 0}};
  auto& tally = make<obj_pizzaball_rank>();
  // The par that counts the misses has exactly three entries, so the index stays within 0 to 3.
  // With a par of 4, 6 and 8, five strokes miss one: 250 points, in steps of 25.
  tally.sprite = tallies[pars_missed].picture;
  tally.collect = tallies[pars_missed].points;
  tally.collectminus = tally.collect / 10;  // pays in ten steps
  sound_event_instance_play(global.snd_golfjingle);
  const int joy = 3 - pars_missed;  // of the jingle, 0 to 3
  sound_event_instance_set_parameter(global.snd_golfjingle, "state", joy);
  notification_push(Notice::ball_holed, {Sprite(tally.sprite)});
}

static constexpr int between_payments = 5;  // frames
static double below_screen() { return draw::height() + 100; }

void obj_pizzaball_rank::create() {
  persistent = true;
  sprite = spr_pizzaball_rank4;
  frame_speed = 0.35;
  depth = -200;
  x = draw::width() / 2.0;
  y = below_screen();
}

void obj_pizzaball_rank::step() {
  if (phase == rising) {
    const double middle_of_screen = draw::height() / 2.0;
    y = Approach(y, middle_of_screen, 8);
    if (y != middle_of_screen) return;
    phase = paying;
    alarms[pays] = between_payments;
  } else if (phase == sinking) {
    y += 8;
    if (y > below_screen()) remove(*this);
  }
}

void obj_pizzaball_rank::alarm(int which) {
  // `pays` is set again by `pay_some` until nothing is left. After that, `sinks` lets `step` carry
  // the tally out.
  if (which == pays) pay_some();
  else phase = sinking;
}

void obj_pizzaball_rank::pay_some() {
  // The upper limit keeps the last step from paying more than is left. With 0 points it gives 0:
  // nothing is paid, and the tally sinks after 60 frames.
  const int points = std::min(std::max(collectminus, 1), collect);  // with steps of 0 it would pay for ever
  if (points > 0) {
    collect -= points;
    // The tally's place is on the screen, while points and sound need one in the room.
    pay_points(view.x + x, view.y + y, points, some_topping());
    feed_combo();
    scr_sound_multiple("event:/sfx/misc/collect", view.x + x, view.y + y);
  }
  if (collect > 0) alarms[pays] = between_payments;
  else alarms[sinks] = 60;
}

void obj_pizzaball_rank::draw_screen() { draw::sprite(sprite, frame, x, y); }
