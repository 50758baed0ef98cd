-- People of the tower and its bosses, in the chef's moves.

local partner, slinger, thin_man, painter = person(builds.partner), person(builds.gunslinger), person(builds.sticks), person(builds.painter)
local keeper, copy, citizen, elder, trickster = person(builds.clockkeeper), person(builds.copy), person(builds.citizen), person(builds.elder), person(prankster)

-- ---- The gunslinger ----
actor("spr_playerV_", slinger, {airrevolver = "pistolshot", bodyslam = "bodyslamfall", bodyslamland = "bodyslamland", bodyslamprep = "bodyslamstart", bootsjump = "jump", bootsmove = "mach", crazyrun = "crazyrun", crouchmove = "crawl", dive = "dive", divekick = "crouchslide",
  divekickstart = "jumpdive1", dynamitethrow = "throw", hurt = "hurtjump", mach1 = "mach1", mach2boost = "machslideboost", mach3boost = "mach3boost", revolverend = "pistolidle", revolverhold = "pistolidle", revolvershoot = "pistolshot", revolverstart = "pistolintro", superjump = "superjump"})
actor("spr_vigilante_", slinger, {duel = "pistolidle", bazooka = "shotgunshoot", flamethrower = "firemouthidle", flamethrowerintro = "shotgunpullout", impatient = "3hpidle", intro1 = "idle", intro2 = "pistolintro", order = "parry1", uzi = "pistolshot", uziprepare = "pistolintro"})
for _, name in ipairs {"vigilanteNPC", "vigilanteunsure", "vigilanteunsure2", "vigilanteradoveva1", "vigilanteradoveva2"} do actor("spr_" .. name, slinger) end

-- ---- The prankster, at home and as a boss ----
actor("spr_noise_", trickster, {copyexplode = "panic", crusherfall = "fall", crusherjump = "jump", crusherland = "land", intro1 = "idle6", intro2 = "victory", intro3 = "parry1", phasetrans1 = "supertaunt1", vulnerable1 = "stunned", vulnerable1loop = "stunned", vulnerable2 = "facehurt", vulnerablesmile = "smirk"})
for name, move in pairs {noisevengeful1 = "3hpidle", noisevengeful2 = "idlefrown", noisewashingmachinetower = "idle6", noisebombspawner = "throw", noiseselect = "idle", noiseselected = "victory", bosskey_thief = "haulingwalk"} do actor("spr_" .. name, trickster, {[""] = move}) end

-- ---- The painter, who is a pepper ----
local large = sized(painter, 1.2)
actor("spr_dizirozad_", large, {charge = "charge", contemplate = "idle1", groundpound = "bodyslamfall", groundpoundland = "bodyslamland", groundpoundstart = "bodyslamstart", intro1 = "idle1", intro2 = "idle", intro3 = "3hpidle", intro3end = "rageidle", intro3loop = "rageidle",
  shoulderstart = "mach1", shoulderloop = "mach", shoulderturn = "machslide", shoulderturnloop = "machslide", shoulderhurt = "hurtjump", shoulderhurtstart = "hitwall", sour = "idlefrown", statues1 = "victory", throw = "throw", move = "move", hurtplayer = "punch"})
actor("spr_dizirozadvengeful", large)

-- ---- The clock keeper, who stands 78 below his origin ----
local tall = sized(keeper, 1.5, 78)
local blows = {}
for i = 1, 15 do blows["beatdown" .. i] = ({"hurt", "hurtjump", "bump", "hitwall", "stunned"})[i % 5 + 1] end
for look, move in pairs {bigpunch = "lungehit", giddy = "idle6", grabTV = "haulingstart", grabbox = "haulingstart", grabdynamite = "throw", grabgun = "shotgunpullout", grabitem = "haulingstart", haywire = "panic", haywireattack = "rageidle", intro1 = "idle", intro2 = "victory", intro3 = "3hpidle",
  intro4 = "supertaunt1", machinegun = "shotgunshoot", phase3_intro1 = "3hpidle", phase3_intro2 = "rageidle", phase3_intro3 = "rageidle", phase3flicker = "panic", phase3jump = "jump", phase3jumpland = "land", phase3jumpstart = "couchstart", phase3stunned = "stunned", phase3walk = "ragemove",
  phase3walkback = "ragemove", piledriver = "piledriver", piledriverfinal = "piledriver", pinup = "catched", stomp = "land", swinging = "swingding", swingingstart = "swingding", throwaway = "throw", ratballidle = "haulingidle", ratballthrow = "throw", ratballcatch = "grab"} do blows[look] = move end
actor("spr_zadivadaz_", tall, blows)

-- ---- Copies of the chef ----
for _, prefix in ipairs {"fakevavazuz_", "fakepep_", "pepclone_"} do
  actor("spr_" .. prefix, copy, {deform = "squished", deformdown = "squished", reform = "squished", flailing = "catched", flicker = "panic", gethead = "idle1", headless = like("idle", {head_size = 0}), grabattack = "finishingblow1", grabdash = "suplexdash", intro1 = "idle", intro2 = "walkfront", intro3 = "panic",
    intro4 = "idle", mach = "mach", stagger = "hurtwalk", superjump = "superjump", throwhead = "throw", vulnerable = "outofpizza3", chasewalk = "move", chaseidle = "idle", chasejump = "fall", chasejumpstart = "jump", chaseland = "land", chasefall = "fall", attack = "finishingblow1", death = "squished"})
end

-- ---- Thin men ----
for _, prefix in ipairs {"mrstick_", "radav_", "gatekeeper", "intro_radav1", "intro_radav2", "towerending_mrstick"} do actor("spr_" .. prefix, thin_man, {helicopterhat = "fall", shield = "parry2", tauntanim = "idle6", fly = "fall", refuse = "idlefrown", laugh = "idle6"}) end

