import { StateMachine } from '#boot/StateMachine';

/** The game flow state machine: from server lookup to the city, and into and out of battles. */
export class GameStateCtrl extends StateMachine {}
