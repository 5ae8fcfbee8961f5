import { Component } from '#engine/Component';

/** Stops touches on its node from reaching the nodes behind it or bubbling to its ancestors. */
export class TouchBlocker extends Component {}
