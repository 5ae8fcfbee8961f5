import type HomeData from '#main/legacy/template/stores/home/HomeData';
import type HomeSkinData from '#main/legacy/template/stores/home/HomeSkinData';
import type HonorData from '#main/legacy/template/stores/home/HonorData';
import type IBusyData from '#main/legacy/template/stores/home/IBusyData';
import type MergeData from '#main/legacy/template/stores/home/MergeData';
import type { PackRoleExtendData } from '#main/legacy/template/stores/home/PackRoleExtendData';
import type PetData from '#main/legacy/template/stores/home/PetData';
import type SaveRoadData from '#main/legacy/template/stores/home/SaveRoadData';
import type DataMgr from '#main/legacy/template/stores/modes/DataMgr';
import type EntireWarData from '#main/legacy/template/stores/modes/EntireWarData';
import type fairchallenge_info from '#main/legacy/template/stores/modes/fairchallenge_info';
import type match_pvp_info from '#main/legacy/template/stores/modes/match_pvp_info';
import type PassKillData from '#main/legacy/template/stores/modes/PassKillData';
import type pvp_info from '#main/legacy/template/stores/modes/pvp_info';
import type QiYuData from '#main/legacy/template/stores/modes/QiYuData';
import type Rank from '#main/legacy/template/stores/modes/Rank';
import type ScoreLevelData from '#main/legacy/template/stores/modes/ScoreLevelData';
import type stage_info from '#main/legacy/template/stores/modes/stage_info';
import type { ActivityData } from '#main/legacy/template/stores/player/ActivityData';
import type { ActivityRankData } from '#main/legacy/template/stores/player/ActivityRankData';
import type AdData from '#main/legacy/template/stores/player/AdData';
import type AmuletData from '#main/legacy/template/stores/player/AmuletData';
import type BaseData from '#main/legacy/template/stores/player/BaseData';
import type BuyResource from '#main/legacy/template/stores/player/BuyResource';
import type functional_item_info from '#main/legacy/template/stores/player/functional_item_info';
import type { Heros } from '#main/legacy/template/stores/player/hero_card_info';
import type LuckMagicPotData from '#main/legacy/template/stores/rewards/LuckMagicPotData';
import type MonthlyPassData from '#main/legacy/template/stores/rewards/MonthlyPassData';
import type sign_in_info from '#main/legacy/template/stores/rewards/sign_in_info';
import type VipBagData from '#main/legacy/template/stores/rewards/VipBagData';
import type WishingCelebration from '#main/legacy/template/stores/rewards/WishingCelebration';
import type { ChatData } from '#main/legacy/template/stores/social/ChatData';
import type Friend from '#main/legacy/template/stores/social/Friend';
import type GuildData from '#main/legacy/template/stores/social/GuildData';
import type guild_war_info from '#main/legacy/template/stores/social/guild_war_info';
import type TeamWarData from '#main/legacy/template/stores/teams/TeamWarData';
import type team_info from '#main/legacy/template/stores/teams/team_info';

/**
 * The older template's data stores. It imports only their types, since they reach each other through it.
 * `fillHub` creates them.
 */
export default class init2 {
  private static instance: init2 | undefined;

  readonly RecruitData = null;
  Base: BaseData;
  Heros: Heros;
  AdDatas: AdData;
  Teams: team_info;
  Items: functional_item_info;
  Stage: stage_info;
  PVP: pvp_info;
  Chat: ChatData;
  BuyResource: BuyResource;
  SignIn: sign_in_info;
  VipBag: VipBagData;
  PassKill: PassKillData;
  Rank: Rank;
  Guild: GuildData;
  Friend: Friend;
  Pet: PetData;
  Home: HomeData;
  EntireWar: EntireWarData;
  WishingCelebration: WishingCelebration;
  MatchPVP: match_pvp_info;
  FairPVP: fairchallenge_info;
  GVG: guild_war_info;
  TeamWar: TeamWarData;
  Merge: MergeData;
  QiYu: QiYuData;
  Amulet: AmuletData;
  Honor: HonorData;
  IBusy: IBusyData;
  ScoreLevel: ScoreLevelData;
  LuckMagicPot: LuckMagicPotData;
  MonthlyPass: MonthlyPassData;
  HomeSkinData: HomeSkinData;
  DataMgr: DataMgr;
  Activity: ActivityData;
  PackRoleExtendData: PackRoleExtendData;
  ActivityRankData: ActivityRankData;
  SaveRoadData: SaveRoadData;

  static getInstance(): init2 {
    init2.instance ??= new init2();
    return init2.instance;
  }
}
