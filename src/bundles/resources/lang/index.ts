import { battle } from '#bundles/resources/lang/battle';
import { city } from '#bundles/resources/lang/city';
import { common } from '#bundles/resources/lang/common';
import { events } from '#bundles/resources/lang/events';
import { growth } from '#bundles/resources/lang/growth';
import { guild } from '#bundles/resources/lang/guild';
import { login } from '#bundles/resources/lang/login';
import { shop } from '#bundles/resources/lang/shop';
import { social } from '#bundles/resources/lang/social';
import { time } from '#bundles/resources/lang/time';
import type { TextEntry } from '#main/lang/Language';

export const areas = { common, city, time, login, battle, growth, shop, events, guild, social };

/** The JSON asset "lang": every text of the user interface by key and language. */
export const lang: Readonly<Record<string, TextEntry>> = Object.fromEntries(
  Object.values(areas)
    .flatMap((texts) => Object.entries(texts))
    .map(([key, [cn, en]]) => [key, { cn, en, kr: '', tw: '' }]),
);
