/**
 * The oldest browsers that the app runs in; an iPhone's is as old as its iOS. The build writes code for them. What they
 * lack is missing from the types in `@typescript/lib-dom`, which are of the month in which Safari 16.4 came.
 */
export const oldestBrowsers = { Safari: "16.4", Chrome: "111", Firefox: "125" };
