/** The most that one request may ask for. */
export const ASK_LIMIT = 20;
/** Of materials that someone must risk their life for. */
export const EXPEDITION_ASK_LIMIT = 5;
