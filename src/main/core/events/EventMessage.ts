/** What the game root emits on `Core.message`. */
export const EventMessage = {
  /** The app is shown again. */
  GAME_ENTER: 'EventMessage.GAME_ENTER',
  /** The app was hidden. */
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
