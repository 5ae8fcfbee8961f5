import { bare } from '#bundles/kit/Layout';
import { turningRays } from '#bundles/kit/turningRays';
import { speech } from '#bundles/screens/guide/speech';

/** The messenger presents the wall's first device, clear of its button. */
export default bare((ui) =>
  speech(
    ui,
    { name: 'panel', y: 300 },
    ui.node(
      { name: 'Device', x: 110, y: 270 },
      turningRays(ui, 460, { color: '#ffe27a', speed: 30 }),
      ui.sprite('PropIcon/wallSkillIcon/wallskill1302', { w: 200, h: 200 }),
    ),
  ),
);
