import { Component } from '#engine/Component';

export class CEnemyView extends Component {}
