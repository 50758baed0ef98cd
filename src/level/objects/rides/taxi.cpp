/*
 * Carries the player to the next room by taxi. A boarded obj_taxi drives until it is out of view
 * and then makes obj_taxitransition, whose alarm changes the room. `send_taxi` puts the player at
 * the stop and lets an obj_taxidud drive in, which sets him down there. While they carry him, all
 * three ask `end_interrupted_ride` whether the ride is still on; if not, the first two remove
 * themselves and the last drives on empty. The player's `policetaxi` tells the next room which car
 * to show.
 */
#include "level/objects/rides/taxi.h"

#include "engine/draw.h"
#include "frame/screen_fit.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/toys/delivery.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_stopsign)
DEFINE_KIND(obj_checkpoint)
DEFINE_KIND(obj_taxi)
DEFINE_KIND(obj_getingetin)
DEFINE_KIND(obj_taxicardboard)
DEFINE_KIND(obj_taxitransition)
DEFINE_KIND(obj_taxidud)

static void drive(Instance& taxi) {
  // The way between puffs has to be a multiple of the speed. At 10 pixels a frame the remainder
  // below is 0 every 40 frames; at 30 it would be 0 only every 1200 pixels.
  constexpr int speed = 10, between_puffs = 400;  // pixels a frame, and pixels
  taxi.x += speed;
  const int driven = pixel(taxi.x - taxi.start_x);
  if (driven % between_puffs == 0) create_particle(taxi.x, taxi.y + feet_below, Puff::step);
}

// ---- Stops -------------------------------------------------------------------------------------

obj_stopsign::obj_stopsign() {
  sprite = spr_stopsign;
  depth = 10;
}

obj_checkpoint::obj_checkpoint() { sprite = spr_checkpoint; }

void obj_checkpoint::touched_by(obj_player&) {
  // Full health ends it here, so the sound is heard only when health is really restored.
  if (!global.pizzadelivery || global.hp == delivery_health) return;
  global.hp = delivery_health;
  sound_event_one_shot_3d("event:/sfx/misc/checkpoint", x, y);
}

// ---- Leaving -----------------------------------------------------------------------------------

obj_taxi::obj_taxi() {
  sprite = spr_taxiidle;
  depth = 10;
}

void obj_taxi::room_start() {
  Ride::room_start();
  if (escape != global.panic) remove(*this);
}

void obj_taxi::touch(obj_player& player) {
  // The taxi that brought the player has to be gone from the room before another can be boarded.
  const bool may_leave = !move && !exists<obj_taxidud>() && !exists<Lockdown>();
  if (!may_leave || !is_hailed_by(player)) return;
  make<obj_genericpoofeffect>(x, y);
  sound_event_one_shot("event:/sfx/misc/taximove");
  take_aboard(player, states::taxi);
  player.policetaxi = police;
  move = true;
  sprite = spr_taximove;
  depth = -100;
  // Has to follow the change to spr_taximove, because it puts the police car's picture in its
  // place.
  if (police) throw_off_disguise();
}

// Shows the police car, which sounds its siren before it drives off.
void obj_taxi::throw_off_disguise() {
  sprite = spr_taxicop;
  make<obj_taxicardboard>(x, y);
  sound_event_one_shot("event:/sfx/misc/policesiren");
  // `step` counts these 50 frames down first, and the car moves from the 51st on.
  police_buffer = 50;
}

void obj_taxi::step() {
  if (!move) return;
  if (police_buffer > 0) --police_buffer;
  else drive(*this);
  // The taxi stays out of view while the film runs. Without the second test it would start a new
  // film every frame.
  if (!outside_view() || exists<obj_taxitransition>()) return;
  const bool is_empty = end_interrupted_ride(states::taxi);
  if (is_empty) remove(*this);
  else show_ride();
}

struct TaxiFilm { Sprite taxi, country = spr_taxi_ridebg; bool with_scream = false; };
// The order decides: a police car shows its own film even in pizza time, and so does `isvavevar`,
// which also keeps the usual country and has no scream.
static TaxiFilm film_of_ride(bool by_police) {
  if (by_police) return {.taxi = spr_taxitransition_cop, .with_scream = true};
  if (first<obj_player1>()->isvavevar) return {.taxi = spr_taxitransition_gus};
  if (!global.panic) return {.taxi = spr_taxitransition_pep};
  return {.taxi = spr_taxitransition_zerodizaz, .country = spr_taxi_ridebgpanic, .with_scream = true};
}

void obj_taxi::show_ride() {
  send_players();
  centre_view();
  const TaxiFilm film = film_of_ride(police);
  auto& picture = make<obj_taxitransition>();
  picture.sprite = in_his_looks(film.taxi);
  picture.bgsprite = film.country;
  if (film.with_scream) sound_event_one_shot("event:/sfx/voice/muffledscream");
}

obj_getingetin::obj_getingetin() {
  sprite = spr_getingetin;
  frame_speed = 0.25;
  depth = 11;
}
void obj_getingetin::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}
void obj_getingetin::step() {
  const auto* taxi = first<obj_taxi>();
  // A missing taxi counts as gone, for instance one that removed itself at the start of the room
  // because of `escape`.
  const bool taxi_waits = taxi && !taxi->move;
  if (taxi_waits) return;
  global.saveroom.add(id());
  remove(*this);
}

