/** Keys of the panels that the game opens, by the folder of their layouts in "MorvBundle". */
const live = {
  'Fight/': 'CombatSkillList',
  'Castle/wall/': 'WallSkillLevelUpProp WallSkillDescUI',
  'Castle/': 'WallSelectUINew WallUpgradeStarUINew',
  'prefab/combat/Bullet/': 'WallBtn',
  'lineup/': 'lineupmain lineupUpgrade lineupSynthetic',
  'Equip/': 'EquipReplaceMask2 equipCleaning3 EquipDisassemble EquipActivateSucceedUI equipUpgrade',
  'teamraid/': 'teamraidmain teamraidPlan teamraidTask teamraidTaskReward teamraidAd',
  'chat/': 'chatExternalMain',
  'pvpElite/': 'pvpEliteMain pvpEliteApply pvpTip',
  'friend/': 'friendMian friendApply friendReceive friendBlack',
  'GM/': 'bag Unfinished GM',
  'Main/': 'playerTitleInfo userFKUI',
  'Circle/': 'CircleMain CircleBreak CircleStar',
  'Activity/morv/': 'morvmain morvTips morvSelect morvSelectCard phantomTips',
  'Common/': 'CommonTips2 CommonItemFrom CommonCountRestricted',
  'prefabs/acom/': 'Tips3',
  'acom/': 'Tips4 TipsCost TipsNoItem Loading2 playerHeadM rewardPop rewardPopOld rewardPopYrj rule Dialog',
  'playerInfo/': 'playerOtherInfo',
  'prefabs/playerInfo/': 'playerHeadMInfo',
  'Activity/labourDay/': 'labourDayMain labourDayItembuy',
  'shop/':
    'firstGiftSelect firstgiftselectItem shopCardItem1 shopCardItem2 shopCardTips shopGiftUI shopGiftItem rewardBox shopListItem shopItem2Box boxRewardPop physicalBuyPop shopWishPop shopWishItem shopHeroGL shopGiftItemNew monthCardPop1 firstGift firstGiftNew firstGiftItem giftInShop giftInShopSelect dayTeQuGift useCard physicalPop1 physicalPop2',
  'Base/': 'item',
  'Activity/specialOffer/': 'monthCardPop',
  'Activity/activity/':
    'activityUI activityItem activityStriveReward activityStriveRewardItem activityStriveRankItem coinAd activityTaskUI limitActivityUI limitActivityItem',
  'Activity/skillResearch/': 'skillResearch skillResearchInfo skillResearchSelect skillResearchShop',
  'Activity/xrhl/': 'xrhl tslb tslbUI',
  'sysOpen/': 'SysOpenUI',
  'Castle/factory/': 'factory factoryup factoryProps factoryHero patrolReward factoryPatrol',
  'Activity/password/': 'passbuy zltips passLevelbuy',
  'prefabs/equip/': 'equipItem gemItem',
  'hotupdate/': 'hotupdate',
  'Hero/':
    'heromain heroTipsInfo heroTpSuccess heroUpSuccess heroHead heroListItemXX heroGet heroGetS heroInfoShop',
  'Activity/fund/': 'fundItem fundTypeItem fundBuy',
  'rank/': 'rankMain rankItem',
  'Bag/': 'ItemBoxDetail',
  'guild/':
    'guildmain guildNot guildReqInfo guildCreate guildReqList guildAppoint guildBuild guildTask guildShop guildDT guildChange guildLevelInfo guildPDD guildPDDNot',
  'Activity/Wishtree/': 'wishitembuy',
  'Activity/yrj/': 'yrjMain',
  'Activity/wx/': 'wxInvite wxGameCircle',
  'Activity/sevenDays/':
    'sevenDaysTask sevenDaysTaskItem sevenDaysTaskRewardItem fourteenSignTask hundredeventItem',
  'task/': 'taskMainInfo',
  'Activity/xsth/': 'xsth',
  'Activity/hundredevent/': 'hundredevent',
  'Activity/limitActivity/': 'limitActivityMainUI activityRankMainUI exchangeShopUI',
  'chooseServer/': 'chooseServer',
  'Castle/mjNew/': 'mjNew skillZlUI',
} as const;

