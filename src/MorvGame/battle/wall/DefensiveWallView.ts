import { Component } from '#engine/Component';

export class DefensiveWallView extends Component {}
