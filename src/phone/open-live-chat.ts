/** The live chat that stands over the app, if there is one. It's so small that a sign-out needs no chat to end it. */
export const openLiveChat: { end?: () => void } = {};
