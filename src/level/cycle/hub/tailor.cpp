// The tailor, who moves in once the last boss door is bought.

#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/hub/notice.h"
#include "level/cycle/hub/tower_people.h"
#include "level/objects/passages/doors.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_mrdizade)

static bool has_enough_money() { return spare_money() >= obj_mrdizade::maxscore; }

void obj_mrdizade::room_start() {
  // Without floor 5's door, or with the outfit already given, he goes before he has made an arrow
  // or a notice.
  if (has_tailors_outfit() || !boss_door_is_bought(section_of_floor(5))) return destroy(*this);
  uparrowID = scr_create_uparrowhitbox(*this);
  if (has_enough_money()) make<obj_mrsticknotification>().sprite = spr_mrdizade_notification;
}

void obj_mrdizade::step() {
  const auto* player = first<obj_player1>();
  // The sprite doubles as his state: after `give_outfit` it is the smile, so `showmoney` turns
  // false in the next step and he cannot be asked twice.
  const bool offers_outfit = sprite == spr_mrdizade_idle;  // the tailor smiles once it is given away
  showmoney = offers_outfit && touching<obj_player>();
  const bool is_asked = showmoney && player && player->key_up2;
  // The money is looked up last, and so only when the player asks: `spare_money()` reads the whole
  // save.
  if (is_asked && has_enough_money()) give_outfit();
}

void obj_mrdizade::give_outfit() {
  sprite = spr_mrdizade_smile;
  sound_event_one_shot_3d("event:/sfx/misc/kashing", x, y);
  if (uparrowID) remove(*uparrowID.get());
  save_tailors_outfit();
  gamesave_async_save();
  notification_push(Notice::tailor_paid);
  destroy_all<obj_pigtotal>();  // nothing is left to buy
  destroy_all<obj_mrsticknotification>();
}

// The house comes first, so that he stands in front of it.
void obj_mrdizade::draw() {
  draw::sprite(spr_mrdizade_house, 0, x, y);
  draw_self();
  if (!showmoney) return;
  // The tag sways between 125 and 135 above his place, and the price moves with it.
  const double sway = Wave(-5, 5, 2, 0), tag_y = y - 130 + sway;
  draw::sprite(spr_stickmoney, 0, x, tag_y);
  draw::pen = {.font = global.moneyfont.get(), .align_x = draw::Align::right, .align_y = draw::Align::middle};
  draw::text(x + 20, tag_y, std::to_string(maxscore));
}
