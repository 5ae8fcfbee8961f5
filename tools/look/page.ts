import { Display } from '#engine/render/Display';
import { stage } from '#engine/Stage';
import { kitPages } from './kitPage';

const name = location.search.slice(1);

await new Display().open(document.body);
stage.root.addChild(kitPages[name as keyof typeof kitPages].create());
Object.assign(globalThis, { ready: true });
