/** As long as devices need for what they do. */
export const wait = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));
