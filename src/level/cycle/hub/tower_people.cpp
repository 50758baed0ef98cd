#include "level/cycle/hub/tower_people.h"

#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/money.h"
#include "level/objects/passages/doors.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/titlecard.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(Tenant)
DEFINE_KIND(obj_gusbrickchase)
DEFINE_KIND(obj_gusbrickfightball)
DEFINE_KIND(obj_gusbrickhurt)
DEFINE_KIND(obj_gusbrickhub)
DEFINE_KIND(obj_vavevar_kidsparty)
DEFINE_KIND(obj_dizirozadvengeful)
DEFINE_KIND(obj_vigilanteunsure)
DEFINE_KIND(obj_noisevengeful)
DEFINE_KIND(obj_skorvtower)
DEFINE_KIND(obj_halloweennpc)
DEFINE_KIND(obj_zurazi)
DEFINE_KIND(obj_radovevacafe)
DEFINE_KIND(obj_noisewashingmachinetower)
DEFINE_KIND(obj_meatballtower)
DEFINE_KIND(obj_cheesedragontower)
DEFINE_KIND(obj_mrdizade)

// ---- The table of people -----------------------------------------------------------------------

static bool way_up_is_open(int floor) { return savesystem().ini_str.flag(concat("w", floor, "radav"), "door"); }
static bool at_halloween() { return is_holiday(1); }
static bool in_panic_or_disguise() { return global.panic || at_halloween(); }
static bool pair_has_healed() {
  return global.panic || way_up_is_open(3) || savesystem().ini_str.number("Highscore", "forest") > 0;
}

static constexpr struct Tenancy {
  const Kind* kind = nullptr;
  Sprite sprite{}, mask{};
  double depth = 0, frame_speed = 0.2;
  bool (*away)() = nullptr;
  bool rider = false;   // dresses to match the player
  bool turns = false;    // towards the player
  Sprite near_sprite{};  // shown while the player is nearer than `near` pixels
  double near = 0;
} tenancies[] = {
    {.kind = &obj_gusbrickchase::kind, .sprite = spr_brickchase, .mask = spr_player_mask, .depth = -4,
     .frame_speed = 0.35, .away = [] { return global.panic || way_up_is_open(1); }, .rider = true},
    {.kind = &obj_gusbrickfightball::kind, .sprite = spr_gusbrickfightball,
     .away = [] { return global.panic || way_up_is_open(2); }, .rider = true},
    {.kind = &obj_gusbrickhurt::kind, .sprite = spr_gusbrickhurt, .away = pair_has_healed, .rider = true},
    {.kind = &obj_gusbrickhub::kind, .sprite = spr_gusbrickscared, .away = in_panic_or_disguise, .rider = true},
    {.kind = &obj_vavevar_kidsparty::kind, .sprite = spr_vavevar_kidsparty, .depth = 210, .frame_speed = 0.1,
     .rider = true},
    {.kind = &obj_dizirozadvengeful::kind, .sprite = spr_dizirozadvengeful, .away = in_panic_or_disguise,
     .turns = true},
    {.kind = &obj_vigilanteunsure::kind, .sprite = spr_vigilanteunsure, .mask = spr_player_mask,
     .away = in_panic_or_disguise, .near_sprite = spr_vigilanteunsure2, .near = 100},
    {.kind = &obj_noisevengeful::kind, .sprite = spr_noisevengeful2, .mask = spr_player_mask,
     .away = in_panic_or_disguise, .near_sprite = spr_noisevengeful1, .near = 250},
    {.kind = &obj_skorvtower::kind, .sprite = spr_skorvtower, .frame_speed = 0.1, .turns = true},
    {.kind = &obj_halloweennpc::kind, .sprite = spr_halloweennpc, .depth = 50, .frame_speed = 0.1,
     .away = [] { return global.panic || !at_halloween(); }, .turns = true},
    {.kind = &obj_zurazi::kind, .sprite = spr_zurazi, .frame_speed = 0.1},
    {.kind = &obj_radovevacafe::kind, .sprite = spr_radoveva1, .depth = 50, .frame_speed = 0.1,
     .near_sprite = spr_radoveva2, .near = 250},
    {.kind = &obj_noisewashingmachinetower::kind, .sprite = spr_noisewashingmachinetower, .mask = spr_player_mask,
     .away = [] { return global.panic; }},
    {.kind = &obj_meatballtower::kind, .sprite = spr_meatball_roll, .mask = spr_meatball_roll, .frame_speed = 0.35},
    {.kind = &obj_cheesedragontower::kind, .sprite = spr_cheesedragontower, .depth = 51, .frame_speed = 0.35},
    {.kind = &obj_mrdizade::kind, .sprite = spr_mrdizade_idle, .depth = 50},
};

