import { GameMainMgr } from '#boot/GameMainMgr';
import { StartSceneMgr } from '#boot/StartSceneMgr';
import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import type { BundleContent } from '#engine/assets';

const FULL = { w: 1080, h: 2160, edges: 'all' } as const;

/** The two scenes: one loads the game's code, the other runs the game. */
const content: BundleContent = {
  prefabs: {
    StartScene: bare((ui) => ui.node({ ...FULL, with: [part(StartSceneMgr)] })),
    GameMain: bare((ui) =>
      ui.node(
        FULL,
        ui.node({ name: 'Canvas', ...FULL }),
        ui.node({ name: 'GameMgr', with: [part(GameMainMgr)] }),
      ),
    ),
  },
};

export default content;
