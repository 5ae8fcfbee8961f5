import { GameMainMgr } from '#boot/GameMainMgr';
import { StartSceneMgr } from '#boot/StartSceneMgr';
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { part } from '#bundles/kit/Ui';
import type { BundleContent } from '#engine/assets';
import { GUI } from '#main/ui/layers/GUI';

/** The two scenes: one loads the game's code, the other runs the game. */
const content: BundleContent = {
  prefabs: {
    StartScene: bare((ui) => ui.node({ ...WHOLE, with: [part(StartSceneMgr)] })),
    GameMain: bare((ui) =>
      ui.node(
        WHOLE,
        ui.node({ name: 'Canvas', ...WHOLE, with: [part(GUI)] }),
        ui.node({ name: 'GameMgr', with: [part(GameMainMgr)] }),
      ),
    ),
  },
};

export default content;
