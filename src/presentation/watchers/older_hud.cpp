#include "presentation/watchers/older_hud.h"

#include <algorithm>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/pillar.h"
#include "player/core/player.h"
#include "presentation/hud/hud.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_oldhud)

bool older_hud_gives_way() { return is_bossroom() || exists<Speaker>(); }
bool older_hud_shows_chef(const obj_player& player) { return player.character == "P" && player.isvavazuz; }

// ---- Pictures and their texts ------------------------------------------------------------------

// `step` calls all that follows only while there is a television.
static obj_tv& the_tv() { return *first<obj_tv>(); }

// Shows a text until the picture beside it is over.
static void shout(std::string text) {
  the_tv().message = std::move(text);
  the_tv().showtext = true;
}

void obj_oldhud::show_for_a_while(Sprite picture, int frames, double speed) {
  sprite = picture;
  frame_speed = speed;
  alarm0 = frames;
}

void obj_oldhud::announce(const char* key, Sprite picture, int frames, double speed) {
  shout(lang_get_value(key));
  show_for_a_while(picture, frames, speed);
}

void obj_oldhud::show_hurt() {
  if (!chose) the_tv().message = lang_get_value(concat("shout_hurt", chance_of_looks.whole(1, 4)));
  chose = true;
  the_tv().showtext = true;
  show_for_a_while(spr_oldhud_tv_hurt);
}

static const char* name_of(const obj_player& player) {
  if (player.isvavevar) return "name_vavevar";
  return older_hud_shows_chef(player) ? "name_vavazuz" : "name_dozav";
}

// Tells the player how often he was hurt.
void obj_oldhud::show_hurt_count(const obj_player& player, int hurts) {
  shout(embed_value_string(lang_get_value("shout_hurtcount"), {lang_get_value(name_of(player)), concat(hurts)}));
  const Sprite picture = chance_of_looks.one_of(
      {spr_oldhud_tv_hurtcount1, spr_oldhud_tv_hurtcount2, spr_oldhud_tv_hurtcount3, spr_oldhud_tv_hurtcount4});
  constexpr int while_it_is_read = 150;  // frames
  show_for_a_while(picture, while_it_is_read);
}

// Shows another picture after each hit.
void obj_oldhud::show_combo() {
  sprite = spr_oldhud_tv_combo;
  frame_speed = still;
  if (global.combo != oldcombo) frame = chance_of_looks.whole(0, 3);
  imageindexstore = std::min(global.combo - 1, 3);
}

void obj_oldhud::show_combo_end() {
  show_for_a_while(spr_oldhud_tv_comboend, for_a_moment, still);
  frame = imageindexstore;
}

// On the title, the text names the chosen file.
void obj_oldhud::name_chosen_file() {
  constexpr int until_next_frame = 2;
  show_for_a_while(spr_oldhud_tv_idle, until_next_frame);
  the_tv().showtext = false;
  if (global.title_slot > 0) shout(embed_value_string(lang_get_value("shout_file"), {concat(global.title_slot)}));
}

// ---- Which picture shows -----------------------------------------------------------------------

// A rank that the score has just reached is announced once a level.
struct RankNews {
  int LevelGlobals::*cost;
  bool obj_tv::*shown;
  Sprite picture;
  const char* key;
};
static constexpr RankNews rank_news[] = {
    {&LevelGlobals::arank, &obj_tv::shownranka, spr_oldhud_tv_ranka, "shout_ranka"},
    {&LevelGlobals::brank, &obj_tv::shownrankb, spr_oldhud_tv_rankb, "shout_rankb"},
    {&LevelGlobals::crank, &obj_tv::shownrankc, spr_oldhud_tv_rankc, "shout_rankc"},
};

// The best rank that the score has reached and nobody has announced yet; nullptr if there is none.
static const RankNews* news_of_rank(const obj_player& player) {
  if (player.character != "P") return nullptr;
  for (const RankNews& news : rank_news) {
    const int cost = global.*news.cost;
    if (cost > 0 && global.collect > cost && !(the_tv().*news.shown)) return &news;
  }
  return nullptr;
}

// Counts new hurts once their pain is over. Returns their number if the player is to be told, which is after every
// third one, and otherwise 0.
int obj_oldhud::count_hurts(const obj_player& player) {
  if (player.is(traits::in_pain)) return 0;
  const bool hurt_again = global.vavazuz_damage > hurtcountP || global.vavevar_damage > hurtcountG;
  hurtcountP = global.vavazuz_damage;
  hurtcountG = global.vavevar_damage;
  const int hurts = player.isvavevar ? hurtcountG : hurtcountP;
  return hurt_again && hurts % 3 == 0 ? hurts : 0;
}

static bool combo_runs() { return global.combo > 0 && global.combotime > 0; }

