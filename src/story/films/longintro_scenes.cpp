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

static void clear() {
  for (auto& prop : all<obj_introprop>()) remove(prop);
}

static obj_introprop& picture(Sprite sprite, double depth, Point at = {}, double drift = 0) {
  auto& prop = make_introprop(sprite, at.x, at.y, depth);
  prop.hsp = drift;
  return prop;
}

static obj_introprop& pattern(Sprite sprite, double depth, Point at, Point drift) {
  auto& prop = make<obj_tiledintroprop>(at.x, at.y);
  prop.sprite = sprite;
  prop.depth = depth;
  prop.hsp = drift.x;
  prop.vsp = drift.y;
  return prop;
}

static constexpr double pavement = 386;

static obj_playerprop& runner(Sprite sprite, double x, double fake_hsp) {
  auto& prop = make<obj_playerprop>(x, pavement);
  prop.sprite = sprite;
  prop.frame_speed = 0.5;
  prop.fake_hsp = fake_hsp;
  prop.alarms[obj_playerprop::trail] = 1;
  return prop;
}

static void show(obj_introprop& prop, Sprite sprite) {
  prop.sprite = sprite;
  prop.frame = 0;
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
static bool flashes_are_full() {
  for (auto& fade : all<obj_genericfade>())
    if (fade.fadein) return false;
  return true;
}

// The layers of the road and of what lies behind it
static bool is_scenery(const Layer& layer) { return layer.name.starts_with("Backgrounds_"); }
static void show_road(bool shown) {
  for (Layer& layer : all_layers())
    if (is_scenery(layer)) layer.visible = shown;
}

static void stop_road() {
  for (Layer& layer : all_layers())
    if (is_scenery(layer)) layer.hspeed = 0;
}

static constexpr int boss_lasts = 40;  // frames

// Puts the next portrait over the others. They slide in from above and from below in turn.
static void show_next_boss(Film& film) {
  film.boss = picture(film.bossarr.back(), film.boss->depth - 1, {0, 1.0 * room_height() * film.bossdir});
  film.bossarr.pop_back();
  film.bossdir = -film.bossdir;
  film.scenebuffer = boss_lasts;
}

// ---- Moving the pictures -----------------------------------------------------------------------

static void hover(obj_introprop& who, double reach, double seconds) {
  who.y = Wave(who.start_y - reach, who.start_y + reach, seconds, 0);
}
static void glide(obj_introprop& who, double x, double y, double share) {
  who.x += (x - who.x) * share;
  who.y += (y - who.y) * share;
}
static void move(obj_introprop& who, double x, double y) {
  who.x += x;
  who.y += y;
}
static void chase(Film& film, double chef, double clock) {
  film.vavazuz->x += chef;
  film.zerodizaz->x += clock;
  hover(*film.zerodizaz, 30, 3);
}
static void hold_last_frame(obj_introprop& who) {
  if (who.frame >= who.sprite->frames - 1) who.frame_speed = 0;
}

// Throws `who` into the air once `by` runs into him.
static void run_over(obj_introprop& who, Sprite standing, Sprite hurt, const obj_introprop& by) {
  if (who.sprite != standing) {
    who.vsp = std::min(who.vsp + 0.5, 20.0);
    return;
  }
  if (by.x < who.x - 25) return;
  make<obj_bangeffect>(by.x + 16, by.y);
  show(who, hurt);
  who.hsp = 8;
  who.vsp = -11;
}

// Skips the silence before the first note, so that the last one meets the chef's punch.
static void play_tune(const SoundEvent& tune) {
  constexpr double silence = 0.1;  // seconds
  sound_event_instance_set_parameter(tune, "state", 1);
  sound_event_instance_set_timeline_pos(tune, silence);
}

// ---- The scenes --------------------------------------------------------------------------------

static bool when_logo_is_gone(const Film& film) { return film.time_is_up && !exists<obj_logoprop>(); }
static bool when_flash_is_full(const Film& film) { return film.time_is_up && flashes_are_full(); }

static const Film::Scene all_scenes[] = {
    // The logos
    {.shows = [](Film&) { make<obj_logoprop>(room_width() / 2, room_height() / 2).depth = -1; },
     .over = when_logo_is_gone},
    {.shows = [](Film&) {
       auto& logo = make<obj_logoprop>(room_width() / 2, room_height() / 2);
       logo.sprite = spr_intro_sound;
       logo.scale_x = logo.scale_y = 0.5;
     },
     .over = when_logo_is_gone},

    // The chef carries the last pizza of the day past the tower
    {.lasts = 360,
     .shows = [](Film& film) {
       flash({.from = 1.2, .peak = 1, .down = 0.03, .colour = black});
       film.vavazuzpizza = picture(spr_introasset1, 0, {-100, 0});  // the chef with his pizza
       film.tower = picture(spr_introasset2, 1, {80, 0});
       film.clouds = picture(spr_introasset3, 2);
       film.moon = picture(spr_introasset4, 3);
       film.bg = picture(spr_introasset5, 4);
       if (const auto* music = first<obj_music>(); music && music->music) play_tune(music->music->event);
     },
     .moves = [](Film& film) {
       film.vavazuzpizza->x += 0.25;
       film.tower->x -= 0.15;
       film.moon->x += 0.08;
       film.clouds->x += 0.1;
     }},
    {.lasts = 160,
     .shows = [](Film& film) {
       clear();
       film.vavazuz = picture(spr_introasset9, 0, {-70, 0});  // the chef in close-up
     },
     .moves = [](Film& film) { film.vavazuz->x += 0.2; }},
    {.lasts = 185,
     .shows = [](Film&) {
       clear();
       picture(spr_intro_table, 0);
       picture(spr_introasset10, 2);  // the chef at the table
       picture(spr_introasset3, 3);   // clouds
       picture(spr_introasset5, 4);   // the night sky
     }},

    // Something rings
    {.lasts = 115,
     .shows = [](Film& film) {
       clear();
       picture(spr_dramalines, 0);
       film.vavazuz = picture(spr_introasset11, 1);  // the chef, surprised
       film.bg2 = picture(spr_intro_surprisedsplit2, 5);
       film.bg1 = picture(spr_intro_surprisedsplit1, 6);
       picture(spr_intro_surprisedsplit3, 7);
     },
     .moves = [](Film& film) {
       glide(*film.bg1, -200, 0, 0.04);
       glide(*film.bg2, 200, 0, 0.04);
     }},

    // The clock
    {.shows = [](Film& film) {
       clear();
       film.zerodizaz = picture(spr_intro_zerodizaz1, 1, {0, 400});
       picture(spr_introasset12, 4);  // the sky behind the clock
     },
     .moves = [](Film& film) { glide(*film.zerodizaz, 0, 0, 0.04); },
     .over = [](const Film& film) { return film.zerodizaz->y < 2; }},
    {.lasts = 130,
     .shows = [](Film&) {
       clear();
       picture(spr_intro_zerodizaz2, 1);
       picture(spr_introasset15, 4);  // darkness behind its grin
     }},
    {.lasts = 120,
     .shows = [](Film& film) {
       clear();
       film.vavazuz = picture(spr_intro_pepscared, 1);
       film.bg = picture(spr_intro_spiralBG, 4);
     }},

    // What the clock orders, and what happens if it comes late
    {.lasts = 190,
     .shows = [](Film& film) {
       clear();
       film.plot = picture(spr_intro_plot1, 1);
       pattern(spr_intro_plotzerodizazBG, 3, {480, 270}, {1, -1});
       pattern(spr_intro_plot1BG, 4, {480, 270}, {-1, 1});
     }},
    {.lasts = 100,
     .shows = [](Film& film) {
       clear();
       film.plot = picture(spr_intro_plot2, 1);
       film.plot_detail = picture(spr_introasset13, 1);  // the figure in the foreground
       film.bg = pattern(spr_intro_plot2BG, 4, {}, {0, -0.2});
     }},
    {.lasts = 120,
     .shows = [](Film& film) {
       show(*film.plot, spr_intro_plot3);
       show(*film.plot_detail, spr_introasset14);
       show(*film.bg, spr_intro_plot3BG);
       film.bg->vsp = -6;
     },
     .moves = [](Film& film) {
       film.plot_detail->x = chance_of_looks.whole(-1, 1);
       film.plot_detail->y = chance_of_looks.whole(-1, 1);
     }},
    {.shows = [](Film&) { flash({.down = 0.05}); }, .over = when_flash_is_full},

    // The chef runs after the clock
    {.lasts = 170,
     .shows = [](Film& film) {
       clear();
       film.vavazuz = runner(spr_player_mach, -130, 12);
       film.zerodizaz = picture(spr_zerodizaz, 0, {-130, 200});
       show_road(true);
     },
     .moves = [](Film& film) { chase(film, 1.5, 2.5); }},
    {.lasts = 180,
     .shows = [](Film& film) {
       clear();
       film.vavazuz = picture(spr_intro_running, -15, {-50, 100});
       film.bg = picture(spr_introasset8, -14, {0, -100});
       pattern(spr_intro_skyfrombottom1, -13, {0, 100}, {-1, 1});
     },
     .moves = [](Film& film) {
       film.vavazuz->x = Approach(film.vavazuz->x, 0, 3);
       film.vavazuz->y = Approach(film.vavazuz->y, 0, 5);
       move(*film.bg, -0.2, 0.1);
     }},
    {.lasts = 60,
     .shows = [](Film& film) {
       clear();
       film.vavazuz = runner(spr_player_mach, 200, 12);
       film.zerodizaz = picture(spr_zerodizaz, 0, {400, 200});
     },
     .moves = [](Film& film) { chase(film, 1, 2); }},
    // The two of the last scene run on, until the chef reaches the slimes.
    {.shows = [](Film& film) {
       show(*film.vavazuz, spr_player_mach4);
       film.slime1 = picture(spr_slimeidle, 0, {1300, pavement});
       film.slime2 = picture(spr_slimeidle, 0, {1400, pavement});
     },
     .moves = [](Film& film) {
       chase(film, 3, 5);
       const double pace = std::abs(layer("Backgrounds_6").hspeed);
       film.slime1->x -= pace;
       film.slime2->x -= pace;
     },
     .over = [](const Film& film) { return film.vavazuz->x >= film.slime1->x - 40; }},
    {.lasts = 140,
     .shows = [](Film& film) {
       stop_road();
       clear();
       picture(spr_intro_machrun, -15);
       film.bg = picture(spr_introasset8, -14, {0, -100});
       pattern(spr_intro_skyfrombottom2, -13, {0, -100}, {-1, 1});
       flash({.from = 1.5});
     },
     .moves = [](Film& film) { move(*film.bg, -0.2, 0.1); }},

    // The chef and the rider
    {.lasts = 100,
     .shows = [](Film& film) {
       clear();
       layer("Backgrounds_4").x = 0;
       film.vavazuz = picture(spr_intro_styleshot1, 0);
     },
     .moves = [](Film& film) { hold_last_frame(*film.vavazuz); }},
    {.lasts = 100,
     .shows = [](Film& film) { film.vavevar = picture(spr_intro_styleshot2, -1, {0, 300}); },
     .moves = [](Film& film) {
       hold_last_frame(*film.vavazuz);
       glide(*film.vavevar, 0, 0, 0.3);
     }},

    // The rider and the thin man are run over
    {.shows = [](Film& film) {
       clear();
       layer("Backgrounds_4").x = 0;
       film.vavazuz = runner(spr_player_mach4, -700, 0);
       film.zerodizaz = picture(spr_zerodizaz, 0, {-700, 200});
       auto& reader = make<obj_playerprop>(room_width() / 2, pavement);
       reader.sprite = spr_intro_vavevarmap;
       reader.spr_palette = spr_vavevar_palette;
       film.vavevar = reader;
       film.radav = picture(spr_intro_radav1, 0, {0.55 * room_width(), 200});
     },
     .moves = [](Film& film) {
       chase(film, 14, 20);
       run_over(*film.vavevar, spr_intro_vavevarmap, spr_lonevavevar_hurt, *film.vavazuz);
       if (film.radav->sprite == spr_intro_radav1) {
         film.radav->x += 2;
         hover(*film.radav, 10, 1);
       }
       run_over(*film.radav, spr_intro_radav1, spr_intro_radav2, *film.zerodizaz);
     },
     .over = [](const Film& film) {
       return film.vavazuz->x > room_width() + 200 && film.vavevar->y > room_height() + 300;
     }},
    {.shows = [](Film&) { flash({.peak = 2}); }, .over = when_flash_is_full},

    // The chef and the clock face to face
    {.lasts = 115,
     .shows = [](Film& film) {
       clear();
       show_road(false);
       film.zerodizaz = picture(spr_animeshot1, 1, {}, -0.2);  // the clock from the side
       picture(spr_animeshot2, 2, {}, -0.2);  // the chef from the side
       pattern(spr_animeshot3, 5, {}, {0.6, 0});
     }},
    {.lasts = 140,
     .shows = [](Film& film) {
       clear();
       film.vavazuz = picture(spr_animeshot4, 0, {}, -0.6);  // the chef's eyes
       pattern(spr_animeshot5, 4, {}, {0.6, 0});
     }},

    // The bosses of the tower, floor by floor
    {.lasts = boss_lasts,
     .shows = [](Film& film) {
       clear();
       film.boss = picture(spr_intro_dizirozad, 0, {0, -1.0 * room_height()});
       film.bossarr = {spr_intro_fakevavazuz, spr_intro_noise, spr_intro_vigilante};
       film.bossdir = 1;
     },
     .moves = [](Film& film) {
       film.boss->y = Approach(film.boss->y, 0, 25);
       if (film.time_is_up && film.boss->y == 0 && !film.bossarr.empty()) show_next_boss(film);
     },
     .over = [](const Film& film) { return film.time_is_up && film.boss->y == 0; }},
    {.lasts = 150},  // the last boss stays

    // The chef's punch, and the title
    {.shows = [](Film& film) {
       clear();
       film.vavazuz = picture(spr_intro_punch, 0);
       pattern(spr_intro_vavazuzversus, 4, {}, {0, 3});
     },
     .over = [](const Film& film) { return film.vavazuz->frame >= film.vavazuz->sprite->frames - 1; }},
    {.lasts = 100,
     .shows = [](Film& film) {
       clear();
       film.title = picture(spr_intro_title, -1, {480, 270});
       auto& paper = picture(spr_intro_white, 0);
       paper.scale_x = 960.0 / paper.sprite->width;  // fills the screen
       paper.scale_y = 540.0 / paper.sprite->height;
     },
     .moves = [](Film& film) {
       const double reach = std::floor(std::max(film.scenebuffer * 0.1 - 2, 0.0));  // from 8 pixels to none
       film.title->x = film.title->start_x + chance_of_looks.whole(-reach, reach);
       film.title->y = film.title->start_y + chance_of_looks.whole(-reach, reach);
     }},
    {.moves = [](Film& film) { film.title->alpha = Approach(film.title->alpha, 0, 0.05); },
     .over = [](const Film& film) { return sunk_to(film.title->alpha, 0); }},
    {.lasts = 80},
};

std::span<const Film::Scene> obj_longintro::scenes() { return all_scenes; }
