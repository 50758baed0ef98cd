#include "input/bindings.h"

#include "input/icons.h"
#include "tests/fuzz/target.h"

// Reads the input as the stored keys of the jump. Keys that can be read can also be shown, pressed and stored again.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const auto actions = qfn_input_deserialize({data, size});
  if (!actions) return 0;
  qfn_input_get(bind::player_jump).actions = *actions;
  qfn_get_icons(bind::player_jump);
  constexpr int first_pad = 0;
  qfn_input_update(first_pad);
  const std::string stored = qfn_input_serialize(*actions);
  const auto again = qfn_input_deserialize(stored);
  demand(again && qfn_input_serialize(*again) == stored, "stored keys read back as they were written");
  return 0;
}
