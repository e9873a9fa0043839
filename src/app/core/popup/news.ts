/** Milliseconds that a person needs to notice something new. */
const TO_NOTICE = 1200;

let cameUp = -TO_NOTICE;

/** Call it when a result or a popup opens. A press of the back button just then was meant for the screen before, and is ignored. */
export const newsComes = (): void => void (cameUp = performance.now());

/** Call it when the customer has answered a popup or left a result: the back button works again at once. */
export const newsIsRead = (): void => void (cameUp = -TO_NOTICE);

export const isNewsUnread = (): boolean => performance.now() - cameUp < TO_NOTICE;
