/*
 * Pairs each affix with the word and colour that float up when it acts, or with null when nothing
 * extra should show. The small builders fix one colour per kind of effect, so an entry in the
 * table names only its text key. `floatingWords` reads the same table, so a word added there is
 * warmed without further work.
 */
import type { CodeTextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { EmEnemyDebuff as Affix } from '#main/tables/monsters/EmEnemyDebuff';

/** A word that floats over an enemy when an affix acts. */
export interface AffixCue {
  key: CodeTextKey;
  color: string;
}

/**
 * This builder and the four below differ only in colour, so changing one recolours every entry
 * that uses it.
 */
const opening = (key: CodeTextKey): AffixCue => ({ key, color: '#ffb347' });
const defence = (key: CodeTextKey): AffixCue => ({ key, color: '#8fe0ff' });
const healing = (key: CodeTextKey): AffixCue => ({ key, color: '#9dff8a' });
const threat = (key: CodeTextKey): AffixCue => ({ key, color: '#ff8f8f' });
const magic = (key: CodeTextKey): AffixCue => ({ key, color: '#dfa8ff' });

/** What the enemy shows anyway tells enough: "Dodge", or the number that it heals. */
const showsAnyway = null;

/**
 * The `Record` over `Affix` makes the compiler demand an entry for each member, so silence has to
 * be written out as null. Keys may repeat, even in different colours: 'affix_lastGift' is a
 * defence for 3005 and a healing for 3010.
 */
export const affixCues: Readonly<Record<Affix, AffixCue | null>> = {
  [Affix.Debuff1001]: opening('affix_weak'),
  [Affix.Debuff1002]: opening('affix_lingers'),
  [Affix.Debuff2001]: magic('affix_split'),
  [Affix.Debuff2002]: healing('affix_mend'),
  [Affix.Debuff2003]: threat('affix_dash'),
  [Affix.Debuff2004]: defence('affix_unshaken'),
  [Affix.Debuff2005]: defence('affix_unshaken'),
  [Affix.Debuff2006]: defence('affix_unshaken'),
  [Affix.Debuff2007]: defence('affix_immune'),
  [Affix.Debuff2008]: defence('affix_immune'),
  [Affix.Debuff2009]: defence('affix_shield'),
  [Affix.Debuff2010]: threat('affix_flurry'),
  [Affix.Debuff2011]: defence('affix_block'),
  [Affix.Debuff2012]: defence('affix_resist'),
  [Affix.Debuff2013]: opening('affix_weak'),
  [Affix.Debuff2014]: defence('affix_invulnerable'),
  [Affix.Debuff2015]: threat('affix_enraged'),
  [Affix.Debuff2016]: showsAnyway,
  [Affix.Debuff2017]: magic('affix_summon'),
  [Affix.Debuff2018]: magic('affix_summon'),
  [Affix.Debuff2019]: threat('affix_dash'),
  [Affix.Debuff2020]: magic('affix_summon'),
  [Affix.Debuff2021]: defence('affix_absorb'),
  [Affix.Debuff2022]: null,
  [Affix.Debuff2023]: healing('affix_regenerate'),
  [Affix.Debuff2024]: threat('affix_flurry'),
  [Affix.Debuff2025]: healing('affix_regenerate'),
  [Affix.Debuff2026]: magic('affix_summon'),
  [Affix.Debuff2027]: defence('affix_shield'),
  [Affix.Debuff2028]: threat('affix_slam'),
  [Affix.Debuff2029]: threat('affix_explode'),
  [Affix.Debuff2030]: healing('affix_regenerate'),
  [Affix.Debuff2031]: threat('affix_sunder'),
  [Affix.Debuff2032]: threat('affix_sunder'),
  [Affix.Debuff3001]: healing('affix_hardy'),
  [Affix.Debuff3002]: magic('affix_revive'),
  [Affix.Debuff3003]: showsAnyway,
  [Affix.Debuff3004]: threat('affix_charge'),
  [Affix.Debuff3005]: defence('affix_lastGift'),
  [Affix.Debuff3006]: defence('affix_shield'),
  [Affix.Debuff3007]: showsAnyway,
  [Affix.Debuff3008]: defence('affix_iceArmor'),
  [Affix.Debuff3009]: defence('affix_harden'),
  [Affix.Debuff3010]: healing('affix_lastGift'),
  [Affix.Debuff3011]: healing('affix_regenerate'),
  [Affix.Debuff3012]: threat('affix_swift'),
  [Affix.Debuff4001]: showsAnyway,
  [Affix.Debuff4002]: threat('affix_sunder'),
};

/** Every word that can float over an enemy, in the player's language, so that its glyphs can be warmed. */
export function floatingWords(): string {
  // A null cue turns into an empty array, which `flatMap` drops, so only real keys reach
  // `textByKey`.
  const keys = Object.values(affixCues).flatMap((cue) => cue?.key ?? []);
  // These words aren't in the table, so they have to be listed by hand. `takeHit` floats the last
  // two itself.
  keys.push('combat_floating_crit', 'combat_floating_dodge', 'combat_floating_immune');
  // No separator is needed and repeats do no harm, since only the characters matter.
  return keys.map((key) => textByKey(key)).join('');
}
