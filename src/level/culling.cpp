#include "level/culling.h"

#include "enemies/framework/arena.h"
#include "enemies/framework/spawners.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/hidden_objects.h"

DEFINE_KIND(obj_cullingsystem)

obj_cullingsystem::obj_cullingsystem()
    : object_arr{&obj_baddiecollisionbox::kind, &Collectible::kind, &obj_baddiespawner::kind} {}

using Culled = obj_cullingsystem::Culled;

// Wakes a sleeper that is near the view. Returns true if its record can go: the sleeper is awake, or gone.
static bool wake_if_near(const Culled& one, const Box& near) {
  if (one.ID.exists() && !one.box.touches(near)) return false;
  for (const AnyRef& sleeper : {one.ID, AnyRef(one.baddieID)})
    if (sleeper.exists()) wake(*sleeper.get());
  return true;
}

static void wake_what_is_near(std::vector<Culled>& culled, const Box& near) {
  std::erase_if(culled, [&](const Culled& one) { return wake_if_near(one, near); });
}

static auto first_from(std::vector<Culled>& sorted, int left) {
  return std::ranges::lower_bound(sorted, left, {}, [](const auto& one) { return one.box.left; });
}

// A room can have thousands of collectibles, so this looks only at those near the view.
static void wake_collectibles(std::vector<Culled>& sorted, const Box& near) {
  constexpr int widest = 128;  // pixels: the width of the widest collectible
  const auto begin = first_from(sorted, near.left - widest), end = first_from(sorted, near.right + 1);
  const auto done = std::remove_if(begin, end, [&](const Culled& one) { return wake_if_near(one, near); });
  sorted.erase(done, end);
}

// Collectibles in ice stay awake, because the ice may melt, and some enemies never sleep.
static bool may_sleep(Instance& one) {
  if (const auto* collectible = one.as<Collectible>()) return !collectible->in_ice();
  const auto* contact_box = one.as<obj_baddiecollisionbox>();
  return !contact_box || !contact_box->baddieID || contact_box->baddieID->may_sleep();
}

// Puts an instance to sleep and remembers where. An enemy sleeps and wakes together with its contact box.
void obj_cullingsystem::put_away(Instance& one) {
  Culled culled{one, one.extent(), {}};
  if (const auto* contact_box = one.as<obj_baddiecollisionbox>(); contact_box && contact_box->baddieID) {
    culled.baddieID = contact_box->baddieID;
    put_to_sleep(*contact_box->baddieID);
  }
  put_to_sleep(one);
  if (one.is<Collectible>()) collectibles.insert(first_from(collectibles, culled.box.left), culled);
  else cull_list.push_back(culled);
}

void obj_cullingsystem::step() {
  frames_to_first_check = std::max(frames_to_first_check - 1, 0);
  if (frames_to_first_check > 0) return;
  const Box near = view.box().grown(offset);
  wake_what_is_near(cull_list, near);
  wake_collectibles(collectibles, near);

  for (const Kind* kind : object_arr)
    for (Instance& one : all(*kind))
      if (one.outside(near) && may_sleep(one)) put_away(one);
}

// While the enemy sleeps, its contact box removes itself. Clearing `boundbox` lets the enemy make a new one on waking.
static void put_back_to_sleep(const AnyRef& held) {
  if (!held) return;
  if (auto* enemy = held.get()->as<obj_baddie>()) enemy->boundbox = false;
  put_to_sleep(*held.get());
}

void scr_deactivate_escape() {
  for (auto& area : all<obj_hiddenobject>())
    for (const AnyRef& held : area.deactivatedlist) put_back_to_sleep(held);
  for (auto& arena : all<obj_arenaspawn>()) {
    const bool fighting = arena.state == arena.wavestart || arena.state == arena.wavefight;
    for (auto& [wave, enemy] : arena.baddielist)  // only those of the wave that is being fought stay awake
      if (!fighting || wave != arena.wave) put_back_to_sleep(enemy);
  }
}