void Tenant::create() {
  const Tenancy& row = own_row(*this, tenancies);
  sprite = row.sprite;
  mask = row.mask;
  depth = row.depth;
  frame_speed = row.frame_speed;
}

void Tenant::room_start() {
  if (const auto away = own_row(*this, tenancies).away; away && away()) destroy(*this);
}

void Tenant::step() {
  const Tenancy& row = own_row(*this, tenancies);
  const auto* player = first<obj_player1>();
  if (!player) return;
  if (row.turns && std::abs(player->x - x) > 30) scale_x = player->x < x ? -1 : 1;
  if (row.near_sprite) sprite = box_distance(*this, *player) < row.near ? row.near_sprite : row.sprite;
}

void Tenant::draw() {
  const auto* player = first<obj_player1>();
  const bool matches = player && own_row(*this, tenancies).rider;
  const draw::Effect to_match =
      matches ? clothes(spr_vavevar_palette, player->paletteselect, global.palettetexture) : draw::Effect{};
  draw::sprite(in_his_looks(sprite), frame, x, y, {scale_x, scale_y, angle, tint, alpha, to_match});
}

// ---- The rider and his rat ---------------------------------------------------------------------

void obj_gusbrickchase::create() {
  Tenant::create();
  snd = sound_event_create_instance("event:/sfx/hub/gusrun");
  sniffsnd = sound_event_create_instance("event:/sfx/rat/ratsniff");
}

void obj_gusbrickchase::step() {
  const double next_x = x + 10 * facing();
  if (next_x < 0 || next_x > room_width() || touching<obj_solid>(x + facing(), y)) scale_x = -scale_x;
  hsp = 10 * facing();
  scr_collide();
  const bool had_its_puff = steppy;
  steppy = at_last_frame();
  if (steppy && !had_its_puff) create_particle(x, y + feet_below, Puff::step);

  const bool is_rat = sprite == spr_brickchase;
  const SoundEvent& noise = is_rat ? sniffsnd : snd;
  if (!is_rat && (exists<obj_titlecard>() || exists<obj_fadeout>())) return sound_event_instance_stop(snd);
  sound_event_instance_set_3d_attributes(noise, x, y);
  if (!sound_event_instance_is_playing(noise)) sound_event_instance_play(noise);
}

void obj_gusbrickfightball::create() {
  Tenant::create();
  timer = frame_clock.ms();
  alarms[puff_alarm] = 1;
  alarms[blow_alarm] = 6;
}

void obj_gusbrickfightball::step() {
  timer += 20;
  x = Wave(start_x - 150, start_x + 150, 4, 15, timer);
}

void obj_gusbrickfightball::alarm(int which) {
  if (which == puff_alarm) {
    alarms[puff_alarm] = 20 + chance_of_looks.whole(0, 8);
    for (int puffs = chance_of_looks.whole(1, 5); puffs > 0; --puffs) {
      const int across = chance_of_looks.whole(-60, 60), down = chance_of_looks.whole(-20, 60);
      make<obj_gusbrickcloud>(x + across, y + down);
    }
  } else if (!exists<obj_titlecard>()) {
    alarms[blow_alarm] = 8 + chance_of_looks.whole(0, 5);
    sound_event_one_shot_3d("event:/sfx/hub/gusbrickfightball", x, y);
    for (int piece = 0; piece < 2; ++piece) {
      debris_record& torn_off = scatter_debris(x, y, spr_gusbrickfightball_debris);
      torn_off.vsp = -chance_of_looks.whole(5, 10);
    }
  }
}

void obj_gusbrickhub::step() {
  const auto* player = first<obj_player1>();
  const bool looked_at = player && distance(*this, *player) <= 100 && (x - player->x) * player->xscale >= 0;
  if (!looked_at) sprite = spr_gusbrickscared;
  else sprite = player->xscale == 1 ? spr_gusbricknotscaredL : spr_gusbricknotscared;
}

