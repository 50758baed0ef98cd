// The list of deliveries, on which the customers who have got their pizza are ticked off.

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/hud.h"
#include "presentation/hud/widgets.h"
#include "presentation/wearer.h"
#include "sprites.h"

DEFINE_KIND(obj_gnome_checklist)

void obj_gnome_checklist::create() {
  if (first<obj_gnome_checklist>() != this) return destroy(*this);
  persistent = true;
}

// The list fades at the right edge of the room, and where it covers the player.
static bool list_fades() {
  constexpr double covered = 215;  // pixels from the lower right corner of the room
  if (view.x + view.width >= room_width()) return true;
  const auto& leader = global.leader;
  return leader && leader->x > room_width() - covered && leader->y > room_height() - covered;
}

void obj_gnome_checklist::step() {
  constexpr double in_place = 326, out_of_sight = 755;
  if (global.panic) finish = true;
  if (start) {  // it slides in
    yy = std::max(yy - 4, in_place);
    start = yy > in_place;
  } else if (finish) {  // it slides out
    yy += 2;
    if (yy >= out_of_sight) return destroy(*this);
  }
  alpha = Approach(alpha, list_fades() ? 0.5 : 1, 0.1);
  visible = hud_on() && global.showgnomelist && current_room() != "timesuproom";
}

void obj_gnome_checklist::draw_screen() {
  static constexpr Point ticks[] = {{82, 55}, {47, 109}, {129, 105}, {48, 159}, {137, 160}};
  constexpr double from_right_edge = 224;
  const double x = draw::width() - from_right_edge, y = draw::height() - screen_height + yy;
  draw::sprite(spr_gnome_checklist, 0, x, y, {.alpha = alpha});
  for (std::size_t i = 0; i < gnome_check.size(); ++i)
    if (gnome_check[i]) draw::sprite(spr_gnome_checklist_tick, 0, x + ticks[i].x, y + ticks[i].y, {.alpha = alpha});
}