// Shows what matters most now: the first of these that is true. If none is, the picture stays.
void obj_oldhud::choose_picture(const obj_player& player, int hurts_to_tell) {
  if (exists<obj_itspizzatime>()) return announce("shout_exit", spr_oldhud_tv_escape, for_news, alarmed);
  if (const RankNews* rank = news_of_rank(player)) {
    the_tv().*rank->shown = true;
    return announce(rank->key, rank->picture, for_news, still);
  }
  if (player.shows(spr_player_levelcomplete)) {
    chose = true;
    return show_for_a_while(spr_oldhud_tv_victory);
  }
  if (player.is(traits::in_pain)) return show_hurt();
  if (player.in(states::timesup, states::ejected)) return show_for_a_while(spr_oldhud_tv_timesup);
  if (global.miniboss) return show_for_a_while(spr_oldhud_tv_idle);
  if (hurts_to_tell > 0) return show_hurt_count(player, hurts_to_tell);
  if (player.state == states::skateboard) return announce("shout_sweet", spr_oldhud_tv_skateboard);

  const bool shows_combo = sprite == spr_oldhud_tv_combo;
  const bool is_calm = shows_combo || sprite == spr_oldhud_tv_idle;
  if (combo_runs() && is_calm) return show_combo();
  if (shows_combo && global.combotime <= 0) return show_combo_end();
  if (current_room() == "Mainmenu") name_chosen_file();
}

// Ends the text when its picture is over, or when the time of a text by `tv_shout` is up.
void obj_oldhud::close_when_over() {
  const bool picture_ends = alarm0 == 1;
  if (alarm0 > 0) --alarm0;
  const bool shout_ends = the_tv().alarms[obj_tv::shout_ends].left() == 1;
  if (!picture_ends && !shout_ends) return;
  the_tv().showtext = false;
  sprite = combo_runs() ? spr_oldhud_tv_combo : spr_oldhud_tv_idle;
  frame_speed = usual_speed;
  imageindexstore = 0;
}

// ---- Frame by frame ----------------------------------------------------------------------------

void obj_oldhud::create() {
  persistent = true;
  sprite = spr_oldhud_tv_idle;
  frame_speed = usual_speed;
  oldcombo = global.combo;
  for (auto& tv : all<obj_tv>()) tv.shownranka = tv.shownrankb = tv.shownrankc = tv.showtext = false;
}

// Hides what this HUD replaces.
static void hide_newer_hud() {
  the_tv().visible = false;
  destroy_all<obj_combotitle>();
  destroy_all<obj_comboend>();
}

void obj_oldhud::step() {
  golf = false;  // a ball sets it again in this frame
  visible = hud_in_room() || current_room() == "Mainmenu";  // the title, where the text names the chosen file
  const auto* player = first<obj_player1>();
  if (!player || !exists<obj_tv>()) return;
  const bool covers_player = player->y < older_hud_corner && player->x > room_width() - older_hud_corner;
  alpha = covers_player ? 0.5 : 1;
  depth = the_tv().depth + 1;

  const int hurts_to_tell = count_hurts(*player);
  take_over_tips();
  move_text(the_tv());
  choose_picture(*player, hurts_to_tell);
  if (player->state == states::keyget) {
    shout(lang_get_value("shout_key"));
    alarm0 = for_a_moment;
  }
  close_when_over();
  const bool shows_score = sprite == spr_oldhud_tv_idle && !global.miniboss;
  if (shows_score) chose = false;
  break_lines(the_tv().message);
  hide_newer_hud();
  oldcombo = global.combo;
}

// ---- Drawing -----------------------------------------------------------------------------------

static void draw_combo_meter(double x, double y) {
  const double left = global.combo > 0 ? std::clamp(global.combotime / full_combotime, 0.0, 1.0) : 0;
  const Sprite fill = spr_oldhud_combobarfill;
  draw::sprite(spr_oldhud_combobar, 0, x, y);
  draw::sprite_part(fill, 0, 0, 0, fill->width * left, fill->height, x - fill->origin_x, y - fill->origin_y);
}

void obj_oldhud::draw_television() const {
  const double x = draw::width() - 128, y = 74;  // the middle of the picture
  constexpr double beside = 40, meter_below = 88, golf_below = 120;  // pixels from there
  constexpr Point below_face{-18, 34};
  draw::sprite(sprite, frame, x, y, {.alpha = alpha});
  const draw::With with({.font = lang_get_font("bigfont"), .align_x = draw::Align::centre,
                         .align_y = draw::Align::middle});
  const bool is_idle = sprite == spr_oldhud_tv_idle;  // during a combo, too, in a fight against the clock
  if (is_idle)
    draw::text(x + below_face.x, y + below_face.y, std::to_string(global.miniboss ? global.boxhp : global.collect));
  if (combo_runs() && (is_idle || sprite == spr_oldhud_tv_combo))
    draw::text(x + beside, y, std::to_string(global.combo));
  if (golf) draw::text(x, y + golf_below, embed_value_string(lang_get_value("shout_golf"), {concat(global.golfhit)}));
  if (global.oldhud_combometer) draw_combo_meter(x, y + meter_below);
}

void obj_oldhud::draw_screen() {
  if (older_hud_gives_way()) return;
  draw_text();
  if (current_room() != "Mainmenu") draw_television();
}
