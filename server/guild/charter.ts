/** The texts that players write for a guild. Clients show them as plain text, so markup is allowed. */
import { CharterRefusal } from '#main/net/contracts/guild';
import type { RealmCall, World } from '#server/Call';
import { hasRefusedWord, isLegible, visible } from '#server/content/wordCheck';
import { type Guild, guildSetting } from '#server/guild/guilds';
import { demand, ReplyCode } from '#server/Refusal';
import { collection } from '#server/store/collection';

export type Charter = Pick<Guild, 'publictype' | 'declaration' | 'notice' | 'flag'>;

/** The guilds' ids by `plain` name. */
const guildNames = collection<{ id: number }>('guildNames');

/**
 * The key under which names are compared: "Iron Wall" and "ironwall" both give "ironwall", so only
 * one guild can hold them.
 */
const plain = (text: string): string => visible(text).replace(/\s/g, '');

function checkText(world: World, text: string, limit: `Guild_${string}_Length`): void {
  // Spreading counts code points, so an emoji stored as two UTF-16 units counts as one.
  demand([...text].length <= guildSetting(world, limit), ReplyCode.Malformed, 'The text is too long');
  // The first class is a double negative: control characters except the line break. `\p{Cs}` finds
  // halves of broken surrogate pairs.
  const isAllowed = !/[^\P{Cc}\n]|\p{Cs}/u.test(text) && !hasRefusedWord(text);
  demand(isAllowed, CharterRefusal.badWords, 'This text is not allowed');
}

export function checkCharter(world: World, { declaration, notice }: Charter): void {
  checkText(world, declaration, 'Guild_Declaration_Length');
  checkText(world, notice, 'Guild_Notice_Length');
}

/** Reserves a name for a new guild, or refuses. */
export function claimName(call: RealmCall, name: string, id: number): void {
  checkText(call, name, 'Guild_Name_Length');
  // A name of nothing but spaces or invisible characters has an empty key, which must not be
  // reserved.
  demand(plain(name) && !name.includes('\n'), CharterRefusal.badWords, 'The name is blank or has two lines');
  demand(!call.shared(guildNames).look(plain(name)), CharterRefusal.nameTaken, 'The name is taken');
  demand(isLegible(name), CharterRefusal.badWords, 'This name is not allowed');
  // Comes last, so a refused name reserves nothing.
  call.shared(guildNames).put(plain(name), { id });
}

/**
 * Frees the key, so any spelling with the same `plain` form releases the name.
 */
export function releaseName(call: RealmCall, name: string): void {
  call.shared(guildNames).remove(plain(name));
}
