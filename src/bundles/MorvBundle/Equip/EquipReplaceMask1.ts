/*
 * Asks which engraving to replace, with slotChoice given a single entry.
 */
import { slotChoice } from '#bundles/screens/equip/slotChoice';

export default slotChoice('请选择雕纹进行替换', [1]);
