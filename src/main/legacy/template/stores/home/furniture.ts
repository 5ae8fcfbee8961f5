/** Where a piece of furniture may stand. */
export enum Building {
  ANY,
  FARM,
  WORKSHOP,
  EXPLORATION,
  HALL,
}

export type Furniture = readonly [
  /** 1 to 12, three for each building. */
  kind: number,
  type: number,
  id: number,
  /** What it adds to its building. */
  environment: number,
  attributeType1: number,
  attribute1: number,
  attributeType2: number,
  attribute2: number,
  createTime: number,
  sequence: number,
  _: unknown,
  /** 0 while it lies in the bag. */
  place: number,
];

const KINDS = 3;
const PLACES = 3;

/** Returns undefined for an unknown kind. */
export function buildingOf([kind]: Furniture): Building | undefined {
  return kind >= 1 && kind <= KINDS * Building.HALL ? Math.ceil(kind / KINDS) : undefined;
}

export function isPlaced(piece: Furniture): boolean {
  return piece[11] !== 0;
}

/** Whether a piece from the bag fits into the building. Each kind has three places. */
export function canPlaceMore(bag: readonly Furniture[], building: Building): boolean {
  const first = KINDS * ((building || Building.HALL) - 1) + 1;
  return [first, first + 1, first + 2].some((kind) => {
    const pieces = bag.filter((piece) => piece[0] === kind);
    const placed = pieces.filter(isPlaced).length;
    return placed < PLACES && placed < pieces.length;
  });
}
