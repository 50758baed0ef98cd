#include "story/films/ending.h"

#include "engine/app.h"
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/languages.h"
#include "frame/loadingscreen.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "input/read.h"
#include "player/core/player.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "story/films/credits.h"
#include "story/films/judgement.h"

DEFINE_KIND(obj_ending)
DEFINE_KIND(obj_endingcard)
DEFINE_KIND(obj_endingeffect)
DEFINE_KIND(obj_endingprop)

void start_Endingroom() {
  // The listener must hear this before the loading screen freezes it.
  if (savesystem().ini_str.text("Game", "finalrank", "none") == "none")
    notification_push(Notice::first_ending, {current_room()});
  obj_loadingscreen& screen = make<obj_loadingscreen>();  // it loads while the picture is white
  screen.group_arr = {"endinggroup", "baddiegroup", "bossgroup"};
  screen.offload_arr = {"hubgroup"};
  app::set_caption(lang_get_value("caption_ending"));
}
void start_Creditsroom() { app::set_caption(lang_get_value("caption_credits")); }

// ---- The cards, in their order -----------------------------------------------------------------

struct Card {
  const char* text = nullptr;    // its key in the language file
  int picture = -1;              // frame of spr_endingcard
  int if_not_revived = picture;  // its frame if the pillar was not revived
};
static constexpr Card cards[] = {
    {"credits_game"},        {"credits_music"},       {"credits_sfx"},         {"credits_duva"},
    {"credits_playtester1"}, {"credits_playtester2"}, {"credits_playtester3"}, {"credits_playtester4"},
    {.picture = 0},          {.picture = 1},          {.picture = 2},          {.picture = 3},
    {.picture = 4},          {.picture = 5},          {.picture = 6},          {.picture = 7, .if_not_revived = 8},
    {.picture = 9},          {.picture = 10},         {.picture = 11},         {.picture = 12},
    {"credits_sound"}};

// Where the fades end. Above 1 the picture is covered, so that it stays covered for a while.
static constexpr double covered_for_a_while = 2;

// ---- The tower sinks ---------------------------------------------------------------------------

void obj_ending::create() {
  for (auto& player : all<obj_player>()) player.state = states::titlescreen;
  draw::pen.font = lang_get_font("creditsfont");
  skiptext_ = scr_compile_icon_text(lang_get_value("menu_skip"));
  if (current_room() == "Creditsroom") state = shows_cards;
  else build_view();
}

void obj_ending::build_view() {
  make_introprop(spr_towerending_bg, 0, 0, -3);
  towerID = make_introprop(spr_towerending_tower, 468, 188, -5);
  make_introprop(spr_towerending, 0, 0, -7);
  make_introprop(spr_towerending_bosses, 0, 0, -8).spr_palette = spr_player_palette;
  make_introprop(spr_towerending_mrstick, 145, 345, -8);
  make_introprop(spr_towerending_vavevar, 369, 409, -8).spr_palette = spr_vavevar_palette;
  make_introprop(spr_towerending_vedir, 484, 386, -8);
  make_introprop(in_his_looks(spr_towerending_vavazuz), 288, 408, -9).spr_palette = chefs_palette();
}

void obj_ending::step() {
  scr_menu_getinput(*this);
  fade_sky();
  switch (state) {
    case sinks: return sink();
    case whitens: return whiten();
    case shows_cards: return show_cards();
    case waits: return wait_for_the_end();
    case darkens: return darken();
    case shows_end: return show_end();
    case darkens_again: return darken_again();
    case judges: return;
  }
}

void obj_ending::fade_sky() {
  if (auto* sky = layer_named("Backgrounds_sky2")) sky->alpha = std::min(bgalpha_, 1.0);
  bgalpha_ = Approach(bgalpha_, 0, 0.0003);
}

void obj_ending::sink() {
  if (!sound_event_instance_is_playing(snd_.event)) sound_event_instance_play(snd_.event);
  const double deepest = room_height() + 200;  // the height to which `hitY` sinks
  hitY = Approach(hitY, deepest, 1);
  const int tremble = chance_of_looks.whole(-1, 1);
  towerID->x = towerID->start_x + chance_of_looks.whole(-1, 1);
  towerID->y = std::max(hitY, towerID->start_y) + tremble;
  raise_dust();
  if (hitY == deepest && tremble == 0) state = whitens;
}

