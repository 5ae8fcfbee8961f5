import { ownNames } from '#main/core/util/ownNames';

/** Event names for the reports of a channel's SDK. */
export const SDKTrackEvt = {
  ...ownNames(
    'splash_screen',
    'extract_start',
    'extract_half',
    'extract_complete',
    'start_game',
    'preamble_completion',
    'tutorial_completion',
    'creationcorner_gender_replace',
    'create_character',
    'first_role_login',
    'second_role_login',
    'third_role_login',
    'fourth_role_login',
    'fifth_role_login',
    'sixth_role_login',
    'seventh_role_login',
    'fourteenth_role_login',
    'thirtieth_role_login',
    'player_level',
    'main_line_fight',
  ),
  tutorial_completion: 'Tutorial_completion',
} as const;
