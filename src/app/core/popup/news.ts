/** As long as a person needs to notice what has come up. */
const TO_NOTICE = 1200;

let cameUp = -TO_NOTICE;

/** A result or a popup comes up: a press of the back button that follows at once is meant for what stood there before. */
export const newsComes = (): void => void (cameUp = performance.now());

/** Who has answered a popup, or gone on from a result, may press it at once. */
export const newsIsRead = (): void => void (cameUp = -TO_NOTICE);

export const isNewsUnread = (): boolean => performance.now() - cameUp < TO_NOTICE;
