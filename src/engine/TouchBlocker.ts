import { Component } from '#engine/Component';

/** Keeps touches on its node from whatever lies below. */
export class TouchBlocker extends Component {}
