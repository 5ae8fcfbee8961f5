/*
 * Replaces the analytics client with one that logs each call by operation and values, then starts
 * the analytics under a fresh configuration. Tests read the log back as events or as merged
 * profile changes.
 */
import { vi } from 'vitest';
import { Core } from '#main/core/Core';
import { type ClientSettings, GameConfig } from '#main/core/config/GameConfig';
import { type AnalyticsClient, silentClient } from '#main/sdk/analytics/AnalyticsClient';
import { TDAnalyticsLoader } from '#main/sdk/analytics/TDAnalyticsLoader';
import { TDAnalyticsMgr } from '#main/sdk/analytics/TDAnalyticsMgr';

type Operation = keyof AnalyticsClient;

/** Starts the analytics anew, with a client that records its calls. */
export function recordAnalytics(settings: Partial<ClientSettings> = {}, start = () => TDAnalyticsMgr.init()) {
  const calls: [Operation, ...unknown[]][] = [];
  const record =
    (operation: Operation) =>
    (...values: unknown[]) =>
      calls.push([operation, ...values]);
  // Taken from the silent client, so an operation added there is recorded without a change here.
  const operations = Object.keys(silentClient) as Operation[];
  const client = Object.fromEntries(operations.map((operation) => [operation, record(operation)]));
  vi.spyOn(TDAnalyticsLoader, 'load').mockReturnValue(client as unknown as AnalyticsClient);
  const config = { thinkingDataAppId: 'game', thinkingDataServerUrl: 'https://receiver', ...settings };
  Core.config.game = new GameConfig({ json: { config, language: {} } });
  // Clears the marks of an earlier start, so that several tests can each start the analytics anew.
  Object.assign(TDAnalyticsMgr, { _inited: false, _enabled: false });
  start();

  const of = (wanted: Operation) =>
    calls.flatMap(([operation, ...values]) => (operation === wanted ? [values] : []));
  return {
    calls,
    /** The events since the last call, each with its properties. */
    takeEvents: () => {
      const events = of('track');
      // Drops the profile calls too, so read `changes` before calling this again. `changes` merges
      // its calls, and a later value replaces an earlier one of the same name.
      calls.length = 0;
      return events;
    },
    /** What one operation has changed in the profile since then. */
    changes: (operation: 'setUser' | 'setUserOnce' | 'addToUser') =>
      Object.assign({}, ...of(operation).flat()) as Record<string, unknown>,
  };
}