/** Keys of older panels. They stay known, but have no layout. */
const retired = {
  'Castle/wall/': 'WallActivateSucceedUI',
  'Equip/': 'EquipReplaceMask1 equipBreakthrough',
  'gamePrefab/miniGame/':
    'testGame testPatient testStaff testLock boardGameDispatch boardGameDispatchOneKey boardGameInfo boardGameLuck',
  'prefabs/home/': 'prefabHomeBgLayerNode prefabHomeNode',
  'prefabs/': 'prefabPersistRoot prefabDebugNode',
  'prefabs/configs/': 'panelConfig',
  'prefabs/acom/': 'unlockTip mogamiTip Tips1 dialogtip mainBottomBtn mainBtn remindPop openEquipBox notice',
  'gamePrefab/acom/': 'itemFly',
  'prefabs/dialog/': 'dialog openComic skipNotic',
  'gamePrefab/chapter/': 'chapter chapterMap chapterOneKey chapterOneKeyResult',
  'gamePrefab/child/':
    'childFinish childHead childInfo childList childListItem1 childListItem2 childListItem3 childMarry childMarryItem1 childMarrySuccess childName childNew childReq childReqItem childReqList',
  'gamePrefab/wife/':
    'wifeInfo wifeInfo2 wifeList wifeLevelList wifeLevelTitle wifeDate wifeCard wifeSkill wifeSkillInfo wifeSkillPanel wifeUpgrade wifeSkillSum',
  'gamePrefab/login/': 'createRole serverList serverListItem serverListToggle',
  'gamePrefab/operate/': 'board school schoolHeroList schoolInfo',
  'prefabs/playerInfo/': 'playerInfo changeName changeHead',
  'acom/': 'playerHead fcmTips',
  'Activity/labourDay/': 'labourDayRewardItem LabourDayGuaranteedRewardItem',
  'prefabs/find/': 'findPrise findEvent findList findmain findspecial4 findspecial7 findspecial8',
  'gamePrefab/union/':
    'unionmain unionfight unionlevel unionregist unionreport unionselfinfor unionfightresult',
  'prefabs/bag/': 'bagList bagUse bagCompound bagSelectHeroList bagSelectHeroListItem',
  'prefabs/item/': 'item2 itemInfo obtained',
  'shop/':
    'shopItem shopItemTitle shopItemTitle2 shopRewardBoxTip shopRewardBoxTip1 shopCancelSubTips shopNotAdvBuyPop shopGiftItem1 shopArenaBuyPop shopArena shopArenaItem shopHeroGLlist shopHeroHead shopGiftRewardItem shopGiftListItem',
  'prefabs/activity/':
    'activityItemStrive groupInterflow onlyServicePeople newYearActivityUI newYearSignItem newYearActivityItem newYearExChangeShopItem newYearExchangeListItem newYearRewardTips lanternActivityUI lanternSignItem lanternActivityItem',
  'Activity/activity/': 'activityStriveRank',
  'prefabs/fight/drawcard/': 'drawCardUI drawCardItem drawCardItemShow bossDrawCardUI heroDrawCardUI',
  'prefabs/fight/':
    'gamemain gameMainLevelPop gameSelectItem gameSelectXXItem gamefight gamefightpvp fightword gameover helpPop helpzjPop helpzjPopArea sweepPop sweepSyPop bossWarn expectReward xiaotieshi gameSpeedUpTip',
  'prefabs/equip/':
    'skinInfo skinItem equipmain equipAddList equipItemInfo equipItemInfo2 equipItemInfo3 equipSynthetic equipCleaning equipCleaning2 gemInfo gemInfo1 gemInfo2 equiptip equippreview onekeyup onekeyupitem',
  'prefabs/shop/': 'shopGiftItemNewyear shopGiftUInewyear shopGiftUILantern',
  'prefabs/monster/':
    'monsterHead monsterItem monsterBullet monster monsterShield monsterRevive monsterTransmit',
  'prefabs/fight/abyss/':
    'abyssMonsterCard abyssEnterTips monsterBuffSlot monsterBuffCard drawAbyss abyssSkillSlot monsterBuffInfo',
  'prefabs/monsterBook/':
    'castleMain monsterBook monsterBookCard monsterBookCardInfo monsterBookAchievement monsterBookAchievementItem monsterBookTip monsterBookTipItem',
  'Castle/factory/': 'factoryItem factoryUnlockTitle',
  'prefabs/magicBook/':
    'magicBook magicBookCard magicBookUp magicBookUpItem minup magicStudy magicstudyitem magicBookCompound magicBookCompoundItem magicSkillItemShow',
  'Activity/password/': 'password',
  'prefabs/mail/': 'mailList mailListItem mailListInfo',
  'prefabs/fight/skill/':
    'bullet bulletitem icebullet icebulletitem firebullet firebulletitem pulselaser focuslaser grenade grenadeitem galebullet galebulletitem boomfire boomgrenade',
  'prefabs/fight/gameover/': 'damageItem',
  'prefabs/hero/skill/':
    'heroIceKnifeItem heroIceKnifeItem2 heroIceKnife heroLightSaber heroLightSaberItem heroBall heroBallItem heroAxe heroAxeItem heroElectricArrow heroElectricArrowItem heroElectricArrowItem2 heroFlameKnife heroFlameKnifeItem heroIceBird heroIceBirdItem heroIceBirdItem2 heroFlyingSword heroFlyingSwordItem heroFlyingSwordItem2 heroDwarfTrap heroDwarfTrapItem heroDwarfTrapItem2 heroDwarfTrapWall heroPastoralField heroPastoralFieldItem heroSwordCrosses heroSwordCrossesItem heroSwordCrossesItem2 heroSwordCrossesWallItem heroCheetah heroCheetahItem2 heroCheetahItem heroDemonHunter heroDemonHunterItem heroDemonHunterWall heroDevilTeleportation heroDevilTeleportationItem heroHunterMark heroHunterMarkItem heroHunterMarkWall heroPandarenMonk heroPandarenMonkItem heroPandarenMonkItem2 heroSummoningMagician heroSummoningMagicianItem heroSummoningMagicianAsh heroRainDeath heroRainDeathItem heroRainDeathItem2 heroThrowRandom heroThrowLogItem heroThrowSpearItem heroShadowBlade heroShadowBladeItem',
  'prefabs/seting/':
    'fightSetting setingMain userAgreement settingLanguage settingSound settingCS settingCSItem',
  'Hero/':
    'heroBreak heroBreakSuccess heroCard heroData heroInfo heroInfo2 heroList heroSelect heroSkill heroSkillInfo heroStage heroNew heroBookInfo heroListItem heroListItem2 heroSkillItem heroBreak1 heroJhTip heroJhTipItem heroReset heroUnlockTip heroSTips heroSkillView',
  'Activity/fund/': 'fundMain',
  'prefabs/notice/': 'noticeMain',
  'prefabs/arena/':
    'arenaMain arenaItem arenaBattleReportItem arenaArrangeMain arenaArrangeSkill arenaArrangeHero arenaBattle arenaheroInfo arenaHeroListItem arenaTzPop arenaReward arenaRewardItem arenaATips arenaArrangeRampart',
  'Activity/Wishtree/': 'wishinfo wishtree',
  'Activity/yrj/': 'yrjItembuy',
  'prefabs/honorPalace/': 'honorPalaceUI honorPalaceInfo honorPalaceMorvItem honorPalaceRankItem',
  'Activity/hundredevent/': 'hundredeventShow',
} as const;

