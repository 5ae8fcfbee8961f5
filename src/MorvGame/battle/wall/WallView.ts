import { Component } from '#engine/Component';

export class WallView extends Component {}
