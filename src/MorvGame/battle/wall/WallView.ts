import { Component } from '#engine/Component';

export enum WallType {
  None,
  Left,
  Right,
  Top,
  Bottom,
}

/** Marks a node as one of the battlefield's four invisible borders. */
export class WallView extends Component {
  wallType = WallType.None;
}
