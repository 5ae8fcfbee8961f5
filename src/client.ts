import '#engine/Node';
import { Display } from '#engine/render/Display';

await new Display().open(document.body);
