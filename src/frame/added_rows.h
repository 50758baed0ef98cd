#pragma once
// Lets a folder add rows to another folder's table, with a static object:
//
//   static const AddedRows<BossRow> older = {{.kind = &obj_bell::kind, .hits = 4}};
//
// All rows are there when the game starts. The table reads `AddedRows<BossRow>::all()` after its own rows.

#include <initializer_list>
#include <vector>

template <class Row>
struct AddedRows {
  AddedRows(std::initializer_list<Row> rows) { all().insert(all().end(), rows); }
  static std::vector<Row>& all() {
    static std::vector<Row> rows;
    return rows;
  }
};