void obj_ending::raise_dust() {
  if (puffbuffer_ > 0) {
    --puffbuffer_;
    return;
  }
  if (hitY > room_height()) return;
  puffbuffer_ = 10 + chance_of_looks.whole(0, 15);
  auto& puff = make<obj_endingeffect>(towerID->x + chance_of_looks.whole(-48, 48), 259);
  puff.y += chance_of_looks.whole(-16, 16);
  puff.sprite = spr_towerending_puff;
  puff.frame_speed = 0.35;
  puff.depth = chance_of_looks.one_of({-4, -6});  // behind the tower, or in front of it
}

void obj_ending::whiten() {
  whitefade = Approach(whitefade, covered_for_a_while, 0.05);
  if (reached(whitefade, covered_for_a_while)) scr_room_goto(room_named("Johnresurrectionroom"));
}

// ---- The credits -------------------------------------------------------------------------------

void obj_ending::show_cards() {
  if (key_jump && !exists<obj_credits>()) skip_pictures();  // while the names run, the press is theirs
  if (!exists<obj_endingcard>()) begin_next_card();
  send_walkers();
}

static void show_text(const Card& next) {
  auto& card = make<obj_endingcard>(0, 0);
  card.text = lang_get_value_newline(next.text);
  std::ranges::replace(card.text, '%', '"');  // the credits write a quotation mark as %
}

// Shows a photograph, and the names beside it.
static void show_picture(const Card& next) {
  auto& card = make<obj_endingcard>(0, 0);
  card.picture_frame = global.johnresurrection ? next.picture : next.if_not_revived;
  card.alarms[0] = 1200;  // then it fades out
  if (exists<obj_credits>()) return;
  auto& names = make<obj_credits>(0, 0);
  names.skipped = [] {
    for (auto& ending : all<obj_ending>()) ending.skip_pictures();
  };
}

void obj_ending::begin_next_card() {
  if (credits_pos == std::size(cards)) {
    state = waits;
    return;
  }
  const Card& next = cards[credits_pos];
  if (next.text && exists<obj_credits>()) return;  // one text at a time
  ++credits_pos;
  if (next.text) show_text(next);
  else show_picture(next);
}

void obj_ending::skip_pictures() {
  if (credits_pos == 0 || cards[credits_pos - 1].text) return;
  while (credits_pos < std::size(cards) && !cards[credits_pos].text) ++credits_pos;
  for (auto& card : all<obj_endingcard>()) {
    card.fadeout = true;
    card.alarms[0].stop();
  }
}

// Shows that the film can be left, until it is, or until the music ends.
void obj_ending::wait_for_the_end() {
  send_walkers();
  const auto* music = first<obj_music>();
  const bool over = music && music->music && !sound_event_instance_is_playing(music->music->event);
  if (key_jump || over) state = darkens;
}

// ---- A card ------------------------------------------------------------------------------------

void obj_endingcard::create() {
  alpha = 0;
  depth = -50;
}

void obj_endingcard::step() {
  constexpr double rate = 0.03;
  if (fadeout) {
    alpha = Approach(alpha, 0, rate);
    text_alpha = Approach(text_alpha, 0, rate);
    if (sunk_to(text_alpha, 0)) remove(*this);
    return;
  }
  if (shows_text()) alpha = 1;
  if (!reached(alpha, 1)) alpha = Approach(alpha, 1, rate);
  else if (!reached(text_alpha, 1)) text_alpha = Approach(text_alpha, 1, rate);
  else if (!alarms[0].running()) alarms[0] = 150;  // then it fades out
}

void obj_endingcard::draw_screen() {
  if (!shows_text()) {
    draw::sprite(spr_endingcard, picture_frame, (draw::width() - screen_width) / 2,
                 (draw::height() - screen_height) / 2, {.alpha = alpha});
    return;
  }
  const double middle = draw::width() / 2.0, height = draw::height() / 2.0;
  const draw::Font* font = lang_get_font("creditsfont");
  draw::pen.font = font;
  const Point size{draw::text_width(text), draw::text_height(text)};
  shade_caption(middle, height - size.y / 2, size.x, size.y, text_alpha);  // walkers and the sun pass behind it
  draw::pen = {.alpha = text_alpha, .font = font, .align_x = draw::Align::centre, .align_y = draw::Align::centre};
  draw::text(std::floor(middle), std::floor(height), text);
  draw::pen = {};
}

// ---- Those who walk home -----------------------------------------------------------------------

