/*
 * Loses a battle in each of four modes, answers the post that reports the result once with a
 * chosen reply code, and checks what follows a tap on Retry. The spy on Realm.run picks out the
 * mode's own command and passes the others to the real method. A busy reply has to lead to the
 * mode's end screen, a logged-out reply to one restart and no end screen.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { stage } from '#engine/Stage';
import { system } from '#engine/system';
import { Core } from '#main/core/Core';
import { BUSY, LOGGED_OUT } from '#main/net/http/replyCodes';
import { UIID } from '#main/ui/UIID';
import { Realm } from '#server/Realm';
import { overhear } from '#tests/battle/core/helpers';
import { startFight } from '#tests/battle/fight';
import { tap } from '#tests/engine/headless';
import { isFighting } from '#tests/modes/modes';

afterEach(() => vi.restoreAllMocks());

describe.each([
  ['campaign', 'pve_game_over', UIID.CombatEndDialog],
  ['abyss', 'pve_abysm_over', UIID.AbyssChallengeEndDialog],
  ['phantom', 'task_phatom_over', UIID.CombatEndDialog],
  ['morv', 'task_limitRankWrite', UIID.CombatEndDialog],
] as const)('the result of a battle (%s)', (mode, command, endScreen) => {
  /** Loses a battle whose result is answered once with this code, and taps Retry. */
  async function retryAfter(code: number) {
    const fight = await startFight({ mode, auto: { cards: true }, armed: false });
    fight.until(() => isFighting() && fight.enemies.length);
    fight.run(0.2);
    const restart = vi.spyOn(system, 'restart').mockImplementation(() => {});
    const logouts = overhear('UIMgrCmptShow401');
    const { run } = Realm.prototype;
    const server = vi.spyOn(Realm.prototype, 'run').mockImplementation(function (this: Realm, ...args) {
      // `run` was read before the spy was installed, so this call reaches the real method and not
      // the mock again.
      if (args[1] !== command) return run.apply(this, args);
      // Restoring before the answer limits the code to the first result; what Retry sends meets
      // the real realm.
      server.mockRestore();
      return { r: code };
    });
    Core.message.dispatchEvent('GameFailed');
    fight.until(() => stage.root.find('RetryNote'), 10);
    tap('RetryNote/Panel/Retry');
    fight.run(2);
    return { restarts: restart.mock.calls.length, logouts: logouts.length, ends: !!fight.screen(endScreen) };
  }

  it('is sent again when the server was busy', async () => {
    expect(await retryAfter(BUSY)).toEqual({ restarts: 0, logouts: 0, ends: true });
  });

  it('leads back to the login when the session is over', async () => {
    expect(await retryAfter(LOGGED_OUT)).toEqual({ restarts: 1, logouts: 1, ends: false });
  });
});
