#include "level/objects/passages/hallways.h"

#include "frame/marks.h"
#include "global.h"
#include "level/cycle/run/run.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/secrets.h"
#include "level/objects/passages/fade.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(Hallway)
DEFINE_KIND(obj_hallway)
DEFINE_KIND(obj_verticalhallway)
DEFINE_KIND(obj_loophallway)
DEFINE_KIND(obj_boxofpizza)
DEFINE_KIND(obj_pitfall)

// ---- Hallways ----------------------------------------------------------------------------------

bool Hallway::lets_in() const {
  const auto* leader = first<obj_player1>();
  const bool ignores_hallways = leader && leader->in(states::debugstate, states::backtohub);
  return leaves_room() && !exists<Interlude>() && !ignores_hallways;
}

void Hallway::hold(obj_player& player) {
  if (!savedposition) {
    savedposition = true;
    savedx = player.x;
    savedy = player.y;
  }
  player.x = savedx;
  player.y = savedy;
}

obj_hallway::obj_hallway() {
  sprite = spr_hallway;
  visible = false;
}

void obj_hallway::touch(obj_player& player) {
  if (!lets_in()) return;
  hold(player);
  if (leaving_room()) return;
  set_targets({.by = Arrival::hallway, .direction = sign(scale_x)});
  sound_event_one_shot("event:/sfx/misc/door");
  fade_out(player);
}

obj_verticalhallway::obj_verticalhallway() {
  sprite = spr_verticalhallway;
  visible = false;
}

// Lets a climber go on in the next room, close to his wall.
static void keep_climbing(obj_player& player) {
  player.verticalbuffer = 10;
  player.arrives.wallspeed = player.wallspeed;
  player.x = std::floor(player.x);
  const int to_wall = player.facing();
  for (int i = 0; i < room_width() && !player.scr_solid(player.x + to_wall, player.y); ++i) player.x += to_wall;
}

void obj_verticalhallway::touch(obj_player& player) {
  if (!lets_in()) return;
  hold(player);
  if (!leaving_room()) {
    set_targets({.by = Arrival::shaft,
                 .direction = sign(scale_y),
                 .across = (player.x - x) / (box().width() + 1),
                 .vsp = player.vsp});
    sound_event_one_shot("event:/sfx/misc/door");
    fade_out(player);
  }
  if (player.state == states::climbwall) keep_climbing(player);
}

obj_loophallway::obj_loophallway() {
  sprite = spr_loophallway;
  visible = false;
}

// The last one, if there are several.
const obj_loophallway* obj_loophallway::other_end() const {
  const obj_loophallway* last = nullptr;
  for (const auto& piece : all<obj_loophallway>())
    if (piece.start != start) last = &piece;
  return last;
}

std::string obj_loophallway::complaint() const { return other_end() ? "" : "has no other end"; }

void obj_loophallway::touch(obj_player& player) {
  const obj_loophallway* end = start ? other_end() : nullptr;
  if (!end) return;
  // The size of a box leaves out its last pixel.
  const double height = box().height() + 1, width_there = end->box().width() + 1;
  const double height_there = end->box().height() + 1;
  const double share_of_height = (player.y - y) / height;
  player.x = end->x + width_there / 2;
  player.y = end->y + height_there * share_of_height - 1;
}

// ---- Pizza boxes -------------------------------------------------------------------------------

obj_boxofpizza::obj_boxofpizza() { sprite = spr_boxofpizza; }

void obj_boxofpizza::room_start() {
  Passage::room_start();
  const bool is_covered = touching<obj_secrettile>();
  if (!is_covered) depth = -8;
}

// The box lies in the floor or in the ceiling, and its marker in the cell beside it.
Box obj_boxofpizza::reach() const {
  Box reach = box();
  --reach.top;
  ++reach.bottom;
  return reach;
}

static bool reaches(const obj_player& player, const obj_boxofpizza& box, double down) {
  return player.overlaps(box, player.x, player.y + down);
}

// The player has to stand right on a box in the floor.
static bool dives_into(const obj_boxofpizza& box, const obj_player& player) {
  if (!reaches(player, box, 1) || player.touching<obj_destructibles>(player.x, player.y + 1)) return false;
  return player.in(states::crouchslide, states::freefall, states::freefallland) ||
         (player.key_down && player.in(states::crouch, states::machroll, states::tumble));
}

// The player reaches a box in the ceiling from ten pixels below. A super jump has to hit it.
static bool jumps_into(const obj_boxofpizza& box, const obj_player& player) {
  if (!reaches(player, box, -10) || player.touching<obj_destructibles>(player.x, player.y - 1)) return false;
  const bool can_climb_in = player.is(traits::plain | traits::walks_in) ||
                            (player.state == states::punch && player.sprite == player.spr_breakdanceuppercut);
  if (player.key_up && can_climb_in) return true;
  return player.in(states::Sjump, states::Sjumpland) && reaches(player, box, -1);
}

void obj_boxofpizza::step() {
  if (global.horse || !leads_on()) return;
  const bool lies_in_floor = scale_y > 0;
  for (auto& player : all<obj_player>()) {
    const bool enters = lies_in_floor ? dives_into(*this, player) : jumps_into(*this, player);
    if (enters && !exists<obj_fadeout>()) take_in(player);
  }
}

void obj_boxofpizza::take_in(obj_player& player) {
  set_targets({.by = Arrival::box});
  sound_event_one_shot_3d("event:/sfx/pep/box", player.x, player.y);
  if (auto* camera = first<obj_camera>()) camera->chargecamera = 0;
  player.state = states::door;
  player.x = x;
  const bool lies_in_floor = scale_y > 0;
  if (lies_in_floor) {
    depth = -10;
    player.show(player.spr_downpizzabox);
  } else {
    depth = -8;
    player.show(player.spr_uppizzabox);
    player.y = y + 24;
    for (auto& each : all<obj_player>()) each.vsp = 0;
  }
}

// ---- Pits --------------------------------------------------------------------------------------

obj_pitfall::obj_pitfall() { sprite = spr_pitfall; }

void obj_pitfall::touch(obj_player& player) {
  if (!leaves_room() || exists<Lockdown>()) return;
  player.x = x;
  player.y = box().bottom + 1 - floor_below;
  if (leaving_room()) return;
  for (auto& each : all<obj_player>()) set_target(each);
  player.frame = 0;
  if (player.state == states::machslide) player.state = states::normal;
  fade_out(player);
}
