import { expect, test } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { EditBox } from '#engine/EditBox';
import { stage } from '#engine/Stage';
import { Toggle } from '#engine/Toggle';
import { find, isShown, tap, textOf } from '#tests/engine/headless';
import { launch, playUntil } from '#tests/launch/game';
import { startServer } from '#tests/server/play';

const shown = (name: string) => isShown(stage.root.find(name));

test('a newcomer gets from the empty screen to the city', async () => {
  const server = await startServer({ tables: staticData(), developer: false });
  await launch(server.url);
  await playUntil(() => shown('startGame') && textOf('serverName'));
  expect(textOf('serverName')).not.toBe('');

  tap('startGame');
  await playUntil(() => stage.root.find('CommonTips'));
  find('ToggleXIeYi').getComponent(Toggle)!.isChecked = true;
  find('accountED').getComponent(EditBox)!.string = 'ann';
  await playUntil(() => shown('startGame'));
  await new Promise((resolve) => setTimeout(resolve, 600));
  tap('startGame');
  await playUntil(() => shown('UIBottom'));
  await playUntil(() => !shown('Loading'));
  expect(textOf('PlayerHead/Level')).toBe('Lv.1');
}, 30_000);
