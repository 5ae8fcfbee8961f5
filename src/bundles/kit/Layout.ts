import { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import { build, Owner, ownerPart, type Part, type Piece } from '#engine/layout';
import type { Node } from '#engine/Node';

/** A layout that can be built any number of times. Its pieces are worked out when it is first needed. */
export class Layout implements Piece {
  private made?: Piece;

  constructor(private readonly make: () => Piece) {}

  create(): Node {
    return build(this.piece);
  }

  get place() {
    return this.piece.place;
  }
  get parts() {
    return this.piece.parts;
  }
  get ties() {
    return this.piece.ties;
  }
  get children() {
    return this.piece.children;
  }

  private get piece(): Piece {
    this.made ??= this.make();
    return this.made;
  }
}

/** A layout with the screen's component on its root; `fields` are the values that the layout gives it. */
export function panel<C extends Component>(
  type: new () => C,
  make: (ui: Ui<C>) => Piece,
  fields?: () => Partial<C>,
): Layout {
  return new Layout(() => {
    const owner = new Owner(type);
    const piece = make(new Ui<C>(owner));
    const main = ownerPart<C>(owner, fields && ((component) => Object.assign(component, fields())));
    return { ...piece, parts: [...piece.parts, main as unknown as Part] };
  });
}

/** A layout whose component is added by code, which finds the nodes by their names. */
export function bare(make: (ui: Ui<Component>) => Piece): Layout {
  return new Layout(() => make(new Ui<Component>()));
}
