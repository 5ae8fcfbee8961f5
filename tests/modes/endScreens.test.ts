/*
 * Ends battles of four modes by message, with `GameFailed` or a retreat, and checks the end screen
 * that follows. Both tests let cards be picked automatically and wait for an enemy on the field,
 * so that a running battle is what gets settled.
 */
import { expect, it, vi } from 'vitest';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { UIID } from '#main/ui/UIID';
import { startFight } from '#tests/battle/fight';
import { isOpen, shows, tap, textsOn } from '#tests/engine/headless';
import { isFighting, retreat } from '#tests/modes/modes';

// With `spy` the real functions still run, but their calls are recorded for the check of the
// victory sound.
vi.mock('#main/core/audio/GlobalSoundCtrl', { spy: true });

it.each([
  ['campaign', UIID.CombatEndDialog],
  ['abyss', UIID.AbyssChallengeEndDialog],
  ['phantom', UIID.CombatEndDialog],
  ['morv', UIID.CombatEndDialog],
] as const)(
  'keeps the end screen of a battle (%s) that is settled while the page is hidden',
  async (mode, id) => {
    const fight = await startFight({ mode, auto: { cards: true }, armed: false });
    fight.until(() => isFighting() && fight.enemies.length);
    Core.message.dispatchEvent('GameFailed');
    // The page is hidden right after the message, before the client runs again, so the settling
    // falls into the hidden time.
    fight.hide(3);
    fight.run(2);
    expect(fight.screen(id)?.isLive).toBe(true);
  },
);

it.each([
  ['campaign', UIID.CombatEndDialog, 'ToggleFight'],
  ['abyss', UIID.AbyssChallengeEndDialog, 'ToggleChallenge'],
  ['phantom', UIID.CombatEndDialog, 'ToggleChallenge', 'BossInfo'],
  ['morv', UIID.CombatEndDialog, 'ToggleFight', 'morvmain'],
] as const)(
  'a battle (%s) that was left is called no victory, and leads back to where it was entered',
  async (mode, end, tab, screen?: string) => {
    const fight = await startFight({ mode, auto: { cards: true }, armed: false });
    fight.until(() => isFighting() && fight.enemies.length);
    // Forgets the sounds played before the retreat, including those of earlier cases.
    vi.mocked(playEffect).mockClear();
    retreat();
    await fight.eventually(() => fight.screen(end));
    fight.run(3);
    expect(textsOn(fight.screen(end)!)).not.toContain(lang.format('end_victory'));
    // The Morv challenge has no other end, so it is celebrated.
    const signs = ['Stars', 'victorybg', 'fx_shengli_004'];
    expect(signs.filter(isOpen)).toEqual(mode === 'morv' ? signs : []);
    expect(vi.mocked(playEffect).mock.calls.flat().includes('S21')).toBe(mode === 'morv');
    tap(shows('BtnSure') ? 'BtnSure' : 'BtnSureF');
    // Campaign and abyss name no `screen`, so for them being back in the city is enough.
    await fight.eventually(() => fight.isInCity && (!screen || isOpen(screen)));
    expect(shows(`${tab}/Checkmark`)).toBe(true);
  },
);
