/*
 * Holds nine flags as plain data, each of which is false at first.
 */
#pragma once

// Tasks of an early edition.
struct MenuGlobals {
  bool KOVAcombo10 = false, KOVAdungeonbackup = false, KOVAknight = false, KOVAsecret = false,
       KOVAshotgunskorv = false, KOVAskorvsrank = false, KOVAsrank = false, KOVAtoppin = false,
       KOVAtreasure = false;
};
