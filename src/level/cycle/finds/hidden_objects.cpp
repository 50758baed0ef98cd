#include "level/cycle/finds/hidden_objects.h"

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/partners.h"
#include "sprites.h"

DEFINE_KIND(obj_hiddenobject)
DEFINE_KIND(obj_hiddenobjecttrigger)

obj_hiddenobject::obj_hiddenobject() {
  sprite = spr_hiddenobject;
  visible = false;
}
std::string obj_hiddenobject::complaint() const { return missing_partner<obj_hiddenobjecttrigger>(trigger); }

static bool can_be_hidden(Instance& thing) {
  if (const auto* enemy = thing.as<obj_baddie>()) return !enemy->escape;  // pizza time brings those with `escape`
  return thing.is<obj_collect>() || thing.is<obj_bigcollect>();
}

// Puts its contents to sleep only now, not in `create`: first they need their own room start, in which used-up ones
// disappear and elites get their extra hit point. Sleepers get none.
void obj_hiddenobject::room_start() {
  activated = global.saveroom.holds(id());
  if (activated || !has_partner<obj_hiddenobjecttrigger>(trigger)) return;
  for (auto& thing : all_touching<Instance>()) {
    if (!can_be_hidden(thing)) continue;
    deactivatedlist.push_back(thing);
    put_to_sleep(thing);
  }
}

void obj_hiddenobject::reveal() {
  activated = true;
  // Empties `deactivatedlist`: at the end of a pause, everything on that list is put to sleep again.
  std::swap(shown, deactivatedlist);
  for (const AnyRef& held : shown)
    if (held.exists()) wake(*held.get());
  fade_in();
}

// Runs in every frame until the contents are fully visible.
void obj_hiddenobject::fade_in() {
  for (const AnyRef& held : shown)
    if (held.exists()) held.get()->alpha = fade;
  if (fade == 1) return shown.clear();
  fade = Approach(fade, 1, 0.025);
  alarms[fades_in] = 1;
}

void obj_hiddenobject::room_end() {
  if (activated) global.saveroom.add(id());
}

obj_hiddenobjecttrigger::obj_hiddenobjecttrigger() {
  sprite = spr_hiddenobjecttrigger;
  visible = false;
}
std::string obj_hiddenobjecttrigger::complaint() const { return missing_partner<obj_hiddenobject>(trigger); }

void obj_hiddenobjecttrigger::touch(obj_player&) {
  bool revealed = false;
  for (auto& area : all<obj_hiddenobject>()) {
    if (area.trigger != trigger || area.activated) continue;
    area.reveal();
    revealed = true;
  }
  if (revealed) sound_event_one_shot("event:/sfx/misc/collectgiantpizza");
}
