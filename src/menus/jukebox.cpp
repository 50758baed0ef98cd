/*
 * Plays one track at a time in place of the room's own music, and lets the player work it by
 * buttons on the floor. A button that is touched calls its `func`, which starts, pauses or changes
 * the track of `obj_soundtest`. `global.jukebox_plays` ties the rest together: the jukebox turns
 * it over, and its `step`, the pause button and the dancers follow it. The portal that leads here
 * stays only for a save that has earned it.
 */
#include "menus/jukebox.h"

#include <algorithm>

#include "engine/draw.h"
#include "frame/savesystem.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/record.h"
#include "level/objects/passages/uparrow.h"
#include "presentation/music.h"
#include "presentation/palette.h"
#include "sound/sound_event.h"
#include "sprites.h"

DEFINE_KIND(obj_soundtest)
DEFINE_KIND(obj_soundtest_button)
DEFINE_KIND(obj_soundtest_pause)
DEFINE_KIND(obj_soundtest_next)
DEFINE_KIND(obj_soundtest_prev)
DEFINE_KIND(obj_king)
DEFINE_KIND(obj_soundtest_gus)

// ---- The jukebox --------------------------------------------------------------------------------

static const struct {
  // The names are parted by single spaces, and each is appended to its folder to give the path of
  // an event.
  const char *folder, *tracks;
} music[] = {
    {"event:/music/soundtest/",
     "intro title tutorial escape lap hub1 hub2 hub3 hub4 hub5 entrance medieval1 medieval2 ruin1 ruin2 "
     "dungeon dizirozad desert1 desert2 graveyard farm1 farm2 saloon vigilante beach forest1 forest2 forest3 "
     "golf space noise sewer industrial1 industrial2 street1 street2 street3 freezer1 freezer2 freezer3 "
     "fakepep chateau kidsparty war finalboss1 finalboss2 finalboss3 finalescape credits lapextra1 lapextra2"},
    {"event:/music/",
     "w1/entrancesecret w1/medievalsecret w1/dungeonsecret w1/ruinsecret w2/desertsecret w2/farmsecret "
     "w2/graveyardsecret w2/saloonsecret w3/beachsecret w3/forestsecret w3/golfsecret w3/spacesecret "
     "w4/freezersecret w4/industrialsecret w4/sewersecret w4/streetsecret w5/kidspartysecret w5/warsecret"},
};

void obj_soundtest::create() {
  global.jukebox_plays = false;
  global.leveltorestart = {};  // so that the pause offers no restart
  sprite = spr_nowplaying;
  for (const auto& [folder, tracks] : music)
    for (const std::string& track : string_split(tracks, ' ')) music_arr.push_back(folder + track);
  // The track is only made ready here. It is first heard when `play_or_pause` or `change_track`
  // starts it.
  music_event = sound_event_create_instance(music_arr[0]);
}

// The room's music is paused and not stopped, so that the same call can let it go on.
static void hush_the_room(bool hushed) { sound_event_instance_set_paused(music_of_room(), hushed); }

// Both pauses are set anew in each frame, so the flag alone decides which music is heard.
void obj_soundtest::step() {
  hush_the_room(global.jukebox_plays);
  if (!global.jukebox_plays) sound_event_instance_set_paused(music_event, true);
}

void obj_soundtest::room_end() {
  destroy_sounds({music_event});
  // Otherwise the room's music would stay paused if the player left while the jukebox played.
  hush_the_room(false);
}

void obj_soundtest::play_or_pause() {
  global.jukebox_plays = !global.jukebox_plays;
  if (!global.jukebox_plays) return;  // `step` pauses the track
  // A new track has to be started first. The pause is lifted in either case, because `step` has
  // set it in each frame while the jukebox was off.
  if (!sound_event_instance_is_playing(music_event)) sound_event_instance_play(music_event);
  sound_event_instance_set_paused(music_event, false);
}

void obj_soundtest::change_track(int by) {
  const int count = static_cast<int>(music_arr.size());
  // Adding `count` keeps the sum from falling below 0, where % would give a negative place. One
  // step back from the first of 69 tracks: (0 - 1 + 69) % 69 = 68, the last.
  music_pos = (music_pos + by + count) % count;
  destroy_sounds({music_event});
  music_event = sound_event_create_instance(music_arr[music_pos]);
  // While the jukebox is off, the new track waits for `play_or_pause`.
  if (global.jukebox_plays) sound_event_instance_play(music_event);
}

