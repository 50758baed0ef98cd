// During the credits, those who lived in the tower walk home.

#include "engine/room.h"
#include "sprites.h"
#include "story/films/ending.h"
#include "story/films/film.h"

// Sends small groups of figures across the room from right to left. send_walkers holds the wait
// between two groups and picks how many come; send_walker makes one figure from a random row of
// the table. After that the figure's own step moves it and removes it once it is out of sight.
DEFINE_KIND(obj_endingprop)

static constexpr struct Walker {
  Sprite look;
  bool flies = false;
  double lower = 0;  // pixels
  double alpha = 1;
} walkers[] = {
    // The slime stands here twice, so that it is twice as likely.
    {spr_slimemove}, {spr_slimemove}, {spr_forknight_walk}, {spr_badrat_walk}, {spr_minijohn_walk},
    {spr_banditochicken_chase}, {spr_pepgoblin_walk}, {spr_swedishmonkey_walk}, {spr_pizzagoblin_walk},
    {spr_pizzard_walk}, {spr_farmerbaddie_walk}, {spr_farmerbaddie2_walk}, {spr_farmerbaddie3_walk},
    {spr_indiancheese_walk}, {spr_kentukykenny_walk}, {spr_spitcheese_idle}, {spr_noisey_walk}, {spr_patroller_walk},
    {spr_peasanto_walk}, {spr_pickle_walk}, {spr_pizzice_walk}, {spr_rancher_walk}, {spr_robot_walk},
    {spr_sausageman_walk}, {spr_shrimp_walk}, {spr_soldier_walk}, {spr_treasureguy_walk}, {spr_weenie_walk},
    {spr_weeniesquire_walk}, {spr_bazookabaddie_walk}, {spr_cheeserobot_walk}, {spr_coolpinea_walk},
    {.look = spr_tank_walk, .lower = 1}, {.look = spr_ghostknight_move, .alpha = 0.5},
    {.look = spr_pepbat_move, .flies = true}, {.look = spr_ufolive, .flies = true},
    {.look = spr_kentukybomber_move, .flies = true}, {.look = spr_ghoul_attack, .flies = true},
    {.look = spr_ancho, .flies = true},
};

static void send_walker() {
  constexpr int road_height = 386, highest_flight = 160, lowest_flight = 288;
  // Starts at least 300 pixels beyond the right edge, to walk in from outside; the random part
  // spreads a group made in one frame.
  auto& walker = make<obj_endingprop>(room_width() + 300 + chance_of_looks.whole(0, 100), road_height);
  const Walker& who = chance_of_looks.one_of(walkers);
  walker.sprite = who.look;
  walker.spd = chance_of_looks.whole(3, 6);
  walker.frame_speed = 0.35;
  walker.scale_x = -1;
  // A flier's height replaces the road's; lower is added afterwards, so it counts for both. A
  // smaller y is higher up.
  if (who.flies) walker.y = chance_of_looks.whole(highest_flight, lowest_flight);
  walker.y += who.lower;
  walker.alpha = who.alpha;
}

void obj_ending::send_walkers() {
  // A wait of 180 lets 180 calls pass; the next one sends a group and sets a new wait.
  if (still_waits(spawn_buffer)) return;
  spawn_buffer = 180 + chance_of_looks.whole(-30, 40);
  for (int to_send = chance_of_looks.whole(1, 4); to_send > 0; --to_send) send_walker();
}

void obj_endingprop::step() {
  x -= spd;
  if (x < -2 * sprite->width) remove(*this);
}
