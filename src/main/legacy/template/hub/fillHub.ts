/*
 * Builds the data stores and copies them onto the shared object from `init2.getInstance()`, where
 * they find each other by slot name. `createStores` is the single source of both the instances and
 * the `Stores` type, so adding a slot there also types it on the hub. `init2` takes that type
 * through a type-only import, which vanishes at run time, so the two modules form no loading
 * cycle. `getInstance` casts the unfilled hub to the full type, so the compiler can't catch a read
 * made before the slots are filled.
 */
import init2 from '#main/legacy/template/hub/init2';
import HomeData from '#main/legacy/template/stores/home/HomeData';
import HomeSkinData from '#main/legacy/template/stores/home/HomeSkinData';
import HonorData from '#main/legacy/template/stores/home/HonorData';
import IBusyData from '#main/legacy/template/stores/home/IBusyData';
import MergeData from '#main/legacy/template/stores/home/MergeData';
import { PackRoleExtendData } from '#main/legacy/template/stores/home/PackRoleExtendData';
import PetData from '#main/legacy/template/stores/home/PetData';
import SaveRoadData from '#main/legacy/template/stores/home/SaveRoadData';
import DataMgr from '#main/legacy/template/stores/modes/DataMgr';
import EntireWarData from '#main/legacy/template/stores/modes/EntireWarData';
import fairchallenge_info from '#main/legacy/template/stores/modes/fairchallenge_info';
import match_pvp_info from '#main/legacy/template/stores/modes/match_pvp_info';
import PassKillData from '#main/legacy/template/stores/modes/PassKillData';
import pvp_info from '#main/legacy/template/stores/modes/pvp_info';
import QiYuData from '#main/legacy/template/stores/modes/QiYuData';
import Rank from '#main/legacy/template/stores/modes/Rank';
import ScoreLevelData from '#main/legacy/template/stores/modes/ScoreLevelData';
import stage_info from '#main/legacy/template/stores/modes/stage_info';
import { ActivityData } from '#main/legacy/template/stores/player/ActivityData';
import { ActivityRankData } from '#main/legacy/template/stores/player/ActivityRankData';
import AdData from '#main/legacy/template/stores/player/AdData';
import AmuletData from '#main/legacy/template/stores/player/AmuletData';
import BaseData from '#main/legacy/template/stores/player/BaseData';
import BuyResource from '#main/legacy/template/stores/player/BuyResource';
import functional_item_info from '#main/legacy/template/stores/player/functional_item_info';
import { Heros } from '#main/legacy/template/stores/player/hero_card_info';
import LuckMagicPotData from '#main/legacy/template/stores/rewards/LuckMagicPotData';
import MonthlyPassData from '#main/legacy/template/stores/rewards/MonthlyPassData';
import sign_in_info from '#main/legacy/template/stores/rewards/sign_in_info';
import VipBagData from '#main/legacy/template/stores/rewards/VipBagData';
import WishingCelebration from '#main/legacy/template/stores/rewards/WishingCelebration';
import { ChatData } from '#main/legacy/template/stores/social/ChatData';
import Friend from '#main/legacy/template/stores/social/Friend';
import GuildData from '#main/legacy/template/stores/social/GuildData';
import guild_war_info from '#main/legacy/template/stores/social/guild_war_info';
import TeamWarData from '#main/legacy/template/stores/teams/TeamWarData';
import team_info from '#main/legacy/template/stores/teams/team_info';

/** The hub's slots with their stores. */
export type Stores = ReturnType<typeof createStores>;

/** Call it once, before anything reads the hub. */
export function fillHub(): void {
  // `createStores` finishes before `Object.assign` copies the first slot, so on the first call a
  // store's constructor that reads another slot gets undefined; such reads belong in methods that
  // run later. A second call would put new stores in all the slots, while code that kept a
  // reference to an old store would go on using that one.
  Object.assign(init2.getInstance(), createStores());
}

/**
 * The return type is left to inference, since `Stores` is derived from it. Each key is the name
 * that readers use, which can differ from its class: `Teams` holds a `team_info` and `GVG` a
 * `guild_war_info`.
 */
function createStores() {
  return {
    Base: new BaseData(),
    Heros: new Heros(),
    AdDatas: new AdData(),
    Teams: new team_info(),
    Items: new functional_item_info(),
    Stage: new stage_info(),
    PVP: new pvp_info(),
    Chat: new ChatData(),
    BuyResource: new BuyResource(),
    SignIn: new sign_in_info(),
    VipBag: new VipBagData(),
    PassKill: new PassKillData(),
    Rank: new Rank(),
    Guild: new GuildData(),
    Friend: new Friend(),
    Pet: new PetData(),
    Home: new HomeData(),
    EntireWar: new EntireWarData(),
    WishingCelebration: new WishingCelebration(),
    MatchPVP: new match_pvp_info(),
    FairPVP: new fairchallenge_info(),
    GVG: new guild_war_info(),
    TeamWar: new TeamWarData(),
    Merge: new MergeData(),
    QiYu: new QiYuData(),
    Amulet: new AmuletData(),
    Honor: new HonorData(),
    IBusy: new IBusyData(),
    ScoreLevel: new ScoreLevelData(),
    LuckMagicPot: new LuckMagicPotData(),
    MonthlyPass: new MonthlyPassData(),
    HomeSkinData: new HomeSkinData(),
    DataMgr: new DataMgr(),
    Activity: new ActivityData(),
    PackRoleExtendData: new PackRoleExtendData(),
    ActivityRankData: new ActivityRankData(),
    SaveRoadData: new SaveRoadData(),
  };
}
