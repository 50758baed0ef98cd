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
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "presentation/hud/tips.h"
#include "sprites.h"

DEFINE_KIND(obj_oldhud)

bool older_hud_gives_way() { return is_bossroom() || exists<Speaker>(); }
bool older_hud_shows_chef(const obj_player& player) { return player.character == "P" && player.isvavazuz; }

// ---- The text ----------------------------------------------------------------------------------

static void replace_all(std::string& text, std::string_view code, const std::string& word) {
  std::size_t at = text.find(code);
  while (at != text.npos) {
    text.replace(at, code.size(), word);
    at = text.find(code, at + word.size());
  }
}

// The text of a tip in capitals, with words in place of its icons.
static std::string shouted(std::string text) {
  static constexpr struct {
    const char *code, *key;  // without a key the code is left out
  } words[] = {{"{s}", nullptr},          {"{u}", nullptr},           {"/", nullptr},
               {"[U]", "control_up"},     {"[D]", "control_down"},    {"[L]", "control_left"},
               {"[R]", "control_right"},  {"[F]", "shout_forwards"},  {"[B]", "shout_backwards"},
               {"[G]", "control_slap"},   {"[M]", "control_attack"},  {"[J]", "control_jump"},
               {"[S]", "control_shoot"},  {"[T]", "control_taunt"},   {"[g]", "shout_groundpound"},
               {"[s]", "shout_superjump"}};
  for (const auto& [code, key] : words) replace_all(text, code, key ? lang_get_value(key) : "");
  for (char& letter : text)
    if (letter >= 'a' && letter <= 'z') letter = static_cast<char>(letter - 'a' + 'A');
  return text;
}

// `step` calls all that follows only while there is a television.
static obj_tv& the_tv() { return *first<obj_tv>(); }

// Shows a text until the picture beside it is over.
static void shout(std::string text) {
  the_tv().message = std::move(text);
  the_tv().showtext = true;
}

static constexpr int for_a_moment = 50, for_news = 200;  // frames for which a picture or a text stays

// Shouts the tips of the usual HUD. The one that counts hurts is left out: this HUD has its own text for them.
static void take_over_tips() {
  for (auto& tip : all<obj_transfotip>()) {
    if (!tip.counts_hurts) tv_shout(shouted(tip.text), for_news);
    destroy(tip);
  }
}

// The text rises into the picture, and sinks out of it again.
void obj_oldhud::move_text() {
  constexpr double in_place = 500, at_the_edge = 600, out_of_sight = 800;
  if (the_tv().showtext) {
    yi = std::max(std::min(yi, at_the_edge) - 5, in_place);
  } else if (yi < out_of_sight) {
    ++yi;
  } else {
    the_tv().message.clear();
  }
}

void obj_oldhud::break_lines(const std::string& message) {
  if (message == broken_.of_message && draw::width() == broken_.of_width) return;
  broken_ = {.of_message = message, .of_width = draw::width()};
  constexpr int margins = 80;
  draw::pen.font = lang_get_font("bigfont");
  std::string& lines = broken_.lines;
  std::size_t last = 0;  // where the last line begins
  for (const std::string& word : string_split(message, ' ')) {
    const bool is_first = lines.size() == last;  // of its line
    const bool fits = is_first || draw::text_width(lines.substr(last) + ' ' + word) <= broken_.of_width - margins;
    if (!fits) {
      lines += '\n';
      last = lines.size();
    } else if (!is_first) {
      lines += ' ';
    }
    lines += word;
  }
}

// ---- The picture -------------------------------------------------------------------------------

void obj_oldhud::show(Sprite picture, int frames, double speed) {
  sprite = picture;
  frame_speed = speed;
  alarm0 = frames;
}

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
static const RankNews* news_of_rank() {
  for (const RankNews& news : rank_news) {
    const int cost = global.*news.cost;
    if (cost > 0 && global.collect > cost && !(the_tv().*news.shown)) return &news;
  }
  return nullptr;
}

// Counts the hurts once they are over, and returns whether there was a new one.
bool obj_oldhud::count_hurts(const obj_player& player) {
  if (player.is(traits::in_pain)) return false;
  const bool hurt_again = global.vavazuz_damage > hurtcountP || global.vavevar_damage > hurtcountG;
  hurtcountP = global.vavazuz_damage;
  hurtcountG = global.vavevar_damage;
  return hurt_again;
}

void obj_oldhud::show_hurt() {
  if (!chose) the_tv().message = lang_get_value(concat("shout_hurt", chance_of_looks.whole(1, 4)));
  chose = true;
  the_tv().showtext = true;
  show(spr_oldhud_tv_hurt, for_a_moment);
}

static const char* name_of(const obj_player& player) {
  if (player.isvavevar) return "name_vavevar";
  return older_hud_shows_chef(player) ? "name_vavazuz" : "name_dozav";
}

void obj_oldhud::show_hurt_count(const obj_player& player, int hurts) {
  shout(embed_value_string(lang_get_value("shout_hurtcount"), {lang_get_value(name_of(player)), concat(hurts)}));
  const Sprite picture = chance_of_looks.one_of(
      {spr_oldhud_tv_hurtcount1, spr_oldhud_tv_hurtcount2, spr_oldhud_tv_hurtcount3, spr_oldhud_tv_hurtcount4});
  show(picture, 150);
}

