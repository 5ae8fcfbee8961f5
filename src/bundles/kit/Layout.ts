import { sized } from '#bundles/kit/sizing';
import { Ui } from '#bundles/kit/Ui';
import { Prefab } from '#engine/Asset';
import type { Component } from '#engine/Component';
import { build, fill, Owner, ownerPart, type Part, type Piece } from '#engine/layout';
import type { Node } from '#engine/Node';

/** A prefab that can also be embedded in another layout. Its pieces are created on first use. */
export class Layout extends Prefab implements Piece {
  private made?: Piece;
  private asRoot?: Piece;

  constructor(private readonly make: () => Piece) {
    super('', '');
  }

  override create = (): Node => {
    this.asRoot ??= sized(this);
    const node = build(this.asRoot);
    if (this.name && !this.place.name) node.name = this.name;
    return node;
  };

  /** Sets the name, path and id from its location in a bundle. */
  register(bundle: string, path: string): void {
    Object.assign(this, new Prefab(bundle, path));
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
  get defaultName() {
    return this.name || this.piece.defaultName;
  }

  private get piece(): Piece {
    this.made ??= this.make();
    return this.made;
  }
}

/**
 * A layout with the screen's component on its root. `fields` are extra values for it, such as a row layout.
 */
export function panel<C extends Component>(
  type: new () => C,
  make: (ui: Ui<C>) => Piece,
  fields?: () => NoInfer<Partial<C>>,
): Layout {
  return new Layout(() => {
    const owner = new Owner(type);
    const { place, parts, ties, children, defaultName } = make(new Ui<C>(owner));
    const main = ownerPart<C>(owner, (component) => {
      for (const [field, value] of Object.entries(fields?.() ?? {})) fill(component, field, value);
    });
    return { place, parts: [...parts, main as unknown as Part], ties, children, defaultName };
  });
}

/** A layout without a component. Code adds one, which looks up the nodes by name. */
export function bare(make: (ui: Ui<Component>) => Piece): Layout {
  return new Layout(() => make(new Ui<Component>()));
}