obj_taxicardboard::obj_taxicardboard() {
  sprite = spr_taxicardboard;
  frame_speed = 0.35;
  depth = -101;
}
void obj_taxicardboard::step() {
  if (at_last_frame()) frame_speed = 0;
}

// ---- On the way --------------------------------------------------------------------------------

void obj_taxitransition::create() {
  // The music stays muffled until `clean_up` sets this back to 0.
  sound_set_parameter(Mix::musicmuffle, 1);
  alarms[reaches_next_room] = 140;
}
void obj_taxitransition::clean_up() { sound_set_parameter(Mix::musicmuffle, 0); }

void obj_taxitransition::step() {
  const bool is_empty = end_interrupted_ride(states::taxi);
  if (is_empty) return remove(*this);
  bgindex = cycle(bgindex + 0.35, 0, bgsprite->frames);
  // The black grows by 0.1 a frame while `fadein` is set. At 1 the film becomes visible and the
  // black draws back, so the cut from the room to the film is hidden.
  fade = Approach(fade, fadein ? 1 : 0, 0.1);
  if (reached(fade, 1)) {
    fadein = false;
    is_seen = true;
  }
  rattle();
}

// Each jolt dies down before the next one. After some bumps the taxi goes through a pothole. Their number is drawn from
// `chance`, although only the eye sees it, because recorded runs count on that.
void obj_taxitransition::rattle() {
  // A bump lasts about 100 frames (5 / 0.05), a pothole about 180 (15 / 0.083).
  jolt.reach -= jolt.loss;
  if (sunk_to(jolt.reach, 0)) {
    ++bumps;
    // The draw is made anew after each jolt: a count of 4 is enough if it gives 0, and a count of
    // 6 is enough whatever it gives.
    const bool meets_pothole = bumps >= 4 + chance.whole(0, 2);
    jolt = meets_pothole ? pothole : bump;
    if (meets_pothole) bumps = 0;
  }
  // Cuts off the fraction, so the picture rests while `reach` is below 1, which is roughly the
  // last 20 frames of a bump.
  const int reach = static_cast<int>(jolt.reach);
  lowered = chance_of_looks.whole(-reach, reach);
}

void obj_taxitransition::draw_screen() {
  if (is_seen) {
    const ScreenFit fit = calc_fit();
    draw::clear(black);
    fit.draw_sprite_fit(bgsprite, bgindex, 0, 0);
    draw::sprite(sprite, frame, fit.get_fit_x(0), fit.get_fit_y(lowered),
                 {.scale_x = fit.fit_scale, .scale_y = fit.fit_scale, .effect = clothes_of(*first<obj_player1>())});
  }
  // Drawn even before the film is seen, as it has to darken the room first.
  draw_black();
}

// ---- Arriving ----------------------------------------------------------------------------------

obj_taxidud::obj_taxidud() {
  sprite = spr_taximove;
  frame_speed = 0.35;
  depth = -30;
}

void send_taxi(obj_player& player, const Instance& stop) {
  const int above_stop = stop.is<obj_checkpoint>() ? 50 : 0;  // pixels: the place of a checkpoint is at its foot
  player.x = stop.x;
  player.y = stop.y - above_stop;
  player.roomstartx = player.x;
  player.roomstarty = player.y;
  // Needs the player's new place, set above. On a screen 960 wide the taxi starts 480 pixels to
  // the left, about 48 frames of driving.
  auto& taxi = make<obj_taxidud>(player.x - draw::width() / 2.0, player.y);
  taxi.playerid = player;
  taxi.stop = stop;
  if (player.policetaxi) taxi.sprite = spr_taxicop;
}

void obj_taxidud::step() {
  drive(*this);
  if (phase == brings_player) bring_player();
  else if (phase == leaps) leap();
  // While it still brings the player, it may be outside the view without being removed; otherwise
  // he would never be set down.
  if (phase != brings_player && outside_view()) remove(*this);
}

void obj_taxidud::bring_player() {
  const bool is_empty = end_interrupted_ride(states::taxi);
  // Without a stop he is set down at once instead of being carried on for ever.
  const bool is_at_stop = !stop || box().right >= stop.get()->box().left;
  if (is_empty) phase = drives_on;
  else if (is_at_stop) drop_off();
}

void obj_taxidud::drop_off() {
  set_down(*playerid);
  sound_event_one_shot_3d("event:/sfx/misc/taxibeep", playerid->x, playerid->y);
  make<obj_genericpoofeffect>(playerid->x, playerid->y);
  const bool is_delivery = stop && stop.get()->is<obj_checkpoint>();
  phase = is_delivery ? drives_on : leaps;
  if (!is_delivery) return;
  global.hp = delivery_health;
  global.failcutscene = false;
}

// Lets the empty taxi drive on at first, then leap up, and fall through the floor.
void obj_taxidud::leap() {
  // The first 14 calls only count. The 15th reaches 0, sets the upward speed and moves the taxi in
  // the same frame. `drive` goes on meanwhile, so the leap is an arc.
  if (jumpbuffer > 0) {
    --jumpbuffer;
    if (jumpbuffer > 0) return;
    vsp = -11;
  }
  y += vsp;
  if (vsp < 20) vsp += grav;
}
