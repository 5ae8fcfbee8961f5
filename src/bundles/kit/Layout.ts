import { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import { build, Owner, ownerPart, type Part, type Piece, type Place, type Tie } from '#engine/layout';
import type { Node } from '#engine/Node';

/** A layout that can be built any number of times, alone or as a part of another. */
export class Layout implements Piece {
  readonly place: Place;
  readonly parts: readonly Part[];
  readonly ties: readonly Tie[];
  readonly children: readonly Piece[];

  constructor(piece: Piece) {
    this.place = piece.place;
    this.parts = piece.parts;
    this.ties = piece.ties;
    this.children = piece.children;
  }

  create(): Node {
    return build(this);
  }

  /** The same layout in another place. */
  at(place: Place): Piece {
    return { ...this, place: { ...this.place, ...place } };
  }
}

/** A layout that carries the component whose fields and methods it names. `fields` runs at every building. */
export function panel<C extends Component>(
  type: new () => C,
  make: (ui: Ui<C>) => Piece,
  fields?: () => Partial<C>,
): Layout {
  const owner = new Owner(type);
  const piece = make(new Ui<C>(owner));
  const part = ownerPart<C>(owner, fields && ((component) => Object.assign(component, fields())));
  return new Layout({ ...piece, parts: [...piece.parts, part as unknown as Part] });
}

/** A layout in which code finds its nodes by name. */
export function layout(make: (ui: Ui<unknown>) => Piece): Layout {
  return new Layout(make(new Ui<unknown>(null)));
}
