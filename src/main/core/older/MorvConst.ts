/**
 * Fixed names for asset bundles and prefab paths, plus a star limit, typed as literals by `as
 * const`. `MorvGame` and `MorvBundle` hold the same string, so both keys lead to one bundle.
 */
export const EBundleName = {
  MorvGame: 'MorvBundle',
  MorvBundle: 'MorvBundle',
  PropIcon: 'PropIcon',
  ExcelJson: 'excel',
  formalUI: 'formalUI',
  ui: 'ui',
} as const;

/** Common prefabs of the bundle "MorvBundle". */
export const EPrefabPath = {
  MainCityView: 'MainCity/MainCityView',
  PersonalizedDialog: 'MainCity/PersonalizedDialog',
  SelectLevelDialog: 'MainCity/SelectLevelDialog',
  SelectLevelView: 'MainCity/SelectLevelView',
  ShowLevelView: 'MainCity/ShowLevelView',
  LevelBox: 'MainCity/LevelBox',
  CommonItem: 'Common/PropItem',
  CommonHeadIcon: 'Common/HeadIcon',
  CommonEquipItem: 'Common/EquipItem',
  CommonActivityBtn: 'Common/btn/ActivityBtn',
} as const;

export const EmMorv = { LevelMaxStar: 3 } as const;
