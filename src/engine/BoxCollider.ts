import { Collider } from '#engine/Collider';

export class BoxCollider extends Collider {
  private _width = 100;
  private _height = 100;
  private readonly local = new Float64Array([-50, -50, 50, -50, 50, 50, -50, 50]);

  get width(): number {
    return this._width;
  }
  get height(): number {
    return this._height;
  }

  setSize(width: number, height: number): void {
    this._width = width;
    this._height = height;
    const x = width / 2;
    const y = height / 2;
    this.local.set([-x, -y, x, -y, x, y, -x, y]);
    this.reshaped();
  }

  override copyFrom(source: this): void {
    super.copyFrom(source);
    this.setSize(source.width, source.height);
  }

  protected override place(): void {
    this.placeCorners(this.local);
  }
}
