/*
 * Loads the legacy modules, fills the template hub and provides it to other code.
 */
import { provide } from '#main/core/features';
import { fillHub } from '#main/legacy/template/hub/fillHub';
import init2 from '#main/legacy/template/hub/init2';

export { sendCommand } from '#main/legacy/protocol/ReConnect';

// Response handlers register themselves when their modules load.
import.meta.glob(['./**/*.ts', '!./allModules.ts', '!./**/samples.ts'], { eager: true });

fillHub();

const hub = init2.getInstance();
provide('templateHub', {
  base: hub.Base,
  items: hub.Items,
  // Looked up on each access, whereas `base` and `items` are read once.
  get hero() {
    return hub.Heros.getHero();
  },
});
