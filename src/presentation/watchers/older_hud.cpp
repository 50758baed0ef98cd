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

static constexpr double still = 0, usual_speed = 0.1;    // of a picture's animation
static constexpr int for_a_moment = 50, for_news = 200;  // frames for which a picture stays

// ---- Texts and pictures ------------------------------------------------------------------------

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

void obj_oldhud::count_hurts(const obj_player& player) {
  hurt_again_ = false;
  if (player.is(traits::in_pain)) return;
  hurt_again_ = global.vavazuz_damage > hurtcountP || global.vavevar_damage > hurtcountG;
  hurtcountP = global.vavazuz_damage;
  hurtcountG = global.vavevar_damage;
}

// Shouts the tips of the usual HUD. The one that counts hurts is left out: this HUD has its own text for them.
void obj_oldhud::take_over_tips(const obj_player& player) {
  for (auto& tip : all<obj_transfotip>()) {
    const char* key = player.isvavevar ? "vavevarhurt" : "vavazuzhurt";
    const int count = player.isvavevar ? global.vavevar_damage : global.vavazuz_damage;
    const bool counts_hurts = tip.text == embed_value_string(lang_get_value(key), {count});
    if (!counts_hurts) tv_shout(shouted(tip.text), for_news);
    destroy(tip);
  }
}

// The text rises into the picture, and sinks out of it again.
void obj_oldhud::move_text() {
  constexpr double in_place = 500, at_the_edge = 600, out_of_sight = 800;
  if (showtext) {
    yi = std::max(std::min(yi, at_the_edge) - 5, in_place);
  } else if (yi < out_of_sight) {
    ++yi;
  } else {
    message.clear();
  }
}

void obj_oldhud::show(Sprite picture, double speed, int frames) {
  sprite = picture;
  frame_speed = speed;
  alarm0 = frames;
}
void obj_oldhud::shout(std::string text) {
  message = std::move(text);
  showtext = true;
}

// A rank that the score has just reached is announced once a level.
struct RankNews {
  int LevelGlobals::*cost;
  bool obj_tv::*shown;
  Sprite picture;
  const char* key;
};
static const RankNews rank_news[] = {
    {&LevelGlobals::arank, &obj_tv::shownranka, spr_oldhud_tv_ranka, "shout_ranka"},
    {&LevelGlobals::brank, &obj_tv::shownrankb, spr_oldhud_tv_rankb, "shout_rankb"},
    {&LevelGlobals::crank, &obj_tv::shownrankc, spr_oldhud_tv_rankc, "shout_rankc"},
};

// The best rank that the score has reached and nobody has announced yet; nullptr if there is none.
static const RankNews* news_of_rank() {
  const auto* tv = first<obj_tv>();
  if (!tv) return nullptr;
  for (const RankNews& news : rank_news) {
    const int cost = global.*news.cost;
    if (cost > 0 && global.collect > cost && !(tv->*news.shown)) return &news;
  }
  return nullptr;
}

static const char* name_of(const obj_player& player) {
  if (player.isvavevar) return "name_vavevar";
  return older_hud_shows_chef(player) ? "name_vavazuz" : "name_dozav";
}

void obj_oldhud::announce(const RankNews& news) {
  first<obj_tv>()->*news.shown = true;
  shout(lang_get_value(news.key));
  show(news.picture, still, for_news);
}

void obj_oldhud::show_hurt() {
  if (!chose) message = lang_get_value(concat("shout_hurt", chance_of_looks.whole(1, 4)));
  chose = true;
  showtext = true;
  show(spr_oldhud_tv_hurt, usual_speed, for_a_moment);
}

void obj_oldhud::show_hurt_count(const obj_player& player, int hurts) {
  shout(embed_value_string(lang_get_value("shout_hurtcount"), {lang_get_value(name_of(player)), concat(hurts)}));
  const Sprite picture = chance_of_looks.one_of(
      {spr_oldhud_tv_hurtcount1, spr_oldhud_tv_hurtcount2, spr_oldhud_tv_hurtcount3, spr_oldhud_tv_hurtcount4});
  show(picture, usual_speed, 150);
}

// The first thing that is true of the player decides.
void obj_oldhud::choose_picture(const obj_player& player) {
  if (exists<obj_itspizzatime>()) {
    shout(lang_get_value("shout_exit"));
    return show(spr_oldhud_tv_escape, 0.25, for_news);
  }
  const RankNews* news = player.character == "P" ? news_of_rank() : nullptr;
  if (news) return announce(*news);
  if (player.sprite == spr_player_levelcomplete) {
    chose = true;
    return show(spr_oldhud_tv_victory, usual_speed, for_a_moment);
  }
  if (player.is(traits::in_pain)) return show_hurt();
  if (player.in(states::timesup, states::ejected)) return show(spr_oldhud_tv_timesup, usual_speed, for_a_moment);
  if (global.miniboss) return show(spr_oldhud_tv_idle, usual_speed, for_a_moment);

  const int hurts = player.isvavevar ? hurtcountG : hurtcountP;
  const bool is_third_hurt = hurt_again_ && hurts > 0 && hurts % 3 == 0;
  if (is_third_hurt) return show_hurt_count(player, hurts);
  if (player.state == states::skateboard) {
    shout(lang_get_value("shout_sweet"));
    return show(spr_oldhud_tv_skateboard, usual_speed, for_a_moment);
  }
  choose_calm_picture();
}

