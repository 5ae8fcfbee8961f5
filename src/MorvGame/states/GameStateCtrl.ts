import { StateMachine } from '#boot/StateMachine';

/** Carries the game from the server's address to the city, and on into battles and back. */
export class GameStateCtrl extends StateMachine {}
