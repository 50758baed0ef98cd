/*
 * Hands old calls on to the open save, the lists of instances and the random source, and keeps no
 * state of its own.
 */
#include "attic/utilities.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"

double quick_ini_read_real(std::string_view, std::string_view section, std::string_view key, double otherwise) {
  return savesystem().ini_str.number(section, key, otherwise);
}
std::string quick_ini_read_string(std::string_view, std::string_view section, std::string_view key,
                                  std::string_view otherwise) {
  return savesystem().ini_str.text(section, key, otherwise);
}
void quick_ini_write_real(std::string_view, std::string_view section, std::string_view key, double value) {
  savesystem().ini_str.set(section, key, value);
}
std::string get_savefile_ini() { return concat("saveData", global.currentsavefile, ".ini"); }

Instance* instance_nearest_random(const Kind& kind, int n) {
  const int there = count(kind);
  if (there == 0) return nullptr;
  int from_end = chance.whole(0, n);  // 1: the newest one. 0: none
  // A draw above the count becomes one less than the count: with 3 instances a draw of 5 turns
  // into 2, which gives index 1. A lone instance gives 0, and thus null.
  if (from_end > there) from_end = there - 1;
  if (from_end == 0) return nullptr;
  return nth(kind, there - from_end);
}

void scr_piggyblock_destroy(Instance& block) {
  if (block.outside_view()) return;
  // Grown by a pixel, so that a player who stands right against the block counts too. The first
  // match returns, so two players cannot destroy it twice.
  for (const auto& player : all_in<obj_player>(block.box().grown(1)))
    if (player.instakillmove) return destroy(block);
}
