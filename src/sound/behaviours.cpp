// How each event sounds. An event that is not listed plays one of its sounds once, equally loud everywhere. The events
// whose sound changes while they play are in phased.cpp, tracks.cpp and special.cpp.

#include <map>

#include "frame/utilities.h"
#include "sound/event_table.h"
#include "sound/phased.h"
#include "sound/sound_event.h"
#include "sound/special.h"
#include "sound/tracks.h"

using Settings = std::map<std::string, EventSettings, std::less<>>;  // by the event's name

// Each row gives one set of settings to all events in its string, and a field that it leaves out
// keeps its default. The compiler joins the literals of a long row into one string, so every
// literal but the last has to end with a blank; otherwise two names would run together into one.
// If a name stood in two rows, the later row would replace the settings of the earlier one, not
// add to them.
static const struct {
  // The named fields in a row have to follow the order in which `EventSettings` declares them, or
  // the row does not compile.
  EventSettings settings;  // sound_event.h explains each
  const char* events;      // parted by blanks
} steady_events[] = {
    // Heard everywhere, once
    {{.gain = 1.3}, "sfx/pep/rollgetup"},
    {{.gain = 1.1}, "sfx/pep/gotsupertaunt"},
    {{.pitch_vary = 0.15, .seconds = 0.4}, "sfx/misc/clotheswitch"},
    {{.pitch_vary = 0.15},
     "sfx/ui/angelmove sfx/zadivadaz/thunder sfx/voice/vigiduel sfx/voice/fakepepscream sfx/fakepep/taunt"},
    {{.gain = 1.2, .pitch_vary = 0.15}, "sfx/zadivadaz/beatdown"},
    {{.pitch_vary = 0.04}, "sfx/misc/elevatorsqueak sfx/pep/screamboss"},
    {{.pitch = 0.95, .pitch_vary = 0.15}, "sfx/voice/dizirozadsnicker sfx/voice/vigiangry"},
    {{.pitch = 1.05, .pitch_vary = 0.1}, "sfx/voice/dizirozadscared"},
    {{.pitch_vary = 0.06}, "sfx/pep/taunt"},
    {{.delay = 33}, "sfx/misc/versusscreen"},

    // Heard from their place in the room
    {{.placed = true},
     "sfx/voice/mrsticklaugh sfx/voice/pig sfx/voice/transfo sfx/voice/outtransfo sfx/noise/fightball "
     "sfx/pep/slipbump sfx/pep/slipend sfx/misc/toppinhelp sfx/rat/ratdead sfx/misc/thundercloud "
     "sfx/misc/kashing sfx/enemies/kill sfx/ratmount/ball sfx/enemies/noisegoblinbow sfx/misc/mrstickhat "
     "sfx/misc/ufo sfx/misc/teleporterstart sfx/enemies/projectile sfx/misc/piranhabite "
     "sfx/monsters/robotstep sfx/monsters/sausagestep sfx/enemies/piranha sfx/enemies/alarm sfx/hub/gusrun "
     "sfx/enemies/johnghost sfx/pep/machslideboost sfx/enemies/comingoutground sfx/enemies/batwing "
     "sfx/enemies/ninjakicks sfx/misc/sniffbump"},
    {{.placed = true, .together = true}, "sfx/misc/mushroombounce"},
    {{.placed = true, .pitch_vary = 0.05},
     "sfx/voice/noisepositive sfx/voice/noisenegative sfx/voice/fakepeppositive sfx/voice/fakepepnegative"},
    {{.placed = true, .pitch_vary = 0.1},
     "sfx/hub/gusbrickfightball sfx/misc/collect sfx/misc/bellcollect sfx/pep/hurt sfx/enemies/coughing "
     "sfx/enemies/escapespawn sfx/pep/parry sfx/antigrav/bump sfx/pep/step sfx/pep/stepinshit "
     "sfx/zadivadaz/uzi sfx/pep/punch"},
    {{.placed = true, .pitch_vary = 0.2},
     "sfx/voice/enemyrarescream sfx/voice/myea sfx/voice/hurt sfx/voice/gushurt sfx/voice/gusok "
     "sfx/voice/mrstick sfx/voice/brickok sfx/enemies/presentfall"},
    {{.placed = true, .pitch = 1.2, .pitch_vary = 0.1}, "sfx/pep/uppercut"},
    {{.placed = true, .pitch = 1.1, .pitch_vary = 0.1}, "sfx/voice/pizzagranny"},
    {{.placed = true, .gain = 2}, "sfx/barrel/bump"},
    {{.placed = true, .gain = 2.3}, "sfx/voice/zadivadaz"},
    {{.placed = true, .gain = 2.5}, "sfx/pipe/bump"},
    {{.placed = true, .fadeout = 10}, "sfx/zadivadaz/fishing"},
    {{.placed = true, .restarts = true}, "sfx/misc/explosion"},
    {{.placed = true, .restarts = true, .gain = 5}, "sfx/fakepep/superjumpclonerelease"},
    {{.placed = true, .looping = true},
     "sfx/pep/machroll sfx/rat/ratsniff sfx/enemies/axethrow sfx/enemies/tribaldance sfx/misc/halloweenpumpkin "
     "sfx/monsters/cheeseloop sfx/monsters/puppetfly sfx/enemies/homing sfx/misc/instanttemp "
     "sfx/zerodizaz/moving sfx/fakepep/chase sfx/kingghost/loop"},

    // Heard everywhere, until they are stopped: music, and long sounds
    {{.looping = true},
     "sfx/misc/breakdancemusic sfx/pep/cross sfx/pep/freefall sfx/misc/windloop sfx/misc/pillarmusic "
     "music/pillarmusic music/tutorial music/w5/finalhallway music/w1/entrancesecret "
     "music/w1/medievalsecret music/w1/ruinsecret music/w1/dungeonsecret music/w2/desertsecret "
     "music/w2/saloonsecret music/w2/farmsecret music/w2/graveyardsecret music/w3/beachsecret "
     "music/w3/forestsecret music/w3/golfsecret music/w3/spacesecret music/w4/freezersecret "
     "music/w4/industrialsecret music/w4/sewersecret music/w4/streetsecret "
     "music/w5/kidspartysecret music/w5/warsecret music/w1/dungeon music/w2/graveyard music/w2/saloon "
     "music/w3/beach music/w3/golf music/w3/space music/w4/sewer music/w5/chateau music/w5/kidsparty music/w5/war"},
    // The music of the third, the fourth and all later laps
    {{.looping = true, .restarts = true}, "mod-music/Sound614 music/lap/Sound615 sfx/misc/Sound616"},
    {{.looping = true, .gain = 1.25}, "music/boss/fakepep music/secretworld"},
    {{.looping = true, .rings = true}, "music/boss/noise"},
    {{.looping = true, .rings = true, .gain = 1.2}, "music/w1/entrance"},
};

