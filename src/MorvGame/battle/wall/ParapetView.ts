import { Component } from '#engine/Component';

export class ParapetView extends Component {}
