import type { LayerManager } from '#main/ui/layers/LayerManager';

export interface UIMapEntry {
  parent: number | string;
  name: string;
  panel: string;
}

interface Place extends UIMapEntry {
  id: number;
  parentPlace?: Place;
}

/** An optional screen tree. Navigating closes the screens on the path up and opens those on the path down. */
export class UIMap {
  private readonly places = new Map<number, Place>();
  private manager: LayerManager;

  init(manager: LayerManager, map: Record<string, UIMapEntry>): void {
    this.manager = manager;
    for (const [id, entry] of Object.entries(map)) {
      this.places.set(Number.parseInt(id, 10), { ...entry, id: Number.parseInt(id, 10) });
    }
    for (const place of this.places.values()) place.parentPlace = this.places.get(Number(place.parent));
  }

  release(): void {
    this.places.clear();
  }

  // Nothing calls the members below

  pathFinding(from: number, to: number): { paths_close: number[]; paths_open: number[] } {
    const paths_close = this.findUp(from);
    const paths_open = this.findUp(to);
    for (const id of paths_close) this.manager.remove(id, true);
    for (const id of paths_open) this.manager.open(id);
    return { paths_close, paths_open };
  }

  /** Returns the screen and its ancestors, excluding the root. An unknown screen has no path. */
  findUp(id: number): number[] {
    const path: number[] = [];
    for (let place = this.places.get(id); place?.parentPlace; place = place.parentPlace) path.push(place.id);
    return path;
  }
}
