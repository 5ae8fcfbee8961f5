/*
 * Sets up what HTTP requests need on the client, with stubs around a real HttpProto. `startClient`
 * installs a new TestRecord and a stub UI manager, then fills the shared Core, so a later call
 * replaces the services of an earlier one. It returns the record, the toasts and the UI manager
 * for tests to inspect.
 */
import { vi } from 'vitest';
import { Core } from '#main/core/Core';
import type { GameConfig } from '#main/core/config/GameConfig';
import type { TimerManager } from '#main/core/time/TimerManager';
import { HttpProto } from '#main/net/http/HttpProto';
import type { CharacterReply, ItemList } from '#main/player/records';
import type { SPlayer } from '#main/player/SPlayer';
import type { LayerManager } from '#main/ui/layers/LayerManager';
import type { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { stubFeatures } from '#tests/stubFeatures';

/**
 * A function and not a constant, so that no two fields share their spies.
 */
const holder = () => ({
  updateData: vi.fn(),
  getMailById: vi.fn(),
  updateSkillAchievement: vi.fn(),
  parsersInitData: vi.fn(),
  parsersCombatStartData: vi.fn(),
  updateProgress: vi.fn(),
  uid: '',
});
const cell = () => ({ setNewData: vi.fn() });

/** A stub player record that tracks items and the changes made by settlements. */
export class TestRecord {
  items: ItemList = {};
  name = cell();
  avatarId = cell();
  frameId = cell();
  hGlobal = { max_level: 0, max_sweep_level: 0, sweepCount: 0, abysmCount: 0, headerInfo: holder() };
  hEquipments = { planId: 1 };
  hMails = holder();
  hAchievement = holder();
  hPhantom = holder();
  hPve = { updateOneLevel: vi.fn() };

  updateProps({ items }: { items?: ItemList }): boolean {
    // Merges by id: with items 1 and 2, an update of 2 leaves 1 alone. Without items nothing
    // changes and the result is false. The clone keeps later changes to the reply out of the
    // record.
    Object.assign(this.items, structuredClone(items));
    return items !== undefined;
  }

  parsingJsonData({ character }: CharacterReply): void {
    // Unlike `updateProps`, this replaces the whole list, so items missing from the reply
    // disappear.
    this.items = structuredClone(character.items);
  }
}

/** Installs the services that requests use, with a fresh record. */
export function startClient(settings: Partial<GameConfig> = {}) {
  const record = new TestRecord();
  const toasts: string[] = [];
  const uiManager = { showLoading: vi.fn(), hideLoading: vi.fn(), renewRecord: vi.fn() };
  stubFeatures({
    player: { Inst: record as unknown as SPlayer },
    uiManager: { Instance: uiManager as unknown as UIMgrCmpt },
  });
  Core.http = new HttpProto();
  // `settings` comes last, so a test can override both defaults.
  Core.config.game = { useInterface: false, operationPlatform: 'dev', ...settings } as GameConfig;
  Core.timer = { setServerTime: () => 0 } as unknown as TimerManager;
  Core.gui = { toast: (text: string) => toasts.push(text) } as unknown as LayerManager;
  return { record, toasts, uiManager };
}
