/** The app's code at the operator's message and login services. */
export const APPLICATION = 'VandrelXiChe'
