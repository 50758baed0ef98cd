#include "menus/pause_finds.h"

#include <algorithm>

#include "engine/draw.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/record.h"
#include "sprites.h"

// Counts what was found in this run or in an earlier one. What this run has not found again is drawn half transparent.
void PauseFinds::note_finds() {
  constexpr double paler = 0.5;
  const Ini& game = savesystem().ini_str;
  const std::string& level = global.leveltosave;
  const bool had_treasure = game.flag("Treasure", level);
  const int had_secrets = game.whole("Secret", level);
  treasurefound = !level.empty() && (had_treasure || global.treasure);
  treasurealpha = had_treasure && !global.treasure ? paler : 0;
  secretcount = level.empty() ? 0 : std::min(std::max(had_secrets, global.secretfound), secrets_in_level);
  secretalpha = had_secrets > global.secretfound ? paler : 0;
}

// Whether there is a treasure, or a secret, to look for.
static bool level_has_finds() {
  const std::string& level = global.leveltosave;
  if (level.empty() || level == "tutorial" || level == "exit") return false;
  const RoomFacts& room = room_facts();
  return !room.fight && !room.ending && !room.without_finds;
}

void PauseFinds::draw_finds(double fade) const {
  if (!level_has_finds()) return;
  constexpr double from_side = 56, from_bottom = 190;  // above the borders, clear of entries and tip
  constexpr double portal_scale = 0.6, beside_portal = 44;
  const double right = draw::width() - from_side, y = draw::height() - from_bottom;
  const int found_or_missing = treasurefound ? 0 : 1;
  draw::sprite(spr_treasurefound_pause, found_or_missing, from_side, y, {.alpha = fade - treasurealpha});
  draw::sprite(spr_secretportal_idle, 0, right, y,
               {.scale_x = portal_scale, .scale_y = portal_scale, .alpha = fade - secretalpha});
  draw::pen = {.alpha = fade - secretalpha, .font = global.combofont.get(), .align_x = draw::Align::right,
               .align_y = draw::Align::middle};
  draw::text(right - beside_portal, y, concat(secretcount, "/", secrets_in_level));
}
