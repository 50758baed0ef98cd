/*
 * Turns compact lists of names into one map from event path to sounds, built at the first lookup
 * and constant from then on. The order of building matters: the folders create the events with
 * sounds named after them, then the borrowed entries replace single sounds in those lists, and
 * last the sound test adds events that play sounds of the game. Lookups read the finished map, and
 * a name that is not in it gets a sound derived from the name itself. The check for missing files
 * walks the same map, so it sees the sounds after borrowing.
 */
#include "sound/event_table.h"

#include <algorithm>
#include <map>

#include "frame/utilities.h"

namespace {

// Every event, by folder, parted by blanks. "mach*4" has four sounds, "jump" has one. None has more than nine.
const struct {
  // A list that runs over several lines is one string, since adjacent literals are joined. The
  // blank before a closing quote therefore matters: without it the last name of one line and the
  // first of the next would become a single event. The key is folder, slash and event, so
  // "breakblock" may stand under both "misc" and "sfx/misc" without a clash. The same event twice
  // in one folder would keep just the later entry.
  const char *folder, *events;
} folders[] = {
    {"music", "credits*3 ending finalescape*3 finalrank*2 halloween2023*2 halloweenpause*3 hub*5 intro pause*3 "
              "pillarmusic pizzatime*3 rank*6 secretworld secretworldtitle timesup title tutorial"},
    {"music/boss", "dizirozad fakepep fakepepambient noise radoveva vigilante*2 zerodizaz*3"},
    {"music/lap", "Sound615"},
    {"music/w1", "entrance entrancesecret entrancetitle medieval*2 medievalsecret medievaltitle ruin*2 "
                 "ruinsecret ruintitle dungeon dungeonsecret dungeontitle"},
    {"music/w2", "desert*2 desertsecret deserttitle saloon saloonsecret saloontitle farm*2 farmsecret "
                 "farmtitle graveyard graveyardsecret graveyardtitle"},
    {"music/w3", "beach beachsecret beachtitle forest*3 forestsecret foresttitle golf golfsecret golftitle "
                 "space spacesecret spacetitle"},
    {"music/w4", "freezer*3 freezersecret freezertitle industrial*2 industrialsecret industrialtitle sewer "
                 "sewersecret sewertitle street*3 streetsecret streettitle"},
    {"music/w5", "chateau chateautitle finalhallway kidsparty kidspartychase*2 kidspartysecret "
                 "kidspartytitle war warsecret wartitle"},
    {"mod-music", "Sound614 pizzarushtitle"},
    {"misc", "breakblock"},
    {"QVMsfx", "combodie johnghostboo laughdistorted"},
    {"QVMsfx/difficulty", "lapdifficultymetal lapdifficultyredmetal lapdifficultywood"},
    {"sfx/antigrav", "bump end start"},
    {"sfx/barrel", "bump*7 slide slope start"},
    {"sfx/boxxed", "flap spin step"},
    {"sfx/cheese", "ball ground jump step"},
    {"sfx/dizirozad", "artdude groundpound groundpoundbump groundpoundjump knightappear knightslide "
                      "shoulderbash shrink statueappear statuedestroy turn"},
    {"sfx/duva", "cube doublejump down hook mortdead mortpickup mortslap side up"},
    {"sfx/ending", "johnending star towercollapse towercollapsetrack*3"},
    {"sfx/enemies", "alarm axethrow badrat banditochicken batwing burp cannongoblin charge cloneattack "
                    "comingoutground coughing demoncharge demonsuprise escapespawn fakesanta hamkuffgrab "
                    "homing johndead johnghost jumpscare kill killingblow minijohnpunch ninjakicks "
                    "noisegoblinbow pickledance piranha pizzardelectricity presentfall projectile "
                    "rancherpistol robotslapsteam stomp treasureguy tribaldance ufolivelaser"},
    {"sfx/fakepep", "bodyslam chase chasebegin deform flailing grab headoff headthrow mach reform step "
                    "superjump*2 superjumpclonerelease taunt"},
    {"sfx/firemouth", "dash jump start"},
    {"sfx/hub", "gusbrickfightball*2 gusrun"},
    {"sfx/intro", "pepvavevarintro"},
    {"sfx/kingghost", "loop move"},
    {"sfx/knight", "down lose slide start thunder"},
    {"sfx/misc", "Sound616 balloonpop beerbreak beerhit bellcollect blackoutpunch bossbeaten "
                 "bossdefeattonk bosskey bossvulnerable bottlepop breakblock*2 breakdance breakdancemusic "
                 "breakice breakicebig breakmetal bubblestation captaingoblincrosshair captaingoblinshoot "
                 "cardcollect cardflip checkpoint cheers clotheswitch collect collectgiantpizza collectpizza "
                 "collecttoppin computerswitch cow cowkick cross dashpad detransfo door elevatorsqueak "
                 "elevatorstart escaperumble explosion foundtreasure galloping gaterise golfbump golfjingle*4 "
                 "golfpunch halloweenpumpkin hamkuff*3 honkhonk instanttemp kashing kashingcombo keyunlock "
                 "lap2start lapenter loserace mine mrpinch*2 mrstickhat mushroombounce*3 pepbotkick "
                 "pepgusswitch pillarmusic piranhabite policesiren racestart rockbreak secretenter secretexit "
                 "secretfound sniff sniffbump spaceship superspring switchend switchstart taxibeep taximove "
                 "teleporterend teleporterstart thundercloud timerbegin timercount timerend "
                 "toppinhelp transfo trashjump1 trashjump2 ufo ventilator versusscreen waterslide "
                 "waterslidesplash watersplash windloop winrace"},
    {"sfx/monsters", "cheeseloop puppetfly robotstep sausagestep"},
    {"sfx/noise", "balloon bombbounce droptrap fightball*9 giantballoon1 giantballoon2 jetpackloop jetpackspin "
                  "jetpackstart machslide noisecrusher pogo skatealone skateloop skatestart skateturn spin "
                  "woag"},
    {"sfx/pep", "animatronic backslide bombbounce bombfuse box break bumpwall burn cheesefloor cheesejump "
                "cross crouchslide dive fireass freefall ghostintro ghostspeed*3 gotsupertaunt grabcancel "
                "gravecorpse gravecorpsestart groundpound hurt jetpackjump jump mach*4 "
                "mach2bump machroll machslideboost parry pistolshot pistolstart pizzapepper pray punch "
                "rampjump revolverBIGshot revolvercharge rollgetup screamboss shotgunload shotgunshot slip "
                "slipbump*8 slipend*3 spin splat step stepinshit superjump*3 superjumpcancel supertaunt "
                "suplexdash taunt tumble*3 uppercut"},
    {"sfx/pipe", "bump*4 end start"},
    {"sfx/rat", "deflate deflateeat grab grabeat ratbowling ratdead ratsniff"},
    {"sfx/ratmount", "ball groundpound mach*3 punch walljump1 walljump2"},
    {"sfx/ui", "angelmove back bombfuse comboup*2 fileselect*3 lightswitch percentagemove rankdown rankup "
               "select*3 slidermusic slidersfx slidersfxmaster step tvstatic tvswitch tvswitchback wartimer "
               "wartimerup"},
    {"sfx/vigilante", "bazookashoot bazookatrail cowdead cowstomp finalshot flamestart flamethrower ghostloop "
                      "mach1 order slide throw uzijump uziprep uzishoot"},
    {"sfx/voice", "brickok*3 divovugot dizirozadlaugh dizirozadscared dizirozadsnicker enemyrarescream*2 "
                  "fakepepnegative*2 fakepeppositive*3 fakepepscream gushurt*2 gusok*6 hurt*2 mrstick*3 "
                  "mrsticklaugh*2 muffledscream myea*4 noisenegative*2 noisepositive*4 noisescream ok "
                  "outtransfo*3 pig*3 pigphoto pizzagranny*3 transfo*3 vavazuzangryscream vavazuzangryscream2 "
                  "vigiangry vigiduel vigiintro yodeling zadivadaz*9"},
    {"sfx/weenie", "bump start"},
    {"sfx/zadivadaz", "beatdown bigpunch bigpunchstart cog finale*2 finaleexplosion fishing giantstomp "
                      "grablevel haywire jump medievalbringup medievalprojectile ratball recover spin step "
                      "swinging swingstart throw thunder tvbounce tvthrow uzi"},
    {"sfx/zerodizaz", "jump laugh moving open ram shower*5 spit"},
};

// Sounds without a file of their own: they are the same as a sound of another event.
const struct {
  // The full key, folder included, of an event that the folders above already list. A path that is
  // not there, or a number beyond the event's count, makes `at` throw while the table is being
  // built.
  const char* event;
  int number;  // of the sound in the event: 1 is the first, as in the names of files
  // The name of a sound, with underscores, and not an event path. It is looked up directly, so one
  // borrowed entry does not lead on to another. For example, number 2 of "music/credits" becomes
  // music_w3_golf, while number 1 stays music_credits_1.
  const char* sound;
} borrowed[] = {
    {"sfx/voice/myea", 1, "sfx_voice_outtransfo_2"},
    {"sfx/voice/myea", 2, "sfx_voice_outtransfo_3"},
    {"sfx/voice/gusok", 2, "sfx_ending_towercollapsetrack_3"},
    {"sfx/pep/punch", 1, "sfx_hub_gusbrickfightball_2"},
    {"mod-music/Sound614", 1, "music_lap3"},
    {"music/lap/Sound615", 1, "music_lap4"},
    {"sfx/misc/Sound616", 1, "music_lap5"},
    {"music/credits", 2, "music_w3_golf"},
    {"music/credits", 3, "music_tutorial"},
    {"music/finalescape", 1, "music_finalescape"},
    {"music/finalescape", 2, "music_oncemore"},
    {"music/finalescape", 3, "music_lap5"},
    {"music/finalrank", 1, "music_w4_street_3"},
    {"music/pause", 2, "music_rank_1"},
    {"music/pause", 3, "music_rank_2"},
    {"music/halloweenpause", 2, "music_rank_2"},
    {"music/halloweenpause", 3, "music_rank_1"},
};

// The tunes of the sound test, "music/soundtest/intro" and so on, and the sounds of the game that they play.
const struct {
  // The name is the last part of the event's path, and the sound is a sound name as in `borrowed`.
  // Each of these events has exactly one sound. It is shared with the game's own event, so
  // "music/soundtest/escape" and the first sound of "music/pizzatime" are both music_pizzatime_1.
  const char *name, *sound;
} sound_test[] = {
    {"intro", "music_intro"}, {"title", "music_title"}, {"tutorial", "music_tutorial"}, {"escape", "music_pizzatime_1"},
    {"lap", "music_pizzatime_3"}, {"lap3", "music_lap3"}, {"lapextra1", "music_lap4"}, {"lapextra2", "music_lap5"},
    {"hub1", "music_hub_1"}, {"hub2", "music_hub_2"}, {"hub3", "music_hub_3"}, {"hub4", "music_hub_4"},
    {"hub5", "music_hub_5"},
    {"entrance", "music_w1_entrance"}, {"medieval1", "music_w1_medieval_1"}, {"medieval2", "music_w1_medieval_2"},
    {"ruin1", "music_w1_ruin_1"}, {"ruin2", "music_w1_ruin_2"}, {"dungeon", "music_w1_dungeon"},
    {"dizirozad", "music_boss_dizirozad"},
    {"desert1", "music_w2_desert_1"}, {"desert2", "music_w2_desert_2"}, {"graveyard", "music_w2_graveyard"},
    {"farm1", "music_w2_farm_1"}, {"farm2", "music_w2_farm_2"}, {"saloon", "music_w2_saloon"},
    {"vigilante", "music_boss_vigilante_1"},
    {"beach", "music_w3_beach"}, {"forest1", "music_w3_forest_1"}, {"forest2", "music_w3_forest_2"},
    {"forest3", "music_w3_forest_3"}, {"golf", "music_w3_golf"}, {"space", "music_w3_space"},
    {"noise", "music_boss_noise"},
    {"sewer", "music_w4_sewer"}, {"industrial1", "music_w4_industrial_1"}, {"industrial2", "music_w4_industrial_2"},
    {"street1", "music_w4_street_1"}, {"street2", "music_w4_street_2"}, {"street3", "music_w4_street_3"},
    {"freezer1", "music_w4_freezer_1"}, {"freezer2", "music_w4_freezer_2"}, {"freezer3", "music_w4_freezer_3"},
    {"fakepep", "music_boss_fakepep"}, {"chateau", "music_w5_chateau"}, {"kidsparty", "music_w5_kidsparty"},
    {"war", "music_w5_war"}, {"finalboss1", "music_boss_zerodizaz_1"}, {"finalboss2", "music_boss_zerodizaz_2"},
    {"finalboss3", "music_boss_zerodizaz_3"}, {"finalescape", "music_finalescape"}, {"credits", "music_credits_1"},
};

using Table = std::map<std::string, std::vector<audio::Sound>, std::less<>>;

// Works on its own copy, so the caller's path stays as it is. Just the slashes change:
// "sfx/pep/jump" gives sfx_pep_jump, and the hyphen in "mod-music/pizzarushtitle" stays.
std::string file_name(std::string event) {
  std::replace(event.begin(), event.end(), '/', '_');
  return event;
}

// The sounds named after an event: `numbered` ones from 1 on, or a single one without a number.
std::vector<audio::Sound> own_sounds(const std::string& event, int numbered) {
  // The base name that all sounds of the event share. Borrowed sounds are also asked for under
  // this name at first, and are replaced later in `read_table`.
  const std::string file = file_name(event);
  // Zero stands for an event listed without a star. It is not the same as a count of one: "jump"
  // gives sfx_pep_jump, whereas "jump*1" would give sfx_pep_jump_1.
  if (numbered == 0) return {audio::sound_named(file)};
  std::vector<audio::Sound> sounds;
  // Counting up from 1 puts sound n at index n - 1. The borrowed entries rely on this, and so does
  // any behaviour that picks a sound by its place in the list.
  for (int i = 1; i <= numbered; ++i) sounds.push_back(audio::sound_named(file + "_" + std::to_string(i)));
  return sounds;
}

// Builds the whole table in three passes that must keep their order, because the second changes
// lists that the first has made. It looks up a sound for each name, whether or not a file exists
// for it.
Table read_table() {
  Table table;
  for (const auto& [folder, events] : folders)
    for (std::string_view word : string_split(events, ' ')) {
      const std::size_t star = word.find('*');
      // Without a star, `find` gives npos and `substr` takes the whole word. With one, it takes
      // the part before it: "mach*4" in "sfx/pep" becomes the key "sfx/pep/mach".
      const std::string event = std::string(folder) + "/" + std::string(word.substr(0, star));
      // Reads exactly one digit after the star, which is why a count cannot exceed nine. "mach*4"
      // gives '4' - '0' = 4, but "mach*12" would give 1 and the other sounds would be left out
      // without an error. A star must have a digit after it.
      const int numbered = star == word.npos ? 0 : word[star + 1] - '0';
      table[event] = own_sounds(event, numbered);
    }
  // Replaces single sounds and leaves the length of each list as it was. For {"sfx/voice/myea", 2,
  // ...} index 1 changes, and the other three of its four sounds stay. `at` is used instead of []
  // so that a misspelt event stops the building with an exception, rather than adding a new event
  // with an empty list.
  for (const auto& [event, number, sound] : borrowed) table.at(event).at(number - 1) = audio::sound_named(sound);
  // These events are new keys, so [] creates them here. An event of the same path from the folders
  // would be replaced as a whole.
  for (const auto& [name, sound] : sound_test)
    table[std::string("music/soundtest/") + name] = {audio::sound_named(sound)};
  return table;
}

// The static is filled at the first call, not at program start, so the first lookup must come when
// `audio::sound_named` can already be used. Later calls return the same map, and the reference
// stays valid until the program ends.
const Table& table() {
  static const Table read = read_table();
  return read;
}

}  // namespace

