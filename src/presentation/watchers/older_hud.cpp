#include "presentation/watchers/older_hud.h"

#include <algorithm>
#include <initializer_list>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/pillar.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/hud/hud.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "presentation/hud/tips.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_oldhuddraw)
DEFINE_KIND(obj_oldhud)

static bool is_one_of(int state, std::initializer_list<int> list) {
  return std::find(list.begin(), list.end(), state) != list.end();
}
static bool is_one_of(Sprite pose, std::initializer_list<Sprite> list) {
  return std::find(list.begin(), list.end(), pose) != list.end();
}
static bool gives_way() { return is_bossroom() || exists<Speaker>(); }

// ---- The player's face -------------------------------------------------------------------------

using P = const obj_player;

// The face of the first row whose test is true shows.
static constexpr struct {
  bool (*test)(P& player);
  Sprite face, faceN;
} older_faces[] = {
    {[](P& p) { return p.sprite == p.spr_knightpepthunder; }, spr_oldhud_face_knightthunder,
     spr_oldhud_faceN_knightthunder},
    {[](P& p) {
       return is_one_of(p.state, {states::knightpep, states::knightpepslopes}) && p.sprite != p.spr_knightpepstart;
     },
     spr_oldhud_face_knight, spr_oldhud_faceN_knight},
    {[](P& p) { return p.sprite == p.spr_bombpepend; }, spr_oldhud_face_bombend, spr_oldhud_faceN_bombend},
    {[](P& p) {
       return exists<obj_itspizzatime>() || is_one_of(p.sprite, {p.spr_bombpepintro, p.spr_bombpeprun,
                                                                 p.spr_bombpeprunabouttoexplode, p.spr_fireass});
     },
     spr_oldhud_face_panic, spr_oldhud_faceN_panic},
    {[](P& p) {
       const auto* camera = first<obj_camera>();
       return p.state == states::Sjumpland || (p.state == states::freefallland && camera && camera->shake_mag > 0);
     },
     spr_oldhud_face_landing, spr_oldhud_faceN_landing},
    {[](P& p) {
       return p.sprite == p.spr_victory ||
              is_one_of(p.state, {states::keyget, states::smirk, states::gottreasure}) ||
              (p.state == states::bossintro && p.sprite == spr_player_levelcomplete);
     },
     spr_oldhud_face_happy, spr_oldhud_faceN_happy},
    {[](P& p) { return is_one_of(p.sprite, {p.spr_machroll, p.spr_tumble, p.spr_backslide}); },
     spr_oldhud_face_rolling, {}},
    {[](P& p) {
       return is_one_of(p.state, {states::mach1, states::chainsaw, states::freefallprep, states::freefall,
                                  states::tackle, states::Sjump, states::slam, states::Sjumpprep, states::grab,
                                  states::punch, states::backkick, states::uppunch, states::shoulder});
     },
     spr_oldhud_face_action, spr_oldhud_faceN_action},
    {[](P& p) {
       return is_one_of(p.state, {states::mach2, states::climbwall, states::handstandjump, states::superslam}) ||
              is_one_of(p.sprite, {p.spr_dive, p.spr_machslideboost}) ||
              (p.character == "N" && p.state == states::pogo);
     },
     spr_oldhud_face_mach2, spr_oldhud_faceN_mach2},
    {[](P& p) { return p.state == states::mach3 && p.sprite == p.spr_crazyrun; }, spr_oldhud_face_crazyrun,
     spr_oldhud_faceN_crazyrun},
    {[](P& p) { return p.state == states::mach3 || p.sprite == p.spr_mach3boost; }, spr_oldhud_face_mach3,
     spr_oldhud_faceN_mach3},
    {[](P& p) {
       return is_one_of(p.state, {states::hurt, states::timesup, states::bombpep}) ||
              is_one_of(p.sprite, {p.spr_bombpepend, p.spr_fireassend}) ||
              (p.state == states::bossintro && is_one_of(p.sprite, {spr_player_bossintro, p.spr_idle}));
     },
     spr_oldhud_face_hurt, spr_oldhud_faceN_hurt},
    {[](P&) { return global.combo >= 3; }, spr_oldhud_face_combo, spr_oldhud_faceN_combo},
    {[](P& p) { return p.anger > 0; }, spr_oldhud_face_angry, spr_oldhud_faceN_angry},
    {[](P& p) { return is_one_of(p.sprite, {p.spr_hurtidle, p.spr_hurtwalk}); }, spr_oldhud_face_hurtwalk,
     spr_oldhud_faceN_hurtwalk},
    {[](P&) { return global.panic || global.skorvchallenge || global.miniboss; }, spr_oldhud_face_escape,
     spr_oldhud_faceN_panic},
    {[](P& p) { return p.sprite == p.spr_shotgunpullout; }, spr_oldhud_face_combo, spr_oldhud_faceN_combo},
    {[](P&) { return true; }, spr_oldhud_face_idle, spr_oldhud_faceN_idle},
};