void obj_oldhud::choose_calm_picture() {
  const bool calm = sprite == spr_oldhud_tv_idle || sprite == spr_oldhud_tv_combo;
  if (global.combo > 0 && global.combotime > 0 && calm) {
    show(spr_oldhud_tv_combo, still, alarm0);
    if (global.combo != oldcombo) frame = chance_of_looks.whole(0, 3);
    imageindexstore = std::min(global.combo - 1, 3);
  } else if (global.combotime <= 0 && sprite == spr_oldhud_tv_combo) {
    show(spr_oldhud_tv_comboend, still, for_a_moment);
    frame = imageindexstore;
  } else if (current_room() == "Mainmenu") {
    show(spr_oldhud_tv_idle, usual_speed, 2);
    showtext = global.title_slot > 0;
    if (showtext) message = embed_value_string(lang_get_value("shout_file"), {concat(global.title_slot)});
  }
}

void obj_oldhud::close_when_over() {
  const auto* tv = first<obj_tv>();
  const bool shout_is_over = tv && tv->alarms[obj_tv::shout_ends].left() == 1;
  const bool counts = alarm0 > 0;
  if (counts) --alarm0;
  const bool picture_is_over = counts && alarm0 == 0;
  if (!picture_is_over && !shout_is_over) return;
  showtext = false;
  sprite = global.combo > 0 && global.combotime > 0 ? spr_oldhud_tv_combo : spr_oldhud_tv_idle;
  frame_speed = usual_speed;
  imageindexstore = 0;
}

// Hides what this HUD replaces.
static void hide_newer_hud(obj_tv& tv) {
  tv.visible = false;
  destroy_all<obj_combotitle>();
  destroy_all<obj_comboend>();
}

void obj_oldhud::step() {
  golf = false;  // a ball sets it again in this frame
  visible = !room_facts().menu || current_room() == "Mainmenu";
  if (room_facts().tower && !global.panic) visible = false;
  const auto* player = first<obj_player1>();
  auto* tv = first<obj_tv>();
  if (!player || !tv) return;

  count_hurts(*player);
  take_over_tips(*player);
  depth = tv->depth + 1;
  const bool covers_player = player->y < 200 && player->x > room_width() - 200;
  alpha = covers_player ? 0.5 : 1;

  // The text is kept by the television, where `tv_shout` puts it.
  message = tv->message;
  showtext = tv->showtext;
  show_news(*player);
  tv->message = message;
  tv->showtext = showtext;

  hide_newer_hud(*tv);
  oldcombo = global.combo;
}

void obj_oldhud::show_news(const obj_player& player) {
  move_text();
  choose_picture(player);
  if (player.state == states::keyget) {
    shout(lang_get_value("shout_key"));
    alarm0 = for_a_moment;
  }
  close_when_over();
  if (sprite == spr_oldhud_tv_idle) chose = false;  // the hurt is over
  break_lines();
}

// ---- Drawing -----------------------------------------------------------------------------------

void obj_oldhud::break_lines() {
  if (message == broken_.of_message && draw::width() == broken_.of_width) return;
  broken_ = {.of_message = message, .of_width = draw::width()};
  draw::pen.font = lang_get_font("bigfont");
  std::string& lines = broken_.lines;
  std::size_t line = 0;  // where the last line begins
  for (const std::string& word : string_split(message, ' ')) {
    if (lines.size() > line && draw::text_width(lines.substr(line) + ' ' + word) > broken_.of_width - 80) {
      lines += '\n';
      line = lines.size();
    }
    if (lines.size() > line) lines += ' ';
    lines += word;
  }
}

void obj_oldhud::draw_screen() {
  if (older_hud_gives_way()) return;
  draw::pen.font = lang_get_font("bigfont");
  draw::pen.align_x = draw::Align::centre;
  draw::pen.align_y = draw::Align::bottom;
  draw::text((draw::width() - screen_width) / 2.0 + xi + chance_of_looks.whole(-1, 1),
             draw::height() - screen_height + yi + 32, broken_.lines);
  if (current_room() == "Mainmenu") return;

  const double x = draw::width() - 128, y = 74;  // the middle of the picture
  draw::sprite(sprite, frame, x, y, {.alpha = alpha});
  draw::pen.align_y = draw::Align::middle;
  if (sprite == spr_oldhud_tv_idle) draw::text(x, y, std::to_string(global.miniboss ? global.boxhp : global.collect));
  if (sprite == spr_oldhud_tv_combo && global.combo > 0) draw::text(x + 40, y, std::to_string(global.combo));
  if (golf)
    draw::text(x, y + 120, embed_value_string(lang_get_value("shout_golf"), {concat(global.golfhit)}));
  if (!global.oldhud_combometer) return;
  const double left = global.combo > 0 ? std::clamp(global.combotime / 60, 0.0, 1.0) : 0;
  const Sprite fill = spr_oldhud_combobarfill;
  draw::sprite(spr_oldhud_combobar, 0, x, y + 88);
  draw::sprite_part(fill, 0, 0, 0, fill->width * left, fill->height, x - fill->origin_x, y + 88 - fill->origin_y);
}
