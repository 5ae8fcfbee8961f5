import { Component } from '#engine/Component';

export class CPlayerView extends Component {}
