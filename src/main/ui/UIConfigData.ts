/*
 * Maps screen ids to the layer, prefab path and bundle needed to open them, plus optional display
 * flags. The `screen` helper fills in the common bundle, so an entry states just its layer, its
 * path and whatever differs. Both tables are built once, while the module loads, from the values
 * of `UIID`, `EResPath` and `LayerType`; those must be ready by then, which an import cycle back
 * to this module could prevent. The screens without a layout have a table of their own, which is
 * spread into the main one, so a lookup there finds both kinds.
 */
import { EResPath } from '#main/ui/EResPath';
import { LayerType } from '#main/ui/layers/LayerType';
import { UIID } from '#main/ui/UIID';

/** A screen's layer and prefab. */
export interface UIConfig {
  layer: LayerType;
  prefab: string;
  /**
   * `screen` sets this to 'MorvBundle' unless the flags name another bundle, as the entry for
   * `UIID.PlotUI` does with 'Plot'.
   */
  bundle: string;
  /** Keeps the screen inside the safe area while it is shown. */
  useSafeArea?: boolean;
  /** Lets touches pass through to the layers below. */
  hideBlock?: boolean;
}

/**
 * Read while the module loads, so `LayerType` has to be a real import; a type-only one would leave
 * no values to take.
 */
const { UI, PopUp, Dialog, System } = LayerType;

/**
 * Builds one entry. The flags are spread last so that they override the default: `{ bundle: 'Plot'
 * }` replaces 'MorvBundle', which it couldn't do from the top. Without flags, spreading undefined
 * adds nothing, and the optional fields stay absent. The helper must stand above both tables, as
 * they call it while the module loads.
 */
const screen = (layer: LayerType, prefab: string, flags?: Partial<UIConfig>): UIConfig => ({
  layer,
  prefab,
  bundle: 'MorvBundle',
  ...flags,
});

/** Screens without a layout, which nothing opens. */
export const retiredScreens: Readonly<Record<number, UIConfig>> = {
  [UIID.AccountUI]: screen(Dialog, EResPath.AccountUI),
  [UIID.CastleWorkshop]: screen(UI, EResPath.CastleWorkshopNode),
  [UIID.CastleWorkshopLevelUp]: screen(Dialog, EResPath.CastleWorkshopLevelUp),
  [UIID.AbyssChallengeRule]: screen(Dialog, EResPath.AbyssChallengeRule),
};

/**
 * The spread copies references, so a config from `retiredScreens` is the same object in both
 * tables. As it comes first, an entry below with the same id would replace it here. Ids and paths
 * don't always share a name: `UIID.EquipUpgrade` uses `EResPath.EquipLevelUpSuccess`, so a path
 * can't be derived from its id. The type accepts any number as a key, but one without an entry
 * gives undefined.
 */