void obj_soundtest::draw_screen() {
  const double middle = screensizer().actual_width / 2;
  draw::sprite(sprite, frame, middle, 0);

  // Title and artist are read from the notes of the event's first sound, so a track needs at least
  // one sound.
  const audio::Sound track = music_event->soundlist[0];
  draw::pen = {.colour = black, .font = global.tutorialfont.get(), .align_x = draw::Align::centre,
               .align_y = draw::Align::middle};
  draw::text(middle, 66, audio::note(track, "TITLE") + " - " + audio::note(track, "ARTIST"));
}

// ---- The buttons --------------------------------------------------------------------------------

void obj_soundtest_button::create() {
  // `step` picks the frame by itself: 0 raised, 1 pressed down.
  frame_speed = 0;
  depth = 50;
  scr_create_uparrowhitbox(*this);
}

void obj_soundtest_button::touch(obj_player& player) {
  auto* jukebox = first<obj_soundtest>();
  // `active` is not asked here, so a lowered button still works. The pause button needs this to
  // start and stop by turns.
  if (!jukebox || !player.key_up2 || !player.stands()) return;
  sound_event_one_shot_3d("event:/sfx/fakepep/step", x, y);
  func(*jukebox);
}

obj_soundtest_pause::obj_soundtest_pause() { sprite = spr_soundtest_pause; }
void obj_soundtest_pause::func(obj_soundtest& jukebox) {
  jukebox.play_or_pause();
  active = !global.jukebox_plays;  // stays down while the jukebox plays
}

static void press_for_a_moment(obj_soundtest_button& button) {
  button.active = false;
  // The alarm raises the button again. The pause button sets none, and so keeps its place until
  // the next press.
  button.alarms[obj_soundtest_button::rises] = 10;
}

obj_soundtest_next::obj_soundtest_next() { sprite = spr_soundtest_next; }
void obj_soundtest_next::func(obj_soundtest& jukebox) {
  press_for_a_moment(*this);
  jukebox.change_track(1);
}

obj_soundtest_prev::obj_soundtest_prev() { sprite = spr_soundtest_prev; }
void obj_soundtest_prev::func(obj_soundtest& jukebox) {
  press_for_a_moment(*this);
  jukebox.change_track(-1);
}

// ---- The dancers --------------------------------------------------------------------------------

obj_king::obj_king() {
  depth = 150;
  sprite = spr_king1;
}

// Dances to both sides of his place, and goes back there when the music stops.
void obj_king::step() {
  constexpr double reach = 100, seconds_there_and_back = 5;
  constexpr double ms_a_frame = 20, ms_at_the_beginning = 50;  // `Wave` counts in milliseconds
  double place = start_x;
  if (global.jukebox_plays) {
    sprite = spr_king2;
    // At 20 ms a frame, the 5 seconds there and back take 250 frames.
    timer += ms_a_frame;
    place = Wave(start_x - reach, start_x + reach, seconds_there_and_back, 0, timer);
  } else {
    sprite = spr_king1;
    timer = ms_at_the_beginning;
  }
  // He covers a tenth of the way that is left in each frame: from 100 pixels away he moves 10,
  // then 9. So he glides into the dance and back home without a jump.
  x += (place - x) / 10;
}

void obj_soundtest_gus::step() { sprite = global.jukebox_plays ? spr_gusdance : spr_lonevavevar_idle; }
void obj_soundtest_gus::draw() {
  const auto* player = first<obj_player1>();
  // The clothes are those of the first player, so without one he is drawn plain.
  if (!player) return draw_self();
  draw::sprite(sprite, frame, x, y,
               {.effect = clothes(spr_vavevar_palette, player->paletteselect, global.palettetexture)});
}

// ---- The portals to the jukebox -----------------------------------------------------------------

// True if the save has a final rank and all three secrets of every level.
static bool jukebox_is_earned() {
  const Ini& save = savesystem().ini_str;
  // A save without this entry also reads as "none", and so fails before the levels are looked at.
  if (save.text("Game", "finalrank", "none") == "none") return false;
  return std::ranges::all_of(
      tower_levels, [&](const char* level) { return save.number("Secret", level) >= secrets_in_level; });
}

void scr_soundtest_secret(obj_secretportal& portal) {
  portal.targetRoom = room_named("tower_soundtestlevel");
  portal.soundtest = true;
  // A portal is also removed while `global.panic` is set, even if the jukebox is earned.
  if (!jukebox_is_earned() || global.panic) remove(portal);
}
