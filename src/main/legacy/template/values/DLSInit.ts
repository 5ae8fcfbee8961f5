import * as constants from '#main/legacy/template/values/DLSInit2';

const { hero_type, CMD_PACKAGENAME, ...shared } = constants;

/** The same numbers in one record. It has the currency items, and lacks the hero kinds and one command. */
export const DLSInit = {
  ...shared,
  g_dictRed: {} as Record<string, boolean>,
  _item_type_yuanbao: 32,
  _item_id_yuanbao_ten: 8005,
  _item_id_yuanbao_one: 8004,
};
