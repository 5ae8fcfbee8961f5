import { featureFiles } from '#bundles/resources/lang/late';
import { packOf, type TextFile } from '#main/lang/TextPairs';

const files = Object.values(import.meta.glob<TextFile>('./developer/*.ts', { eager: true }));

/** `lateTexts` with those of the developers' panels. */
export const developerTexts = packOf([...featureFiles, ...files]);