static constexpr struct Walker {
  Sprite look;
  bool flies = false;
  double lower = 0;  // pixels
  double alpha = 1;
} walkers[] = {
    // The slime stands here twice, so that it is twice as likely.
    {spr_slimemove}, {spr_slimemove}, {spr_forknight_walk}, {spr_badrat_walk}, {spr_minijohn_walk},
    {spr_banditochicken_chase}, {spr_pepgoblin_walk}, {spr_swedishmonkey_walk}, {spr_pizzagoblin_walk},
    {spr_pizzard_walk}, {spr_farmerbaddie_walk}, {spr_farmerbaddie2_walk}, {spr_farmerbaddie3_walk},
    {spr_indiancheese_walk}, {spr_kentukykenny_walk}, {spr_spitcheese_idle}, {spr_noisey_walk}, {spr_patroller_walk},
    {spr_peasanto_walk}, {spr_pickle_walk}, {spr_pizzice_walk}, {spr_rancher_walk}, {spr_robot_walk},
    {spr_sausageman_walk}, {spr_shrimp_walk}, {spr_soldier_walk}, {spr_treasureguy_walk}, {spr_weenie_walk},
    {spr_weeniesquire_walk}, {spr_bazookabaddie_walk}, {spr_cheeserobot_walk}, {spr_coolpinea_walk},
    {.look = spr_tank_walk, .lower = 1}, {.look = spr_ghostknight_move, .alpha = 0.5},
    {.look = spr_pepbat_move, .flies = true}, {.look = spr_ufolive, .flies = true},
    {.look = spr_kentukybomber_move, .flies = true}, {.look = spr_ghoul_attack, .flies = true},
    {.look = spr_ancho, .flies = true},
};

void obj_ending::send_walkers() {
  if (spawn_buffer_ > 0) {
    --spawn_buffer_;
    return;
  }
  spawn_buffer_ = 180 + chance_of_looks.whole(-30, 40);
  for (int left = chance_of_looks.whole(1, 4); left > 0; --left) {
    auto& walker = make<obj_endingprop>(room_width() + 300 + chance_of_looks.whole(0, 100), 386);
    const Walker& who = walkers[chance_of_looks.whole(0, std::size(walkers) - 1)];
    walker.sprite = who.look;
    walker.spd = chance_of_looks.whole(3, 6);
    walker.frame_speed = 0.35;
    walker.scale_x = -1;
    if (who.flies) walker.y = chance_of_looks.whole(160, 288);
    walker.y += who.lower;
    walker.alpha = who.alpha;
  }
}

void obj_endingprop::step() {
  x -= spd;
  if (x < -2 * sprite->width) remove(*this);
}

// ---- The last picture --------------------------------------------------------------------------

void obj_ending::darken() {
  fade = Approach(fade, covered_for_a_while, 0.05);
  if (!reached(fade, covered_for_a_while)) return;
  state = shows_end;
  last_picture_stays_ = 100;
  make_introprop(in_his_looks(spr_theendshot), 0, 0, -9);
  make_introprop(spr_theendshot_granny, 540, 340, -9.5).frame_speed = 0.15;
}

void obj_ending::show_end() {
  fade = Approach(fade, 0, 0.05);
  if (last_picture_stays_ > 0) --last_picture_stays_;
  const bool pressed = input::any_pressed() || scr_checkanygamepad(player_device()) != no_button;
  if (pressed && last_picture_stays_ == 0 && sunk_to(fade, 0)) state = darkens_again;
}

void obj_ending::darken_again() {
  fade = Approach(fade, covered_for_a_while, 0.05);
  if (!reached(fade, covered_for_a_while)) return;
  state = judges;
  make<obj_endingrank>(0, 0);
  for (auto& walker : all<obj_endingprop>()) remove(walker);
  for (auto& prop : all<obj_introprop>()) remove(prop);
}

// ---- Fades and the hint ------------------------------------------------------------------------

void obj_ending::draw() {
  for (const auto& [colour, share] : {std::pair(white, whitefade), std::pair(black, fade)}) {
    draw::pen.colour = colour;
    draw::pen.alpha = std::min(share, 1.0);
    draw::rectangle(view.x, view.y, view.width, view.height);
  }
  draw::pen = {};
}

void obj_ending::draw_screen() {
  if (state != waits) return;
  draw::pen.font = lang_get_font("creditsfont");
  scr_draw_text_arr(16, draw::height() - 48, skiptext_);
  draw::pen = {};
}
