/*
 * Checks that commands sent before the legacy layer is there wait for it, survive a failed load
 * and then go out in order.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { sendMessage } from '#main/net/sendMessage';
import { expectError } from '#tests/log';
import '#game/legacy/feature';

/**
 * Hoisted because vi.mock is moved above the imports, and its factory needs this object.
 */
const line = vi.hoisted(() => ({ isDown: true, sendCommand: vi.fn() }));

vi.mock('#game/legacy/allModules', () => {
  if (line.isDown) throw new Error('no connection');
  return { sendCommand: line.sendCommand };
});

it('sends each command once and in order, after the legacy layer has loaded at the second attempt', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  expectError('The legacy layer could not be loaded', 1);

  sendMessage(['a'], 1);
  // The one timer is the waiting retry, so the second command is sent between the two attempts.
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1));
  sendMessage(['b'], 2);
  line.isDown = false;
  vi.advanceTimersByTime(5000);
  await vi.waitFor(() => expect(line.sendCommand).toHaveBeenCalledTimes(2));
  sendMessage(['c'], 3);
  expect(line.sendCommand.mock.calls.map(([command]) => command)).toEqual([1, 2, 3]);
});
