/*
 * Judges a run by early returns whose order counts: a dropped combo fails even "exit", which in
 * turn skips the test for enemies.
 */
#include "level/cycle/rank.h"

#include "global.h"

bool scr_is_p_rank() {
  const std::string& level = global.leveltosave;
  if (global.combodropped) return false;
  if (level == "exit") return true;
  if (!global.prank_enemykilled) return false;
  if (level == "secretworld" || level == "pizzarush") return true;
  return global.lap && global.secretfound >= 3 && global.treasure;
}
