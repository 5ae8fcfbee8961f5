/*
 * Reads the general settings from the first "config_list" element and splits them into a `config`
 * and a `default` block. Both are built together when the document is read, and callers get the
 * finished objects.
 */
import type { JsonAsset } from '#engine/assets';
import { ints, rowOf, text } from '#main/legacy/template/tables/columns';
import { rowsAt } from '#main/legacy/template/tables/XmlTable';
import { asList } from '#main/tables/store/asList';
import type { Cells } from '#main/tables/store/TableRow';

export class ConfigBlock extends rowOf({
  ...ints('tag', 'energy', 'energy_speed', 'vitality', 'vitality_speed', 'change_nick_yuanbao'),
  change_nick_str: text(),
  ...ints('max_nick_name_show_width', 'max_skill_points', 'skill_points_regain_gap'),
  ...ints('vip_skill_points_regain_gap_level', 'vip_skill_points_regain_gap', 'consume_skill_points'),
  ...ints('init_skill_points', 'saodang_price', 'open_box_gold', 'monster_drop_gold', 'boss_drop_gold'),
  ...ints('bonus_gold', 'enter_level_consume_energy', 'max_player_level', 'refresh_token_cost_yuanbao'),
  ...ints('max_pvp_fight_power_gap_ratio'),
}) {}

export class DefaultBlock extends rowOf({
  ...ints('sweep_limit_times', 'jewel_rework_retain_prob', 'jewel_rework_num2', 'jewel_rework_num3'),
  ...ints('jewel_rework_num4', 'jewel_rework_num5', 'fashion_skill_pos1_unlock_level'),
  ...ints('fashion_skill_pos2_unlock_level', 'fashion_skill_pos3_unlock_level'),
}) {}

/** The template's settings, in two blocks. */
export class DefaultConfigExcelData extends rowOf({
  // Only the first element counts. If there is none, the block is built from an empty row, so the
  // property still exists and its columns read absent cells.
  config: ({ config }: Cells) => new ConfigBlock(asList(config)[0] ?? {}),
  // Takes the whole row because `default` is a reserved word and cannot be a variable name in a
  // destructured parameter.
  default: (row: Cells) => new DefaultBlock(asList(row.default)[0] ?? {}),
}) {}

export class ExcelDefaultConfig {
  static readonly Inst = new ExcelDefaultConfig();
  defaultConfig: DefaultConfigExcelData | undefined;

  init(asset: JsonAsset): void {
    const [settings] = rowsAt(asset, 'config_list');
    // A document without settings leaves the earlier ones in place.
    if (settings) this.defaultConfig = new DefaultConfigExcelData(settings);
  }

  /**
   * Returns undefined until a document with settings has been read.
   */
  getDefault(): DefaultBlock | undefined {
    return this.defaultConfig?.default;
  }
}