void obj_vavevar_kidsparty::create() {
  Tenant::create();
  y -= sprite->height;
  visible = false;
}

void obj_vavevar_kidsparty::step() {
  const auto* player = first<obj_player1>();
  active |= global.panic && player && distance_to_pos(player->x, player->y, start_x, start_y, 300, 200);
  visible = active;
  if (active) y = Approach(y, start_y, 4);
}

// ---- In the side rooms -------------------------------------------------------------------------

void obj_zurazi::create() {
  Tenant::create();
  if (!at_halloween()) return;
  auto& ghost = make<obj_halloweennpc>(x, y);
  ghost.sprite = spr_zurazighost;
  ghost.alpha = 0.6;
  destroy(*this);
}

void obj_radovevacafe::draw() {
  draw::sprite(sprite == spr_radoveva2 ? spr_vigilanteradoveva2 : spr_vigilanteradoveva1, frame, x - 23, y + 66);
  draw_self();
}

void obj_noisewashingmachinetower::step() {
  if (grounded && vsp > 0) {
    sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
    sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
    vsp = -11;
    frame = 0;
    make<obj_bangeffect>(x, y + feet_below);
    create_particle(x, y, Puff::jumpcloud);
  }
  if (at_last_frame()) frame = frames() - 1;
  scr_collide();
}

void obj_meatballtower::step() {
  const auto* player = first<obj_player1>();
  if (tossed) {
    tossed = !(grounded && vsp > 0);
  } else if (player && player->state == states::freefallland) {
    tossed = true;
    vsp = -12;
    if (player->x != x) scale_x = player->x < x ? -1 : 1;
  } else if (touching<obj_solid>(x + facing(), y)) {
    scale_x = -scale_x;
  }
  sprite = tossed ? spr_meatball_dead : spr_meatball_roll;
  hsp = tossed ? 0 : 5 * facing();
  scr_collide();
}

void obj_cheesedragontower::create() {
  Tenant::create();
  timer = frame_clock.ms();
}

void obj_cheesedragontower::step() {
  constexpr double disx = 200, time_x = 12, offset_x = 15, disy = 50, time_y = 6, offset_y = 5;
  timer += 20;
  const double next_x = Wave(start_x - disx, start_x + disx, time_x, offset_x, timer);
  if (next_x != x) scale_x = next_x > x ? -1 : 1;
  x = next_x;
  y = Wave(start_y - disy, start_y + disy, time_y, offset_y, timer);
}

// ---- The tailor --------------------------------------------------------------------------------

void obj_mrdizade::room_start() {
  const Ini& game = savesystem().ini_str;
  if (game.flag("w5radav", "dizadeunlocked") || !game.flag("w5radav", "unlocked")) return destroy(*this);
  uparrowID = scr_create_uparrowhitbox(*this);
  if (spare_money() >= maxscore) make<obj_mrsticknotification>().sprite = spr_mrdizade_notification;
}

void obj_mrdizade::step() {
  const auto* player = first<obj_player1>();
  showmoney = sprite == spr_mrdizade_idle && touching<obj_player>();
  if (!showmoney || !player || !player->key_up2 || spare_money() < maxscore) return;
  sprite = spr_mrdizade_smile;
  sound_event_one_shot_3d("event:/sfx/misc/kashing", x, y);
  if (uparrowID) remove(*uparrowID.get());
  savesystem().ini_str.set("w5radav", "dizadeunlocked", 1);
  gamesave_async_save();
  notification_push(Notice::tailor_paid, {current_room()});
  destroy_all<obj_pigtotal>();
  destroy_all<obj_mrsticknotification>();
}

void obj_mrdizade::draw() {
  draw::sprite(spr_mrdizade_house, 0, x, y);
  draw_self();
  if (!showmoney) return;
  const double tag_y = y - 130 + Wave(-5, 5, 2, 2);
  draw::sprite(spr_stickmoney, 0, x, tag_y);
  draw::pen = {.font = global.moneyfont.get(), .align_x = draw::Align::right, .align_y = draw::Align::middle};
  draw::text(x + 20, tag_y, std::to_string(maxscore));
}
