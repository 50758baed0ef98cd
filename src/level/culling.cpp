#include "level/culling.h"

#include <algorithm>
#include <utility>

#include "enemies/framework/arena.h"
#include "enemies/framework/spawners.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/hidden_objects.h"

DEFINE_KIND(obj_cullingsystem)

// ---- Far from the view -------------------------------------------------------------------------

obj_cullingsystem::obj_cullingsystem()
    : object_arr{&obj_baddiecollisionbox::kind, &Collectible::kind, &obj_baddiespawner::kind} {}

using Culled = obj_cullingsystem::Culled;

// Goes through a list's records from `begin` to `end`, wakes the sleepers that are near the view, and drops their
// records. An enemy whose contact box is gone wakes anywhere.
static void wake_near(const Box& near, std::vector<Culled>& list, auto begin, auto end) {
  const auto sleeps_on = [&](const Culled& one) { return one.ID.exists() && !one.box.touches(near); };
  const auto woken = std::stable_partition(begin, end, sleeps_on);
  for (auto one = woken; one != end; ++one)
    for (const AnyRef& sleeper : {one->ID, AnyRef(one->baddieID)})
      if (sleeper.exists()) wake(*sleeper.get());
  list.erase(woken, end);
}

static auto first_from(std::vector<Culled>& sorted, int left) {
  return std::ranges::lower_bound(sorted, left, {}, [](const auto& one) { return one.box.left; });
}

// Collectibles in ice stay awake, because the ice may melt, and some enemies never sleep.
static bool may_sleep(Instance& one) {
  if (const auto* collectible = one.as<Collectible>()) return !collectible->in_ice();
  const auto* contact_box = one.as<obj_baddiecollisionbox>();
  return !contact_box || !contact_box->baddieID || contact_box->baddieID->may_sleep();
}

// Puts an instance to sleep and remembers where. An enemy sleeps and wakes together with its contact box.
void obj_cullingsystem::put_away(Instance& one) {
  Culled culled{.ID = one, .box = one.extent(), .baddieID = {}};
  if (const auto* contact_box = one.as<obj_baddiecollisionbox>(); contact_box && contact_box->baddieID) {
    culled.baddieID = contact_box->baddieID;
    put_to_sleep(*contact_box->baddieID);
  }
  put_to_sleep(one);
  if (one.is<Collectible>()) collectibles.insert(first_from(collectibles, culled.box.left), culled);
  else cull_list.push_back(culled);
}

void obj_cullingsystem::step() {
  if (std::exchange(is_new, false)) return;
  const Box near = view.box().grown(offset);
  wake_near(near, cull_list, cull_list.begin(), cull_list.end());
  // A room can have thousands of collectibles, so look only at those that may reach into the area.
  constexpr int widest = 128;  // pixels: no collectible is wider
  wake_near(near, collectibles, first_from(collectibles, near.left - widest),
            first_from(collectibles, near.right + 1));

  for (const Kind* kind : object_arr)
    for (Instance& one : all(*kind))
      if (one.outside(near) && may_sleep(one)) put_away(one);
}

// ---- After a pause -----------------------------------------------------------------------------

void scr_deactivate_escape() {
  for (auto& area : all<obj_hiddenobject>())
    for (const AnyRef& held : area.deactivatedlist)
      if (held) put_to_sleep(*held.get());
  for (auto& arena : all<obj_arenaspawn>()) {
    const bool fighting = arena.state == arena.wavestart || arena.state == arena.wavefight;
    for (const auto& enemy : arena.baddielist) {
      if (!enemy) continue;
      const bool is_in_the_fight = fighting && enemy->wave == arena.wave;
      if (!is_in_the_fight) put_to_sleep(*enemy);
    }
  }
}