static bool is_chef(P& player) { return player.character == "P" && player.isvavazuz; }

static Sprite face_of(P& player) {
  if (player.state == states::gameover) return spr_oldhud_face_gameover;
  const auto* camera = first<obj_camera>();
  const bool chef = is_chef(player);
  const bool heals = camera && camera->playerhealthup && camera->healthshaketime > 0;
  if (chef && heals) return spr_oldhud_face_happy;
  for (const auto& row : older_faces)
    if (Sprite face = chef ? row.face : row.faceN; face && row.test(player)) return face;
  return spr_oldhud_face_idle;
}

// ---- The upper left corner, and the time -------------------------------------------------------

void obj_oldhuddraw::create() {
  persistent = true;
  sprite = spr_oldhud_face_idle;  // all faces have as many frames as this one
  frame_speed = 0.35;
}

// The first picture of a room is drawn before the first `step` in it, so the score has to be hidden here, too.
void obj_oldhuddraw::room_start() {
  if (auto* camera = first<obj_camera>()) camera->visible = false;
}

void obj_oldhuddraw::step() {
  visible = hud_on() && hud_in_room();
  destroy_all<obj_negativenumber>();
  auto* camera = first<obj_camera>();
  const auto* player = first<obj_player1>();
  if (!camera || !player) return;
  depth = camera->depth + 1;
  camera->visible = false;
  camera->alpha = player->x < 200 && player->y < 200 ? 0.5 : 1;
}

static void draw_speed(P& player, double frame, double x, double y, double alpha) {
  constexpr int full = 5;
  constexpr double speed_a_step = 2.4;
  int step = 0;
  if (player.character == "N" && !player.isvavevar) {
    if (player.pogospeed >= 14) step = full;
    else if (player.pogospeed >= 10) step = 3;
  } else if (is_one_of(player.state, {states::mach1, states::mach2, states::mach3, states::climbwall,
                                      states::machslide, states::machroll, states::handstandjump})) {
    step = std::clamp(static_cast<int>((player.movespeed + tolerance) / speed_a_step), 0, full);
  }
  if (step == full) draw::sprite(spr_oldhud_speedbarfull, frame, x, y, {.alpha = alpha});
  else draw::sprite(spr_oldhud_speedbar, step, x, y, {.alpha = alpha});
}

static void draw_time() {
  if (!global.panic && !global.skorvchallenge && !global.miniboss && !global.timedgatetimer) return;
  constexpr int fill_a_second = 12;
  const int seconds = std::max(static_cast<int>(global.fill / fill_a_second), 0);
  char text[16];
  std::snprintf(text, sizeof text, "%d:%02d", seconds / 60, seconds % 60);
  draw::pen.font = lang_get_font("bigfont");
  draw::pen.align_x = draw::Align::centre;
  if (seconds <= 30) draw::pen.colour = {255, 0, 0};
  draw::text(draw::width() / 2.0 + chance_of_looks.whole(-1, 1), 32 + chance_of_looks.whole(-1, 1), text);
}

void obj_oldhuddraw::draw_screen() {
  const auto* player = first<obj_player1>();
  const auto* camera = first<obj_camera>();
  if (!player || !camera || gives_way()) return;
  const double seen = camera->alpha;
  if (global.pizzadelivery)
    draw::sprite(spr_oldhud_pizzahealth, 8 - std::clamp(global.hp, 0, 8), 220 + camera->healthshake, 80);
  draw::sprite(face_of(*player), frame, 80, 64, {.alpha = seen, .effect = clothes_of(*player)});
  draw_speed(*player, frame, 80, 128, seen);
  draw_time();
  if (global.key_inv) draw::sprite(spr_oldhud_key, 0, 40, 168, {.alpha = seen});
  draw::sprite(spr_oldhud_inventory, 0, 40, 168, {.alpha = seen});
}

