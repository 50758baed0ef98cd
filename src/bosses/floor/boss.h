#pragma once
// The parent of the live bosses: an enemy who takes several hits a phase, in a room of his own. What they all do
// stands here, once. A boss is made of
//
//   1. a row in table.cpp for the enemies' framework (his looks), and one in `boss_rows`, with his numbers;
//   2. a class, `struct obj_noiseboss : Boss`, with what nobody else does:
//
//        run_state    the scripts of his own states. `default: Boss::run_state()` has the others: hit, stun, grabbed,
//                     the last blow, the intro
//        open         he can be struck now. The rest follows: he is invincible else, blinks and chimes while he is
//        hurts        who touches him is hurt now, and `has_hurt` says what that does to himself
//        watch        what he looks out for in every frame, whatever he does: the next phase, a trap, his sounds
//        arenaintro   his entrance; `hold_players` and `begin_fight` do the rest of it
//
//   3. his room: a row in rooms/current/bosses.cpp, which tells the controller the pictures of his card and his bar.
//
// A hit is the end of a flight, not the blow. The player grabs or strikes who is open, and he flies off; where that
// ends the framework takes one of `elitehit`. So:
//
//   - `destroyed()` also runs for each hit, since each has the noise of a death. He is gone only if `elitehit` is 0
//     and he is `destroyable`.
//   - `wastedhits`, the hits of this phase, is taken before his script runs. What goes by it (which attack, whether
//     the phase is over) sees a hit one frame later. `was_hit` is the moment itself.
//   - Then he hops and flickers. His walk begins with `if (recovers()) return;`, and nobody can touch him until that
//     is over. Every third hit of a fight drops a health card.
//   - The last hit of a phase may be a scene (`ends_in_scene`): he is not open then, but blinks all the same, and the
//     player's own touch begins it. It is the zoom of `scr_boss_do_hurt_phase2`, unless `last_touch` does another.
//
// Bosses are never drawn lower than they are, as other stunned enemies are: in all their pictures the feet stand on
// the floor. Walls do not kill them. Their animations run at 0.35 whatever a script says, unless `keeps_frame_speed`.

#include "bosses/floor/spotlight.h"
#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

struct BossRow {
  const Kind* kind = nullptr;
  int hits = 1;            // that a phase takes
  Sprite enters;           // his look before his entrance,
  Sprite waits;            // in the short one,
  Sprite hops;             // and after a hit
  bool lit = true;         // by a spotlight, until the fight begins
  bool zadivadaz = false;  // fought on the tower's roof
  int cooldown = 40;       // frames of walking until his first attack
  double brake = 0.25, hop_brake = 0.5;  // how fast he stops on the ground, and more at each hop
  double hop_dust = 0;                   // pixels below him where a hop raises dust
  int rest[2] = {0, 0};                  // frames from there to his next attack, by phase
  const char* cry = nullptr;             // when he is hit,
  int cries = 25;                        // in so many and one of 101 cases
  double card_from = -15;                // where a health card falls in
  struct {
    States in;
    int every;  // frames
  } copies[2] = {};  // red ones, that he leaves behind
  const char* layers[4] = {"Backgrounds_1"};  // of his room, that he changes
};
const BossRow& boss_row(const Kind& kind);
Breed boss(Breed breed);  // with what the framework spares all bosses

