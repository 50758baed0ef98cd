// The scenes of the film at the start of the program

#include "engine/room.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "presentation/music.h"
#include "sound/events.h"
#include "sprites.h"
#include "story/films/logos.h"
#include "story/films/longintro.h"

using Film = obj_longintro;

// ---- Placing the pictures ----------------------------------------------------------------------

static constexpr Point screen_centre{screen_width / 2, screen_height / 2};
static constexpr double pavement = 386;

static void clear() {
  for (auto& prop : all<obj_introprop>()) remove(prop);
}

struct Placing {
  double depth = 0;
  Point at = {}, drift = {};  // pixels, and pixels a frame
};
static obj_introprop& place(Sprite sprite, const Placing& how) {
  auto& prop = make_introprop(sprite, how.at, how.depth);
  prop.hsp = how.drift.x;
  prop.vsp = how.drift.y;
  return prop;
}

// Repeats the picture all over the screen.
static obj_introprop& place_pattern(Sprite sprite, const Placing& how) {
  auto& prop = make<obj_tiledintroprop>(how.at.x, how.at.y);
  prop.sprite = sprite;
  prop.depth = how.depth;
  prop.hsp = how.drift.x;
  prop.vsp = how.drift.y;
  return prop;
}

static obj_playerprop& runner(Sprite sprite, double x, double fake_hsp) {
  auto& prop = make<obj_playerprop>(x, pavement);
  prop.sprite = sprite;
  prop.frame_speed = 0.5;
  prop.fake_hsp = fake_hsp;
  prop.alarms[obj_playerprop::trail] = 1;
  return prop;
}

// Covers the picture with a colour, whose strength rises to its peak and falls again. Above 1 it covers everything.
struct Flash {
  double from = 0, peak = 1.5;
  double up = 0.1, down = 0.1;  // a frame
  Colour colour = white;
};
static void flash(const Flash& how) {
  auto& fade = make<obj_genericfade>(0, 0);
  fade.fade = how.from;
  fade.maxfade = how.peak;
  fade.accel = how.up;
  fade.deccel = how.down;
  fade.color = how.colour;
}

// ---- The road, and what lies behind it ---------------------------------------------------------

static bool is_scenery(const Layer& layer) { return layer.name.starts_with("Backgrounds_"); }
static void show_road(bool shown) {
  for (Layer& layer : all_layers())
    if (is_scenery(layer)) layer.visible = shown;
}
static void stop_road() {
  for (Layer& layer : all_layers())
    if (is_scenery(layer)) layer.hspeed = 0;
}
static double road_speed() { return std::abs(layer("Backgrounds_6").hspeed); }
static void put_tower_back() { layer("Backgrounds_4").x = 0; }  // the tower drifts away behind the road

// ---- Moving the pictures -----------------------------------------------------------------------

static void hover(obj_introprop& who, double reach, double seconds) {
  who.y = Wave(who.start_y - reach, who.start_y + reach, seconds, 0);
}
static void glide(obj_introprop& who, Point to, double share) {
  who.x += (to.x - who.x) * share;
  who.y += (to.y - who.y) * share;
}
static void tremble(obj_introprop& who, Point around, int reach) {
  who.x = around.x + chance_of_looks.whole(-reach, reach);
  who.y = around.y + chance_of_looks.whole(-reach, reach);
}
static void hold_last_frame(obj_introprop& who) {
  if (who.frame >= who.sprite->frames - 1) who.frame_speed = 0;
}

void obj_longintro::chase(const Chase& pace) {
  vavazuz->x += pace.chef;
  zerodizaz->x += pace.clock;
  hover(*zerodizaz, 30, 3);
}

// Throws `victim` into the air once `racer` reaches it. It falls from then on, and looks `hurt`.
static void run_over(obj_introprop& victim, Sprite hurt, const obj_introprop& racer) {
  const bool falls = victim.sprite == hurt;
  if (falls) {
    victim.vsp = std::min(victim.vsp + 0.5, 20.0);
  } else if (racer.x >= victim.x - 25) {
    make<obj_bangeffect>(racer.x + 16, racer.y);
    victim.show(hurt);
    victim.hsp = 8;
    victim.vsp = -11;
  }
}

static constexpr int boss_lasts = 40;  // frames

