import { Component } from '#engine/Component';

export class CBulletView extends Component {}
