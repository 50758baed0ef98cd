#include "menus/character_select.h"

#include "engine/draw.h"
#include "engine/input.h"
#include "input/devices.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "player/core/who_is_played.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_characterselect)
DEFINE_KIND(Candidate)
DEFINE_KIND(obj_vavazuzselect)
DEFINE_KIND(obj_noiseselect)

obj_characterselect::obj_characterselect() {
  sprite = spr_player1cursor;
  frame_speed = 0.35;
  depth = -10;
}

void obj_characterselect::step() {
  const auto* one = first<obj_player1>();
  if (ready || !one) return;
  const auto* two = first<obj_player2>();
  // The chef stands on the left. The second player moves his own cursor, which is always at the other figure.
  const bool left = one->key_left2 || (two && two->key_right2);
  const bool right = one->key_right2 || (two && two->key_left2);
  if (selected == Candidate::chef && right) selected = Candidate::prankster;
  else if (selected == Candidate::prankster && left) selected = Candidate::chef;
  if (one->key_jump) choose();
}

void obj_characterselect::choose() {
  ready = true;
  alarms[leaves] = 100;
  cast_chefs(selected == Candidate::chef);
  for (auto& candidate : all<Candidate>())
    if (candidate.figure == selected) candidate.show_off();
}

// Leads to the hub by its loading screen, which waits for the save file. The title has begun to load that.
void obj_characterselect::alarm(int) { fade_to(room_named("hub_loadingscreen"), "A"); }

static bool a_pad_is_spare() {
  int connected = 0;
  for (int slot = 0; slot < std::ssize(input::now().pads); ++slot) connected += input::pad_connected(slot);
  const int in_use = plays_with_pad() ? 1 : 0;
  return connected > in_use;
}

void obj_characterselect::draw() {
  constexpr double cursor_x[] = {344, 528}, cursor_y = 94;  // over the chef and the prankster
  draw::sprite(ready ? spr_player1cursorselected : spr_player1cursor, frame, cursor_x[selected], cursor_y);
  if (ready || !a_pad_is_spare()) return;
  // A trembling cursor over the other figure invites a second player.
  const int across = chance_of_looks.whole(-1, 1), down = chance_of_looks.whole(-1, 1);
  const double other_x = cursor_x[selected == Candidate::chef ? Candidate::prankster : Candidate::chef];
  draw::sprite(spr_player2cursor_start, frame, other_x + across, cursor_y + down);
}

// ---- The two figures ---------------------------------------------------------------------------

obj_vavazuzselect::obj_vavazuzselect() {
  sprite = spr_vavazuzselect;
  chosen_pose = spr_vavazuzselected;
  palette = spr_player_palette;
  column = 1;
}

obj_noiseselect::obj_noiseselect() {
  figure = prankster;
  sprite = spr_noiseselect;
  chosen_pose = spr_noiseselected;
  palette = spr_playerN_palette;
}

void Candidate::show_off() {
  show(chosen_pose);
  depth = -1;
}

void Candidate::step() {
  if (sprite == chosen_pose && at_last_frame()) frame_speed = 0;
}

void Candidate::draw() { draw::sprite(sprite, frame, x, y, {.effect = clothes(palette, column)}); }