// Puts the next portrait over the others. They slide in from above and from below in turn.
void obj_longintro::show_next_boss() {
  boss = place(bossarr.back(), {.depth = boss->depth - 1, .at = {0, 1.0 * room_height() * bossdir}});
  bossarr.pop_back();
  bossdir = -bossdir;
  scenebuffer = boss_lasts;
}

// Skips the silence before the first note, so that the last one meets the chef's punch.
static void play_tune(const SoundEvent& tune) {
  constexpr double silence = 0.1;  // seconds
  sound_event_instance_set_parameter(tune, "state", 1);
  sound_event_instance_set_timeline_pos(tune, silence);
}

// ---- The scenes --------------------------------------------------------------------------------

static bool logo_is_gone(const Film&) { return !exists<obj_logoprop>(); }
static bool flash_is_full(const Film&) {
  for (auto& fade : all<obj_genericfade>())
    if (fade.fadein) return false;
  return true;
}

const Film::Scene Film::scenes[] = {
    // The logos
    {.shows = [](Film&) { make<obj_logoprop>(room_width() / 2, room_height() / 2).depth = -1; },  // scene -2
     .may_end = logo_is_gone},
    {.shows = [](Film&) {  // scene -1
       auto& logo = make<obj_logoprop>(room_width() / 2, room_height() / 2);
       logo.sprite = spr_intro_sound;
       logo.scale_x = logo.scale_y = 0.5;
     },
     .may_end = logo_is_gone},

    // The chef carries the last pizza of the day past the tower
    {.lasts = 360,  // scene 0
     .shows = [](Film& film) {
       flash({.from = 1.2, .peak = 1, .down = 0.03, .colour = black});
       film.vavazuzpizza = place(spr_introasset1, {.at = {-100, 0}});
       film.tower = place(spr_introasset2, {.depth = 1, .at = {80, 0}});
       film.clouds = place(spr_introasset3, {.depth = 2});
       film.moon = place(spr_introasset4, {.depth = 3});
       place(spr_introasset5, {.depth = 4});  // the night sky
       play_tune(music_of_room());
     },
     .moves = [](Film& film) {
       film.vavazuzpizza->x += 0.25;
       film.tower->x -= 0.15;
       film.moon->x += 0.08;
       film.clouds->x += 0.1;
     }},
    {.lasts = 160,  // scene 1
     .shows = [](Film&) {
       clear();
       place(spr_introasset9, {.at = {-70, 0}, .drift = {0.2, 0}});  // the chef in close-up
     }},
    {.lasts = 185,  // scene 2
     .shows = [](Film&) {
       clear();
       place(spr_intro_table, {});
       place(spr_introasset10, {.depth = 2});  // the chef at the table
       place(spr_introasset3, {.depth = 3});   // clouds
       place(spr_introasset5, {.depth = 4});   // the night sky
     }},

    // Something rings
    {.lasts = 115,  // scene 3
     .shows = [](Film& film) {
       clear();
       place(spr_dramalines, {});
       place(spr_introasset11, {.depth = 1});  // the chef, surprised
       film.bg2 = place(spr_intro_surprisedsplit2, {.depth = 5});
       film.bg1 = place(spr_intro_surprisedsplit1, {.depth = 6});
       place(spr_intro_surprisedsplit3, {.depth = 7});
     },
     .moves = [](Film& film) {
       glide(*film.bg1, {-200, 0}, 0.04);
       glide(*film.bg2, {200, 0}, 0.04);
     }},
    {.shows = [](Film& film) {  // scene 4
       clear();
       film.zerodizaz = place(spr_intro_zerodizaz1, {.depth = 1, .at = {0, 400}});
       place(spr_introasset12, {.depth = 4});  // the sky behind the clock
     },
     .moves = [](Film& film) { glide(*film.zerodizaz, {}, 0.04); },
     .may_end = [](const Film& film) { return film.zerodizaz->y < 2; }},
    {.lasts = 130,  // scene 5
     .shows = [](Film&) {
       clear();
       place(spr_intro_zerodizaz2, {.depth = 1});
       place(spr_introasset15, {.depth = 4});  // darkness behind its grin
     }},
    {.lasts = 120,  // scene 6
     .shows = [](Film&) {
       clear();
       place(spr_intro_pepscared, {.depth = 1});
       place(spr_intro_spiralBG, {.depth = 4});
     }},

    // What the clock orders, and what happens if it comes late
    {.lasts = 190,  // scene 7
     .shows = [](Film& film) {
       clear();
       film.plot = place(spr_intro_plot1, {.depth = 1});
       place_pattern(spr_intro_plotzerodizazBG, {.depth = 3, .at = screen_centre, .drift = {1, -1}});
       place_pattern(spr_intro_plot1BG, {.depth = 4, .at = screen_centre, .drift = {-1, 1}});
     }},
    {.lasts = 100,  // scene 8
     .shows = [](Film& film) {
       clear();
       film.plot = place(spr_intro_plot2, {.depth = 1});
       film.plot_detail = place(spr_introasset13, {.depth = 1});  // the figure in the foreground
       film.bg = place_pattern(spr_intro_plot2BG, {.depth = 4, .drift = {0, -0.2}});
     }},
    {.lasts = 120,  // scene 9
     .shows = [](Film& film) {
       film.plot->show(spr_intro_plot3);
       film.plot_detail->show(spr_introasset14);
       film.bg->show(spr_intro_plot3BG);
       film.bg->vsp = -6;
     },
     .moves = [](Film& film) { tremble(*film.plot_detail, {}, 1); }},
    {.shows = [](Film&) { flash({.down = 0.05}); }, .may_end = flash_is_full},  // scene 10

    // The chef runs after the clock
    {.lasts = 170,  // scene 11
     .shows = [](Film& film) {
       clear();
       film.vavazuz = runner(spr_player_mach, -130, 12);
       film.zerodizaz = place(spr_zerodizaz, {.at = {-130, 200}});
       show_road(true);
     },
     .moves = [](Film& film) { film.chase({.chef = 1.5, .clock = 2.5}); }},
    {.lasts = 180,  // scene 12
     .shows = [](Film& film) {
       clear();
       film.vavazuz = place(spr_intro_running, {.depth = -15, .at = {-50, 100}});
       place(spr_introasset8, {.depth = -14, .at = {0, -100}, .drift = {-0.2, 0.1}});  // the tower from below
       place_pattern(spr_intro_skyfrombottom1, {.depth = -13, .at = {0, 100}, .drift = {-1, 1}});
     },
     .moves = [](Film& film) {
       film.vavazuz->x = Approach(film.vavazuz->x, 0, 3);
       film.vavazuz->y = Approach(film.vavazuz->y, 0, 5);
     }},
    {.lasts = 60,  // scene 13
     .shows = [](Film& film) {
       clear();
       film.vavazuz = runner(spr_player_mach, 200, 12);
       film.zerodizaz = place(spr_zerodizaz, {.at = {400, 200}});
     },
     .moves = [](Film& film) { film.chase({.chef = 1, .clock = 2}); }},
    // The chef and the clock run on, until the chef reaches the slimes.
    {.shows = [](Film& film) {  // scene 14
       film.vavazuz->show(spr_player_mach4);
       film.slime1 = place(spr_slimeidle, {.at = {1300, pavement}});
       film.slime2 = place(spr_slimeidle, {.at = {1400, pavement}});
     },
     .moves = [](Film& film) {
       film.chase({.chef = 3, .clock = 5});
       film.slime1->x -= road_speed();
       film.slime2->x -= road_speed();
     },
     .may_end = [](const Film& film) { return film.vavazuz->x >= film.slime1->x - 40; }},
    {.lasts = 140,  // scene 15
     .shows = [](Film&) {
       stop_road();
       clear();
       place(spr_intro_machrun, {.depth = -15});
       place(spr_introasset8, {.depth = -14, .at = {0, -100}, .drift = {-0.2, 0.1}});  // the tower from below
       place_pattern(spr_intro_skyfrombottom2, {.depth = -13, .at = {0, -100}, .drift = {-1, 1}});
       flash({.from = 1.5});
     }},

    // The chef and the rider
    {.lasts = 100,  // scene 16
     .shows = [](Film& film) {
       clear();
       put_tower_back();
       film.vavazuz = place(spr_intro_styleshot1, {});
     },
     .moves = [](Film& film) { hold_last_frame(*film.vavazuz); }},
    {.lasts = 100,  // scene 17
     .shows = [](Film& film) { film.vavevar = place(spr_intro_styleshot2, {.depth = -1, .at = {0, 300}}); },
     .moves = [](Film& film) {
       hold_last_frame(*film.vavazuz);
       glide(*film.vavevar, {}, 0.3);
     }},

    // The rider and the thin man are run over
    {.shows = [](Film& film) {  // scene 18
       clear();
       put_tower_back();
       film.vavazuz = runner(spr_player_mach4, -700, 0);
       film.zerodizaz = place(spr_zerodizaz, {.at = {-700, 200}});
       auto& reader = make<obj_playerprop>(room_width() / 2, pavement);
       reader.sprite = spr_intro_vavevarmap;
       reader.spr_palette = spr_vavevar_palette;
       film.vavevar = reader;
       film.radav = place(spr_intro_radav1, {.at = {0.55 * room_width(), 200}});
     },
     .moves = [](Film& film) {
       film.chase({.chef = 14, .clock = 20});
       run_over(*film.vavevar, spr_lonevavevar_hurt, *film.vavazuz);
       const bool flies_ahead = film.radav->sprite == spr_intro_radav1;
       if (flies_ahead) {
         film.radav->x += 2;
         hover(*film.radav, 10, 1);
       }
       run_over(*film.radav, spr_intro_radav2, *film.zerodizaz);
     },
     .may_end = [](const Film& film) {
       return film.vavazuz->x > room_width() + 200 && film.vavevar->y > room_height() + 300;
     }},
    {.shows = [](Film&) { flash({.peak = 2}); }, .may_end = flash_is_full},  // scene 19

    // The chef and the clock face to face
    {.lasts = 115,  // scene 20
     .shows = [](Film&) {
       clear();
       show_road(false);
       place(spr_animeshot1, {.depth = 1, .drift = {-0.2, 0}});  // the clock from the side
       place(spr_animeshot2, {.depth = 2, .drift = {-0.2, 0}});  // the chef from the side
       place_pattern(spr_animeshot3, {.depth = 5, .drift = {0.6, 0}});
     }},
    {.lasts = 140,  // scene 21
     .shows = [](Film&) {
       clear();
       place(spr_animeshot4, {.drift = {-0.6, 0}});  // the chef's eyes
       place_pattern(spr_animeshot5, {.depth = 4, .drift = {0.6, 0}});
     }},

    // The bosses of the tower, floor by floor
    {.lasts = boss_lasts,  // scene 22
     .shows = [](Film& film) {
       clear();
       film.boss = place(spr_intro_dizirozad, {.at = {0, -1.0 * room_height()}});
       film.bossarr = {spr_intro_fakevavazuz, spr_intro_noise, spr_intro_vigilante};
       film.bossdir = 1;
     },
     .moves = [](Film& film) {
       film.boss->y = Approach(film.boss->y, 0, 25);
       const bool was_seen = film.scenebuffer == 0 && film.boss->y == 0;
       if (was_seen && !film.bossarr.empty()) film.show_next_boss();
     },
     .may_end = [](const Film& film) { return film.boss->y == 0; }},
    {.lasts = 150},  // scene 23: the last boss stays

    // The chef's punch, and the title
    {.shows = [](Film& film) {  // scene 24
       clear();
       film.vavazuz = place(spr_intro_punch, {});
       place_pattern(spr_intro_vavazuzversus, {.depth = 4, .drift = {0, 3}});
     },
     .may_end = [](const Film& film) { return film.vavazuz->frame >= film.vavazuz->sprite->frames - 1; }},
    {.lasts = 100,  // scene 25
     .shows = [](Film& film) {
       clear();
       film.title = place(spr_intro_title, {.depth = -1, .at = screen_centre});
       auto& paper = place(spr_intro_white, {});
       paper.scale_x = 1.0 * screen_width / paper.sprite->width;
       paper.scale_y = 1.0 * screen_height / paper.sprite->height;
     },
     .moves = [](Film& film) {
       const int frames_left = film.scenebuffer - 1;  // after this one
       const int reach = static_cast<int>(std::max(frames_left * 0.1 - 2, 0.0));  // from 7 pixels to none
       tremble(*film.title, screen_centre, reach);
     }},
    {.moves = [](Film& film) { film.title->alpha = Approach(film.title->alpha, 0, 0.05); },  // scene 26
     .may_end = [](const Film& film) { return sunk_to(film.title->alpha, 0); }},
    {.lasts = 80},  // scene 27
};
