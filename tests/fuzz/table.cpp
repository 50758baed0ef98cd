#include "attic/tower/tables.h"
#include "startup.h"

extern "C" int LLVMFuzzerInitialize(int*, char***) {
  set_up_game();
  return 0;
}

// Reads the input as a table of old rooms, and asks each thing in it what it holds and where it leads.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  std::vector<std::string> faults;
  for (const TableRoom& room : read_table(std::string(data, size), "fuzzed.txt", faults))
    for (const TableThing& thing : room.things) {
      thing.exists_when.holds();
      thing.leads_to();
    }
  return 0;
}
