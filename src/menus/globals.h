#pragma once

// Tasks of an early edition.
struct MenuGlobals {
  bool KOVAcombo10 = false, KOVAdungeonbackup = false, KOVAknight = false, KOVAknighttaken = false,
       KOVAsecret = false, KOVAshotgunskorv = false, KOVAskorvsrank = false, KOVAsrank = false,
       KOVAtoppin = false, KOVAtreasure = false;
  int KOVAshotgunskorvnumber = 0;
};