/** Keys whose layout bears another name. */
const renamed = {
  friendMian: 'friend/friendMain',
  bag: 'GM/baggm',
  CircleMain: 'Circle/CircleMainUI',
  findPrise: 'prefabs/find/findprise',
  findEvent: 'prefabs/find/findeventnode',
  findList: 'prefabs/find/findlist',
  monthCardPop: 'Activity/specialOffer/specialOfferUI',
  monthCardPop1: 'shop/monthCardPop',
  firstGift: 'shop/firstGiftNew',
  giftInShop: 'shop/giftInShopNew',
  SysOpenUI: 'sysOpen/sysOpen',
  xiaotieshi: 'prefabs/fight/smalltieshi',
  equiptip: 'prefabs/equip/equipTip',
  patrolReward: 'Castle/factory/quickPatrol',
  Dialog: 'acom/dialog',
  hundredeventItem: 'Activity/sevenDays/hundredeventItemNew',
  chooseServer: 'chooseServer/chooseServerMain',
  mjNew: 'Castle/mjNew/mjNewUI',
} as const;

/**
 * Splits a list of words, given as a literal type, into a union of the words. Each step moves the
 * first word into `Found` and goes on with the rest; the last word has no space after it and ends
 * the recursion. So 'pvpEliteMain pvpEliteApply pvpTip' takes two steps and then adds 'pvpTip'.
 * Gathering the words in `Found` keeps the recursion in tail position, which lets the compiler get
 * through lists of dozens of words. A union of lists is split list by list, because the
 * conditional type distributes over `T`.
 */
type Words<T extends string, Found = never> = T extends `${infer Word} ${infer Rest}`
  ? Words<Rest, Found | Word>
  : Found | T;

/**
 * The keys come from the values of both tables, so adding a word to a list is enough to make it a
 * valid key. This depends on the `as const` of the tables: without it their values would be plain
 * strings, this type would widen to `string`, and a misspelt key would compile. `renamed` adds no
 * keys here. A key that stood only there would have a path at run time but would be refused by the
 * type, so a renamed panel must be listed in `live` or `retired` as well.
 */
export type PanelKey =
  Words<(typeof live)[keyof typeof live]> | Words<(typeof retired)[keyof typeof retired]>;

/**
 * Turns a table of folders into pairs of key and path. It returns pairs, not an object, so that
 * the two tables can be joined key by key. Some folders, such as 'Hero/' and 'shop/', are in both
 * tables, and merging the tables themselves would let one list replace the other. When the pairs
 * become an object, the last one for a key wins: a key in both tables would take its `retired`
 * path, and an entry in `renamed` overrides either.
 */
function pathsOf(folders: Record<string, string>): [string, string][] {
  // Each folder yields an array of pairs, and `flatMap` removes just that one level, so the pairs
  // themselves stay whole. A folder with three keys and one with a single key give four pairs in
  // one list.
  return Object.entries(folders).flatMap(([folder, keys]) =>
    keys.split(' ').map((key): [string, string] => [key, folder + key]),
  );
}

/** The layout of every panel key. */
export const panelPaths = {
  ...Object.fromEntries([...pathsOf(live), ...pathsOf(retired)]),
  ...renamed,
} as Readonly<Record<PanelKey, string>>;
