import { afterEach } from 'vitest';
import type { Component } from '#engine/Component';
import type { EditBox } from '#engine/widgets/EditBox';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GM } from '#main/core/config/GM';
import { type Fight, type FightOptions, startFight } from '#tests/battle/fight';
import { find, isOpen, tap } from '#tests/engine/headless';

const flags = { ...GM };

/** Ends what a test has set. Importing this module is enough. */
afterEach(() => {
  DebugSwitch.isShowGM = false;
  // The overrides don't exist until they are set, so the copy lacks them.
  for (const name of Object.keys(GM)) Reflect.deleteProperty(GM, name);
  Object.assign(GM, flags);
});

/** Starts a battle with the developers' tools on. By default nothing comes and nothing is hurt. */
export async function startTesting(options: FightOptions = {}): Promise<Fight> {
  DebugSwitch.isShowGM = true;
  const fight = await startFight({ waves: false, armed: false, ...options });
  fight.until(() => isOpen('GM'));
  return fight;
}

/** Opens another panel from the battle panel. */
export function openTool<T extends Component>(fight: Fight, name: string, type: new () => T): T {
  tap(`onTapPanel${name}`);
  fight.frames(2);
  return find(name).getComponent(type)!;
}

export function write(box: EditBox, text: string | number): void {
  box.focus();
  box.type(String(text));
  box.blur();
}