// ---- Texts and pictures ------------------------------------------------------------------------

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
  for (const auto& [code, key] : words) {
    const std::string word = key ? lang_get_value(key) : "";
    for (std::size_t at = 0; (at = text.find(code, at)) != text.npos; at += word.size())
      text.replace(at, std::string_view(code).size(), word);
  }
  for (char& letter : text)
    if (letter >= 'a' && letter <= 'z') letter = static_cast<char>(letter - 'a' + 'A');
  return text;
}

void obj_oldhud::create() {
  persistent = true;
  sprite = spr_oldhud_tv_idle;
  frame_speed = 0.1;
  oldcombo = global.combo;
  if (auto* tv = first<obj_tv>()) tv->shownranka = tv->shownrankb = tv->shownrankc = tv->showtext = false;
}

void obj_oldhud::count_hurts(P& player) {
  hurt_again_ = false;
  if (player.is(traits::in_pain)) return;
  hurt_again_ = global.vavazuz_damage > hurtcountP || global.vavevar_damage > hurtcountG;
  hurtcountP = global.vavazuz_damage;
  hurtcountG = global.vavevar_damage;
}

void obj_oldhud::take_over_tips(P& player) {
  for (auto& tip : all<obj_transfotip>()) {
    const char* key = player.isvavevar ? "vavevarhurt" : "vavazuzhurt";
    const int count = player.isvavevar ? global.vavevar_damage : global.vavazuz_damage;
    if (tip.text != embed_value_string(lang_get_value(key), {count})) tv_shout(shouted(tip.text), 200);
    destroy(tip);
  }
}

