-- Sprites that are only collision shapes. The game never shows them, so they need no picture.

for name in ([[
  player_mask dizirozad_mask bouncingcow_mask crouchmask masknull wall baddieragehitbox bighitbox coolpineahitbox
  forkhitbox parryhitbox minijohn_hitbox peasanto_flamehitbox weeniesquire_hitbox pepgoblin_kickhitbox weenie_hitbox
  swordhitbox morthitbox car_solid mach3solid monstersolid monsterslope climbablewall hallway verticalhallway
  loophallway doormarker secrettile secrettrigger tiledestroy tutorialtrap hiddenobject hiddenobjecttrigger
  moving_hstop moving_vstop nosand supriseenemy supriseenemyarea pineapplemonsterzone tvtrigger score_set
  achievement_custom achievement_enemiesdead ventilator_mask horseyright tuberight minecart_rail lightsource
  morthitboxup
]]):gmatch "%S+" do
  if sprites["spr_" .. name] then sprites["spr_" .. name].unseen = 1 end
end
