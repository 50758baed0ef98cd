#include "sound/event_table.h"

#include <string>

#include "frame/utilities.h"

namespace {

// Every event, by folder. "mach*4" has four sounds.
const struct {
  const char *folder, *events;
} folders[] = {
    {"music", "credits*3 ending finalescape finalrank*2 halloween2023*2 halloweenpause*3 hub*5 intro pause*3 "
              "pillarmusic pizzatime*3 rank*6 secretworld secretworldtitle timesup title tutorial"},
    {"music/boss", "dizirozad fakepep fakepepambient noise radoveva vigilante*2 zerodizaz*3"},
    {"music/lap", "Sound615"},
    {"music/soundtest", "intro title tutorial escape lap lap3 lapextra1 lapextra2 hub1 hub2 hub3 hub4 hub5 "
                        "entrance medieval1 medieval2 ruin1 ruin2 dungeon dizirozad desert1 desert2 graveyard "
                        "farm1 farm2 saloon vigilante beach forest1 forest2 forest3 golf space noise sewer "
                        "industrial1 industrial2 street1 street2 street3 freezer1 freezer2 freezer3 fakepep "
                        "chateau kidsparty war finalboss1 finalboss2 finalboss3 finalescape credits"},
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

// Events that play a sound of another event in place of one of their own.
const struct {
  const char* event;
  int place;  // among the event's own sounds, from 1
  const char* sound;
} borrowed[] = {
    {"sfx/voice/myea", 1, "sfx_voice_outtransfo_2"},
    {"sfx/voice/myea", 2, "sfx_voice_outtransfo_3"},
    {"sfx/voice/gusok", 2, "sfx_ending_towercollapsetrack_3"},
    {"sfx/pep/punch", 1, "sfx_hub_gusbrickfightball_2"},
    {"mod-music/Sound614", 1, "music_lap3"},
    {"music/lap/Sound615", 1, "music_lap4"},
    {"sfx/misc/Sound616", 1, "music_lap5"},
    {"music/soundtest/lap3", 1, "music_lap3"},
    {"music/soundtest/lapextra1", 1, "music_lap4"},
    {"music/soundtest/lapextra2", 1, "music_lap5"},
    {"music/credits", 2, "music_w3_golf"},
    {"music/credits", 3, "music_tutorial"},
    {"music/finalrank", 1, "music_w4_street_3"},
    {"music/pause", 2, "music_rank_1"},
    {"music/pause", 3, "music_rank_2"},
    {"music/halloweenpause", 2, "music_rank_2"},
    {"music/halloweenpause", 3, "music_rank_1"},
    {"music/soundtest/intro", 1, "music_intro"},
    {"music/soundtest/title", 1, "music_title"},
    {"music/soundtest/tutorial", 1, "music_tutorial"},
    {"music/soundtest/escape", 1, "music_pizzatime_1"},
    {"music/soundtest/lap", 1, "music_pizzatime_3"},
    {"music/soundtest/hub1", 1, "music_hub_1"},
    {"music/soundtest/hub2", 1, "music_hub_2"},
    {"music/soundtest/hub3", 1, "music_hub_3"},
    {"music/soundtest/hub4", 1, "music_hub_4"},
    {"music/soundtest/hub5", 1, "music_hub_5"},
    {"music/soundtest/entrance", 1, "music_w1_entrance"},
    {"music/soundtest/medieval1", 1, "music_w1_medieval_1"},
    {"music/soundtest/medieval2", 1, "music_w1_medieval_2"},
    {"music/soundtest/ruin1", 1, "music_w1_ruin_1"},
    {"music/soundtest/ruin2", 1, "music_w1_ruin_2"},
    {"music/soundtest/dungeon", 1, "music_w1_dungeon"},
    {"music/soundtest/dizirozad", 1, "music_boss_dizirozad"},
    {"music/soundtest/desert1", 1, "music_w2_desert_1"},
    {"music/soundtest/desert2", 1, "music_w2_desert_2"},
    {"music/soundtest/graveyard", 1, "music_w2_graveyard"},
    {"music/soundtest/farm1", 1, "music_w2_farm_1"},
    {"music/soundtest/farm2", 1, "music_w2_farm_2"},
    {"music/soundtest/saloon", 1, "music_w2_saloon"},
    {"music/soundtest/vigilante", 1, "music_boss_vigilante_1"},
    {"music/soundtest/beach", 1, "music_w3_beach"},
    {"music/soundtest/forest1", 1, "music_w3_forest_1"},
    {"music/soundtest/forest2", 1, "music_w3_forest_2"},
    {"music/soundtest/forest3", 1, "music_w3_forest_3"},
    {"music/soundtest/golf", 1, "music_w3_golf"},
    {"music/soundtest/space", 1, "music_w3_space"},
    {"music/soundtest/noise", 1, "music_boss_noise"},
    {"music/soundtest/sewer", 1, "music_w4_sewer"},
    {"music/soundtest/industrial1", 1, "music_w4_industrial_1"},
    {"music/soundtest/industrial2", 1, "music_w4_industrial_2"},
    {"music/soundtest/street1", 1, "music_w4_street_1"},
    {"music/soundtest/street2", 1, "music_w4_street_2"},
    {"music/soundtest/street3", 1, "music_w4_street_3"},
    {"music/soundtest/freezer1", 1, "music_w4_freezer_1"},
    {"music/soundtest/freezer2", 1, "music_w4_freezer_2"},
    {"music/soundtest/freezer3", 1, "music_w4_freezer_3"},
    {"music/soundtest/fakepep", 1, "music_boss_fakepep"},
    {"music/soundtest/chateau", 1, "music_w5_chateau"},
    {"music/soundtest/kidsparty", 1, "music_w5_kidsparty"},
    {"music/soundtest/war", 1, "music_w5_war"},
    {"music/soundtest/finalboss1", 1, "music_boss_zerodizaz_1"},
    {"music/soundtest/finalboss2", 1, "music_boss_zerodizaz_2"},
    {"music/soundtest/finalboss3", 1, "music_boss_zerodizaz_3"},
    {"music/soundtest/finalescape", 1, "music_finalescape"},
    {"music/soundtest/credits", 1, "music_credits_1"},
};

using Table = std::map<std::string, std::vector<audio::Sound>, std::less<>>;

std::string file_name(std::string event) {
  std::replace(event.begin(), event.end(), '/', '_');
  return event;
}

// The sounds named after an event: `numbered` ones from 1 on, or a single one without a number.
std::vector<audio::Sound> own_sounds(const std::string& event, int numbered) {
  const std::string file = file_name(event);
  if (numbered == 0) return {audio::sound_named(file)};
  std::vector<audio::Sound> sounds;
  for (int i = 1; i <= numbered; ++i) sounds.push_back(audio::sound_named(file + "_" + std::to_string(i)));
  return sounds;
}

Table read_table() {
  Table table;
  for (const auto& [folder, events] : folders)
    for (std::string_view word : string_split(events, ' ')) {
      const std::size_t star = word.find('*');
      const std::string event = std::string(folder) + "/" + std::string(word.substr(0, star));
      table[event] = own_sounds(event, star == word.npos ? 0 : word[star + 1] - '0');
    }
  for (const auto& [event, place, sound] : borrowed) table[event][place - 1] = audio::sound_named(sound);
  return table;
}

const Table& table() {
  static const Table read = read_table();
  return read;
}

}  // namespace

std::vector<audio::Sound> d_get_soundlist(std::string_view name) {
  if (auto found = table().find(name); found != table().end()) return found->second;
  return {audio::sound_named(file_name(std::string(name)))};
}

std::vector<std::string> missing_sounds() {
  std::vector<std::string> lines;
  for (const auto& [event, sounds] : table()) {
    std::string names;
    for (audio::Sound sound : sounds)
      if (!audio::has_file(sound)) names += " " + audio::name(sound);
    if (!names.empty()) lines.push_back("event:/" + event + names);
  }
  return lines;
}
