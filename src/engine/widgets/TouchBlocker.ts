import { Component } from '#engine/Component';

/** Keeps touches on its node from whatever lies below, and from the listeners of its parents. */
export class TouchBlocker extends Component {}
