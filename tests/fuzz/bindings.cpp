#include <cstdlib>

#include "input/bindings.h"
#include "input/icons.h"

// Bindings that can be read can also be used, and read back equal after writing.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const auto actions = qfn_input_deserialize({data, size});
  if (!actions) return 0;
  for (const qfn_input_action& action : *actions) qfn_get_icon(action);
  qfn_input_get(bind::player_jump).actions = *actions;
  qfn_input_update(0);
  const std::string text = qfn_input_serialize(*actions);
  if (qfn_input_serialize(*qfn_input_deserialize(text)) != text) std::abort();
  return 0;
}