// Spreads the rows into one entry for each event: "sfx/misc/elevatorsqueak sfx/pep/screamboss"
// becomes two entries, both with a `pitch_vary` of 0.04.
static Settings read_settings() {
  Settings all;
  for (const auto& [settings, events] : steady_events)
    for (const std::string& event : string_split(events, ' ')) {
      // Reports a misspelt name. Without this the mistake would go unnoticed, since the event that
      // was meant would simply play with the defaults.
      if (!is_listed(event)) complain("sound/behaviours.cpp: there is no event ", event);
      all[event] = settings;
    }
  return all;
}

static std::shared_ptr<sound_event> make_steady(std::string_view name) {
  // Built when the first steady event is made, then kept, so a wrong name in the table is not
  // reported before that. The map's `std::less<>` lets `find` take the `string_view` without
  // making a string of it.
  static const Settings all = read_settings();
  auto event = std::make_shared<sound_event>();
  // The cast assigns only the `EventSettings` part of the event and leaves the rest as it was
  // constructed. An event that is not in the table keeps its defaults.
  if (const auto found = all.find(name); found != all.end()) static_cast<EventSettings&>(*event) = found->second;
  return event;
}

// Asks the makers of changing sounds first and takes the first event that one of them returns. An
// empty pointer means that the maker does not know the name. A row in `steady_events` therefore
// has no effect on an event that one of these makers handles.
std::shared_ptr<sound_event> make_behaviour(std::string_view name) {
  for (auto make : {make_special, make_phased, make_layers})
    if (auto event = make(name)) return event;
  // Makes an event for any name, so the caller does not get an empty pointer.
  return make_steady(name);
}