struct Boss : obj_baddie {
  KIND(Boss, obj_baddie)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)

  const BossRow* row = nullptr;
  int phase = 1;
  int hits = 1;                // that this phase takes
  int wastedhits = 0;
  int prevhp = 0;
  int cooldown = 0;            // frames of walking until he attacks
  int flickertime = 0;         // blinks that are left of a hit
  bool touchedground = false;  // they count from his first hop on
  bool savedthrown = false;    // was thrown in this stun, which ends where he lands
  bool skipintro = false;      // the player has seen it
  bool zadivadaz = false;      // fought on the tower's roof: a grab is many blows, which his bar counts
  int zadivadaz_maxsubhp = 3, zadivadaz_subhp = 3;  // the parts of a hit that they take off it
  double camzoom = 1;
  int introbuffer = 80;
  Ref<obj_bossspotlight> spotlightID;

  // ---- What each has of his own ----------------------------------------------------------------
  virtual bool open() const { return false; }
  virtual bool hurts() const { return false; }
  virtual bool can_be_parried() const { return hurts(); }
  virtual void has_hurt(obj_player&) {}
  virtual void watch() {}
  virtual void was_hit() {}
  virtual void recoil();                                // of a hit: hops and flickers
  virtual void fell_down() {}                           // where a flight has ended, before he gets up
  virtual bool ends_in_scene() const { return false; }  // the next hit does
  virtual void last_touch(obj_player& player) { scr_boss_do_hurt_phase2(player); }
  virtual bool blinks() const { return open() && flickertime <= 0; }
  virtual bool chimes() const { return true; }
  virtual bool glows() const { return false; }          // once he has lost a phase
  virtual int blows() const { return 20 - 2 * elitehit; }  // that follow a grab on the tower's roof
  virtual void arenaintro() {}
  virtual int boss_func() const { return elitehit; }    // how many pips his bar has left
  virtual bool hides_bars() const { return false; }
  virtual bool leaves_key() const { return true; }

  // ---- What he can use -------------------------------------------------------------------------
  obj_player1& target() const { return *first<obj_player1>(); }
  int way_to_target() const { return sign(target().x - x); }
  bool wall_ahead(double by) const;         // neither a slope nor what breaks
  bool recovers();                          // part of his walk: true as long as a hit is felt
  void start_phase(int next);               // with all hits, and a moment's stop
  void throw_pieces(Sprite pieces) const;   // four, all around him
  void flash_backdrop() const;              // the layer "Backgrounds_1", for 5 frames
  void set_backdrop(const char* layer, Sprite picture, double hspeed = 0) const;
  static void music_state(double state);

  void zoom(double size);            // the view goes with it
  static void end_wound(obj_player& player);

  // The player's part in an entrance: still, where he came in. In step with the boss he shows `pose`, or goes on with
  // what he does: he stares, screams, and calms down.
  virtual void hold_players(Sprite pose = {}) const;
  void begin_fight(Sprite pose = {});  // the light opens, and they are free: at once, or after that pose

  // ---- What all do -----------------------------------------------------------------------------
  void scr_boss_grabbed();
  void scr_boss_genericintro(Sprite look);
  int pips_of_many_blows() const;
  void scr_boss_do_hurt_phase2(obj_player& player, int build_up = 100);
  void scr_boss_phase1hurt();
  virtual void struck_down() {}  // by that last blow
  void be_shot_down(Sprite look);  // by the revolver instead,
  bool hangs_on_shot();            // and for as long as the view is close: part of his `phase1hurt`

  void create() override;
  std::string complaint() const override;  // what his arena lacks; a child adds his own
  void room_start() override;
  void room_end() override;
  void step() override;
  void run_state() override;
  void decide() override;
  void destroyed() override;
  void alarm(int which) override;
  virtual void touch(obj_player& player);
  void touch(obj_parryhitbox& parry) {
    if (can_be_parried()) parry.parry(*this);
  }
  void scr_enemy_hit() override;
  void scr_enemy_grabbed() override { scr_boss_grabbed(); }
  double lowered() const override { return 0; }

 protected:
  enum Alarms { copy = rage_copy, flash_on = own_alarm, flicker };  // 7 to 11 are his own

 private:
  int buildup_ = 0, flashbuffer_ = 0;  // frames until the last blow, and until the star before it
  Ref<obj_player> buildup_playerID_;

  void notice_hit();
  void boss_hurt_vavevar();
  void blink();
  void leave_copies();
  void be_struck_down(obj_player& player);
};