// The first thing that is true decides.
void obj_oldhud::choose_picture(const obj_player& player, bool hurt_again) {
  const RankNews* rank = player.character == "P" ? news_of_rank() : nullptr;
  const int hurts = player.isvavevar ? hurtcountG : hurtcountP;
  const bool is_third_hurt = hurt_again && hurts > 0 && hurts % 3 == 0;

  if (exists<obj_itspizzatime>()) {
    shout(lang_get_value("shout_exit"));
    show(spr_oldhud_tv_escape, for_news, 0.25);
  } else if (rank) {
    the_tv().*rank->shown = true;
    shout(lang_get_value(rank->key));
    show(rank->picture, for_news, still);
  } else if (player.shows(spr_player_levelcomplete)) {
    chose = true;
    show(spr_oldhud_tv_victory, for_a_moment);
  } else if (player.is(traits::in_pain)) {
    show_hurt();
  } else if (player.in(states::timesup, states::ejected)) {
    show(spr_oldhud_tv_timesup, for_a_moment);
  } else if (global.miniboss) {
    show(spr_oldhud_tv_idle, for_a_moment);
  } else if (is_third_hurt) {
    show_hurt_count(player, hurts);
  } else if (player.state == states::skateboard) {
    shout(lang_get_value("shout_sweet"));
    show(spr_oldhud_tv_skateboard, for_a_moment);
  } else {
    show_calm_picture();
  }
}

static bool combo_runs() { return global.combo > 0 && global.combotime > 0; }

// With nothing else to tell, the picture shows the combo and its end. On the title, the text names the chosen file.
void obj_oldhud::show_calm_picture() {
  const bool is_calm = sprite == spr_oldhud_tv_idle || sprite == spr_oldhud_tv_combo;
  if (combo_runs() && is_calm) {
    show(spr_oldhud_tv_combo, alarm0, still);
    if (global.combo != oldcombo) frame = chance_of_looks.whole(0, 3);
    imageindexstore = std::min(global.combo - 1, 3);
  } else if (global.combotime <= 0 && sprite == spr_oldhud_tv_combo) {
    show(spr_oldhud_tv_comboend, for_a_moment, still);
    frame = imageindexstore;
  } else if (current_room() == "Mainmenu") {
    show(spr_oldhud_tv_idle, 2);
    the_tv().showtext = global.title_slot > 0;
    if (global.title_slot > 0) shout(embed_value_string(lang_get_value("shout_file"), {concat(global.title_slot)}));
  }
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
  auto* tv = first<obj_tv>();
  if (!tv) return;
  tv->shownranka = tv->shownrankb = tv->shownrankc = false;
  tv->showtext = false;
}

// Hides what this HUD replaces.
static void hide_newer_hud() {
  the_tv().visible = false;
  destroy_all<obj_combotitle>();
  destroy_all<obj_comboend>();
}

void obj_oldhud::step() {
  golf = false;  // a ball sets it again in this frame
  const bool tower_hides_it = room_facts().tower && !global.panic;
  visible = (!room_facts().menu || current_room() == "Mainmenu") && !tower_hides_it;
  const auto* player = first<obj_player1>();
  if (!player || !exists<obj_tv>()) return;
  const bool covers_player = player->y < 200 && player->x > room_width() - 200;
  alpha = covers_player ? 0.5 : 1;
  depth = the_tv().depth + 1;

  const bool hurt_again = count_hurts(*player);
  take_over_tips();
  move_text();
  choose_picture(*player, hurt_again);
  if (player->state == states::keyget) {
    shout(lang_get_value("shout_key"));
    alarm0 = for_a_moment;
  }
  close_when_over();
  if (sprite == spr_oldhud_tv_idle) chose = false;  // the hurt is over
  break_lines(the_tv().message);
  hide_newer_hud();
  oldcombo = global.combo;
}

// ---- Drawing -----------------------------------------------------------------------------------

static void draw_combo_meter(double x, double y) {
  const double left = global.combo > 0 ? std::clamp(global.combotime / 60, 0.0, 1.0) : 0;
  const Sprite fill = spr_oldhud_combobarfill;
  draw::sprite(spr_oldhud_combobar, 0, x, y);
  draw::sprite_part(fill, 0, 0, 0, fill->width * left, fill->height, x - fill->origin_x, y - fill->origin_y);
}

void obj_oldhud::draw_television() const {
  const double x = draw::width() - 128, y = 74;  // the middle of the picture
  draw::sprite(sprite, frame, x, y, {.alpha = alpha});
  draw::pen.align_y = draw::Align::middle;
  if (sprite == spr_oldhud_tv_idle) draw::text(x, y, std::to_string(global.miniboss ? global.boxhp : global.collect));
  if (sprite == spr_oldhud_tv_combo && global.combo > 0) draw::text(x + 40, y, std::to_string(global.combo));
  if (golf)
    draw::text(x, y + 120, embed_value_string(lang_get_value("shout_golf"), {concat(global.golfhit)}));
  if (global.oldhud_combometer) draw_combo_meter(x, y + 88);
}

void obj_oldhud::draw_screen() {
  if (older_hud_gives_way()) return;
  draw::pen.font = lang_get_font("bigfont");
  draw::pen.align_x = draw::Align::centre;
  draw::pen.align_y = draw::Align::bottom;
  draw::text((draw::width() - screen_width) / 2.0 + xi + chance_of_looks.whole(-1, 1),
             draw::height() - screen_height + yi + 32, broken_.lines);
  if (current_room() != "Mainmenu") draw_television();
}
