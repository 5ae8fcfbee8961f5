/*
 * Asks which engraving to replace among three, passed in the deliberate order 2, 1, 3.
 */
import { slotChoice } from '#bundles/screens/equip/slotChoice';

export default slotChoice('请选择要替换的雕纹', [2, 1, 3]);