// The map's std::less<> compares a string_view with its keys directly, so no string is built for
// the lookup. The name must come without "event:/", or it will not be found.
bool is_listed(std::string_view name) { return table().contains(name); }

// Returns a copy, so a caller may change its list without touching the table. The list holds at
// least one sound in either case, because an unlisted name such as "sfx/new/thing" falls back to
// the single sound sfx_new_thing.
std::vector<audio::Sound> d_get_soundlist(std::string_view name) {
  if (auto found = table().find(name); found != table().end()) return found->second;
  return {audio::sound_named(file_name(std::string(name)))};
}

// Checks listed events only, in the order of their paths, since a map is sorted by key. An event
// whose files all exist adds no line, so an empty result means that none is missing.
std::vector<std::string> missing_sounds() {
  std::vector<std::string> lines;
  for (const auto& [event, sounds] : table()) {
    // Each missing name brings its own leading blank, which also parts the first one from the
    // path. If sounds 2 and 3 are missing, the line reads "event:/sfx/pep/mach sfx_pep_mach_2
    // sfx_pep_mach_3".
    std::string names;
    for (audio::Sound sound : sounds)
      if (!audio::has_file(sound)) names += " " + audio::name(sound);
    if (!names.empty()) lines.push_back("event:/" + event + names);
  }
  return lines;
}
