/** Names of the older template's layers below "Canvas". */
export const layer_tag = {
  WAIT_PANEL_LAYER_TAG: '1000',
  CURRENCY_COMMON_LAYER_TAG: '1035',
  GAME_HOME_LAYER_TAG: '1061',
} as const;
