/** Events the game root emits on `Core.message`. */
export const EventMessage = {
  /** The app returned to the foreground. */
  GAME_ENTER: 'EventMessage.GAME_ENTER',
  /** The app went to the background. */
  GAME_EXIT: 'EventMessage.GAME_EXIT',
  GAME_RESIZE: 'EventMessage.GAME_RESIZE',
} as const;

declare module '#main/core/events/MessageManager' {
  interface Messages {
    'EventMessage.GAME_ENTER': [];
    'EventMessage.GAME_EXIT': [];
    'EventMessage.GAME_RESIZE': [];
  }
}
