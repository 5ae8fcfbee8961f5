import { joinWords } from '#main/lang/joinWords';

/** A number of things, such as "Lucky Key ×20". */
export const stackText = (name: string, count: number | string): string => joinWords(name, `×${count}`);
