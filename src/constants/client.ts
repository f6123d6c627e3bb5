/**
 * Keeps the application's name in one place for other modules.
 */
export const APPLICATION = 'VandrelXiChe'