export const UIConfigData: Record<number, UIConfig> = {
  ...retiredScreens,
  [UIID.MainUI]: screen(UI, EResPath.MainUI, { useSafeArea: true }),
  [UIID.LoginUI]: screen(UI, EResPath.LoginUI),
  [UIID.CommonDoubleDialog]: screen(PopUp, EResPath.CommonDoubleDialog),
  [UIID.ConfirmationBox]: screen(PopUp, EResPath.ConfirmationBox),
  [UIID.CastleSkillDetails]: screen(PopUp, EResPath.CastleSkillDetails),
  [UIID.SkillLevelUpSuccess]: screen(PopUp, EResPath.SkillLevelUpSuccess),
  [UIID.TotalAttrsUI]: screen(PopUp, EResPath.TotalAttributes),
  [UIID.StoneMergeUI]: screen(PopUp, EResPath.StoneMergeUI),
  [UIID.EquipMosaicDetailUI]: screen(PopUp, EResPath.EquipMosaicDetailUI, { hideBlock: true }),
  [UIID.EquipMosaicDetail2UI]: screen(PopUp, EResPath.EquipMosaicDetail2UI),
  [UIID.EquipMosaicDetail3UI]: screen(System, EResPath.EquipMosaicDetail3UI),
  [UIID.EquipAttributeTipsUI]: screen(PopUp, EResPath.EquipAttributeTipsUI),
  [UIID.SkillCard]: screen(PopUp, EResPath.SkillCard),
  [UIID.MiYanLayer]: screen(PopUp, EResPath.CastleMiYanLayer),
  [UIID.MergerResult]: screen(PopUp, EResPath.MergerSuccess),
  [UIID.EquipUpgrade]: screen(PopUp, EResPath.EquipLevelUpSuccess),
  [UIID.CombatNode]: screen(UI, EResPath.CombatNode, { useSafeArea: true }),
  [UIID.CombatCardSelect]: screen(PopUp, EResPath.CombatCardSelect),
  [UIID.CombatCardBox]: screen(PopUp, EResPath.CombatCardBox),
  [UIID.CombatPhantomCardSelect]: screen(PopUp, EResPath.CombatPhantomCardSelect),
  [UIID.CombatCardWheel]: screen(PopUp, EResPath.CombatCardWheel),
  [UIID.MailUI]: screen(PopUp, EResPath.MailUI),
  [UIID.MailDetail]: screen(PopUp, EResPath.MailDetail),
  [UIID.AwardDialog]: screen(Dialog, EResPath.CommonAwardDialog),
  [UIID.NoticeUI]: screen(PopUp, EResPath.NoticeUI),
  [UIID.SetUI]: screen(PopUp, EResPath.SetUI),
  [UIID.CombatPauseDialog]: screen(PopUp, EResPath.CombatPauseDialog),
  [UIID.CombatRewardDialog]: screen(PopUp, EResPath.CombatRewardDialog),
  [UIID.CombatEndDialog]: screen(PopUp, EResPath.CombatEndDialog),
  [UIID.AbyssChallengeEndDialog]: screen(PopUp, EResPath.AbyssChallengeEndDialog),
  [UIID.MainBackground]: screen(UI, EResPath.MainBackground),
  [UIID.PlayerInfo]: screen(PopUp, EResPath.PlayerInfoUI),
  [UIID.PlayerRoleCEInfo]: screen(PopUp, EResPath.PlayerRoleCEInfoUI),
  [UIID.Personality]: screen(PopUp, EResPath.PersonalityUI),
  [UIID.RenameUI]: screen(PopUp, EResPath.RenameUI),
  [UIID.Fashion]: screen(PopUp, EResPath.Fashion),
  [UIID.UpgradeFashionStar]: screen(PopUp, EResPath.UpgradeFashionStar),
  [UIID.MonsterDetailUI]: screen(PopUp, EResPath.MonsterDetailUI),
  [UIID.NewUnlockUI]: screen(PopUp, EResPath.NewUnlockUI),
  [UIID.LevelDetail]: screen(PopUp, EResPath.LevelDetail),
  [UIID.UniversalRewardDialog]: screen(Dialog, EResPath.UniversalRewardDialog),
  [UIID.StarRewardShow]: screen(Dialog, EResPath.StarRewardShow),
  [UIID.RuleTips]: screen(Dialog, EResPath.RuleTips),
  [UIID.ReplaceEquip]: screen(Dialog, EResPath.ReplaceEquip),
  [UIID.ReplaceEquip2]: screen(System, EResPath.ReplaceEquip2),
  [UIID.Washing]: screen(Dialog, EResPath.Washing),
  [UIID.EnemyInfoDialog]: screen(Dialog, EResPath.EnemyInfoDialog),
  [UIID.SkillDamageStatistics]: screen(PopUp, EResPath.SkillDamageStatistics),
  [UIID.SkillDamageStatistics2]: screen(PopUp, EResPath.SkillDamageStatistics2),
  [UIID.CommonItemInfo]: screen(System, EResPath.CommonItemInfo),
  [UIID.CommonItemTips]: screen(System, EResPath.CommonItemTips),
  [UIID.wallSkillTips]: screen(System, EResPath.wallSkillTips),
  [UIID.EquipAndGemHelperView]: screen(System, EResPath.EquipAndGemHelperView),
  [UIID.CommonEquipTips]: screen(System, EResPath.CommonEquipTips),
  [UIID.BossAppears]: screen(System, EResPath.BossAppears, { hideBlock: true }),
  [UIID.CommonDescribe]: screen(PopUp, EResPath.CommonDescribe),
  [UIID.CommonAttackUpgrade]: screen(System, EResPath.CommonAttackUpgrade, { hideBlock: true }),
  [UIID.SkillUpgradeStarDetail]: screen(System, EResPath.SkillUpgradeStarDetail),
  [UIID.WallUpgradeLevelUI]: screen(System, EResPath.WallUpgradeLevelUI),
  [UIID.WallUpgradeStarUI]: screen(System, EResPath.WallUpgradeStarUI),
  [UIID.SpecialSkillsList]: screen(Dialog, EResPath.SpecialSkillsList),
  [UIID.SpecialSkillsTree]: screen(System, EResPath.SpecialSkillsTree),
  [UIID.SelectedSkillList]: screen(PopUp, EResPath.SelectedSkillList),
  [UIID.PlotUI]: screen(System, EResPath.PlotUI, { bundle: 'Plot' }),
  [UIID.PhantomBossInfo]: screen(UI, EResPath.PhantomBossInfo),
  [UIID.CornucopiaInfo]: screen(PopUp, EResPath.CornucopiaInfo),
  [UIID.CircleMain]: screen(PopUp, EResPath.CircleMain),
  [UIID.CircleBreak]: screen(PopUp, EResPath.CircleBreak),
  [UIID.EquipDetailView]: screen(System, EResPath.EquipDetailView),
  [UIID.AgreementUI]: screen(PopUp, EResPath.AgreementUI),
};
