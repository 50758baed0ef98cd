/*
 * Works out money from the save: ten dollars for each freed toppin in the tower's levels, less the
 * price of each floor marked as paid. The counter copies both sums into globals when a room starts
 * and holds back what `global.pigtotal_add` still has pending. Its step sends one coin after
 * another, and each landing releases ten dollars into the figure that draw_screen shows. Purchases
 * are kept as entries in the save's floor sections.
 */
#include "level/cycle/hub/money.h"

#include "engine/draw.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/record.h"
#include "player/core/player.h"
#include "presentation/hud/hud.h"
#include "sprites.h"

DEFINE_KIND(obj_pigtotal)

// ---- Earned and spent --------------------------------------------------------------------------

static int earned_money() {
  int earned = 0;
  for (const char* level : tower_levels) earned += dollars_a_toppin * count_of(read_record(level).toppins);
  return earned;
}

static int spent_money() {
  int spent = 0;
  for (int floor = 1; floor <= 5; ++floor) {
    const bool paid = savesystem().ini_str.number(section_of_floor(floor), "reduction") > 0;
    if (paid) spent += global.stickreq[floor - 1];  // a gate has one price, whatever the save says was paid
  }
  return spent;
}

// Never below 0: a save with 50 earned and 80 spent has 0 to spare, not -30.
int spare_money() { return std::max(earned_money() - spent_money(), 0); }

std::string money_text(int amount) { return "$" + std::to_string(amount); }

void draw_money(double x, double y, int amount, Colour colour) {
  draw::pen = {.colour = colour, .font = global.moneyfont.get(), .align_x = draw::Align::centre,
               .align_y = draw::Align::middle};
  draw::text(x, y, money_text(amount));
}

// ---- What is bought, as the save keeps it ------------------------------------------------------

std::string section_of_floor(int floor) { return concat("w", floor, "radav"); }

bool boss_door_is_bought(const std::string& section) { return savesystem().ini_str.flag(section, "unlocked"); }

static constexpr const char* tailors_outfit = "dizadeunlocked";  // its key in the last floor's section
bool has_tailors_outfit() { return savesystem().ini_str.flag(section_of_floor(5), tailors_outfit); }
void save_tailors_outfit() { savesystem().ini_str.set(section_of_floor(5), tailors_outfit, 1); }

// ---- The counter -------------------------------------------------------------------------------

static bool shows_money() {
  const RoomFacts& room = room_facts();
  const bool in_hub = room.tower && !room.tutorial;
  const bool is_jukebox = room.room == "tower_soundtest";
  return in_hub && !is_jukebox && !room.without_score && !global.panic;
}

void bring_money_counter() {
  if (shows_money()) instance_create_unique<obj_pigtotal>(0, 0);
}

// Also runs on creation, through create. As the counter is persistent, it runs again in later
// rooms, and so the counter goes by itself in a room that shows no money.
void obj_pigtotal::room_start() {
  if (!shows_money()) return remove(*this);
  global.pigtotal = earned_money();
  global.pigreduction = spent_money();
  if (has_tailors_outfit()) return remove(*this);  // nothing is left to buy
  wait = 45;  // in this time the player steps out of the gate
  flown = 0;
}

static constexpr int coin_flight = 15;  // frames

void obj_pigtotal::step() {
  // Stands before the early return, so that the pig still shrinks after the last coin.
  swell = Approach(swell, 0, 0.04);
  if (global.pigtotal_add <= 0) return;
  // Both counts run only while money is pending. After a wait of 45, the first coin lands on the
  // 60th such step, and each later one 15 steps after the last.
  if (wait > 0) --wait;
  else ++flown;
  if (flown < coin_flight) return;
  flown = 0;
  swell = 0.35;
  global.pigtotal_add = std::max(global.pigtotal_add - dollars_a_toppin, 0);
  sound_event_one_shot("event:/sfx/misc/kashing");
}

void obj_pigtotal::draw_screen() {
  if (!hud_on()) return;
  const Point pig = {draw::width() - 100.0, 60};
  const auto* player = first<obj_player1>();
  const bool coin_flies = global.pigtotal_add > 0 && wait == 0;
  if (player && coin_flies) {
    const double across = 1.0 * flown / coin_flight;  // share of the flight
    const double up = across * (2 - across);          // the coin rises fast at first, then slower
    draw::sprite(spr_pigtotal_coin, flown * 0.5, std::lerp(player->x - view.x, pig.x, across),
                 std::lerp(player->y - view.y, pig.y - 20, up));
  }
  draw::sprite(spr_pigtotal, 0, pig.x, pig.y, {.scale_x = 1 + swell, .scale_y = 1 + swell});
  // Money not yet landed is left out: 80 earned, 30 spent and 20 pending show $30, then $40 and
  // $50 as the two coins land.
  draw_money(pig.x, pig.y + 44, std::max(global.pigtotal - global.pigreduction - global.pigtotal_add, 0));
}
