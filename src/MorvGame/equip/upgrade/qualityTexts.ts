/*
 * Looks up a quality's name and text colour by key, so 3 reads `quality3` and `qualityColor3`.
 */
import { textByAnyKey } from '#main/lang/textByKey';

export const qualityName = (quality: number): string => textByAnyKey(`quality${quality}`);

export const qualityTextColor = (quality: number): string => textByAnyKey(`qualityColor${quality}`);
