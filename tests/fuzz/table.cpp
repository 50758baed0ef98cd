#include "attic/tower/tables.h"
#include "tests/fuzz/target.h"

// Reads the input as a table of old rooms, and asks each thing in it whether it exists and where it leads.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  std::vector<std::string> faults;
  for (const TableRoom& room : read_table(std::string(data, size), "fuzzed.txt", faults))
    for (const TableThing& thing : room.things) {
      thing.exists_when.holds();
      thing.leads_to();
    }
  return 0;
}
