import { LayerType } from '#main/ui/LayerType';
import { UIID } from '#main/ui/UIID';

/** Where a screen stands and what it is made from. */
export interface UIConfig {
  layer: LayerType;
  prefab: string;
  bundle: string;
  /** The screen keeps clear of notches while it is shown. */
  useSafeArea?: boolean;
  /** Touches pass to what lies below the screen's layer. */
  hideBlock?: boolean;
}

const { UI, PopUp, Dialog, System } = LayerType;

const screen = (layer: LayerType, prefab: string, flags?: Partial<UIConfig>): UIConfig => ({
  layer,
  prefab,
  bundle: 'MorvBundle',
  ...flags,
});

export const UIConfigData: Record<number, UIConfig> = {
  [UIID.MainUI]: screen(UI, 'Main/MainUI', { useSafeArea: true }),
  [UIID.LoginUI]: screen(UI, 'Login/LoginLayer'),
  [UIID.AccountUI]: screen(Dialog, 'Login/AccountLayer'),
  [UIID.CommonDoubleDialog]: screen(PopUp, 'Common/CommonDoubleDialog'),
  [UIID.ConfirmationBox]: screen(PopUp, 'Common/ConfirmationBox'),
  [UIID.CastleSkillDetails]: screen(PopUp, 'Castle/CastleSkillDetails'),
  [UIID.SkillLevelUpSuccess]: screen(PopUp, 'Castle/SkillLevelUpSuccess'),
  [UIID.TotalAttrsUI]: screen(PopUp, 'Equip/TotoalAttributes'),
  [UIID.StoneMergeUI]: screen(PopUp, 'Equip/StoneMergeUI'),
  [UIID.EquipMosaicDetailUI]: screen(PopUp, 'Equip/EquipMosaicDetail', { hideBlock: true }),
  [UIID.EquipMosaicDetail2UI]: screen(PopUp, 'Equip/EquipMosaicDetail2'),
  [UIID.EquipMosaicDetail3UI]: screen(System, 'Equip/EquipMosaicDetail3'),
  [UIID.EquipAttributeTipsUI]: screen(PopUp, 'Equip/AttributeTips'),
  [UIID.SkillCard]: screen(PopUp, 'Common/SkillCard'),
  [UIID.MiYanLayer]: screen(PopUp, 'Castle/MiYanLayer'),
  [UIID.MergerResult]: screen(PopUp, 'Equip/StoneMergeSuccess'),
  [UIID.EquipUpgrade]: screen(PopUp, 'Equip/EquipLevelUpSuccess'),
  [UIID.CombatNode]: screen(UI, 'prefab/CombatNode', { useSafeArea: true }),
  [UIID.CombatCardSelect]: screen(PopUp, 'Fight/CardSelect'),
  [UIID.CombatCardBox]: screen(PopUp, 'Fight/CardBox'),
  [UIID.CombatPhantomCardSelect]: screen(PopUp, 'Fight/PhantomCardSelect'),
  [UIID.CombatCardWheel]: screen(PopUp, 'Fight/CombatWheelUI'),
  [UIID.MailUI]: screen(PopUp, 'Main/MailUI'),
  [UIID.MailDetail]: screen(PopUp, 'Main/MailCheckUI'),
  [UIID.AwardDialog]: screen(Dialog, 'Common/CommonAwardDialog'),
  [UIID.NoticeUI]: screen(PopUp, 'Main/NoticeUI'),
  [UIID.SetUI]: screen(PopUp, 'Main/SystemSetUpUI'),
  [UIID.CombatPauseDialog]: screen(PopUp, 'Fight/CombatPauseUI'),
  [UIID.CombatRewardDialog]: screen(PopUp, 'Fight/CombatReward'),
  [UIID.CombatEndDialog]: screen(PopUp, 'Fight/CombatVictoryUI'),
  [UIID.AbyssChallengeEndDialog]: screen(PopUp, 'Fight/AbyssChallengeEnd'),
  [UIID.MainBackground]: screen(UI, 'Main/Background'),
  [UIID.PlayerInfo]: screen(PopUp, 'Main/PlayerInfoUI'),
  [UIID.PlayerRoleCEInfo]: screen(PopUp, 'Main/PlayerRoleCEInfoUI'),
  [UIID.Personality]: screen(PopUp, 'Main/PersonalizeUI'),
  [UIID.RenameUI]: screen(PopUp, 'Main/RenameUI'),
  [UIID.Fashion]: screen(PopUp, 'Dress/DressMainUI'),
  [UIID.UpgradeFashionStar]: screen(PopUp, 'Dress/DressStarUp'),
  [UIID.MonsterDetailUI]: screen(PopUp, 'Castle/MonsterInfoTips'),
  [UIID.NewUnlockUI]: screen(PopUp, 'Main/NewUnlockUI'),
  [UIID.LevelDetail]: screen(PopUp, 'MainCity/LevelDetail'),
  [UIID.UniversalRewardDialog]: screen(Dialog, 'Common/UniversalRewardDialog'),
  [UIID.StarRewardShow]: screen(Dialog, 'MainCity/RewardList'),
  [UIID.CastleWorkshop]: screen(UI, 'Castle/WorkShopUI'),
  [UIID.CastleWorkshopLevelUp]: screen(Dialog, 'Castle/WorkShopLevelUpTips'),
  [UIID.RuleTips]: screen(Dialog, 'Castle/RuleTipsView'),
  [UIID.ReplaceEquip]: screen(Dialog, 'Equip/ReplaceEquipUI'),
  [UIID.ReplaceEquip2]: screen(System, 'Equip/ReplaceEquipUI2'),
  [UIID.Washing]: screen(Dialog, 'Equip/WashingUI2'),
  [UIID.AbyssChallengeRule]: screen(Dialog, 'Challenge/AbyssRule'),
  [UIID.EnemyInfoDialog]: screen(Dialog, 'Common/EnemyInfoDialog'),
  [UIID.SkillDamageStatistics]: screen(PopUp, 'Fight/CombatDamageUI'),
  [UIID.SkillDamageStatistics2]: screen(PopUp, 'Fight/CombatDamageUI2'),
  [UIID.CommonItemInfo]: screen(System, 'Common/CommonItemInfo'),
  [UIID.CommonItemTips]: screen(System, 'Common/CommonItemTips'),
  [UIID.wallSkillTips]: screen(System, 'Common/wallSkillTips'),
  [UIID.EquipAndGemHelperView]: screen(System, 'Equip/EquipAndGemHelperView'),
  [UIID.CommonEquipTips]: screen(System, 'Common/CommonEquipTips'),
  [UIID.BossAppears]: screen(System, 'Fight/BossAppears', { hideBlock: true }),
  [UIID.CommonDescribe]: screen(PopUp, 'Common/CommonDescribe'),
  [UIID.CommonAttackUpgrade]: screen(System, 'Common/AttackUpgradeEffect', { hideBlock: true }),
  [UIID.SkillUpgradeStarDetail]: screen(System, 'Dress/DressStarDetails'),
  [UIID.WallUpgradeLevelUI]: screen(System, 'Castle/WallUpgradeLevelUI'),
  [UIID.WallUpgradeStarUI]: screen(System, 'Castle/WallUpgradeStarUI'),
  [UIID.SpecialSkillsList]: screen(Dialog, 'Castle/skill/SpecialSkillsList'),
  [UIID.SpecialSkillsTree]: screen(System, 'Castle/skill/SpecialSkillsTree'),
  [UIID.SelectedSkillList]: screen(PopUp, 'Castle/skill/SelectedSkillList'),
  [UIID.PlotUI]: screen(System, './Plot', { bundle: 'Plot' }),
  [UIID.PhantomBossInfo]: screen(UI, 'Challenge/BossInfo'),
  [UIID.CornucopiaInfo]: screen(PopUp, 'Main/Cornucopia'),
  [UIID.CircleMain]: screen(PopUp, 'Circle/CircleMainUI'),
  [UIID.CircleBreak]: screen(PopUp, 'Circle/CircleBreak'),
  [UIID.EquipDetailView]: screen(System, 'Equip/ReplaceEquipItem'),
  [UIID.AgreementUI]: screen(PopUp, 'Login/AgreementUI'),
};
