import { Component } from '#engine/Component';

export class CombatUIView extends Component {}
