import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { Button } from '#engine/widgets/Button';
import { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { frames, isShown } from '#tests/engine/headless';
import { isCovered } from '#tests/ui/checks/colorBehind';

/** Most phones are taller than the design. */
const TALL_PHONE = [390, 844] as const;
/** A button this close to an edge belongs to it. */
const BESIDE = 150;
const TOLERANCE = 2;

const EDGES = ['upper', 'lower'] as const;
type Edge = (typeof EDGES)[number];

/** Returns what comes off the edges of a full page on a tall phone: its ground, or a button beside the edge. */
export function edgeFaults(root: Node): string[] {
  stage.settle();
  if (!EDGES.every((edge) => hasGround(root, edge))) return [];
  const buttons = root
    .getComponentsInChildren(Button)
    .filter(({ node }) => isShown(node) && !isInList(node))
    .flatMap(({ node }) => EDGES.map((edge) => ({ node, edge, gap: gapTo(edge, node) })))
    .filter(({ gap }) => gap >= 0 && gap < BESIDE);
  const { windowWidth, windowHeight } = screen;
  screen.setWindow(...TALL_PHONE);
  frames(2);
  stage.settle();
  const bare = EDGES.filter((edge) => !hasGround(root, edge)).map(
    (edge) => `There is a strip at the ${edge} edge`,
  );
  const adrift = buttons
    .filter(({ node, edge, gap }) => isShown(node) && gapTo(edge, node) > gap + TOLERANCE)
    .map(({ node, edge }) => `"${node.parent?.name}/${node.name}" comes off the ${edge} edge`);
  screen.setWindow(windowWidth, windowHeight);
  frames(2);
  return [...bare, ...adrift].map((fault) => `${fault} of a tall window`);
}

function gapTo(edge: Edge, node: Node): number {
  const { bottom, top } = node.worldBox;
  return edge === 'lower' ? bottom : screen.height - top;
}

/** Whether the screen hides what is behind it along the edge. */
function hasGround(root: Node, edge: Edge): boolean {
  const grounds = root
    .getComponentsInChildren(Sprite)
    .filter(({ node, frame, glow }) => frame?.picture && !glow && isShown(node));
  const y = edge === 'lower' ? TOLERANCE : screen.height - TOLERANCE;
  return [0.02, 0.5, 0.98].every((share) => isCovered({ x: share * screen.width, y }, grounds));
}

function isInList({ parent }: Node): boolean {
  return !!parent && (!!parent.getComponent(ScrollView) || isInList(parent));
}