void obj_oldhud::move_text() {
  if (showtext) {
    yi = std::max(std::min(yi, 600.0) - 5, 500.0);
  } else if (yi < 800) {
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
static const struct {
  int LevelGlobals::*cost;
  bool obj_tv::*shown;
  Sprite picture;
  const char* key;
} rank_news[] = {
    {&LevelGlobals::arank, &obj_tv::shownranka, spr_oldhud_tv_ranka, "shout_ranka"},
    {&LevelGlobals::brank, &obj_tv::shownrankb, spr_oldhud_tv_rankb, "shout_rankb"},
    {&LevelGlobals::crank, &obj_tv::shownrankc, spr_oldhud_tv_rankc, "shout_rankc"},
};

static const char* name_of(P& player) {
  if (player.isvavevar) return "name_vavevar";
  return is_chef(player) ? "name_vavazuz" : "name_dozav";
}

void obj_oldhud::choose_picture(P& player) {
  if (exists<obj_itspizzatime>()) {
    shout(lang_get_value("shout_exit"));
    return show(spr_oldhud_tv_escape, 0.25, 200);
  }
  if (auto* tv = first<obj_tv>(); tv && player.character == "P")
    for (const auto& news : rank_news)
      if (global.*news.cost > 0 && global.collect > global.*news.cost && !(tv->*news.shown)) {
        tv->*news.shown = true;
        shout(lang_get_value(news.key));
        return show(news.picture, 0, 200);
      }

  if (player.sprite == spr_player_levelcomplete) {
    chose = true;
    return show(spr_oldhud_tv_victory, 0.1, 50);
  }
  if (player.is(traits::in_pain)) {
    if (!chose) message = lang_get_value(concat("shout_hurt", chance_of_looks.whole(1, 4)));
    chose = showtext = true;
    return show(spr_oldhud_tv_hurt, 0.1, 50);
  }
  if (is_one_of(player.state, {states::timesup, states::ejected})) return show(spr_oldhud_tv_timesup, 0.1, 50);
  if (global.miniboss) return show(spr_oldhud_tv_idle, 0.1, 50);

  const int count = player.isvavevar ? hurtcountG : hurtcountP;
  if (hurt_again_ && count > 0 && count % 3 == 0) {
    shout(embed_value_string(lang_get_value("shout_hurtcount"), {lang_get_value(name_of(player)), concat(count)}));
    return show(chance_of_looks.one_of({spr_oldhud_tv_hurtcount1, spr_oldhud_tv_hurtcount2, spr_oldhud_tv_hurtcount3,
                                        spr_oldhud_tv_hurtcount4}),
                0.1, 150);
  }
  if (player.state == states::skateboard) {
    shout(lang_get_value("shout_sweet"));
    return show(spr_oldhud_tv_skateboard, 0.1, 50);
  }
  choose_calm_picture();
}

void obj_oldhud::choose_calm_picture() {
  const bool calm = sprite == spr_oldhud_tv_idle || sprite == spr_oldhud_tv_combo;
  if (global.combo > 0 && global.combotime > 0 && calm) {
    show(spr_oldhud_tv_combo, 0, alarm0);
    if (global.combo != oldcombo) frame = chance_of_looks.whole(0, 3);
    imageindexstore = std::min(global.combo - 1, 3);
  } else if (global.combotime <= 0 && sprite == spr_oldhud_tv_combo) {
    show(spr_oldhud_tv_comboend, 0, 50);
    frame = imageindexstore;
  } else if (current_room() == "Mainmenu") {
    show(spr_oldhud_tv_idle, 0.1, 2);
    showtext = global.title_slot > 0;
    if (showtext) message = embed_value_string(lang_get_value("shout_file"), {concat(global.title_slot)});
  }
}

void obj_oldhud::close_when_over() {
  const auto* tv = first<obj_tv>();
  const bool over = alarm0 > 0 && --alarm0 == 0;
  if (!over && !(tv && tv->alarms[obj_tv::shout_ends].left() == 1)) return;
  showtext = false;
  sprite = global.combo > 0 && global.combotime > 0 ? spr_oldhud_tv_combo : spr_oldhud_tv_idle;
  frame_speed = 0.1;
  imageindexstore = 0;
}

void obj_oldhud::step() {
  golf = false;
  visible = !room_facts().menu || current_room() == "Mainmenu";
  if (room_facts().tower && !global.panic) visible = false;
  const auto* player = first<obj_player1>();
  auto* tv = first<obj_tv>();
  if (!player || !tv) return;

  count_hurts(*player);
  take_over_tips(*player);
  depth = tv->depth + 1;
  message = tv->message;
  showtext = tv->showtext;
  move_text();
  alpha = player->y < 200 && player->x > room_width() - 200 ? 0.5 : 1;
  choose_picture(*player);
  if (player->state == states::keyget) {
    message = lang_get_value("shout_key");
    showtext = true;
    alarm0 = 50;
  }
  close_when_over();
  if (sprite == spr_oldhud_tv_idle) chose = false;
  break_lines();

  tv->message = message;
  tv->showtext = showtext;
  tv->visible = false;
  destroy_all<obj_combotitle>();
  destroy_all<obj_comboend>();
  oldcombo = global.combo;
}

// ---- Drawing -----------------------------------------------------------------------------------

void obj_oldhud::break_lines() {
  if (message == of_message_ && draw::width() == of_width_) return;
  of_message_ = message;
  of_width_ = draw::width();
  draw::pen.font = lang_get_font("bigfont");
  lines_.clear();
  std::size_t line = 0;  // where the last line begins
  for (const std::string& word : string_split(message, ' ')) {
    if (lines_.size() > line && draw::text_width(lines_.substr(line) + ' ' + word) > of_width_ - 80) {
      lines_ += '\n';
      line = lines_.size();
    }
    if (lines_.size() > line) lines_ += ' ';
    lines_ += word;
  }
}

void obj_oldhud::draw_screen() {
  if (gives_way()) return;
  draw::pen.font = lang_get_font("bigfont");
  draw::pen.align_x = draw::Align::centre;
  draw::pen.align_y = draw::Align::bottom;
  draw::text((draw::width() - screen_width) / 2.0 + xi + chance_of_looks.whole(-1, 1),
             draw::height() - screen_height + yi + 32, lines_);
  if (current_room() == "Mainmenu") return;

  const double x = draw::width() - 128, y = 74;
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
